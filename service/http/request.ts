import type { IncomingHttpHeaders, IncomingMessage } from 'node:http';
import { Refusal } from './refusal';

/** What the service was asked, as it came. */
export type ServiceRequest = {
  method: string;
  path: string;
  query: Record<string, string | string[]>;
  headers: IncomingHttpHeaders;
  /** A record for JSON and for a form, whose files are `File`s; a video's bytes; null without a body. */
  body: unknown;
  /** When it came, in milliseconds. */
  time: number;
};

const readQuery = (search: URLSearchParams) => {
  const query: ServiceRequest['query'] = {};
  for (const key of new Set(search.keys())) {
    const values = search.getAll(key);
    // The client writes a list as "ids[]=1&ids[]=2".
    if (key.endsWith('[]')) {
      query[key.slice(0, -2)] = values;
    } else {
      query[key] = values.length > 1 ? values : (values[0] ?? '');
    }
  }
  return query;
};

const readForm = async (bytes: Buffer<ArrayBuffer>, type: string) => {
  const form = await new Response(bytes, { headers: { 'content-type': type } }).formData();
  const fields: Record<string, unknown> = {};
  // React Native's `FormData` types, which apply here too, have no iterator.
  for (const [name, value] of form as unknown as Iterable<[string, string | File]>) {
    // A video upload has a text field of the same name that describes it.
    if (typeof fields[name] !== 'object') {
      fields[name] = value;
    }
  }
  return fields;
};

const readBody = async (incoming: IncomingMessage) => {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) {
    chunks.push(chunk as Buffer);
  }
  const bytes = Buffer.concat(chunks);
  const type = incoming.headers['content-type'] ?? '';
  if (bytes.length === 0) {
    return null;
  }
  if (type.startsWith('video/')) {
    return bytes;
  }
  try {
    return type.startsWith('multipart/form-data')
      ? await readForm(bytes, type)
      : (JSON.parse(bytes.toString()) as unknown);
  } catch {
    throw new Refusal(400, 'REQ001', 'The request could not be read.');
  }
};

export const readRequest = async (incoming: IncomingMessage): Promise<ServiceRequest> => {
  const time = Date.now();
  const { pathname, searchParams } = new URL(incoming.url ?? '/', 'http://service');
  return {
    method: incoming.method ?? 'GET',
    // The app joins base and path with one "/", other callers may not.
    path: pathname.replace(/\/{2,}/g, '/'),
    query: readQuery(searchParams),
    headers: incoming.headers,
    body: await readBody(incoming),
    time,
  };
};
