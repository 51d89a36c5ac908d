import type { PersonRecord } from '../../builders/aPerson';
import { Refusal } from '../../http/refusal';
import type { Call } from '../../http/route';
import { listPeople, showPerson } from '../../world/world';

export const show = ({ world, account }: Call, person: PersonRecord) =>
  showPerson(world, account, person);

export const nobody = () => new Refusal(404, 'USR404', 'There is nobody with this name.');

export const findPerson = (call: Call, isMeant: (person: PersonRecord) => boolean) => {
  const person = listPeople(call.world).find(isMeant);
  if (!person) {
    throw nobody();
  }
  return show(call, person);
};

/** The people of these ids, in their order. Who has deleted their account is left out. */
export const findPeople = ({ world }: Call, ids: Iterable<string>) => {
  const people = new Map(listPeople(world).map(person => [person._id, person]));
  return [...ids].flatMap(id => people.get(id) ?? []);
};
