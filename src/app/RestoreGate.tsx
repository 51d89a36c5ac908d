import { type ReactNode, useEffect, useState } from 'react';
import { captureException } from '@/platform/errorReporting/report';
import { prepareFonts } from './prepareFonts';
import { store } from './store';

/** A restore that takes longer than this many milliseconds is reported. */
const TOO_LONG = 2000;

let isRestored = false;
let isReady = false;
const restored = store.restored.then(() => {
  isRestored = true;
});
/** Starts at module load, so that the first render need not wait for it. */
const ready = restored.then(prepareFonts).then(() => {
  isReady = true;
});

/** Renders nothing until the persisted state is restored. */
export function RestoreGate({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(isReady);
  useEffect(() => {
    setTimeout(() => {
      if (!isRestored) {
        captureException('persistor not bootstraped at 2s', { extra: { state: { isRestored } } });
      }
    }, TOO_LONG);
    void ready.then(() => setIsOpen(true));
  }, []);
  return isOpen ? children : null;
}
