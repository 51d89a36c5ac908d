import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { feed } from '@/state/feed/feed';
import type { AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { FeedNotice } from './FeedNotice';

// While the link that opened the app is still being read, its post may yet come.
const selectIsEmpty = (state: AppState) =>
  !feed.selectors.selectHasItems(state) &&
  !feed.selectors.selectIsUnfetched(state) &&
  !referral.selectors.selectIsLoading(state);

const People = () => <Icon name="followers" size={96} color={COLORS.primary} />;

export function FeedEmptyState() {
  const { navigate } = useNavigation();
  return useAppSelector(selectIsEmpty) ? (
    <FeedNotice
      icon={People}
      title={t('feed.looksBy')}
      info={t('feed.whenYouFollow')}
      buttonText={t('feed.searchFor')}
      action={() => navigate('NewDiscover')}
      testID={TEST_IDS.feedNoContent}
    />
  ) : null;
}
