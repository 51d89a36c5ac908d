import { createSelector } from 'reselect';
import {
  type Action,
  type AppState,
  actionType,
  createLocalSlice,
  type ErrorAction,
  getIsReplayed,
} from '../kit';
import { order } from '../orders/order';
import { searchKeptItems } from '../orders/searchKeptItems';
import { reviewUpload } from './reviewUpload';

/**
 * What has become of a tap on Publish, until the review is out:
 * - `scheduled`: it is sent once all its clips are uploaded;
 * - `sent`: the server has it, or it waits for the network;
 * - `refused`: it waits for a new clip, or another tap;
 * - `mended`: it has a new clip, and is sent like a scheduled one unless a clip is taken out.
 */
type Publishing = 'scheduled' | 'sent' | 'refused' | 'mended';

type State = {
  /** What the camera reports. */
  recording: boolean;
  /** What the camera is told. False while paused. */
  shouldBeRecording: boolean;
  /** The recording was started by holding the button. */
  singleRecord: boolean;
  /** The button is being held. */
  longPress: boolean;
  /** A recording is under way, running or paused. Otherwise the customer chooses an item. */
  recordMode: boolean;
  activeItem: string | null;
  publishing: Publishing | null;
  published: boolean;
  /** Each change of it resets the recording's timer. */
  resetTimer: boolean;
  /** Added to the review by hand, in that order. */
  keptItems: readonly string[];
};

const initialState: State = {
  recording: false,
  shouldBeRecording: false,
  singleRecord: false,
  longPress: false,
  recordMode: false,
  activeItem: null,
  publishing: null,
  published: false,
  resetTimer: false,
  keptItems: [],
};

const RECORDING = { recordMode: true, shouldBeRecording: true };
const CHOOSING = { recordMode: false, shouldBeRecording: false };

/** From another step it changes nothing: Publish may have been pressed again while a request was out. */
const advance = ({ publishing }: State, from: Publishing, to: Publishing | null): Partial<State> =>
  publishing === from ? { publishing: to } : {};

const slice = createLocalSlice('orderReview', {
  initialState,
  actions: {
    onPressRecordButton: ({ shouldBeRecording }) => ({
      recordMode: true,
      shouldBeRecording: !shouldBeRecording,
      longPress: false,
    }),
    onLongPressRecordButton: () => ({ ...RECORDING, singleRecord: true, longPress: true }),
    onPressOutRecordButton: ({ longPress }) =>
      longPress ? { ...CHOOSING, singleRecord: false, longPress: false } : undefined,
    onPressRecordAgainButton: () => RECORDING,
    stopRecordingAndLeaveRecordMode: () => CHOOSING,
    setRecording: (_, recording: boolean) => ({ recording }),
    setShouldBeRecording: (_, shouldBeRecording: boolean) => ({ shouldBeRecording }),
    setRecordMode: (_, recordMode: boolean) => ({ recordMode }),
    setActiveItem: (_, activeItem: string) => ({ activeItem }),
    schedulePublish: () => ({ publishing: 'scheduled' as const, published: false }),
    /** For when no clip is left to publish: the next one must not go out without a tap. */
    cancelPublish: () => ({ publishing: null }),
    toggleTimerReset: ({ resetTimer }) => ({ resetTimer: !resetTimer }),
    addItemToReview: ({ keptItems }, itemId: string) => ({ keptItems: [...keptItems, itemId] }),
  },
  reactions: {
    [actionType('createReview', 'fetch')]: (_, action: Action) =>
      getIsReplayed(action) ? undefined : { publishing: 'sent' as const, published: false },
    [actionType('createReview', 'setData')]: state => ({
      ...advance(state, 'sent', null),
      published: true,
    }),
    [actionType('createReview', 'setError')]: (state, { payload }: ErrorAction) =>
      payload.isWaiting ? undefined : advance(state, 'sent', 'refused'),
    // This has replaced the request for the review: what is left of it is sent anew.
    [actionType('deleteAdvicePost', 'fetch')]: (state, action: Action) =>
      getIsReplayed(action) ? undefined : advance(state, 'sent', 'scheduled'),
    [reviewUpload.types.ADD_TO_UPLOAD]: state => advance(state, 'refused', 'mended'),
    // The clip may be recorded again while the others are uploaded.
    [reviewUpload.types.ERASE_UPLOAD]: state => advance(state, 'mended', 'refused'),
  },
  selectors: {
    selectRecordMode: ({ recordMode }) => recordMode,
    selectChooseMode: ({ recordMode }) => !recordMode,
    selectShouldBeRecording: ({ shouldBeRecording }) => shouldBeRecording,
    selectIsRecording: ({ recording }) => recording,
    selectIsSingleRecording: ({ singleRecord }) => singleRecord,
    selectIsLongPress: ({ longPress }) => longPress,
    selectResetTimer: ({ resetTimer }) => resetTimer,
    selectPublishing: ({ publishing }) => publishing,
    selectPublished: ({ published }) => published,
    /** A recording that was started by a tap is paused. */
    selectShowNext: ({ singleRecord, recordMode, shouldBeRecording }) =>
      !singleRecord && recordMode && !shouldBeRecording,
  },
});

/** The items that the camera offers: those with a clip, those at home, those added by hand. */
const selectSliderItems = createSelector(
  [
    reviewUpload.selectors.selectItemsIds,
    order.selectors.selectAllProductsWithMe,
    searchKeptItems.selectors.selectItems,
    (state: AppState) => slice.selectors.selectState(state).keptItems,
  ],
  (queued, inBoxes, kept, added) => [
    ...new Set([...queued, ...(inBoxes.length > 0 ? inBoxes : kept), ...added]),
  ],
);

const selectActiveItem = (state: AppState): string | undefined =>
  slice.selectors.selectState(state).activeItem ?? selectSliderItems(state)[0];

/** Recording a video review of a box: the record button, the item in turn, and publishing. */
export const orderReview = {
  ...slice,
  selectors: { ...slice.selectors, selectSliderItems, selectActiveItem },
};
