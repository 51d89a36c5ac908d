import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { LIST } from './listLayout';

/** The list with this test id, else the first one drawn. */
const findList = (testID?: string) => {
  const [list] = screen.UNSAFE_root.findAll(
    ({ props }) => 'overrideItemLayout' in props && (!testID || props['testID'] === testID),
  );
  if (!list) {
    throw new Error('No List is drawn');
  }
  return list;
};

/** Drags a `List` to an offset. Only the items around it are drawn. */
export const scrollList = async (y: number, testID?: string) => {
  const view = findList(testID).findByType(ScrollView);
  const event = {
    nativeEvent: { contentOffset: { x: 0, y }, contentSize: LIST, layoutMeasurement: LIST },
  };
  await act(async () => {
    fireEvent(view, 'scrollBeginDrag', event);
    fireEvent.scroll(view, event);
  });
};

/** To where the next page is asked for: the bottom, or the top of an inverted list. */
export const scrollListToEnd = async (testID?: string) => {
  const list = findList(testID);
  const { props } = list;
  const [items] = list.findAll(node => 'getChildContainerLayout' in node.props);
  const height = items?.props['getChildContainerLayout']()?.height ?? 0;
  const bottom = Math.max(0, height - LIST.height);
  const isInverted = props['maintainVisibleContentPosition'].startRenderingFromBottom;
  await scrollList(isInverted ? bottom : 0, testID);
  await scrollList(isInverted ? 0 : bottom, testID);
};

export const pullToRefresh = (testID?: string) =>
  act(async () =>
    findList(testID).findByType(ScrollView).props['refreshControl'].props.onRefresh(),
  );

/** Drags the `SwipeRow` with this test id and lets go. Positive is to the right. */
export const swipeRow = (testID: string, translationX: number, velocityX = 0) =>
  act(async () =>
    fireGestureHandler(getByGestureTestId(testID), [
      { state: State.BEGAN, translationX: 0 },
      { state: State.ACTIVE, translationX: 0 },
      { translationX },
      { state: State.END, translationX, velocityX },
    ]),
  );
