import { readFile } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import type { MediaFile } from './media';

const TYPES: Readonly<Record<string, string>> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
};

/** A script's name holds the hash of its content, so it needs to be compressed only once. */
const compressed = new Map<string, Promise<Buffer>>();

const compress = (file: string, bytes: Buffer) => {
  const result = compressed.get(file) ?? promisify(gzip)(bytes);
  compressed.set(file, result);
  return result;
};

/**
 * The browser build in `folder`, at the service's own address: a file by its path, and the page
 * itself wherever a browser navigates to. Scripts go out compressed, as from any web host. Null for
 * everything that the service answers itself.
 */
export const findPage = async (
  folder: string,
  { method, url = '/', headers }: IncomingMessage,
): Promise<MediaFile | null> => {
  if (method !== 'GET' && method !== 'HEAD') {
    return null;
  }
  const { pathname } = new URL(url, 'http://service');
  const isNavigation = headers.accept?.includes('text/html') && !pathname.startsWith('/api/');
  const type = TYPES[extname(pathname)];
  const name = type ? normalize(decodeURIComponent(pathname)) : isNavigation && 'index.html';
  const file = name && join(folder, name);
  const bytes = file && (await readFile(file).catch(() => null));
  if (!bytes) {
    return null;
  }
  return type === 'text/javascript' && headers['accept-encoding']?.includes('gzip')
    ? { bytes: await compress(file, bytes), type, encoding: 'gzip' }
    : { bytes, type: type ?? 'text/html; charset=utf-8' };
};
