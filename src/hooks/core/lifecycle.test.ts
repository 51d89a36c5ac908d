import { renderHook } from '@testing-library/react-native';
import { useMountEffect, useOnChange, useUnmountEffect } from './lifecycle';

test('each hook runs at its own moment, with the values of that moment', () => {
  const log: string[] = [];
  const { rerender, unmount } = renderHook(
    (value: string) => {
      useMountEffect(() => void log.push(`mount ${value}`));
      useOnChange(value, previous => log.push(`${previous} to ${value}`));
      useUnmountEffect(() => log.push(`unmount ${value}`));
    },
    { initialProps: 'a' },
  );
  for (const value of ['a', 'b', 'b', 'c']) {
    rerender(value);
  }
  unmount();
  expect(log).toEqual(['mount a', 'a to b', 'b to c', 'unmount c']);
});
