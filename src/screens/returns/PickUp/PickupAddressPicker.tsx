import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { Residence } from '@/api/records/account';
import { findAddress, isSameAddress } from '@/components/onboarding/address/findAddress';
import { screenWidth } from '@/config/screen';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CheckTouchable } from '@/ui/CheckMark/CheckTouchable';
import { Field } from '@/ui/Field/Field';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { joinPresent } from '@/utils/joinPresent';

/**
 * The customer's saved addresses, with the shipping address highlighted. The form keeps the order's own
 * address until one is tapped, or until a new one is added here and becomes the shipping address.
 */
export function PickupAddressPicker({ onChange }: { onChange: (address: Residence) => void }) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  const addresses = useAppSelector(auth.selectors.selectAddresses);
  const shippingIndex = useAppSelector(auth.selectors.selectShippingAddressIndex);
  const shippingAddress = addresses[shippingIndex];
  const [chosen, setChosen] = useState({ address: shippingAddress, index: shippingIndex });
  const highlighted = findAddress(addresses, chosen.address, chosen.index);

  const choose = (index: number) => {
    const address = addresses[index];
    setChosen({ address, index });
    if (address) {
      onChange(address);
    }
  };
  useOnChange(shippingAddress, before => {
    const hasOnlyMoved = before && shippingAddress && isSameAddress(before, shippingAddress);
    if (!hasOnlyMoved) {
      choose(shippingIndex);
    }
  });

  const title = t('address.title');
  const context = TRACKING_CONTEXT.SCHEDULE_PICKUP;
  const addButton = (
    <IconButton
      Icon={AddIcon}
      accessibilityLabel={title}
      onPress={() => navigate('AddAddress', { context, showIconSection: true, title })}
    />
  );
  const cards = addresses.map((address, index) => ({ address, index }));
  return (
    <Field label={t('pickUp.address')} RightIcon={addButton}>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.cards}
      >
        {cards.map(({ address, index }) => (
          <PickupAddressCard
            key={index}
            address={address}
            isPrimary={index === shippingIndex}
            isHighlighted={index === highlighted}
            onPress={() => choose(index)}
          />
        ))}
      </ScrollView>
    </Field>
  );
}

const AddIcon = () => <Icon name="plus" size={18} color={useTheme(COLORS.dark, COLORS.white)} />;

type CardProps = {
  address: Residence;
  isPrimary: boolean;
  isHighlighted: boolean;
  onPress: () => void;
};

function PickupAddressCard({ address, isPrimary, isHighlighted, onPress }: CardProps) {
  const styles = useStyles();
  const { name, area, street, city, postalCode } = address;
  const lines = { name: [name], area: [area], street: [street], city: [city, postalCode] };
  return (
    <CheckTouchable
      role="radio"
      checked={isHighlighted}
      onPress={onPress}
      style={[styles.card, isHighlighted && styles.highlighted]}
    >
      <BoldText style={styles.label}>{isPrimary ? t('address.primary') : ''}</BoldText>
      {Object.entries(lines).map(([key, parts]) => (
        <RegularText key={key} numberOfLines={1} style={styles.line}>
          {joinPresent(parts)}
        </RegularText>
      ))}
    </CheckTouchable>
  );
}

const useStyles = createStyles({
  list: { marginHorizontal: -16 },
  cards: { gap: 12, paddingHorizontal: 16, paddingVertical: 4 },
  card: {
    width: 0.6 * screenWidth,
    padding: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.lightGray, COLORS.containerBackground),
    backgroundColor: setTheme(COLORS.light, COLORS.containerBackground),
  },
  highlighted: {
    borderColor: setTheme(COLORS.paleBlue, COLORS.white),
    backgroundColor: setTheme(COLORS.lighterGray, COLORS.transparent),
  },
  label: { height: 22, fontSize: 10, letterSpacing: 1, textTransform: 'uppercase' },
  line: { fontSize: 12, lineHeight: 22 },
});
