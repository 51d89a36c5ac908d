import { aPost } from '~/service/builders/aPost';
import { eventually, startApp } from '~/test/startApp';
import { video } from '../feed/video';
import { post } from './post';
import { review } from './review';
import { JUMP_FORWARD, videoAnimation2 } from './videoAnimation2';

test('a review plays from post to post', async () => {
  const { store, service } = await startApp();
  const { selectIsUnfetched, selectPosts, selectNextPost } = review.selectors;
  const posts = ['a', 'b', 'c'].map(_id => aPost({ _id }));
  service.answer('GET /api/advice/reviews/:id/v1', { data: { posts, title: 'My box' } });
  expect(selectIsUnfetched(store.getState(), 'r')).toBe(true);
  expect(selectPosts(store.getState(), 'r')).toEqual([]);

  store.dispatch(review.creators.fetch({ data: { reviewId: 'r' } }));
  await eventually(() => expect(selectPosts(store.getState(), 'r')).toEqual(['a', 'b', 'c']));
  const next = ['a', 'c', 'elsewhere'].map(id => selectNextPost(store.getState(), 'r', id));
  expect(next).toEqual(['b', null, 'a']);
  expect(post.selectors.selectUser(store.getState(), 'a')).toBe('author-of-a');
});

test('a jump shows until its own video has moved on', async () => {
  const { store } = await startApp();
  const read = () => videoAnimation2.selectors.selectJumped(store.getState(), 'a');
  const report = (progressKey: string) =>
    store.dispatch(
      video.creators.setProgress({
        progressKey,
        currentTime: 1,
        seekableDuration: 9,
        viewTimestamp: 1,
      }),
    );
  store.dispatch(videoAnimation2.creators.setJumped({ id: 'a', action: JUMP_FORWARD }));
  report('b');
  expect(read()).toBe(JUMP_FORWARD);
  report('a');
  expect(read()).toBeNull();
});
