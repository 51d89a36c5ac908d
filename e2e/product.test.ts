/*
 * Follows products out of the feed: into the cart, with a record of how the customer got there,
 * and from a product's page back to a look. Both tests answer the feed with a single look from the
 * service's world, so it is known which product is tapped. The product opens as a dialog over the
 * deck, and closing it or tapping a look leads back to the deck.
 */
import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';
import { FEED } from './deck';

const customer = aCustomer({
  feedPreference: 'for-women',
  cosmeticsPreference: { hairType: 'wavy', skinType: 'dry', skinTone: 'light' },
});

test('a product of the feed goes into the cart with the way that led to it', async ({
  service,
  openApp,
}) => {
  const [look] = service.world.looks;
  // The id and the meta values are made up, so they can be recognized when they come back in the
  // cart request.
  service.answer(FEED, { id: 'F', meta: { kind: 'K', version: 3 }, data: [look] });
  const page = await openApp({ signedInAs: customer });
  await page.getByTestId('ProductItemImage').first().click();
  const sheet = page.getByRole('dialog', { name: 'Product' });
  await expect(sheet.getByText(/is reviewing size XS/)).toBeVisible();
  // The picture fills the gallery.
  expect(
    (await sheet.getByTestId('ProductFullImage').first().boundingBox())?.height,
  ).toBeGreaterThan(300);

  await sheet.getByRole('button', { name: 'Add to Cart' }).click();
  const productId = look?.item?._id;
  // The sources run from the nearest to the farthest: the product, the post that showed it, and
  // the feed that held the post. The array must match in length too, so a second request would
  // fail the test.
  await expect
    .poll(() => service.bodiesOf('POST /api/shop/cart/item/v1'))
    .toMatchObject([
      {
        quantity: 1,
        productItemId: productId,
        source: [
          { sourceType: 'product', sourceId: productId },
          { sourceType: 'post', sourceId: look?._id },
          { sourceType: 'feed', sourceId: 'F', sourceMeta: { kind: 'K', version: 3 } },
        ],
      },
    ]);

  // A wheel sends no drag.
  await page.mouse.wheel(0, 700);
  await expect(sheet.getByRole('button', { name: /^Isla Pleated Dress/ })).toBeVisible();
  await sheet.getByRole('button', { name: 'Close the product' }).click();
  await expect(sheet).toBeHidden();
});

test('a look tapped on the page of its product shows, though its deck below has been paged on', async ({
  service,
  openApp,
}) => {
  const [look] = service.world.looks.filter(({ item }) => item?.sizelessSku === 'noor-slip-dress');
  service.answer(FEED, { id: 'F', data: [look] });
  const page = await openApp({ signedInAs: customer });
  const sheet = page.getByRole('dialog', { name: 'Product' });
  const deck = page.getByTestId('swiper').last();
  // Screens that are covered stay in the page but are inert, so their pictures are left out.
  const picture = page.getByTestId('ProductItemImage').and(page.locator(':not([inert] *)'));
  // The page of the deck in front: scrolled by one full height it gives 1, and halfway there 0.5.
  // Polling for a whole number therefore also waits for the scrolling to end.
  const getIndex = () => deck.evaluate(view => view.scrollTop / view.clientHeight);
  const openLook = async () => {
    await picture.last().click();
    await sheet.getByRole('button', { name: 'Next picture' }).click();
    await sheet.getByTestId('PostContainer').first().click();
    await expect(sheet).toBeHidden();
    await expect.poll(getIndex).toBe(0);
  };
  await openLook();
  // The wheel acts on what is under the pointer, which the tap has left elsewhere.
  await deck.hover();
  await page.mouse.wheel(0, 600);
  await expect.poll(getIndex).toBe(1);
  // The deck now stands at page 1, so the look shows only if opening it brings the deck back to
  // page 0.
  await openLook();
});
