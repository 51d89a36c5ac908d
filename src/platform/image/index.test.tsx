import { render, screen } from '@testing-library/react-native';
import { Image as ExpoImage } from 'expo-image';
import { Image, Text } from 'react-native';
import { CachedImage } from '.';

let mockIsBot = false;
jest.mock('../device', () => ({
  get isBrokenGoogleBot() {
    return mockIsBot;
  },
}));

test.each([
  { device: 'a phone', isBot: false, views: { caching: 1, plain: 0 } },
  { device: 'the crawler', isBot: true, views: { caching: 0, plain: 1 } },
])('$device gets its own image view, with children over it', ({ isBot, views }) => {
  mockIsBot = isBot;
  const source = { uri: 'https://mivo.test/a.webp' };
  render(
    <CachedImage source={source}>
      <Text>Sold out</Text>
    </CachedImage>,
  );
  expect({
    caching: screen.UNSAFE_queryAllByType(ExpoImage).length,
    plain: screen.UNSAFE_queryAllByType(Image).length,
  }).toEqual(views);
  expect(screen.getByText('Sold out')).toBeTruthy();
});
