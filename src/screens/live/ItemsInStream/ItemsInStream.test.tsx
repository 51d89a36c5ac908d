/*
 * Walks one row of the items list from a sold-out size to a size that can be bought, against a
 * fake service. It checks what the wait list is opened with and which product and source the cart
 * request carries.
 */
import { act, screen } from '@testing-library/react-native';
import { goBack } from '@/routes/service';
import { populateProducts } from '@/state/catalogue/populateProducts';
import { live } from '@/state/live/live';
import { Blank } from '~/test/navigation';
import { openHosting } from '~/test/openHosting';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import ItemsInStream from '.';

test('a sold-out size offers the wait list, and another size goes into the cart from the show', async () => {
  const app = await openHosting({ ItemsInStream, WaitList: Blank, ProductSizeSelect: Blank });
  const { service, p1 } = app;
  const { sizelessSku } = p1;
  // Another size of the same product that is in stock, since sizes share their `sizelessSku`.
  const other = service.world.shop.products.find(
    size => size.sizelessSku === sizelessSku && size.stock && size !== p1,
  );
  // Set before the products are fetched, so that the store receives the size as sold out.
  p1.stock = 0;
  app.addShow({ _id: 'L1' });
  app.dispatch(live.creators.fetch({ data: 'L1' }));
  app.dispatch(populateProducts.creators.fetch({ data: [p1._id, other?._id ?? ''] }));
  const source = [{ sourceType: 'live', sourceId: 'L1' }];
  app.open('ItemsInStream', { liveId: 'L1', source });
  await screen.findByText(/Noor/);
  await screen.findByText('Notify Me');
  press('Notify Me');
  expect(app.getParams()).toMatchObject({ sizelessSku, context: 'live_viewer_all_items' });
  act(goBack);

  press(/^Size:/);
  // The size screen is a blank here, so the test calls the `onSelect` from its params as a choice
  // would.
  act(() => {
    Object(app.getParams()).onSelect(other?._id);
    goBack();
  });
  await screen.findByText('Add to Cart');
  press('Add to Cart');
  await eventually(() =>
    expect(service.requests.map(({ body }) => body)).toContainEqual(
      expect.objectContaining({ productItemId: other?._id, source }),
    ),
  );
});
