import { StyleSheet, View } from 'react-native';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useLayout } from '@/hooks/core/layout';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { explainers } from '@/state/onboarding/explainers';
import { COLORS } from '@/theme/colors';
import { BoldText, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { topLayerStyle } from '../../layers';
import {
  ITEM_SIZE_WITH_MARGIN,
  RAIL_BOTTOM,
  RAIL_BUTTON_HEIGHT,
  RAIL_PADDING,
  WRAPPER_WIDTH,
} from '../../layout';
import { ExplainerSpotlight } from './ExplainerSpotlight';
import { ExplainerTooltip, TIP_OFFSET } from './ExplainerTooltip';
import { useEndExplainer } from './useEndExplainer';

/** The middle of the rail's first product, from the page's right and bottom edges. */
const TARGET = {
  right: WRAPPER_WIDTH / 2,
  bottom: RAIL_BOTTOM + RAIL_BUTTON_HEIGHT + RAIL_PADDING + ITEM_SIZE_WITH_MARGIN / 2,
};
const SPOTLIGHT_SIZE = 88;

const Hint = ({ head, text }: { head: string; text: string }) => (
  <RegularText style={styles.hint}>
    <SemiBoldText style={styles.hint}>{head}</SemiBoldText>
    {text}
  </RegularText>
);

const LiveItemExplainerTooltip = () => {
  const { screenWidth, screenHeight, bottomInset } = useLayout();
  const bottom = TARGET.bottom + bottomInset;
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <ExplainerSpotlight
        x={screenWidth - TARGET.right}
        y={screenHeight - bottom}
        size={SPOTLIGHT_SIZE}
      />
      <ExplainerTooltip
        onClose={useEndExplainer()}
        style={[styles.tooltip, { bottom: bottom + SPOTLIGHT_SIZE / 2 + 6 }]}
      >
        <Hint head={t('stream.explainerHead1')} text={t('stream.explainer1')} />
        <Hint head={t('stream.explainerHead2')} text={t('stream.explainer2')} />
        <BoldText style={styles.gotIt}>{t('newExplainers.gotIt')}</BoldText>
      </ExplainerTooltip>
    </View>
  );
};

const { selectors } = live;

const selectHasRailToExplain = (state: AppState, liveId: string) =>
  selectors.selectIsVod(state, liveId) &&
  !selectors.selectIsAnyOverlayVisible(state, liveId) &&
  selectors.selectHasProducts(state, liveId) &&
  selectors.selectAreProductsPopulated(state, liveId);

/** Shows what a recording's rail can do, until the viewer has got it. */
export function LiveItemExplainer({ liveId }: { liveId: string }) {
  const { isSelected } = useSwiperItem();
  // On iOS it lies over the whole window, and would cover whatever opens from the page.
  const isFocused = useIsFocused();
  const hasRail = useSelectorFor(selectHasRailToExplain, liveId);
  const canShow = useAppSelector(explainers.selectors.selectCanShowStreamExplainer);
  return isSelected && isFocused && hasRail && canShow ? <LiveItemExplainerTooltip /> : null;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...topLayerStyle },
  tooltip: { right: TARGET.right - TIP_OFFSET, width: 162 },
  hint: { marginBottom: 4, fontSize: 11, lineHeight: 15, color: COLORS.white },
  gotIt: {
    alignSelf: 'flex-end',
    marginTop: 4,
    fontSize: 10,
    textTransform: 'uppercase',
    color: COLORS.white,
  },
});
