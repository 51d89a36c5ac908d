import { View } from 'react-native';
import type { PayoutRecord } from '@/api/records/credits';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Divider } from '@/ui/Divider/Divider';
import { List, type ListEntry } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { Info } from '@/ui/Text/Text';
import { indexKeyExtractor } from '@/utils/lists';
import { page } from '../looks';
import { TransferRow } from './TransferRow';

const renderRow = ({ item }: ListEntry<PayoutRecord>) => <TransferRow payout={item} />;

const Separator = () => <Divider style={useStyles().separator} />;

const TransfersHistoryEmpty = () => (
  <View style={useStyles().empty}>
    <Info>{t('payout.empty')}</Info>
  </View>
);

type Props = {
  data: readonly PayoutRecord[];
  isLoading: boolean;
  bottomInset: number;
  onEndReached?: () => void;
};

export function TransfersHistoryList({ bottomInset, ...list }: Props) {
  return (
    <View style={useStyles().page}>
      <ScreenHeader title={t('transfersHistory.history')} headerLeft={BackButton}>
        <List
          {...list}
          testID="transfers"
          renderItem={renderRow}
          keyExtractor={indexKeyExtractor}
          ItemSeparatorComponent={Separator}
          ListEmptyComponent={TransfersHistoryEmpty}
          contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottomInset }}
        />
      </ScreenHeader>
    </View>
  );
}

const useStyles = createStyles({
  page,
  separator: { backgroundColor: setTheme(COLORS.lightGray, COLORS.grey22) },
  empty: { flex: 1, justifyContent: 'center', paddingTop: 32 },
});
