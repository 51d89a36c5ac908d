/*
 * Runs the deck hook inside an opened screen and checks which post it shows and at which index.
 * The `Deck` component writes the hook's result and the route's setter into a probe object on each
 * render. `openDeck` wraps that probe in helpers which page the deck, change its list or ask for
 * another post, and the tests read the outcome from the probe or from the store.
 */
import { act } from '@testing-library/react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { postPreview } from '@/state/posts/postPreview';
import { go } from '~/test/navigation';
import { openScreen } from '~/test/openScreen';
import { usePreviewPost } from './previewPost';

type Probe = {
  items: readonly string[];
  deck?: ReturnType<typeof usePreviewPost>;
  setParams?: (params: object) => void;
};

const Deck = ({ probe }: { probe: Probe }) => {
  probe.deck = usePreviewPost(probe.items, probe.items[0]);
  probe.setParams = useNavigation().setParams;
  return null;
};

const openDeck = async (items: readonly string[], params?: object) => {
  const probe: Probe = { items };
  const app = await openScreen(<Deck probe={probe} />, { route: 'UserPostPreview', params });
  const { selectState } = postPreview.selectors;
  return {
    ...app,
    getShown: () => [probe.deck?.postId, probe.deck?.position],
    moveTo: (index: number) => act(() => probe.deck?.setPosition(index)),
    open: (postId: string) => act(() => probe.setParams?.({ postId })),
    /** The list changes, and the deck re-renders. */
    setItems: (next: readonly string[]) => {
      // Changing the probe renders nothing by itself; the new route parameter brings the render
      // that reads it.
      probe.items = next;
      act(() => probe.setParams?.({ length: next.length }));
    },
    getEntries: () => Object.values(selectState(app.store.getState()).positions),
  };
};

test('a deck keeps its post while the list around it grows, and forgets it when it closes', async () => {
  const deck = await openDeck(['a', 'b']);
  expect(deck.getShown()).toEqual(['a', 0]);
  deck.moveTo(1);
  deck.setItems(['new', 'a', 'b']);
  expect(deck.getShown()).toEqual(['b', 2]);
  deck.setItems(['new']);
  // The list lacks 'b', so `indexOf` gives -1, which is raised to 0 while the post stays.
  expect(deck.getShown()).toEqual(['b', 0]);
  deck.unmount();
  // A closed deck leaves its key behind with null as the value.
  expect(deck.getEntries()).toEqual([null]);
});

test('it opens on the post that it was asked for, and follows when another is asked for', async () => {
  const deck = await openDeck(['a', 'b', 'c'], { postId: 'b' });
  expect(deck.getShown()).toEqual(['b', 1]);
  // The post comes from the route's parameter, so nothing had to be stored for this screen.
  expect(deck.getEntries()).toEqual([]);
  deck.moveTo(0);
  deck.open('c');
  expect(deck.getShown()).toEqual(['c', 2]);
});

test('a look that is tapped again shows again, though its deck had been paged on', async () => {
  const deck = await openDeck(['a', 'b', 'c']);
  const tap = () => go('UserPostPreview', { postId: 'b' });
  tap();
  deck.moveTo(2);
  deck.setItems(['a', 'b', 'c', 'd']);
  expect(deck.getShown()).toEqual(['c', 2]);
  // The parameter is 'b' before and after this tap, so a change of parameter can't be what brings
  // the deck back from 'c'.
  tap();
  expect(deck.getShown()).toEqual(['b', 1]);
});
