import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { VerticalPager } from '@/platform/pager';
import { navigator } from '@/routes/service';
import { liveViewActivities } from '@/state/live/liveViewActivities';
import { post } from '@/state/posts/post';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { LiveDeck } from './LiveDeck';

jest.mock('../LivePost/LivePost', () => ({ LivePost: () => null }));
jest.mock('@/platform/analytics/track');

afterEach(() => jest.restoreAllMocks());

test('each show that was watched is summed up as the viewer moves on', async () => {
  const { store, service, unmount } = await openScreen(
    <LiveDeck data={['A', 'B']} hasNextPage={false} isLoading={false} fetchMore={jest.fn()} />,
    {
      route: 'LiveSearchPreview',
      params: { context: 'shop' },
      blankRoutes: ['UserProfile'],
      before: app => {
        jest.spyOn(Date, 'now').mockReturnValue(1_000_000);
        app.store.dispatch(post.creators.updateData({ A: { viewers: 10 }, B: { viewers: 3 } }));
      },
    },
  );
  const passTo = (time: number) => jest.mocked(Date.now).mockReturnValue(1_000_000 + time);

  passTo(8250);
  act(() => void store.dispatch(post.creators.updateData({ A: { viewers: 14 } })));
  fireEvent(screen.UNSAFE_getByType(VerticalPager), 'pageSelected', 1);
  passTo(9250);
  act(() => navigator.dispatch(StackActions.push('UserProfile')));
  act(() => navigator.goBack());
  passTo(10_250);
  const report = { progressKey: 'B', viewSessionId: 'v', currentTime: 1 };
  act(() => void store.dispatch(liveViewActivities.creators.setPaused(report)));
  unmount();

  expect(jest.mocked(track).mock.calls).toMatchObject([
    ['live_loaded', { liveId: 'A', context: 'shop' }],
    ['live_loaded', { liveId: 'B' }],
    [
      'live_viewed',
      { liveId: 'A', origin: 'shop', totalTime: 8.25, viewersDiff: 4, context: 'swipe_out' },
    ],
    ['live_viewed', { liveId: 'B', totalTime: 1, context: 'go_ahead' }],
    ['live_viewed', { liveId: 'B', totalTime: 2, viewersDiff: 0, context: 'go_back' }],
  ]);
  jest.restoreAllMocks();
  await eventually(() => expect(service.world.live.activities).toHaveLength(1));
});
