/*
 * Gives each colour key a value for light and one for dark, taken from the palette but for the hex
 * pair of tamselPayBanner. Colors is the contract: both maps are annotated with it, so a key that
 * one of them lacks, or that the type doesn't know, fails to compile. ColorTheme picks a map by
 * mode and hands it out uncopied, and the shadows read primary from both. Many keys share a
 * palette entry in one mode and part in the other, so two that look alike in light can't simply be
 * merged.
 */
import { COLORS } from './palette'

/** What a colour is for. Both modes have the same keys. */
export type Colors = {
  /**
   * The shadows take their tint from this key too, so a new value changes more than the views that
   * name it.
   */
  primary: string
  primaryLight: string
  primaryReversed: string
  primaryDisabled: string
  neutralDisabled: string
  secondary: string
  /**
   * Same as secondary in light, LIME_GREEN; in dark it turns to DARK_PURPLE while secondary stays.
   */
  tertiary: string
  disabled: string
  disabledButton: string
  /**
   * Equals disabled in light. In dark, disabled keeps WHITE_DISABLED and this one becomes
   * PURPLE_DISABLED.
   */
  disabledInput: string
  danger: string
  success: string
  successMedium: string
  /**
   * One step of its own in light, GREEN_600 against the GREEN_400 of success; in dark the two are
   * equal. The pair of negative and danger behaves the same way in red.
   */
  positive: string
  negative: string
  /**
   * WHITE in light, as are successMedium, warning and error. Only dark gives the four different
   * colours.
   */
  info: string
  warning: string
  error: string
  text: string
  textDisabled: string
  /**
   * The exact swap of text: WHITE and DARK_PURPLE change places with the mode, so the two have to
   * be changed together.
   */
  textReversed: string
  textSelected: string
  /**
   * GREY_600 in both modes, unlike numberPad, which starts from the same grey and brightens to
   * GREY_300 in dark.
   */
  alertDescription: string
  numberPad: string
  textLight: string
  /**
   * Parts from textLight only in dark, with GREY_300 against WHITE; in light both are GREY_500.
   */
  textLightish: string
  background: string
  /**
   * Not a plain swap of background: light takes the DARK_PURPLE of the dark background, but dark
   * takes GRAY rather than LIGHT_GRAY.
   */
  backgroundReversed: string
  backgroundTransparent: string
  /**
   * Equal to splashBackground in light, so the layer has no contrast there; in dark it is
   * LIME_GREEN on the same DARK_PURPLE.
   */
  splashColorLayer: string
  splashBackground: string
  title: string
  subtitle: string
  subSubtitle: string
  card: string
  icon: string
  pinEmpty: string
  pinFilled: string
  button: string
  /**
   * TRANSPARENT in dark: the border keeps its width there and just isn't seen, so a view needs no
   * condition on the mode.
   */
  rightIconHeaderBorder: string
  cardBorder: string
  cardDivider: string
  border: string
  /**
   * Has the values of border in both modes, DARK_PURPLE and WHITE, yet is set separately.
   */
  notification: string
  transparent: string
  separator: string
  switcher: string
  skeletonBoneColor: string
  /**
   * Matches background in light and card in dark, while the bone colour stands out from either.
   */
  skeletonHighlightColor: string
  /**
   * Light uses MEDIUM_ORANGE here, which dark uses for warning; dark has PASTEL_ORANGE instead.
   * alertRedMedium and error are related in the same way.
   */
  alertOrangeMedium: string
  alertRedMedium: string
  placeholder: string
  testnetBackground: string
  testnetText: string
  /**
   * The top colour first, then the bottom one. The tuple type keeps the pair at exactly two, and
   * swapping them turns the gradient over.
   */
  gradientBackground: readonly [string, string]
  horizontalButtonSelected: string
  textSecondary: string
  /**
   * Follows the mode, DARK_PURPLE and then WHITE, whereas horizontalButtonSelected and
   * textSecondary are the same in both.
   */
  horizontalButtonTextReversed: string
  switchEnabled: string
  /**
   * Trades values with checkboxIcon between the modes: WHITE on DARK_PURPLE in light, DARK_PURPLE
   * on WHITE in dark. Changing just one of them can hide the tick.
   */
  checkboxFilledBackground: string
  checkboxIcon: string
  passwordPlaceholder: string
  blurBackdropBottomSheet: string
  mnemonicCardBackground: string
  mnemonicCardBorder: string
  toggleMnemonicButtonBackground: string
  pressableCardBackground: string
  /**
   * Lighter than cardBorder in light, GREY_200 against GREY_300, and equal to it in dark. The
   * background beside it has the values of card in both modes.
   */
  pressableCardBorder: string
  tokenCardText: string
  graphLine: string
  /**
   * In dark this is the very LIME_GREEN of graphLine; light has a palette entry made for the
   * gradient alone.
   */
  graphGradient: string
  accountCard: string
  graphStatsText: string
  marketInfoBackground: string
  updatingText: string
  /**
   * In light, title and titleInline are both GREEN_700. In dark the background stays pale,
   * GREEN_100, and title stays GREEN_700 to be read on it, while titleInline turns to the pale
   * GREEN_200. borderLight is paler than border in light only.
   */
  successVariant: {
    background: string
    border: string
    borderLight: string
    icon: string
    title: string
    titleInline: string
  }
  /**
   * Takes the same steps in red as successVariant does in green, in both modes: a background of 50
   * in light becomes 100 in dark, and titleInline goes from 700 to 200.
   */
  errorVariant: {
    background: string
    border: string
    borderLight: string
    icon: string
    title: string
    titleInline: string
  }
  /**
   * Leaves the pattern of the green and red ones: border and borderLight are equal in both modes,
   * and titleInline differs from title in light as well, GREY_600 against GREY_700.
   */
  neutralVariant: {
    background: string
    border: string
    borderLight: string
    icon: string
    title: string
    titleInline: string
  }
  /**
   * Has no borderLight, so code that accepts any of the four variants can't read that key. Border
   * and icon keep their blue in both modes.
   */
  infoVariant: {
    background: string
    border: string
    icon: string
    title: string
    titleInline: string
  }
  /**
   * A disabled button changes background and text in light, from WHITE to GREY_100 and from PURPLE
   * to GREY_400. In dark both backgrounds are DARK_PURPLE_DISABLED, so the text alone tells the
   * state.
   */
  actionBanner: {
    background: string
    border: string
    title: string
    buttonBackground: string
    buttonBackgroundDisabled: string
    buttonBorder: string
    buttonText: string
    buttonTextSecondary: string
    buttonTextDisabled: string
  }
  /**
   * The icon has the same colour active or not, in both modes; activeIconBackground is what marks
   * it. For a disabled one it is the other way round: its background equals iconBackground, and
   * the icon and the text change.
   */
  actionBottomSheet: {
    background: string
    iconBackground: string
    text: string
    icon: string
    activeIcon: string
    activeIconBackground: string
    activeText: string
    disabledText: string
    disabledIcon: string
    disabledIconBackground: string
  }
  /**
   * In dark the border is the PURPLE of the background, so the outline melts into the card; light
   * draws GREY_200 around GREY_50.
   */
  assetDetailsCard: {
    background: string
    border: string
    title: string
    text: string
  }
  /**
   * inputText and convertValueText have the values of title and text in assetDetailsCard, in both
   * modes.
   */
  convertMossbayCard: {
    inputBg: string
    inputText: string
    convertValueText: string
    swapIcon: string
    borderColor: string
  }
  /**
   * The two subtitles are told apart by colour here, not by weight: GREY_500 and GREY_600 in
   * light, GREY_400 and GREY_200 in dark. time has the values of subtitleBold.
   */
  activityCard: {
    time: string
    title: string
    subtitleLight: string
    subtitleBold: string
    swap: string
  }
  defaultCarousel: {
    dotBg: string
    activeDotBg: string
  }
  /**
   * Three states but two colours in each mode: light gives active and disabled the same grey, dark
   * gives default and active the same.
   */
  searchIcon: {
    default: string
    active: string
    disabled: string
  }
  emptyStateIcon: {
    background: string
    foreground: string
  }
  /**
   * In dark the border is TRANSPARENT until the button is active and then WHITE, and both
   * backgrounds are equal, so a disabled button differs by its text. Light changes border, text
   * and background.
   */
  radioButton: {
    textColor: string
    activeTextColor: string
    disabledTextColor: string
    borderColor: string
    activeBorderColor: string
    backgroudColor: string
    disabledBackgroudColor: string
  }
  /**
   * disabled repeats the three keys of the button itself, so a view can pick one record or the
   * other and read the same names. All three values change in light; in dark only the text does,
   * from LIME_GREEN to PURPLE_DISABLED.
   */
  cardButton: {
    background: string
    border: string
    text: string
    disabled: {
      background: string
      border: string
      text: string
    }
  }
  editSpeedBs: {
    background: string
    title: string
    subtitle: string
    /**
     * A box within the sheet: light sets it off by background and border, dark by its background
     * alone, as the border is TRANSPARENT.
     */
    result: {
      background: string
      border: string
    }
  }
  /**
   * The same three oranges in both modes, whereas the background of errorAlert goes from RED_50 to
   * RED_100.
   */
  warningAlert: {
    background: string
    text: string
    icon: string
  }
  /**
   * An ordered pair like gradientBackground, but with the same two hex values in both maps: a
   * change has to be made twice.
   */
  tamselPayBanner: {
    background: readonly [string, string]
  }
  tabsFooter: {
    background: string
  }
  /**
   * Equals the background, title and icon of errorVariant in both modes, though nothing ties the
   * two together.
   */
  errorAlert: {
    background: string
    text: string
    icon: string
  }
  label: {
    background: string
    text: string
  }
}

/**
 * The order of keys matters here too: the theme test compares the key lists of both maps as
 * arrays, so a new key goes to the same place in each.
 */
const light: Colors = {
  primary: COLORS.DARK_PURPLE,
  primaryLight: COLORS.PURPLE,
  primaryReversed: COLORS.LIME_GREEN,
  primaryDisabled: COLORS.GRAY,
  neutralDisabled: COLORS.GREY_200,
  secondary: COLORS.LIME_GREEN,
  tertiary: COLORS.LIME_GREEN,
  disabled: COLORS.WHITE_DISABLED,
  disabledButton: COLORS.DARK_PURPLE_DISABLED,
  disabledInput: COLORS.WHITE_DISABLED,
  danger: COLORS.RED_400,
  success: COLORS.GREEN_400,
  successMedium: COLORS.WHITE,
  positive: COLORS.GREEN_600,
  negative: COLORS.RED_600,
  info: COLORS.WHITE,
  warning: COLORS.WHITE,
  error: COLORS.WHITE,
  text: COLORS.DARK_PURPLE,
  textDisabled: COLORS.PURPLE_DISABLED,
  textReversed: COLORS.WHITE,
  textSelected: COLORS.PRIMARY_700,
  alertDescription: COLORS.GREY_600,
  numberPad: COLORS.GREY_600,
  textLight: COLORS.GREY_500,
  textLightish: COLORS.GREY_500,
  background: COLORS.LIGHT_GRAY,
  backgroundReversed: COLORS.DARK_PURPLE,
  backgroundTransparent: COLORS.LIGHT_GRAY_TRANSPARENT,
  splashColorLayer: COLORS.DARK_PURPLE,
  splashBackground: COLORS.DARK_PURPLE,
  title: COLORS.PRIMARY_800,
  subtitle: COLORS.GREY_600,
  subSubtitle: COLORS.GREY_700,
  card: COLORS.WHITE,
  icon: COLORS.PRIMARY_800,
  pinEmpty: COLORS.GREY_400,
  pinFilled: COLORS.PRIMARY_500,
  button: COLORS.DARK_PURPLE,
  rightIconHeaderBorder: COLORS.GREY_200,
  cardBorder: COLORS.GREY_300,
  cardDivider: COLORS.GREY_200,
  border: COLORS.DARK_PURPLE,
  notification: COLORS.DARK_PURPLE,
  transparent: COLORS.TRANSPARENT,
  separator: COLORS.DARK_PURPLE_RBGA,
  switcher: COLORS.DARK_PURPLE_DISABLED,
  skeletonBoneColor: COLORS.MEDIUM_GRAY,
  skeletonHighlightColor: COLORS.LIGHT_GRAY,
  alertOrangeMedium: COLORS.MEDIUM_ORANGE,
  alertRedMedium: COLORS.MEDIUM_RED,
  placeholder: COLORS.DISABLED_GREY,
  testnetBackground: COLORS.PURPLE,
  testnetText: COLORS.LIGHT_GREEN,
  gradientBackground: [COLORS.GRADIENT_BACKGROUND_LIGHT_TOP, COLORS.GRADIENT_BACKGROUND_LIGHT_BOTTOM],
  horizontalButtonSelected: COLORS.DARK_PURPLE,
  textSecondary: COLORS.WHITE,
  horizontalButtonTextReversed: COLORS.DARK_PURPLE,
  switchEnabled: COLORS.LIGHT_GREEN,
  checkboxFilledBackground: COLORS.DARK_PURPLE,
  checkboxIcon: COLORS.WHITE,
  passwordPlaceholder: COLORS.GREY_400,
  blurBackdropBottomSheet: COLORS.PURPLE_BLUR_TRANSPARENT,
  mnemonicCardBackground: COLORS.GREY_100,
  mnemonicCardBorder: COLORS.GREY_300,
  toggleMnemonicButtonBackground: COLORS.GREY_200,
  pressableCardBackground: COLORS.WHITE,
  pressableCardBorder: COLORS.GREY_200,
  tokenCardText: COLORS.GREY_500,
  graphLine: COLORS.PURPLE,
  graphGradient: COLORS.GRAPH_GRADIENT_LIGHT,
  accountCard: COLORS.PURPLE,
  graphStatsText: COLORS.GREY_600,
  marketInfoBackground: COLORS.GREY_200,
  updatingText: COLORS.GREEN_400,
  successVariant: {
    background: COLORS.GREEN_50,
    border: COLORS.GREEN_200,
    borderLight: COLORS.GREEN_100,
    icon: COLORS.GREEN_500,
    title: COLORS.GREEN_700,
    titleInline: COLORS.GREEN_700,
  },
  errorVariant: {
    background: COLORS.RED_50,
    border: COLORS.RED_200,
    borderLight: COLORS.RED_100,
    icon: COLORS.RED_500,
    title: COLORS.RED_700,
    titleInline: COLORS.RED_700,
  },
  neutralVariant: {
    background: COLORS.GREY_50,
    border: COLORS.GREY_200,
    borderLight: COLORS.GREY_200,
    icon: COLORS.GREY_500,
    title: COLORS.GREY_700,
    titleInline: COLORS.GREY_600,
  },
  infoVariant: {
    background: COLORS.BLUE_50,
    border: COLORS.LIGHT_BLUE,
    icon: COLORS.MEDIUM_BLUE,
    title: COLORS.BLUE_700,
    titleInline: COLORS.BLUE_700,
  },
  actionBanner: {
    background: COLORS.PRIMARY_100,
    border: COLORS.PRIMARY_200,
    title: COLORS.PURPLE,
    buttonBackground: COLORS.WHITE,
    buttonBackgroundDisabled: COLORS.GREY_100,
    buttonBorder: COLORS.GREY_200,
    buttonText: COLORS.PURPLE,
    buttonTextSecondary: COLORS.PRIMARY_800,
    buttonTextDisabled: COLORS.GREY_400,
  },
  actionBottomSheet: {
    background: COLORS.GREY_50,
    iconBackground: COLORS.GREY_100,
    text: COLORS.PRIMARY_800,
    icon: COLORS.GREY_600,
    activeIcon: COLORS.GREY_600,
    activeIconBackground: COLORS.WHITE,
    activeText: COLORS.WHITE,
    disabledText: COLORS.GREY_400,
    disabledIcon: COLORS.GREY_400,
    disabledIconBackground: COLORS.GREY_100,
  },
  assetDetailsCard: {
    background: COLORS.GREY_50,
    border: COLORS.GREY_200,
    title: COLORS.GREY_800,
    text: COLORS.GREY_500,
  },
  convertMossbayCard: {
    inputBg: COLORS.WHITE,
    inputText: COLORS.GREY_800,
    convertValueText: COLORS.GREY_500,
    swapIcon: COLORS.GREY_600,
    borderColor: COLORS.GREY_200,
  },
  activityCard: {
    time: COLORS.GREY_600,
    title: COLORS.GREY_800,
    subtitleLight: COLORS.GREY_500,
    subtitleBold: COLORS.GREY_600,
    swap: COLORS.GREY_600,
  },
  defaultCarousel: {
    dotBg: COLORS.GREY_300,
    activeDotBg: COLORS.PRIMARY_800,
  },
  searchIcon: {
    default: COLORS.GREY_500,
    active: COLORS.GREY_600,
    disabled: COLORS.GREY_600,
  },
  emptyStateIcon: {
    background: COLORS.GREY_50,
    foreground: COLORS.GREY_400,
  },
  radioButton: {
    textColor: COLORS.GREY_600,
    activeTextColor: COLORS.PRIMARY_800,
    disabledTextColor: COLORS.GREY_400,
    borderColor: COLORS.GREY_200,
    activeBorderColor: COLORS.PRIMARY_800,
    backgroudColor: COLORS.WHITE,
    disabledBackgroudColor: COLORS.GREY_100,
  },
  cardButton: {
    background: COLORS.WHITE,
    border: COLORS.GREY_200,
    text: COLORS.PRIMARY_800,
    disabled: {
      background: COLORS.GREY_100,
      border: COLORS.TRANSPARENT,
      text: COLORS.GREY_400,
    },
  },
  editSpeedBs: {
    background: COLORS.GREY_50,
    title: COLORS.PRIMARY_900,
    subtitle: COLORS.GREY_600,
    result: {
      background: COLORS.GREY_100,
      border: COLORS.GREY_200,
    },
  },
  warningAlert: {
    background: COLORS.ORANGE_50,
    text: COLORS.ORANGE_700,
    icon: COLORS.ORANGE_500,
  },
  tamselPayBanner: {
    background: ['#0C2749', '#3EA2C3'],
  },
  tabsFooter: {
    background: COLORS.GREY_200,
  },
  errorAlert: {
    background: COLORS.RED_50,
    text: COLORS.RED_700,
    icon: COLORS.RED_500,
  },
  label: {
    background: COLORS.GREY_200,
    text: COLORS.GREY_600,
  },
}

/**
 * A full map of its own, not a set of changes to light: nothing falls back, so a key whose colour
 * doesn't depend on the mode is written out again.
 */
const dark: Colors = {
  primary: COLORS.PURPLE,
  primaryLight: COLORS.LIME_GREEN_LIGHT,
  primaryReversed: COLORS.DARK_PURPLE,
  primaryDisabled: COLORS.PURPLE_DISABLED,
  neutralDisabled: COLORS.PURPLE_DISABLED,
  secondary: COLORS.LIME_GREEN,
  tertiary: COLORS.DARK_PURPLE,
  disabled: COLORS.WHITE_DISABLED,
  disabledButton: COLORS.LIME_GREEN_DISABLED,
  disabledInput: COLORS.PURPLE_DISABLED,
  danger: COLORS.RED_400,
  success: COLORS.GREEN_400,
  successMedium: COLORS.MEDIUM_GREEN,
  positive: COLORS.GREEN_400,
  negative: COLORS.RED_400,
  info: COLORS.DARK_PURPLE,
  warning: COLORS.MEDIUM_ORANGE,
  error: COLORS.MEDIUM_RED,
  text: COLORS.WHITE,
  textDisabled: COLORS.WHITE_DISABLED,
  textReversed: COLORS.DARK_PURPLE,
  textSelected: COLORS.PRIMARY_300,
  alertDescription: COLORS.GREY_600,
  numberPad: COLORS.GREY_300,
  textLight: COLORS.WHITE,
  textLightish: COLORS.GREY_300,
  background: COLORS.DARK_PURPLE,
  backgroundReversed: COLORS.GRAY,
  backgroundTransparent: COLORS.DARK_PURPLE_TRANSPARENT,
  splashColorLayer: COLORS.LIME_GREEN,
  splashBackground: COLORS.DARK_PURPLE,
  title: COLORS.WHITE,
  subtitle: COLORS.GREY_300,
  subSubtitle: COLORS.GREY_200,
  card: COLORS.PURPLE,
  icon: COLORS.WHITE,
  pinEmpty: COLORS.GREY_500,
  pinFilled: COLORS.PRIMARY_300,
  button: COLORS.LIME_GREEN,
  rightIconHeaderBorder: COLORS.TRANSPARENT,
  cardBorder: COLORS.DARK_PURPLE_DISABLED,
  cardDivider: COLORS.PURPLE_DISABLED,
  border: COLORS.WHITE,
  notification: COLORS.WHITE,
  transparent: COLORS.TRANSPARENT,
  separator: COLORS.WHITE_DISABLED,
  switcher: COLORS.DARK_PURPLE_DISABLED,
  skeletonBoneColor: COLORS.LIGHT_PURPLE,
  skeletonHighlightColor: COLORS.PURPLE,
  alertOrangeMedium: COLORS.PASTEL_ORANGE,
  alertRedMedium: COLORS.PASTEL_RED,
  placeholder: COLORS.PURPLE,
  testnetBackground: COLORS.PURPLE,
  testnetText: COLORS.LIGHT_GREEN,
  gradientBackground: [COLORS.GRADIENT_BACKGROUND_DARK_TOP, COLORS.GRADIENT_BACKGROUND_DARK_BOTTOM],
  horizontalButtonSelected: COLORS.DARK_PURPLE,
  textSecondary: COLORS.WHITE,
  horizontalButtonTextReversed: COLORS.WHITE,
  switchEnabled: COLORS.LIGHT_GREEN,
  checkboxFilledBackground: COLORS.WHITE,
  checkboxIcon: COLORS.DARK_PURPLE,
  passwordPlaceholder: COLORS.GREY_400,
  blurBackdropBottomSheet: COLORS.PURPLE_BLUR_TRANSPARENT,
  mnemonicCardBackground: COLORS.DARK_PURPLE_DISABLED,
  mnemonicCardBorder: COLORS.DARK_PURPLE,
  toggleMnemonicButtonBackground: COLORS.PURPLE,
  pressableCardBackground: COLORS.PURPLE,
  pressableCardBorder: COLORS.DARK_PURPLE_DISABLED,
  tokenCardText: COLORS.GREY_300,
  graphLine: COLORS.LIME_GREEN,
  graphGradient: COLORS.LIME_GREEN,
  accountCard: COLORS.LIME_GREEN,
  graphStatsText: COLORS.GREY_400,
  marketInfoBackground: COLORS.PURPLE_DISABLED,
  updatingText: COLORS.GREEN_400,
  successVariant: {
    background: COLORS.GREEN_100,
    border: COLORS.GREEN_200,
    borderLight: COLORS.GREEN_200,
    icon: COLORS.GREEN_500,
    title: COLORS.GREEN_700,
    titleInline: COLORS.GREEN_200,
  },
  errorVariant: {
    background: COLORS.RED_100,
    border: COLORS.RED_200,
    borderLight: COLORS.RED_200,
    icon: COLORS.RED_500,
    title: COLORS.RED_700,
    titleInline: COLORS.RED_200,
  },
  neutralVariant: {
    background: COLORS.GREY_200,
    border: COLORS.GREY_300,
    borderLight: COLORS.GREY_300,
    icon: COLORS.GREY_400,
    title: COLORS.GREY_700,
    titleInline: COLORS.GREY_200,
  },
  infoVariant: {
    background: COLORS.BLUE_100,
    border: COLORS.LIGHT_BLUE,
    icon: COLORS.MEDIUM_BLUE,
    title: COLORS.BLUE_700,
    titleInline: COLORS.LIGHT_BLUE,
  },
  actionBanner: {
    background: COLORS.PURPLE,
    border: COLORS.DARK_PURPLE_DISABLED,
    title: COLORS.WHITE,
    buttonBackground: COLORS.DARK_PURPLE_DISABLED,
    buttonBackgroundDisabled: COLORS.DARK_PURPLE_DISABLED,
    buttonBorder: COLORS.TRANSPARENT,
    buttonText: COLORS.GREY_50,
    buttonTextSecondary: COLORS.LIME_GREEN,
    buttonTextDisabled: COLORS.PURPLE,
  },
  actionBottomSheet: {
    background: COLORS.PURPLE,
    iconBackground: COLORS.PURPLE_DISABLED,
    text: COLORS.WHITE,
    icon: COLORS.GREY_100,
    activeIcon: COLORS.GREY_100,
    activeIconBackground: COLORS.DARK_PURPLE_DISABLED,
    activeText: COLORS.DARK_PURPLE_DISABLED,
    disabledText: COLORS.DARK_PURPLE_DISABLED,
    disabledIcon: COLORS.DARK_PURPLE_DISABLED,
    disabledIconBackground: COLORS.PURPLE_DISABLED,
  },
  assetDetailsCard: {
    background: COLORS.PURPLE,
    border: COLORS.PURPLE,
    title: COLORS.WHITE,
    text: COLORS.GREY_300,
  },
  convertMossbayCard: {
    inputBg: COLORS.PURPLE,
    inputText: COLORS.WHITE,
    convertValueText: COLORS.GREY_300,
    swapIcon: COLORS.WHITE,
    borderColor: COLORS.DARK_PURPLE_DISABLED,
  },
  activityCard: {
    time: COLORS.GREY_200,
    title: COLORS.WHITE,
    subtitleLight: COLORS.GREY_400,
    subtitleBold: COLORS.GREY_200,
    swap: COLORS.GREY_300,
  },
  defaultCarousel: {
    dotBg: COLORS.DARK_PURPLE_DISABLED,
    activeDotBg: COLORS.LIME_GREEN,
  },
  searchIcon: {
    default: COLORS.GREY_300,
    active: COLORS.GREY_300,
    disabled: COLORS.GREY_500,
  },
  emptyStateIcon: {
    background: COLORS.PURPLE,
    foreground: COLORS.GREY_200,
  },
  radioButton: {
    textColor: COLORS.GREY_300,
    activeTextColor: COLORS.WHITE,
    disabledTextColor: COLORS.DARK_PURPLE_DISABLED,
    borderColor: COLORS.TRANSPARENT,
    activeBorderColor: COLORS.WHITE,
    backgroudColor: COLORS.PURPLE_DISABLED,
    disabledBackgroudColor: COLORS.PURPLE_DISABLED,
  },
  cardButton: {
    background: COLORS.DARK_PURPLE_DISABLED,
    border: COLORS.TRANSPARENT,
    text: COLORS.LIME_GREEN,
    disabled: {
      background: COLORS.DARK_PURPLE_DISABLED,
      border: COLORS.TRANSPARENT,
      text: COLORS.PURPLE_DISABLED,
    },
  },
  editSpeedBs: {
    background: COLORS.PURPLE,
    title: COLORS.WHITE,
    subtitle: COLORS.GREY_300,
    result: {
      background: COLORS.PURPLE_DISABLED,
      border: COLORS.TRANSPARENT,
    },
  },
  warningAlert: {
    background: COLORS.ORANGE_50,
    text: COLORS.ORANGE_700,
    icon: COLORS.ORANGE_500,
  },
  tamselPayBanner: {
    background: ['#0C2749', '#3EA2C3'],
  },
  tabsFooter: {
    background: COLORS.PURPLE,
  },
  errorAlert: {
    background: COLORS.RED_100,
    text: COLORS.RED_700,
    icon: COLORS.RED_500,
  },
  label: {
    background: COLORS.PURPLE,
    text: COLORS.WHITE,
  },
}

/**
 * The names have to be those of ThemeMode, since ColorTheme uses the mode itself as the key.
 */
export const colors = { light, dark }
