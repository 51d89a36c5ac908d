/*
 * Records a signed-in account's votes on looks and tells the owners of newly voted looks. The
 * answer holds the credit earned and the voted looks as the account now sees them.
 */
import type { VotePolicyAnswer, VotesAnswer, VotesBody } from '@/api/records/posts';
import { type Route, readBody, route, signedIn } from '../../http/route';
import { notify } from '../../world/messages/notifications';
import { showLook } from '../../world/world';

export const voteRoutes: readonly Route[] = [
  route('PUT /api/v1/post/vote', (call): VotesAnswer => {
    const { world } = call;
    const account = signedIn(call);
    const votes = readBody<VotesBody>(call);
    const looks = new Map(world.looks.map(look => [look._id, look]));
    const votedIds = [...(votes.recommended ?? []), ...(votes.disapproved ?? [])];
    // Has to run before `cast`, because it compares with the votes as they stood before this
    // request.
    for (const id of votedIds) {
      // Neither a changed mind nor the same vote sent again is news.
      if ((world.votes.of(account).get(id) ?? 'skipped') === 'skipped') {
        const userId = account.user._id;
        notify(world, looks.get(id)?.user?._id, { type: 'gaveVote', userId, postIds: [id] });
      }
    }
    const creditAdded = world.votes.cast(account, looks, votes);
    return {
      creditAdded,
      posts: votedIds.flatMap(id => {
        // An id that matches no look is left out of the answer.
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
