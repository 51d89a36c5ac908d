import { useEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useIsFocused, useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { ITEM_WIDTH, ShippingAddressCard } from './ShippingAddressCard';
import { SummarySectionTitle } from './SummarySectionTitle';

/** The customer's addresses in a row. A tap on one sends the order there. */
export function ShippingAddressCarousel() {
  const { navigate } = useNavigation();
  const updateMe = useUpdateMe();
  const residences = useAppSelector(auth.selectors.selectAddresses);
  const phone = useAppSelector(auth.selectors.selectPhoneNumber);

  const row = useRef<ScrollViewInstance>(null);
  const isFocused = useIsFocused();
  useEffect(() => {
    const index = residences.findIndex(({ shipping }) => shipping);
    if (isFocused && index >= 0) {
      // After the row has been laid out.
      const timer = setTimeout(() => row.current?.scrollTo({ x: index * ITEM_WIDTH }));
      return () => clearTimeout(timer);
    }
  }, [isFocused, residences]);

  const choose = (chosen: number) =>
    updateMe({
      residences: residences.map((one, index) => ({ ...one, shipping: index === chosen })),
    });
  const edit = (shippingAddressIndex: number) =>
    navigate('AddAddress', { title: t('shipping.editAddress'), shippingAddressIndex });

  const title = t('confirmOrderSummary.shippingAddress');
  return (
    <>
      <SummarySectionTitle title={title}>
        <IconButton
          Icon={PlusIcon}
          accessibilityLabel={t('confirmOrderSummary.addAddress')}
          onPress={() => navigate('AddAddress', { title: t('shipping.newAddress') })}
        />
      </SummarySectionTitle>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {residences.map((address, index) => (
          <ShippingAddressCard
            // biome-ignore lint/suspicious/noArrayIndexKey: an address is known only by its place
            key={index}
            address={address}
            phone={phone}
            onItemPress={() => choose(index)}
            onEditPress={() => edit(index)}
          />
        ))}
      </ScrollView>
    </>
  );
}

const PlusIcon = () => <Icon name="plus" size={16} color={useTheme(COLORS.dark, COLORS.white)} />;

const styles = StyleSheet.create({ row: { paddingLeft: 16, paddingBottom: 20 } });
