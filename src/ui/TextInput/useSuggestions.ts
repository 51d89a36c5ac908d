import { useRef, useState } from 'react';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { places } from '@/platform/places';
import type { PlaceDetails, Suggestion } from '@/platform/places/types';

const MIN_LENGTH = 2;
const PAUSE = 200;

/**
 * Address suggestions for what is being typed, debounced. Only the newest request counts; if it
 * fails, the customer types the address out.
 */
export function useSuggestions() {
  const [suggestions, setSuggestions] = useState<readonly Suggestion[]>([]);
  const question = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const stop = () => {
    question.current += 1;
    clearTimeout(timer.current);
  };
  useUnmountEffect(stop);

  const close = () => {
    stop();
    setSuggestions([]);
  };

  return {
    suggestions,
    close,
    ask(text: string) {
      if (text.length < MIN_LENGTH) {
        close();
        return;
      }
      stop();
      const own = question.current;
      const show = (found: readonly Suggestion[]) => {
        if (question.current === own) {
          setSuggestions(found);
        }
      };
      timer.current = setTimeout(() => {
        places.suggest(text).then(show, () => show([]));
      }, PAUSE);
    },
    /** The place's details, or nothing after a failure or when the customer typed on meanwhile. */
    async pick(suggestion: Suggestion): Promise<PlaceDetails | undefined> {
      close();
      const own = question.current;
      const details = await places.fetchDetails(suggestion).catch(() => undefined);
      return question.current === own ? details : undefined;
    },
  };
}
