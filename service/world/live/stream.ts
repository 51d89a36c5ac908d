import type { MediaFile } from '../../http/media';

type Segment = { address: string; seconds: number };

/** What a publisher sent without a break. The next take has its own encoder and its own clock. */
type Take = {
  id: string;
  /** The address of the initialisation segment. MPEG-TS has none. */
  init?: string;
  segments: Segment[];
  /** When its first frame was filmed, in milliseconds since 1970. */
  startedAt?: number;
};

/** Milliseconds by which the camera is ahead of the last segment that has arrived. */
const IN_FLIGHT = 1000;

const getLength = ({ segments }: Take) =>
  1000 * segments.reduce((sum, { seconds }) => sum + seconds, 0);

/** The video of one show, as an HLS playlist that grows. `folder` is its place below "/media/". */
export const createStream = (folder: string) => {
  const takes: Take[] = [];
  const files = new Map<string, MediaFile>();

  const keep = (bytes: Buffer) => {
    const name = `${folder}/${files.size}.m4s`;
    files.set(name, { bytes, type: 'video/mp4' });
    return `/media/${name}`;
  };
  const listFilled = () => takes.filter(({ segments }) => segments.length > 0);

  return {
    findFile: (name: string) => files.get(name),

    /** Begins a take. Sent again, it changes nothing. */
    begin(id: string, init: Buffer) {
      if (!takes.some(take => take.id === id)) {
        takes.push({ id, init: keep(init), segments: [] });
      }
    },

    /** False for a segment that does not go on from the last. One that is there already counts. */
    append(id: string, index: number, seconds: number, bytes: Buffer) {
      const take = takes.at(-1);
      if (take?.id !== id || index > take.segments.length) {
        return false;
      }
      if (index === take.segments.length) {
        take.startedAt ??= Date.now() - 1000 * seconds;
        take.segments.push({ address: keep(bytes), seconds });
      }
      return true;
    },

    /** Adds a file of the service's own that plays by itself. */
    appendClip(segment: Segment) {
      takes.push({ id: segment.address, segments: [segment] });
    },

    /**
     * Where a moment of the clock lies in the video, in milliseconds. A break takes no time there.
     * Undefined until a publisher has sent something.
     */
    findPosition(time: number) {
      const filmed = listFilled().filter(({ startedAt }) => startedAt !== undefined);
      const begun = filmed.filter(({ startedAt = 0 }) => startedAt <= time);
      const current = begun.pop();
      if (!current) {
        return filmed.length > 0 ? 0 : undefined;
      }
      const before = begun.reduce((sum, take) => sum + getLength(take), 0);
      return before + Math.min(time - (current.startedAt ?? time), getLength(current) + IN_FLIGHT);
    },

    writePlaylist(hasEnded: boolean) {
      const filled = listFilled();
      const longest = filled
        .flatMap(({ segments }) => segments)
        .reduce((most, { seconds }) => Math.max(most, Math.round(seconds)), 1);
      const lines = [
        '#EXTM3U',
        '#EXT-X-VERSION:7',
        '#EXT-X-PLAYLIST-TYPE:EVENT',
        `#EXT-X-TARGETDURATION:${longest}`,
        '#EXT-X-MEDIA-SEQUENCE:0',
        ...filled.flatMap(({ init, segments }, place) => [
          ...(place > 0 ? ['#EXT-X-DISCONTINUITY'] : []),
          ...(init ? [`#EXT-X-MAP:URI="${init}"`] : []),
          ...segments.map(({ address, seconds }) => `#EXTINF:${seconds.toFixed(3)},\n${address}`),
        ]),
        ...(hasEnded ? ['#EXT-X-ENDLIST'] : []),
      ];
      return `${lines.join('\n')}\n`;
    },
  };
};

export type Stream = ReturnType<typeof createStream>;
