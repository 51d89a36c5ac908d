import { type ApiResponse, getIsResponseOk, UNKNOWN_ERROR } from './responses';
import { anything, type Shape } from './shape';

export type HttpRequest = {
  method: string;
  url: string;
  headers: Record<string, unknown>;
  /** The body as it is sent. */
  data?: string | FormData;
  /** It changes nothing on the server, and may be sent at any time again. */
  isRead: boolean;
};

type Settings = {
  baseURL: string;
  headers: Record<string, unknown>;
  /** Milliseconds for the whole answer. */
  timeout: number;
  transformResponse: (body: string, headers: Record<string, unknown>) => unknown;
};

type RequestConfig = { headers?: Record<string, string>; data?: unknown; isRead?: boolean };
type RequestTransform = (request: HttpRequest) => Promise<void>;
type ResponseTransform = (response: ApiResponse<unknown>) => void;

const join = (base: string, path: string) =>
  `${base.replace(/\/$/, '')}/${path.replace(/^\//, '')}`;

/** Lists and records go in brackets: `ids[]=1&ids[]=2`, `page[last]=1`. No value, no parameter. */
const toQuery = (query: object = {}) => {
  const parameters = new URLSearchParams();
  const add = (name: string, value: unknown) => {
    if (typeof value === 'object' && value !== null) {
      for (const [key, item] of Object.entries(value)) {
        add(`${name}[${Array.isArray(value) ? '' : key}]`, item);
      }
    } else if (value !== undefined && value !== null) {
      parameters.append(name, String(value));
    }
  };
  for (const [name, value] of Object.entries(query)) {
    add(name, value);
  }
  return parameters.toString();
};

const withQuery = (path: string, query?: object) => {
  const text = toQuery(query);
  return text ? `${path}${path.includes('?') ? '&' : '?'}${text}` : path;
};

/** The runtime sets a form's Content-Type itself, with the multipart boundary. */
const toInit = ({ method, headers, data }: HttpRequest, signal: AbortSignal): RequestInit => {
  const isForm = data instanceof FormData;
  const sent = Object.entries(headers).filter(
    ([name, value]) =>
      value !== undefined && value !== null && !(isForm && name.toLowerCase() === 'content-type'),
  );
  return {
    method,
    signal,
    headers: Object.fromEntries(sent.map(([name, value]) => [name, String(value)])),
    body: data,
  };
};

const getProblemOfStatus = (status: number) =>
  status >= 500 ? 'SERVER_ERROR' : status >= 400 ? 'CLIENT_ERROR' : UNKNOWN_ERROR;

/** A success that can't be given its shape counts as failed. A refusal stays as it came. */
const conform = (response: ApiResponse<unknown>, shape: Shape<unknown>): ApiResponse<unknown> => {
  if (!getIsResponseOk(response)) {
    return response;
  }
  const data = shape(response.data);
  return data === undefined
    ? { ...response, ok: false, problem: UNKNOWN_ERROR, data: null }
    : { ...response, data };
};

/**
 * Requests over the platform's own `fetch`. Every call resolves to a response and never rejects. An
 * HTTP library would add more to the browser's entry bundle than our whole store.
 */
export const createHttpClient = ({ timeout, transformResponse, ...settings }: Settings) => {
  let { baseURL } = settings;
  const requestTransforms: RequestTransform[] = [];
  const responseTransforms: ResponseTransform[] = [];

  const exchange = async (config: HttpRequest): Promise<ApiResponse<unknown>> => {
    const controller = new AbortController();
    const timer = setTimeout(() => controller.abort(), timeout);
    try {
      const answer = await fetch(config.url, toInit(config, controller.signal));
      const headers = Object.fromEntries(answer.headers.entries());
      const body = await answer.text();
      return {
        ok: answer.ok,
        problem: answer.ok ? null : getProblemOfStatus(answer.status),
        status: answer.status,
        data: body === '' ? null : transformResponse(body, headers),
        headers,
        config,
      };
    } catch (originalError) {
      // No answer, or only the start of one.
      const isOffline = typeof navigator !== 'undefined' && navigator.onLine === false;
      const problem = controller.signal.aborted
        ? 'TIMEOUT_ERROR'
        : isOffline
          ? 'NETWORK_ERROR'
          : 'CONNECTION_ERROR';
      return { ok: false, problem, data: null, config, originalError };
    } finally {
      clearTimeout(timer);
    }
  };

  const send = async <Answer>(
    shape: Shape<Answer>,
    method: string,
    path: string,
    { headers, data, isRead = method === 'GET' }: RequestConfig = {},
  ): Promise<ApiResponse<Answer>> => {
    const request: HttpRequest = {
      method,
      url: join(baseURL, path),
      headers: { ...settings.headers, ...headers },
      data: data instanceof FormData ? data : JSON.stringify(data),
      isRead,
    };
    for (const transform of requestTransforms) {
      await transform(request);
    }
    const response = conform(await exchange(request), shape);
    for (const transform of responseTransforms) {
      transform(response);
    }
    return response as ApiResponse<Answer>;
  };

  /** The requests whose answer has this shape. */
  const expecting = <Answer>(shape: Shape<Answer>) => {
    const withBody = (method: string) => (path: string, data?: unknown, config?: RequestConfig) =>
      send(shape, method, path, { ...config, data });
    const withoutBody =
      (method: string) => (path: string, query?: object, config?: RequestConfig) =>
        send(shape, method, withQuery(path, query), config);
    return {
      get: withoutBody('GET'),
      delete: withoutBody('DELETE'),
      post: withBody('POST'),
      /** A read whose query is too long for a URL. */
      search: (path: string, data?: unknown) => withBody('POST')(path, data, { isRead: true }),
      put: withBody('PUT'),
      patch: withBody('PATCH'),
    };
  };

  return {
    // Without a shape, nothing is known of an answer but that it came.
    ...expecting(anything),
    expecting,
    setBaseURL(url: string) {
      baseURL = url;
    },
    /** Awaited before each request; may change it. */
    addAsyncRequestTransform(transform: RequestTransform) {
      requestTransforms.push(transform);
    },
    /** Sees each response before the caller. */
    addResponseTransform(transform: ResponseTransform) {
      responseTransforms.push(transform);
    },
  };
};
