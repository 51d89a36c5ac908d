import { Config, SENTRY_DSN, SENTRY_ENABLED } from '@/config/build';
import { IS_EMULATOR } from '../device';
import { logger } from '../logger';
import { crashReporter } from './crashReporter';
import type { ReportContext } from './types';

const isReporting = SENTRY_ENABLED && !IS_EMULATOR;

/** An unexpected failure, named after the area of the app in which it happened. */
export class AppError extends Error {
  constructor(message = '', name = 'AppError') {
    super(message);
    this.name = name;
  }
}

/** Runs a step of the reporter. When that itself fails, there is nobody left to tell. */
function quietly(report: () => void): void {
  if (!isReporting) {
    return;
  }
  try {
    report();
  } catch {}
}

/** Starts error reporting, once, before anything else runs. */
export function initSentry(): void {
  quietly(() => {
    const options = { dsn: SENTRY_DSN, environment: Config.CONFIG_NAME };
    crashReporter.start({ ...options, ...furtherOptions() });
  });
}

/** The build may set more of the reporter's options, and these two anew. */
function furtherOptions(): object {
  try {
    return JSON.parse(Config.SENTRY_OPTIONS);
  } catch {
    return {};
  }
}

/** Sends one report. Never throws, whatever becomes of the report. */
export function captureException(error: unknown, context?: ReportContext): void {
  if (error instanceof Error) {
    logger.log(`${error.name}: ${error.message}`);
  }
  quietly(() => crashReporter.captureException(error, context));
}

/**
 * Wraps a function so that what it throws is reported, and nothing returned, instead. A promise
 * that it returns is the caller's own: nobody reports its later failure.
 */
export function captureExceptionFactory<Args extends unknown[], Result>(
  run: (...args: Args) => Result,
): (...args: Args) => Result | undefined {
  return (...args) => {
    try {
      return run(...args);
    } catch (error) {
      captureException(error);
      return undefined;
    }
  };
}

/** Notes something that the reports after it will show. */
export function addSentryInfo(category: string, message: string): void {
  quietly(() => crashReporter.addBreadcrumb({ category, message, level: 'info' }));
}
