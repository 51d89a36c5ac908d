/*
 * Renders a single Sheet inside a gesture root, drives it with synthetic pans and scrolls, and
 * judges it by its animated offset and its onClose mock. Opening waits for the sheet to rest at 0,
 * so every pull starts from a settled sheet. Because the mock never turns isOpen false, a pull
 * that closes leaves the sheet where the finger let go. The remaining cases check where a pull may
 * start, how a list inside shares the gesture, and the sheet's accessible name.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { texts } from '@/i18n/en/texts';
import { GestureRoot } from '@/platform/gestures';
import { SheetScrollView } from '@/platform/pan/SheetScrollView';
import { MODAL_NAMES } from '@/routes/names';
import { getAnimatedStyle } from '~/test/animatedStyle';
import { Sheet } from './Sheet';

// The sheet geometry reads IS_IOS once, as its module loads, so the value is replaced for the
// whole test module. With false, the reach would be the screen height instead of 135.
jest.mock('@/config/build', () => ({
  ...jest.requireActual('@/config/build'),
  IS_IOS: true,
  IS_ANDROID: false,
}));

const expectAt = (translateY: number) =>
  waitFor(
    () =>
      expect(getAnimatedStyle(screen.getByTestId('Sheet'))).toMatchObject({
        transform: [{ translateY }],
      }),
    { timeout: 10_000 },
  );

const openSheet = async (name: string, content?: ReactNode) => {
  const onClose = jest.fn();
  render(
    <Sheet name={name} isOpen onClose={onClose} onClosed={() => {}}>
      {content}
    </Sheet>,
    { wrapper: GestureRoot },
  );
  // The sheet starts a full screen height down; without this wait its opening slide could still be
  // running when a pull begins.
  await expectAt(0);
  return onClose;
};

const pull = (translationY: number, velocityY: number, state: State = State.END) =>
  act(async () =>
    fireGestureHandler(getByGestureTestId('pull'), [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { translationY },
      { state, translationY, velocityY },
    ]),
  );

// Either limit is enough: 200 points exceeds 120 with no speed, while 40 points falls short but
// 900 exceeds 600.
test.each([
  ['far', 200, 0],
  ['fast', 40, 900],
])('a sheet follows the finger, and closes when it is pulled %s', async (_, distance, velocity) => {
  const onClose = await openSheet('Product');
  await pull(distance, velocity);
  await expectAt(distance);
  expect(onClose).toHaveBeenCalledTimes(1);
});

// The second row goes as far as the pull that closes above, so only its CANCELLED state makes the
// difference.
test.each([
  ['short', 60, State.END],
  ['interrupted', 200, State.CANCELLED],
])('a pull that is %s lets it return', async (_, distance, state) => {
  const onClose = await openSheet('Product');
  await pull(distance, 0, state);
  await expectAt(0);
  expect(onClose).not.toHaveBeenCalled();
});

test('on iOS a pull starts only within 135 points of the top edge', async () => {
  await openSheet('Product');
  expect(getByGestureTestId('pull').config).toMatchObject({ hitSlop: { top: 0, height: 135 } });
});

test('a list shares the finger with its sheet at its top, and keeps it further down', async () => {
  await openSheet('Comments', <SheetScrollView testID="list" />);
  const scrollTo = (y: number) =>
    act(async () =>
      fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { y } } }),
    );
  const sheetPull = [getByGestureTestId('pull')];
  const getRelations = () => {
    const { blocksHandlers, simultaneousWith } = getByGestureTestId('sheetScroll').config;
    return { blocksHandlers, simultaneousWith };
  };
  await scrollTo(80);
  // toEqual counts an undefined property as absent, so each check also demands that the other
  // relation is unset.
  expect(getRelations()).toEqual({ blocksHandlers: sheetPull });
  await scrollTo(0);
  expect(getRelations()).toEqual({ simultaneousWith: sheetPull });
});

test('every sheet has a name for screen readers', async () => {
  await openSheet('ShareMedia');
  expect(screen.getByLabelText('Share')).toHaveProp('role', 'dialog');
  // Sheet falls back to the raw route name, so a missing text would otherwise go unnoticed; a
  // leftover text fails here too.
  expect(Object.keys(texts.sheetNames).sort()).toEqual(Object.values(MODAL_NAMES).sort());
});
