/** What the device knows of its network. A field is unset until it does. */
export type NetworkRecord = {
  /** "wifi", "cellular" and so on. */
  type?: string;
  isConnected?: boolean | null;
  isInternetReachable?: boolean | null;
  details?: { cellularGeneration?: string | null } | null;
};

export type NetworkInfo = {
  /** Reports the current status and each change. Returns the unsubscribe function. */
  subscribe(onChange: (record: NetworkRecord) => void): () => void;
};
