/*
 * Answers for brands: a whole brand by id, name or hash, following one, the brands that somebody
 * follows, and the looks that show a brand's products. `looksOf` goes from the brand to the
 * sizeless SKUs of its products, and from those to the looks. Who follows what is kept in the set
 * that `world.followedBrands` gives for an account: `follow` changes it, and `showBrand` reads it.
 */
import type { BrandRecord } from '@/api/records/catalogue';
import type { Page } from '@/api/records/common';
import type { PostRecord } from '@/api/records/posts';
import type { FullBrandRecord } from '../../builders/aBrand';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readQuery, route, signedIn } from '../../http/route';
import { listProducts } from '../../world/shop';
import { listFollowedBrands } from '../../world/social/follows';
import { showLook } from '../../world/world';
import { pageAfterLast, pageWithNext } from '../paging';

/**
 * The brand record is the same for everybody, and `isFollowing` is added for whoever asks. Without
 * an account it is false.
 */
export const showBrand = (
  { world, account }: Pick<Call, 'world' | 'account'>,
  brand: FullBrandRecord,
): BrandRecord => ({
  ...brand,
  isFollowing: account !== null && world.followedBrands(account).has(brand._id),
});

const findBrand = (call: Call, isMeant: (brand: FullBrandRecord) => boolean) => {
  // The routes differ only in this test. The first brand that passes is taken.
  const brand = call.world.shop.brands.find(isMeant);
  if (!brand) {
    throw new Refusal(404, 'BR404', 'There is no such brand.');
  }
  return brand;
};

const looksOf = ({ world, account }: Call, brandId: string, category?: string): PostRecord[] => {
  // Without a category, all the brand's products count.
  const skus = listProducts(world.shop)
    .filter(product => product.brandId === brandId && (!category || product.category === category))
    .map(({ sizelessSku }) => sizelessSku);
  // Looks without an item, or whose item has no sizeless SKU, drop out. The rest keep their order
  // in `world.looks`, so a caller's `slice(0, 6)` takes the first six of that order.
  return world.looks
    .filter(({ item }) => item?.sizelessSku && skus.includes(item.sizelessSku))
    .map(look => showLook(world, account, look));
};

/** A brand's own answer. Similar brands share a department with it, and come in their short form. */
const showWhole = (call: Call, brand: FullBrandRecord): { data: BrandRecord } => {
  const looks = looksOf(call, brand._id);
  // Keyed by id, so each creator comes once: looks by A, B and A give A and B. All the looks count
  // here, not just the six samples.
  const creators = new Map(looks.flatMap(({ user }) => (user?._id ? [[user._id, user]] : [])));
  // The brand comes from the same list as the similar ones, so comparing the objects is enough to
  // leave it out. A brand without categories has no similar ones.
  return {
    data: {
      ...showBrand(call, brand),
      samplePosts: looks.slice(0, 6),
      creators: [...creators].map(([creatorId, { name, picture }]) => ({
        creatorId,
        firstName: name ?? undefined,
        avatar: picture ?? undefined,
      })),
      similarBrands: call.world.shop.brands
        .filter(
          other =>
            other !== brand && other.categories?.some(name => brand.categories?.includes(name)),
        )
        .map(({ _id, name, logoUrl, backgroundUrl, blurHash, itemsNo, seenCount }) => ({
          ...{ _id, name, logoUrl, backgroundUrl, blurHash, itemsNo, seenCount },
        })),
    },
  };
};

const follow = (call: Call<{ id: string }>, isFollowing: boolean): { brand: BrandRecord } => {
  const brand = findBrand(call, ({ _id }) => _id === call.values.id);
  const followed = call.world.followedBrands(signedIn(call));
  // Compares with the state before the change, so it must come before the set is touched. A
  // repeated request then leaves the count alone: 10 followers become 11 at the first follow and
  // stay 11 at the second.
  if (followed.has(brand._id) !== isFollowing) {
    brand.followers = (brand.followers ?? 0) + (isFollowing ? 1 : -1);
  }
  if (isFollowing) {
    followed.add(brand._id);
  } else {
    followed.delete(brand._id);
  }
  // Built after the set has changed, so `isFollowing` tells the new state.
  return { brand: showBrand(call, brand) };
};

export const brandRoutes: readonly Route[] = [
  route('GET /api/v1/brand/:id', call =>
    showWhole(
      call,
      findBrand(call, ({ _id }) => _id === call.values.id),
    ),
  ),
  route('GET /api/v1/brand/by-name/:name', call =>
    showWhole(
      call,
      findBrand(call, ({ name }) => name.toLowerCase() === call.values.name.toLowerCase()),
    ),
  ),
  route('GET /api/v1/brand/by-hash/:hash', call =>
    showWhole(
      call,
      findBrand(call, ({ _id }) => hashOf(_id) === call.values.hash),
    ),
  ),
  route('POST /api/v1/brand/:id/follow', call => follow(call, true)),
  route('DELETE /api/v1/brand/:id/follow', call => follow(call, false)),
  route('GET /api/v1/brand/followed-by/:user', (call): Page<BrandRecord> => {
    // The list belongs to the user in the path, while `isFollowing` on each brand is about the one
    // who asks.
    const ids = listFollowedBrands(call.world, call.account, call.values.user);
    const followed = call.world.shop.brands.filter(({ _id }) => ids.has(_id));
    return pageAfterLast(
      call,
      followed.map(brand => ({
        ...showBrand(call, brand),
        samplePosts: looksOf(call, brand._id).slice(0, 6),
      })),
    );
  }),
  route('GET /api/v3/post/related-by-brand/:id', call =>
    pageWithNext(call, looksOf(call, call.values.id, readQuery(call, 'category'))),
  ),
];
