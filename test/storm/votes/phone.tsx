import { NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { login } from '@/api/endpoints/account';
import { useFetchVotePolicy } from '@/app/services/accountData';
import { useAppOpened } from '@/app/services/useAppOpened';
import { useAuth } from '@/hooks/account/session/useAuth';
import { useLogout } from '@/hooks/account/session/useLogout';
import { useOnVote } from '@/hooks/feed/useOnVote';
import type { startApp } from '../../startApp';

type App = Awaited<ReturnType<typeof startApp>>;

/** What the customer can do with the app. */
type Hand = {
  vote: ReturnType<typeof useOnVote>;
  /** Ends once the page is drawn: nobody leaves one that they have not seen. */
  showPage: (position: number) => Promise<void>;
  signIn: (email: string, password: string) => Promise<void>;
  signOut: () => void;
};

type Props = { looks: readonly string[]; onDraw: (hand: Hand) => void };

type Page = { position: number; onShown?: () => void };

/** What the app runs while the Feed shows, with a deck of these looks in place of the Feed's. */
const Phone = ({ looks, onDraw }: Props) => {
  useAppOpened();
  useFetchVotePolicy();
  const [{ position, onShown }, setPage] = useState<Page>({ position: 0 });
  const vote = useOnVote({ access: 'public', postId: looks[position], position });
  const signIn = useAuth({ type: 'login' });
  const signOut = useLogout();
  onDraw({
    vote,
    signOut,
    showPage: to => new Promise(resolve => setPage({ position: to, onShown: resolve })),
    signIn: (client_id, client_secret) =>
      signIn({ request: login, values: { client_id, client_secret } }),
  });
  useEffect(() => onShown?.(), [onShown]);
  return null;
};

const FEED = { key: 'Feed-1', name: 'Feed', params: {} };

export const openPhone = (wrapper: App['wrapper'], looks: readonly string[]) => {
  const phone = { hand: {} as Hand };
  const { unmount } = render(
    <NavigationRouteContext value={FEED}>
      <Phone looks={looks} onDraw={hand => Object.assign(phone, { hand })} />
    </NavigationRouteContext>,
    { wrapper },
  );
  return Object.assign(phone, { close: unmount });
};
