import { useVotes } from '@/hooks/feed/useVotes';

/** What runs for as long as the app does, and draws nothing. */
export function App() {
  useVotes();
  return null;
}
