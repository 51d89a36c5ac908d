import { AppError, captureException } from '@/platform/errorReporting/report';

/** Reports which step of a video's way failed, in which area, and how. */
export const reportFailure = (step: string, area: string, error: unknown, extra?: object) => {
  const { code, message = String(error) }: { code?: unknown; message?: unknown } = Object(error);
  captureException(new AppError(step, area), {
    extra: { errorCode: code, errorMessage: message, ...extra },
  });
};
