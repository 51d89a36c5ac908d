/*
 * Serves the looks of the main feed and of the curated feeds. The main feed leaves the choice of a
 * page to `world.feed`, which works per device, while a curated feed cuts numbered pages itself
 * and then reports them with `markShown`. Both pass their looks through `showLook` for the asking
 * account.
 */
import type { FeedAnswer, FeedBody, FeedPreference, PostRecord } from '@/api/records/posts';
import { hashOf } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route } from '../../http/route';
import { acceptWaitingRequests, getIsOpenTo } from '../../world/social/follows';
import { showLook } from '../../world/world';

const TEMPLATE_PAGE_SIZE = 12;

const GENDERS: Readonly<Record<FeedPreference, string>> = {
  'for-men': 'male',
  'for-women': 'female',
};

/**
 * Null marks a known feed without a limit on gender. A hash that is not listed gives undefined,
 * which the handler answers with 404.
 */
const TEMPLATE_GENDERS: Readonly<Record<string, string | null>> = {
  introFeedMen: 'male',
  introFeedWomen: 'female',
  introFeedUnisex: null,
};

/**
 * A look without a gender suits everyone, and a missing gender lets every look through.
 */
const suits = (look: PostRecord, gender: string | null | undefined) =>
  !gender || !look.gender || look.gender === gender;

const deviceOf = ({ headers }: Call) => String(headers['device-id'] ?? '');

/** The look that a shared link points to. */
const findShared = ({ world, account }: Pick<Call, 'world' | 'account'>, hash: string) => {
  const look = world.looks.find(
    ({ _id, shareLink }) => shareLink?.endsWith(hash) || hashOf(_id) === hash,
  );
  if (!look) {
    throw new Refusal(404, 'F003', 'This look is gone.');
  }
  // Comes before the privacy check, so that a follow request accepted here already counts there.
  acceptWaitingRequests(world);
  const id = look.user?._id;
  if (id && !getIsOpenTo(world, account, id)) {
    throw new Refusal(403, 'F002', 'This look is private.', { id });
  }
  return look;
};

export const feedRoutes: readonly Route[] = [
  route('POST /api/v5/feed', (call): FeedAnswer => {
    const { world, account } = call;
    const body = readBody<FeedBody>(call);
    const shared = body.postHash ? findShared(call, body.postHash) : null;
    const gender = body.preference?.sex && GENDERS[body.preference.sex];
    // A shared look stays among the candidates even if it does not suit the gender, and its id
    // takes the place of the body's `includeIds`.
    const page = world.feed.nextPage(
      deviceOf(call),
      world.looks.filter(look => look === shared || suits(look, gender)),
      shared ? { ...body, includeIds: [shared._id] } : body,
    );
    return {
      id: 'public',
      data: page.map(look => showLook(world, account, look)),
      newest: page[0]?.createdAt,
      oldest: page.at(-1)?.createdAt,
      meta: { kind: 'local', version: '1' },
    };
  }),

  route('POST /api/v5/feed/curated/:hash', (call): FeedAnswer => {
    const { world, account, values } = call;
    const gender = TEMPLATE_GENDERS[values.hash];
    if (gender === undefined) {
      throw new Refusal(404, 'F004', 'There is no such feed.');
    }
    // A missing, unreadable or zero page counts as page 1. Page 2 takes the looks from index 12 up
    // to, but not including, 24.
    const number = Number(readQuery(call, 'page')) || 1;
    const { excludeIds = [] } = readBody<FeedBody>(call);
    // Excluded looks are dropped after the cut, so they do not shift later pages, but a page can
    // hold fewer than 12.
    const page = world.looks
      .filter(look => suits(look, gender))
      .slice((number - 1) * TEMPLATE_PAGE_SIZE, number * TEMPLATE_PAGE_SIZE)
      .filter(({ _id }) => !excludeIds.includes(_id));
    world.feed.markShown(deviceOf(call), page);
    return {
      id: values.hash,
      templateHash: values.hash,
      nextPageParams: `page=${number + 1}`,
      data: page.map(look => showLook(world, account, look)),
      meta: { kind: 'curated', version: '1' },
    };
  }),
];
