import type { PostRecord } from '@/api/records/post';
import { aPost } from '../../builders/aPost';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { listPeople } from '../../world/world';
import { removeLooks } from '../posts/removeLooks';

const authorship = (call: Call) => {
  const { user } = signedIn(call);
  return {
    user: listPeople(call.world).find(({ _id }) => _id === user._id),
    gender: user.gender ?? undefined,
    createdAt: new Date().toISOString(),
  };
};

export const uploadRoutes: readonly Route[] = [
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
  route('DELETE /api/advice/posts/v1', call =>
    removeLooks(call, readBody<{ ids: string[] }>(call).ids ?? []),
  ),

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
];
