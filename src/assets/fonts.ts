const bold = require('@expo-google-fonts/plus-jakarta-sans/700Bold/PlusJakartaSans_700Bold.ttf');
const boldItalic = require('@expo-google-fonts/plus-jakarta-sans/700Bold_Italic/PlusJakartaSans_700Bold_Italic.ttf');
const semiBold = require('@expo-google-fonts/plus-jakarta-sans/600SemiBold/PlusJakartaSans_600SemiBold.ttf');
const semiBoldItalic = require('@expo-google-fonts/plus-jakarta-sans/600SemiBold_Italic/PlusJakartaSans_600SemiBold_Italic.ttf');
const medium = require('@expo-google-fonts/plus-jakarta-sans/500Medium/PlusJakartaSans_500Medium.ttf');
const mediumItalic = require('@expo-google-fonts/plus-jakarta-sans/500Medium_Italic/PlusJakartaSans_500Medium_Italic.ttf');

/** The faces by the names that text styles use. One free family with a peso sign stands behind all of them. */
export const Fonts = {
  'Gilroy-Bold': bold,
  'Gilroy-MediumItalic': mediumItalic,
  'Gilroy-SemiBold': semiBold,
  'Gilroy-Medium': medium,
  'Gilroy-SemiBoldItalic': semiBoldItalic,
  'Gilroy-BoldItalic': boldItalic,
  'DIN-Next-LT-Arabic-Bold': bold,
  'DIN-Next-LT-Arabic-Regular': medium,
  'Inter-SemiBoldItalic': semiBoldItalic,
};

export type FontName = keyof typeof Fonts;
