import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getGroupKey } from '@/state/discover/query';
import { liveSearch } from '@/state/live/liveSearches';
import { aRecording } from '~/service/builders/aShow';
import { openScreen } from '~/test/openScreen';
import { pageCount, swipeTo } from '~/test/pager';
import { eventually } from '~/test/startApp';
import LiveSearchPreview from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/pager', () => jest.requireActual('~/test/pager'));
const MockPage = ({ liveId }: { liveId: string }) => <Text testID="page">{liveId}</Text>;
jest.mock('@/components/live/LivePost/LivePost', () => ({
  LivePost: (props: { liveId: string }) => MockPage(props),
}));

test('the shows of a search go on past those that its list had loaded', async () => {
  const query = { gender: ['female' as const], category: undefined };
  const { service, store } = await openScreen(<LiveSearchPreview />, {
    route: 'LiveSearchPreview',
    params: { shopGroupKey: getGroupKey(query), postId: 'show2' },
    before: app => {
      app.service.world.shows = Array.from({ length: 25 }, (_, index) =>
        aRecording({ _id: `show${index}` }),
      );
      app.store.dispatch(liveSearch.creators.fetch({ data: { ...query, page: 1, limit: 20 } }));
    },
  });
  await eventually(() => expect(pageCount).toBe(20));
  expect(screen.getByTestId('page')).toHaveTextContent('show2');
  swipeTo(12);
  await eventually(() => expect(pageCount).toBe(25));
  const requests = service.requestsTo('POST /api/live-fitting-room/search-live-shopping-shows/v1');
  expect(requests.map(({ body }) => body)).toMatchObject([
    { gender: ['female'], page: 1 },
    { gender: ['female'], page: 2 },
  ]);
  expect(Object.keys(liveSearch.selectors.selectData(store.getState()) ?? {})).toHaveLength(1);
});
