import { files } from '../platform/files';
import type { LocalFile } from '../platform/files/file';
import { outside } from '../platform/outside';
import { smallerPhoto } from '../platform/photos';
import { lastPart, type PickedFile } from '../platform/pickers/picked';
import { isWebAddress } from './addresses';

/** What people attach to a request. */
const mimeTypes: Record<string, LocalFile['type']> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  heic: 'image/heic',
  heif: 'image/heif',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  pdf: 'application/pdf',
  doc: 'application/msword',
  docx: 'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
  xls: 'application/vnd.ms-excel',
  xlsx: 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
  txt: 'text/plain',
};

/** A picked file as a request carries it. Its extension tells the MIME type; the phone is asked where that says nothing. */
export function asUpload({ uri, name = lastPart(uri), mimeType }: Pick<PickedFile, 'uri' | 'mimeType'> & { name?: string }): LocalFile {
  const extension = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
  const told = mimeType?.includes('/') ? (mimeType as LocalFile['type']) : undefined;
  return { uri, name, type: mimeTypes[extension] ?? told ?? 'application/octet-stream' };
}

/** From here on a photo is worth making smaller. */
const HEAVY = 1024 * 1024;

/** Small on the line, and the smallest digits of a dose still read. */
export const readablePhoto = (uri: string) => smallerPhoto(uri, { longest: 2000, quality: 0.7 });

/** A file as it travels: a photo in its full size would take minutes on a bad line. */
export async function lighter(file: LocalFile): Promise<LocalFile> {
  if (!file.type.startsWith('image/') || ((await files.size(file.uri)) ?? 0) < HEAVY) return file;
  const uri = await readablePhoto(file.uri).catch(() => undefined);
  return uri ? { uri, name: file.name.replace(/(\.\w+)?$/, '.jpg'), type: 'image/jpeg' } : file;
}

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

/** Hands a file of the web to the system, which shows or downloads it. */
export function handleDownload(url: string): void {
  if (isWebAddress(url)) outside.open(url);
}
