import type { PostRecord, PostsAnswer, ReviewAnswer, VideoViewsBody } from '@/api/records/posts';
import type { LookRecord } from '../../builders/aPost';
import { hashOf } from '../../builders/ids';
import { findMedia, type MediaFile } from '../../http/media';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { showLook } from '../../world/world';
import { removeLooks } from './removeLooks';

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

/** A look's clip for download. The local service adds no watermark. */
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

export const postRoutes: readonly Route[] = [
  route('GET /api/v2/post/:id', call => findPost(call, ({ _id }) => _id === call.values.id)),
  route('GET /api/v1/post/hash/:hash', (call): { data: PostRecord } => ({
    data: findPost(
      call,
      ({ _id, shareLink }) =>
        hashOf(_id) === call.values.hash || Boolean(shareLink?.endsWith(call.values.hash)),
    ),
  })),
  route('POST /api/v1/post/read-many', call =>
    findPosts(call, readBody<{ postsIds: string[] }>(call).postsIds ?? []),
  ),

  route('DELETE /api/v1/post/:id', call => removeLooks(call, [call.values.id])),
  route('GET /api/advice/posts/video/:id/watermarked/v1', call => findClip(call, call.values.id)),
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
