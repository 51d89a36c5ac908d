import { FeedTooltip } from '@/components/feed/FeedTooltip/FeedTooltip';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useTrackCreditScreenTapped } from '@/hooks/posts/useTrackCreditScreenTapped';
import { t } from '@/i18n/t';
import { tooltips } from '@/state/onboarding/tooltips';

const Tooltip = () => {
  const { topInset } = useLayout();
  const { navigate } = useNavigation();
  const trackTapped = useTrackCreditScreenTapped();
  const dismiss = useAction(tooltips.creators.dismissTooltip);
  return (
    <FeedTooltip
      label={t('feed.checkRewards')}
      position={{ top: 45 + topInset, right: 55 }}
      width={190}
      arrowTop
      arrowRight
      onPress={() => {
        navigate('MyCredits');
        trackTapped();
        dismiss();
      }}
    />
  );
};

/** Points at the credits in the header. */
export function CreditsTooltip({ postId }: { postId: string }) {
  return useSelectorFor(tooltips.selectors.selectShowCreditsTooltipOnFeed, postId) ? (
    <Tooltip />
  ) : null;
}
