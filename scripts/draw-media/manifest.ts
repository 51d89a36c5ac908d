/*
 * Builds the manifest's source text from the lists of the world, the picture formats and the drawn
 * files themselves. Mean colours are measured from posters, packshots and department pictures, and
 * clip sizes are read from disk, so those files must exist before `manifestText` is called. A file
 * that is absent makes the whole call fail. The text is returned, and writing it is left to the
 * caller.
 */
import { execFileSync } from 'node:child_process';
import { stat } from 'node:fs/promises';
import { join } from 'node:path';
import { formats } from './formats';
import { collections } from './world/collections';
import { COLOURS, colourways } from './world/colourways';
import { departments, liveDepartment } from './world/departments';
import { looks } from './world/looks';
import { people } from './world/people';
import { brands } from './world/wardrobe';

/** Writes down what was drawn, in the form that the local service reads. */

const HEAD = `/** Written by scripts/draw-media: change the drawings there, not this file. */

import type { MediaBrand, MediaCollection, MediaColour, MediaDepartment, MediaLook, MediaPerson, MediaProduct } from './types';
`;

/** The mean colour of a picture, as ffmpeg shrinks it to one dot. */
function meanColour(file: string): string {
  // Area scaling averages the whole picture into one pixel, which arrives on standard output as
  // three raw bytes. The call blocks until ffmpeg ends, so these measurements run one at a time
  // even inside `Promise.all`.
  const dot = execFileSync('ffmpeg', [
    ...['-loglevel', 'error', '-i', file, '-vf', 'scale=1:1:flags=area,format=rgb24'],
    ...['-frames:v', '1', '-f', 'rawvideo', '-'],
  ]);
  // The bytes f2 b8 a0 become #f2b8a0; `toString('hex')` keeps leading zeros, so the result has
  // six digits.
  return `#${dot.subarray(0, 3).toString('hex')}`;
}

export async function manifestText(folder: string): Promise<string> {
  // JSON is also a valid TypeScript literal. Every `type` passed here must be among the imports in
  // `HEAD`, or the written file won't compile.
  const list = (name: string, type: string, entries: readonly unknown[]) =>
    `\nexport const ${name}: readonly ${type}[] = ${JSON.stringify(entries, null, 2)};\n`;
  // `Promise.all` keeps the order of `looks`, whichever file answers first.
  const clips = await Promise.all(
    looks.map(async ({ id, person, products: worn, seconds }) => ({
      id,
      personId: person,
      productIds: worn,
      colour: meanColour(join(folder, formats.poster(id).file)),
      poster: formats.poster(id),
      video: {
        ...formats.clip(id),
        seconds,
        bytes: (await stat(join(folder, formats.clip(id).file))).size,
      },
    })),
  );
  // Brands take their colour from their own first entry; products and departments have theirs
  // measured.
  return (
    HEAD +
    list(
      'people',
      'MediaPerson',
      people.map(({ id, firstName, userName }) => ({
        id,
        firstName,
        userName,
        portrait: formats.portrait(id),
      })),
    ) +
    list(
      'brands',
      'MediaBrand',
      brands.map(({ id, name, colours }) => ({
        id,
        name,
        colour: colours[0],
        mark: formats.mark(id),
        banner: formats.banner(id),
      })),
    ) +
    list(
      'colours',
      'MediaColour',
      Object.entries(COLOURS).map(([name, hex]) => ({ name, hex })),
    ) +
    list(
      'products',
      'MediaProduct',
      colourways.map(product => ({
        id: product.id,
        styleId: product.styleId,
        name: product.name,
        brandId: product.brand,
        colourName: product.colourName,
        colour: meanColour(join(folder, formats.packshot(product.id).file)),
        price: product.price,
        picture: formats.packshot(product.id),
      })),
    ) +
    list('looks', 'MediaLook', clips) +
    list(
      'departments',
      'MediaDepartment',
      [
        ...departments.map(({ id }) => ({ id, picture: formats.department(id) })),
        { id: liveDepartment.id, picture: formats.wideDepartment(liveDepartment.id) },
      ].map(entry => ({ ...entry, colour: meanColour(join(folder, entry.picture.file)) })),
    ) +
    list(
      'collections',
      'MediaCollection',
      collections.map(({ id, title, products: ids }) => ({
        id,
        title,
        productIds: ids,
        cover: formats.cover(id),
      })),
    )
  );
}
