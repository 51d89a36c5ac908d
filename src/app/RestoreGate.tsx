import { type ReactNode, useEffect, useState } from 'react';
import { captureException } from '@/platform/errorReporting/report';
import { prepareFonts } from './prepareFonts';
import { store } from './store';

/** After this many milliseconds somebody should know how long it takes. */
const TOO_LONG = 2000;

let isRestored = false;
let isReady = false;
const restored = store.restored.then(() => {
  isRestored = true;
});
/** Begins while the rest of the code still loads, so that the first drawing need not wait. */
const ready = restored.then(prepareFonts).then(() => {
  isReady = true;
});

/** Draws nothing until the store holds again what the phone kept. */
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
