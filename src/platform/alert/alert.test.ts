/*
 * Checks what alerts answer when a button is pressed and when they are dismissed.
 */
import { answerAlert, dismissAlert, shownAlert } from '~/test/alerts';
import { askToConfirm, showAlert } from '.';

test.each([
  [true, () => answerAlert('Delete')],
  [false, () => answerAlert('Cancel')],
  [false, dismissAlert],
])('a question is answered with %s', async (expected, respond) => {
  // The promise stays open until a button or a dismissal settles it, so it is awaited only after
  // respond has run.
  const answer = askToConfirm({ title: 'Delete it?', confirmText: 'Delete' });
  await respond();
  expect(await answer).toBe(expected);
  expect(shownAlert()).toBeUndefined();
});

test('what waits for the only button also goes on when the alert is dismissed', async () => {
  const onPress = jest.fn();
  showAlert('Saved', undefined, [{ text: 'Fine', onPress }]);
  await dismissAlert();
  expect(onPress).toHaveBeenCalledTimes(1);
});
