/** What a tapped notification carries. Only the type "deeplink" has something to open. */
export type TapParams = { type?: unknown; url?: unknown };

export type Push = {
  Badge: {
    /** The number on the app's icon. Not every launcher shows it. */
    setBadge(count: number): void;
  };
  Token: {
    /** Rejects where the device can't get push notifications. */
    getToken(): Promise<string>;
  };
  /** Starts the service that sends push notifications and shows in-app messages. */
  start(): void;
  /** Tells that service where to send them. */
  subscribe(token: string): void;
  unsubscribe(): Promise<void>;
  /** The notification whose tap started the app. It is told once. */
  takeLaunchParams(): Promise<TapParams | null>;
  /** Tells of each later tap. Returns the function that ends this. */
  addTapListener(onTap: (params: TapParams) => void): () => void;
};
