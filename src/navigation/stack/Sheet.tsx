import { type ReactNode, useEffect, useMemo } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { screenHeight } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { tFromData } from '@/i18n/t';
import { useDialogFocus } from '@/platform/dialogFocus';
import type { PanEnd } from '@/platform/pan';
import { MotionView, slideTo, useMotionValue } from '@/platform/pan/motion';
import { PullArea } from '@/platform/pan/PullArea';
import { COLORS } from '@/theme/colors';
import {
  GESTURE_DISABLED_MODALS,
  gestureResponseDistance,
  getRadius,
  getTopOffset,
} from '../sheetGeometry';

/** Callers wait 350 ms before they open what comes next. */
const DURATION = 300;
/** Points, and points a second: a pull that goes as far, or ends as fast, closes the sheet. */
const FAR = 120;
const FAST = 600;
/** Points after which a finger's direction is clear. */
const SLOP = 12;

type Props = {
  name: string;
  /** Turns false once the sheet's route is gone. */
  isOpen: boolean;
  onClose: () => void;
  /** The sheet is out of sight. */
  onClosed: () => void;
  children: ReactNode;
};

/** A modal as it lies over the app: it slides in, and out by a pull or a press above it. */
export function Sheet({ name, isOpen, onClose, onClosed, children }: Props) {
  const dialog = useDialogFocus(isOpen);
  const distance = useMotionValue(screenHeight);

  const reportClosed = useEvent(onClosed);
  useEffect(() => {
    if (isOpen) {
      slideTo(distance, 0, DURATION);
    } else {
      slideTo(distance, screenHeight, DURATION, reportClosed);
    }
  }, [isOpen, distance, reportClosed]);

  const release = useEvent(({ translation, velocity }: PanEnd) => {
    if (!isOpen) {
      return;
    }
    if (translation > FAR || velocity > FAST) {
      onClose();
    } else {
      slideTo(distance, 0, DURATION);
    }
  });

  const { dim, offset } = useMemo(
    () => ({
      dim: { value: distance, map: { from: [0, screenHeight], to: [1, 0] } } as const,
      offset: { value: distance },
    }),
    [distance],
  );
  const radius = getRadius(name);
  return (
    <>
      <MotionView opacity={dim} style={styles.dim}>
        {/* The Escape key and the back button do the same for those who see no backdrop. */}
        <Pressable
          aria-hidden
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={onClose}
          testID="SheetBackdrop"
        />
      </MotionView>
      <MotionView
        ref={dialog}
        role="dialog"
        aria-modal
        accessibilityLabel={tFromData('sheetNames', name, { defaultValue: name })}
        onAccessibilityEscape={onClose}
        testID="Sheet"
        translateY={offset}
        style={[
          styles.sheet,
          { top: getTopOffset(name), borderTopLeftRadius: radius, borderTopRightRadius: radius },
        ]}
      >
        <PullArea
          enabled={isOpen && !GESTURE_DISABLED_MODALS.has(name)}
          reach={gestureResponseDistance.vertical}
          minDistance={SLOP}
          maxCrossDistance={SLOP}
          translation={distance}
          onEnd={release}
          style={styles.fill}
        >
          {children}
        </PullArea>
      </MotionView>
    </>
  );
}

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.disabledInputText },
  sheet: { position: 'absolute', left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  fill: { flex: 1 },
});
