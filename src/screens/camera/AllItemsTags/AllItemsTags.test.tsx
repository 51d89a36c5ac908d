import { fireEvent, screen } from '@testing-library/react-native';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import AllItemsTags from '.';

const KEPT = 'GET /api/sales/item/kept/v1';

test('a search that found nothing takes the kept items from nobody once it is closed', async () => {
  const { service, store, unmount } = await openScreen(<AllItemsTags />, {
    route: 'AllItemsTags',
    params: { keptForVideo: true },
    signedInAs: aCustomer({ _id: 'ann', email: 'ann@mivo.test' }),
  });
  const getCount = () => searchKeptItems.selectors.selectItemsLength(store.getState());
  await eventually(() => expect(getCount()).toBeGreaterThan(0));
  const all = getCount();
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'tiara');
  await eventually(() => expect(getCount()).toBe(0));

  // Its answer comes after that to the request for all of them.
  service.answer(KEPT, ({ query }) => (query['query'] === 'tia' ? { delay: 300 } : undefined));
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'tia');
  await eventually(() => expect(service.requestsTo(KEPT).at(-1)?.query).toEqual({ query: 'tia' }));
  unmount();
  await eventually(() => expect(getCount()).toBe(all));
  await new Promise(done => setTimeout(done, 400));
  expect(getCount()).toBe(all);
});
