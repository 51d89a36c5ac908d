import type { RouteName } from '@/routes/names';

/**
 * The paths that open each route. A segment with a colon takes one segment of the path into the
 * parameter of that name; with a question mark it may be missing.
 */
export const LINKING = {
  Feed: 'feed/:hash?',
  PhotoStack: 'get-advice',
  More: 'settings',
  Brand: 'brand/:follow?/:brandname/:categoryName?',
  CustomBox: 'get-my-box/:boxShareName',
  NewDiscover: 'shop/:type?/:initialValue?',
  VirtualCloset: 'virtual-closet',
  ConfirmOrderSummary: 'checkout',
  Wizard: 'quiz',
  Chat: 'chat',
  MyCredits: 'my-credits',
  ForgotPassword: 'user/new-password/:token',
  UserProfile: 'user/:follow?/:hash',
  PaymentInformation: 'payment-info',
  GiftCard: 'redeem-card/:initialValue?',
  Shipping: 'shipping-info',
  BodyMeasurements: 'body-measurements',
  HowOthersWearIt: 'how-others-wear-it/:postHash',
  Profile: 'profile/:postId?',
  Collection: 'collection/:collectionId',
  SignIn: 'register',
  DiscoverMoreLives: 'all-shows',
  Invite: 'invite',
  NotificationCenter: 'notificationCenter',
  PayoutModal: 'payout',
  MyCreditsEarnings: 'payout-refresh',
  Feedback: 'order/:orderId',
} as const satisfies Partial<Record<RouteName, string>>;

export type LinkedRoute = keyof typeof LINKING;
export type Texts = Readonly<Record<string, string>>;

type Segment = { text: string; isParam: boolean; isOptional: boolean };

const toSegment = (text: string): Segment => ({
  text: text.replace(/^:|\?$/g, ''),
  isParam: text.startsWith(':'),
  isOptional: text.endsWith('?'),
});

const countFixed = (segments: readonly Segment[]) =>
  segments.filter(({ isParam }) => !isParam).length;

/** Where a path fits several patterns, the one with more fixed segments is meant. */
const PATTERNS = Object.entries(LINKING)
  .map(([name, pattern]) => ({
    name: name as LinkedRoute,
    segments: pattern.split('/').map(toSegment),
  }))
  .sort((one, other) => countFixed(other.segments) - countFixed(one.segments));

/**
 * The parameters that a path gives a pattern, or nothing when it does not fit as a whole. Where there
 * are fewer values than optional segments, the first of those take them: "brand/a/b" follows "b".
 */
const readParams = (values: readonly string[], segments: readonly Segment[]): Texts | undefined => {
  let spare = values.length - segments.filter(({ isOptional }) => !isOptional).length;
  if (spare < 0 || values.length > segments.length) {
    return undefined;
  }
  const params: Record<string, string> = {};
  let position = 0;
  for (const { text, isParam, isOptional } of segments) {
    if (isOptional && spare-- <= 0) {
      continue;
    }
    const value = values[position++] ?? '';
    if (isParam) {
      params[text] = decodeURIComponent(value);
    } else if (value !== text) {
      return undefined;
    }
  }
  return params;
};

/** Finds what a path without its query opens. */
export const matchPath = (path: string): { name: LinkedRoute; params: Texts } | undefined => {
  const values = path.split('/').filter(Boolean);
  try {
    for (const { name, segments } of PATTERNS) {
      const params = readParams(values, segments);
      if (params) {
        return { name, params };
      }
    }
  } catch {
    // A percent sign that encodes nothing: the link was cut or mistyped.
  }
  return undefined;
};
