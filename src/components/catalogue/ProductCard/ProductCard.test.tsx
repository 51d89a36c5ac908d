import { fireEvent, screen } from '@testing-library/react-native';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { UserClosetProductGrid } from '../ProductGrid/UserClosetProductGrid';

const mockClient = jest.fn();
jest.mock('search-insights', () => ({
  createInsightsClient: () => mockClient,
  getRequesterForBrowser: () => jest.fn(),
}));
jest.mock('@/config/build', () => {
  const build = jest.requireActual('@/config/build');
  return { ...build, Config: { ...build.Config, ALGOLIA_APP_ID: 'app', ALGOLIA_API_KEY: 'key' } };
});

const query = { index: 'products', queryID: 'q1' };
const searchInsights = { ...query, objectID: 'o7', position: 3, searchSessionId: 'session' };

const openGrid = (params: object) =>
  openScreen(<UserClosetProductGrid data={['a', 'a']} />, {
    params: { userId: 'bea', ...params },
    signedInAs: aCustomer({ _id: 'me' }),
    before: ({ store }) => {
      const a = {
        sizelessSku: 'K',
        description: 'Shirt',
        rrp: 40,
        specialPrice: 30,
        searchInsights,
      };
      store.dispatch(productSize.creators.updateData({ a }));
      store.dispatch(
        productSizeless.creators.updateData({ K: { brandName: 'Acme', postsSample: ['P'] } }),
      );
      store.dispatch(post.creators.updateData({ P: { image: 'look' } }));
    },
  });

test('a card opens its product with the places around it, and reports only clicks on search results', async () => {
  const browsing = await openGrid({});
  fireEvent.press(await screen.findByLabelText('Shirt, Acme, $30.00'));
  expect(screen.getByTestId('ProductPreviousPrice')).toHaveTextContent('$40.00');
  const context = 'discover_trending';
  const source = [{ sourceType: 'userProfile', sourceId: 'bea' }];
  expect(browsing.opened).toMatchObject([
    {
      name: 'Product',
      params: { productId: 'a', sizelessSku: 'K', context, searchInsights, source },
    },
  ]);
  browsing.unmount();

  await openGrid({ trackClicks: true });
  fireEvent.press(await screen.findByTestId('ProductionImageContainer'));
  const click = {
    ...query,
    userToken: 'me',
    eventName: 'Product Clicked',
    objectIDs: ['o7'],
    positions: [3],
  };
  await eventually(() =>
    expect(mockClient.mock.calls).toEqual([
      ['init', { appId: 'app', apiKey: 'key' }],
      ['clickedObjectIDsAfterSearch', click],
    ]),
  );
});
