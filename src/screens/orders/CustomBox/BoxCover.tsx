import { StyleSheet, View } from 'react-native';
import { AvatarStack } from '@/components/social/AvatarStack/AvatarStack';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { customBox } from '@/state/orders/customBox';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { ACCESSIBILITY } from '@/theme/ids';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { SemiBoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';
import { COVER_HEIGHT, useBox } from './box';
import { GetThisBoxButton } from './GetThisBoxButton';

/** Names only the first customer where the second one's name is missing. */
const getOrderedByText = (
  orders: number,
  sampleName1: string,
  sampleName2: string | null | undefined,
) => {
  if (orders === 1 || !sampleName2) {
    return t('customBox.userOrdered', { sampleName1 });
  }
  const names = { sampleName1, sampleName2 };
  return orders === 2
    ? t('customBox.usersOrdered', names)
    : t('customBox.usersAndOthersOrdered', { ...names, count: getRoundNumber(orders - 2) });
};

/** Who has ordered the box. */
function BoxOrderedBy() {
  const orders = useBox(customBox.selectors.selectOrdersCount);
  const customers = useBox(customBox.selectors.selectCustomers);
  const first = useSelectorFor(user.selectors.selectShortName, customers[0]);
  const second = useSelectorFor(user.selectors.selectShortName, customers[1]);
  if (!orders) {
    return null;
  }
  return (
    <ShimmerLoader isLoading={!first} style={styles.orderedBy}>
      <LoaderPlaceholder width="50%" height={10} marginBottom={0} wrapperStyles={styles.row}>
        <AvatarStack users={customers} avatarSize={16} overlap={7} />
        <SemiBoldText
          numberOfLines={1}
          fontSize={10}
          color={COLORS.grey4}
          testID={ACCESSIBILITY.BoxOrdersCount}
          style={styles.orderedByText}
        >
          {getOrderedByText(orders, first ?? '', second)}
        </SemiBoldText>
      </LoaderPlaceholder>
    </ShimmerLoader>
  );
}

/** Fades the picture into the page's colour, so that no lower edge shows. */
const FADE = [COLORS.transparentDark, COLORS.background];

export function BoxCover({ creatorId }: { creatorId: string }) {
  const height = COVER_HEIGHT + useLayout().topInset;
  const creator = useSelectorFor(user.selectors.selectFullName, creatorId);
  return (
    <View style={[styles.cover, { height }]}>
      <ThumbImage
        url={useBox(customBox.selectors.selectImage)}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
      <View style={[StyleSheet.absoluteFill, styles.shade]} />
      <GradientOverlay colors={FADE} style={[styles.fade, { height: height / 2 }]} />
      <SemiBoldText
        numberOfLines={1}
        fontSize={12}
        testID={ACCESSIBILITY.BoxAuthor}
        style={[styles.text, styles.creator]}
      >
        {creator}
      </SemiBoldText>
      <SemiBoldText
        role="heading"
        numberOfLines={2}
        fontSize={22}
        testID={ACCESSIBILITY.BoxName}
        style={[styles.text, styles.name]}
      >
        {useBox(customBox.selectors.selectBoxName)}
      </SemiBoldText>
      <GetThisBoxButton />
      <BoxOrderedBy />
    </View>
  );
}

const row = { flexDirection: 'row', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  cover: { alignItems: 'center', justifyContent: 'flex-end' },
  shade: { backgroundColor: COLORS.mediumOpacityBlack },
  fade: { position: 'absolute', bottom: 0 },
  text: { ...textShadow, paddingHorizontal: 24, textAlign: 'center' },
  creator: { letterSpacing: 1.5, textTransform: 'uppercase' },
  name: { marginTop: 4, marginBottom: 16, lineHeight: 28 },
  orderedBy: { ...row, height: 16, marginTop: 12, paddingHorizontal: 24 },
  row,
  orderedByText: { flexShrink: 1, marginLeft: 8 },
});
