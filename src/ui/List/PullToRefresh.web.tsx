import { useEffect, useRef, useState } from 'react';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { Spinner } from '@/platform/spinner';
import { swallowNextClick } from '@/platform/swallowClick';
import { HiddenButton } from '@/ui/HiddenButton/HiddenButton';
import { useRefreshColors } from './refreshColors';
import type { RefreshProps } from './types';

/** Points of pull that refresh the list. */
const FULL_PULL = 120;
const MIN_PULL = 10;
/** Milliseconds without a wheel event after which the wheel counts as let go. */
const WHEEL_REST = 200;
const DISC = 40;

/** Reports how far a finger, a mouse or a wheel pulls down a list that stands at its top. */
const watchPull = (
  list: HTMLElement,
  onPull: (distance: number) => void,
  onRefresh: () => void,
) => {
  const controller = new AbortController();
  const options = { signal: controller.signal, passive: true };
  let start: { x: number; y: number } | undefined;
  let distance = 0;
  const pull = (to: number) => {
    distance = Math.max(0, to);
    onPull(distance);
  };
  const press = ({ clientX, clientY }: Touch | MouseEvent) => {
    start = list.scrollTop <= 0 ? { x: clientX, y: clientY } : undefined;
  };
  const move = ({ clientX, clientY }: Touch | MouseEvent) => {
    if (!start) {
      return;
    }
    const down = clientY - start.y;
    if (
      distance === 0 &&
      (Math.abs(clientX - start.x) > Math.max(down, MIN_PULL) || down < -MIN_PULL)
    ) {
      start = undefined;
    } else if (distance > 0 || down > MIN_PULL) {
      pull(down);
    }
  };
  const cancel = () => {
    start = undefined;
    pull(0);
  };
  const release = () => {
    if (distance >= FULL_PULL) {
      onRefresh();
    }
    cancel();
  };

  list.addEventListener('touchstart', ({ touches: [touch] }) => touch && press(touch), options);
  list.addEventListener('touchmove', ({ touches: [touch] }) => touch && move(touch), options);
  list.addEventListener('touchend', release, options);
  list.addEventListener('touchcancel', cancel, options);

  list.addEventListener('mousedown', event => event.button === 0 && press(event), options);
  window.addEventListener('mousemove', move, options);
  const releaseMouse = () => {
    if (distance > 0) {
      swallowNextClick();
      getSelection()?.removeAllRanges();
    }
    release();
  };
  window.addEventListener('mouseup', releaseMouse, options);
  // A picture under the mouse would be picked up instead.
  list.addEventListener('dragstart', event => event.preventDefault(), { signal: options.signal });

  // A turn of the wheel that only arrives at the top is no pull.
  let turn: { timer: ReturnType<typeof setTimeout>; isPull: boolean } | undefined;
  const endTurn = () => {
    turn = undefined;
    release();
  };
  const wheel = ({ deltaY }: WheelEvent) => {
    const isPull = (turn?.isPull ?? true) && list.scrollTop <= 0 && deltaY <= 0;
    clearTimeout(turn?.timer);
    turn = { timer: setTimeout(endTurn, WHEEL_REST), isPull };
    pull(isPull ? distance - deltaY / 3 : 0);
  };
  // Not passive: the list would have moved before its position is read.
  list.addEventListener('wheel', wheel, { ...options, passive: false });

  return () => {
    controller.abort();
    clearTimeout(turn?.timer);
  };
};

/** React Native Web's RefreshControl draws nothing. This one slides a disc in, as Android does. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  progressViewOffset = 0,
  children,
}: RefreshProps) {
  const frame = useRef<HTMLDivElement>(null);
  const [distance, setDistance] = useState(0);
  const refresh = useEvent(() => {
    if (!refreshing) {
      onRefresh();
    }
  });
  useEffect(() => {
    const list = frame.current?.lastElementChild;
    if (list instanceof HTMLElement) {
      // Without this, a pull in a phone's browser would reload the page.
      list.style.overscrollBehaviorY = 'contain';
      return watchPull(list, setDistance, refresh);
    }
  }, [refresh]);

  const progress = refreshing ? 1 : Math.min(distance / FULL_PULL, 1);
  const colors = useRefreshColors();
  const disc = {
    ...DISC_STYLE,
    top: progressViewOffset - DISC,
    opacity: progress,
    transform: `translateY(${progress * (DISC + 16)}px)`,
    transition: distance > 0 ? 'none' : 'transform 200ms, opacity 200ms',
    background: colors.disc,
  };
  return (
    <div ref={frame} style={FRAME_STYLE}>
      <HiddenButton
        label={t('refresh')}
        onPress={refresh}
        style={{ top: progressViewOffset + 8, alignSelf: 'center' }}
      />
      <div style={disc} aria-hidden={!refreshing}>
        {progress > 0 && (
          <Spinner color={colors.wheel} animating={progress === 1} hidesWhenStopped={false} />
        )}
      </div>
      {children}
    </div>
  );
}

const FRAME_STYLE = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  flex: 1,
  minHeight: 0,
} as const;

const DISC_STYLE = {
  position: 'absolute',
  zIndex: 3,
  alignSelf: 'center',
  display: 'grid',
  placeItems: 'center',
  width: DISC,
  height: DISC,
  borderRadius: '50%',
  boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
  pointerEvents: 'none',
} as const;
