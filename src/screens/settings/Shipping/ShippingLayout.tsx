import { StyleSheet } from 'react-native';
import type { Residence } from '@/api/records/account';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Button } from '@/ui/Button/Button';
import { HeaderTextButton } from '@/ui/HeaderTextButton/HeaderTextButton';
import { Icon } from '@/ui/Icon/Icon';
import { IconSection } from '@/ui/IconSection/IconSection';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { AddressCard } from './AddressCard';

type Props = {
  addresses: readonly Residence[];
  onAdd: () => void;
  onAddFirst: () => void;
  onEdit: (index: number) => void;
};

export function ShippingLayout({ addresses, onAdd, onAddFirst, onEdit }: Props) {
  const { bottomInset } = useLayout();
  return (
    <ScreenHeader
      title={t('shipping.shipping')}
      headerLeft={BackButton}
      headerRight={
        <HeaderTextButton onPress={onAdd} testID={ACCESSIBILITY.ShippingListAddButton}>
          {t('shipping.addAddress')}
        </HeaderTextButton>
      }
    >
      {addresses.length === 0 ? (
        <NoAddressesState onAdd={onAddFirst} />
      ) : (
        <List
          testID={TEST_IDS.shippingList}
          data={addresses}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item, index }) => (
            <AddressCard address={item} index={index} onPress={() => onEdit(index)} />
          )}
          contentContainerStyle={{ paddingBottom: bottomInset + 16 }}
        />
      )}
    </ScreenHeader>
  );
}

const Box = () => <Icon name="box" size={180} color={COLORS.primary} />;

function NoAddressesState({ onAdd }: { onAdd: () => void }) {
  return (
    <IconSection
      Icon={Box}
      title={t('shipping.noAddress')}
      info={t('shipping.noAddressInfo')}
      testID={TEST_IDS.shippingListEmptyScreen}
      style={styles.empty}
    >
      <Button size="medium" onPress={onAdd} style={styles.button}>
        {t('shipping.addFirst')}
      </Button>
    </IconSection>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  button: { width: 200, alignSelf: 'center', marginTop: 24 },
});
