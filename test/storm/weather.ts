import type { RoutePath } from '../../service/http/paths';
import type { Service } from '../../service/startService';
import type { Random } from './random';

const FAILURES = {
  refuses: { status: 400, body: {} },
  breaks: { status: 503, body: 'Busy' },
  'is lost': { connection: 'lost' },
  'is heard, but not its answer': { connection: 'answerLost' },
  'gets no JSON': { body: '<html>Welcome to our hotel</html>' },
  'gets an empty answer': { status: 200 },
} as const;

/**
 * What happens to the service, and between it and the phone. Each change says what it was.
 * `routes` are those that fail; one that is named twice does so twice as often.
 */
export const createWeather = (service: Service, random: Random, routes: readonly RoutePath[]) => {
  let stepsAway = 0;

  const clear = async () => {
    service.clearAnswers();
    service.delay(0);
    if (stepsAway > 0) {
      stepsAway = 0;
      await service.comeBack();
    }
    return 'the sky clears';
  };

  const changes = {
    clear,
    slowDown: () => {
      service.delay(random.upTo(60));
      return 'the service slows down';
    },
    fail: () => {
      const how = random.pick(Object.keys(FAILURES) as (keyof typeof FAILURES)[]);
      const route = random.pick(routes);
      service.answer(route, { ...FAILURES[how], times: 1 + random.upTo(3) });
      return `${route} ${how}`;
    },
    cut: () => {
      service.loseConnections();
      return 'all connections are cut';
    },
    vanish: async () => {
      if (stepsAway === 0) {
        await service.vanish();
      }
      stepsAway = 1 + random.upTo(5);
      return 'the service vanishes';
    },
    expire: () => {
      service.world.accounts.expireTokens();
      return 'the tokens expire';
    },
  };

  return {
    clear,
    change: () =>
      changes[random.weigh({ clear: 3, slowDown: 2, fail: 5, cut: 1, vanish: 1, expire: 2 })](),
    /** The next request to this route gets no answer that counts, so the app may try it again. */
    ambush: (route: RoutePath) => {
      const how = random.pick(['breaks', 'is lost', 'is heard, but not its answer'] as const);
      service.answer(route, { ...FAILURES[how], times: 1 });
      return `the next ${route} ${how}`;
    },
    /** Time goes by: a service that vanished comes back after a while. */
    pass: async () => {
      if (stepsAway > 0) {
        stepsAway -= 1;
        if (stepsAway === 0) {
          await service.comeBack();
        }
      }
    },
    /** The service is out of reach while the customer does something. Afterwards all is well. */
    inTunnel: async (act: () => string) => {
      await service.vanish();
      const deed = act();
      // `fetch` keeps its connections open, across the app's restarts too, and hears of their end
      // only with the next news from the network. Until then it would lose a request on each.
      await expect(fetch(service.url)).rejects.toThrow();
      await service.comeBack();
      return `${deed} in a tunnel`;
    },
    /** All is well, but not always the first to be asked is the first to answer. */
    mixUpAnswers: () => {
      for (const route of routes) {
        service.answer(route, () => ({ delay: random.upTo(50) }));
      }
    },
  };
};
