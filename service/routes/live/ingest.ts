import { Refusal } from '../../http/refusal';
import { type Call, type Route, readQuery, route } from '../../http/route';
import { announce } from '../../world/live/room';
import { needNotEnded, needShow } from './findShow';

/** The stream's name is the publisher's only credential. */
const needChannel = (call: Call<{ name: string }>) => {
  const show = call.world.shows.find(({ liveChannel }) =>
    liveChannel?.options?.ingestUrl?.endsWith(`/${call.values.name}`),
  );
  return needNotEnded(needShow(call, show?._id));
};

const needVideo = ({ body }: Call) => {
  if (!Buffer.isBuffer(body)) {
    throw new Refusal(400, 'LR008', 'A segment comes as "video/mp4".');
  }
  return body;
};

/**
 * Where a browser publishes fragmented MP4. A take is what one encoder makes without a break, under
 * an id of the publisher's choice: first its initialisation segment, then its segments from 0 on.
 */
export const ingestRoutes: readonly Route[] = [
  route('POST /ingest/:name/:take/init', call => {
    call.world.live.stageOf(needChannel(call)._id).stream.begin(call.values.take, needVideo(call));
    return {};
  }),
  route('POST /ingest/:name/:take/:index', call => {
    const { live } = call.world;
    const show = needChannel(call);
    const index = Number(call.values.index);
    const seconds = Number(readQuery(call, 'duration'));
    if (!Number.isInteger(index) || index < 0 || !Number.isFinite(seconds) || seconds <= 0) {
      throw new Refusal(400, 'LR008', 'A segment needs its number and its duration.');
    }
    if (!live.stageOf(show._id).stream.append(call.values.take, index, seconds, needVideo(call))) {
      throw new Refusal(409, 'LR009', 'This segment does not go on from the last one.');
    }
    const setHostConnected = (isHostConnected: boolean) => {
      if (show.status === 1 && show.isHostConnected !== isHostConnected) {
        announce(call, 'isHostConnectedUpdated', show, { isHostConnected });
      }
    };
    setHostConnected(true);
    live.later(show._id, live.waits.hostSilence, () => setHostConnected(false));
    return {};
  }),
];
