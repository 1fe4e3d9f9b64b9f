import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** What a page tells the app, and where the page came from: anybody may post, so the origin decides. */
export type PageMessage = { data: string; origin: string };

/** Where a page comes from; nothing for what isn't a page of the web. */
export const originOf = (url: string) => /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase();

export type WebPageHandle = { stop: () => void; reload: () => void };

export type WebPageProps = {
  ref?: Ref<WebPageHandle>;
  uri: string;
  /** A page begins to load. */
  onStart?: () => void;
  /** How far it is, from 0 to 1. Browsers only know the end. */
  onProgress?: (progress: number) => void;
  /** The page has loaded, the first one and each that follows. */
  onLoad?: () => void;
  /** The page can't be reached. Browsers don't tell. */
  onFail?: () => void;
  onMessage?: (message: PageMessage) => void;
  /** The address that the page goes to, as far as it can be seen. */
  onNavigate?: (url: string) => void;
  /** Lets sounds and videos start by themselves. */
  plays?: boolean;
  /** Lets the page open any other app, such as a wallet's. Others only open pages, the stores, mails and calls. */
  apps?: boolean;
  /** The same, and lets the page use the camera and the microphone. */
  media?: boolean;
  /** What Android says that the page runs on: some meetings only open on what they know. Others say what they are. */
  device?: 'phone' | 'computer';
  style?: StyleProp<ViewStyle>;
};
