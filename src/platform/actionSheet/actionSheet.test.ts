/*
 * Checks that each answer to an action sheet comes back as an index into the caller's own list.
 */
import { answerAlert, dismissAlert, shownAlert } from '~/test/alerts';
import { showActionSheet } from '.';

test.each([
  [0, () => answerAlert('Edit')],
  [2, () => answerAlert('Make default')],
  [3, () => answerAlert('Delete')],
  [1, () => answerAlert('Cancel')],
  [1, dismissAlert],
])('entry %s of a menu of four can be chosen', async (index, respond) => {
  const onSelect = jest.fn();
  showActionSheet(
    { options: ['Edit', 'Cancel', 'Make default', 'Delete'], cancelButtonIndex: 1 },
    onSelect,
  );
  // Cancel was passed at index 1 but stands last here, so "Make default" is second in view and
  // still answers 2.
  expect(shownAlert()?.buttons).toEqual(['Edit', 'Make default', 'Delete', 'Cancel']);
  await respond();
  expect(onSelect.mock.calls).toEqual([[index]]);
});
