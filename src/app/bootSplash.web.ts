import { waitForFirstLook } from '@/hooks/core/firstLook';

/** The splash is part of the HTML page, and animates while the script loads. */
let isPlaying = false;

const remove = async () => {
  // The splash covers an empty page until the first video look or the sign-in wall has loaded.
  await waitForFirstLook();
  const splash = document.getElementById('splash');
  if (splash) {
    splash.style.opacity = '0';
    setTimeout(() => splash.remove(), 200);
  }
};

export const keepBootSplash = () => {};

export const hideBootSplash = async () => {
  if (!isPlaying) {
    await remove();
  }
};

/** The splash stays until the returned function is called. */
export const playSplash = (): (() => void) => {
  isPlaying = true;
  return remove;
};
