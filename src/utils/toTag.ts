// "tw" is this app's own code for traditional Chinese, but the name of another language to everyone else.
export const toTag = (locale: string): string => (locale === 'tw' ? 'zh-TW' : locale)
