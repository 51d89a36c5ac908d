/*
 * Hooks behind a brand's follow control: one reads the name, follow state and follower count from
 * the store, one turns a press into a follow or unfollow request, and one reports the press to
 * analytics. The last two read through the first, so both choose by the follow flag of the latest
 * render. Nothing here joins the request to the report; a component that wants both has to call
 * both.
 */
import { useAuthenticatedAction } from '@/hooks/account/authenticated';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { brand } from '@/state/catalogue/brand';
import { followBrand, unfollowBrand } from '@/state/catalogue/followBrand';

type BrandId = string | undefined;

/**
 * A missing follow flag becomes false, so a brand whose flag isn't known counts as not followed
 * and a press on it sends a follow.
 */
export const useBrandFollowState = (brandId: BrandId) => ({
  brandName: useSelectorFor(brand.selectors.selectName, brandId),
  isFollowing: !!useSelectorFor(brand.selectors.selectIsFollowing, brandId),
  followerCount: useSelectorFor(brand.selectors.selectFollowersCount, brandId),
});

type Options = { brandId: BrandId; onSuccess?: () => void };

/** What a press on a brand's follow control does. Without a brand it does nothing. */
export const useBrandFollow = ({ brandId, onSuccess }: Options) => {
  const [follow, unfollow] = useActions([followBrand.creators.fetch, unfollowBrand.creators.fetch]);
  const myUserId = useAppSelector(auth.selectors.selectUserId);
  const { brandName = '', isFollowing } = useBrandFollowState(brandId);
  const toggle = useAuthenticatedAction((id: string) => {
    const request = { data: { brandId: id, myUserId }, onSuccess: () => onSuccess?.() };
    if (!isFollowing) {
      follow(request);
      return;
    }
    // A follow goes out at once, but an unfollow is sent only from the OK button. Cancel has no
    // handler, so it leaves everything as it was.
    showAlert(t('followButton.unfollowConfirmation', { name: brandName }), '', [
      { text: t('alertConfirmation.cancel'), style: 'cancel' },
      { text: t('alertConfirmation.ok'), onPress: () => unfollow(request) },
    ]);
  }, TRACKING_CONTEXT.FOLLOWING);
  return () => {
    if (brandId) {
      toggle(brandId);
    }
  };
};

/** Reports a follow with the follower count from before the press, also when the answer is late. */
export const useTrackBrandFollow = ({
  brandId,
  context,
}: {
  brandId: BrandId;
  context: string;
}) => {
  const { brandName, isFollowing, followerCount } = useBrandFollowState(brandId);
  // The event is named by what the press is about to do: a brand that is followed now gives the
  // unfollowed event.
  const event = isFollowing ? ACTION_NAMES.BRAND_UNFOLLOWED : ACTION_NAMES.BRAND_FOLLOWED;
  return () => track(event, { brandName, followerCount, context });
};
