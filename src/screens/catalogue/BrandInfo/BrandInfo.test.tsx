import { fireEvent, screen } from '@testing-library/react-native';
import { brand } from '@/state/catalogue/brand';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import BrandInfo from '.';

const ID = 'tolvane';

const open = async (fields: object) => {
  const app = await openScreen(<BrandInfo />, {
    route: 'BrandInfo',
    params: { brandId: ID },
    before: ({ service, store }) => {
      Object.assign(service.world.shop.brands.find(({ _id }) => _id === ID) ?? {}, fields);
      store.dispatch(brand.creators.fetch({ data: ID }));
    },
  });
  await screen.findByText('Brand website');
  return app;
};

test('only what is known of a brand shows, above its most popular posts', async () => {
  const { opened } = await open({
    tags: null,
    description: '',
    feedbackAggregation: { quality: { reviewsNo: 1, rate: 3.5 } },
  });
  expect(screen.getByText('Quality (1 review)')).toBeTruthy();
  expect(screen.queryByText(/Love Meter|Sustainability|About Brand|Instagram/)).toBeNull();
  fireEvent.press(screen.getByText('Brand website'));
  expect(opened).toMatchObject([
    { name: 'WebView', params: { source: { uri: 'https://tolvane.test' } } },
  ]);
  await eventually(() => expect(screen.getAllByTestId('PostImage').length).toBeGreaterThan(0));
});

test('a description of more than six lines is cut until it is tapped', async () => {
  await open({});
  const text = () => screen.getByTestId('BrandDescription');
  const layOut = (lines: number) =>
    fireEvent(text(), 'layout', { nativeEvent: { layout: { height: 22 * lines } } });
  layOut(6);
  expect(text().props.numberOfLines).toBeUndefined();
  layOut(7);
  expect(text().props.numberOfLines).toBe(6);
  fireEvent.press(text());
  layOut(7);
  expect(text().props.numberOfLines).toBeUndefined();
});
