export type PickedFile = {
  uri: string;
  /** The last part of the address. */
  name: string;
  /** Photos say so; a document doesn't. */
  type?: 'image';
  mimeType?: string;
  /** What the person calls the file, where the phone tells. */
  fileName?: string;
};

export type PhotoOptions = {
  /** Lets the person cut the photo, to these proportions or to any. */
  crop?: [width: number, height: number] | 'free';
  /** Makes a larger photo small enough for this many pixels. */
  fit?: [width: number, height: number];
  /** Offers videos beside the photos. */
  videos?: boolean;
};

export type Permission = 'granted' | 'denied' | 'undetermined';

export type PermissionControl = {
  /** What was answered before, without asking. */
  read: () => Promise<Permission>;
  ask: () => Promise<Permission>;
};

export const lastPart = (uri: string) => uri.slice(uri.lastIndexOf('/') + 1);
