import { createSelector } from 'reselect';
import { type Action, type AppState, actionType, createLocalSlice, getIsReplayed } from '../kit';
import { order } from '../orders/order';
import { searchKeptItems } from '../orders/searchKeptItems';
import { reviewUpload } from './reviewUpload';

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
  /** Publish was pressed, and the review is not created yet. */
  publishScheduled: boolean;
  /** Since the last request, Publish was pressed again or a clip deleted: what is queued then goes out. */
  scheduledAgain: boolean;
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
  publishScheduled: false,
  scheduledAgain: false,
  published: false,
  resetTimer: false,
  keptItems: [],
};

const RECORDING = { recordMode: true, shouldBeRecording: true };
const CHOOSING = { recordMode: false, shouldBeRecording: false };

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
    schedulePublish: () => ({ publishScheduled: true, scheduledAgain: true, published: false }),
    /** For when no clip is left to publish: the next one must not go out without a tap. */
    cancelPublish: () => ({ publishScheduled: false, scheduledAgain: false }),
    toggleTimerReset: ({ resetTimer }) => ({ resetTimer: !resetTimer }),
    addItemToReview: ({ keptItems }, itemId: string) => ({ keptItems: [...keptItems, itemId] }),
  },
  reactions: {
    [actionType('createReview', 'fetch')]: (_, action: Action) =>
      getIsReplayed(action) ? undefined : { scheduledAgain: false, published: false },
    [actionType('createReview', 'setData')]: ({ scheduledAgain }) => ({
      published: true,
      publishScheduled: scheduledAgain,
    }),
    // This has replaced the request for the review: what is left of it is sent anew.
    [actionType('deleteAdvicePost', 'fetch')]: ({ publishScheduled }, action: Action) =>
      getIsReplayed(action) ? undefined : { scheduledAgain: publishScheduled },
  },
  selectors: {
    selectRecordMode: ({ recordMode }) => recordMode,
    selectChooseMode: ({ recordMode }) => !recordMode,
    selectShouldBeRecording: ({ shouldBeRecording }) => shouldBeRecording,
    selectIsRecording: ({ recording }) => recording,
    selectIsSingleRecording: ({ singleRecord }) => singleRecord,
    selectIsLongPress: ({ longPress }) => longPress,
    selectResetTimer: ({ resetTimer }) => resetTimer,
    selectPublishScheduled: ({ publishScheduled }) => publishScheduled,
    selectScheduledAgain: ({ scheduledAgain }) => scheduledAgain,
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
