/** Keeps a drag from ending as a press on what lies under it. */
export const swallowNextClick = () => {
  const swallow = (event: Event) => event.stopPropagation();
  window.addEventListener('click', swallow, { capture: true, once: true });
  setTimeout(() => window.removeEventListener('click', swallow, { capture: true }));
};
