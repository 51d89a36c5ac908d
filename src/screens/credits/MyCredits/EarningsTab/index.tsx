import { useEffect } from 'react';
import { View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { useLayout } from '@/hooks/core/layout';
import { useOnFocus } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { monthsBalance } from '@/state/credits/monthsBalance';
import { myBalance } from '@/state/credits/myBalance';
import { payoutTargetDetails } from '@/state/credits/payoutTargetDetails';
import { postsSeen } from '@/state/credits/postsSeen';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { List, type ListEntry } from '@/ui/List/List';
import { Info, Title } from '@/ui/Text/Text';
import { card } from '../../looks';
import { EarningPostPlaceholder, EarningPostTile } from './EarningPostTile';
import { EarningsHeader, useSelectedPostsList } from './EarningsHeader';
import { useIsAwaited } from './useIsAwaited';

const {
  selectItems,
  selectUnfetched,
  selectItemHasFailedToLoad,
  selectLoading,
  selectMoreLoading,
  selectHasNextPage,
  selectPagination,
} = postsSeen.selectors;

const GAP = 8;
const SIDE_INSET = 16;

/** A magnifying glass with a cross in its lens. */
const NoResultsGlyph = ({ fill }: { fill: string }) => (
  <Svg aria-hidden width={42} height={42} viewBox="0 0 42 42">
    <G fill="none" stroke={fill} strokeLinecap="round" strokeWidth={2}>
      <Circle cx={17} cy={17} r={16} />
      <Path d="M13 13l8 8M21 13l-8 8" />
      <Path d="M29.5 29.5L40 40" strokeWidth={4} />
      <Path d="M17 5a12 12 0 1 1-8.5 3.5" strokeWidth={1} />
    </G>
    <Circle cx={12.4} cy={5.9} r={1} fill={fill} />
  </Svg>
);

function NoEarningPostsCard() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Title style={styles.title}>{t('myEarnings.noPostsTitle')}</Title>
      <NoResultsGlyph fill={useTheme(COLORS.grey3, COLORS.darkShadow)} />
      <Info>{t('myEarnings.noPostsInfo')}</Info>
    </View>
  );
}

const renderTile = ({ item }: ListEntry<string>) => <EarningPostTile postId={item} />;

/**
 * Fetches and pages the posts of the chosen order. The whole tab is this one list: all that stands
 * above the posts is its header.
 */
function EarningPostsList() {
  const sort = useSelectedPostsList();
  const getState = useGetState();
  const isCreator = useAppSelector(auth.selectors.selectIsCreator);
  const [fetch, fetchMore] = useActions([postsSeen.creators.fetch, postsSeen.creators.fetchMore]);
  const canAsk = () => isCreator && !selectLoading(getState(), sort);

  const load = () => {
    if (canAsk()) {
      fetch({ data: { sort } });
    }
  };
  useOnFocus(load, [sort, isCreator]);
  useTryAgain(useSelectorFor(selectItemHasFailedToLoad, sort), load);

  return (
    <List
      testID="earningPosts"
      data={useSelectorFor(selectItems, sort)}
      renderItem={renderTile}
      keyExtractor={String}
      numColumns={2}
      columnGap={GAP}
      rowGap={GAP}
      sideInset={SIDE_INSET}
      isLoading={useIsAwaited(state => selectUnfetched(state, sort))}
      isLoadingMore={useAppSelector(state => !!selectMoreLoading(state, sort))}
      onEndReached={() => {
        if (canAsk() && selectHasNextPage(getState(), sort)) {
          fetchMore({ data: selectPagination(getState(), sort) });
        }
      }}
      Placeholder={EarningPostPlaceholder}
      placeholderCount={4}
      ListHeaderComponent={EarningsHeader}
      ListEmptyComponent={NoEarningPostsCard}
      contentContainerStyle={{ paddingBottom: useLayout().bottomInset || SIDE_INSET }}
    />
  );
}

/** What a creator earned and can have paid out. Anybody else sees zeros, and nothing is asked. */
export function EarningsTab() {
  const isCreator = useAppSelector(auth.selectors.selectIsCreator);
  const [fetchTarget, fetchMonths, fetchBalance] = useActions([
    payoutTargetDetails.creators.fetch,
    monthsBalance.creators.fetch,
    myBalance.creators.fetch,
  ]);
  useEffect(() => {
    if (isCreator) {
      fetchTarget();
      fetchMonths();
    }
  }, [isCreator, fetchTarget, fetchMonths]);
  useTryAgain(useAppSelector(monthsBalance.selectors.selectHasFailedToLoad), () => fetchMonths());
  useOnFocus(() => {
    if (isCreator) {
      fetchBalance();
    }
  }, [isCreator]);
  useTryAgain(useAppSelector(myBalance.selectors.selectHasFailedToLoad), () => fetchBalance());
  return <EarningPostsList />;
}

const useStyles = createStyles({
  card: {
    ...card,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 24,
    borderColor: setTheme(COLORS.grey3, COLORS.darkShadow),
  },
  title: { fontSize: 14, lineHeight: 20 },
});
