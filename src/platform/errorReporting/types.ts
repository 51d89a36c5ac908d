export type ReportContext = {
  /** Diagnostic values. Tokens and passwords in them are blanked before a report is sent. */
  extra?: Record<string, unknown>;
};

export type Breadcrumb = { category?: string; message: string; level: 'info' };

type CrashReporterOptions = { dsn: string; environment: string };

/**
 * The crash-reporting service. Without `start` every other call does nothing. The client's code
 * is only loaded by `start`.
 */
export type CrashReporter = {
  start(options: CrashReporterOptions): void;
  captureException(error: unknown, context?: ReportContext): void;
  addBreadcrumb(breadcrumb: Breadcrumb): void;
  setTag(name: string, value: string): void;
  setUser(user: Record<string, unknown>): void;
};
