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
  /** Delivers a link that came another way, such as with a notification, to the subscribers. */
  open(url: string): void;
  /** What is known of the link that last opened the app. */
  getLatestParams(): Promise<LinkParams>;
  /** The app has dealt with a link of its own scheme. */
  forgetOwnLink(): void;
  /** Takes a link of the app's own scheme where the phone won't bring it back. */
  openInApp(url: string): boolean;
};
