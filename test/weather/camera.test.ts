/*
 * Checks publishing from the camera in all weathers: a review of two clips that is then deleted,
 * and a single photo. Both rows share `profile`, which sets the number of posts that the app lists
 * for the customer beside the number that the service has.
 */
import { createReview } from '@/state/camera/createReview';
import { sharePost } from '@/state/camera/sharePost';
import { deleteAdvicePost } from '@/state/posts/requests';
import { userPosts } from '@/state/social/userPosts';
import { aPerson } from '../../service/builders/aPerson';
import { aPost } from '../../service/builders/aPost';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

jest.mock('expo-file-system', () => ({
  File: jest.fn(() => ({ bytes: async () => Buffer.from('a picture') })),
}));

const FETCH_OWN = userPosts.creators.fetch({ data: { userId: 'me' } });
const CLIPS = ['clip1', 'clip2'];

/**
 * Goes through `looks` alone, so drafts do not count. A look without a user is passed over.
 */
const findOwn = ({ service }: WeatherApp) =>
  service.world.looks.filter(({ user }) => user?._id === 'me');

const profile: Pick<Row, 'prepare' | 'read' | 'readRoute' | 'seen' | 'held'> = {
  // The review names these two drafts by their ids. The photo row gets them as well and still
  // expects 1.
  prepare: ({ service: { world } }) => {
    const user = aPerson({ _id: 'me' });
    world.drafts.push(...CLIPS.map(_id => aPost({ _id, user })));
  },
  read: [FETCH_OWN],
  readRoute: 'GET /api/user-content/mixed/v2',
  seen: state => userPosts.selectors.selectItems(state, 'me').length,
  held: app => findOwn(app).length,
};

testInAllWeathers([
  {
    ...profile,
    name: 'a review is published, and called off',
    // `seen` counts what userPosts holds, so that list is asked for along with the change.
    act: () => [createReview.creators.fetch({ data: { posts: CLIPS } }), FETCH_OWN],
    route: 'POST /api/advice/reviews/v1',
    // One request names both clips, so the count goes from 2 to 0.
    next: () => [deleteAdvicePost.creators.fetch({ data: CLIPS }), FETCH_OWN],
    expected: 2,
    expectedNext: 0,
  },
  {
    ...profile,
    name: 'a photo is posted',
    act: () => [
      sharePost.creators.fetch({
        data: {
          photo: { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' },
          items: [{ item: 'dress', x: 50, y: 50 }],
        },
      }),
    ],
    route: 'POST /api/v2/post',
    expected: 1,
  },
]);
