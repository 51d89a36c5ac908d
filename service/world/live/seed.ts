/*
 * Gives the world shows to open before anyone goes live: finished recordings, one scheduled show,
 * and a group that lists them. For a recording, `film` puts the clips of its looks into the
 * stream, dates its products and returns the running time in milliseconds. `addAudience` then
 * spreads chat and hearts over that length. Both write to the show's stage in `world.live`, while
 * the record itself goes to `world.shows`.
 */
import type { ProductInShow } from '@/api/records/live';
import { aLiveComment, aPlannedShow, aRecording, type ShowRecord } from '../../builders/aShow';
import { blurHashOf } from '../../builders/blurHash';
import { addressOf } from '../../builders/clip';
import * as drawn from '../../media/manifest';
import type { MediaLook } from '../../media/types';
import { listProducts } from '../shop';
import type { World } from '../world';

const HOUR = 3_600_000;
/** How often a recording plays the clip of each of its looks. */
const ROUNDS = 5;

/** The clips of these looks are also in `media/shows`, as segments. */
const RECORDINGS = [
  {
    id: 'mira-desk-to-dinner',
    title: 'From desk to dinner',
    hostId: 'mira',
    lookIds: ['mira-after-work', 'mira-cafe-corner'],
    hoursAgo: 5,
  },
  {
    id: 'zola-slow-weekend',
    title: 'My slow weekend edit',
    hostId: 'zola',
    lookIds: ['zola-sunday-in', 'zola-golden-roof'],
    hoursAgo: 27,
  },
  {
    id: 'cleo-golden-hour',
    title: 'Golden hour picks',
    hostId: 'cleo',
    lookIds: ['zola-golden-roof'],
    hoursAgo: 75,
  },
];

/**
 * Taken by turn number, starting over after the last. A turn that is a "Joined" line skips its
 * remark: the second one is passed over at turn 1 and first appears at turn 12, 38.5 seconds in.
 */
const REMARKS = [
  'Hi everyone!',
  'Oh, that colour on you',
  'What size are you wearing?',
  'Does it run small?',
  'Could you turn around once more?',
  'I kept this one from my last box, no regrets',
  'Those shoes!',
  'Is the fabric lined?',
  'Adding it to my box right now',
  'Perfect for a wedding in June',
  'Love how you styled it',
];

/**
 * Keeps the order of the ids. An unknown id drops out instead of leaving a gap.
 */
const findLooks = (ids: readonly string[]) =>
  ids.flatMap(id => drawn.looks.find(look => look.id === id) ?? []);

const coverOf = ({ poster, colour }: MediaLook) => ({
  imageUrl: addressOf(poster),
  blurHash: blurHashOf(colour),
});

/**
 * The result follows the order of the shop's list, not that of `productIds`, and `film` spaces its
 * marks in that order.
 */
const findWorn = ({ shop }: World, { productIds }: MediaLook) =>
  listProducts(shop)
    .filter(({ sizelessSku }) => productIds.includes(sizelessSku))
    .map(({ _id, sizelessSku }) => ({ id: _id, sizelessSku }));

/** Fills the stream, and marks each product while its look is in the picture. */
const film = (world: World, show: ShowRecord, looks: readonly MediaLook[]) => {
  const { stream } = world.live.stageOf(show._id);
  // Keyed by product, so one that is worn in two looks stays a single entry that collects both
  // marks.
  const products = new Map<string, ProductInShow>();
  let length = 0;
  for (const look of looks) {
    const { seconds } = look.video;
    const worn = findWorn(world, look);
    for (const [place, product] of worn.entries()) {
      // Shares the look's time evenly among its products, starting two seconds in. With a clip of
      // 6 seconds, five rounds last 30,000 ms, so two products get 2000 and 17,000, plus the
      // length of the looks before.
      const mark = length + 2000 + Math.round((place * ROUNDS * seconds * 1000) / worn.length);
      const videoTimestamps = [...(products.get(product.id)?.videoTimestamps ?? []), mark];
      products.set(product.id, { ...product, videoTimestamps, videoTimestamp: videoTimestamps[0] });
    }
    // Every clip becomes a take of its own, so the playlist puts a discontinuity before each
    // repeat, where the file's clock starts again.
    for (let round = 0; round < ROUNDS; round++) {
      stream.appendClip({ address: `/media/shows/${look.id}.m2ts`, seconds });
    }
    length += ROUNDS * seconds * 1000;
  }
  show.products = [...products.values()];
  return length;
};

/** A remark every three seconds, and a heart with every other one. */
const addAudience = ({ live, people }: World, show: ShowRecord, length: number) => {
  const { comments, reactions } = live.stageOf(show._id);
  const audience = people.filter(({ _id }) => _id !== show.user?._id);
  for (let turn = 0; 2500 + turn * 3000 < length; turn++) {
    const videoTimestamp = 2500 + turn * 3000;
    // Needs `publishedAt`: without it the date is invalid and `toISOString` throws.
    const createdAt = new Date(Date.parse(show.publishedAt ?? '') + videoTimestamp).toISOString();
    const person = audience[(turn * 5 + show._id.length) % audience.length];
    comments.unshift(
      aLiveComment(show._id, {
        id: `${show._id}-comment-${turn}`,
        ...(turn % 6 === 1 ? { type: 'Joined' } : { body: REMARKS[turn % REMARKS.length] }),
        user: { name: person?.name ?? undefined, picture: person?.picture ?? undefined },
        createdAt,
        videoTimestamp,
      }),
    );
    if (turn % 2 === 0) {
      const id = `${show._id}-like-${turn}`;
      const fittingRoom = { id: show._id };
      reactions.unshift({ id, fittingRoom, authorId: person?._id, createdAt, videoTimestamp });
    }
  }
};

/** Three recordings, a show that starts in two days, and a group of them. */
export const seedShows = (world: World, everybody: World['people']) => {
  const findHost = (id: string) => everybody.find(({ _id }) => _id === id);
  for (const [place, { id, title, hostId, lookIds, hoursAgo }] of RECORDINGS.entries()) {
    const looks = findLooks(lookIds);
    const publishedAt = new Date(Date.now() - hoursAgo * HOUR).toISOString();
    const show = aRecording({
      _id: id,
      title,
      user: findHost(hostId),
      ...(looks[0] && coverOf(looks[0])),
      createdAt: publishedAt,
      publishedAt,
      totalViews: 1840 - place * 470,
    });
    // The argument is evaluated first, so the stream is filled before the audience is laid over
    // its length.
    addAudience(world, show, film(world, show, looks));
    world.shows.push(show);
  }

  // A missing look would move the other into its place, so both must be there before either is
  // used.
  const [look, groupLook] = findLooks(['yuna-morning-walk', 'yuna-fitting-room']);
  if (look && groupLook) {
    world.shows.push(
      aPlannedShow({
        _id: 'yuna-coat-season',
        title: 'Coat season, tried on',
        user: findHost(look.personId),
        ...coverOf(look),
        products: findWorn(world, look),
        publishStatus: 'scheduled',
        scheduledOn: new Date(Date.now() + 51 * HOUR).toISOString(),
      }),
    );
    // Comes after the pushes, because it copies the ids of the shows present now. A show added
    // later does not join the group.
    world.live.groups.push({
      id: 'fitting-room-favourites',
      name: 'Fitting room favourites',
      ...coverOf(groupLook),
      showIds: world.shows.map(({ _id }) => _id),
    });
  }
};
