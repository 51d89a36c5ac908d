import { NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { login } from '@/api/endpoints/auth';
import { useFetchVotePolicy } from '@/app/services/accountData';
import { useAppOpened } from '@/app/services/useAppOpened';
import { useOnVote } from '@/hooks/feed/useOnVote';
import { useSendGuestVotes } from '@/hooks/feed/useSendGuestVotes';
import { useVotes } from '@/hooks/feed/useVotes';
import { useAuth } from '@/hooks/session/useAuth';
import { useLogout } from '@/hooks/session/useLogout';
import type { startApp } from '../startApp';

type App = Awaited<ReturnType<typeof startApp>>;

type Hand = {
  vote: ReturnType<typeof useOnVote>;
  /** Ends once the page is drawn: nobody leaves one that they have not seen. */
  showPage: (position: number) => Promise<void>;
  signIn: (email: string, password: string) => Promise<void>;
  signOut: () => void;
};

const FEED = { key: 'Feed-1', name: 'Feed', params: {} };

/** What the app runs while the Feed shows, and a deck with these looks in place of the Feed's. */
export const openPhone = (wrapper: App['wrapper'], looks: readonly string[]) => {
  const hand = {} as Hand;
  let isShown = () => {};

  function Phone() {
    useVotes();
    useAppOpened();
    useFetchVotePolicy();
    useSendGuestVotes();
    const [position, setPosition] = useState(0);
    const signIn = useAuth({ type: 'login' });
    hand.vote = useOnVote({ access: 'public', postId: looks[position], position });
    useEffect(() => isShown(), [position]);
    hand.showPage = to =>
      new Promise(resolve => {
        isShown = resolve;
        setPosition(to);
      });
    hand.signIn = (client_id, client_secret) =>
      signIn({ request: login, values: { client_id, client_secret } });
    hand.signOut = useLogout();
    return null;
  }

  const { unmount } = render(
    <NavigationRouteContext value={FEED}>
      <Phone />
    </NavigationRouteContext>,
    { wrapper },
  );
  return { hand, close: unmount };
};
