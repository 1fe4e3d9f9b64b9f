/**
 * The faces by the names that the app's texts use, each with its family on the phone. One free family with a peso sign
 * stands behind all of them. `app.config.ts` builds them into the app; `platform/fonts` gives them to browsers.
 */
export const Fonts = {
  'Gilroy-Bold': 'PlusJakartaSans-Bold',
  'Gilroy-MediumItalic': 'PlusJakartaSans-MediumItalic',
  'Gilroy-SemiBold': 'PlusJakartaSans-SemiBold',
  'Gilroy-Medium': 'PlusJakartaSans-Medium',
  'Gilroy-SemiBoldItalic': 'PlusJakartaSans-SemiBoldItalic',
  'Gilroy-BoldItalic': 'PlusJakartaSans-BoldItalic',
  'DIN-Next-LT-Arabic-Bold': 'PlusJakartaSans-Bold',
  'DIN-Next-LT-Arabic-Regular': 'PlusJakartaSans-Medium',
  'Inter-SemiBoldItalic': 'PlusJakartaSans-SemiBoldItalic',
} as const;

export type FontName = keyof typeof Fonts;
