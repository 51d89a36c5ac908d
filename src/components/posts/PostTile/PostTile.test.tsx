/*
 * Renders a tile for a post put straight into the store, then checks what it shows, what it tells
 * a screen reader and what a press reports. `open` stores the record under the id `look` and
 * returns the app together with the press mock and `read`, which fetches a pill's text. Some tests
 * go on to change the store while the tile stays mounted, so they also prove that it follows the
 * store.
 */
import { act, fireEvent } from '@testing-library/react-native';
import { productSize } from '@/state/closet/productSize';
import type { Post } from '@/state/entities/records';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { ACCESSIBILITY } from '@/theme/ids';
import { openScreen } from '~/test/openScreen';
import { PostTile } from './PostTile';

const open = async (record: Post, look = {}) => {
  const onPress = jest.fn();
  const app = await openScreen(<PostTile postId="look" onPress={onPress} {...look} />, {
    before: ({ store }) => store.dispatch(post.creators.updateData({ look: record })),
  });
  // Gives null when the element is absent, which is what null in the table below stands for.
  const read = (id: string) => {
    const text = app.queryByTestId(id)?.props.children;
    return text === undefined ? null : text;
  };
  return { ...app, onPress, read };
};

/**
 * `fields` is spread last, so a test can override the defaults.
 */
const photo = (fields: Post): Post => ({ _id: 'look', mediaType: 'image', ...fields });
const video = (fields: Post): Post => ({ _id: 'look', mediaType: 'video', ...fields });

// biome-ignore format: a table
test.each<[Post, string, string | null]>([
  [photo({ recommendedCount: 1, voteResult: 100 }),                     '1 vote',     '100%'],
  [photo({ recommendedCount: 1200, disapprovedCount: 34, voteResult: 0 }), '1.2k votes', '0%'],
  [photo({ recommendedCount: 0, disapprovedCount: 0, voted: 3 }),       '3 votes',    null],
  [photo({}),                                                           '0 votes',    null],
  [video({ views: 999_950, recommendedCount: 2, voteResult: 50 }),      '1000k',      '50%'],
  [video({ views: 0 }),                                                 '0',          null],
])('%j reads "%s" and "%s"', async (record, count, result) => {
  // The rows cover the edges: a result of 0 still reads `0%`, a count of 0 gives way to `voted`,
  // and 999,950 views round up to `1000k`.
  const { read } = await open(record);
  expect(read(ACCESSIBILITY.PostVotesResultNumber)).toBe(count);
  expect(read(ACCESSIBILITY.PostVotesResultPercentage)).toBe(result);
});

test('a screen reader hears whose look it is and of what, as far as that is known', async () => {
  // `ann` and `dress` are only ids here. Neither has a record yet, so the label falls back to the
  // bare `Look`.
  const { store, getByRole } = await open(video({ views: 0, user: 'ann', item: 'dress' }));
  getByRole('button', { name: 'Look' });
  // Both records arrive after the first render, and `act` lets the tile render again before the
  // next query.
  act(() => {
    store.dispatch(user.creators.updateData({ ann: { name: 'Ann', surname: 'Lee' } }));
    store.dispatch(productSize.creators.updateData({ dress: { description: 'Wrap dress' } }));
  });
  getByRole('button', { name: 'Look by Ann Lee, Wrap dress' });
});

test('a tile leaves out what its screen does not want', async () => {
  // Only the percentage goes; the count and the cart button stay.
  const looked = await open(photo({ voted: 3, voteResult: 50 }), { showVoteResult: false });
  expect(looked.read(ACCESSIBILITY.PostVotesResultNumber)).toBe('3 votes');
  expect(looked.read(ACCESSIBILITY.PostVotesResultPercentage)).toBeNull();
  looked.getByTestId(ACCESSIBILITY.PostTagRequestSimilar);

  const hidden = { hideVotes: true, hideDiscover: true, hideRequestSimilar: true };
  const bare = await open(photo({ voted: 3, voteResult: 50 }), hidden);
  expect(bare.read(ACCESSIBILITY.PostVotesResultNumber)).toBeNull();
  expect(bare.queryByTestId(ACCESSIBILITY.PostTagRequestSimilar)).toBeNull();
  expect(bare.queryByTestId('discoverButton')).toBeNull();
});

test('a look opens by a press once its video is ready; a live show gives its id alone', async () => {
  // While the video is being transcoded, the tile shows its processing badge in a disabled frame
  // that has no press handler.
  const { store, onPress, getByTestId, queryByText, getByText } = await open(
    video({ externalMediaStatus: 'transcoding' }),
  );
  const press = () => fireEvent.press(getByTestId(ACCESSIBILITY.PostContainer));
  const change = (record: Post) =>
    act(() => store.dispatch(post.creators.updateData({ look: record })));

  getByText('Processing...');
  press();
  expect(onPress).not.toHaveBeenCalled();

  change({ externalMediaStatus: 'ready' });
  expect(queryByText('Processing...')).toBeNull();
  press();
  expect(onPress).toHaveBeenLastCalledWith('look', 'post');

  // The type alone makes the mounted `PostTile` switch to the live tile.
  change({ type: 'live', title: 'Coats for autumn' });
  // The event climbs from the title to the nearest press handler above it.
  fireEvent.press(getByText('Coats for autumn'));
  expect(onPress).toHaveBeenLastCalledWith('look');
});
