/*
 * Connects the explanation to the route and the store: the box and user ids from the navigation
 * parameters pick what the selectors read, and the results go to the view under the dark theme. It
 * also reports to analytics, once on mount and again for a section the view reports as opened.
 */
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { requestNotifications } from '@/hooks/messages/notificationPermission';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { CLOTHING_TYPES } from '@/state/account/profileTexts';
import { customBox } from '@/state/orders/customBox';
import { user } from '@/state/social/user';
import { DarkThemeProvider } from '@/theme/theme';
import { toText } from '@/utils/fields';
import { HowItWorksView } from './HowItWorksView';

const box = customBox.selectors;

/** Explains a creator's box. The box's own screen has fetched all that it shows. */
export default function HowItWorks() {
  const boxId = useNavigationParam('HowItWorks', 'boxId');
  const userId = useNavigationParam('HowItWorks', 'userId');
  // Used only in the analytics event for sections.
  const context = useNavigationParam('HowItWorks', 'context');
  const status = useSelectorFor(box.selectTrackingStatus, boxId);
  // Without a gender, or with one that has no entry in `CLOTHING_TYPES`, the view gets an empty
  // clothing type.
  const gender = useSelectorFor(user.selectors.selectGender, userId);
  // May be one size or a list. Wrapping and flattening below treats both alike: 'M' gives "M", and
  // ['S', 'M'] gives "S, M".
  const sizes = useSelectorFor(box.selectSizes, boxId);
  useMountEffect(() => track(ACTION_NAMES.HOW_IT_WORKS_LOADED, { boxId, status }));

  return (
    <DarkThemeProvider>
      <HowItWorksView
        cover={useSelectorFor(box.selectImage, boxId)}
        displayName={useSelectorFor(user.selectors.selectFullName, userId) ?? ''}
        itemsLength={useSelectorFor(box.selectProductsLength, boxId)}
        totalPrice={useSelectorFor(box.selectTotalPrice, boxId)}
        sizes={[sizes].flat().map(toText).join(', ')}
        clothingType={(gender && CLOTHING_TYPES[gender]) ?? ''}
        onNotificationsPress={() => requestNotifications()}
        onSectionOpen={section =>
          track(ACTION_NAMES.HOW_IT_WORKS_SECTION_TAPPED, { boxId, status, context, section })
        }
      />
    </DarkThemeProvider>
  );
}
