import { writeFileSync } from 'node:fs';
import path from 'node:path';
import { act, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import type { SwiperPageProps } from '@/components/feed/PostSwiper/SwiperPage';
import type { PostOverlayProps } from '@/components/posts/PostCard/PostOverlay';
import FeedTabRoot from '@/screens/feed/Feed';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { FEED_TYPES, LOAD_MORE_THRESHOLD, RECENTLY_MOUNTED_TIMEOUT } from '@/state/feed/constants';
import { feed } from '@/state/feed/feed';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import { openScreen } from '../test/openScreen';

const FEED = 'POST /api/v5/feed';
/** The tables that a look is normalised into. */
const TABLES = [post, user, productSize, productSizeless];

const mockDraws: number[] = [];

jest.mock('@/components/feed/PostSwiper/SwiperPage', () => {
  const { memo, Profiler } = jest.requireActual<typeof import('react')>('react');
  const { SwiperPage } = jest.requireActual('@/components/feed/PostSwiper/SwiperPage');
  const Counted = (props: SwiperPageProps): ReactElement => (
    <Profiler id={props.id} onRender={() => mockDraws.push(Date.now())}>
      <SwiperPage {...props} />
    </Profiler>
  );
  return { SwiperPage: memo(Counted) };
});
// Jest has no dynamic `import()`: a look's overlay is loaded up front, and the other lazy parts are
// left out.
jest.mock('@/hooks/core/firstLook', () => ({
  ...jest.requireActual('@/hooks/core/firstLook'),
  afterFirstLook: (load: () => unknown) => (props: PostOverlayProps) => {
    if (!String(load).includes('PostOverlay')) {
      return null;
    }
    const { default: PostOverlay } = jest.requireActual('@/components/posts/PostCard/PostOverlay');
    return <PostOverlay {...props} />;
  },
}));
// The shown clip pauses while the Feed's loader covers it: that is not the card's doing.
jest.mock('@/components/posts/PostCard/PostVideoLayer', () => ({ PostVideoLayer: () => null }));

/** So many looks that the Feed does not ask for more at once. */
const makeAnswer = () => ({
  id: 'feed',
  data: Array.from({ length: LOAD_MORE_THRESHOLD + 5 }, () => aPost()),
});

/** Ends once the Feed has drawn nothing for a second. */
const rest = (atLeast = 0) => {
  const start = Date.now();
  return waitFor(
    () => {
      expect(Date.now() - start).toBeGreaterThan(atLeast);
      expect(Date.now() - (mockDraws.at(-1) ?? 0)).toBeGreaterThan(1000);
    },
    { timeout: 60_000 },
  );
};

/** What a feed answer sets off: one that repeats what the store holds, and one that is new. */
test('feed', async () => {
  const { store, service } = await openScreen(<FeedTabRoot />, {
    signedInAs: aCustomer({ feedPreference: 'for-women' }),
    before: app => app.service.answer(FEED, makeAnswer()),
  });
  await waitFor(() => expect(mockDraws.length).toBeGreaterThan(0), { timeout: 30_000 });
  await rest(RECENTLY_MOUNTED_TIMEOUT + 1000);

  const measure = async () => {
    const getTables = () => TABLES.map(({ selectors }) => selectors.selectData(store.getState()));
    const before = getTables();
    mockDraws.length = 0;
    act(() => {
      store.dispatch(feed.creators.fetch({ data: { access: FEED_TYPES.PUBLIC } }));
    });
    await waitFor(() => expect(feed.selectors.selectIsLoading(store.getState())).toBe(false));
    await rest(1000);
    const tables = getTables().filter((table, index) => table !== before[index]).length;
    return { cards: mockDraws.length, tables };
  };
  const ours = await measure();
  service.answer(FEED, makeAnswer());
  const theirs = await measure();
  expect(theirs.cards).toBeGreaterThan(0);
  writeFileSync(
    path.join(process.env['BENCH_RESULTS'] ?? '.', 'feed.json'),
    JSON.stringify({ ours, theirs }),
  );
}, 120_000);
