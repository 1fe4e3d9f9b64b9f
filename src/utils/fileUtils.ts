import { files } from '../platform/files';
import { outside } from '../platform/outside';

/** What the phone knows about a local file; a file that isn't there has no size. */
export async function getFileInfo(uri: string) {
  const size = await files.size(uri);
  return { uri, exists: size !== null, size: size ?? undefined };
}

/** Megabytes are decimal here: 5 stands for 5,000,000 bytes. */
export function isLessThanTheMB(bytes: number, megabytes: number): boolean {
  return bytes / 1000 / 1000 < megabytes;
}

export function kbToMb(kilobytes: number): number {
  return Math.round(kilobytes / 10) / 100;
}

/** Hands a file to the system, which shows or downloads it. */
export function handleDownload(url: string): void {
  outside.open(url);
}
