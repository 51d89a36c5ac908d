// What examples put into the service's world, and what they have the app ask it for.

import { aPerson } from '../../service/builders/aPerson';
import { aPost } from '../../service/builders/aPost';
import { aPlannedShow, aShow, type ShowRecord } from '../../service/builders/aShow';
import { listProducts } from '../../service/world/shop';
import { actionType, stateActionType } from '../../src/state/kit/actionTypes';
import type { Scene } from './scene';

const DAY = 86_400_000;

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
  const source = world.wallets.defaultOf(account)?._id;
  return world.orders.skipTo(world.orders.place(account, { lines, source }), 'withCustomer');
};

/** The action that brings one of a box's items to the front of the Feedback screen. */
export const turnToItem = (closetId: string) => ({
  type: stateActionType('feedback', 'setActiveId'),
  payload: closetId,
});

/** The scene's customer has had a box delivered. */
export const aBoxAtHome = (scene: Scene) => ({ orderId: deliverBox(scene).id });

/** The id of one of that box's items. The first is the scene's product, and the second came twice. */
export const getItemId = ({ world, account }: Scene, orderId: string | undefined, place: number) =>
  world.orders.find(account, orderId ?? '').lines[place]?.id ?? '';

/** The customer has kept all of the box but its last item, and has not sent that back yet. */
export const aDecidedBox = (scene: Scene) => {
  const order = deliverBox(scene);
  scene.world.returns.giveFeedback(
    order,
    order.lines.map(({ id, quantity }, place) => ({ id, keptQuantity: place < 2 ? quantity : 0 })),
  );
  return { orderId: order.id };
};

/** The scene's customer hosts a show of two items of their box. */
const host = (scene: Scene, show: ShowRecord) => {
  const products = deliverBox(scene)
    .lines.slice(0, 2)
    .map(({ item }) => ({ id: item._id ?? '', sizelessSku: item.sizelessSku }));
  scene.world.shows.push({ ...show, user: aPerson({ _id: scene.account.user._id }), products });
  return { liveId: show.id };
};

/** It is published, and has not started. */
export const aHostedShow = (scene: Scene) => {
  const options = { ingestUrl: `${scene.service.url}ingest/example` };
  return host(scene, aShow({ status: 0, liveChannel: { type: 'rtmp', options } }));
};

export const aDraftedShow = (scene: Scene) => host(scene, aPlannedShow());

export const aScheduledShow = (scene: Scene) => {
  const scheduledOn = new Date(Date.now() + DAY).toISOString();
  return host(scene, aPlannedShow({ publishStatus: 'scheduled', scheduledOn }));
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
