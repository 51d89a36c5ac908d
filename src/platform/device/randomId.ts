/** 32 random hexadecimal digits, for the browser: phones have ids of their own. */
export const randomId = () =>
  Array.from(crypto.getRandomValues(new Uint8Array(16)), byte =>
    byte.toString(16).padStart(2, '0'),
  ).join('');
