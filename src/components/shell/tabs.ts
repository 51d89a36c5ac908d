import { t } from '@/i18n/t';
import type { RouteName } from '@/routes/names';
import type { IconName } from '@/theme/glyphs';

/** In the order of the buttons. */
export const TAB_ROUTENAMES = [
  'Feed',
  'NewDiscover',
  'PhotoStack',
  'VirtualCloset',
  'More',
] as const satisfies readonly RouteName[];

export type TabRoute = (typeof TAB_ROUTENAMES)[number];

export const TAB_BAR_LABELS: Readonly<Record<TabRoute, string>> = {
  Feed: t('bottomNavigationLabels.feed'),
  NewDiscover: t('bottomNavigationLabels.shop'),
  PhotoStack: t('bottomNavigationLabels.getAdvice'),
  VirtualCloset: t('bottomNavigationLabels.cart'),
  More: t('bottomNavigationLabels.settings'),
};

export const TAB_BAR_ICONS = {
  Feed: 'menuFeed',
  FEED_FOCUSED: 'menuFeedFocused',
  NewDiscover: 'menuSearch',
  PhotoStack: 'menuPlus',
  VirtualCloset: 'menuCart',
  More: 'menuUser',
} as const satisfies Record<TabRoute | 'FEED_FOCUSED', IconName>;
