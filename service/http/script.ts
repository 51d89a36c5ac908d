import { matchPath, type RoutePath } from './paths';
import type { ServiceRequest } from './request';

/**
 * An answer as it goes out. A text is sent as it is, anything else as JSON, and a status alone has
 * no body. With neither, the service's own answer goes out, after the delay.
 */
export type Reply = {
  status?: number;
  body?: unknown;
  headers?: Record<string, string>;
  /** Milliseconds before the answer starts. */
  delay?: number;
  /** How many requests get this answer; all that follow when left out. */
  times?: number;
  /**
   * "lost": cut before the service did anything. "answerLost": it did what it was asked, and the
   * caller never hears of it. "endless": the answer starts and never ends.
   */
  connection?: 'lost' | 'answerLost' | 'endless';
};

export type Answer = Reply | ((request: ServiceRequest) => unknown);

type Scripted = { route: RoutePath; answer: unknown; left: number };

const REPLY_FIELDS = ['status', 'body', 'headers', 'delay', 'times', 'connection'];

/** A record that has only the fields of a reply is one; everything else is a body. */
const isReply = (answer: unknown): answer is Reply => {
  if (typeof answer !== 'object' || answer === null) {
    return false;
  }
  const fields = Object.keys(answer);
  const { status } = answer as Reply;
  return (
    fields.length > 0 &&
    fields.every(field => REPLY_FIELDS.includes(field)) &&
    (status === undefined || typeof status === 'number')
  );
};

const toReply = (answer: unknown): Reply => (isReply(answer) ? answer : { body: answer });

/** False when the service has to find the answer itself. */
export const getIsComplete = ({ status, body, connection }: Reply) =>
  connection !== 'answerLost' &&
  (connection === 'lost' || status !== undefined || body !== undefined);

/** The answers that a test has set. They go before the service's own. */
export const createScript = () => {
  let scripted: Scripted[] = [];

  return {
    /**
     * Answers for a number of requests are used up first, in the order they were set; then the
     * latest answer without a number holds.
     */
    add(route: RoutePath, answer: unknown) {
      const left = (isReply(answer) && answer.times) || Number.POSITIVE_INFINITY;
      const isLasting = left === Number.POSITIVE_INFINITY;
      scripted = scripted.filter(old => !isLasting || old.route !== route || old.left < left);
      scripted.push({ route, answer, left });
    },

    async take(request: ServiceRequest): Promise<Reply | null> {
      const fitting = scripted.filter(({ route }) =>
        matchPath(route, request.method, request.path),
      );
      const next = fitting.find(({ left }) => left < Number.POSITIVE_INFINITY) ?? fitting.at(-1);
      if (!next) {
        return null;
      }
      next.left -= 1;
      scripted = scripted.filter(({ left }) => left > 0);
      return toReply(typeof next.answer === 'function' ? await next.answer(request) : next.answer);
    },

    clear() {
      scripted = [];
    },
  };
};
