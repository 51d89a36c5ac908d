import { screen } from '@testing-library/react-native';
import { relatedPosts } from '@/state/catalogue/relatedPosts';
import { List } from '@/ui/List/List';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import HowOthersWearIt from '.';

const POST = 'GET /api/v1/post/hash/:hash';
const LOOKS = 'GET /api/content/similar-to-item/:id/v1';

const openLink = (post: object, looks: object) =>
  openScreen(<HowOthersWearIt />, {
    route: 'HowOthersWearIt',
    params: { postHash: 'abc' },
    before: ({ service }) => {
      service.answer(POST, post);
      service.answer(LOOKS, looks);
    },
  });

test.each([
  [[{ _id: 'look' }], ['look']],
  [[], []],
])('a link leads to the looks with its product, and the loaders go: %j', async (data, ids) => {
  const { service } = await openLink(
    { data: { _id: 'shared', item: { _id: 'p1' } } },
    { data, isLast: true },
  );
  await eventually(() =>
    expect(screen.UNSAFE_getByType(List).props).toMatchObject({ data: ids, isLoading: false }),
  );
  expect(service.requestsTo(LOOKS)[0]?.path).toContain('/p1/');
});

test('after a failure the loaders stay', async () => {
  const { store } = await openLink(
    { data: { _id: 'shared', item: { _id: 'p1' } } },
    { status: 400 },
  );
  await eventually(() =>
    expect(relatedPosts.selectors.selectItemError(store.getState(), 'p1')).toBeTruthy(),
  );
  expect(screen.UNSAFE_getByType(List).props.isLoading).toBe(true);
});

test.each([{ status: 404 }, { data: { _id: 'without-item' } }])(
  'a link that is answered with %j leads to the Shop',
  async post => {
    const { opened } = await openLink(post, { data: [] });
    await eventually(() => expect(opened).toMatchObject([{ name: 'NewDiscover' }]));
  },
);
