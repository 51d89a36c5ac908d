// For tests of the settings in the real navigation, which import this before anything else. It draws
// the settings and their pickers at once, and no other screen.

jest.mock('@/config/constants', () => ({
  ...jest.requireActual('@/config/constants'),
  DEBOUNCE_TIME: 0,
}));
jest.mock('@/platform/analytics/track');
jest.mock('@/platform/permissions', () => ({
  permissionService: { check: jest.fn(), request: jest.fn(), openSettings: jest.fn() },
}));
jest.mock('@/screens/feed/Feed', () => () => null);
jest.mock('@/navigation/lazyScreens', () =>
  require('./eagerScreens').eagerScreens((name: string) => [
    `settings/${name === 'More' ? 'Settings' : name}`,
    `onboarding/${name}`,
  ]),
);

beforeEach(() => {
  jest.clearAllMocks();
  const { check, request } = jest.requireMock('@/platform/permissions').permissionService;
  check.mockResolvedValue('granted');
  request.mockResolvedValue('granted');
});
