import type { ComponentType } from 'react';

export type ScannedCard = { number?: string; expMonth?: number; expYear?: number };

export type ScanOutcome =
  | { kind: 'scanned'; card: ScannedCard }
  | { kind: 'cancelled' }
  | { kind: 'failed'; error: unknown };

export type ScannerProps = { onEnd: (outcome: ScanOutcome) => void };

export type CardScanner = {
  isSupported(): boolean;
  /** Covers the screen until it ends. It needs the camera's permission. */
  Scanner: ComponentType<ScannerProps>;
};
