import type Hls from 'hls.js/light';

export const getIsPlaylist = (uri: string) => /\.m3u8($|[?#])/i.test(uri);

/** Segments behind the live edge at which a viewer who fell back is brought forward again. */
const MAX_LAG = 10;

type Options = {
  /** Ends the playback. */
  signal: AbortSignal;
  onError: (error: { errorException: string; errorString: string }) => void;
};

/**
 * Plays HLS through hls.js, which is loaded only now. Chromium's own HLS does not serve: its clock
 * starts at joining, it cannot seek while live, and it gives up on a playlist of one segment.
 */
export const attachPlaylist = async (
  video: HTMLVideoElement,
  uri: string,
  { signal, onError }: Options,
): Promise<Hls | undefined> => {
  const loaded = await import('hls.js/light').catch(error => {
    onError({ errorException: 'player', errorString: String(error) });
  });
  if (!loaded || signal.aborted) {
    return undefined;
  }
  const Player = loaded.default;
  if (!Player.isSupported()) {
    // Safari on a phone, which plays HLS well by itself.
    video.src = uri;
    return undefined;
  }
  const hls = new Player({
    // hls.js makes its worker from its own source text, which the bundler has rewritten.
    enableWorker: false,
    backBufferLength: 30,
    liveSyncDurationCount: 3,
    liveMaxLatencyDurationCount: MAX_LAG,
    // A viewer whom a stall has set back a little catches up unnoticed.
    maxLiveSyncPlaybackRate: 1.1,
  });
  hls.on(Player.Events.ERROR, (_, { fatal, type, details }) => {
    if (fatal) {
      onError({ errorException: type, errorString: details });
    }
  });
  signal.addEventListener('abort', () => hls.destroy());
  hls.loadSource(uri);
  hls.attachMedia(video);
  return hls;
};
