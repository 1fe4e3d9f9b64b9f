/*
 * Registers the bundled font files with the document, each under its key as the family name.
 */
import { Asset } from 'expo-asset';

/**
 * Each weight and slant is a family of its own, so a style picks a face by the family name alone
 * and has to spell it exactly like the key here.
 */
const files = {
  'PlusJakartaSans-Medium': require('@expo-google-fonts/plus-jakarta-sans/500Medium/PlusJakartaSans_500Medium.ttf'),
  'PlusJakartaSans-MediumItalic': require('@expo-google-fonts/plus-jakarta-sans/500Medium_Italic/PlusJakartaSans_500Medium_Italic.ttf'),
  'PlusJakartaSans-SemiBold': require('@expo-google-fonts/plus-jakarta-sans/600SemiBold/PlusJakartaSans_600SemiBold.ttf'),
  'PlusJakartaSans-SemiBoldItalic': require('@expo-google-fonts/plus-jakarta-sans/600SemiBold_Italic/PlusJakartaSans_600SemiBold_Italic.ttf'),
  'PlusJakartaSans-Bold': require('@expo-google-fonts/plus-jakarta-sans/700Bold/PlusJakartaSans_700Bold.ttf'),
  'PlusJakartaSans-BoldItalic': require('@expo-google-fonts/plus-jakarta-sans/700Bold_Italic/PlusJakartaSans_700Bold_Italic.ttf'),
};

/** Names the faces to the browser, which fetches each one when a text first wants it. */
export function loadFonts(): void {
  for (const [family, file] of Object.entries(files)) {
    // Until the face has arrived, swap shows the text in a fallback font.
    document.fonts.add(new FontFace(family, `url("${Asset.fromModule(file).uri}")`, { display: 'swap' }));
  }
}
