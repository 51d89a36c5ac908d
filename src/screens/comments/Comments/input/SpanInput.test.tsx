import { fireEvent, render, screen } from '@testing-library/react-native';
import { Profiler } from 'react';
import { SpanInput } from './SpanInput';

test('a refused edit is taken back by a value, and then the spans return', () => {
  const values: unknown[] = [];
  let isWatching = false;
  const getField = () => screen.getByTestId('field');
  const nodes = [{ type: 'tag', value: '@Ann', id: 'u7', start: 0, end: 3 }] as const;
  render(
    <Profiler id="field" onRender={() => isWatching && values.push(getField().props['value'])}>
      <SpanInput ref={null} testID="field" text="@Ann" nodes={nodes} onEdit={() => false} />
    </Profiler>,
  );
  isWatching = true;
  fireEvent.changeText(getField(), '@Ann!');
  expect(values).toEqual(['@Ann', undefined]);
  expect(screen.getByText('@Ann')).toBeOnTheScreen();
});
