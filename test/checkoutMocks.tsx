// For tests that use openCheckout.tsx, which import this before anything else. It stands in for the
// native SDKs, and draws the screens about paying and returning at once and no others.

jest.mock('@/config/buildValues', () => ({
  buildValues: { ENV: 'TEST', STRIPE_KEY: 'pk_test_1', IOS_MERCHANT_ID: 'merchant.test' },
}));
// Taps come faster than the debounce allows, and nothing but the checkout's own guard holds them back.
jest.mock('@/config/constants', () => ({
  ...jest.requireActual('@/config/constants'),
  DEBOUNCE_TIME: 0,
  ORDER_LISTING_TIME: 500,
}));
jest.mock('@/platform/analytics/track');
jest.mock('@/platform/errorReporting/report');
jest.mock('@stripe/stripe-react-native', () => ({
  initStripe: jest.fn(async () => {}),
  isPlatformPaySupported: jest.fn(),
  confirmPayment: jest.fn(),
  retrievePaymentIntent: jest.fn(async () => ({})),
  confirmPlatformPayPayment: jest.fn(),
  PlatformPay: { PaymentType: { Immediate: 'Immediate' } },
}));
jest.mock('react-native-klarna-inapp-sdk', () => ({
  KlarnaPaymentView: class extends require('react').Component {
    initialize = jest.fn();
    load = jest.fn();
    authorize = jest.fn();
    render = () => null;
  },
}));
jest.mock('@/platform/cardScanner', () => ({
  cardScanner: { isSupported: () => true, Scanner: () => null },
}));
jest.mock('@/platform/permissions', () => ({
  permissionService: { check: jest.fn(async () => 'granted'), request: jest.fn() },
}));
jest.mock('@/screens/feed/Feed', () => () => null);
const mockElsewhere: Readonly<Record<string, string>> = {
  CheckoutQuantitySelect: 'closet/CheckoutQuantitySelect',
  GiftCard: 'credits/GiftCard',
  SelectOptionsModal: 'shell/SelectOptionsModal',
};
jest.mock('@/navigation/lazyScreens', () =>
  require('./eagerScreens').eagerScreens((name: string) => [
    `payments/${name}`,
    `returns/${name}`,
    mockElsewhere[name],
  ]),
);

beforeEach(() => jest.clearAllMocks());
