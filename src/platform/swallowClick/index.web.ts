/** Keeps a drag from ending as a press on what lies under it. */
export const swallowNextClick = () => {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
};

/** Milliseconds. Quick taps are left alone: a browser may give them to a button beside the finger. */
const LONG_PRESS = 400;

/**
 * Gives a click to what both its ends lie in, as browsers do for a mouse. A finger's click goes to
 * whatever lies under it at the end: after a long press, that is the sheet which has just opened.
 */
export const tieClicksToPresses = () => {
  let start: PointerEvent | undefined;
  let pressed: readonly EventTarget[] = [];
  const note = (event: PointerEvent) => {
    start = event;
    pressed = event.composedPath();
  };
  const check = (click: MouseEvent) => {
    // `detail` is 0 for the clicks of keys, screen readers and scripts.
    const isLong = !!start && click.detail > 0 && click.timeStamp - start.timeStamp > LONG_PRESS;
    const target = click.composedPath().find(element => pressed.includes(element));
    if (isLong && click.isTrusted && target !== click.target) {
      click.preventDefault();
      click.stopImmediatePropagation();
      target?.dispatchEvent(new MouseEvent('click', click));
    }
  };
  window.addEventListener('pointerdown', note, { capture: true });
  window.addEventListener('click', check, { capture: true });
};
