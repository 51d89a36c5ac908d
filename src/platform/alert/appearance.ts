let style: 'light' | 'dark' = 'light';

/** Alerts and action sheets stand outside React, and follow the app's theme through this. */
export const setDialogStyle = (next: typeof style) => {
  style = next;
};

export const getDialogStyle = () => style;
