/*
 * Stacks the icon, name, description and address of a dApp. Without an icon, an empty box of the
 * same height, 82, keeps the texts in place; an icon that fails to load gives way to the built-in
 * picture.
 */
import { CompressAndExpandBaseText } from '@/components/Cards/CompressAndExpandBaseText'
import { BaseText } from '@/design/components/BaseText'
import { BaseView } from '@/design/components/BaseView'
import { PictureOrFallback } from './PictureOrFallback'

type Props = { name: string; description?: string; url: string; icon?: string }

/** A dApp as it presents itself. */
export const AppInfo = ({ name, description, url, icon }: Props) => (
  <BaseView gap={8} alignItems="flex-start">
    {icon ? <PictureOrFallback uri={icon} size={82} borderRadius={8} /> : <BaseView style={{ height: 82 }} />}
    <BaseText typographyFont="bodyBold">{name}</BaseText>
    {description ? <CompressAndExpandBaseText text={description} numberOfLines={2} /> : null}
    <BaseText typographyFont="body">{url}</BaseText>
  </BaseView>
)
