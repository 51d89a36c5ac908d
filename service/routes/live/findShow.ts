/*
 * Guards that return the show or throw a refusal, so that routes can nest them and go on with the
 * result. They tell apart an unknown show, someone else's show and an ended one.
 */
import type { ShowRecord } from '../../builders/aShow';
import { Refusal } from '../../http/refusal';
import { type Call, signedIn } from '../../http/route';
import { findShow, getHasEnded, getIsHost } from '../../world/live/shows';

export const needShow = ({ world }: Call, id: string | undefined) => {
  const show = findShow(world, id);
  if (!show) {
    throw new Refusal(404, 'LR002', 'There is no such show.');
  }
  return show;
};

/** Only the host changes a show. */
export const needOwnShow = (call: Call<{ id: string }>) => {
  // Looked up before the sign-in check, so an unknown id is refused first.
  const show = needShow(call, call.values.id);
  if (!getIsHost(signedIn(call), show)) {
    throw new Refusal(403, 'LR003', 'This show is not yours.');
  }
  return show;
};

export const needNotEnded = (show: ShowRecord) => {
  if (getHasEnded(show)) {
    throw new Refusal(409, 'LR004', 'This show has ended.');
  }
  return show;
};
