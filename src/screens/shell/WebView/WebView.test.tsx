import { render, screen } from '@testing-library/react-native';
import WebViewModal from '.';

let mockUri: string | undefined;

jest.mock('@/hooks/core/navigation', () => ({
  useIsFocused: () => true,
  useNavigation: () => ({ goBack: () => {} }),
  useNavigationParam: () => mockUri && { uri: mockUri },
}));
jest.mock('@/platform/webView', () => {
  const { Text } = jest.requireActual('react-native');
  return { WebView: ({ uri }: { uri: string }) => <Text>{uri}</Text> };
});

test.each([
  ['https://mivo.test/terms', true],
  ['HTTP://mivo.test', true],
  ['javascript:alert(1)//https://mivo.test', false],
  [' javascript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['file:///data', false],
  [undefined, false],
])('%s is a page of the web: %s', (uri, isShown) => {
  mockUri = uri;
  render(<WebViewModal />);
  expect(screen.queryByText(String(uri)) !== null).toBe(isShown);
});
