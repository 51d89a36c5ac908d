import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { chat } from './chat';
import { chatOutbox } from './chatOutbox';
import { notificationCenter } from './notificationCenter';
import {
  notificationCenterMarkAllAsRead,
  notificationCenterMarkAsRead,
  notificationCenterMarkAsReadByHash,
} from './notificationMarks';
import { uploadChatImage } from './uploadChatImage';

const ann = aCustomer({ _id: 'ann', email: 'ann@mivo.test' });
const CHAT = 'GET /api/v2/chat/user/my';
const LIST = 'GET /api/customer/notification/list/v2';

const midnight = new Date().setHours(0, 0, 0, 0);
const minutesAfterMidnight = (minutes: number) =>
  new Date(midnight + minutes * 60_000).toISOString();

describe('the chat', () => {
  const { selectMessages, selectLoading, selectLastMessageTimestamp } = chat.selectors;

  test('pages back to its beginning, with what a refetch brings, and never over a gap', async () => {
    const { store, service } = await startApp({ signedInAs: ann });
    const fetchNewest = () =>
      new Promise(onSuccess => store.dispatch(chat.creators.fetch({ onSuccess })));
    const fetchBefore = (last: number) =>
      new Promise(onSuccess =>
        store.dispatch(chat.creators.fetchMore({ data: { last }, onSuccess })),
      );
    const write = (count: number) => {
      const account = service.world.accounts.find(ann.email);
      for (let i = 0; account && i < count; i++) {
        service.world.chats.add(account, { content: 'One more thing' });
      }
    };
    const count = () => selectMessages(store.getState()).length;
    const getCursor = () => selectLastMessageTimestamp(store.getState());
    await fetchNewest();
    write(1);
    await fetchNewest();
    expect(count()).toBe(21);
    await fetchBefore(getCursor());
    expect(count()).toBe(28);
    write(1);
    await fetchNewest();
    expect(count()).toBe(29);
    expect(chat.selectors.selectIsLast(store.getState())).toBe(true);

    const overtaken = getCursor();
    write(21);
    await fetchNewest();
    await fetchBefore(overtaken);
    expect(count()).toBe(20);
    expect(selectLoading(store.getState())).toBe(false);
    expect(chat.selectors.selectIsLast(store.getState())).toBe(false);
  });

  test('keeps a message over an answer that was asked for before it', async () => {
    const { store, service } = await startApp({ signedInAs: ann });
    const getNewest = () => selectMessages(store.getState())[0]?.content;
    service.answer(CHAT, { delay: 300, times: 1 });
    const older = new Promise(onSuccess => store.dispatch(chat.creators.fetch({ onSuccess })));
    await eventually(() => expect(service.requestsTo(CHAT)).toHaveLength(1));
    const account = service.world.accounts.find(ann.email);
    if (account) {
      service.world.chats.add(account, { content: 'Hello', fromCustomer: true });
    }
    store.dispatch(chat.creators.fetch());
    await eventually(() => expect(getNewest()).toBe('Hello'));
    await older;
    expect(getNewest()).toBe('Hello');
  });

  test('shows a photo whose answer was lost, which is not sent again', async () => {
    const { store, service } = await startApp({ signedInAs: ann });
    const route = 'POST /api/chat/user/photo';
    service.answer(route, { connection: 'answerLost', times: 1 });
    const data = new FormData();
    data.append('photo', new Blob(['bytes']), 'a.jpg');
    store.dispatch(uploadChatImage.creators.fetch({ data }));
    await eventually(() =>
      expect(selectMessages(store.getState())[0]).toMatchObject({
        messageType: 'photo',
        fromCustomer: true,
      }),
    );
    expect(service.requestsTo(route)).toHaveLength(1);
  });

  test('falls into days of local time, the newest first', async () => {
    const { store, service } = await startApp({ signedInAs: ann });
    const times = [minutesAfterMidnight(1), '2024-03-04T23:59:00', '2024-03-04T08:00:00'];
    service.answer(CHAT, { data: [...times.map(createdAt => ({ createdAt })), null] });
    store.dispatch(chat.creators.fetch());
    await eventually(() =>
      expect(
        chat.selectors
          .selectMessagesSectionsGroupedByDay(store.getState())
          .map(({ title, data }) => [title, data.length]),
      ).toEqual([
        ['Today', 1],
        ['Mar 4', 2],
      ]),
    );
  });
});

describe('a message to the stylist', () => {
  const { add, doubt, refuse, dropLost } = chatOutbox.creators;

  const start = async () => {
    const { store } = await startApp({ signedInAs: ann });
    const messages = [{ content: 'Ok', createdAt: '2024-01-01T10:00:00Z', fromCustomer: true }];
    const showChat = (...news: string[]) => {
      news.forEach((content, i) => {
        messages.unshift({ content, createdAt: `2024-01-01T11:00:0${i}Z`, fromCustomer: true });
      });
      store.dispatch({ type: chat.types.SET_DATA, payload: { data: [...messages] } });
    };
    showChat();
    return {
      dispatch: store.dispatch,
      showChat,
      send: (text: string) =>
        store.dispatch(add({ text, after: chat.selectors.selectNewestTime(store.getState()) })),
      getLost: () => chatOutbox.selectors.selectLostText(store.getState()),
    };
  };

  test('is lost only once the chat has come without it', async () => {
    const { dispatch, send, showChat, getLost } = await start();
    send('Ok');
    showChat();
    dispatch(doubt());
    expect(getLost()).toBe('');
    showChat();
    expect(getLost()).toBe('Ok');
    // It was only slow.
    showChat('Ok');
    expect(getLost()).toBe('');
  });

  test('is not kept back while there is no connection', async () => {
    const { dispatch, send, showChat, getLost } = await start();
    send('Hello');
    dispatch(doubt());
    dispatch(chat.creators.setError('CONNECTION_ERROR'));
    expect(getLost()).toBe('Hello');
    showChat('Hello');
    expect(getLost()).toBe('');
  });

  test('is lost at once when the server refuses it, and for itself', async () => {
    const { dispatch, send, showChat, getLost } = await start();
    send('First');
    dispatch(doubt());
    send('Second');
    dispatch(refuse());
    expect(getLost()).toBe('Second');
    showChat();
    expect(getLost()).toBe('First\nSecond');
    showChat('First');
    expect(getLost()).toBe('Second');
    dispatch(dropLost());
    expect(getLost()).toBe('');
  });
});

describe('the notification centre', () => {
  const { selectors, creators } = notificationCenter;
  const anEntry = (id: string, createdAt: string, refreshedAt = createdAt) => ({
    ...{ id, type: 'follow', read: false },
    ...{ createdAt, refreshedAt },
  });
  const old = anEntry('a', '2024-01-10T00:00:00Z');
  const fresh = anEntry('b', minutesAfterMidnight(1));

  const start = async (unreadCount: number) => {
    const app = await startApp({ signedInAs: ann });
    app.service.answer(LIST, { data: [fresh, old], meta: { unreadCount } });
    await new Promise(onSuccess => app.store.dispatch(creators.fetch({ onSuccess })));
    const getMarks = () => ({
      read: selectors.selectData(app.store.getState()).map(({ read }) => read),
      count: selectors.selectUnreadCount(app.store.getState()),
    });
    return { ...app, getMarks };
  };

  test('shows an entry that came again once, and its section first', async () => {
    const { store, service } = await start(2);
    const again = { ...old, refreshedAt: minutesAfterMidnight(2) };
    service.answer(LIST, { data: [again], meta: { unreadCount: 2, isLast: true } });
    store.dispatch(creators.fetchMore({ data: { first: fresh.refreshedAt } }));
    await eventually(() => expect(selectors.selectCount(store.getState())).toBe(3));

    const state = store.getState();
    expect(selectors.selectSections(state)).toMatchObject([
      { title: 'Earlier', data: [again] },
      { title: 'Today', data: [fresh] },
    ]);
    expect(selectors.selectFirstRefreshedAt(state)).toBe(again.refreshedAt);
    expect(selectors.selectLastRefreshedAt(state)).toBe(old.refreshedAt);
    expect(selectors.selectCanFetchMore(state)).toBe(false);
  });

  test('marks all at once, whatever the server answers', async () => {
    const { store, getMarks } = await start(5);
    store.dispatch(notificationCenterMarkAllAsRead.creators.fetch());
    expect(getMarks()).toEqual({ read: [true, true], count: 0 });
  });

  test('marks one, or those of a show, on success, and counts down no further than 0', async () => {
    const { store, service, getMarks } = await start(1);
    const { fetch } = notificationCenterMarkAsRead.creators;
    // The service knows no such entry.
    await new Promise(onError => store.dispatch(fetch({ data: { id: 'a' }, onError })));
    expect(getMarks()).toEqual({ read: [false, false], count: 1 });

    service.answer('POST /api/customer/notification/mark-as-read/v1/:id', { done: true });
    store.dispatch(fetch({ data: { id: 'a' } }));
    await eventually(() => expect(getMarks()).toEqual({ read: [false, true], count: 0 }));

    service.answer('PATCH /social/notifications/v1', { data: [fresh] });
    store.dispatch(notificationCenterMarkAsReadByHash.creators.fetch({ data: { shareHash: 'h' } }));
    await eventually(() => expect(getMarks()).toEqual({ read: [true, true], count: 0 }));
  });
});
