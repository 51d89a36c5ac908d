/** A log that a customer can hand to support. Only iOS keeps one. */
export type Logger = {
  /** One line. Never give it a request's body or headers: the log leaves the phone. */
  log(message: string): void;
  /** Logs one line, but only while tracing is on. */
  trace(message: string): void;
  setTraceEnabled(isEnabled: boolean): void;
  /** File URLs; none where no log is kept. */
  getLogFiles(): Promise<readonly string[]>;
  getLogStats(): Promise<{ bytes: number }>;
  /** Opens the share sheet with the log attached. */
  share(): Promise<void>;
};
