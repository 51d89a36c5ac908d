import { act, fireEvent, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { shareText } from '@/platform/share';
import { network } from '@/state/shell/network';
import { aProduct } from '~/service/builders/aProduct';
import type { ServiceRequest } from '~/service/http/request';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import Collection from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/share');

const PRODUCTS = 'POST /api/discover/products/search/v2';
const COLLECTIONS = 'POST /api/discover/collections/search/v4';
const filters = { category: ['dresses'] };

const open = (collectionId: string, first?: object) =>
  openScreen(<Collection />, {
    route: 'Collection',
    params: { collectionId, label: 'Dresses' },
    before: ({ service }) => {
      if (first) {
        service.answer(COLLECTIONS, first);
      }
      service.answer(COLLECTIONS, {
        data: [{ id: 'c1', label: 'Dresses', filters, sort: 'new', shareLink: 'https://c1.test' }],
      });
      service.answer('POST /api/discover/products/get-filters/v5', {
        subCategory: [
          { value: 'midi', label: 'Midi', count: 5 },
          { value: 'mini', label: 'Mini', count: 0 },
        ],
      });
      service.answer(PRODUCTS, ({ body }: ServiceRequest) => ({
        data: [aProduct({ description: Object(body).subCategory2 ? 'A midi dress' : 'Any dress' })],
      }));
    },
  });

test('a chip narrows the grid, and without it the first products are back unasked', async () => {
  const { service } = await open('c1');
  await screen.findByText('Any dress');
  expect(screen.getByText('All items from this category')).toBeTruthy();
  fireEvent.press(await screen.findByText('Midi'));
  expect(screen.queryByText('Mini')).toBeNull();
  await screen.findByText('A midi dress');
  expect(screen.queryByText('Most Popular')).toBeNull();

  fireEvent.press(screen.getByText('Midi'));
  expect(screen.getByText('Any dress')).toBeTruthy();
  expect(screen.getByText('Most Popular')).toBeTruthy();
  expect(service.bodiesOf(PRODUCTS)).toEqual([
    { ...filters, sort: 'new' },
    { ...filters, sort: 'new', subCategory2: ['midi'] },
  ]);
});

test('sharing is reported when it is asked for and when it is done', async () => {
  jest.mocked(shareText).mockResolvedValue({ kind: 'shared', channel: 'pigeon' });
  await open('c1');
  fireEvent.press(await screen.findByLabelText('Share this collection'));
  const facts = { label: 'Dresses', context: 'discover_collection', interaction: 'tap' };
  await eventually(() =>
    expect(track).toHaveBeenCalledWith('collection_shared', { ...facts, channel: 'pigeon' }),
  );
  expect(track).toHaveBeenCalledWith('collection_shared_tapped', facts);
  expect(shareText).toHaveBeenCalledWith('https://c1.test');
});

test('a collection that doesn’t exist says so, and leads to the Shop if nothing lies below', async () => {
  const { store, opened } = await open('gone');
  await eventually(() => expect(opened).toMatchObject([{ name: 'NewDiscover' }]));
  expect(noticeOf(store)).toEqual({
    title: "Collection is not active or doesn't exist",
  });
});

test('without a connection a link waits for one, and does not deny the collection', async () => {
  const { service, store, opened } = await open('c1', { connection: 'lost', times: 3 });
  await eventually(() => expect(network.selectors.selectIsConnected(store.getState())).toBe(false));
  expect([opened, noticeOf(store)]).toEqual([[], null]);
  act(() => void store.dispatch(network.creators.connectionChanged(true)));
  await screen.findByText('Any dress');
  expect(service.requestsTo(COLLECTIONS)).toHaveLength(4);
});
