import type { BrandRecord } from '@/api/records/brand';
import type { Page } from '@/api/records/common';
import type { PostRecord } from '@/api/records/post';
import type { FullBrandRecord } from '../../builders/aBrand';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, route, signedIn } from '../../http/route';
import { showLook } from '../../world/world';
import { pageAfterLast } from '../paging';

const show = ({ world, account }: Call, brand: FullBrandRecord): BrandRecord => ({
  ...brand,
  isFollowing: account !== null && world.followedBrands(account).has(brand._id),
});

const findBrand = (call: Call, isMeant: (brand: FullBrandRecord) => boolean) => {
  const brand = call.world.shop.brands.find(isMeant);
  if (!brand) {
    throw new Refusal(404, 'BR404', 'There is no such brand.');
  }
  return brand;
};

const looksOf = ({ world, account }: Call, brandId: string): PostRecord[] =>
  world.looks
    .filter(({ item }) => item?.brandId === brandId)
    .map(look => showLook(world, account, look));

const follow = (call: Call<{ id: string }>, isFollowing: boolean): { brand: BrandRecord } => {
  const brand = findBrand(call, ({ _id }) => _id === call.values.id);
  const followed = call.world.followedBrands(signedIn(call));
  if (followed.has(brand._id) !== isFollowing) {
    brand.followers = (brand.followers ?? 0) + (isFollowing ? 1 : -1);
  }
  if (isFollowing) {
    followed.add(brand._id);
  } else {
    followed.delete(brand._id);
  }
  return { brand: show(call, brand) };
};

export const brandRoutes: readonly Route[] = [
  route('GET /api/v1/brand/:id', (call): { data: BrandRecord } => {
    const brand = findBrand(call, ({ _id }) => _id === call.values.id);
    return { data: { ...show(call, brand), samplePosts: looksOf(call, brand._id).slice(0, 6) } };
  }),
  route('GET /api/v1/brand/by-name/:name', (call): { data: BrandRecord } => ({
    data: show(
      call,
      findBrand(call, ({ name }) => name.toLowerCase() === call.values.name.toLowerCase()),
    ),
  })),
  route('GET /api/v1/brand/by-hash/:hash', (call): { data: BrandRecord } => ({
    data: show(
      call,
      findBrand(call, ({ _id }) => hashOf(_id) === call.values.hash),
    ),
  })),
  route('POST /api/v1/brand/:id/follow', call => follow(call, true)),
  route('DELETE /api/v1/brand/:id/follow', call => follow(call, false)),
  route('GET /api/v1/brand/followed-by/:user', (call): Page<BrandRecord> => {
    const { accounts, followedBrands, shop } = call.world;
    const account = accounts.all.find(({ user }) => user._id === call.values.user);
    const followed = shop.brands.filter(({ _id }) => account && followedBrands(account).has(_id));
    return pageAfterLast(
      call,
      followed.map(brand => show(call, brand)),
    );
  }),
  route(
    'GET /api/v3/post/related-by-brand/:id',
    (call): Page<PostRecord> => ({
      data: looksOf(call, call.values.id),
      isLast: true,
    }),
  ),
];
