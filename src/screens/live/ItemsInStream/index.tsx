import { useState } from 'react';
import { View } from 'react-native';
import { LiveSheet, SheetList } from '@/components/live/LiveSheet/LiveSheet';
import { ProductSummary } from '@/components/live/LiveSheet/ProductSummary';
import { useCartSource } from '@/hooks/catalogue/cartSource';
import { useAddToCart } from '@/hooks/closet/useAddToCart';
import { useMoveToCart } from '@/hooks/closet/useMoveToCart';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { productSize } from '@/state/closet/productSize';
import { live } from '@/state/live/live';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { TouchArea } from '@/ui/TouchArea/TouchArea';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';
import { idKeyExtractor } from '@/utils/lists';

// A row's two chips are small and close together: each also takes the taps on its outer side.
const UPPER_SLOP = { top: 16, right: 12, bottom: 4, left: 12 };
const LOWER_SLOP = { top: 4, right: 12, bottom: 16, left: 12 };

type ChipProps = Pick<TouchableOpacityProps, 'style' | 'children'> & {
  slop: typeof UPPER_SLOP;
  onPress: () => void;
};

const Chip = ({ slop, onPress, style, children }: ChipProps) => (
  <TouchableOpacity
    testID={ACCESSIBILITY.ClosetItemMoveToWishList}
    hitSlop={slop}
    onPress={() => onPress()}
    style={[useStyles().chip, style]}
  >
    {children}
    <TouchArea slop={slop} />
  </TouchableOpacity>
);

function ActionChip({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Chip slop={LOWER_SLOP} onPress={onPress}>
      <SemiBoldText fontSize={8}>{label}</SemiBoldText>
    </Chip>
  );
}

type SizeProps = { size: string | null | undefined; isInStock: boolean; onPress: () => void };

function StreamItemSizeButton({ size, isInStock, onPress }: SizeProps) {
  const styles = useStyles();
  const grey = useTheme(COLORS.grey6, COLORS.grey5);
  return (
    <Chip slop={UPPER_SLOP} onPress={onPress} style={[styles.size, !isInStock && styles.soldOut]}>
      <SemiBoldText fontSize={8} color={grey} numberOfLines={1}>
        {size ? `${t('virtualCloset.size')} ` : t('virtualCloset.chooseSize')}
        <SemiBoldText fontSize={8} color={isInStock ? null : COLORS.primary}>
          {size}
        </SemiBoldText>
      </SemiBoldText>
      <Icon
        name="chevronDown"
        size={8}
        color={grey}
        style={[styles.arrow, !size && styles.turned]}
      />
    </Chip>
  );
}

const { selectStock, selectSize, selectIsOnWishList, selectSizelessSku } = productSize.selectors;

const context = TRACKING_CONTEXT.LIVE_VIEWER_ALL_ITEMS;

type Props = { liveId: string; productId: string; sizelessSku: string | undefined };

const StreamItemAddButton = ({ liveId, productId }: Props) => (
  <ActionChip
    label={t('product.addToCart')}
    onPress={useAddToCart({ liveId, context, productId, source: useCartSource() })}
  />
);

const StreamItemMoveButton = ({ productId }: Props) => (
  <ActionChip label={t('product.moveToCart')} onPress={useMoveToCart(productId)} />
);

const StreamItemNotifyButton = ({ liveId, sizelessSku = '' }: Props) => {
  const { navigate } = useNavigation();
  const open = () =>
    navigate({ routeName: 'WaitList', key: `${liveId}WaitList`, params: { sizelessSku, context } });
  return <ActionChip label={t('product.soldOut')} onPress={open} />;
};

/** One product to buy. The size that the host shows is chosen at first. */
function ItemsInStreamRow({ liveId, productId, sizelessSku: listedSku }: Props) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  const source = useCartSource();
  const [selected, setSelected] = useState(productId);
  const sizelessSku = useSelectorFor(selectSizelessSku, productId) ?? listedSku;
  const size = useSelectorFor(selectSize, selected);
  const isInStock = (useSelectorFor(selectStock, selected) ?? 0) > 0;
  const isWished = useSelectorFor(selectIsOnWishList, selected);
  const BuyButton = isWished ? StreamItemMoveButton : StreamItemAddButton;
  const StreamItemAction = isInStock ? BuyButton : StreamItemNotifyButton;
  const chooseSize = () =>
    navigate({
      routeName: 'ProductSizeSelect',
      key: `${liveId}ProductSizeSelect`,
      params: { liveId, onSelect: setSelected, sizelessSku, source },
    });
  return (
    <View style={styles.row}>
      <ProductSummary productId={selected} sizelessSku={sizelessSku} />
      <View style={styles.chips}>
        <StreamItemSizeButton size={size} isInStock={isInStock} onPress={chooseSize} />
        <StreamItemAction liveId={liveId} productId={selected} sizelessSku={sizelessSku} />
      </View>
    </View>
  );
}

/** All products of a show, for a viewer to buy from. */
export default function ItemsInStream() {
  const liveId = useNavigationParam('ItemsInStream', 'liveId') ?? '';
  return (
    <LiveSheet title={t('stream.itemsInStream')}>
      <SheetList
        data={useSelectorFor(live.selectors.selectItemsInStream, liveId)}
        keyExtractor={idKeyExtractor}
        renderItem={({ item }) => (
          <ItemsInStreamRow liveId={liveId} productId={item.id} sizelessSku={item.sizelessSku} />
        )}
      />
    </LiveSheet>
  );
}

const useStyles = createStyles({
  row: { flexDirection: 'row', alignItems: 'center', padding: 16 },
  chips: { gap: 8 },
  chip: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 88,
    height: 20,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.grey13, COLORS.grey21),
  },
  size: { paddingLeft: 4, paddingRight: 16, borderWidth: 0.5 },
  soldOut: { borderColor: COLORS.primary },
  arrow: { position: 'absolute', right: 9 },
  turned: { transform: [{ rotate: '180deg' }] },
});
