import type { StyleProp, ViewStyle } from 'react-native';

/** What a page tells the app, and where the page came from: anybody may post, so the origin decides. */
export type PageMessage = { data: string; origin: string };

export type WebPageProps = {
  uri: string;
  /** The page has loaded, the first one and each that follows. */
  onLoad?: () => void;
  /** The page can't be reached. Browsers don't tell. */
  onFail?: () => void;
  onMessage?: (message: PageMessage) => void;
  /** The address that the page goes to, as far as it can be seen. */
  onNavigate?: (url: string) => void;
  /** Lets the page use the camera and the microphone. */
  media?: boolean;
  style?: StyleProp<ViewStyle>;
};
