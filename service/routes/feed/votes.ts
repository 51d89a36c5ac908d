import type { VotePolicyAnswer, VotesAnswer, VotesBody } from '@/api/records/vote';
import { type Route, readBody, route, signedIn } from '../../http/route';
import { showLook } from '../../world/world';

export const voteRoutes: readonly Route[] = [
  route('PUT /api/v1/post/vote', (call): VotesAnswer => {
    const { world } = call;
    const account = signedIn(call);
    const votes = readBody<VotesBody>(call);
    const looks = new Map(world.looks.map(look => [look._id, look]));
    const creditAdded = world.votes.cast(account, looks, votes);
    const votedIds = [...(votes.recommended ?? []), ...(votes.disapproved ?? [])];
    return {
      creditAdded,
      posts: votedIds.flatMap(id => {
        const look = looks.get(id);
        return look ? [showLook(world, account, look)] : [];
      }),
    };
  }),

  route(
    'GET /api/v1/post/vote-policy',
    ({ world }): VotePolicyAnswer => ({ data: world.votes.policy }),
  ),
];
