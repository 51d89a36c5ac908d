/** Written by scripts/draw-media: change the drawings there, not this file. */

/** Files are named relative to this folder. */
export type Picture = { file: string; width: number; height: number };
export type MediaPerson = { id: string; firstName: string; userName: string; portrait: Picture };
export type MediaBrand = {
  id: string;
  name: string;
  colour: string;
  mark: Picture;
  banner: Picture;
};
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

export const people: readonly MediaPerson[] = [
  {
    id: 'mira',
    firstName: 'Mira',
    userName: 'mira.in.bloom',
    portrait: {
      file: 'people/mira.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'tobin',
    firstName: 'Tobin',
    userName: 'tobinoutside',
    portrait: {
      file: 'people/tobin.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'yuna',
    firstName: 'Yuna',
    userName: 'yuna_layers',
    portrait: {
      file: 'people/yuna.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'zola',
    firstName: 'Zola',
    userName: 'zolaglows',
    portrait: {
      file: 'people/zola.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'elif',
    firstName: 'Elif',
    userName: 'elif.drapes',
    portrait: {
      file: 'people/elif.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'joris',
    firstName: 'Joris',
    userName: 'joris_knitwear',
    portrait: {
      file: 'people/joris.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'paloma',
    firstName: 'Paloma',
    userName: 'palomacurves',
    portrait: {
      file: 'people/paloma.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'freya',
    firstName: 'Freya',
    userName: 'freckled.freya',
    portrait: {
      file: 'people/freya.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'kiran',
    firstName: 'Kiran',
    userName: 'kirancuts',
    portrait: {
      file: 'people/kiran.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'imani',
    firstName: 'Imani',
    userName: 'imani_moves',
    portrait: {
      file: 'people/imani.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'odile',
    firstName: 'Odile',
    userName: 'odile.at.sixty',
    portrait: {
      file: 'people/odile.webp',
      width: 240,
      height: 240,
    },
  },
  {
    id: 'dario',
    firstName: 'Dario',
    userName: 'dariobigfit',
    portrait: {
      file: 'people/dario.webp',
      width: 240,
      height: 240,
    },
  },
];

export const brands: readonly MediaBrand[] = [
  {
    id: 'ostrelle',
    name: 'Ostrelle',
    colour: '#b5452c',
    mark: {
      file: 'brands/ostrelle.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/ostrelle-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'fennquill',
    name: 'Fennquill',
    colour: '#1f5c4a',
    mark: {
      file: 'brands/fennquill.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/fennquill-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'maravoy',
    name: 'Maravoy',
    colour: '#23466e',
    mark: {
      file: 'brands/maravoy.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/maravoy-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'tolvane',
    name: 'Tolvane',
    colour: '#b07c46',
    mark: {
      file: 'brands/tolvane.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/tolvane-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'brindlo',
    name: 'Brindlo',
    colour: '#e2603f',
    mark: {
      file: 'brands/brindlo.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/brindlo-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'saffrelle',
    name: 'Saffrelle',
    colour: '#e3a22f',
    mark: {
      file: 'brands/saffrelle.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/saffrelle-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'nuvary',
    name: 'Nuvary',
    colour: '#6b5aa8',
    mark: {
      file: 'brands/nuvary.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/nuvary-banner.webp',
      width: 1080,
      height: 480,
    },
  },
  {
    id: 'ilmoss',
    name: 'Ilmoss',
    colour: '#7a8f70',
    mark: {
      file: 'brands/ilmoss.webp',
      width: 200,
      height: 200,
    },
    banner: {
      file: 'brands/ilmoss-banner.webp',
      width: 1080,
      height: 480,
    },
  },
];

export const products: readonly MediaProduct[] = [
  {
    id: 'tilda-wrap-dress',
    name: 'Tilda Wrap Dress',
    brandId: 'ostrelle',
    category: 'dress',
    colourName: 'Rust blossom',
    colour: '#bb472c',
    price: 148,
    picture: {
      file: 'products/tilda-wrap-dress.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'noor-slip-dress',
    name: 'Noor Satin Slip Dress',
    brandId: 'nuvary',
    category: 'dress',
    colourName: 'Emerald',
    colour: '#15795d',
    price: 132,
    picture: {
      file: 'products/noor-slip-dress.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'isla-pleated-dress',
    name: 'Isla Pleated Dress',
    brandId: 'saffrelle',
    category: 'dress',
    colourName: 'Marigold',
    colour: '#e5a02c',
    price: 176,
    picture: {
      file: 'products/isla-pleated-dress.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'harbour-stripe-knit',
    name: 'Harbour Stripe Knit',
    brandId: 'maravoy',
    category: 'top',
    colourName: 'Cream and navy',
    colour: '#f6eedd',
    price: 78,
    picture: {
      file: 'products/harbour-stripe-knit.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'arbor-camp-shirt',
    name: 'Arbor Camp Shirt',
    brandId: 'fennquill',
    category: 'top',
    colourName: 'Deep leaf',
    colour: '#1f5c4a',
    price: 84,
    picture: {
      file: 'products/arbor-camp-shirt.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'cloud-poplin-shirt',
    name: 'Cloud Poplin Shirt',
    brandId: 'tolvane',
    category: 'top',
    colourName: 'Sky pinstripe',
    colour: '#e9f0f5',
    price: 92,
    picture: {
      file: 'products/cloud-poplin-shirt.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'ember-roll-neck',
    name: 'Ember Roll Neck',
    brandId: 'brindlo',
    category: 'top',
    colourName: 'Ember',
    colour: '#d2603a',
    price: 96,
    picture: {
      file: 'products/ember-roll-neck.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'piper-gingham-blouse',
    name: 'Piper Gingham Blouse',
    brandId: 'ostrelle',
    category: 'top',
    colourName: 'Raspberry check',
    colour: '#fdf1ee',
    price: 69,
    picture: {
      file: 'products/piper-gingham-blouse.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'dune-wide-trousers',
    name: 'Dune Wide Trousers',
    brandId: 'tolvane',
    category: 'bottom',
    colourName: 'Oat',
    colour: '#efe2c8',
    price: 118,
    picture: {
      file: 'products/dune-wide-trousers.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'canal-straight-jeans',
    name: 'Canal Straight Jeans',
    brandId: 'maravoy',
    category: 'bottom',
    colourName: 'Washed blue',
    colour: '#4f74a3',
    price: 98,
    picture: {
      file: 'products/canal-straight-jeans.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'willow-pleated-skirt',
    name: 'Willow Pleated Skirt',
    brandId: 'ilmoss',
    category: 'bottom',
    colourName: 'Sage',
    colour: '#8ea583',
    price: 88,
    picture: {
      file: 'products/willow-pleated-skirt.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'quarter-check-trousers',
    name: 'Quarter Check Trousers',
    brandId: 'brindlo',
    category: 'bottom',
    colourName: 'Tobacco check',
    colour: '#9a7550',
    price: 112,
    picture: {
      file: 'products/quarter-check-trousers.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'camber-long-coat',
    name: 'Camber Long Coat',
    brandId: 'tolvane',
    category: 'outerwear',
    colourName: 'Camel',
    colour: '#c58d50',
    price: 289,
    picture: {
      file: 'products/camber-long-coat.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'ledger-blazer',
    name: 'Ledger Blazer',
    brandId: 'maravoy',
    category: 'outerwear',
    colourName: 'Ink pinstripe',
    colour: '#2c3657',
    price: 198,
    picture: {
      file: 'products/ledger-blazer.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'halo-bomber',
    name: 'Halo Bomber',
    brandId: 'nuvary',
    category: 'outerwear',
    colourName: 'Lilac',
    colour: '#a78bd8',
    price: 154,
    picture: {
      file: 'products/halo-bomber.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'fernway-trench',
    name: 'Fernway Trench',
    brandId: 'fennquill',
    category: 'outerwear',
    colourName: 'Moss',
    colour: '#69774a',
    price: 246,
    picture: {
      file: 'products/fernway-trench.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'court-low-sneakers',
    name: 'Court Low Sneakers',
    brandId: 'brindlo',
    category: 'shoes',
    colourName: 'Chalk',
    colour: '#f4ede0',
    price: 89,
    picture: {
      file: 'products/court-low-sneakers.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'solstice-sandals',
    name: 'Solstice Heeled Sandals',
    brandId: 'saffrelle',
    category: 'shoes',
    colourName: 'Honey',
    colour: '#dc9a2e',
    price: 124,
    picture: {
      file: 'products/solstice-sandals.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'quarry-ankle-boots',
    name: 'Quarry Ankle Boots',
    brandId: 'ilmoss',
    category: 'shoes',
    colourName: 'Black cherry',
    colour: '#4a2029',
    price: 168,
    picture: {
      file: 'products/quarry-ankle-boots.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'crescent-bag',
    name: 'Crescent Shoulder Bag',
    brandId: 'nuvary',
    category: 'bag',
    colourName: 'Tomato',
    colour: '#d9432f',
    price: 136,
    picture: {
      file: 'products/crescent-bag.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'market-tote',
    name: 'Market Tote',
    brandId: 'fennquill',
    category: 'bag',
    colourName: 'Saddle',
    colour: '#b5713c',
    price: 112,
    picture: {
      file: 'products/market-tote.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'velvet-hour-lipstick',
    name: 'Velvet Hour Lipstick',
    brandId: 'ostrelle',
    category: 'beauty',
    colourName: 'Cherry red',
    colour: '#c42c3f',
    price: 24,
    picture: {
      file: 'products/velvet-hour-lipstick.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'late-sun-perfume',
    name: 'Late Sun Eau de Parfum',
    brandId: 'saffrelle',
    category: 'beauty',
    colourName: 'Amber',
    colour: '#e59a34',
    price: 96,
    picture: {
      file: 'products/late-sun-perfume.webp',
      width: 480,
      height: 600,
    },
  },
  {
    id: 'dewfall-serum',
    name: 'Dewfall Face Serum',
    brandId: 'ilmoss',
    category: 'beauty',
    colourName: 'Clear',
    colour: '#5f8f78',
    price: 42,
    picture: {
      file: 'products/dewfall-serum.webp',
      width: 480,
      height: 600,
    },
  },
];

export const looks: readonly MediaLook[] = [
  {
    id: 'mira-cafe-corner',
    personId: 'mira',
    productIds: ['tilda-wrap-dress', 'solstice-sandals', 'crescent-bag'],
    colour: '#977862',
    poster: {
      file: 'looks/mira-cafe-corner.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/mira-cafe-corner.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 211908,
    },
  },
  {
    id: 'tobin-sea-wall',
    personId: 'tobin',
    productIds: ['arbor-camp-shirt', 'dune-wide-trousers', 'court-low-sneakers'],
    colour: '#9cb5aa',
    poster: {
      file: 'looks/tobin-sea-wall.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/tobin-sea-wall.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 216982,
    },
  },
  {
    id: 'yuna-morning-walk',
    personId: 'yuna',
    productIds: ['camber-long-coat', 'canal-straight-jeans', 'quarry-ankle-boots', 'crescent-bag'],
    colour: '#bda493',
    poster: {
      file: 'looks/yuna-morning-walk.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/yuna-morning-walk.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 214658,
    },
  },
  {
    id: 'zola-golden-roof',
    personId: 'zola',
    productIds: ['noor-slip-dress', 'solstice-sandals', 'velvet-hour-lipstick'],
    colour: '#806372',
    poster: {
      file: 'looks/zola-golden-roof.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/zola-golden-roof.mp4',
      width: 540,
      height: 960,
      seconds: 7,
      bytes: 212202,
    },
  },
  {
    id: 'elif-gallery-day',
    personId: 'elif',
    productIds: ['isla-pleated-dress', 'solstice-sandals', 'market-tote'],
    colour: '#bea589',
    poster: {
      file: 'looks/elif-gallery-day.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/elif-gallery-day.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 144406,
    },
  },
  {
    id: 'joris-terracotta-steps',
    personId: 'joris',
    productIds: ['ember-roll-neck', 'quarter-check-trousers', 'quarry-ankle-boots'],
    colour: '#ae8e7c',
    poster: {
      file: 'looks/joris-terracotta-steps.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/joris-terracotta-steps.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 206666,
    },
  },
  {
    id: 'paloma-greenhouse',
    personId: 'paloma',
    productIds: ['piper-gingham-blouse', 'willow-pleated-skirt', 'solstice-sandals'],
    colour: '#b9bfab',
    poster: {
      file: 'looks/paloma-greenhouse.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/paloma-greenhouse.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 208538,
    },
  },
  {
    id: 'freya-errand-run',
    personId: 'freya',
    productIds: [
      'harbour-stripe-knit',
      'canal-straight-jeans',
      'court-low-sneakers',
      'market-tote',
    ],
    colour: '#ada9a6',
    poster: {
      file: 'looks/freya-errand-run.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/freya-errand-run.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 214575,
    },
  },
  {
    id: 'kiran-private-view',
    personId: 'kiran',
    productIds: ['ledger-blazer', 'dune-wide-trousers', 'court-low-sneakers'],
    colour: '#b2a298',
    poster: {
      file: 'looks/kiran-private-view.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/kiran-private-view.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 192278,
    },
  },
  {
    id: 'imani-neon-night',
    personId: 'imani',
    productIds: ['halo-bomber', 'quarter-check-trousers', 'court-low-sneakers'],
    colour: '#614662',
    poster: {
      file: 'looks/imani-neon-night.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/imani-neon-night.mp4',
      width: 540,
      height: 960,
      seconds: 5,
      bytes: 217731,
    },
  },
  {
    id: 'odile-soft-studio',
    personId: 'odile',
    productIds: [
      'cloud-poplin-shirt',
      'dune-wide-trousers',
      'solstice-sandals',
      'velvet-hour-lipstick',
    ],
    colour: '#d7b7a3',
    poster: {
      file: 'looks/odile-soft-studio.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/odile-soft-studio.mp4',
      width: 540,
      height: 960,
      seconds: 7,
      bytes: 221269,
    },
  },
  {
    id: 'dario-last-train',
    personId: 'dario',
    productIds: [
      'fernway-trench',
      'harbour-stripe-knit',
      'canal-straight-jeans',
      'quarry-ankle-boots',
    ],
    colour: '#afa693',
    poster: {
      file: 'looks/dario-last-train.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/dario-last-train.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 211297,
    },
  },
  {
    id: 'zola-sunday-in',
    personId: 'zola',
    productIds: ['ember-roll-neck', 'willow-pleated-skirt', 'quarry-ankle-boots', 'dewfall-serum'],
    colour: '#bcae9e',
    poster: {
      file: 'looks/zola-sunday-in.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/zola-sunday-in.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 215665,
    },
  },
  {
    id: 'paloma-lilac-spin',
    personId: 'paloma',
    productIds: ['tilda-wrap-dress', 'quarry-ankle-boots', 'late-sun-perfume'],
    colour: '#cda6a2',
    poster: {
      file: 'looks/paloma-lilac-spin.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/paloma-lilac-spin.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 217678,
    },
  },
  {
    id: 'mira-after-work',
    personId: 'mira',
    productIds: ['ledger-blazer', 'noor-slip-dress', 'quarry-ankle-boots'],
    colour: '#aaa5a0',
    poster: {
      file: 'looks/mira-after-work.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/mira-after-work.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 214169,
    },
  },
  {
    id: 'yuna-fitting-room',
    personId: 'yuna',
    productIds: [
      'cloud-poplin-shirt',
      'willow-pleated-skirt',
      'court-low-sneakers',
      'crescent-bag',
    ],
    colour: '#c4b1a4',
    poster: {
      file: 'looks/yuna-fitting-room.webp',
      width: 540,
      height: 960,
    },
    video: {
      file: 'looks/yuna-fitting-room.mp4',
      width: 540,
      height: 960,
      seconds: 6,
      bytes: 213313,
    },
  },
];

export const collections: readonly MediaCollection[] = [
  {
    id: 'golden-hour',
    title: 'Golden hour',
    productIds: [
      'noor-slip-dress',
      'solstice-sandals',
      'tilda-wrap-dress',
      'arbor-camp-shirt',
      'late-sun-perfume',
    ],
    cover: {
      file: 'collections/golden-hour.webp',
      width: 1080,
      height: 600,
    },
  },
  {
    id: 'city-layers',
    title: 'City layers',
    productIds: [
      'fernway-trench',
      'ledger-blazer',
      'halo-bomber',
      'camber-long-coat',
      'quarry-ankle-boots',
    ],
    cover: {
      file: 'collections/city-layers.webp',
      width: 1080,
      height: 600,
    },
  },
  {
    id: 'garden-party',
    title: 'Garden party',
    productIds: [
      'piper-gingham-blouse',
      'willow-pleated-skirt',
      'isla-pleated-dress',
      'tilda-wrap-dress',
    ],
    cover: {
      file: 'collections/garden-party.webp',
      width: 1080,
      height: 600,
    },
  },
  {
    id: 'weekend-knits',
    title: 'Weekend knits',
    productIds: [
      'ember-roll-neck',
      'harbour-stripe-knit',
      'quarter-check-trousers',
      'canal-straight-jeans',
    ],
    cover: {
      file: 'collections/weekend-knits.webp',
      width: 1080,
      height: 600,
    },
  },
  {
    id: 'crisp-and-light',
    title: 'Crisp and light',
    productIds: [
      'cloud-poplin-shirt',
      'dune-wide-trousers',
      'court-low-sneakers',
      'arbor-camp-shirt',
    ],
    cover: {
      file: 'collections/crisp-and-light.webp',
      width: 1080,
      height: 600,
    },
  },
  {
    id: 'finishing-touches',
    title: 'Finishing touches',
    productIds: [
      'crescent-bag',
      'market-tote',
      'solstice-sandals',
      'velvet-hour-lipstick',
      'dewfall-serum',
    ],
    cover: {
      file: 'collections/finishing-touches.webp',
      width: 1080,
      height: 600,
    },
  },
];
