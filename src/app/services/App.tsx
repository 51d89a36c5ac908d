import { type ComponentType, useEffect, useState } from 'react';
import { useVotes } from '@/hooks/feed/useVotes';
import { useAppSelector } from '@/hooks/store';
import { feed } from '@/state/feed/feed';

/** Milliseconds that the first look has the phone to itself, and the most that it may take. */
const FIRST_LOOK = 1000;
const LONGEST_WAIT = 4000;

/** What runs for as long as the app does, and draws nothing. All but the votes can wait a moment. */
export function App() {
  useVotes();
  const isFeedWaiting = useAppSelector(feed.selectors.selectIsUnfetched);
  const [Services, setServices] = useState<ComponentType>();
  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (Services) {
      return;
    }
    let isWanted = true;
    const load = async () => {
      try {
        const module = await import('./Services');
        if (isWanted) {
          setServices(() => module.Services);
        }
      } catch {
        // A browser without a connection can't load the rest.
        if (isWanted) {
          setAttempt(before => before + 1);
        }
      }
    };
    const timer = setTimeout(load, isFeedWaiting || attempt > 0 ? LONGEST_WAIT : FIRST_LOOK);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [Services, isFeedWaiting, attempt]);

  return Services ? <Services /> : null;
}
