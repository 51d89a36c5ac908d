import { type ComponentType, useCallback, useEffect, useRef, useState } from 'react';
import { Platform, Pressable, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { IS_ANDROID } from '@/config/build';
import { hitSlop } from '@/config/constants';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useBackHandler } from '@/hooks/core/useBackHandler';
import { useEvent } from '@/hooks/core/useEvent';
import { tFromData } from '@/i18n/t';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { useDialogFocus } from '@/platform/dialogFocus';
import { gates } from '@/state/shell/gates';
import type { OverlayProps, Presentation } from '@/state/shell/modal';
import { type ModalRequest, modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';
import { MODALS } from './modals';

const IN_CONFIG = { toValue: 1, duration: 200 };
const OUT_CONFIG = { toValue: 2, duration: 240 };
/** Before it opens, half open, open, closed. */
const STEPS = [-1, 0, 1, 2];

type Props = {
  /** When it turns false the card fades, as after its close button. */
  isOpen: boolean;
  request: ModalRequest;
  Screen: ComponentType<OverlayProps> | undefined;
  /** The card that showed this request has faded. */
  onClosed: (request: ModalRequest) => void;
};

const NO_PARAMS: Presentation = {};

/** Traps the focus in the card: the app is still rendered behind it. */
const keepFocus = (event: object) => {
  const { key, currentTarget } = event as { key: string; currentTarget: HTMLElement };
  if (key === 'Tab') {
    setTimeout(() => {
      if (currentTarget.isConnected && !currentTarget.contains(document.activeElement)) {
        currentTarget.focus();
      }
    });
  }
};

/** A card in the middle of the screen, over a dimmed app. A newer request takes the card over. */
export function ModalContainer({ isOpen, request, Screen, onClosed }: Props) {
  const styles = useStyles();
  const closeColor = useTheme(COLORS.dark, COLORS.grey5);
  const dialog = useDialogFocus();
  const progress = useAnimatedValue(-1);
  const [style] = useState(() => ({
    opacity: progress.interpolate({ inputRange: STEPS, outputRange: [0, 0.5, 1, 0] }),
    transform: [
      { scale: progress.interpolate({ inputRange: STEPS, outputRange: [1.04, 1.04, 1, 1] }) },
    ],
  }));

  const opened = useRef({ request, count: 0 });
  if (opened.current.request !== request) {
    opened.current = { request, count: opened.current.count + 1 };
  }
  useEffect(() => {
    // A card that is already open shows nothing of this; one that was closing comes back.
    if (isOpen) {
      timing(progress, IN_CONFIG).start();
    }
  }, [isOpen, request, progress]);

  const close = () => {
    // A download, say, may end after a newer card has taken its place.
    if (opened.current.request === request) {
      timing(progress, OUT_CONFIG).start(() => onClosed(request));
    }
  };
  const closeLatest = useEvent(close);
  const wasOpen = useRef(isOpen);
  useEffect(() => {
    if (wasOpen.current && !isOpen) {
      closeLatest();
    }
    wasOpen.current = isOpen;
  }, [isOpen, closeLatest]);

  const params: Presentation = request.params ?? NO_PARAMS;
  const { showCloseButton = true, dismissable = false, wrapperStyle } = params;
  const leave = () => {
    if (showCloseButton || dismissable) {
      close();
    }
  };
  useBackHandler(leave);

  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.layer, style]}>
      <Pressable
        aria-hidden
        focusable={false}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
        onPress={dismissable ? close : undefined}
        testID="ModalBackdrop"
      />
      <Animated.View
        ref={dialog}
        role="dialog"
        aria-modal
        onAccessibilityEscape={leave}
        accessibilityLabel={tFromData('sheetNames', request.routeName, {
          defaultValue: request.routeName,
        })}
        style={[styles.card, wrapperStyle]}
        {...(Platform.OS === 'web' && { onKeyDown: keepFocus })}
      >
        {Screen && <Screen key={opened.current.count} params={params} onClosePress={close} />}
        {showCloseButton && (
          <Pressable
            role="button"
            accessibilityLabel="Close"
            testID={ACCESSIBILITY.PromptCloseButton}
            hitSlop={hitSlop}
            style={styles.close}
            onPress={close}
          >
            <CloseIcon fill={closeColor} />
          </Pressable>
        )}
      </Animated.View>
    </Animated.View>
  );
}

const { selectRequest } = modal.selectors;

/** Shows the card that the `modal` slice asks for, once the app can be seen. */
export function ModalNavigator() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isSplashVisible = useAppSelector(gates.selectors.selectIsSplashVisible);
  const request = useAppSelector(selectRequest);
  const onClosed = useCallback(
    (closed: ModalRequest) => {
      // While the card faded, somebody may have asked for the next one.
      if (selectRequest(getState()) === closed) {
        dispatch(modal.creators.close());
      }
    },
    [getState, dispatch],
  );
  if (isSplashVisible || !request) {
    return null;
  }
  return (
    <WindowPortal>
      <ModalContainer
        isOpen
        request={request}
        Screen={MODALS[request.routeName]}
        onClosed={onClosed}
      />
    </WindowPortal>
  );
}

const useStyles = createStyles({
  layer: { zIndex: 100, alignItems: 'center', justifyContent: 'center' },
  backdrop: { backgroundColor: COLORS.disabledInputText },
  card: {
    alignSelf: 'stretch',
    justifyContent: 'space-between',
    marginHorizontal: 10,
    paddingVertical: 20,
    borderRadius: 20,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
    boxShadow: '0px 4px 3.84px rgba(0, 0, 0, 0.25)',
    opacity: IS_ANDROID ? 0.99 : 1,
  },
  close: { position: 'absolute', top: 20, right: 20 },
});
