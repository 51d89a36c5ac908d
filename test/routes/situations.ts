// What examples put into the service's world, and what they have the app ask it for.

import { aPerson } from '../../service/builders/aPerson';
import { aPost } from '../../service/builders/aPost';
import { aShow } from '../../service/builders/aShow';
import { listProducts } from '../../service/world/shop';
import { actionType } from '../../src/state/kit/actionTypes';
import type { Scene } from './scene';

/** The action that starts a slice's request. */
export const request = (slice: string, data?: unknown) => ({
  type: actionType(slice, 'fetch'),
  payload: { data },
});

/** Three different products, the second of them twice. */
const deliverBox = ({ world, account }: Scene) => {
  const lines = listProducts(world.shop)
    .filter((_, place) => [0, 6, 12].includes(place))
    .map((item, place) => ({ item, quantity: place === 1 ? 2 : 1 }));
  return world.orders.skipTo(world.orders.place(account, { lines }), 'withCustomer');
};

/** The scene's customer has had a box delivered. */
export const aBoxAtHome = (scene: Scene) => ({ orderId: deliverBox(scene).id });

/** The id of that box's item of which two came. */
export const getDoubleItemId = ({ world, account }: Scene, orderId = '') =>
  world.orders.find(account, orderId).lines.find(({ quantity }) => quantity > 1)?.id ?? '';

/** The customer has kept all of the box but its last item, and has not sent that back yet. */
export const aDecidedBox = (scene: Scene) => {
  const order = deliverBox(scene);
  scene.world.returns.giveFeedback(
    order,
    order.lines.map(({ id, quantity }, place) => ({ id, keptQuantity: place < 2 ? quantity : 0 })),
  );
  return { orderId: order.id };
};

/** The scene's customer has published a show of two items of their box, and has not started it. */
export const aHostedShow = (scene: Scene) => {
  const { service, world, account } = scene;
  const show = aShow({
    user: aPerson({ _id: account.user._id }),
    status: 0,
    products: deliverBox(scene)
      .lines.slice(0, 2)
      .map(({ item }) => ({ id: item._id ?? '', sizelessSku: item.sizelessSku })),
    liveChannel: { type: 'rtmp', options: { ingestUrl: `${service.url}ingest/example` } },
  });
  world.shows.push(show);
  return { liveId: show.id };
};

/** The scene's customer has posted a look with the clip and the product of the scene's own. */
export const anOwnLook = ({ world, account }: Scene) => {
  const look = aPost({
    ...world.looks[0],
    _id: undefined,
    user: aPerson({ _id: account.user._id }),
    views: 1520,
  });
  world.looks.push(look);
  return look;
};

/** Gives the Cart tab's lists a row each. */
export const fillCart = ({ world, account }: Scene) => {
  const [bought, wished] = world.shop.products.filter(({ stock }) => stock);
  if (bought && wished) {
    world.cart(account).set(bought, 1);
    world.cart(account).wish(wished._id);
  }
  return undefined;
};
