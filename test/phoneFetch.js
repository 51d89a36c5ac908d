// Expo's `fetch` needs a phone, so Node's carries the request. But a form is React Native's, and
// Expo's own code writes it: a part that a phone can't send fails here too.
const { installFormDataPatch } = jest.requireActual('expo/src/winter/FormData');
const { convertFormDataAsync } = require('expo/src/winter/fetch/convertFormData');

globalThis.FormData = installFormDataPatch(
  jest.requireActual('react-native/Libraries/Network/FormData').default,
);

globalThis.fetch = async (url, init) => {
  if (!(init?.body instanceof FormData)) {
    return globalThis.nodeFetch(url, init);
  }
  const { body, boundary } = await convertFormDataAsync(init.body);
  const headers = new Headers(init.headers);
  headers.set('Content-Type', `multipart/form-data; boundary=${boundary}`);
  return globalThis.nodeFetch(url, { ...init, headers, body });
};
