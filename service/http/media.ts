import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';

export type MediaFile = { bytes: Buffer; type: string; encoding?: 'gzip' };

const FOLDER = join(__dirname, '..', 'media');

const TYPES: Readonly<Record<string, string>> = {
  '.mp4': 'video/mp4',
  '.m2ts': 'video/mp2t',
  '.webp': 'image/webp',
};

const drawn = new Map<string, Promise<MediaFile | null>>();

/** A file of `service/media`. They are small, and stay in memory so that a clip starts at once. */
const readDrawn = (name: string) => {
  const known = drawn.get(name);
  if (known) {
    return known;
  }
  const file = readFile(join(FOLDER, name)).then(
    bytes => ({ bytes, type: TYPES[extname(name)] ?? 'application/octet-stream' }),
    () => null,
  );
  drawn.set(name, file);
  return file;
};

/**
 * The app asks for a picture by its bare address and the variant that it needs (".thumb.webp",
 * ".tiny.jpg"); here one file serves them all. A failed picture is asked for again with "&ts=".
 */
const toBaseName = (path: string) =>
  path.replace(/&ts=\d+$/, '').replace(/(\.(thumb|tiny))?\.(jpg|webp)$/, '');

export const findMedia = async (
  path: string,
  findKept: (name: string) => MediaFile | undefined,
): Promise<MediaFile | null> => {
  const name = toBaseName(path);
  if (!/^[\w-]+(\/[\w-]+)*(\.(mp4|m2ts|m4s|m3u8))?$/.test(name)) {
    return null;
  }
  return findKept(name) ?? readDrawn(extname(name) ? name : `${name}.webp`);
};

type Part = { start: number; end: number };

/** The bytes that "bytes=…" asks for; null when the file has none of them. */
const readRange = (range: string, size: number): Part | null => {
  const [, first = '', last = ''] = /^bytes=(\d*)-(\d*)$/.exec(range) ?? [];
  if (first === '' && last === '') {
    return { start: 0, end: size - 1 };
  }
  const start = first === '' ? Math.max(size - Number(last), 0) : Number(first);
  const end = first === '' || last === '' ? size - 1 : Math.min(Number(last), size - 1);
  return start <= end ? { start, end } : null;
};

/** Sends a file, whole or the part that a player asks for when it seeks. */
export const sendMedia = (
  { method, headers: { range } }: IncomingMessage,
  outgoing: ServerResponse,
  file: MediaFile | null,
) => {
  if (!file) {
    outgoing.writeHead(404).end();
    return;
  }
  const size = file.bytes.length;
  outgoing.setHeader('Accept-Ranges', 'bytes');
  const mayChange = file.type.startsWith('text/html') || file.type.endsWith('mpegurl');
  outgoing.setHeader('Cache-Control', mayChange ? 'no-cache' : 'public, max-age=3600');
  outgoing.setHeader('Content-Type', file.type);
  if (file.encoding) {
    outgoing.setHeader('Content-Encoding', file.encoding);
    outgoing.setHeader('Vary', 'Accept-Encoding');
  }
  const part = range ? readRange(range, size) : { start: 0, end: size - 1 };
  if (!part) {
    outgoing.writeHead(416, { 'Content-Range': `bytes */${size}` }).end();
    return;
  }
  outgoing.writeHead(range ? 206 : 200, {
    'Content-Length': part.end - part.start + 1,
    ...(range && { 'Content-Range': `bytes ${part.start}-${part.end}/${size}` }),
  });
  outgoing.end(method === 'HEAD' ? undefined : file.bytes.subarray(part.start, part.end + 1));
};
