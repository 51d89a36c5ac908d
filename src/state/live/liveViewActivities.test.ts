/*
 * Plays a show through the store and checks which moments are noted, that they survive a restart,
 * and that sending removes just the activities that were sent. The steps build on each other: the
 * restarted app shares the storage of the first.
 */
import { memoryStorage } from '~/test/memoryStorage';
import { eventually, startApp } from '~/test/startApp';
import { video } from '../feed/video';
import { liveViewActivities, liveViewStatistics } from './liveViewActivities';

const SENT = 'POST /api/live-fitting-room/activities/v1';

test('how a show is watched is noted, kept and sent once', async () => {
  const storage = memoryStorage();
  const { store, service, restart } = await startApp({ storage });
  // Passing undefined for the session gives the default 'visit'.
  const at = (currentTime: number, viewSessionId: string | undefined = 'visit') => ({
    progressKey: 'show',
    viewSessionId,
    type: 'live',
    currentTime,
  });
  const play = (currentTime: number, viewSessionId?: string) =>
    store.dispatch(
      video.creators.setProgress({
        ...at(currentTime, viewSessionId),
        seekableDuration: 100,
        viewTimestamp: 1,
        progressInterval: 10,
      }),
    );
  const { setLoadingStarted, setLoadingEnded, setPaused } = liveViewActivities.creators;
  // Only 10.4 is noted, the first position past the interval of 10. The repeated 10.4 and the 11.3
  // add nothing.
  for (const time of [0, 9.7, 10.4, 10.4, 11.3]) {
    play(time);
  }
  store.dispatch(setLoadingStarted(at(19)));
  // Leaves no entry while loading is on. The next progress is noted at 20.4, after loading has
  // ended.
  play(20.2);
  store.dispatch(setPaused(at(20.2)));
  store.dispatch(setLoadingEnded(at(20.3)));
  play(20.4);
  // The session is overwritten after the call, as the default would replace it. Without a session
  // the pause is not noted.
  store.dispatch(setPaused({ ...at(1), viewSessionId: undefined }));
  const read = (state: ReturnType<typeof store.getState>) =>
    liveViewActivities.selectors.selectActivities(state).map(one => [one.event, one.videoTs]);
  const noted = [
    ['progress', 10_400],
    ['loadingStarted', 19_000],
    ['paused', 20_200],
    ['loadingEnded', 20_300],
    ['progress', 20_400],
  ];
  expect(read(store.getState())).toEqual(noted);

  const reopened = await restart();
  expect(read(reopened.getState())).toEqual(noted);
  const activities = [...liveViewActivities.selectors.selectActivities(reopened.getState())];
  reopened.dispatch(liveViewStatistics.creators.fetch({ data: { activities } }));
  // Noted after the request was dispatched, so it must outlive the removal of the sent ones.
  reopened.dispatch(setPaused(at(30)));
  await eventually(() => expect(read(reopened.getState())).toEqual([['paused', 30_000]]));
  expect(service.requestsTo(SENT)).toHaveLength(1);
});
