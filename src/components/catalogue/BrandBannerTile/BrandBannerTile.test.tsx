/*
 * Checks the count that a brand's tile shows and where its two gestures lead, on a screen opened
 * with a filled store.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { brand } from '@/state/catalogue/brand';
import { openScreen } from '~/test/openScreen';
import { BrandBannerTile } from './BrandBannerTile';

const openTile = (record: object) =>
  openScreen(<BrandBannerTile brandId="B" />, {
    params: { productId: 'a' },
    // The brand must be in the store before the tile renders; each case adds its own counts to the
    // name.
    before: ({ store }) =>
      store.dispatch(brand.creators.updateData({ B: { name: 'Acme', ...record } })),
  });

// Votes go before items, and a brand without `itemsNo` shows no pill, even with 9 votes.
test.each([
  [{ seenCount: 1, itemsNo: 4 }, '1 vote'],
  [{ seenCount: 1500, itemsNo: 4 }, '1.5k votes'],
  [{ itemsNo: 1 }, '1 item'],
  [{ seenCount: 9 }, undefined],
])('the pill of %j reads %s', async (record, text) => {
  await openTile(record);
  expect(screen.queryByTestId('BrandBottomSectionCountText')?.props['children']).toBe(text);
});

test("a tap opens the brand's page, a long press its follow sheet", async () => {
  const { opened } = await openTile({});
  fireEvent.press(screen.getByLabelText('Acme'));
  fireEvent(screen.getByLabelText('Acme'), 'longPress');
  const params = { brandId: 'B', productId: 'a', context: 'bottom slider' };
  // Matching the array also checks the order and that nothing else was opened.
  expect(opened).toMatchObject([
    { name: 'Brand', params },
    { name: 'Follow', params },
  ]);
});
