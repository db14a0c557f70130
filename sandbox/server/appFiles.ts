import { readFile, stat } from 'node:fs/promises';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

import { decodeOnce } from './matchRoute';
import type { RawCall } from './readRequest';
import type { Answer } from './route';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.gif': 'image/gif',
  '.html': 'text/html',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mjs': 'text/javascript',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
};
const PACKABLE = /^(text|application)\/|svg|font\/[ot]tf/;
/** Names of files in here change with their content. */
const HASHED = /^\/(_expo|assets)\//;

const pack = promisify(gzip);

/** Serves the app's web build. A page of the app has no file of its own: its address gives `index.html`. */
export function createAppFiles(folder: string) {
  const packed = new Map<string, Promise<Buffer>>();

  return async ({ path, headers: asked }: RawCall): Promise<Answer> => {
    const name = normalize(decodeOnce(path));
    const isHashed = HASHED.test(name);
    const wanted = join(folder, name);
    const found = wanted.startsWith(join(folder, sep)) && (await stat(wanted).catch(() => null));
    const isFile = found && found.isFile();
    if (!isFile && isHashed) return { status: 404, type: 'text/plain', body: 'No such file in this build.' };

    const file = isFile ? wanted : join(folder, 'index.html');
    const content = await readFile(file).catch(() => null);
    if (!content) return { status: 404, type: 'text/plain', body: `There is no web build in ${folder} yet.` };

    const type = TYPES[extname(file)] ?? 'application/octet-stream';
    const headers = {
      'Cache-Control': isHashed ? 'public, max-age=31536000, immutable' : 'no-cache',
      Vary: 'Origin, Accept-Encoding',
    };
    if (!/\bgzip\b/.test(asked['accept-encoding'] ?? '') || !PACKABLE.test(type))
      return { type, body: content, headers };

    // The big bundles are packed once; whatever may change under its name is packed each time.
    const packing = packed.get(file) ?? pack(content);
    if (isHashed) packed.set(file, packing);
    return { type, body: await packing, headers: { ...headers, 'Content-Encoding': 'gzip' } };
  };
}
