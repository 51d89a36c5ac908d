// Draws the pictures and clips of the local service into service/media and writes its manifest:
//   npx tsx scripts/draw-media/main.ts [looks|products|people|brands|collections|departments] [part of an id]

import { execFileSync } from 'node:child_process';
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { type Format, formats } from './formats';
import { manifestText } from './manifest';
import { drawBanner, drawCover, drawMark, drawPortrait } from './pictures/brands';
import { drawLook } from './pictures/look';
import { drawPackshot } from './pictures/packshots';
import { photograph, Studio, saveClip, savePicture, saveSegment } from './studio';
import { collections } from './world/collections';
import { colourways } from './world/colourways';
import { departments, liveDepartment } from './world/departments';
import { type LookPlan, looks } from './world/looks';
import { people } from './world/people';
import { brands } from './world/wardrobe';

/**
 * Taken from the script's own folder, so the working directory doesn't matter for the pictures.
 */
const OUT = join(__dirname, '../../service/media');
const RATE = 24;
const CLIP_LIMIT = 225_000;
/** The service's recordings of live shows are made of these looks. */
const IN_SHOWS = ['mira-after-work', 'mira-cafe-corner', 'zola-golden-roof', 'zola-sunday-in'];

type Still = {
  group: string;
  id: string;
  format: Format;
  quality: number;
  isRound?: boolean;
  draw: (width: number, height: number) => string;
};

/** One kind of picture for every entry of a list. */
const each = <T extends { id: string }>(
  group: string,
  entries: readonly T[],
  format: (id: string) => Format,
  quality: number,
  draw: (entry: T, width: number, height: number) => string,
): Still[] =>
  entries.map(entry => ({
    group,
    id: entry.id,
    format: format(entry.id),
    quality,
    // Keeps the entry inside the closure, so that lists of quite different entries end up as one
    // plain list of stills.
    draw: (width, height) => draw(entry, width, height),
  }));

/**
 * Brands appear twice with the same ids, so asking for one brand draws both its mark and its
 * banner. Looks are absent because they become clips, in `drawClip`.
 */
const stills: readonly Still[] = [
  ...each('products', colourways, formats.packshot, 76, drawPackshot),
  ...each('people', people, formats.portrait, 80, drawPortrait),
  ...each('brands', brands, formats.mark, 82, drawMark).map(mark => ({ ...mark, isRound: true })),
  ...each('brands', brands, formats.banner, 70, drawBanner),
  ...each('collections', collections, formats.cover, 66, drawCover),
  ...each('departments', departments, formats.department, 66, drawCover),
  ...each('departments', [liveDepartment], formats.wideDepartment, 66, drawCover),
];

async function drawStill({ format, quality, isRound, draw }: Still, page: Page) {
  const { file, width, height } = format;
  const picture = await photograph(page, draw(width, height), width, height);
  await savePicture(picture, join(OUT, file), quality, isRound);
}

/**
 * The frames are taken one after another, as they share one page, and all stay in memory until the
 * clip is saved. Time runs from 0 up to, but not including, 1: a look of 4 seconds has 96 frames,
 * the last at 95/96.
 */
async function drawClip(look: LookPlan, page: Page) {
  const { file, width, height } = formats.clip(look.id);
  const count = look.seconds * RATE;
  const frames: Buffer[] = [];
  for (let i = 0; i < count; i += 1) {
    frames.push(await photograph(page, drawLook(look, i / count), width, height));
  }
  // A look of zero seconds has no frames, and then neither poster nor clip is written.
  const [first] = frames;
  if (!first) {
    return;
  }
  await savePicture(first, join(OUT, formats.poster(look.id).file), 68);
  const size = await saveClip(frames, join(OUT, file), RATE, CLIP_LIMIT);
  // The segment is made from the saved clip file, so this has to follow `saveClip`.
  if (IN_SHOWS.includes(look.id)) {
    await saveSegment(join(OUT, file), join(OUT, `shows/${look.id}.m2ts`));
  }
  console.log(look.id, Math.round(size / 1000), 'kB');
}

async function main() {
  const [group, part = ''] = process.argv.slice(2);
  // Without a group everything is wanted, and an empty `part` is contained in every id. The
  // arguments "looks mira" leave just the looks with "mira" in their id.
  const wanted = (of: string, id: string) => (!group || group === of) && id.includes(part);
  for (const folder of [
    'looks',
    'products',
    'people',
    'brands',
    'collections',
    'departments',
    'shows',
  ]) {
    await mkdir(join(OUT, folder), { recursive: true });
  }
  const pictures = stills.filter(still => wanted(still.group, still.id));
  const clips = looks.filter(look => wanted('looks', look.id));
  // The two lists are worked through in turn, not together, so the longer one is the number that
  // counts.
  const studio = await Studio.open(Math.max(pictures.length, clips.length));
  try {
    await studio.each(pictures, drawStill);
    await studio.each(clips, drawClip);
  } finally {
    // Runs after a failed drawing too; the error then goes on to the handler at the bottom, and no
    // manifest is written.
    await studio.close();
  }
  const manifest = join(OUT, 'manifest.ts');
  // The manifest lists the whole world, not just this run's selection. A run for one group
  // therefore needs the files of the other groups from earlier runs.
  await writeFile(manifest, await manifestText(OUT));
  execFileSync('npx', ['biome', 'check', '--write', manifest], { stdio: 'inherit' });
}

// Setting the exit code instead of exiting at once lets pending output finish.
main().catch(error => {
  console.error(error);
  process.exitCode = 1;
});
