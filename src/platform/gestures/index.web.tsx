// In a browser Gesture Handler needs no root view, and the keyboard no provider.
export { Fragment as GestureRoot } from 'react';
