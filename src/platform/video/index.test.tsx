import { EventEmitter } from 'node:events';
import { act, render } from '@testing-library/react-native';
import { useVideoPlayer } from 'expo-video';
import { AppState } from 'react-native';
import { VideoSurface } from '.';

let mockIsIos = true;
jest.mock('@/config/build', () => ({
  get IS_IOS() {
    return mockIsIos;
  },
}));
jest.mock('expo-video', () => ({ useVideoPlayer: jest.fn(), VideoView: () => null }));

const aPlayer = () => {
  const events = new EventEmitter();
  const player = {
    playing: true,
    status: 'readyToPlay',
    currentTime: 3,
    duration: 10,
    play: jest.fn(),
    pause: jest.fn(),
    seekBy: jest.fn(),
    addListener(name: string, listener: () => void) {
      events.on(name, listener);
      return { remove: () => events.off(name, listener) };
    },
  };
  (useVideoPlayer as jest.Mock).mockReturnValue(player);
  const setPlaying = (isPlaying: boolean) => {
    player.playing = isPlaying;
    act(() => void events.emit('playingChange', { isPlaying }));
  };
  const stop = (state: Partial<typeof player> = {}) => {
    setPlaying(false);
    Object.assign(player, state);
    act(() => jest.runOnlyPendingTimers());
  };
  return { player, events, setPlaying, stop };
};

const PLAYLIST = 'https://mivo.test/a.m3u8?token=1';
const playing = { uri: PLAYLIST, paused: false, muted: false };

beforeEach(() => {
  jest.useFakeTimers();
  mockIsIos = true;
  AppState.currentState = 'active';
});

test.each([
  { isIos: true, uri: PLAYLIST, useCaching: false },
  { isIos: true, uri: 'https://mivo.test/a.mp4', useCaching: true },
  { isIos: false, uri: PLAYLIST, useCaching: true },
])('iOS caches no HLS: %j', ({ isIos, uri, useCaching }) => {
  mockIsIos = isIos;
  aPlayer();
  render(<VideoSurface {...playing} uri={uri} cache />);
  expect(jest.mocked(useVideoPlayer).mock.lastCall?.[0]).toEqual({ uri, useCaching });
});

test.each([
  { cause: 'nothing else', calls: 1 },
  { cause: 'the app’s own pause', paused: true, calls: 0 },
  { cause: 'a stall', state: { status: 'loading' }, calls: 0 },
  { cause: 'the end', isAtEnd: true, calls: 0 },
  { cause: 'starting over', state: { currentTime: 0, playing: true }, calls: 0 },
  { cause: 'the app’s leaving', isInBackground: true, calls: 0 },
])('a stop for $cause tells of headphones $calls times', row => {
  const { events, stop } = aPlayer();
  const onUnplugged = jest.fn();
  AppState.currentState = row.isInBackground ? 'background' : 'active';
  render(
    <VideoSurface {...playing} paused={!!row.paused} onHeadphonesDisconnected={onUnplugged} />,
  );
  if (row.isAtEnd) {
    events.emit('playToEnd');
  }
  stop(row.state);
  expect(onUnplugged).toHaveBeenCalledTimes(row.calls);
});

test.each([
  { isIos: false, isLive: true, seconds: 60, skips: [[60]] },
  { isIos: false, isLive: true, seconds: 1, skips: [] },
  { isIos: false, isLive: false, seconds: 60, skips: [] },
  { isIos: true, isLive: true, seconds: 60, skips: [] },
])('on Android a live stream skips what it missed: %j', ({ isIos, isLive, seconds, skips }) => {
  mockIsIos = isIos;
  const { player } = aPlayer();
  const { rerender } = render(<VideoSurface {...playing} isLive={isLive} paused />);
  jest.advanceTimersByTime(1000 * seconds);
  rerender(<VideoSurface {...playing} isLive={isLive} />);
  expect(player.seekBy.mock.calls).toEqual(skips);
});

test('a video that cannot be paused plays on without headphones, once no call rings', () => {
  const { player, setPlaying, stop } = aPlayer();
  render(<VideoSurface {...playing} />);
  player.play.mockClear();
  stop();
  expect(player.play).toHaveBeenCalledTimes(1);
  act(() => jest.advanceTimersByTime(3000));
  expect(player.play).toHaveBeenCalledTimes(4);
  setPlaying(true);
  act(() => jest.advanceTimersByTime(3000));
  expect(player.play).toHaveBeenCalledTimes(4);
});

test('another address is a new start', () => {
  aPlayer();
  const onLoadStart = jest.fn();
  const { rerender } = render(<VideoSurface {...playing} onLoadStart={onLoadStart} />);
  rerender(<VideoSurface {...playing} uri="https://mivo.test/b.m3u8" onLoadStart={onLoadStart} />);
  expect(onLoadStart).toHaveBeenCalledTimes(2);
});
