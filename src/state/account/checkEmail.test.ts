/*
 * Checks that quick typing leads to a single request, and which message each kind of answer gives.
 */
import { eventually, startApp } from '~/test/startApp';
import { checkEmail } from './checkEmail';

const { selectValidationError, selectIsAvailable } = checkEmail.selectors;

test('typing asks once, about the last address', async () => {
  const { store, service } = await startApp();
  const route = 'PUT /api/user-email/validate/v1';
  service.answer(route, { isAvailable: true, isDisposable: false, isExisting: false });
  // Three fetches without a pause between them, all within the debounce time.
  for (const email of ['a@b.c', 'a@b.co', 'a@b.com']) {
    store.dispatch(checkEmail.creators.fetch({ data: { email } }));
  }
  await eventually(() => expect(selectIsAvailable(store.getState())).toBe(true));
  // One body, the last address: the two earlier ones were never sent.
  expect(service.bodiesOf(route)).toEqual([{ email: 'a@b.com' }]);
  expect(selectValidationError(store.getState())).toBe("Email doesn't exist.");
});

// Covers no answer yet, an error that outranks the answer, and taken, disposable and existing
// addresses.
test.each([
  [{}, undefined],
  [{ error: { message: 'Slow down' }, data: { isAvailable: true } }, 'Slow down'],
  [{ data: { isAvailable: false, isDisposable: true } }, undefined],
  [
    { data: { isAvailable: true, isDisposable: true } },
    'You can’t use a disposable email address.',
  ],
  [{ data: { isAvailable: true, isDisposable: false, isExisting: true } }, undefined],
])('%j reads as %j', (state, text) => {
  // The selectors read only this key, so a bare object can stand in for the store's state.
  expect(selectValidationError({ '@api/checkEmail': state })).toBe(text);
});
