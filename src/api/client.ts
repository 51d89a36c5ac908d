import { Config } from '@/config/build';
import { DEVICE_ID } from '@/platform/device';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { appendFile } from '@/platform/formFile';
import type { MediaFile } from '@/platform/formFile/types';
import { logger } from '@/platform/logger';
import { cutQuery } from '@/utils/urls';
import { createHttpClient } from './http';
import type { Shape } from './shape';

const MAX_JSON_CONTENT_LENGTH = 1_000_000;

export const VIDEO_UPLOAD_URL = `${Config.UPLOAD_API_URL}advice/posts/video/v3`;

const transformResponse = (body: string, headers: Record<string, unknown>): unknown => {
  if (Number(headers['content-length'] ?? 0) > MAX_JSON_CONTENT_LENGTH) {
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

export const makeApi = () =>
  createHttpClient({
    baseURL: Config.URL_API,
    headers: { 'Content-Type': 'application/json', 'device-id': DEVICE_ID },
    timeout: 65_000,
    transformResponse,
  });

/** Carries the app's headers and the customer's token. */
export const api = makeApi();

// The log is shared out of the app: of a request it gets no query, header or body.
api.addResponseTransform(({ ok, status, problem, config }) => {
  const write = ok ? logger.trace : logger.log;
  write(`${config?.method} ${cutQuery(config?.url ?? '')} ${status ?? problem}`);
});

/** For requests that must never wait for a token: the token refresh and the health check. */
export const refreshApi = makeApi();

/** Lone surrogates, which a truncated text can hold: `encodeURIComponent` throws on them. */
const HALF_CHARACTERS = /[\uD800-\uDFFF]/gu;

/** "." and ".." traverse the path even when percent-encoded; encoded twice, they match nothing. */
const encodeSegment = (value: string) =>
  /^\.{1,2}$/.test(value)
    ? value.replaceAll('.', '%252E')
    : encodeURIComponent(value.replace(HALF_CHARACTERS, '\uFFFD'));

/** A path whose values fill one segment each, whatever they hold. */
export const path = (texts: TemplateStringsArray, ...values: readonly (string | number)[]) =>
  texts.reduce((whole, text, index) => whole + encodeSegment(String(values[index - 1])) + text);

/** A list's path with the query text that the server gave for its next page. */
export const withPage = (listPath: string, nextPageParams?: string | null) =>
  nextPageParams ? `${listPath}?${nextPageParams}` : listPath;

const isMediaFile = (value: unknown): value is MediaFile =>
  typeof value === 'object' && value !== null && 'uri' in value;

/** Lists travel as JSON; a field without a value has no part. */
export const convertToFormData = (fields: object): FormData => {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) {
    if (Array.isArray(value)) {
      form.append(name, JSON.stringify(value));
    } else if (isMediaFile(value)) {
      appendFile(form, name, value);
    } else if (value !== undefined && value !== null) {
      form.append(name, value);
    }
  }
  return form;
};

/** The header keeps the form from being sent as JSON; the runtime adds the boundary to it. */
export const postForm = <Answer>(shape: Shape<Answer>, formPath: string, form: FormData) =>
  api.expecting(shape).post(formPath, form, { headers: { 'Content-Type': 'multipart/form-data' } });
