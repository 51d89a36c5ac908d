import type { NetworkInfo, NetworkRecord } from './types';

type Connection = EventTarget & { type?: string; effectiveType?: string };

const getConnection = () => (navigator as Navigator & { connection?: Connection }).connection;

const read = (): NetworkRecord => {
  const { onLine } = navigator;
  const connection = getConnection();
  return {
    // Only browsers on phones tell what they are connected by.
    type: onLine ? (connection?.type ?? 'wifi') : 'none',
    isConnected: onLine,
    isInternetReachable: onLine,
    details: { cellularGeneration: connection?.effectiveType },
  };
};

export const networkInfo: NetworkInfo = {
  subscribe(onChange) {
    const tell = () => onChange(read());
    const connection = getConnection();
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    connection?.addEventListener('change', tell);
    tell();
    return () => {
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
      connection?.removeEventListener('change', tell);
    };
  },
};
