import { swallowNextClick } from '../swallowClick';

/** Points after which a press becomes a drag. */
const MIN_DISTANCE = 5;

const findRow = (target: EventTarget | null) => {
  let element = target instanceof Element ? target : null;
  while (element) {
    const canScroll = element.scrollWidth > element.clientWidth + 1;
    if (canScroll && /auto|scroll/.test(getComputedStyle(element).overflowX)) {
      return element as HTMLElement;
    }
    element = element.parentElement;
  }
  return undefined;
};

const start = (press: PointerEvent) => {
  const isText = press.target instanceof Element && press.target.closest('input, textarea');
  if (press.pointerType !== 'mouse' || press.button !== 0 || isText) {
    return;
  }
  const row = findRow(press.target);
  if (!row) {
    return;
  }
  const from = row.scrollLeft;
  let isPulled = false;
  const controller = new AbortController();
  const { signal } = controller;
  const move = (event: PointerEvent) => {
    const distance = press.clientX - event.clientX;
    if (isPulled || Math.abs(distance) >= MIN_DISTANCE) {
      isPulled = true;
      // Rows of pages would jump from one to the next under the mouse.
      row.style.scrollSnapType = 'none';
      row.scrollLeft = from + distance;
    }
  };
  const end = () => {
    controller.abort();
    if (isPulled) {
      row.style.scrollSnapType = '';
      swallowNextClick();
    }
  };
  // Prevents text selection and image dragging meanwhile.
  const prevent = (event: Event) => event.preventDefault();
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', end, { signal });
  window.addEventListener('pointercancel', end, { signal });
  window.addEventListener('selectstart', prevent, { signal });
  window.addEventListener('dragstart', prevent, { signal });
};

/**
 * Lets a mouse drag horizontal scroll views, as a finger does: its wheel only scrolls vertically.
 */
export const letMouseScroll = () => window.addEventListener('pointerdown', start);
