/** What is known of a link, under the link-routing service's own names; most links carry more. */
export type LinkParams = Readonly<Record<string, unknown>>;

/** One link that was opened, or, without anything, a start of the app without a link. */
export type LinkEvent = { params?: LinkParams; uri?: string; error?: string };

export type Links = {
  /**
   * Tells of the link that started the app, once in its run, and of each that comes later. Returns
   * what ends it.
   */
  subscribe(onLink: (event: LinkEvent) => void): () => void;
  /** The app has dealt with a link of its own scheme. */
  forgetOwnLink(): void;
  /** Takes a link of the app's own scheme where the phone won't bring it back. */
  openInApp(url: string): boolean;
};
