import { aCustomer } from '../../../service/builders/aCustomer';
import { eventually, startApp } from '../../../test/startApp';
import type { Action } from '../kit';
import { createReview } from './createReview';
import { orderReview } from './orderReview';

const { creators, selectors, reducer, mountPoint } = orderReview;
const tap = creators.onPressRecordButton();
const hold = creators.onLongPressRecordButton();
const release = creators.onPressOutRecordButton();

test.each<[string, Action[], { choosing?: true; recording?: true; next?: true }]>([
  ['a tap records on after its release', [tap, release], { recording: true }],
  ['a second tap pauses, and offers Next', [tap, tap], { next: true }],
  ['a hold takes up a paused recording', [tap, tap, hold], { recording: true }],
  ['and its release ends it', [tap, tap, hold, release], { choosing: true }],
  ['after a hold, taps offer Next again', [hold, release, tap, tap], { next: true }],
])('%s', (_, actions, { choosing = false, recording = false, next = false }) => {
  const state = { [mountPoint]: actions.reduce(reducer, reducer.initialState) };
  expect(selectors.selectChooseMode(state)).toBe(choosing);
  expect(selectors.selectShouldBeRecording(state)).toBe(recording);
  expect(selectors.selectShowNext(state)).toBe(next);
});

test('publishing stays scheduled until the server has the review, or it is called off', async () => {
  const { store, service } = await startApp({ signedInAs: aCustomer() });
  const read = () => selectors.selectState(store.getState());
  const send = () => store.dispatch(createReview.creators.fetch({ data: { posts: ['p1'] } }));

  store.dispatch(creators.schedulePublish());
  service.answer('POST /api/advice/reviews/v1', { status: 400, body: {}, times: 1 });
  send();
  await eventually(() => expect(createReview.selectors.selectError(store.getState())).toBeTruthy());
  expect(read()).toMatchObject({ publishScheduled: true, published: false });

  send();
  await eventually(() =>
    expect(read()).toMatchObject({ publishScheduled: false, published: true }),
  );

  store.dispatch(creators.schedulePublish());
  store.dispatch(creators.cancelPublish());
  expect(read()).toMatchObject({ publishScheduled: false, published: false });
});
