import type { Page } from '@/api/records/common';
import type { UserRecord } from '@/api/records/social';
import type { LookRecord } from '../../builders/aPost';
import { hashOf } from '../../builders/ids';
import { type Call, type Route, readQuery, route } from '../../http/route';
import type { World } from '../../world/world';
import { pageAfterLast } from '../paging';
import { findPeople, show } from '../social/findPerson';

/** Customers by their real votes, then made-up people, up to the number of votes that the look has. */
const listVoterIds = (world: World, look: LookRecord, type: string) => {
  const { recommendedCount = 0, disapprovedCount = 0, votedUsersSamples } = look;
  const customers = world.accounts.all
    .filter(account => world.votes.of(account).get(look._id) === type)
    .map(({ user }) => user._id);

  const isKeeping = type === 'recommended';
  const offset = Number.parseInt(hashOf(look._id), 36);
  const samples = (votedUsersSamples ?? []).flatMap(({ _id }) => _id ?? []);
  const strangers = [...world.people, ...world.social.crowd]
    .filter(({ _id }, place) => {
      const keeps = samples.includes(_id) || (place + offset) % 4 !== 0;
      return _id !== look.user?._id && keeps === isKeeping;
    })
    .map(({ _id }) => _id);
  const counted = (isKeeping ? recommendedCount : disapprovedCount) ?? 0;
  return [...customers, ...strangers].slice(0, counted);
};

const findVoters = (call: Call, postIds: readonly string[]): Page<UserRecord> => {
  const ids = call.world.looks
    .filter(({ _id }) => postIds.includes(_id))
    .flatMap(look => listVoterIds(call.world, look, readQuery(call, 'type')));
  const { data, isLast } = pageAfterLast(call, findPeople(call, new Set(ids)));
  return { data: data.map(person => show(call, person)), isLast };
};

export const voterRoutes: readonly Route[] = [
  route('GET /api/v1/post/:id/users', call => findVoters(call, [call.values.id])),
  route('GET /api/v1/post/users', call => findVoters(call, [call.query.postIds ?? []].flat())),
];
