/*
 * Replaces the navigator's own tab bar with a row of chips that scrolls sideways, one for each
 * route.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs'
import { ScrollView } from 'react-native'
import { BaseChip } from '@/design/components/BaseChip'

export function ActivityTabBar({ state, descriptors, navigation }: MaterialTopTabBarProps) {
  return (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
      contentContainerStyle={{ gap: 12, paddingHorizontal: 16, paddingVertical: 12 }}
    >
      {state.routes.map(({ key, name, params }, index) => {
        const isSelected = state.index === index
        const onPress = () => {
          // A custom bar has to emit `tabPress` itself, and before it navigates, so that a
          // listener can prevent the change. Pressing the selected chip still emits the event but
          // doesn't navigate.
          const { defaultPrevented } = navigation.emit({
            type: 'tabPress',
            target: key,
            canPreventDefault: true,
          })
          if (!isSelected && !defaultPrevented) navigation.navigate(name, params)
        }
        return (
          <BaseChip
            key={key}
            label={descriptors[key]?.options.title ?? name}
            active={isSelected}
            onPress={onPress}
          />
        )
      })}
    </ScrollView>
  )
}
