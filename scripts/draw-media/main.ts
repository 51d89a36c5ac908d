// Draws the pictures and clips of the local service into service/media and writes its manifest:
//   npx tsx scripts/draw-media/main.ts [looks|products|people|brands|collections] [part of an id]

import { execFileSync } from 'node:child_process';
import { mkdir, stat, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { collections, drawBanner, drawCover, drawMark, drawPortrait } from './brands';
import { type LookPlan, looks } from './looks';
import { CLIP, manifestText } from './manifest';
import { drawPackshot } from './packshots';
import { people } from './people';
import { drawLook } from './scenes';
import { photograph, Studio, saveClip, savePicture } from './studio';
import { brands, products } from './wardrobe';

const HERE = dirname(process.argv[1] ?? '.');
const OUT = join(HERE, '../../service/media');
const RATE = 24;
const CLIP_LIMIT = 225_000;

type Still = {
  group: string;
  id: string;
  file: string;
  width: number;
  height: number;
  quality: number;
  draw: () => string;
};

const stills: readonly Still[] = [
  ...products.map(product => {
    const size = { width: 480, height: 600 };
    const draw = () => drawPackshot(product, size.width, size.height);
    return {
      group: 'products',
      id: product.id,
      file: `products/${product.id}.webp`,
      ...size,
      quality: 80,
      draw,
    };
  }),
  ...people.map(person => {
    const size = { width: 240, height: 240 };
    return {
      group: 'people',
      id: person.id,
      file: `people/${person.id}.webp`,
      ...size,
      quality: 80,
      draw: () => drawPortrait(person, 240),
    };
  }),
  ...brands.flatMap(brand => [
    {
      group: 'brands',
      id: brand.id,
      file: `brands/${brand.id}.webp`,
      width: 200,
      height: 200,
      quality: 82,
      draw: () => drawMark(brand, 200),
    },
    {
      group: 'brands',
      id: brand.id,
      file: `brands/${brand.id}-banner.webp`,
      width: 1080,
      height: 480,
      quality: 70,
      draw: () => drawBanner(brand, 1080, 480),
    },
  ]),
  ...collections.map(collection => {
    const size = { width: 1080, height: 600 };
    const draw = () => drawCover(collection, size.width, size.height);
    return {
      group: 'collections',
      id: collection.id,
      file: `collections/${collection.id}.webp`,
      ...size,
      quality: 66,
      draw,
    };
  }),
];

async function drawClip(look: LookPlan, page: Parameters<typeof photograph>[0]) {
  const count = look.seconds * RATE;
  const frames: Buffer[] = [];
  for (let i = 0; i < count; i += 1) {
    frames.push(await photograph(page, drawLook(look, i / count), CLIP.width, CLIP.height));
  }
  const [first] = frames;
  if (!first) return;
  await savePicture(first, join(OUT, `looks/${look.id}.webp`), 62);
  await saveClip(frames, join(OUT, `looks/${look.id}.mp4`), RATE, CLIP_LIMIT);
  console.log(
    look.id,
    Math.round((await stat(join(OUT, `looks/${look.id}.mp4`))).size / 1000),
    'kB',
  );
}

async function main() {
  const [group, part = ''] = process.argv.slice(2);
  const wanted = (of: string, id: string) => (!group || group === of) && id.includes(part);
  for (const folder of ['looks', 'products', 'people', 'brands', 'collections']) {
    await mkdir(join(OUT, folder), { recursive: true });
  }
  const studio = await Studio.open();
  try {
    await studio.each(
      stills.filter(still => wanted(still.group, still.id)),
      async ({ draw, width, height, file, quality }, page) =>
        savePicture(await photograph(page, draw(), width, height), join(OUT, file), quality),
    );
    await studio.each(
      looks.filter(look => wanted('looks', look.id)),
      drawClip,
    );
  } finally {
    await studio.close();
  }
  const manifest = join(OUT, 'manifest.ts');
  await writeFile(manifest, await manifestText(OUT));
  execFileSync('npx', ['biome', 'check', '--write', manifest], { stdio: 'inherit' });
}

main().catch(error => {
  console.error(error);
  process.exitCode = 1;
});
