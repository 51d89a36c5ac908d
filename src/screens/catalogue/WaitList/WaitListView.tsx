import { StyleSheet, View } from 'react-native';
import { SizeChipsPlaceholder } from '@/components/closet/SizeChips/SizeChipsPlaceholder';
import { screenHeight } from '@/config/screen';
import { t } from '@/i18n/t';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { Info, Title } from '@/ui/Text/Text';
import { WaitListSizeChip } from './WaitListSizeChip';

type Props = {
  /** The sizes of which the customer holds none. Only the sold-out ones get a chip. */
  candidates: readonly string[];
  selected: readonly string[];
  isLoading: boolean;
  isSending: boolean;
  onToggle: (productId: string) => void;
  onSubmit: () => void;
};

export function WaitListView({ candidates, selected, isLoading, isSending, ...on }: Props) {
  return (
    <BottomSheetModal style={styles.sheet}>
      <Title role="heading" style={styles.title}>
        {t('waitList.joinWaitList')}
      </Title>
      <Info style={styles.text}>{t('waitList.selectYourSize')}</Info>
      {isLoading ? (
        <SizeChipsPlaceholder />
      ) : (
        <ScrollView bounces={false} style={styles.scroller}>
          <View style={[styles.chips, candidates.length === 1 && styles.centred]}>
            {candidates.map(id => (
              <WaitListSizeChip
                key={id}
                productId={id}
                active={selected.includes(id)}
                onItemPress={on.onToggle}
              />
            ))}
          </View>
        </ScrollView>
      )}
      <Button
        size="large"
        disabled={selected.length === 0 || isSending}
        isLoading={isSending}
        onPress={on.onSubmit}
        style={styles.button}
      >
        {t('waitList.notifyMe')}
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { maxHeight: 0.7 * screenHeight, paddingTop: 20, paddingHorizontal: 16 },
  title: { marginTop: 4, fontSize: 16 },
  text: { maxWidth: 250, marginTop: 8, marginBottom: 16 },
  scroller: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  centred: { justifyContent: 'center' },
  button: { minWidth: 176, height: 48, marginTop: 32 },
});
