/*
 * Takes in photos and videos, makes looks of them, and publishes or removes them. A photo goes
 * straight to the front of `world.looks`. A video waits in `world.drafts` until a review names its
 * id, and then moves to `world.looks` with the review's id and its place in the review. Both
 * uploads use `describeLook`, which finds the product through the form's `items` text.
 */
import type { PostRecord } from '@/api/records/posts';
import { aPost } from '../../builders/aPost';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, route, signedIn } from '../../http/route';
import { findSize } from '../../world/shop';
import { listPeople } from '../../world/world';
import { removeLooks } from '../posts/removeLooks';
import { takePoster } from './poster';

const readFirstItem = (items = ''): unknown => {
  try {
    // Only the first entry counts: `[{"item":"42"}]` gives "42". Missing text, broken JSON and an
    // empty list all throw here and end as undefined, so the look is made without that id.
    return JSON.parse(items)[0].item;
  } catch {
    return undefined;
  }
};

/** A review's clip names a product, and a photo's tag the line of a box. */
const findProduct = (call: Call, id: unknown) => {
  const { shop, orders } = call.world;
  const line = orders
    .of(signedIn(call))
    .flatMap(({ lines }) => lines)
    .find(line => line.id === id);
  // An id that matches no line of the customer's orders is tried as a product's.
  return line?.item ?? findSize(shop, id);
};

/** What a photo and a video have in common: the customer, and the item that they show. */
const describeLook = (call: Call, items: string | undefined) => {
  const { user } = signedIn(call);
  return {
    user: listPeople(call.world).find(({ _id }) => _id === user._id),
    gender: user.gender ?? undefined,
    item: findProduct(call, readFirstItem(items)),
    blurHash: undefined,
    createdAt: new Date().toISOString(),
  };
};

type Made = Promise<{ posts: PostRecord[] }>;

export const uploadRoutes: readonly Route[] = [
  route('POST /api/v2/post', async (call): Made => {
    const { photo, items } = readBody<{ photo: File; items: string }>(call);
    const about = describeLook(call, items);
    if (!(photo instanceof Blob)) {
      throw new Refusal(400, 'PO001', 'The photo did not arrive.');
    }
    const image = await call.world.uploads.keep(photo);
    const look = aPost({ ...about, mediaType: 'image', image, video: undefined });
    call.world.looks.unshift(look);
    return { posts: [look] };
  }),

  route('POST /advice/posts/video/v3', async (call): Made => {
    const { uploads } = call.world;
    const form = readBody<{ video: File; items: string; audioChannel: string }>(call);
    const about = describeLook(call, form.items);
    if (!(form.video instanceof Blob)) {
      throw new Refusal(400, 'PO001', 'The video did not arrive.');
    }
    const poster = await takePoster(form.video);
    // Without a poster the product's picture stands in. Without that too, the image and its
    // thumbnail stay undefined.
    const image = poster ? await uploads.keep(poster) : about.item?.image;
    // The sound flag arrives as text, so only the word `false` turns it off; a missing field
    // leaves it on.
    const video = {
      hls: await uploads.keep(form.video),
      thumbUrl: image && `${image}.jpg`,
      previewUrl: image,
      audioChannel: form.audioChannel !== 'false',
    };
    const look = aPost({ ...about, image, video });
    call.world.drafts.push(look);
    return { posts: [look] };
  }),

  route('DELETE /api/advice/posts/v1', call =>
    removeLooks(call, readBody<{ ids: string[] }>(call).ids ?? []),
  ),

  route('POST /api/advice/reviews/v1', call => {
    const { world } = call;
    const { user: author } = signedIn(call);
    const { posts = [] } = readBody<{ posts: string[] }>(call);
    // A request whose answer was lost comes again, and finds its clips published already.
    const own = [...world.drafts, ...world.looks].filter(({ user }) => user?._id === author._id);
    // Follows the order of the request, which becomes the order in the review. An id that isn't
    // among the author's own looks yields nothing, so a shorter list shows that a clip is missing.
    const clips = posts.flatMap(id => own.find(({ _id }) => _id === id) ?? []);
    // Refuses the review as a whole, before any clip is changed: with two of three clips found,
    // none is published.
    if (clips.length === 0 || clips.length < posts.length) {
      throw new Refusal(400, 'PO002', 'A video of this review is missing. Please record it again.');
    }
    const reviewId = newId('review');
    for (const [postIndex, clip] of clips.entries()) {
      // Three clips get size 3 and the places 0, 1 and 2.
      Object.assign(clip, { reviewId, review: { size: clips.length, postIndex } });
    }
    world.drafts = world.drafts.filter(look => !clips.includes(look));
    // The clips are taken out before they are put in front, so a repeated request moves them
    // instead of listing them twice.
    world.looks = [...clips, ...world.looks.filter(look => !clips.includes(look))];
    return {};
  }),
];
