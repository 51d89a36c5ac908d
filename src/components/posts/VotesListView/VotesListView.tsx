import { StyleSheet, View } from 'react-native';
import { UserProfileRow } from '@/components/social/UserRow/UserProfileRow';
import { ITEM_HEIGHT } from '@/components/social/UserRow/UserRow';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { TEST_IDS } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Divider } from '@/ui/Divider/Divider';
import type { FormOption } from '@/ui/Field/option';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import type { VotesType } from './votesTypes';

const renderVoter = ({ item }: { item: string }) => (
  <UserProfileRow navigateToOwnDisabled userId={item} context={TRACKING_CONTEXT.VOTES} />
);

const VoterPlaceholder = () => (
  <>
    <View style={styles.placeholder}>
      <LoaderPlaceholder width={32} height={32} borderRadius={16} marginBottom={0} />
      <View>
        <LoaderPlaceholder width={76} height={8} marginBottom={6} />
        <LoaderPlaceholder width={42} height={6} marginBottom={0} />
      </View>
    </View>
    <Divider />
  </>
);

export type VotesList = {
  votes: readonly string[];
  votesType: VotesType;
  setVotesType: (type: VotesType) => void;
  onEndReached: () => void;
  isLoading: boolean;
};

type Props = VotesList & { votesTypes: readonly FormOption<VotesType>[] };

/** Who would keep it, or who would return it. */
export function VotesListView(props: Props) {
  return (
    <ScreenHeader title={t('votes.votes')} headerLeft={BackButton}>
      <SegmentedControl
        options={props.votesTypes}
        value={props.votesType}
        onChange={props.setVotesType}
        accessibilityLabel={t('votes.votes')}
        style={styles.types}
      />
      <List
        // Each list starts at its top.
        key={props.votesType}
        data={props.votes}
        renderItem={renderVoter}
        keyExtractor={String}
        isLoading={props.isLoading}
        onEndReached={props.onEndReached}
        Placeholder={VoterPlaceholder}
        ItemSeparatorComponent={Divider}
        contentContainerStyle={{ paddingBottom: useLayout().bottomInset }}
        testID={TEST_IDS.screenList}
      />
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  types: { marginHorizontal: 16, marginTop: 12, marginBottom: 8 },
  placeholder: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: ITEM_HEIGHT,
    paddingHorizontal: 16,
  },
});
