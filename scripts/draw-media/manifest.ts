import { execFileSync } from 'node:child_process';
import { stat } from 'node:fs/promises';
import { join } from 'node:path';
import { collections } from './brands';
import { looks } from './looks';
import { people } from './people';
import { brands, products } from './wardrobe';

/** Writes down what was drawn, in the form that the local service reads. */

export const CLIP = { width: 540, height: 960 };

const TYPES = `/** Written by scripts/draw-media: change the drawings there, not this file. */

/** Files are named relative to this folder. */
export type Picture = { file: string; width: number; height: number };
export type MediaPerson = { id: string; firstName: string; userName: string; portrait: Picture };
export type MediaBrand = { id: string; name: string; colour: string; mark: Picture; banner: Picture };
export type MediaProduct = {
  id: string;
  name: string;
  brandId: string;
  category: 'dress' | 'top' | 'bottom' | 'outerwear' | 'shoes' | 'bag' | 'beauty';
  colourName: string;
  colour: string;
  /** US dollars. */
  price: number;
  picture: Picture;
};
export type MediaLook = {
  id: string;
  personId: string;
  productIds: readonly string[];
  /** The picture's mean colour, to show until the poster is there. */
  colour: string;
  /** The exact first frame of the clip. */
  poster: Picture;
  video: Picture & { seconds: number; bytes: number };
};
export type MediaCollection = {
  id: string;
  title: string;
  productIds: readonly string[];
  cover: Picture;
};
`;

/** The mean colour of a picture, as ffmpeg shrinks it to one dot. */
function meanColour(file: string): string {
  const dot = execFileSync('ffmpeg', [
    ...['-loglevel', 'error', '-i', file, '-vf', 'scale=1:1:flags=area,format=rgb24'],
    ...['-frames:v', '1', '-f', 'rawvideo', '-'],
  ]);
  return `#${dot.subarray(0, 3).toString('hex')}`;
}

export async function manifestText(folder: string): Promise<string> {
  const picture = (file: string, width: number, height: number) => ({ file, width, height });
  const list = (name: string, type: string, entries: readonly unknown[]) =>
    `\nexport const ${name}: readonly ${type}[] = ${JSON.stringify(entries, null, 2)};\n`;
  const clips = await Promise.all(
    looks.map(async ({ id, person, products: worn, seconds }) => ({
      id,
      personId: person,
      productIds: worn,
      colour: meanColour(join(folder, `looks/${id}.webp`)),
      poster: picture(`looks/${id}.webp`, CLIP.width, CLIP.height),
      video: {
        ...picture(`looks/${id}.mp4`, CLIP.width, CLIP.height),
        seconds,
        bytes: (await stat(join(folder, `looks/${id}.mp4`))).size,
      },
    })),
  );
  const colourOf = ({ item }: (typeof products)[number]) => {
    switch (item.kind) {
      case 'garment':
        return item.cut.fabric.colour;
      case 'shoe':
        return item.shoe.fabric.colour;
      case 'bag':
        return item.bag.fabric.colour;
      case 'beauty':
        return item.colour;
    }
  };
  return (
    TYPES +
    list(
      'people',
      'MediaPerson',
      people.map(({ id, firstName, userName }) => ({
        id,
        firstName,
        userName,
        portrait: picture(`people/${id}.webp`, 240, 240),
      })),
    ) +
    list(
      'brands',
      'MediaBrand',
      brands.map(({ id, name, colours }) => ({
        id,
        name,
        colour: colours[0],
        mark: picture(`brands/${id}.webp`, 200, 200),
        banner: picture(`brands/${id}-banner.webp`, 1080, 480),
      })),
    ) +
    list(
      'products',
      'MediaProduct',
      products.map(product => ({
        id: product.id,
        name: product.name,
        brandId: product.brand,
        category: product.category,
        colourName: product.colourName,
        colour: colourOf(product),
        price: product.price,
        picture: picture(`products/${product.id}.webp`, 480, 600),
      })),
    ) +
    list('looks', 'MediaLook', clips) +
    list(
      'collections',
      'MediaCollection',
      collections.map(({ id, title, products: ids }) => ({
        id,
        title,
        productIds: ids,
        cover: picture(`collections/${id}.webp`, 1080, 600),
      })),
    )
  );
}
