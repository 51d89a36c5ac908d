import type { Page } from '@/api/records/common';
import type { PostRecord, PostsAnswer, ReviewAnswer, VideoViewsBody } from '@/api/records/post';
import type { UserRecord } from '@/api/records/user';
import { aPost, type LookRecord } from '../../builders/aPost';
import { hashOf, newId } from '../../builders/ids';
import { findMedia, type MediaFile } from '../../http/media';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { listPeople, showLook } from '../../world/world';
import { pageAfterLast } from '../paging';

const show = ({ world, account }: Call, look: LookRecord) => showLook(world, account, look);

const findLook = ({ world }: Call, isMeant: (look: LookRecord) => boolean) => {
  const look = world.looks.find(isMeant);
  if (!look) {
    throw new Refusal(404, 'PO404', 'This look is gone.');
  }
  return look;
};

const findPost = (call: Call, isMeant: (look: LookRecord) => boolean): PostRecord =>
  show(call, findLook(call, isMeant));

/** A look's clip, to be kept. No mark is drawn into it here. */
const findClip = async (call: Call, id: string): Promise<MediaFile> => {
  const { video } = findLook(call, ({ _id }) => _id === id);
  const name = video?.hls?.replace(/^\/media\//, '') ?? '';
  const file = await findMedia(name, call.world.uploads.find);
  if (!file) {
    throw new Refusal(404, 'PO405', 'This look has no video.');
  }
  return file;
};

const findPosts = (call: Call, ids: readonly string[]): PostsAnswer => ({
  data: call.world.looks.filter(({ _id }) => ids.includes(_id)).map(look => show(call, look)),
});

const authorship = (call: Call) => {
  const { user } = signedIn(call);
  return {
    user: listPeople(call.world).find(({ _id }) => _id === user._id),
    gender: user.gender ?? undefined,
    createdAt: new Date().toISOString(),
  };
};

/** Removes looks of the customer's own, and nobody else's. */
const remove = (call: Call, ids: readonly string[]) => {
  const { user } = signedIn(call);
  const { world } = call;
  const stays = (look: LookRecord) => !ids.includes(look._id) || look.user?._id !== user._id;
  world.looks = world.looks.filter(stays);
  world.drafts = world.drafts.filter(stays);
  return {};
};

/** Some of those who voted: the world counts strangers' votes, but does not name them all. */
const findVoters = (call: Call): Page<UserRecord> => {
  const isKeeping = readQuery(call, 'type') === 'recommended';
  const voters = call.world.people.filter((_, index) => (index % 3 !== 0) === isKeeping);
  return pageAfterLast(call, voters);
};

export const postRoutes: readonly Route[] = [
  route('GET /api/v2/post/:id', call => findPost(call, ({ _id }) => _id === call.values.id)),
  route('GET /api/v1/post/hash/:hash', call =>
    findPost(
      call,
      ({ _id, shareLink }) =>
        hashOf(_id) === call.values.hash || Boolean(shareLink?.endsWith(call.values.hash)),
    ),
  ),
  route('POST /api/v1/post/read-many', call =>
    findPosts(call, readBody<{ postsIds: string[] }>(call).postsIds ?? []),
  ),
  route('GET /api/v1/post/:id/users', findVoters),
  route('GET /api/v1/post/users', findVoters),

  route('POST /api/v2/post', async (call): Promise<PostRecord> => {
    const { photo } = readBody<{ photo: File }>(call);
    const look = aPost({
      ...authorship(call),
      mediaType: 'image',
      video: undefined,
      blurHash: undefined,
      image: photo && (await call.world.uploads.keep(photo)),
    });
    call.world.looks.unshift(look);
    return look;
  }),
  route('DELETE /api/v1/post/:id', call => remove(call, [call.values.id])),
  route('DELETE /api/advice/posts/v1', call =>
    remove(call, readBody<{ ids: string[] }>(call).ids ?? []),
  ),

  route('GET /api/advice/posts/video/:id/watermarked/v1', call => findClip(call, call.values.id)),
  route('POST /advice/posts/video/v3', async (call): Promise<{ posts: PostRecord[] }> => {
    const { video, items = '[]' } = readBody<{ video: File; items: string }>(call);
    if (!(video instanceof Blob)) {
      throw new Refusal(400, 'PO001', 'The video did not arrive.');
    }
    const [about] = JSON.parse(items) as { item: string }[];
    const look = aPost({
      ...authorship(call),
      item: call.world.shop.products.find(({ _id }) => _id === about?.item),
      image: undefined,
      blurHash: undefined,
      video: { hls: await call.world.uploads.keep(video) },
    });
    call.world.drafts.push(look);
    return { posts: [look] };
  }),
  route('POST /api/advice/reviews/v1', call => {
    const { world } = call;
    const { ids = [] } = readBody<{ ids: string[] }>(call);
    const reviewId = newId('review');
    const author = signedIn(call).user;
    const published = world.drafts.filter(
      ({ _id, user }) => ids.includes(_id) && user?._id === author._id,
    );
    world.drafts = world.drafts.filter(look => !published.includes(look));
    world.looks.unshift(
      ...published.map((look, postIndex) =>
        Object.assign(look, { reviewId, review: { size: published.length, postIndex } }),
      ),
    );
    return {};
  }),
  route('GET /api/advice/reviews/:id/v1', (call): ReviewAnswer => {
    const looks = call.world.looks.filter(({ reviewId }) => reviewId === call.values.id);
    return { data: { id: call.values.id, posts: looks.map(look => show(call, look)) } };
  }),

  route('POST /api/advice/views/v2', (call): PostsAnswer => {
    signedIn(call);
    const body = call.body as VideoViewsBody;
    const ids = (Array.isArray(body) ? body : body.views).map(({ id }) => id);
    for (const look of call.world.looks) {
      look.views = (look.views ?? 0) + ids.filter(id => id === look._id).length;
    }
    return findPosts(call, ids);
  }),
];
