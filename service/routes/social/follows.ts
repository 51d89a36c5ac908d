import type { Page } from '@/api/records/common';
import type {
  FollowAnswer,
  FollowRequestRecord,
  PhoneBookAnswer,
  PhoneContact,
  UserRecord,
} from '@/api/records/social';
import type { PersonRecord } from '../../builders/aPerson';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import {
  acceptRequest,
  findRecord,
  follow,
  getIsFollowing,
  unfollow,
} from '../../world/social/follows';
import { listPeople } from '../../world/world';
import { findPeople, findPerson, nobody, show } from './findPerson';

const PAGE_SIZE = 20;

const changeFollow = (call: Call<{ id: string }>, change: typeof follow): FollowAnswer => {
  const account = signedIn(call);
  const person = findRecord(call.world, call.values.id);
  if (!person) {
    throw nobody();
  }
  if (person._id === account.user._id) {
    throw new Refusal(400, 'FLW001', 'You can’t follow yourself.');
  }
  change(call.world, account, person);
  return { user: findPerson(call, ({ _id }) => _id === person._id) };
};

const fullNameOf = ({ name, surname }: PersonRecord) => `${name ?? ''} ${surname ?? ''}`.trim();

const getIsSought = (call: Call, person: PersonRecord) =>
  `${fullNameOf(person)} ${person.username}`
    .toLowerCase()
    .includes(readQuery(call, 'query').trim().toLowerCase());

/**
 * The page after `last` of the items that belong to a list. That item may have left the list since:
 * the customer answers requests, and follows back, between two pages.
 */
const pageOf = <Item extends { _id: string }>(
  call: Call,
  all: readonly Item[],
  belongs: (item: Item) => boolean,
): Page<Item> => {
  const limit = Number(readQuery(call, 'limit')) || PAGE_SIZE;
  const start = all.findIndex(({ _id }) => _id === readQuery(call, 'last')) + 1;
  const rest = all.slice(start).filter(belongs);
  return { data: rest.slice(0, limit), isLast: rest.length <= limit };
};

/** The last ten digits: phone books hold a number with and without its country. */
const digitsOf = (phoneNumber?: string | null) => phoneNumber?.replace(/\D/g, '').slice(-10);

/** Customers are known by e-mail or number; those who have neither, by their full name. */
const findContact = ({ world }: Call, { email, phoneNumber, fullName }: PhoneContact) => {
  const digits = digitsOf(phoneNumber);
  const account =
    (email && world.accounts.find(email)) ||
    world.accounts.all.find(({ user }) => digits && digitsOf(user.phoneNumber) === digits);
  return account
    ? account.user._id
    : [...world.people, ...world.social.crowd].find(person => fullNameOf(person) === fullName)?._id;
};

export const followRoutes: readonly Route[] = [
  route('POST /api/v1/follow/:id', call => changeFollow(call, follow)),
  route('DELETE /api/v1/follow/:id', call => changeFollow(call, unfollow)),

  route('GET /api/v1/follow/availableToAdd', (call): Page<UserRecord> => {
    const { world } = call;
    const account = signedIn(call);
    const { data, isLast } = pageOf(
      call,
      findPeople(call, world.social.followersOf(account.user._id)).reverse(),
      person => !getIsFollowing(world, account, person._id) && getIsSought(call, person),
    );
    return { data: data.map(person => show(call, person)), isLast };
  }),

  route('GET /api/v1/follow', (call): Page<FollowRequestRecord> => {
    const { user } = signedIn(call);
    const people = listPeople(call.world);
    const received = call.world.social.requests.flatMap(({ _id, fromId, toId, status }) => {
      const from = toId === user._id && people.find(person => person._id === fromId);
      return from ? [{ _id, status, from }] : [];
    });
    const { data, isLast } = pageOf(
      call,
      received,
      ({ status, from }) => status === readQuery(call, 'status') && getIsSought(call, from),
    );
    return { data: data.map(request => ({ ...request, from: show(call, request.from) })), isLast };
  }),

  route('PUT /api/v1/follow/:request/update', call => {
    const { user } = signedIn(call);
    const { status } = readBody<{ status: string }>(call);
    const request = call.world.social.requests.find(
      ({ _id, toId }) => _id === call.values.request && toId === user._id,
    );
    if (!request) {
      throw new Refusal(404, 'FLW404', 'This request was taken back.');
    }
    if (request.status === 'pending' && status === 'accept') {
      acceptRequest(call.world, request);
    } else if (request.status === 'pending' && status === 'reject') {
      request.status = 'reject';
    } else if (request.status !== status) {
      throw new Refusal(400, 'FLW002', 'This request can’t be answered so.');
    }
    return {};
  }),

  route('POST /api/v1/follow/basedOnPhoneBook', (call): PhoneBookAnswer => {
    const { user } = signedIn(call);
    const contacts = readBody<{ data: PhoneContact[] }>(call).data ?? [];
    const ids = contacts.map(contact => findContact(call, contact));
    const others = new Set(ids.flatMap(id => (id && id !== user._id ? [id] : [])));
    return {
      data: {
        availableToFollow: findPeople(call, others).map(person => show(call, person)),
        notOnPlatform: contacts.filter((_, index) => !ids[index]),
      },
    };
  }),
];
