import { fireEvent, screen } from '@testing-library/react-native';
import { productSize } from '@/state/closet/productSize';
import { openScreen } from '~/test/openScreen';
import { CompactProductCard } from './CompactProductCard';

test.each([
  [30, '$30.00', true],
  [0, '$40.00', false],
])('with a special price of %i the card reads %s', async (special_price, price, isReduced) => {
  const a = { sizelessSku: 'K', description: 'Shirt', rrp: 40, special_price };
  const { opened } = await openScreen(<CompactProductCard productId="a" />, {
    route: 'SimilarProducts',
    before: ({ store }) => store.dispatch(productSize.creators.updateData({ a })),
  });
  expect(screen.getByTestId('ProductCardPrice')).toHaveTextContent(price);
  expect(!!screen.queryByTestId('ProductCardInitialPrice')).toBe(isReduced);
  fireEvent.press(screen.getByLabelText(`Shirt, ${price}`));
  expect(opened).toMatchObject([
    { name: 'Product', params: { productId: 'a', sizelessSku: 'K', context: 'similar_products' } },
  ]);
});
