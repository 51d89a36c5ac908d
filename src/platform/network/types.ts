/** What the device knows of its network. A field is unset until it does. */
export type NetworkRecord = {
  /** "wifi", "cellular" and so on. */
  type?: string;
  isConnected?: boolean | null;
  /**
   * On phones Google's answer, which some networks block. Whether our own service can be reached is
   * in the `network` slice.
   */
  isInternetReachable?: boolean | null;
  details?: { cellularGeneration?: string | null } | null;
};

export type NetworkInfo = {
  /** Reports the current status and each change. Returns the unsubscribe function. */
  subscribe(onChange: (record: NetworkRecord) => void): () => void;
};
