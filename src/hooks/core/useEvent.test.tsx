import { render } from '@testing-library/react-native';
import { memo, useEffect, useLayoutEffect } from 'react';
import { useEvent } from './useEvent';

type Props = { trigger: number; text: string; log: (text: string) => void };

const Reporter = ({ trigger, text, log }: Props) => {
  const report = useEvent(() => log(text));
  // `report` is named, so that a changed identity would show as one more run.
  useEffect(() => report(), [trigger, report]);
  return null;
};

test.each([
  ['a plain component', Reporter],
  ['memo', memo(Reporter)],
])('in %s, an effect reads the latest values without reacting to them', (_, Component) => {
  const log = jest.fn();
  const { rerender } = render(<Component trigger={1} text="first" log={log} />);
  rerender(<Component trigger={1} text="second" log={log} />);
  rerender(<Component trigger={2} text="third" log={log} />);
  expect(log.mock.calls.flat()).toEqual(['first', 'third']);
});

const Child = ({ onLayout }: { onLayout: () => void }) => {
  useLayoutEffect(onLayout);
  return null;
};
const Parent = ({ text, log }: Omit<Props, 'trigger'>) => (
  <Child onLayout={useEvent(() => log(text))} />
);

test("a child's layout effect already sees the parent's new render", () => {
  const log = jest.fn();
  render(<Parent text="first" log={log} />).rerender(<Parent text="second" log={log} />);
  expect(log.mock.calls.flat()).toEqual(['first', 'second']);
});
