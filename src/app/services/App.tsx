import { afterFirstLook } from '@/hooks/core/firstLook';
import { useVotes } from '@/hooks/feed/useVotes';

const Services = afterFirstLook(() => import('./Services'));

/** The app-wide background services. All but the votes start after the first look. */
export function App() {
  useVotes();
  return <Services />;
}
