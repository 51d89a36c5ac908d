/** Where the user came from: the route parameter and event property `context`. */
export const TRACKING_CONTEXT = {
  SEARCH: 'search',
  FOLLOWING: 'following',
  UNFOLLOWING: 'unfollowing',
  ITEM: 'item',
  POSTER_PROFILE: 'poster profile',
  SHARE: 'share',
  POST_SHARED: 'post shared',
  PROFILE_SHARED: 'profile shared',
  TRY_IT: 'try it',
  MY_PROFILE: 'my profile',
  MY_CLOSET: 'my closet',
  POST_PIC: 'post pic',
  PRODUCT_PIC: 'product pic',
  GET_CLOTHES_BOX: 'get clothes box',
  MENU: 'menu',
  FEED: 'feed swipe',
  VOTES: 'votes',
  PAYMENT: 'payment',
  SHIPPING: 'shipping',
  CARD_REQUIREMENT: 'card requirement',
  REQUEST_ORDER: 'request order',
  ORDER_YOUR_MIVO: 'order your mivo',
  ORDER_SUMMARY: 'order_summary',
  ORDER_HISTORY: 'order_history',
  WIZARD: 'quiz',
  ORDER_ADDRESS_REQUIREMENT: 'order address requirement',
  SCHEDULE_PICKUP: 'schedule pickup',
  FEED_CREDITS: 'feed credits',
  MAIN_FEED: 'mainFeed',
  PROFILE_FEED: 'profileFeed',
  MORE: 'morePage',
  EXPLAINER: 'explainer',
  TOP_BANNER: 'top banner',
  BOTTOM_SLIDER: 'bottom slider',
  DISCOVER_FEED: 'discover_feed',
  DISCOVER: 'discover',
  USER_FEED: 'user_feed',
  WEAR_IT: 'others_wear_it',
  WEAR_IT_FEED: 'others_wear_it_feed',
  SIMILAR_PRODUCTS: 'similar_products',
  ORGANIC: 'organic',
  FOLLOW_PROFILE_SHEET: 'follow_profile_sheet',
  FOLLOW_BRAND_SHEET: 'follow_brand_sheet',
  BRAND: 'brand',
  BRAND_FEED: 'brand_feed',
  PUSH_NOTIFICATION: 'push',
  FRIENDS: 'friends',
  INVITE: 'invite',
  CAMERA: 'cameraPage',
  ITEM_LOADED: 'itemLoaded',
  ITEM_LOADED_LABEL: 'item_loaded_label',
  ORDERS_PAGE: 'ordersPage',
  USER_PROFILE: 'user_profile',
  BOTTOM_TAB: 'bottom_tab',
  MY_CREDITS: 'my_credits',
  CUSTOM_BOX: 'custom_box',
  CUSTOM_BOX_FEED: 'custom_box_feed',
  PRODUCT_TAG: 'product_tag',
  ITEM_TAG: 'item_tag',
  HOW_IT_WORKS: 'how_it_works',
  AUTO: 'automatically',
  CLOSET_BOX_BUTTON: 'closet_box_button',
  CLOSET_BOX_ITEM: 'closet_box_item',
  DISCOVER_FLOATING: 'discover_floating_menu',
  DISCOVER_CHAT: 'discover_menu_chat',
  DEEPLINK: 'deeplink',
  DISCOVER_TRENDING: 'discover_trending',
  NEW_DISCOVER: 'NEW_DISCOVER',
  DISCOVER_BRAND: 'discover_brand',
  DISCOVER_PEOPLE: 'discover_people',
  DISCOVER_PEOPLE_ITEM: 'discover_people_item',
  DISCOVER_CATEGORIES: 'discover_categories',
  DISCOVER_COLLECTION: 'discover_collection',
  DISCOVER_OUTFIT: 'discover_outfit',
  DISCOVER_FILTERS: 'discover_filters',
  DISCOVER_FILTERS_SWITCH: 'discover_filters_switch',
  ADD_PHOTO_GATE: 'add_photo_gate',
  DROP_OFF: 'drop_off',
  SUMMARY: 'summary',
  EDIT_PROFILE: 'edit_profile',
  POST_MORE: 'post_more',
  REVIEW: 'review',
  INFO_ICON: 'info_icon',
  BOTTOM_SECTION: 'bottom_section',
  NOTIFICATION_CENTER: 'notification_center',
  MY_CLOSET_TOP_SECTION: 'my_closet_top_section',
  MY_CLOSET_KEPT: 'my_closet_kept',
  CONFIRM_ORDER_ERROR: 'confirm_order_error',
  CONFIRM_ORDER_SUMMARY: 'confirm_order_summary',
  COMMENTS: 'comments',
  PRODUCT_SIZE_SELECT: 'product_size_select',
  SHOP: 'shop',
  LIVE_SHOWS_FEED: 'live_shows_feed',
  LIVE_WIZARD_SUMMARY: 'live_wizard_summary',
  LIVE_VIEWER: 'live_viewer',
  LIVE_VIEWER_SCHEDULE: 'live_viewer_schedule',
  LIVE_VIEWER_ALL_ITEMS: 'live_viewer_all_items',
  LIVE_RECORDER: 'live_recorder',
  LIVE_RECORDER_ENDED: 'live_recorder_ended',
  LIVE_VIEWER_REVIEWING_NOW: 'live_viewer_reviewing_now',
  LIVE_VIEWER_ENDED: 'live_viewer_ended',
  GO_BACK: 'go_back',
  GO_AHEAD: 'go_ahead',
  SWIPE_OUT: 'swipe_out',
  LIVE_VIEWER_COMMENT: 'live_viewer_comment',
  LOGIN: 'login',
} as const;

/** How the user reached an action: the property `interaction`. */
export const ACTION_CHOICES = {
  INTERACTION: { SWIPE: 'swipe', TAP: 'tap', LONG_PRESS: 'long_press' },
} as const;

/** The feeds: the `access` of feed requests and votes, and the property `feed` of vote events. */
export const FEED_ACCESS_KEYS = {
  public: 'public',
  followers: 'following',
  discover: 'discover',
  discoverTrending: 'discoverTrending',
  discoverOutfit: 'discoverOutfit',
  userProfile: 'userProfile',
  myProfile: 'myProfile',
  getMyBox: 'getMyBox',
  brandPosts: 'brandPosts',
  review: 'review',
  custom: 'custom',
} as const;

export type FeedAccess = (typeof FEED_ACCESS_KEYS)[keyof typeof FEED_ACCESS_KEYS];

/** Events carry these texts, never a boolean. */
export const BOOL_MAPPING = { true: 'yes', false: 'no' } as const;

/** Both platforms' payment sheets count as "applePay". */
export const PAYMENT_METHODS = { APPLE: 'applePay', NATIVE: 'applePay', CC: 'CC' } as const;

/** What was wrong with a field of the sign-up form. */
export const VALIDATION_ERRORS = {
  NONE: 'none',
  INVALID: 'invalid',
  TOO_SHORT: 'too short',
  NOT_FILLED: 'not filled',
  DOESNT_EXIST: "email doesn't exist",
  NOT_AVAILABLE: 'username not available',
} as const;

/** By whether the user came through a referral link. */
export const SOURCE_TYPE = { true: 'referral', false: 'organic' } as const;
export const REFERRAL_TYPE = { POST: 'post shared', INVITE: 'invite' } as const;

export const USER_STATUS = {
  USER: 'User',
  SIGNED_UP: 'Signed Up',
  CUSTOMER: 'Customer',
  CONTRIBUTOR: 'Contributor',
} as const;

export const PLATFORM = { MOBILE: 'app', WEB: 'web' } as const;
export const CURRENCY_USD = 'USD';

/** The property `channel` by the share sheet's activity; one that is not listed is sent as it is. */
export const SHARE_CHANNEL_TYPE: Readonly<Record<string, string>> = {
  'com.apple.UIKit.activity.PostToFacebook': 'Facebook',
  'com.apple.UIKit.activity.PostToTwitter': 'Twitter',
  'com.apple.UIKit.activity.PostToWeibo': 'Weibo',
  'com.apple.UIKit.activity.Message': 'SMS',
  'com.apple.UIKit.activity.Mail': 'Mail',
  'com.apple.UIKit.activity.Print': 'Print',
  'com.apple.UIKit.activity.CopyToPasteboard': 'Copy',
  'com.apple.UIKit.activity.AssignToContact': 'Contact',
  'com.apple.UIKit.activity.AddToReadingList': 'Reading List',
  'com.apple.UIKit.activity.PostToFlickr': 'Flickr',
  'com.apple.UIKit.activity.PostToVimeo': 'Vimeo',
  'com.apple.UIKit.activity.PostToTencentWeibo': 'Tencent Weibo',
  'com.apple.UIKit.activity.AirDrop': 'AirDrop',
  'com.apple.UIKit.activity.OpenInIBooks': 'IBooks',
  'com.apple.UIKit.activity.MarkupAsPDF': 'As PDF',
  'com.apple.reminders.RemindersEditorExtension': 'Reminders',
  'com.apple.reminders.sharingextension': 'Notes',
  'com.apple.mobileslideshow.StreamShareService': 'iCloud',
  'com.linkedin.LinkedIn.ShareExtension': 'LinkedIn',
  'pinterest.ShareExtension': 'Pinterest',
  'com.google.GooglePlus.ShareExtension': 'Google +',
  'com.tumblr.tumblr.Share-With-Tumblr': 'Tumblr',
  'wefwef.YammerShare': 'Yammer',
  'com.hootsuite.hootsuite.HootsuiteShareExt': 'HootSuite',
  'net.naan.TwitterFonPro.ShareExtension-Pro': 'Echofon',
  'net.whatsapp.WhatsApp.ShareExtension': 'WhatsApp',
};

/** The age bracket that events carry. */
export function getTypeByAge(age: number): string {
  if (Number.isNaN(age)) {
    return 'not specified';
  }
  if (age < 18) {
    return 'under 18';
  }
  if (age < 25) {
    return '18-24';
  }
  if (age < 35) {
    return '25-34';
  }
  if (age < 50) {
    return '35-49';
  }
  return '50+';
}
