import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { LATEST_ORDER, TOP_CONTENT_ORDER } from '@/state/credits/postsSeen';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';

const _postsList = 'postsList';

const OPTIONS = [
  { label: t('myEarnings.topContent'), value: TOP_CONTENT_ORDER },
  { label: t('myEarnings.latest'), value: LATEST_ORDER },
];

/** The order of the posts. It lasts as long as the tab's route. */
export const useSelectedPostsList = () =>
  useNavigationParam('MyCreditsEarnings', _postsList) ?? TOP_CONTENT_ORDER;

export function EarningPostsSortSwitch() {
  const { setParams } = useNavigation();
  return (
    <SegmentedControl
      colorful
      accessibilityLabel={t('myEarnings.posts')}
      options={OPTIONS}
      value={useSelectedPostsList()}
      onChange={sort => setParams({ [_postsList]: sort })}
    />
  );
}
