import { act } from '@testing-library/react-native';
import { Children, type ReactNode, useEffect, useImperativeHandle, useState } from 'react';
import { Text } from 'react-native';
import type { PagerProps } from '@/platform/pager';
import { userPosts } from '@/state/social/userPosts';
import { aCustomer } from '../../../service/builders/aCustomer';
import { aPerson } from '../../../service/builders/aPerson';
import { aPost } from '../../../service/builders/aPost';
import { openScreen } from '../../../test/openScreen';
import { eventually } from '../../../test/startApp';
import UserPostPreview from './index';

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
  useEffect(() => {
    if (page > last) {
      rest(last);
    }
  }, [last]);
  return pages[page];
};
jest.mock('@/platform/pager', () => ({ VerticalPager: (props: PagerProps) => mockPager(props) }));

const mockPage = ({ postId }: { postId: string }) => <Text testID="page">{postId}</Text>;
jest.mock('@/components/PostCard/PostCard', () => ({ PostCard: mockPage }));

const POSTS = 'GET /api/user-content/mixed/v2';
const author = aPerson({ _id: 'author' });
const makeLooks = (count: number) =>
  Array.from({ length: count }, (_, i) => aPost({ _id: `look${i + 1}`, user: author }));

type Options = {
  postId: string;
  looks: ReturnType<typeof makeLooks>;
  /** How many of them the phone has from an earlier visit, and whether those were all. */
  stored?: { count: number; isLast: boolean };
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
        const data = looks.slice(0, stored.count).map(({ _id }) => _id);
        store.dispatch({
          type: userPosts.types.SET_DATA,
          payload: { data: { data, isLast: stored.isLast }, groupKey: author._id },
        });
      }
    },
  });
  const seen = new Set<string>();
  const look = () => {
    const page = app.queryByTestId('page')?.props.children;
    if (page) {
      seen.add(page);
    }
    return page;
  };
  app.store.subscribe(look);
  return {
    ...app,
    look,
    /** Every page that was in front so far. */
    seen,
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
  const { look, seen, asked, settled } = await openDeck({
    postId: 'look35',
    looks: makeLooks(60),
    stored: { count: 40, isLast: false },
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
    stored: { count: 40, isLast: false },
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
    stored: { count: 0, isLast: true },
  });
  await eventually(() => expect(look()).toBe('new'));
  expect(asked()).toEqual(['first page']);
});
