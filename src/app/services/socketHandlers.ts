/*
 * Turns the socket's events into store actions, notices and navigation. `createSocketHandlers`
 * builds a map from event name to handler over one store, and each payload passes `withRecord` or
 * `shaped` before a handler such as `onMessage` or `onLiveUpdate` sees it. Messages and
 * notifications mostly serve as a signal to fetch again, while shows, comments and reactions go
 * into the store from the payload itself. Handlers read the state when the event comes, and a
 * delayed show update reads it once more when its time is up.
 */
import { post as showShape } from '@/api/records/content';
import type { LiveShowRecord } from '@/api/records/live';
import { liveComment, liveReaction } from '@/api/records/live';
import type { ChatMessageRecord } from '@/api/records/messages';
import { chatMessage } from '@/api/records/messages';
import type { Shape } from '@/api/shape';
import type { SocketHandlers } from '@/api/socket/transport';
import { FETCH_POSTS_LIMIT } from '@/config/constants';
import { ACTIVITY_TYPES } from '@/config/notificationActivities';
import { MESSAGE_TYPES } from '@/hooks/messages/constants';
import { t } from '@/i18n/t';
import { navigate, navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import type { Post } from '@/state/entities/records';
import { liveSchema } from '@/state/entities/schemas';
import { video } from '@/state/feed/video';
import type { Action, AppState } from '@/state/kit';
import { normalize } from '@/state/kit/normalize';
import { live } from '@/state/live/live';
import { liveComments } from '@/state/live/liveComments';
import { liveReactions } from '@/state/live/liveReactions';
import { badge } from '@/state/messages/badge';
import { chat } from '@/state/messages/chat';
import { chatOutbox } from '@/state/messages/chatOutbox';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { stylist } from '@/state/messages/stylist';
import { post } from '@/state/posts/post';
import { modal } from '@/state/shell/modal';
import { showNotice } from '@/state/shell/notifications';
import { userPosts } from '@/state/social/userPosts';
import { parseISO } from '@/utils/dates';

type Store = { getState(): AppState; dispatch(action: Action): unknown };
type Fields = Readonly<Record<string, unknown>>;

const { selectUserId, selectIsAuthenticated } = auth.selectors;

/** React throws when it is given a record to draw, and that would blank the whole app. */
const asText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/**
 * Fields of other types are left out, not converted: `{ title: {}, subTitle: 'Hi', image: 7 }`
 * becomes `{ subTitle: 'Hi' }`.
 */
const keepTexts = (fields: Fields) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => typeof value === 'string'));

/**
 * Before the navigator is ready there is no route, so a message that comes then counts as arriving
 * outside the chat and is announced.
 */
const getRouteName = () => (navigator.isReady() ? navigator.getCurrentRoute()?.name : undefined);

const refreshOwnPosts = ({ getState, dispatch }: Store) => {
  const userId = selectUserId(getState());
  // A guest has no user id and so no posts to fetch.
  if (userId) {
    dispatch(userPosts.creators.fetch({ data: { userId, limit: FETCH_POSTS_LIMIT } }));
  }
};

const onMessage = (store: Store, message: ChatMessageRecord, onAnswered: () => void) => {
  const { getState, dispatch } = store;
  const routeName = getRouteName();
  if (routeName === 'Profile' && message.fromRole === 'stylist') {
    refreshOwnPosts(store);
  }
  // A message that does not say who sent it is announced too, as only a true `fromCustomer` holds
  // the notice back.
  if (routeName !== 'Chat' && !message.fromCustomer) {
    // An empty text gives a notice without a body, and any type but text is announced as a photo,
    // whatever its content.
    const { messageType, content } = message;
    dispatch(
      showNotice({
        title: t('chat.newMessage'),
        image: { uri: stylist.selectors.selectStylistPicture(getState()) },
        body: messageType === MESSAGE_TYPES.text ? content || undefined : t('chat.photoWasSent'),
        onNotificationPress: () => navigate('Chat'),
      }),
    );
  }
  // The badge is asked for after the chat has loaded, not at the same time.
  const onSuccess = () => dispatch(badge.creators.fetch());
  // The stylist may write, or a photo arrive, while a text is still on its way.
  const isOwnText = message.fromCustomer && message.messageType !== MESSAGE_TYPES.photo;
  // `onAnswered` is handed to the fetch instead of being called here, so the customer's text
  // counts as on its way until the chat request has its outcome. Other messages load the chat
  // without ending that wait.
  dispatch(chat.creators.fetch({ onSuccess, ...(isOwnText && { onOutcome: onAnswered }) }));
};

/**
 * The caller decides what a missing date means: 0 for the stored show and infinity for the
 * arriving one, so an update without a date on either side is applied.
 */
const toTime = (date: string | undefined, otherwise: number) =>
  date ? parseISO(date).getTime() : otherwise;

/** A viewer sees the change when the video gets to the moment at which it was made. */
const onLiveUpdate = ({ getState, dispatch }: Store, payload: LiveShowRecord) => {
  const { id = '' } = payload;
  const show: Post | undefined = normalize(payload, liveSchema).entities.post?.[id];
  if (!show) {
    return;
  }
  const isHost = show.user === selectUserId(getState());
  // The player counts in seconds and `videoTimestamp` in milliseconds; an unknown position becomes
  // 0, which counts as not watching.
  const position = 1000 * (video.selectors.selectCurrentTime(getState(), id) ?? 0);
  // Without a picture the position is an old one, and no video will get to that moment.
  const isWatching = position > 0 && !live.selectors.selectIsAnyOverlayVisible(getState(), id);
  // At 10 s the position is 10000, so an update stamped 10300 waits 300 ms. One stamped 5000 gives
  // -5000, which is raised to 0 below. The host and those who watch no video wait for nothing, nor
  // does an update without a stamp.
  const delay = isHost || !isWatching ? 0 : (show.videoTimestamp ?? position) - position;

  setTimeout(
    () => {
      // Looked up when the delay is over, because other updates may have been stored since. Equal
      // dates pass, so only a strictly newer stored show wins.
      const stored = post.selectors.selectItem(getState(), id);
      // An event that a newer one overtook during its delay is dropped.
      if (toTime(stored?.updatedAt, 0) <= toTime(show.updatedAt, Number.POSITIVE_INFINITY)) {
        dispatch(post.creators.updateData({ [id]: show }));
      }
    },
    Math.max(0, delay),
  );
};

const onNotification = (store: Store, { notification }: Fields) => {
  const { getState, dispatch } = store;
  const state = getState();
  if (!selectIsAuthenticated(state)) {
    return;
  }
  const { selectCount, selectFirstRefreshedAt, selectLoading } = notificationCenter.selectors;
  const { fetch, fetchMore } = notificationCenter.creators;
  const isUpload = (notification as Fields | undefined)?.type === ACTIVITY_TYPES.UPLOAD_LOOKS;
  if (isUpload) {
    // Done before the loading check, so an upload refreshes the posts even while the notification
    // list is busy.
    refreshOwnPosts(store);
  }
  if (selectLoading(state)) {
    return;
  }
  // As many entries as are already loaded are fetched again, so a changed one among them is
  // replaced.
  const limit = selectCount(state);
  const first = selectFirstRefreshedAt(state);
  if (isUpload && limit > 0) {
    // Such an entry is not added but changed in its place.
    dispatch(fetch({ data: { limit } }));
  } else {
    // An upload with an empty list ends here as well. Without a first entry to start from, the
    // list is fetched from scratch.
    dispatch(first ? fetchMore({ data: { first } }) : fetch());
  }
};

/**
 * The payload of each of these is read as a show, so one handler serves them all.
 */
const LIVE_UPDATES = [
  'transmissionStarted',
  'transmissionPrepared',
  'transmissionFinished',
  'reviewedProductUpdated',
  'isHostConnectedUpdated',
  'viewersUpdated',
  'vodReady',
  'productsChanged',
];
const LIVE_COMMENTS = [
  'liveCommentAdded',
  'liveCommentAdded.AddedItem',
  'liveCommentAdded.LiveShared',
];

/** Handlers always get an object, whatever the server sends. */
const withRecord = (handle: (payload: Fields) => void) => (payload: unknown) =>
  handle(typeof payload === 'object' && payload !== null ? (payload as Fields) : {});

/** An event that can't be given its shape is ignored. */
const shaped =
  <Payload>(shape: Shape<Payload>, handle: (payload: Payload) => void) =>
  (sent: unknown) => {
    // The shape returns nothing for a payload it can't read, and the handler is then not called.
    const payload = shape(sent);
    if (payload) {
      handle(payload);
    }
  };

const forEach = (events: readonly string[], handle: (payload: unknown) => void) =>
  Object.fromEntries(events.map(event => [event, handle]));

/** The handlers of the socket's events. `onAnswered`: the customer's own message has arrived. */
export const createSocketHandlers = (store: Store, onAnswered: () => void): SocketHandlers => {
  const { getState, dispatch } = store;
  return {
    userEmailVerified: withRecord(({ emailVerified }) => {
      // Compared with `true` itself, since the field is unchecked: a text such as `'true'` does
      // not count.
      if (emailVerified === true) {
        dispatch(auth.creators.fetch());
      }
    }),
    message: shaped(chatMessage, message => onMessage(store, message, onAnswered)),
    messageError: withRecord(({ error }) => {
      // A refusal ends the wait for the customer's message too, and does so before anything else
      // is handled.
      onAnswered();
      // A missing or null `error` becomes an empty object; its message is then undefined and the
      // default text is shown.
      const { message } = (error ?? {}) as Fields;
      dispatch(showNotice({ title: asText(message) || t('defaultError') }));
      dispatch(chatOutbox.creators.refuse());
    }),
    modalNotification: withRecord(notice => {
      // A notice that arrives while `ResumePublish` is open is dropped, not kept for later.
      if (modal.selectors.selectModalName(getState()) !== 'ResumePublish') {
        navigate({ routeName: 'GenericSlideupModal', params: keepTexts(notice) });
      }
    }),
    notification: withRecord(payload => onNotification(store, payload)),
    ...forEach(
      LIVE_UPDATES,
      shaped(showShape, show => onLiveUpdate(store, show)),
    ),
    ...forEach(
      LIVE_COMMENTS,
      shaped(liveComment, comment => dispatch(liveComments.creators.addComment(comment))),
    ),
    'liveReactionAdded.Like': shaped(liveReaction, reaction =>
      dispatch(liveReactions.creators.addReaction(reaction)),
    ),
  };
};
