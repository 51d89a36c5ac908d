import { type ApisauceInstance, create } from 'apisauce';
import { Config } from '@/config/build';
import { DEVICE_ID } from '@/platform/device';
import { AppError, captureException } from '@/platform/errorReporting/report';
import type { ApiResponse } from './responses';

const MAX_JSON_CONTENT_LENGTH = 1_000_000;

export const HEALTH_CHECK_URL = `${Config.URL_API}api/v1/health/check`;
export const VIDEO_UPLOAD_URL = `${Config.UPLOAD_API_URL}advice/posts/video/v3`;

export const transformResponse = (body: unknown, headers?: Record<string, unknown>): unknown => {
  if (typeof body !== 'string') {
    return body;
  }
  if (Number(headers?.['content-length'] ?? 0) > MAX_JSON_CONTENT_LENGTH) {
    captureException(new AppError('Maximum response size exceeded', 'ApiError'), {
      extra: { headers },
    });
    return {};
  }
  try {
    return JSON.parse(body);
  } catch {
    return body;
  }
};

type Query = object;
type RequestConfig = { headers?: Record<string, string>; data?: unknown };

/** Every call answers with a response, whatever happens: no failed request raises an error. */
export type ApiClient = {
  get<Answer>(path: string, query?: Query): Promise<ApiResponse<Answer>>;
  delete<Answer>(path: string, query?: Query, config?: RequestConfig): Promise<ApiResponse<Answer>>;
  post<Answer>(path: string, body?: unknown, config?: RequestConfig): Promise<ApiResponse<Answer>>;
  put<Answer>(path: string, body?: unknown, config?: RequestConfig): Promise<ApiResponse<Answer>>;
  patch<Answer>(path: string, body?: unknown, config?: RequestConfig): Promise<ApiResponse<Answer>>;
} & Pick<ApisauceInstance, 'addAsyncRequestTransform' | 'addResponseTransform' | 'setBaseURL'>;

export const makeApi = (): ApiClient =>
  create({
    baseURL: Config.URL_API,
    headers: { 'Content-Type': 'application/json', 'device-id': DEVICE_ID },
    timeout: 65_000,
    transformResponse: [transformResponse],
  }) as unknown as ApiClient;

/** Carries the app's headers and the customer's token. */
export const api = makeApi();

/** Only buys new tokens: a request of its own must never wait for one. */
export const refreshApi = makeApi();

/** A path whose values fill one segment each, whatever they hold. */
export const path = (texts: TemplateStringsArray, ...values: readonly (string | number)[]) =>
  texts.reduce(
    (whole, text, index) => whole + encodeURIComponent(String(values[index - 1])) + text,
  );
