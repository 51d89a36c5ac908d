import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useLayout } from '@/hooks/core/layout';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { Shape } from '@/platform/shape';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { explainers, STREAM_VIEWER_ITEM } from '@/state/onboarding/explainers';
import { COLORS } from '@/theme/colors';
import { BoldText, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';
import {
  ITEM_SIZE_WITH_MARGIN,
  RAIL_BOTTOM,
  RAIL_BUTTON_HEIGHT,
  RAIL_PADDING,
  topLayerStyle,
  WRAPPER_WIDTH,
} from '../layout';

/** Closes the explainer of the product rail until the app starts again. */
export const useEndExplainer = () => {
  const canShow = useAppSelector(explainers.selectors.selectCanShowStreamExplainer);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  return () => {
    if (canShow) {
      setIsVisible({ type: STREAM_VIEWER_ITEM, isSeen: true });
    }
  };
};

/** Dims the screen but for a circle around a point. Every touch goes through to the page. */
function ExplainerSpotlight({ x, y, size }: { x: number; y: number; size: number }) {
  const { screenWidth: width, screenHeight: height } = useLayout();
  const r = size / 2;
  const screen = `M0 0H${width}V${height}H0Z`;
  const hole = `M${x - r} ${y}a${r} ${r} 0 1 0 ${size} 0a${r} ${r} 0 1 0 ${-size} 0Z`;
  return (
    <WindowPortal useView untouchable>
      <Shape
        path={screen + hole}
        canvas={[0, 0, width, height]}
        width={width}
        height={height}
        fill={COLORS.snackbarColor}
      />
    </WindowPortal>
  );
}

const ARROW = { width: 47, height: 13 };
/** A peak that points down, with shoulders that merge into the box above it. */
const ARROW_PATH = 'M0 0H47C34 0 29 13 23.5 13C18 13 13 0 0 0Z';
const ARROW_INSET = 8;

/** From the tooltip's right edge to the tip of its arrow. */
const TIP_OFFSET = ARROW_INSET + ARROW.width / 2;

type TooltipProps = { onClose: () => void; bottom: number; children: ReactNode };

/** A box with an arrow at its bottom right. A tap anywhere on it closes it. */
function ExplainerTooltip({ onClose, bottom, children }: TooltipProps) {
  return (
    <WindowPortal useView>
      <View pointerEvents="box-none" style={[styles.tooltip, { bottom }]}>
        <Pressable role="button" onPress={onClose} style={styles.box}>
          {children}
        </Pressable>
        <View style={styles.arrow}>
          <Shape
            {...ARROW}
            path={ARROW_PATH}
            canvas={[0, 0, ARROW.width, ARROW.height]}
            fill={COLORS.primary}
          />
        </View>
      </View>
    </WindowPortal>
  );
}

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
      <ExplainerTooltip onClose={useEndExplainer()} bottom={bottom + SPOTLIGHT_SIZE / 2 + 6}>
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
  // On iOS the explainer lies over the whole window, and would cover whatever opens from the page.
  const isFocused = useIsFocused();
  const hasRail = useSelectorFor(selectHasRailToExplain, liveId);
  const canShow = useAppSelector(explainers.selectors.selectCanShowStreamExplainer);
  return isSelected && isFocused && hasRail && canShow ? <LiveItemExplainerTooltip /> : null;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, ...topLayerStyle },
  tooltip: { position: 'absolute', right: TARGET.right - TIP_OFFSET, width: 162 },
  box: { padding: 16, borderRadius: 12, backgroundColor: COLORS.primary },
  arrow: { alignSelf: 'flex-end', marginTop: -0.5, marginRight: ARROW_INSET },
  hint: { marginBottom: 4, fontSize: 11, lineHeight: 15, color: COLORS.white },
  gotIt: {
    alignSelf: 'flex-end',
    marginTop: 4,
    fontSize: 10,
    textTransform: 'uppercase',
    color: COLORS.white,
  },
});
