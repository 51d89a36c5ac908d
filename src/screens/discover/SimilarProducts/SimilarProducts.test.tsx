import { screen } from '@testing-library/react-native';
import { relatedItems } from '@/state/catalogue/relatedItems';
import { TEST_IDS } from '@/theme/ids';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import SimilarProducts from '.';

test.each([
  [{ data: [], isLast: true }, 0],
  [{ status: 400 }, 1],
])('after the answer %j there are %i loaders', async (answer, loaders) => {
  const { store } = await openScreen(<SimilarProducts />, {
    route: 'SimilarProducts',
    params: { id: 'p1', productId: 'p1', data: { productId: 'p1' } },
    before: ({ service }) => service.answer('GET /api/item/:id/related', answer),
  });
  await eventually(() =>
    expect(relatedItems.selectors.selectItemLoading(store.getState(), 'p1')).toBe(false),
  );
  expect(screen.queryAllByTestId(TEST_IDS.loader)).toHaveLength(loaders);
});
