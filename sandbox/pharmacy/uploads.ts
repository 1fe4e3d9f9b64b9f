/*
 * Turns one upload request into a single list of file records: first the documents, stored through
 * keepFile, then references for ehrIds and documentNames, which store nothing. One refused
 * document rejects the whole call.
 */
import { type Context, Refusal } from '../area';
import { keepFile } from '../files';
import type { UploadedFile } from '../scalars';

type Upload = { type: string; ehrIds?: string[]; documents?: UploadedFile[]; documentNames?: string[] };

/**
 * 5 × 1024 × 1024 bytes; a file of exactly this size still passes.
 */
const LARGEST = 5_242_880;

async function kept(file: UploadedFile, type: string, origin: string) {
  if (file.size > LARGEST) throw new Refusal('File is too large');
  // The path begins with a slash, which the link needs after the origin and the key goes without.
  const path = await keepFile(file);
  return { key: path.slice(1), mimeType: file.type, type, fileName: file.name, signedUrl: origin + path };
}

const reference = (folder: string, id: string, type: string, origin: string) => ({
  key: `${folder}/${id}`,
  mimeType: 'application/pdf',
  type,
  fileName: `${id}.pdf`,
  signedUrl: `${origin}/${folder}/${id}`,
});

/** Files are kept; what the backend holds already is only referred to. */
export const pharmaUpload = ({ type, ehrIds, documents, documentNames }: Upload, { origin }: Context) =>
  Promise.all([
    ...(documents ?? []).map((file) => kept(file, type, origin)),
    ...(ehrIds ?? []).map((id) => reference('records', id, type, origin)),
    ...(documentNames ?? []).map((name) => reference('ids', name, type, origin)),
  ]);
