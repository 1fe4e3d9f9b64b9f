import { randomUUID } from 'node:crypto';

import { Reply, route } from './area';
import type { UploadedFile } from './scalars';

/** Uploaded files live beside the world, whose JSON they would bloat. */
const files = new Map<string, { type: string; bytes: Buffer }>();

/** Keeps a file and gives the path that serves it. */
export async function keepFile(file: UploadedFile): Promise<string> {
  const id = randomUUID();
  files.set(id, { type: file.type, bytes: Buffer.from(await file.arrayBuffer()) });
  return `/files/${id}`;
}

export const clearFiles = () => files.clear();

export const fileRoute = route('GET /files/:id', undefined, ({ params }) => {
  const file = files.get(params.id);
  return file ? new Reply(file.bytes, file.type) : new Reply('No such file', 'text/plain', 404);
});
