/*
 * Answers a request from a folder of built files. The address is decoded, joined to the folder and
 * looked up on disk. Types that shrink well are compressed once per encoding and state of the file
 * and then kept in memory; the rest is streamed from disk.
 */
import { createReadStream } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.otf': 'font/otf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

const compressible = /text|json|svg|ttf|otf|wasm/;

const compress = {
  br: (bytes: Buffer) => promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};

const compressed = new Map<string, Promise<Buffer>>();

const isFile = (path: string) => stat(path).then((entry) => entry.isFile() && entry, () => false as const);

/** Serves a web build; an address that is no file is one of the app's own, so index.html answers it. */
export async function serveWeb(folder: string, request: IncomingMessage, response: ServerResponse, url: URL): Promise<void> {
  const root = resolve(folder);
  const asked = join(root, safeDecode(url.pathname));
  // A missing /old.js asked without text/html in its accept header gets a 404 rather than HTML in
  // place of a script, while /doctors/12 has no extension and gets the page.
  const wantsPage = request.headers.accept?.includes('text/html') || !extname(asked);
  // join has already resolved any "..", so an address that climbs out no longer starts with the
  // folder. It becomes the folder itself, which is no file.
  let path = asked.startsWith(root + sep) ? asked : root;
  let file = await isFile(path);
  if (!file && wantsPage) file = await isFile((path = join(root, 'index.html')));
  if (!file) return void response.writeHead(404, { 'content-type': 'text/plain' }).end('Not found');

  const type = types[extname(path)] ?? 'application/octet-stream';
  const hashed = /[.-][0-9a-f]{20,}\./.test(path);
  const headers = { 'content-type': type, 'cache-control': hashed ? 'public, max-age=31536000, immutable' : 'no-cache', vary: 'accept-encoding' };
  const accepted = String(request.headers['accept-encoding'] ?? '');
  const encoding = (['br', 'gzip'] as const).find((name) => accepted.includes(name));
  if (!encoding || !compressible.test(type)) {
    response.writeHead(200, { ...headers, 'content-length': file.size });
    return void createReadStream(path).pipe(response);
  }

  const key = `${encoding} ${file.mtimeMs} ${path}`;
  // The promise is stored, not the bytes, so requests that come during the compression share it.
  // The time of change in the key gives a rebuilt file a new entry.
  if (!compressed.has(key)) compressed.set(key, readFile(path).then(compress[encoding]));
  const bytes = await compressed.get(key);
  response.writeHead(200, { ...headers, 'content-encoding': encoding, 'content-length': bytes?.length }).end(bytes);
}

/**
 * A malformed escape such as %zz counts as the root address. NUL is dropped because Node's file
 * functions throw on it.
 */
function safeDecode(path: string): string {
  try {
    return decodeURIComponent(path).replaceAll('\0', '');
  } catch {
    return '/';
  }
}
