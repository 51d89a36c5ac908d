/*
 * Builds the selectors through which the app reads a live show out of the post table. Most take
 * the record, or an empty one in its place, and derive a value from it; the lists and configs
 * derived from it are cached so that their identity holds between calls. Others combine these with
 * the player's position, the network, the stream recorder or the account. The caller passes in the
 * table's selectors and the test for a show that was not found, so nothing here fetches.
 */
import { weakMapMemoize } from 'reselect';
import type { LiveChannel, ProductInShow } from '@/api/records/live';
import { DEFAULT_STREAM_CONFIG, type StreamConfig } from '@/config/publisher';
import { getThumbImage } from '@/utils/pictures';
import { auth } from '../account/auth';
import { productSize } from '../closet/productSize';
import type { Post } from '../entities/records';
import { video } from '../feed/video';
import type { AppState } from '../kit';
import type { post } from '../posts/post';
import { network } from '../shell/network';
import { CHANNEL_TYPE, MEDIA_STATUSES, PUBLISH_STATUSES } from './constants';
import { streamRecorder } from './streamRecorder';

type ShowId = string | null | undefined;
type ShowFlag = (state: AppState, id: ShowId) => boolean;
type Products = readonly ProductInShow[];

/**
 * One shared object, and one shared list below: a fresh one at each call would miss the caches and
 * give components a new value every time.
 */
const NO_SHOW: Post = {};
const NO_PRODUCTS: Products = [];
const { pending, transmission, transcoding } = MEDIA_STATUSES;

// Each of these is cached by a part of the record that keeps its identity while it is unchanged, so
// a new count of viewers gives no new list.

const toIds = weakMapMemoize((products: Products) => products.map(({ id }) => id));
const toItems = weakMapMemoize((products: Products) =>
  products.map(({ id, sizelessSku }) => ({ id, sizelessSku })),
);

/** Latest first. Of two marks at one moment, the one listed later comes first. */
const toMarks = weakMapMemoize((products: Products) =>
  products
    .flatMap(({ id, sizelessSku, videoTimestamps = [] }) =>
      videoTimestamps.map(videoTimestamp => ({
        id,
        sizelessSku,
        videoTimestamp,
      })),
    )
    .sort((a, b) => a.videoTimestamp - b.videoTimestamp)
    .reverse(),
);

/**
 * Each field falls back by itself: options with only an fps of 25 keep the 25 and take the other
 * five values from the defaults. A 0 is kept, since only null and undefined fall back.
 */
const toStreamConfig = weakMapMemoize(
  (options: LiveChannel['options']): StreamConfig => ({
    width: options?.resolutionX ?? DEFAULT_STREAM_CONFIG.width,
    height: options?.resolutionY ?? DEFAULT_STREAM_CONFIG.height,
    fps: options?.fps ?? DEFAULT_STREAM_CONFIG.fps,
    bitrate: options?.bitrate ?? DEFAULT_STREAM_CONFIG.bitrate,
    maxBitrate: options?.maxBitrate ?? DEFAULT_STREAM_CONFIG.maxBitrate,
    minBitrate: options?.minBitrate ?? DEFAULT_STREAM_CONFIG.minBitrate,
  }),
);
/**
 * Nothing falls back here: what the channel leaves out stays undefined, and getIsPreparing counts
 * on that.
 */
const toZixiConfig = weakMapMemoize((options: LiveChannel['options']) => ({
  ip: options?.ip,
  port: options?.port,
  streamId: options?.streamId,
}));

/**
 * A missing status is not 1, so a show without a record is not online.
 */
const getIsOnline = ({ status }: Post) => status === 1;
const getIsOnAir = ({ externalMediaStatus: status }: Post) =>
  status === pending || status === transmission;
const getIsZixi = ({ liveChannel }: Post) => liveChannel?.type === CHANNEL_TYPE.zixi;
const getIngestUrl = ({ liveChannel }: Post) => liveChannel?.options?.ingestUrl;

/**
 * A Zixi channel needs ip, port and stream id together, any other channel just its ingest URL. A
 * show without a record has neither, and so counts as preparing.
 */
const getIsPreparing = (show: Post) => {
  const { ip, port, streamId } = toZixiConfig(show.liveChannel?.options);
  return getIsZixi(show) ? !(ip && port && streamId) : !getIngestUrl(show);
};

/** The player's position in a show, in milliseconds. */
const selectStreamTimestamp = (state: AppState, id: ShowId) =>
  1000 * (video.selectors.selectCurrentTime(state, id ?? '') ?? 0);

/**
 * How the app reads a show, over the post table's selectors. `selectWasNotFound` says that the
 * server has answered without the show.
 */
export const createLiveSelectors = (base: typeof post.selectors, selectWasNotFound: ShowFlag) => {
  // Turns a reader of one record into a selector by id. The reader always gets an object, so it
  // needs no check for a missing show, but every field in it may be undefined.
  const from =
    <Result>(read: (show: Post) => Result) =>
    (state: AppState, id: ShowId) =>
      read(base.selectItem(state, id) ?? NO_SHOW);
  // The list goes to the reader as it stands in the record, because the cached readers recognise
  // it by identity. A copy made here would defeat them.
  const fromProducts = <Result>(read: (products: Products) => Result) =>
    from(({ products }) => read(products ?? NO_PRODUCTS));
  const recorder = streamRecorder.selectors;
  const { selectIsVod, selectIsMyPost: selectIsMyLive } = base;

  const selectProducts = fromProducts(products => products);
  // Rests on the media status alone. The check for a failed load in live.ts uses it too, so a
  // record that lacks this field counts as not loaded there.
  const selectIsFetched = from(show => !!show.externalMediaStatus);
  const selectStreamEnded = from(show => show.externalMediaStatus === transcoding);
  const selectIsPublished = from(show => show.publishStatus === PUBLISH_STATUSES.published);
  const selectIsScheduled = from(show => show.publishStatus === PUBLISH_STATUSES.scheduled);
  const selectPreparingStream = from(getIsPreparing);
  const selectStreamNotActive = from(
    ({ publishStatus, status, externalMediaStatus }) =>
      publishStatus === PUBLISH_STATUSES.draft ||
      (status === 0 && externalMediaStatus === transmission),
  );
  // A missing isHostConnected counts as away. The other two conditions keep this false for a show
  // that has no record yet.
  const selectStreamWillContinueSoon = from(
    show => show.isHostConnected !== true && getIsOnline(show) && getIsOnAir(show),
  );
  // Being offline makes this true for any id, whatever the show's own state.
  const selectStreamStatus: ShowFlag = (state, id) =>
    selectStreamWillContinueSoon(state, id) || !network.selectors.selectIsConnected(state);
  // A record in the table wins: a show known from a list stays visible even when its own request
  // was refused.
  const selectStreamNotExists: ShowFlag = (state, id) =>
    !base.selectItem(state, id) && selectWasNotFound(state, id);
  const overlays = [
    selectIsScheduled,
    selectStreamStatus,
    selectStreamNotActive,
    selectStreamEnded,
    selectStreamNotExists,
  ];
  // Marks come latest first, so the first one not after the position is the current one. With
  // marks at 5000 and 20000 and the player at 12 seconds, 20000 is passed over and 5000 is found.
  // Before the first mark there is none.
  const selectCurrentMark = (state: AppState, id: ShowId) => {
    const position = selectStreamTimestamp(state, id);
    return toMarks(selectProducts(state, id)).find(mark => mark.videoTimestamp <= position);
  };

  // The post's selectors are spread first, so a selector below replaces one of the same name.
  return {
    ...base,
    selectOwnerName: from(({ ownerName }) => ownerName),
    selectTitle: from(({ title }) => title),
    selectImageUrl: from(({ imageUrl }) => imageUrl),
    selectPoster: from(show => getThumbImage(show.video?.thumbUrl)),
    selectHls: from(show => show.video?.hls),
    selectStatus: from(({ status }) => status),
    selectPublishedAt: from(({ publishedAt }) => publishedAt),
    selectScheduledOn: from(({ scheduledOn }) => scheduledOn),
    selectUpdatedAt: from(({ updatedAt }) => updatedAt),
    selectTotalViews: from(({ totalViews }) => totalViews),
    selectViewers: from(({ viewers }) => viewers ?? 0),
    selectIsMyLive,

    /** The whole record is there, not only the short form that lists carry. */
    selectIsFetched,
    selectIsOnline: from(getIsOnline),
    selectIsPublished,
    selectIsScheduled,
    selectShowCountdown: selectIsScheduled,
    selectIsPendingOrTransmission: from(getIsOnAir),
    /** The show is over, and its recording is not there yet. */
    selectStreamEnded,
    selectStreamNotActive,
    selectStreamNotExists,
    selectStreamWillContinueSoon,
    /** The picture cannot go on: the host is away, or the phone is offline. */
    selectStreamStatus,
    // Several can hold at once, such as a scheduled show on an offline phone. This only says that
    // at least one does.
    selectIsAnyOverlayVisible: (state: AppState, id: ShowId) =>
      overlays.some(select => select(state, id)),
    selectCanJoinToViewerRoom: (state: AppState, id: ShowId) =>
      selectIsFetched(state, id) && !selectIsVod(state, id),
    selectStreamTimestamp,

    selectProducts,
    selectProductsIds: fromProducts(toIds),
    selectItemsInStream: fromProducts(toItems),
    selectProductsLength: fromProducts(({ length }) => length),
    selectHasProducts: fromProducts(({ length }) => length > 0),
    selectReviewedItemsLength: fromProducts(
      products => products.filter(({ videoTimestamp }) => videoTimestamp).length,
    ),
    // True for a show without products as well, since there is nothing left to wait for.
    selectAreProductsPopulated: (state: AppState, id: ShowId) =>
      selectProducts(state, id).every(product =>
        productSize.selectors.selectItem(state, product.id),
      ),
    /** The host may still take the product out of the show. */
    selectProductEditable: (state: AppState, id: ShowId, productId: string) => {
      const product = selectProducts(state, id).find(entry => entry.id === productId);
      return !product?.videoTimestamp && !product?.addedByAdmin;
    },
    // Undefined until the player reaches the first mark.
    selectReviewingNowProductId: (state: AppState, id: ShowId) => selectCurrentMark(state, id)?.id,
    selectReviewingNowProductSizelessSku: (state: AppState, id: ShowId) =>
      selectCurrentMark(state, id)?.sizelessSku,

    selectChannelType: from(({ liveChannel }) => liveChannel?.type),
    selectIsZixi: from(getIsZixi),
    selectIngestUrl: from(getIngestUrl),
    selectStreamName: from(show => getIngestUrl(show)?.split('/').at(-1) ?? ''),
    selectStreamConfig: from(({ liveChannel }) => toStreamConfig(liveChannel?.options)),
    selectZixiStreamConfig: from(({ liveChannel }) => toZixiConfig(liveChannel?.options)),
    selectStreamerStartedBroadcastAt: from(show => show.streamerStartedBroadcastAt),
    /** The host cannot start yet: the channel does not say where to send the stream. */
    selectPreparingStream,
    // Needs all four: an account that may stream, the customer's own show, one that has not ended,
    // and no recording yet.
    selectCanRedirectToStreamer: (state: AppState, id: ShowId) =>
      !!auth.selectors.selectStreamingEnabled(state) &&
      selectIsMyLive(state, id) &&
      !selectStreamEnded(state, id) &&
      !selectIsVod(state, id),
    // Pending is not enough here, unlike in getIsOnAir: the media status must have reached
    // transmission. A recorder that is already streaming holds this back, so it does not ask for a
    // second start.
    selectStartStreaming: (state: AppState, id: ShowId) =>
      !recorder.selectIsStreaming(state) &&
      selectIsPublished(state, id) &&
      base.selectItem(state, id)?.externalMediaStatus === transmission,
    // The two recorder flags take no id, so they hide the interface for whichever show is asked
    // about.
    selectShouldHideStreamerInterface: (state: AppState, id: ShowId) =>
      recorder.selectIsWantEndOverlay(state) ||
      recorder.selectIsStreamFinished(state) ||
      selectPreparingStream(state, id),
  };
};
