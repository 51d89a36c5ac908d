import { screen } from '@testing-library/react-native';
import { brandTrendingSliders } from '@/state/discover/brandSliders';
import { calculateUniqueSectionKey } from '@/state/discover/sections';
import { List } from '@/ui/List/List';
import { scrollListToEnd } from '~/test/lists';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import DiscoverMoreBrands from './DiscoverMoreBrands';
import DiscoverMoreCollections from './DiscoverMoreCollections';
import DiscoverMoreLiveGroup from './DiscoverMoreLiveGroup';
import DiscoverMoreLives from './DiscoverMoreLives';
import DiscoverMorePosts from './DiscoverMorePosts';

const BRANDS = 'POST /api/discover/brands/search/v2';

const shown = () => screen.UNSAFE_getByType(List).props.data;

test.each([
  ['DiscoverMoreBrands', DiscoverMoreBrands],
  ['DiscoverMoreCollections', DiscoverMoreCollections],
  ['DiscoverMoreLiveGroup', DiscoverMoreLiveGroup],
  ['DiscoverMoreLives', DiscoverMoreLives],
  ['DiscoverMorePosts', DiscoverMorePosts],
] as const)('%s, opened with nothing, shows what it asked for', async (route, Screen) => {
  await openScreen(<Screen />, { route });
  await eventually(() => expect(shown().length).toBeGreaterThan(0));
});

test('the trending brands, known by their key alone, go on with their second page', async () => {
  const meta = { limit: 2, hasNextPage: true, nextPage: 2 };
  const gender = ['female' as const];
  const slider = {
    type: 'brand' as const,
    sort: 'views',
    filters: { gender },
    data: ['a', 'b'],
    meta,
  };
  const { service } = await openScreen(<DiscoverMoreBrands />, {
    route: 'DiscoverMoreBrands',
    params: { groupKey: calculateUniqueSectionKey(slider) },
    before: ({ store, service }) => {
      service.answer(BRANDS, { data: [{ _id: 'c' }], meta: { hasNextPage: false } });
      store.dispatch({
        type: brandTrendingSliders.types.SET_DATA,
        payload: { groupKey: 'women', data: { data: [slider] } },
      });
    },
  });
  await scrollListToEnd();
  await eventually(() => expect(shown()).toEqual(['a', 'b', 'c']));
  expect(service.bodiesOf(BRANDS)).toEqual([
    { page: 2, limit: 2, order: 'desc', sort: 'views', gender },
  ]);
});
