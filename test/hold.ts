import type { Service } from '../service/startService';

/** The route waits until it is released: with a reply, or to the service's own answer. */
export const hold = (
  { service }: { service: Service },
  route: Parameters<Service['answer']>[0],
) => {
  let release: (reply?: object) => void = () => {};
  const released = new Promise(resolve => {
    release = resolve;
  });
  service.answer(route, () => released);
  return release;
};
