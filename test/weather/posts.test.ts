import { post } from '@/state/posts/post';
import { deletePost, updateAdviceViews } from '@/state/posts/requests';
import { user } from '@/state/social/user';
import { userPosts } from '@/state/social/userPosts';
import { aPerson } from '../../service/builders/aPerson';
import { aPost } from '../../service/builders/aPost';
import { type Row, testInAllWeathers } from './weather';

const OWN = {
  prepare: ({ service: { world } }) => {
    const me = aPerson({ _id: 'me' });
    world.looks.push(aPost({ _id: 'a', user: me }), aPost({ _id: 'b', user: me }));
  },
  act: () => {
    const target = { postId: 'a', userId: 'me' };
    return [deletePost.creators.fetch({ data: target }, target)];
  },
  route: 'DELETE /api/v1/post/:id',
  seen: state => userPosts.selectors.selectItems(state, 'me'),
  held: ({ service: { world } }) =>
    world.looks.filter(({ user: author }) => author?._id === 'me').map(({ _id }) => _id),
  expected: ['b'],
} satisfies Partial<Row>;

const READ_LOOKS = userPosts.creators.fetch({ data: { userId: 'me' } });
const READ_PROFILE = user.creators.fetch({ data: 'me' });

testInAllWeathers([
  {
    ...OWN,
    name: 'a look is deleted',
    read: [READ_LOOKS],
    readRoute: 'GET /api/user-content/mixed/v2',
  },
  {
    ...OWN,
    name: 'a look that the profile shows is deleted',
    read: [READ_PROFILE],
    readRoute: 'GET /api/customer/user-profile/profile/:id/v1',
  },
  {
    name: 'a look is watched',
    prepare: ({ service }) => void service.world.looks.push(aPost({ _id: 'a', views: 7 })),
    act: () => [
      updateAdviceViews.creators.fetch({
        data: [{ id: 'a', progress: 50, progressInSec: 5, viewTimestamp: 1, sources: [] }],
      }),
    ],
    route: 'POST /api/advice/views/v2',
    read: [post.creators.fetch({ data: 'a' })],
    readRoute: 'GET /api/v2/post/:id',
    held: ({ service }) => service.world.looks.find(({ _id }) => _id === 'a')?.views,
    expected: 8,
  },
]);
