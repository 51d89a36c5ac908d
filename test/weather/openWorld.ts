import type { Action } from '@/state/kit';
import { aCustomer } from '../../service/builders/aCustomer';
import { settle } from '../settle';
import { startApp } from '../startApp';
import type { Row } from './weather';

/** Whether it's sent as soon as there is a network, if it finds none. */
export const getWaitsForNetwork = ({ meta }: Action) => Object(meta).retry === true;

/** A customer who sees what these rows are about. */
export const openWorld = async (rows: readonly Row[]) => {
  const user = aCustomer(Object.assign({ _id: 'me' }, ...rows.map(({ customer }) => customer)));
  const app = await startApp({ signedInAs: user });
  // The store holds the record too, and may not change with the service's.
  app.service.world.accounts.add({ ...user });
  for (const prepare of new Set(rows.map(row => row.prepare))) {
    prepare?.(app);
  }
  const send = (actions: readonly Action[]) => {
    for (const action of actions) {
      app.store.dispatch(action);
    }
  };
  send(rows.flatMap(({ read }) => read));
  await settle(app);
  return { app, send };
};
