import { act } from '@testing-library/react-native';
import { Children, type ReactNode, useEffect, useImperativeHandle, useState } from 'react';
import { Text } from 'react-native';
import { useEvent } from '@/hooks/core/useEvent';
import type { PagerProps } from '@/platform/pager';
import { notifications } from '@/state/shell/notifications';
import { userPosts } from '@/state/social/userPosts';
import { aCustomer } from '../../../../service/builders/aCustomer';
import { aPerson } from '../../../../service/builders/aPerson';
import { aPost } from '../../../../service/builders/aPost';
import { openScreen } from '../../../../test/openScreen';
import { eventually } from '../../../../test/startApp';
import UserPostPreview from '.';

let swipeTo: (page: number) => void;

/** Stands where a phone's pager would, and reports each page on which it comes to rest. */
const mockPager = ({ ref, initialPage, onPageSelected, children }: PagerProps) => {
  const pages = Children.toArray(children as ReactNode);
  const [page, setPage] = useState(initialPage);
  const rest = (index: number) => {
    setPage(index);
    onPageSelected(index);
  };
  swipeTo = index => act(() => rest(index));
  useImperativeHandle(ref, () => ({
    setPage: rest,
    setScrollEnabled: () => {},
    isScrolling: () => false,
  }));
  const last = pages.length - 1;
  const stayInRange = useEvent(() => {
    if (page > last) {
      rest(last);
    }
  });
  useEffect(stayInRange, [last]);
  return pages[page];
};
jest.mock('@/platform/pager', () => ({ VerticalPager: (props: PagerProps) => mockPager(props) }));

/** Every look that was in front so far. */
const seen = new Set<string>();
beforeEach(() => seen.clear());
const mockPage = ({ postId }: { postId: string }) => {
  seen.add(postId);
  return <Text testID="page">{postId}</Text>;
};
jest.mock('@/components/posts/PostCard/PostCard', () => ({
  PostCard: (props: { postId: string }) => mockPage(props),
}));

const POSTS = 'GET /api/user-content/mixed/v2';
const author = aPerson({ _id: 'author' });
const makeLooks = (count: number) =>
  Array.from({ length: count }, (_, i) => aPost({ _id: `look${i + 1}`, user: author }));
const makeIds = (count: number) => makeLooks(count).map(({ _id }) => _id);

type Options = {
  postId: string;
  looks: ReturnType<typeof makeLooks>;
  /** The list that the phone has from an earlier visit. */
  stored?: { data: readonly string[]; isLast: boolean };
  params?: object;
} & Pick<NonNullable<Parameters<typeof openScreen>[1]>, 'route' | 'signedInAs'>;

const openDeck = async ({ postId, looks, stored, params, ...options }: Options) => {
  const app = await openScreen(<UserPostPreview />, {
    ...options,
    route: options.route ?? 'UserPostPreview',
    params: { postId, userId: author._id, ...params },
    before: ({ store, service }) => {
      service.world.looks = looks;
      if (stored) {
        store.dispatch({
          type: userPosts.types.SET_DATA,
          payload: { data: stored, groupKey: author._id },
        });
      }
    },
  });
  return {
    ...app,
    look: () => app.queryByTestId('page')?.props.children,
    settled: () =>
      eventually(() => {
        const { selectItemLoading } = userPosts.selectors;
        expect(selectItemLoading(app.store.getState(), author._id)).toBe(false);
      }),
    asked: () => app.service.requestsTo(POSTS).map(({ query }) => query.last ?? 'first page'),
  };
};

test('a deck opened on the 35th post pages on to it', async () => {
  const { look, asked } = await openDeck({ postId: 'look35', looks: makeLooks(60) });
  await eventually(() => expect(look()).toBe('look35'));
  await eventually(() => expect(asked()).toEqual(['first page', 'look20', 'look40']));
});

test('a deck opened on the 35th post of a stored list never leaves it', async () => {
  const { look, asked, settled } = await openDeck({
    postId: 'look35',
    looks: makeLooks(60),
    stored: { data: makeIds(40), isLast: false },
  });
  await eventually(() => expect(asked()).toEqual(['first page', 'look20', 'look40']));
  await settled();
  expect(look()).toBe('look35');
  expect([...seen]).toEqual(['look35']);
});

test('a swipe while the post is sought stays where the customer went', async () => {
  const { look, service, settled } = await openDeck({
    postId: 'look35',
    looks: makeLooks(60),
    stored: { data: makeIds(40), isLast: false },
  });
  service.answer(POSTS, { delay: 50 });
  swipeTo(35);
  await settled();
  expect(look()).toBe('look36');
});

test('a look published since the last visit is found', async () => {
  const { look, asked } = await openDeck({
    postId: 'new',
    looks: [aPost({ _id: 'new', user: author }), ...makeLooks(3)],
    stored: { data: makeIds(3), isLast: true },
  });
  await eventually(() => expect(look()).toBe('new'));
  expect(asked()).toEqual(['first page']);
});

const GONE = 'This post is no longer available';

const readNotice = ({ store }: Pick<Awaited<ReturnType<typeof openDeck>>, 'store'>) =>
  notifications.selectors.selectNewNotification(store.getState())?.title;

test('a post that is gone makes way for the first one, or closes the deck', async () => {
  const looks = makeLooks(45);
  const fromProfile = await openDeck({ postId: 'gone', looks, params: { routeName: 'Profile' } });
  await eventually(() => expect(fromProfile.asked()).toHaveLength(3));
  await fromProfile.settled();
  expect(fromProfile.look()).toBe('look1');
  expect(readNotice(fromProfile)).toBeUndefined();

  for (const closing of [{ looks, params: { routeName: 'NotificationCenter' } }, { looks: [] }]) {
    const app = await openDeck({ postId: 'gone', ...closing });
    await eventually(() => expect(readNotice(app)).toBe(GONE));
    expect(app.look()).toBeUndefined();
  }
});

test('in their own deck customers never meet a video that is still being processed', async () => {
  const me = aCustomer({ _id: author._id });
  const [busy, ...ready] = makeLooks(3);
  const looks = [{ ...busy, _id: 'busy', externalMediaStatus: 'transcoding' }, ...ready];
  const { look, settled } = await openDeck({
    postId: 'busy',
    looks,
    route: 'ProfilePostPreview',
    signedInAs: me,
  });
  await eventually(() => expect(look()).toBe('look2'));
  await settled();
  expect(seen).not.toContain('busy');
});
