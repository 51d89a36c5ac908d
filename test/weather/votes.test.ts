import { auth } from '@/state/account/auth';
import { vote } from '@/state/feed/vote';
import type { SwipeDirection } from '@/state/feed/votes';
import { post } from '@/state/posts/post';
import { aPost } from '../../service/builders/aPost';
import { testInAllWeathers } from './weather';

const cast = (direction: SwipeDirection) => () => [
  vote.creators.vote({ id: 'a', direction, interaction: 'tap', access: 'public', feedPosition: 0 }),
];

testInAllWeathers([
  {
    name: 'a look is voted on, and voted on again',
    customer: { totalCredits: 3 },
    prepare: ({ service }) => void service.world.looks.push(aPost({ _id: 'a' })),
    act: cast('right'),
    route: 'PUT /api/v1/post/vote',
    next: cast('left'),
    read: [post.creators.fetch({ data: 'a' }), auth.creators.fetch()],
    readRoute: 'GET /api/v2/post/:id',
    seen: state => [
      post.selectors.selectItem(state, 'a')?.myVote,
      auth.selectors.selectTotalCredits(state),
    ],
    held: ({ service: { world } }) => {
      const me = world.accounts.find('me@shop.test');
      return [me && world.votes.of(me).get('a'), String(me?.user.totalCredits)];
    },
    expected: ['recommended', '3.05'],
    expectedNext: ['disapproved', '3.05'],
    // It goes out with the next vote.
    kept: ['recommended', '3.00'],
  },
]);
