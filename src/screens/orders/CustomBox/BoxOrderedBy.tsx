import { StyleSheet } from 'react-native';
import { AvatarStack } from '@/components/social/AvatarStack/AvatarStack';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { customBox } from '@/state/orders/customBox';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SemiBoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';
import { useBox } from './box';

/** With one name where there should be two, it names that one alone. */
const getText = (orders: number, sampleName1: string, sampleName2: string | null | undefined) => {
  if (orders === 1 || !sampleName2) {
    return t('customBox.userOrdered', { sampleName1 });
  }
  const names = { sampleName1, sampleName2 };
  return orders === 2
    ? t('customBox.usersOrdered', names)
    : t('customBox.usersAndOthersOrdered', { ...names, count: getRoundNumber(orders - 2) });
};

/** Who has ordered the box. */
export function BoxOrderedBy() {
  const orders = useBox(customBox.selectors.selectOrdersCount);
  const customers = useBox(customBox.selectors.selectCustomers);
  const first = useSelectorFor(user.selectors.selectShortName, customers[0]);
  const second = useSelectorFor(user.selectors.selectShortName, customers[1]);
  if (!orders) {
    return null;
  }
  return (
    <ShimmerLoader isLoading={!first} style={styles.line}>
      <LoaderPlaceholder width="50%" height={10} marginBottom={0} wrapperStyles={styles.row}>
        <AvatarStack users={customers} avatarSize={16} overlap={7} />
        <SemiBoldText
          numberOfLines={1}
          fontSize={10}
          color={COLORS.grey4}
          testID={ACCESSIBILITY.BoxOrdersCount}
          style={styles.text}
        >
          {getText(orders, first ?? '', second)}
        </SemiBoldText>
      </LoaderPlaceholder>
    </ShimmerLoader>
  );
}

const row = { flexDirection: 'row', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  line: { ...row, height: 16, marginTop: 12, paddingHorizontal: 24 },
  row,
  text: { flexShrink: 1, marginLeft: 8 },
});
