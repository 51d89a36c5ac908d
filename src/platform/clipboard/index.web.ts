import type { CopyText } from './types';

/** The old way, for pages that were not loaded over a safe connection. */
const copySelection = (text: string) => {
  const field = document.createElement('textarea');
  field.value = text;
  field.style.position = 'fixed';
  document.body.append(field);
  field.select();
  try {
    return document.execCommand('copy');
  } finally {
    field.remove();
  }
};

export const copyText: CopyText = async text => {
  if (navigator.clipboard) {
    await navigator.clipboard.writeText(text);
  } else if (!copySelection(text)) {
    throw new Error('The browser refused the clipboard');
  }
};
