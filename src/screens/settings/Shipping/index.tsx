import { StyleSheet } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useShippingAddressLoaded } from '@/hooks/onboarding/addressTracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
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

/** The customer's addresses. */
export default function Shipping() {
  const { bottomInset } = useLayout();
  const { navigate } = useNavigation();
  useMountEffect(useShippingAddressLoaded(TRACKING_CONTEXT.SHIPPING));
  const fetchUser = useAction(auth.creators.fetch);
  useOnFocus(() => fetchUser());
  const addresses = useAppSelector(auth.selectors.selectAddresses);
  const edit = (shippingAddressIndex: number) =>
    navigate('AddAddress', { title: t('shipping.editAddress'), shippingAddressIndex });

  return (
    <ScreenHeader
      title={t('shipping.shipping')}
      headerLeft={BackButton}
      headerRight={
        <HeaderTextButton
          onPress={() => navigate('AddAddress', { title: t('shipping.newAddress') })}
          testID={ACCESSIBILITY.ShippingListAddButton}
        >
          {t('shipping.addAddress')}
        </HeaderTextButton>
      }
    >
      {addresses.length === 0 ? (
        <NoAddressesState onAdd={() => navigate('AddAddress')} />
      ) : (
        <List
          testID={TEST_IDS.shippingList}
          data={addresses}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item, index }) => (
            <AddressCard address={item} index={index} onPress={() => edit(index)} />
          )}
          contentContainerStyle={{ paddingBottom: bottomInset + 16 }}
        />
      )}
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  button: { width: 200, alignSelf: 'center', marginTop: 24 },
});
