import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { brands, collections, departments, looks, people, products } from './manifest';

const listed = [
  ...people.map(({ portrait }) => portrait),
  ...brands.flatMap(({ mark, banner }) => [mark, banner]),
  ...[...products, ...departments].map(({ picture }) => picture),
  ...looks.flatMap(({ poster, video }) => [poster, video]),
  ...collections.map(({ cover }) => cover),
].map(({ file }) => file);

test('the manifest lists every drawn file, and no other', () => {
  const drawn = readdirSync(__dirname, { recursive: true, encoding: 'utf8' }).filter(name =>
    /\.(webp|mp4)$/.test(name),
  );
  expect([...listed].sort()).toEqual(drawn.sort());
});

test('all files together stay small enough for the repository', () => {
  const bytes = listed.reduce((sum, file) => sum + statSync(join(__dirname, file)).size, 0);
  expect(bytes).toBeLessThan(6_000_000);
});

test('looks, products and collections name people, brands and products that exist', () => {
  const ids = (entries: readonly { id: string }[]) => entries.map(({ id }) => id);
  const worn = [...looks, ...collections].flatMap(({ productIds }) => productIds);
  expect(ids(products)).toEqual(expect.arrayContaining(worn));
  expect(ids(people)).toEqual(expect.arrayContaining(looks.map(({ personId }) => personId)));
  expect(ids(brands)).toEqual(expect.arrayContaining(products.map(({ brandId }) => brandId)));
});
