import type { Action } from '../kit';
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
