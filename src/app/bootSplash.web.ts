/** The page brings its splash along, moving already while the script loads. */
let isPlaying = false;

const remove = () => {
  const splash = document.getElementById('splash');
  if (splash) {
    splash.style.opacity = '0';
    setTimeout(() => splash.remove(), 200);
  }
};

export const keepBootSplash = () => {};

export const hideBootSplash = async () => {
  if (!isPlaying) {
    remove();
  }
};

/** The splash stays until the function that this gives is called. */
export const playSplash = () => {
  isPlaying = true;
  return remove;
};
