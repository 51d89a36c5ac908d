/*
 * Turns the drawn brands into full brand records for the shop. Names and pictures come from the
 * drawings, texts from `STORIES`, and item counts, departments and genders from the products that
 * carry the brand's id. The remaining figures are worked out from the brand's place in the list,
 * so they stay the same between starts, but reordering the drawings changes them.
 */
import { aBrand, type FullBrandRecord } from '../../builders/aBrand';
import { blurHashOf } from '../../builders/blurHash';
import { addressOf } from '../../builders/clip';
import * as drawn from '../../media/manifest';
import type { ShopProduct } from './products';

/** Where each brand is from, and what it says of itself. */
const STORIES: Readonly<Record<string, readonly [country: string, description: string]>> = {
  ostrelle: ['France', 'Prints painted by hand, on dresses and blouses made for long lunches.'],
  fennquill: ['Scotland', 'Coats, shirts and bags for people who walk, whatever the weather.'],
  maravoy: ['Portugal', 'Stripes, denim and tailoring from a family workshop by the harbor.'],
  tolvane: ['Denmark', 'A few quiet pieces each year, in cloth that gets better with age.'],
  brindlo: ['United States', 'Warm knits, checks and sneakers in colors that cheer a gray day up.'],
  saffrelle: ['Spain', 'Dresses, sandals and a scent for the last hour of sun.'],
  nuvary: ['South Korea', 'Satin and shine for going out, and for coming home late.'],
  ilmoss: ['Sweden', 'Soft colors and gentle formulas, made with as little as it takes.'],
};

const TAGS = ['Fair wages', 'Recycled materials', 'Organic fibers', 'Plastic-free packaging'];

/** `families` holds one record for each product. */
export const createBrands = (families: readonly ShopProduct[]): FullBrandRecord[] =>
  drawn.brands.map(({ id, name, colour, mark, banner }, index) => {
    const own = families.filter(({ brandId }) => brandId === id);
    const countIn = (department: string) =>
      own.filter(({ category }) => category === department).length;
    // Departments with the most products come first, and ties keep the order in which they first
    // appear. A brand without products gets an empty list and no `categoryWithMostItems`.
    const categories = [...new Set(own.flatMap(({ category }) => category ?? []))].sort(
      (a, b) => countIn(b) - countIn(a),
    );
    // A brand that has no entry in `STORIES` simply gets neither country nor description.
    const [countryOfOrigin, description] = STORIES[id] ?? [];
    // Falls by 310 per place: 3400, 3090, 2780. It stays above zero for the first eleven brands
    // only.
    const voted = 3400 - index * 310;
    const reviewsNo = 96 - index * 7;
    // The place also varies the rest: `voteResult` stays between 79 and 92, and the first brand
    // has its second and third tags active, the second brand all but its third.
    return aBrand({
      _id: id,
      name,
      logoUrl: addressOf(mark),
      backgroundUrl: addressOf(banner),
      blurHash: blurHashOf(colour),
      description,
      itemsNo: own.length,
      productsNumber: own.length,
      followers: 1240 - index * 97,
      views: 18_200 - index * 1310,
      seenCount: voted,
      voted,
      voteResult: 92 - ((index * 5) % 14),
      categories,
      categoryWithMostItems: categories[0],
      gender: [...new Set(own.flatMap(({ gender }) => gender ?? []))],
      tags: TAGS.map((label, place) => ({ label, active: (index + place) % 3 !== 0 })),
      feedbackAggregation: {
        quality: { summary: 'Well made', reviewsNo, rate: 5 - (index % 2) },
        price: { summary: 'Worth it', reviewsNo, rate: 4 },
        size: { summary: 'Loved', reviewsNo, rate: 4 + (index % 2) },
      },
      foundedInYear: String(2009 + index),
      countryOfOrigin,
      websiteUrl: `https://${id}.test`,
    });
  });
