import { StyleSheet } from 'react-native';
import { IS_IOS } from '@/config/build';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import type { Activity } from '@/state/messages/activity';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { TEST_IDS } from '@/theme/ids';
import { List, type ListEntry, type ListSection } from '@/ui/List/List';
import { Loader } from '@/ui/Loader/Loader';
import { ActivityListEmpty } from './ActivityListEmpty';
import { ActivitySectionTitle } from './ActivitySectionTitle';
import { ActivityRow } from './rows/ActivityRow';
import { useRefreshing } from './useRefreshing';

const getKey = ({ id }: Activity) => id;
const renderRow = ({ item }: ListEntry<Activity>) => <ActivityRow {...item} />;
const renderTitle = ({ title }: ListSection<Activity>) => <ActivitySectionTitle title={title} />;

const ActivityListFooter = () => <Loader style={styles.footer} />;

const { selectors, creators } = notificationCenter;

/** Its end asks for older entries, a pull for newer ones. Both show the loader in the footer. */
export function ActivityList() {
  const sections = useAppSelector(selectors.selectSections);
  const canFetchMore = useAppSelector(selectors.selectCanFetchMore);
  const first = useAppSelector(selectors.selectFirstRefreshedAt);
  const last = useAppSelector(selectors.selectLastRefreshedAt);
  const isLoading = useAppSelector(selectors.selectLoading) === true;
  const isRefreshing = useAppSelector(selectors.selectRefreshing);
  const fetchMore = useAction(creators.fetchMore);
  const { bottomInset } = useLayout();

  const fetchOlder = useDebounceCallback(() => {
    if (canFetchMore && last) {
      fetchMore({ data: { last } });
    }
  }, [last]);
  const fetchNewer = useDebounceCallback(() => {
    if (!isLoading && first) {
      fetchMore({ data: { first } });
    }
  });

  return (
    <List
      testID={TEST_IDS.notificationsCenter}
      sections={sections}
      keyExtractor={getKey}
      renderItem={renderRow}
      renderSectionHeader={renderTitle}
      stickySectionHeaders={IS_IOS}
      onEndReached={fetchOlder}
      onRefresh={fetchNewer}
      refreshing={useRefreshing(isLoading, isRefreshing)}
      ListEmptyComponent={ActivityListEmpty}
      ListFooterComponent={isLoading && !isRefreshing ? ActivityListFooter : null}
      contentContainerStyle={{ paddingBottom: bottomInset + 16 }}
    />
  );
}

const styles = StyleSheet.create({ footer: { alignSelf: 'center', marginTop: 16 } });
