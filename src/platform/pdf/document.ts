import type { StyleProp, ViewStyle } from 'react-native';

/** Why nothing shows: the password doesn't open the document, or the document didn't arrive whole. */
export type PdfFailure = 'locked' | 'missing';

export type PdfProps = {
  /** An address of the web, or of a file on the phone. */
  uri: string;
  password?: string;
  onFail: (failure: PdfFailure) => void;
  style?: StyleProp<ViewStyle>;
};
