import { t } from '@/i18n/t';

export const CONNECTION_ERRORS: readonly unknown[] = ['CONNECTION_ERROR', 'NETWORK_ERROR'];
export const SERVER_ERRORS: readonly unknown[] = ['SERVER_ERROR', 'TIMEOUT_ERROR'];
export const NETWORK_ERRORS: readonly unknown[] = [...SERVER_ERRORS, ...CONNECTION_ERRORS];
export const CANCEL_ERROR = 'CANCEL_ERROR';
export const UNKNOWN_ERROR = 'UNKNOWN_ERROR';

const JWT_EXPIRED_ERROR = 'AUTH450';
const JWT_EXPIRED_OPTIONAL_ERROR = 'AUTH004';
export const EXPIRED_TOKEN_ERRORS: readonly unknown[] = [
  JWT_EXPIRED_ERROR,
  JWT_EXPIRED_OPTIONAL_ERROR,
];
/** @public */
export const ITEM_ALREADY_REMOVED_ERROR = 'RI003';

/** What the server says when it refuses: a short code for the app, a text for the customer. */
export type ServerError = { code?: string; message?: string };

export type ApiResponse<Data> = {
  ok: boolean;
  problem?: string | null;
  status?: number;
  data?: Data;
  headers?: Record<string, unknown>;
  /** The request as it was sent. */
  config?: {
    method?: string;
    url?: string;
    headers?: Record<string, unknown>;
    data?: unknown;
    isRead?: boolean;
  };
  originalError?: unknown;
  /** An earlier try had no answer, and may have worked: this one tells only what it added itself. */
  isRepeated?: boolean;
};

/** A success without a body, or with one that is not JSON, counts as failed everywhere. */
export const getIsResponseOk = <Data>(
  response: ApiResponse<Data> | undefined,
): response is ApiResponse<Data> & { data: Data } =>
  !!response?.ok &&
  !response.originalError &&
  typeof response.data !== 'string' &&
  response.data !== undefined &&
  response.data !== null;

export const getIsNetworkError = ({ problem }: Pick<ApiResponse<unknown>, 'problem'>) =>
  NETWORK_ERRORS.includes(problem);

/** Nothing has come back, not even from a server in trouble. */
export const getIsUnanswered = ({ problem }: Pick<ApiResponse<unknown>, 'problem'>) =>
  getIsNetworkError({ problem }) && problem !== 'SERVER_ERROR';

/** The server has said no, so nothing was carried out. */
export const getIsRefused = ({ problem }: Pick<ApiResponse<unknown>, 'problem'>) =>
  problem === 'CLIENT_ERROR';

/**
 * The error of a failed request: the server's error body, or the kind of problem. Never undefined:
 * a screen would take that for a pending request.
 */
export const getFailure = (response: ApiResponse<unknown> | undefined): unknown =>
  response?.data || response?.problem || UNKNOWN_ERROR;

const readText = (data: unknown, field: 'code' | 'message') => {
  const value =
    typeof data === 'object' && data !== null ? (data as Record<string, unknown>)[field] : null;
  return typeof value === 'string' && value !== '' ? value : undefined;
};

export const getApiErrorCode = ({ data }: Pick<ApiResponse<unknown>, 'data'>) =>
  readText(data, 'code');

/** The notice to show for a failed response. */
export const getApiError = (response: ApiResponse<unknown>): { title: string; body?: string } =>
  getIsNetworkError(response)
    ? { title: t('api.noInternetTitle'), body: t('api.noInternetDescription') }
    : { title: readText(response.data, 'message') ?? t('defaultError') };

export const getIsTimestampExpired = (timestamp?: number | null) =>
  !timestamp || Date.now() >= timestamp;
