import type { CustomBoxRecord } from '@/api/records/orders';
import { type Call, type Route, route } from '../../http/route';
import { type Box, describeBox, findBox } from '../../world/orders/boxes';
import { showLook, showPerson, showProduct } from '../../world/world';

const showBox = (
  { world, account }: Call,
  isWanted: (box: Box) => boolean,
): { data: CustomBoxRecord } => {
  const box = findBox(world, isWanted);
  const { facts, products, looks, creator, customers } = describeBox(world, account, box);
  return {
    data: {
      ...facts,
      user: creator && showPerson(world, account, creator),
      items: products.map(product => showProduct(world, account, product)),
      posts: looks.map(look => showLook(world, account, look)),
      sampleCustomers: customers.map(person => showPerson(world, account, person)),
    },
  };
};

export const customBoxRoutes: readonly Route[] = [
  route('GET /api/v1/custom-box/active/:id', call =>
    showBox(call, ({ id }) => id === call.values.id),
  ),
  route('GET /api/v1/custom-box/active/share-name/:name', call =>
    showBox(call, ({ shareName }) => shareName === call.values.name),
  ),
];
