import { type ReactNode, useEffect, useState } from 'react';
import { captureException } from '@/platform/errorReporting/report';
import { prepareFonts } from './prepareFonts';
import { store } from './store';

/** After this many milliseconds somebody should know how long it takes. */
const TOO_LONG = 2000;

/** Draws nothing until the store holds again what the phone kept. */
export function RestoreGate({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(false);
  useEffect(() => {
    let isRestored = false;
    setTimeout(() => {
      if (!isRestored) {
        captureException('persistor not bootstraped at 2s', { extra: { state: { isRestored } } });
      }
    }, TOO_LONG);
    const open = async () => {
      await store.restored;
      isRestored = true;
      await prepareFonts();
      setIsOpen(true);
    };
    void open();
  }, []);
  return isOpen ? children : null;
}
