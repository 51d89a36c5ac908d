/**
 * Holds a small fixed catalogue of people, brands, products, looks and collections, tied together
 * by ids. Looks are derived from the people and the products, so a new entry in either list
 * reaches them without further edits; the brand and collection references are written by hand and
 * have to match.
 */
export const people = [
  {
    id: 'mira',
    firstName: 'Mira',
    userName: 'mira.in.bloom',
    portrait: { file: 'people/mira.webp', width: 240, height: 240 },
  },
  {
    id: 'tobin',
    firstName: 'Tobin',
    userName: 'tobinoutside',
    portrait: { file: 'people/tobin.webp', width: 240, height: 240 },
  },
  {
    id: 'yuna',
    firstName: 'Yuna',
    userName: 'yuna_layers',
    portrait: { file: 'people/yuna.webp', width: 240, height: 240 },
  },
];
export const brands = [
  {
    id: 'ostrelle',
    name: 'Ostrelle',
    colour: '#b5452c',
    mark: { file: 'brands/ostrelle.webp', width: 200, height: 200 },
    banner: { file: 'brands/ostrelle-banner.webp', width: 1080, height: 480 },
  },
];
/**
 * The id gives both the name and the file: noor-slip-dress becomes "noor slip dress" and
 * products/noor-slip-dress.webp. The cast keeps category open to the other kinds, where it would
 * otherwise be a plain string.
 */
export const products = [
  'tilda-wrap-dress',
  'noor-slip-dress',
  'harbour-stripe-knit',
  'arbor-camp-shirt',
].map(id => ({
  id,
  name: id.replaceAll('-', ' '),
  brandId: 'ostrelle',
  category: 'dress' as 'dress' | 'top' | 'bottom' | 'outerwear' | 'shoes' | 'bag' | 'beauty',
  colourName: 'Rust blossom',
  colour: '#bb472c',
  price: 148,
  picture: { file: `products/${id}.webp`, width: 480, height: 600 },
}));
/**
 * Three people with four looks each make twelve, from mira-1 to yuna-4, and each look lists all
 * the products.
 */
export const looks = people.flatMap(({ id }) =>
  [1, 2, 3, 4].map(number => ({
    id: `${id}-${number}`,
    personId: id,
    productIds: products.map(product => product.id),
    colour: '#bb472c',
    poster: { file: `looks/${id}-${number}.webp`, width: 540, height: 960 },
    video: {
      file: `looks/${id}-${number}.mp4`,
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 190_000,
    },
  })),
);
export const collections = [
  {
    id: 'golden-hour',
    title: 'Golden hour',
    productIds: ['tilda-wrap-dress'],
    cover: { file: 'collections/golden-hour.webp', width: 1080, height: 600 },
  },
];
