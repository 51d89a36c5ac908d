import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useRefresh } from '@/hooks/shell/refresh';
import { t } from '@/i18n/t';
import { feed } from '@/state/feed/feed';
import type { AppState } from '@/state/kit';
import { referral } from '@/state/shell/referral';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { DarkThemeProvider } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { IconSection } from '@/ui/IconSection/IconSection';

const { selectors } = feed;

// While the link that opened the app is still being read, its post may yet come.
const selectIsEmpty = (state: AppState) =>
  !selectors.selectHasItems(state) &&
  !selectors.selectIsUnfetched(state) &&
  !referral.selectors.selectIsLoading(state);

const selectHasFailed = (state: AppState) =>
  selectors.selectHasError(state) && !selectors.selectHasItems(state);

const People = () => <Icon name="followers" size={96} color={COLORS.primary} />;
const Cloud = () => <Icon name="cloud" size={96} color={COLORS.light} />;

type NoticeProps = {
  icon: ComponentType<Record<never, never>>;
  title: string;
  info: string;
  buttonText: string;
  action: () => void;
  testID: string;
};

/** Black, whatever the theme. */
function Notice({ icon, title, info, buttonText, action, testID }: NoticeProps) {
  const isLoading = useAppSelector(selectors.selectIsLoading);
  return (
    <DarkThemeProvider>
      <View testID={testID} style={styles.layer}>
        <IconSection Icon={icon} title={title} info={info} />
        <Button
          size="large"
          accessibilityLabel={buttonText}
          testID={`${testID}Button`}
          isLoading={isLoading}
          onPress={action}
        >
          {buttonText}
        </Button>
      </View>
    </DarkThemeProvider>
  );
}

/** Stand in the deck's place when there is nothing to show. A failure covers the empty feed. */
export function FeedNotices() {
  const { navigate } = useNavigation();
  const refresh = useRefresh();
  const isEmpty = useAppSelector(selectIsEmpty);
  const hasFailed = useAppSelector(selectHasFailed);
  const isOffline = useAppSelector(selectors.selectErrorConnection);
  /** Of a shared link that is still to be opened. */
  const hash = useNavigationParam('Feed', 'hash');
  return (
    <>
      {isEmpty && (
        <Notice
          icon={People}
          title={t('feed.looksBy')}
          info={t('feed.whenYouFollow')}
          buttonText={t('feed.searchFor')}
          action={() => navigate('NewDiscover')}
          testID={TEST_IDS.feedNoContent}
        />
      )}
      {hasFailed && (
        <Notice
          icon={Cloud}
          title={t(isOffline ? 'feed.errorNoInternet' : 'feed.errorSomethingWentWrong')}
          info={t(isOffline ? 'feed.errorTryRefreshing' : 'feed.errorResponseTooLong')}
          buttonText={t('feed.tryAgain')}
          action={() => refresh(hash ? { routeName: 'Feed', params: { hash } } : undefined)}
          testID={TEST_IDS.feedError}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: COLORS.black,
  },
});
