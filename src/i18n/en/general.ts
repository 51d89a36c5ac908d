/**
 * Holds the English texts that belong to no single area, such as common buttons, errors, dates and
 * units. Being spread into `texts`, a plain entry is a key by itself ('save'), while a grouped one
 * needs its path ('date.today'). `texts` spreads this object first, so a later area with the same
 * outer name would replace the entry or the whole group here. `postVotesCount` has no `zero` form,
 * so a count of 0 takes `other` and reads '0 votes'. `as const` keeps the literal strings that the
 * key and placeholder types are computed from.
 */
export const general = {
  defaultError: 'Something went wrong. Please try again.',
  loggedOutError: 'Something went wrong. You have been logged out.',
  invalidLink: "Link is invalid or content doesn't exist",
  facebookEmailError: 'Associated Facebook account email not found',
  facebookLimitedError: 'Facebook did not share enough to sign you in. Please sign in another way.',
  save: 'Save',
  edit: 'Edit',
  cancel: 'Cancel',
  refresh: 'Refresh',
  order: 'Orders',
  postVotesCount: {
    one: '{{count}} vote',
    other: '{{count}} votes',
  },
  api: {
    noInternetTitle: 'No internet connection',
    noInternetDescription: 'Try reconnecting',
    noConnectionTitle: 'Ooops, connection error',
    noConnectionDescription: 'We lost connection to the server',
  },
  alertConfirmation: {
    ok: 'OK',
    cancel: 'Cancel',
  },
  actionSheet: {
    cancel: 'Cancel',
  },
  accessory: {
    next: 'Next',
    back: 'Back',
    close: 'Close',
    done: 'Done',
  },
  date: {
    today: 'Today',
    yesterday: 'Yesterday',
    ago: 'ago',
  },
  calendar: {
    previousMonth: 'Previous month',
    nextMonth: 'Next month',
  },
  genericModal: {
    later: 'Maybe later',
  },
  units: {
    kg: 'Kg',
    lb: 'Lb',
    imperial: 'Imperial',
    metric: 'Metric',
  },
  labels: {
    kg: 'Kilograms',
    lb: 'Pounds',
    cm: 'Centimeters',
    in: 'Inches',
    jeanUS: 'US sizes',
    jeanEU: 'EU sizes',
  },
  darkMode: {
    title: 'Dark mode',
    on: 'On',
    off: 'Off',
    system: 'System',
  },
  bottomNavigationLabels: {
    settings: 'Profile',
    feed: 'Feed',
    getAdvice: 'Share',
    cart: 'Cart',
    shop: 'Shop',
  },
  appUpdate: {
    title: 'Update Required',
    description: 'We’ve made changes to Mivo that you won’t want to miss.',
    cta: 'Update now',
  },
  appReview: {
    title: 'Having fun with Mivo.\nReview us on the App Store.',
    review: 'Review now',
    later: 'Maybe later',
  },
} as const;
