export type EventProperties = Record<string, unknown>;

/**
 * The analytics service. Without `start` every other call does nothing and completes at once. The
 * client's code is only loaded by `start`.
 */
export type AnalyticsClient = {
  start(writeKey: string): void;
  track(event: string, properties?: EventProperties): void;
  /** With the empty id: a guest. */
  identify(userId: string, traits: EventProperties): Promise<void>;
  screen(name: string): void;
  /** Flushes the queued events. */
  flush(): Promise<void>;
  /** Forgets the identity, the anonymous one too. */
  reset(): Promise<void>;
  getAnonymousId(): Promise<string | undefined>;
};
