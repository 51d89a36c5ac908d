import { type Call, signedIn } from '../../http/route';

/** The caller's order that the path names. */
export const findOrder = (call: Call<{ id: string }>) =>
  call.world.orders.find(signedIn(call), call.values.id);
