import { act } from '@testing-library/react-native';
import { postPreview } from '@/state/posts/postPreview';
import { openScreen } from '../../../test/openScreen';
import { useNavigation } from '../navigation';
import { usePreviewPost } from './previewPost';

const openDeck = async (list: readonly string[], { params = {}, firstId = list[0] } = {}) => {
  let deck = {} as ReturnType<typeof usePreviewPost>;
  let setParams: (params: object) => void = () => {};
  let items = list;
  const Deck = () => {
    deck = usePreviewPost(items, firstId);
    setParams = useNavigation().setParams;
    return null;
  };
  const app = await openScreen(<Deck />, { route: 'UserPostPreview', params });
  return {
    ...app,
    getShown: () => [deck.postId, deck.position],
    moveTo: (index: number) => act(() => deck.setPosition(index)),
    open: (postId: string) => act(() => setParams({ postId })),
    /** The list changes, and the deck draws again. */
    grow: (next: readonly string[]) => {
      items = next;
      act(() => setParams({ grown: next.length }));
    },
    getEntries: () =>
      Object.values(postPreview.selectors.selectState(app.store.getState()).positions),
  };
};

test('a deck keeps its post while the list around it grows, and forgets it when it closes', async () => {
  const deck = await openDeck(['a', 'b']);
  expect(deck.getShown()).toEqual(['a', 0]);
  deck.moveTo(1);
  deck.grow(['new', 'a', 'b']);
  expect(deck.getShown()).toEqual(['b', 2]);
  deck.grow(['new']);
  expect(deck.getShown()).toEqual(['b', 0]);
  deck.unmount();
  expect(deck.getEntries()).toEqual([null]);
});

test('it opens on the post that it was asked for, and follows when another is asked for', async () => {
  const deck = await openDeck(['a', 'b', 'c'], { params: { postId: 'b' } });
  expect(deck.getShown()).toEqual(['b', 1]);
  expect(deck.getEntries()).toEqual([]);
  deck.moveTo(0);
  deck.open('c');
  expect(deck.getShown()).toEqual(['c', 2]);
});
