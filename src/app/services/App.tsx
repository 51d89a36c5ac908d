import { useVotes } from '@/hooks/feed/useVotes';
import { afterFirstLook } from '@/hooks/firstLook';

const Services = afterFirstLook(() => import('./Services'));

/** What runs for as long as the app does, and draws nothing. All but the votes can wait a moment. */
export function App() {
  useVotes();
  return <Services />;
}
