import { afterFirstLook } from '@/hooks/core/firstLook';
import { useVotes } from '@/hooks/feed/useVotes';

const Services = afterFirstLook(() => import('./Services'));

/** What runs for as long as the app does, and draws nothing. All but the votes can wait a moment. */
export function App() {
  useVotes();
  return <Services />;
}
