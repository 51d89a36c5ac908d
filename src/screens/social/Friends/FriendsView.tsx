import { View } from 'react-native';
import { NoFriendsIcon } from '@/components/social/ProfileDrawings/ProfileDrawings';
import { FollowUserRow } from '@/components/social/UserRow/FollowUserRow';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import type { FriendsType } from '@/state/social/userFriends';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Divider } from '@/ui/Divider/Divider';
import { IconSection } from '@/ui/IconSection/IconSection';
import { List } from '@/ui/List/List';
import { Loader } from '@/ui/Loader/Loader';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

const renderFriend = ({ item }: { item: string }) => (
  <FollowUserRow userId={item} context={TRACKING_CONTEXT.FRIENDS} />
);

const RowPlaceholder = () => <LoaderPlaceholder height={50} marginTop={7} marginBottom={7} />;

const Drawing = () => <NoFriendsIcon size={200} />;

const FriendsEmptyState = ({ type }: { type: FriendsType }) => (
  <IconSection
    Icon={Drawing}
    title={t(`friends.empty${type}`)}
    info={t('friends.emptyHint')}
    style={useStyles().empty}
  />
);

function FriendsListFooter({ isLoading, isEmpty }: { isLoading: boolean; isEmpty: boolean }) {
  const styles = useStyles();
  return isEmpty ? null : (
    <>
      <Divider style={styles.lastLine} />
      {isLoading && (
        <View style={styles.loader}>
          <Loader />
        </View>
      )}
    </>
  );
}

type Props = {
  type: FriendsType;
  data: readonly string[];
  isLoading: boolean;
  onEndReached?: () => void;
};

export function FriendsView({ type, data, isLoading, onEndReached }: Props) {
  return (
    <ScreenHeader title={t(`friends.${type}`)} headerLeft={BackButton}>
      <List
        data={data}
        renderItem={renderFriend}
        keyExtractor={String}
        isLoading={isLoading}
        onEndReached={onEndReached}
        Placeholder={RowPlaceholder}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={<FriendsEmptyState type={type} />}
        ListFooterComponent={
          <FriendsListFooter isLoading={isLoading} isEmpty={data.length === 0} />
        }
        contentContainerStyle={{ paddingBottom: useLayout().bottomInset }}
        testID={TEST_IDS.screenList}
      />
    </ScreenHeader>
  );
}

const useStyles = createStyles({
  empty: { flex: 1, justifyContent: 'center', paddingBottom: 80 },
  lastLine: { backgroundColor: setTheme(COLORS.transparent, COLORS.grey24) },
  loader: { height: 50, alignItems: 'center', justifyContent: 'center' },
});
