/** What is known of a link, under Branch's own names; most links carry more. */
export type LinkParams = Readonly<Record<string, unknown>>;

/** One link that was opened, or, without anything, a start of the app without a link. */
export type LinkEvent = { params?: LinkParams; uri?: string; error?: string };

export type Links = {
  /**
   * Reports the link that started the app, once a run, and each later one. Returns the unsubscribe
   * function.
   */
  subscribe(onLink: (event: LinkEvent) => void): () => void;
  /** Hands a link that came another way, such as with a push notification, to all who subscribed. */
  open(url: string): void;
};
