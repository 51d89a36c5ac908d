import assert from 'node:assert/strict';
import { findTarget } from '../../routes/routes';
import type { Step } from './basics';
import { find, press } from './buttons';

export const HOST_A_SHOW: Step = {
  name: 'a show goes out with the light on, and the host is warned of a weak connection',
  staysOpen: true,
  async run(session) {
    const { phone, scene, service, navigate, until } = session;
    const target = findTarget('StreamRecorder', scene);
    const show = service.world.shows.at(-1);
    assert(show);
    show.liveChannel = { type: 'rtmp', options: { ingestUrl: 'rtmp://ingest.test/live/key' } };
    navigate(target);
    const findPublisher = () => phone.views().find(({ name }) => name.includes('LivePublisher'));
    const tell = async (type: string, event: object) =>
      phone.emit(await until('the publisher', findPublisher), type, event);
    const wasTold = (method: string) =>
      phone.calls.filter(call => call.target === 'LivePublisher' && call.method === method).at(-1);

    await until('the publisher', findPublisher);
    await press(session, 'Switch the light on or off');
    await until('the light', () => findPublisher()?.props['torch']);
    await press(session, 'Start Show');
    const { args } = await until('the start', () => wasTold('start'));
    assert.deepEqual([...args], ['rtmp://ingest.test/live', 'key']);
    await tell('topStatus', { status: 'connectionSuccess' });
    await until('the viewers to be told', () => show.status === 1);

    for (const fps of [30, 30, 9]) {
      await tell('topStats', { fps });
    }
    await find(session, 'Your internet connection is weak. Try to switch WiFi and 5G if possible.');
    await press(session, 'Reconnect');
    await until('the stop', () => wasTold('stop'));
    await find(session, 'Start Show');
  },
};
