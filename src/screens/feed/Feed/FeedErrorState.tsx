import { useAppSelector } from '@/hooks/core/store';
import { useRefresh } from '@/hooks/shell/refresh';
import { t } from '@/i18n/t';
import { feed } from '@/state/feed/feed';
import type { AppState } from '@/state/kit';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { FeedNotice } from './FeedNotice';

const selectHasFailed = (state: AppState) =>
  feed.selectors.selectHasError(state) && !feed.selectors.selectHasItems(state);

const Cloud = () => <Icon name="cloud" size={96} color={COLORS.light} />;

export function FeedErrorState() {
  const refresh = useRefresh();
  const isOffline = useAppSelector(feed.selectors.selectErrorConnection);
  return useAppSelector(selectHasFailed) ? (
    <FeedNotice
      icon={Cloud}
      title={t(isOffline ? 'feed.errorNoInternet' : 'feed.errorSomethingWentWrong')}
      info={t(isOffline ? 'feed.errorTryRefreshing' : 'feed.errorResponseTooLong')}
      buttonText={t('feed.tryAgain')}
      action={refresh}
      testID={TEST_IDS.feedError}
    />
  ) : null;
}
