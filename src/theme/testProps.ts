import { Platform } from 'react-native';

export const INPUT_RIGHT_ICON_SUFFIX = '-rightIcon';

/**
 * Lets automated tests find a view by an id of `ids.ts`. Android's test drivers look for the
 * accessibility label, so it is the id while they run. Otherwise TalkBack would read the id out.
 */
export function testProps(id: string) {
  if (Platform.OS !== 'android' || !Platform.isTesting) {
    return { testID: id };
  }
  return { accessible: true, accessibilityLabel: id, testID: id };
}

/**
 * Finds a tab in tests, as options of its navigator.
 * @public
 */
export function tabBarTestProps(id: string) {
  return { tabBarButtonTestID: id, tabBarAccessibilityLabel: id };
}

export const titleToTestId = (title: string) => title.replace(/\s/g, '');

/** A look-up table of names. Any other name reads as absent, "constructor" too. */
export function createTruthMapUsingArrayOfKeys(
  keys: readonly string[],
): Readonly<Record<string, true | undefined>> {
  return Object.assign(Object.create(null), Object.fromEntries(keys.map(key => [key, true])));
}
