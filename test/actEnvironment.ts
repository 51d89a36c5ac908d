/**
 * React warns of each update outside `act` in a test that claims to control all of them. With a real
 * service none does: answers and timers come when they like, and the test waits for what they show.
 * `act`, `render` and `fireEvent` work either way.
 */
export const setControlsUpdates = (controls: boolean) => {
  Reflect.set(globalThis, 'IS_REACT_ACT_ENVIRONMENT', controls);
};
