import type { CopyText } from './types';

/** `execCommand`, for pages outside a secure context, which have no Clipboard API. */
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
