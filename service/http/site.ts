import { readFile } from 'node:fs/promises';
import type { IncomingMessage } from 'node:http';
import { extname, join, normalize } from 'node:path';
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

/**
 * The browser build in `folder`, at the service's own address: a file by its path, and the page
 * itself wherever a browser navigates to. Null for everything that the service answers itself.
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
  const bytes = name && (await readFile(join(folder, name)).catch(() => null));
  return bytes ? { bytes, type: type ?? 'text/html; charset=utf-8' } : null;
};
