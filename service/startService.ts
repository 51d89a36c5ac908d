import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { findMedia, sendMedia } from './http/media';
import { matchPath, type RoutePath } from './http/paths';
import { Refusal } from './http/refusal';
import { readRequest, type ServiceRequest } from './http/request';
import { createRouter } from './http/route';
import { type Answer, createScript, getIsComplete, type Reply } from './http/script';
import { allowOtherOrigins, sendReply } from './http/send';
import { findPage } from './http/site';
import { findWebPage } from './http/webPages';
import { allRoutes } from './routes/all';
import { type Distortion, openSockets, REFUSAL } from './sockets';
import { findStreamFile } from './world/live/shows';
import { createWorld, type World } from './world/world';

const findRoute = createRouter(allRoutes);

type Options = {
  /** 0 takes any free port. */
  port?: number;
  world?: World;
  /** The folder of a browser build, to be opened at the service's address. */
  site?: string;
  /** Told of each path that the service does not know. */
  onUnknown?: (request: ServiceRequest) => void;
};

/** Starts the local service. Its address ends with "/", as the app's settings do. */
export const startService = async ({
  port = 0,
  world = createWorld(),
  site,
  onUnknown = ({ method, path }) => console.warn(`The local service has no ${method} ${path}`),
}: Options = {}) => {
  const script = createScript();
  const requests: ServiceRequest[] = [];
  const connections = new Set<Socket>();
  let slowness = 0;
  let distortion: Distortion = sound => sound;

  const identify = ({ headers }: ServiceRequest) => {
    const token = headers.authorization?.replace(/^Bearer /, '');
    return token ? world.accounts.identify(token) : null;
  };

  const answerFromWorld = async (request: ServiceRequest) => {
    const answer = findRoute(request.method, request.path);
    if (!answer) {
      onUnknown(request);
      throw new Refusal(404, 'SRV404', `There is no ${request.method} ${request.path}`);
    }
    world.orders.catchUp();
    const body = await answer({ ...request, world, account: identify(request), tell });
    return distortion(body, `${request.method} ${request.path}`);
  };

  const findReply = async (incoming: IncomingMessage): Promise<Reply> => {
    let scripted: Reply | null = null;
    try {
      const request = await readRequest(incoming);
      requests.push(request);
      scripted = await script.take(request);
      return scripted && getIsComplete(scripted)
        ? scripted
        : { ...scripted, body: await answerFromWorld(request) };
    } catch (error) {
      if (error instanceof Refusal) {
        const { status, code, message, data } = error;
        return { ...scripted, status, body: distortion({ code, message, data }, REFUSAL) };
      }
      console.error(error);
      return { status: 500, body: { code: 'SRV500', message: String(error) } };
    }
  };

  const findKept = (name: string) => world.uploads.find(name) ?? findStreamFile(world, name);

  const serve = async (incoming: IncomingMessage, outgoing: ServerResponse) => {
    allowOtherOrigins(incoming, outgoing);
    const page = findWebPage(incoming.url) ?? (site && (await findPage(site, incoming)));
    const media = /^\/media\/([^?]+)/.exec(incoming.url ?? '');
    if (incoming.method === 'OPTIONS') {
      outgoing.writeHead(204).end();
    } else if (page) {
      sendMedia(incoming, outgoing, page);
    } else if (media) {
      sendMedia(incoming, outgoing, await findMedia(media[1] ?? '', findKept));
    } else {
      const reply = await findReply(incoming);
      await sendReply(incoming, outgoing, { ...reply, delay: reply.delay ?? slowness });
    }
  };

  const server = createServer((incoming, outgoing) => {
    serve(incoming, outgoing).catch(error => {
      // The caller went away in the middle of a body, or a test's answer is no JSON.
      outgoing.destroy(error instanceof Error ? error : undefined);
    });
  });
  // Node closes an idle connection after five seconds, and a busy client may just then send on it.
  server.keepAliveTimeout = 0;
  server.on('connection', connection => {
    connections.add(connection);
    connection.once('close', () => connections.delete(connection));
  });
  const { tell, close: closeSockets } = openSockets(server, world, (...sent) =>
    distortion(...sent),
  );

  const listen = (wanted: number) =>
    new Promise<number>((resolve, reject) => {
      server.once('error', reject);
      server.listen(wanted, () => {
        server.off('error', reject);
        resolve((server.address() as AddressInfo).port);
      });
    });
  const stopListening = () =>
    new Promise<void>(resolve => {
      server.close(() => resolve());
      for (const connection of connections) {
        connection.destroy();
      }
    });
  const takenPort = await listen(port);
  const requestsTo = (route: RoutePath) =>
    requests.filter(({ method, path }) => matchPath(route, method, path));

  return {
    url: `http://localhost:${takenPort}/`,
    world,
    /** What was asked since the start, oldest first, media left out. */
    requests: requests as readonly ServiceRequest[],
    requestsTo,
    bodiesOf: (route: RoutePath) => requestsTo(route).map(({ body }) => body),
    /**
     * Sets the answer to a path, ahead of the service's own: a body, a `Reply` (a status, a delay,
     * a lost connection …), or a function of the request that gives either, or nothing to leave
     * this request to the service.
     */
    answer: (route: RoutePath, answer: Answer | object | string) => script.add(route, answer),
    /** Back to the service's own answers. */
    clearAnswers: script.clear,
    /** Every answer waits so long first. */
    delay(milliseconds: number) {
      slowness = milliseconds;
    },
    /** Every answer of the service's own, and every socket event, goes through this first. */
    distort(next: Distortion) {
      distortion = next;
    },
    /** Cuts every open connection; new ones are welcome. */
    loseConnections() {
      for (const connection of connections) {
        connection.destroy();
      }
    },
    /** Nobody answers at this address until `comeBack`. */
    vanish: stopListening,
    comeBack: async () => {
      await listen(takenPort);
    },
    tell,
    close: async () => {
      world.live.close();
      await closeSockets();
      await stopListening();
    },
  };
};

export type Service = Awaited<ReturnType<typeof startService>>;
