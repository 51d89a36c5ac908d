import { Refusal } from '../../http/refusal';
import { type Call, signedIn } from '../../http/route';

export const findOrder = (call: Call<{ id: string }>) => {
  const order = call.world.orders(signedIn(call)).find(({ _id }) => _id === call.values.id);
  if (!order) {
    throw new Refusal(404, 'ORD404', 'There is no such order.');
  }
  return order;
};
