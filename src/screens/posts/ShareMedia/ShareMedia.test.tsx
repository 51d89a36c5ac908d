import { fireEvent } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { copyText } from '@/platform/clipboard';
import { permissionService } from '@/platform/permissions';
import { shareText } from '@/platform/share';
import type { ShareOutcome } from '@/platform/share/types';
import { liveNotifyShared } from '@/state/live/liveNotifyShared';
import { post } from '@/state/posts/post';
import { app as appSlice } from '@/state/shell/app';
import { modal } from '@/state/shell/modal';
import { aCustomer } from '~/service/builders/aCustomer';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import ShareMedia from '.';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }));
jest.mock('@/platform/share', () => ({ shareText: jest.fn() }));
jest.mock('@/platform/permissions');
jest.mock('@/platform/analytics/track');

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(copyText).mockResolvedValue();
});

const LIVE_SHARED = 'POST /api/live-fitting-room/comments/share/v1';

type Options = { isSaveEnabled?: boolean; signedIn?: boolean };

const openSheet = async (params: object, { isSaveEnabled = true, signedIn }: Options = {}) => {
  const app = await openScreen(<ShareMedia />, {
    route: 'ShareMedia',
    params: { message: 'https://mivo.test/x', context: 'login', ...params },
    ...(signedIn && { signedInAs: aCustomer({ _id: 'me' }) }),
    before: ({ store }) => {
      store.dispatch(
        appSlice.creators.setData({ shareOptions: { isSaveVideoEnabled: isSaveEnabled } }),
      );
      store.dispatch(
        post.creators.updateData({
          clip: { _id: 'clip', mediaType: 'video', user: 'me' },
          photo: { _id: 'photo', mediaType: 'image' },
        }),
      );
    },
  });
  return {
    ...app,
    press: (option: string) => fireEvent.press(app.getByTestId(`ShareModal${option}Button`)),
    notice: () => noticeOf(app.store)?.title,
    card: () => modal.selectors.selectRequest(app.store.getState()),
  };
};

const events = () => jest.mocked(track).mock.calls.map(([name]) => name);

// biome-ignore format: a table
test.each<[string, object, Options, string]>([
  ['a video',                    { postId: 'clip' },                   {},                       'Report Save Copy Share'],
  ['a video that cannot be saved', { postId: 'clip' },                 { isSaveEnabled: false }, 'Report Copy Share'],
  ['a photo',                    { postId: 'photo' },                  {},                       'Report Copy Share'],
  ['a profile',                  { userId: 'ann' },                    {},                       'Report Copy Share'],
  ['a live show',                { liveId: 'show' },                   {},                       'Report Copy Share'],
  ['a show that is being made',  {},                                   {},                       'Copy Share'],
])('the options for %s', async (_, params, options, expected) => {
  const { queryByTestId } = await openSheet(params, options);
  const shown = ['Report', 'Save', 'Copy', 'Share'].filter(name =>
    queryByTestId(`ShareModal${name}Button`),
  );
  expect(shown.join(' ')).toBe(expected);
});

test.each([
  [{ postId: 'clip', userId: 'ann' }, 'post'],
  [{ userId: 'ann' }, 'user'],
  [{ liveId: 'show' }, 'live'],
])('reporting %j reports a %s', async (params, type) => {
  const { press, card } = await openSheet(params);
  press('Report');
  expect(card()).toMatchObject({
    routeName: 'Report',
    params: { type, dismissable: true, ...params },
  });
  expect(events()).toEqual(['share_media_loaded', 'share_media_option_pressed']);
});

test('a copied link is announced only once the clipboard has it', async () => {
  const { press, notice } = await openSheet({ userId: 'ann' });
  press('Copy');
  await eventually(() => expect(notice()).toBe('Link copied'));
  expect(copyText).toHaveBeenCalledWith('https://mivo.test/x');

  jest.mocked(copyText).mockRejectedValue(new Error('refused'));
  const refused = await openSheet({ userId: 'ann' });
  refused.press('Copy');
  await eventually(() => expect(refused.notice()).toBe('Something went wrong. Please try again.'));
});

test.each<[ShareOutcome, string | undefined, [string, object] | undefined]>([
  [{ kind: 'cancelled' }, undefined, undefined],
  [{ kind: 'shared' }, 'Link shared', ['post_shared_tapped', { postedByMe: 'yes' }]],
  [
    { kind: 'shared', channel: 'com.apple.UIKit.activity.Message' },
    'Link shared',
    ['post_shared', { channel: 'SMS', context: 'login', posterId: 'me', type: 'video' }],
  ],
  [{ kind: 'copied' }, 'Link copied', ['post_shared', { channel: 'Copy' }]],
])('the share sheet ends with %j', async (outcome, title, event) => {
  jest.mocked(shareText).mockResolvedValue(outcome);
  const { press, notice } = await openSheet({ postId: 'clip' }, { signedIn: true });
  press('Share');
  await eventually(() => expect(shareText).toHaveBeenCalledWith('https://mivo.test/x'));
  await eventually(() => expect(notice()).toBe(title));
  const [name, properties = {}] = event ?? ['share_media_option_pressed'];
  expect(track).toHaveBeenLastCalledWith(name, expect.objectContaining(properties));
});

test.each([
  [{ liveId: 'show' }, true, true],
  [{ liveId: 'show' }, false, false],
  [{ liveId: 'show', isMy: true }, true, false],
  [{ liveId: 'show', isVod: true }, true, false],
])('a copied link to %j, signed in %s: the show is told: %s', async (params, signedIn, isTold) => {
  const { press, notice, service, store } = await openSheet(params, { signedIn });
  press('Copy');
  await eventually(() => expect(notice()).toBe('Link copied'));
  // Without a value until the first request.
  expect(liveNotifyShared.selectors.selectLoading(store.getState()) !== undefined).toBe(isTold);
  if (isTold) {
    await eventually(() =>
      expect(service.requestsTo(LIVE_SHARED)).toMatchObject([{ body: { fittingRoomId: 'show' } }]),
    );
  }
});

test.each([
  ['granted', undefined, true],
  ['denied', 'limited', true],
  ['denied', 'blocked', false],
] as const)('permission %s, then %s: the download opens: %s', async (first, asked, isOpen) => {
  jest.mocked(permissionService.check).mockResolvedValue(first);
  jest.mocked(permissionService.request).mockResolvedValue(asked ?? 'blocked');
  const { press, card } = await openSheet({ postId: 'clip' });
  press('Save');
  await new Promise(resolve => setTimeout(resolve));
  expect(card()?.routeName).toBe(isOpen ? 'DownloadVideo' : undefined);
});
