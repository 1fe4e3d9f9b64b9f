import { isLessThanTheMB } from '../../utils/fileUtils';

export type FileRules = {
  /** Decimal megabytes that a file must stay below. */
  limit: number;
  tooLarge: string;
  imagesOnly?: boolean;
};

/** Why a picked file can't be taken; nothing when it can. */
export function refusal(bytes: number | null, mimeType: string | undefined, { limit, tooLarge, imagesOnly }: FileRules): string | undefined {
  if (!bytes) return "Can't select this file as the size is unknown.";
  if (imagesOnly && mimeType && !mimeType.startsWith('image/')) return 'Image required';
  return isLessThanTheMB(bytes, limit) ? undefined : tooLarge;
}
