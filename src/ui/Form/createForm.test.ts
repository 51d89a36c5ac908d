import { required } from '@/utils/validators';
import { createForm } from './createForm';

/** A check that answers when the test says so. */
function slowCheck() {
  const answers = new Map<string, (complaint?: string) => void>();
  return {
    rule: jest.fn(
      (value: string) => new Promise<string | undefined>(resolve => answers.set(value, resolve)),
    ),
    async answer(value: string, complaint?: string) {
      answers.get(value)?.(complaint);
      await new Promise(resolve => setImmediate(resolve));
    },
  };
}

test('of overlapping checks only the newest one speaks', async () => {
  const { rule, answer } = slowCheck();
  const form = createForm({
    initialValues: { username: '', city: '' },
    rules: { username: rule },
    onSubmit: () => {},
  });
  const username = form.field('username');
  username.set('ann');
  username.set('anna');
  await answer('anna', undefined);
  await answer('ann', 'taken');
  expect(username.get()).toMatchObject({ error: undefined, isValidating: false });

  username.set('joe');
  username.set('joey');
  await answer('joe');
  expect(username.get().isValidating).toBe(true);
  await answer('joey', 'taken');
  expect(username.get()).toMatchObject({ error: 'taken', isValidating: false });

  form.touch('username');
  form.field('city').set('Boston');
  expect(rule).toHaveBeenCalledTimes(4);
  expect(username.get()).toMatchObject({ error: 'taken', touched: true });
});

test('only values that passed are sent, as they were when the customer sent them', async () => {
  const { rule, answer } = slowCheck();
  const onSubmit = jest.fn();
  const onInvalid = jest.fn();
  const rules = { username: rule, city: required() };
  const initialValues = { username: 'anna', city: '' };
  const form = createForm({ initialValues, rules, onSubmit, onInvalid });

  const refused = form.submit();
  await answer('anna');
  await refused;
  expect(onSubmit).not.toHaveBeenCalled();
  expect(onInvalid.mock.calls[0][0]).toMatchObject({ city: 'This field is required' });
  expect(form.field('city').get().touched).toBe(true);

  form.field('city').set('Boston');
  const sent = form.submit();
  form.field('username').set('not yet checked');
  expect(form.getState().isSubmitting).toBe(true);
  await answer('anna');
  await sent;
  expect(onSubmit.mock.calls).toEqual([[{ username: 'anna', city: 'Boston' }, form]]);
  expect(form.getState().isSubmitting).toBe(false);
});

test('a check that breaks down is no yes', async () => {
  const onSubmit = jest.fn();
  const rules = { email: () => Promise.reject(new Error('offline')) };
  const form = createForm({ initialValues: { email: 'a@b.test' }, rules, onSubmit });
  await form.submit();
  expect(onSubmit).not.toHaveBeenCalled();
  expect(form.field('email').get().error).toBe('Something went wrong. Please try again.');
});

test("a server's complaint stands until its field changes, or the customer tries again", async () => {
  const onSubmit = jest.fn();
  const rules = { email: required() };
  const form = createForm({ initialValues: { email: 'a@b.test', city: '' }, rules, onSubmit });
  const email = form.field('email');
  form.setError('email', 'in use');
  form.field('city').set('Boston');
  email.touch();
  expect(email.get().error).toBe('in use');
  expect(form.getState().isValid).toBe(false);

  email.set('c@d.test');
  expect(form.getState().isValid).toBe(true);

  form.setError('email', 'in use');
  await form.submit();
  expect(onSubmit).toHaveBeenCalled();
});

test('a form is changed while some value differs from its first one', () => {
  const initialValues = { sizes: ['S'], born: new Date(0) };
  const form = createForm({ initialValues, onSubmit: () => {} });
  const isDirty = () => form.getState().isDirty;
  form.setValues({ sizes: ['S', 'M'] });
  expect(isDirty()).toBe(true);
  form.setValues({ sizes: ['S'], born: new Date(0) });
  expect(isDirty()).toBe(false);
  form.setValues({ born: new Date(1) });
  expect(isDirty()).toBe(true);
  form.reset();
  expect(isDirty()).toBe(false);
});
