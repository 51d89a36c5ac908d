import type { ProductSizeId } from '@/api/records/catalogue';
import { getIsNetworkError } from '@/api/responses';
import {
  NET_STREAM_STATUS_PREFIX,
  STREAM_MIN_QOS_FPS,
  STREAM_STATUS_CONNECTED,
  STREAM_STATUS_CONNECTION_CLOSED,
  STREAM_STATUS_CONNECTION_FAILED,
  STREAM_STATUS_STARTED,
} from '@/config/publisher';
import { createLocalSlice, type ErrorAction, type FetchAction } from '../kit';
import { liveFinish, liveReviewProduct, willBroadcast } from './hostRequests';

type State = {
  /** The torch is on. */
  flashMode: boolean;
  frontCamera: boolean;
  muted: boolean;
  /** The host is being asked whether to end the show. */
  wantEndOverlay: boolean;
  streamFinished: boolean;
  /** True asks the publisher to start, false to stop. Unset, as after an interruption, asks nothing. */
  isStreaming: boolean | undefined;
  /** The publisher's connection to the ingest server. */
  isConnected: boolean | undefined;
  reviewingNowProduct: ProductSizeId | undefined;
  /** Every product that the host has marked since the recorder opened, with repeats. */
  reviewedProducts: readonly ProductSizeId[];
  /** The camera can be switched. */
  isMivoCameraEnabled: boolean;
  streamStatus: string | undefined;
  currentFps: number | null | undefined;
};

const initialState: State = {
  flashMode: false,
  frontCamera: false,
  muted: false,
  wantEndOverlay: false,
  streamFinished: false,
  isStreaming: undefined,
  isConnected: undefined,
  reviewingNowProduct: undefined,
  reviewedProducts: [],
  isMivoCameraEnabled: true,
  streamStatus: undefined,
  currentFps: undefined,
};

const IS_CONNECTED_BY_STATUS = new Map([
  [STREAM_STATUS_CONNECTED, true],
  [STREAM_STATUS_CONNECTION_CLOSED, false],
  [STREAM_STATUS_CONNECTION_FAILED, false],
]);

/** The host's controls while broadcasting, and what the publisher last reported. */
export const streamRecorder = createLocalSlice('streamRecorder', {
  initialState,
  actions: {
    mivoCamera: ({ frontCamera }) => ({ frontCamera: !frontCamera }),
    setMivoCameraEnabled: (_, isMivoCameraEnabled: boolean) => ({ isMivoCameraEnabled }),
    mivoFlashMode: ({ flashMode }) => ({ flashMode: !flashMode }),
    mivoMuted: ({ muted }) => ({ muted: !muted }),
    setWantEndOverlay: (_, wantEndOverlay: boolean) => ({ wantEndOverlay }),
    setStreamFinished: (_, streamFinished: boolean) => ({
      streamFinished,
      wantEndOverlay: !streamFinished,
    }),
    setIsStreaming: (_, isStreaming?: boolean) => ({ isStreaming }),
    setIsConnected: (_, isConnected: boolean) => ({ isConnected, currentFps: null }),
    setFps: (_, currentFps: number) => ({ currentFps }),
    setStreamStatus: ({ isConnected }, streamStatus: string) => ({
      streamStatus,
      isConnected: IS_CONNECTED_BY_STATUS.get(streamStatus) ?? isConnected,
    }),
    reset: () => initialState,
  },
  reactions: {
    [willBroadcast.types.SET_DATA]: () => ({ isStreaming: true }),
    // The show goes on without a picture, so the host is asked again.
    [liveFinish.types.SET_ERROR]: ({ streamFinished }, { payload }: ErrorAction) =>
      streamFinished && !payload.isWaiting && getIsNetworkError(payload)
        ? { streamFinished: false, wantEndOverlay: true }
        : undefined,
    // The host sees the mark at once, and keeps it whatever the server answers.
    [liveReviewProduct.types.FETCH]: (
      { reviewedProducts },
      { payload }: FetchAction<{ payload: { id: ProductSizeId } }>,
    ) =>
      payload && {
        reviewingNowProduct: payload.data.payload.id,
        reviewedProducts: [...reviewedProducts, payload.data.payload.id],
      },
  },
  selectors: {
    selectIsFrontCamera: ({ frontCamera }) => frontCamera,
    selectIsFlashMode: ({ flashMode }) => flashMode,
    selectIsMuted: ({ muted }) => muted,
    selectIsWantEndOverlay: ({ wantEndOverlay }) => wantEndOverlay,
    selectIsStreamFinished: ({ streamFinished }) => streamFinished,
    selectIsStreaming: ({ isStreaming }) => isStreaming,
    selectIsConnected: ({ isConnected }) => isConnected,
    selectIsMivoCameraEnabled: ({ isMivoCameraEnabled }) => isMivoCameraEnabled,
    selectStreamStatus: ({ streamStatus }) => streamStatus,
    selectReviewingNowProductId: ({ reviewingNowProduct }) => reviewingNowProduct,
    selectIsReviewed: ({ reviewedProducts }, id: ProductSizeId) => reviewedProducts.includes(id),
    selectCamera: ({ frontCamera }): 'front' | 'back' => (frontCamera ? 'front' : 'back'),
    selectIsStatusStarted: ({ streamStatus }) => streamStatus === STREAM_STATUS_STARTED,
    selectHasZeroFps: ({ currentFps }) => currentFps === 0,
    selectIsPublishingButNotStreamingAnyFrame: ({ isStreaming, streamStatus = '', currentFps }) =>
      isStreaming === true &&
      streamStatus.startsWith(NET_STREAM_STATUS_PREFIX) &&
      typeof currentFps === 'number' &&
      currentFps < STREAM_MIN_QOS_FPS,
  },
});
