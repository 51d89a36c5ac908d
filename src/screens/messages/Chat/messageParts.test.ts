import { screenHeight, screenWidth } from '@/config/screen';
import { getPhotoSize } from './photoSize';
import { splitLinks } from './splitLinks';

test.each([
  ['see mivo.test now', 'see <url mivo.test> now'],
  ['a.com b.com c.com', '<url a.com> <url b.com> <url c.com>'],
  ['At https://mivo.test/a?b=1.', 'At <url https://mivo.test/a?b=1.>'],
  ['Mivo.test', 'M<url ivo.test>'],
  ['two  spaces', 'two  spaces'],
  ['ostivan://chat ostivan://shop', '<deepLink ostivan://chat> <deepLink ostivan://shop>'],
  ['ostivan://user/ann.test', '<deepLink ostivan://user/><url ann.test>'],
])('the links in "%s"', (message, drawn) => {
  const pieces = splitLinks(message).map(({ kind, text }) =>
    kind === 'text' ? text : `<${kind} ${text}>`,
  );
  expect(pieces.join('')).toBe(drawn);
});

test.each([
  [undefined, { imageRatio: 0.75, width: null, height: 160 }],
  [
    { width: 0, height: 0 },
    { imageRatio: 0.75, width: null, height: 160 },
  ],
  [
    { width: 50, height: 50 },
    { imageRatio: 1, width: 120, height: null },
  ],
  [
    { width: 4000, height: 1000 },
    { imageRatio: 4, width: 0.8 * screenWidth, height: null },
  ],
  [
    { width: 1000, height: 4000 },
    { imageRatio: 0.25, width: null, height: screenHeight / 3 },
  ],
])('the size of a photo of %j', (metadata, size) => {
  expect(getPhotoSize(metadata)).toEqual(size);
});
