import type { LiveCommentRecord, LiveShowRecord } from '@/api/records/live';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aLiveComment, aPlannedShow, aShow } from '~/service/builders/aShow';
import { hold } from '~/test/hold';
import { eventually, startApp } from '~/test/startApp';
import { video } from '../feed/video';
import type { Action } from '../kit';
import { post } from '../posts/post';
import {
  broadcastStarted,
  liveCreate,
  liveFinish,
  liveProducts,
  livePublish,
  liveReviewProduct,
  willBroadcast,
} from './hostRequests';
import { friendsSelectedToLive, liveFriendsSearch } from './invitations';
import { live } from './live';
import { liveByGroupSearch } from './liveByGroupSearch';
import { liveCommentAdd, liveComments, liveCommentsList, MAX_LIVE_COMMENTS } from './liveComments';
import { liveReaction, liveReactions, liveReactionsList } from './liveReactions';
import { streamRecorder } from './streamRecorder';
import { streamWizard } from './streamWizard';

jest.mock('expo-file-system', () => ({
  File: jest.fn(() => ({ bytes: async () => Buffer.from('a picture') })),
}));

const host = aCustomer({ _id: 'host', streamingEnabled: true });

const start = async () => {
  const { store, service } = await startApp({ signedInAs: host });
  return { service, dispatch: store.dispatch, getState: store.getState };
};

const withShow = (show: Partial<Omit<LiveShowRecord, 'user'>>) =>
  post.creators.updateData({ s1: show });

const aPage = (type: string, data: unknown[], meta = {}): Action => ({
  type,
  payload: { groupKey: 's1', data: { data, isLast: true } },
  meta,
  ...{ request: { payload: {} } },
});

test('the product under review is that of the last mark before the player', async () => {
  const { dispatch, getState } = await start();
  dispatch(
    withShow({
      products: [
        { id: 'A', videoTimestamps: [5000, 30_000, 40_000] },
        { id: 'B', videoTimestamps: [12_000, 40_000] },
        { id: 'never' },
      ],
    }),
  );
  const seen = [4, 5, 12, 30, 11, 40].map(currentTime => {
    const report = { progressKey: 's1', currentTime, seekableDuration: 60, viewTimestamp: 1 };
    dispatch(video.creators.setProgress(report));
    return live.selectors.selectReviewingNowProductId(getState(), 's1');
  });
  expect(seen).toEqual([undefined, 'A', 'B', 'A', 'A', 'B']);
});

test.each([
  ['a refusal', { status: 403, body: { code: 'LR003' } }, true],
  ['an answer without the show', { data: null }, true],
  ['"LR002", which has the ended overlay', { status: 404, body: { code: 'LR002' } }, false],
  ['a fault of the server', { status: 500, body: { code: 'SRV500' } }, false],
])('whether a show is known not to exist after %s', async (_name, answer, expected) => {
  const { service, dispatch, getState } = await start();
  service.answer('GET /api/live-fitting-room/s1/v1', answer);
  dispatch(live.creators.fetch({ data: 's1' }));
  expect(live.selectors.selectStreamNotExists(getState(), 's1')).toBe(false);
  await eventually(() => expect(live.selectors.selectItemLoading(getState(), 's1')).toBe(false));
  expect(live.selectors.selectStreamNotExists(getState(), 's1')).toBe(expected);
});

test('a show that has ended meanwhile does not come back with an older answer', async () => {
  const { service, dispatch, getState } = await start();
  const before = aShow({ _id: 's1', updatedAt: '2026-05-01T10:00:00.500Z' });
  const release = hold({ service }, 'GET /api/live-fitting-room/s1/v1');
  dispatch(live.creators.fetch({ data: 's1' }));
  dispatch(withShow({ externalMediaStatus: 'transcoding', updatedAt: '2026-05-01T10:00:01Z' }));
  release({ data: before });
  await eventually(() => expect(live.selectors.selectTitle(getState(), 's1')).toBe(before.title));
  expect(live.selectors.selectStreamEnded(getState(), 's1')).toBe(true);
});

test('a show ends within seconds, though a change of its products is not answered', async () => {
  const { service, dispatch } = await start();
  const show = aShow({ _id: 's1', user: aPerson({ _id: host._id }) });
  service.world.shows = [show];
  hold({ service }, 'PUT /social/live-shows/:id/products/v1');
  dispatch(liveProducts.creators.fetch({ data: { liveId: 's1', products: [] } }));
  dispatch(liveFinish.creators.fetch({ data: 's1' }));
  await eventually(() => expect(show.externalMediaStatus).toBe('transcoding'));
});

describe('the chat', () => {
  const at = (seconds: number, given: Partial<LiveCommentRecord> = {}) =>
    aLiveComment('s1', { id: `c${seconds}`, videoTimestamp: 1000 * seconds, ...given });

  test('pages and pushed comments make one list, newest first, without repeats', async () => {
    const { dispatch, getState } = await start();
    const { SET_DATA, SET_MORE_DATA } = liveComments.types;
    const listAt = (time?: number) =>
      liveCommentsList.selectors.selectItems(getState(), 's1', time).map(({ id }) => id);

    dispatch(aPage(SET_MORE_DATA, [at(1)], { backward: true }));
    dispatch(aPage(SET_DATA, [at(40), null, { ...at(35), body: {} }]));
    dispatch(aPage(SET_MORE_DATA, [at(40), at(30)]));
    dispatch(aPage(SET_MORE_DATA, [at(60), at(50), at(40)], { backward: true }));
    for (const comment of [at(70), at(70), {}]) {
      dispatch(liveComments.creators.addComment(comment));
    }
    expect(listAt()).toEqual(['c70', 'c60', 'c50', 'c40', 'c30']);
    expect(listAt(50_000)).toEqual(['c50', 'c40', 'c30']);
    expect(listAt(2000)).toHaveLength(5);

    dispatch(liveComments.creators.resetComments('s1'));
    expect(listAt()).toEqual([]);
    expect(liveComments.selectors.selectData(getState())).toEqual({});
  });

  test('a comment that never arrived is sent again, though the same was said before', async () => {
    const { service, dispatch } = await start();
    service.world.shows = [aShow({ _id: 's1' })];
    const { comments } = service.world.live.stageOf('s1');
    const say = () =>
      dispatch(liveCommentAdd.creators.fetch({ data: { fittingRoomId: 's1', body: 'Nice!' } }));
    say();
    await eventually(() => expect(comments).toHaveLength(1));
    service.answer('POST /api/live-fitting-room/comments/v1', { connection: 'lost', times: 1 });
    say();
    await eventually(() => expect(comments).toHaveLength(2));
  });

  test('a busy show keeps only its newest comments, and can page back to the rest', async () => {
    const { dispatch, getState } = await start();
    dispatch(aPage(liveComments.types.SET_DATA, [at(0)]));
    for (let second = 1; second <= MAX_LIVE_COMMENTS; second++) {
      dispatch(liveComments.creators.addComment(at(second)));
    }
    const { selectItemsLength, selectLastItemId, selectCanFetchMore } = liveCommentsList.selectors;
    expect(selectItemsLength(getState(), 's1')).toBe(MAX_LIVE_COMMENTS);
    expect(selectLastItemId(getState(), 's1')).toBe('c1');
    expect(selectCanFetchMore(getState(), 's1')).toBe(true);
  });

  test('reactions are forgotten only with their show named', async () => {
    const { dispatch, getState } = await start();
    const read = (time?: number) => [
      liveReactionsList.selectors.selectFirstItem(getState(), 's1', time)?.id,
      liveReaction.selectors.selectReaction(getState(), 's1')?.createdAt,
    ];
    dispatch(aPage(liveReactions.types.SET_DATA, [at(10), at(8), at(3)]));
    dispatch(liveReactions.creators.addReaction(at(11, { createdAt: 'now' })));
    dispatch(liveReactions.creators.reset());
    expect([read(9000), read(2000)]).toEqual([
      ['c8', 'now'],
      [undefined, 'now'],
    ]);
    expect(Object.keys(liveReaction.selectors.selectState(getState()))).toEqual(['s1']);
    dispatch(liveReactions.creators.reset('s1'));
    expect(read()).toEqual([undefined, undefined]);
  });
});

test("a group's next page is not asked for while it is on its way", async () => {
  const { service, dispatch, getState } = await start();
  const { creators, selectors } = liveByGroupSearch;
  service.answer('GET /api/live-fitting-room/by-group/g/v1', {
    data: [aPlannedShow()],
    nextPageParams: 'page=2',
  });
  dispatch(creators.fetch({ data: { liveGroupId: 'g' } }));
  await eventually(() => expect(selectors.selectCanFetchMore(getState(), 'g')).toBe(true));
  dispatch(creators.fetchMore({ data: { liveGroupId: 'g', nextPageParams: 'page=2' } }));
  expect(selectors.selectCanFetchMore(getState(), 'g')).toBe(false);
});

test("the host's requests move the wizard, the show and the recorder", async () => {
  const { dispatch, getState } = await start();
  const photo = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
  dispatch(liveCreate.creators.fetch({ data: { photo, title: 'Spring looks' } }));
  await eventually(() =>
    expect(streamWizard.selectors.selectState(getState())).toMatchObject({
      step: 1,
      thumbnail: photo,
    }),
  );
  const liveId = liveCreate.selectors.selectData(getState()) ?? '';
  expect(live.selectors.selectPreparingStream(getState(), liveId)).toBe(true);

  dispatch(livePublish.creators.fetch({ data: { liveId, channelType: 'rtmp' } }));
  await eventually(() =>
    expect(live.selectors.selectStartStreaming(getState(), liveId)).toBe(true),
  );
  expect(live.selectors.selectStreamName(getState(), liveId)).toMatch(/^[\w-]{36}$/);
  expect(live.selectors.selectCanRedirectToStreamer(getState(), liveId)).toBe(true);

  const before = Date.now();
  dispatch(willBroadcast.creators.fetch({ data: liveId }));
  await eventually(() => expect(streamRecorder.selectors.selectIsStreaming(getState())).toBe(true));
  expect(
    broadcastStarted.selectors.selectWillBroadcastResponseTimestamp(getState()),
  ).toBeGreaterThanOrEqual(before);

  const payload = { id: 'p1', videoTimestamp: 5 };
  dispatch(liveReviewProduct.creators.fetch({ data: { liveId, payload } }));
  expect(streamRecorder.selectors.selectIsReviewed(getState(), 'p1')).toBe(true);

  const { setStreamStatus, setFps } = streamRecorder.creators;
  dispatch(setStreamStatus('connectionSuccess'));
  dispatch(setStreamStatus('NetStream.Publish.Start'));
  const weakAt = [14, 15].map(fps => {
    dispatch(setFps(fps));
    return streamRecorder.selectors.selectIsPublishingButNotStreamingAnyFrame(getState());
  });
  expect(weakAt).toEqual([true, false]);
  expect(streamRecorder.selectors.selectIsConnected(getState())).toBe(true);
});

test('a poster that is answered after the host has closed the wizard moves nobody', async () => {
  const { dispatch, getState } = await start();
  dispatch(streamWizard.creators.setStep(2));
  const photo = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };
  dispatch(liveCreate.creators.fetch({ data: { photo, title: 'Spring looks' } }));
  dispatch(streamWizard.creators.resetStep());
  await eventually(() => expect(streamWizard.selectors.selectThumbnail(getState())).toEqual(photo));
  expect(streamWizard.selectors.selectStep(getState())).toBe(0);
});

test('the invite list shows the current phrase, the empty one too, and each person once', async () => {
  const { service, dispatch, getState } = await start();
  const contact = { phoneNumber: '555', fullName: 'Zoe' };
  const [u1, u2] = [{ id: 'u1' }, { id: 'u2' }];
  service.answer('POST /api/live-fitting-room/invite-friends/search/v2', {
    notOnPlatform: [contact],
    mivoUsers: [u1, u2],
    connected: [u1],
  });
  const { creators, selectors } = liveFriendsSearch;
  dispatch(creators.setSearchPhrase(''));
  dispatch(creators.fetch({ data: { searchPhrase: '', phoneBook: [] } }));
  await eventually(() =>
    expect(selectors.selectFriends(getState())).toMatchObject([{ id: '555Zoe' }, u2, u1]),
  );
  dispatch(creators.setSearchPhrase('a'));
  expect(selectors.selectHasItems(getState())).toBe(false);

  for (const id of 'aabcdefg') {
    dispatch(friendsSelectedToLive.creators.selectItem({ id }));
  }
  expect(friendsSelectedToLive.selectors.selectFirstUsers(getState())).toEqual([...'abcde']);
  expect(friendsSelectedToLive.selectors.selectSelectedMoreCount(getState())).toBe(2);
});
