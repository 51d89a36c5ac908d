import type { CurrentUserAnswer } from '@/api/records/account';
import type { FeedPreference } from '@/api/records/posts';
import type { ConfigRecord } from '@/api/records/shell';
import {
  type Action,
  actionType,
  createLocalSlice,
  type ResultAction,
  SIGN_OUT,
  stateActionType,
} from '../kit';
import { isOlderVersion } from './versions';

export type DarkModeChoice = 'On' | 'Off' | 'System';

/** What the app store says about the installed version. */
type UpdateData = { isNeeded?: boolean; storeUrl?: string; currentVersion?: string };

/**
 * The server's settings share this state with the local ones: each answer overwrites the fields
 * that it has.
 */
type State = ConfigRecord & {
  /** The server ended the last session, not the customer. */
  apiLogoutError: boolean;
  anonymousUserFeedPreference: FeedPreference | null;
  /** The analytics identity of whoever signed in last. It stays after sign-out. */
  lastEmail: string | null;
  updateData: UpdateData;
  /** An over-the-air update is being installed, and the app is about to reload. */
  isReloadingByCodePush: boolean;
  darkMode: DarkModeChoice | null;
  muted: boolean;
  /** The label of the installed over-the-air update. */
  codePushVersion: string | null;
  isCustomPlayerEnabled?: boolean | null;
};

/** Dollars, until the server says otherwise. */
const INVITE_CREDITS = 30;
/** The most items in one order, until the server says otherwise. */
const MAX_CLOSET_COUNT = 12;

/** What the phone knows whoever uses it: its own choices, and the server's settings. */
export const app = createLocalSlice('app', {
  initialState: {
    apiLogoutError: false,
    anonymousUserFeedPreference: null,
    lastEmail: null,
    updateData: {},
    isManageVideoAudioChannelEnabled: false,
    maxClosetItemCountForOrder: MAX_CLOSET_COUNT,
    isReloadingByCodePush: false,
    darkMode: null,
    muted: false,
    codePushVersion: null,
    isCustomPlayerEnabled: false,
    isPhoneVerificationForOrderRequired: false,
  } as State,
  dontResetOnLogoutSuccess: true,
  // The app store is asked afresh at every start.
  persisted: { except: ['updateData'] },
  actions: {
    setAnonymousUserFeedPreference: (_, anonymousUserFeedPreference: FeedPreference | null) => ({
      anonymousUserFeedPreference,
    }),
    setData: (_, data: Partial<State>) => ({ ...data, apiLogoutError: false }),
    setUpdateInstalled: (_, isReloadingByCodePush: boolean) => ({ isReloadingByCodePush }),
    setDarkMode: (_, darkMode: DarkModeChoice) => ({ darkMode }),
    mivoMuted: ({ muted }) => ({ muted: !muted }),
  },
  reactions: {
    [SIGN_OUT]: (state, { payload }: Action<{ apiLogoutError?: boolean }>) => ({
      anonymousUserFeedPreference: null,
      apiLogoutError: payload?.apiLogoutError === true || state.apiLogoutError,
    }),
    [stateActionType('credentials', 'setCredentials')]: () => ({ apiLogoutError: false }),
    [actionType('config', 'setData')]: (_, { payload }: Action<ConfigRecord>) => payload,
    [actionType('auth', 'setData')]: (
      { lastEmail },
      { payload }: ResultAction<CurrentUserAnswer>,
    ) => ({
      lastEmail: payload.data.user?.trackId || lastEmail,
      isCustomPlayerEnabled: payload.data.user?.isCustomPlayerEnabled,
    }),
  },
  selectors: {
    selectIsSaveVideoEnabled: ({ shareOptions }) => shareOptions?.isSaveVideoEnabled ?? false,
    selectApiLogoutError: ({ apiLogoutError }) => apiLogoutError,
    selectAnonymousUserFeedPreference: state => state.anonymousUserFeedPreference,
    selectLastEmail: ({ lastEmail }) => lastEmail,
    selectMinMobileVersion: ({ minMobileVersion }) => minMobileVersion,
    selectUpdateData: ({ updateData }) => updateData,
    /**
     * The installed version is older than the server accepts, and the app store has a newer one.
     */
    selectShouldForceUpdate: ({ updateData, minMobileVersion }) => {
      const { isNeeded, storeUrl, currentVersion } = updateData;
      return (
        isNeeded === true &&
        !!storeUrl &&
        !!currentVersion &&
        !!minMobileVersion &&
        isOlderVersion(currentVersion, minMobileVersion)
      );
    },
    selectStoreUrl: ({ updateData }) => updateData.storeUrl,
    selectManageVideoAudioChannel: state => state.isManageVideoAudioChannelEnabled,
    selectIsReloadingByCodePush: ({ isReloadingByCodePush }) => isReloadingByCodePush,
    selectDarkMode: ({ darkMode }): DarkModeChoice => darkMode ?? 'System',
    selectIsAutoDarkMode: ({ darkMode }) => (darkMode ?? 'System') === 'System',
    selectIsSelectedDarkMode: ({ darkMode }) => darkMode === 'On',
    selectHowClosetWorksPostHash: ({ howClosetWorksPostHash }) => howClosetWorksPostHash,
    selectMuted: ({ muted }) => muted,
    selectMaxClosetCount: ({ maxClosetItemCountForOrder }) =>
      maxClosetItemCountForOrder ?? MAX_CLOSET_COUNT,
    selectCodePushLabel: ({ codePushVersion }) => codePushVersion,
    selectInviteCredits: ({ inviteCredits }) => inviteCredits ?? INVITE_CREDITS,
    selectProgressInterval: ({ liveShowStatistics }) => liveShowStatistics?.progressInterval,
    selectCustomPlayerFlag: ({ isCustomPlayerEnabled }) => isCustomPlayerEnabled,
    selectPhoneVerificationRequired: state => state.isPhoneVerificationForOrderRequired,
  },
});
