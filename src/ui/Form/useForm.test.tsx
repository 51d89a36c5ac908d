import { act, renderHook } from '@testing-library/react-native';
import { useAutoSubmit, useForm, useFormState, useRefill } from './useForm';

test('a form without a button sends each change, but not the way back to its first values', async () => {
  const onSubmit = jest.fn();
  const { result } = renderHook(() => {
    const form = useForm({ initialValues: { size: 'S' }, onSubmit: ({ size }) => onSubmit(size) });
    useAutoSubmit(form);
    return form;
  });
  for (const size of ['M', 'L', 'S']) {
    await act(async () => result.current.field('size').set(size));
  }
  expect(onSubmit.mock.calls).toEqual([['M'], ['L']]);
});

test('a form is filled afresh when its first values come out different', () => {
  const { result, rerender } = renderHook(
    (initialValues: { name: string }) => {
      const form = useForm({ initialValues, onSubmit: () => {} });
      useRefill(form, initialValues);
      return { form, name: useFormState(form, state => state.values.name) };
    },
    { initialProps: { name: 'Ann' } },
  );
  act(() => result.current.form.field('name').set('Anna'));
  rerender({ name: 'Ann' });
  expect(result.current.name).toBe('Anna');
  rerender({ name: 'Joe' });
  expect(result.current.name).toBe('Joe');
});
