import { calculateCropSize, getCoverSize, settlePose } from './cropGeometry';

const AREA = { width: 400, height: 800 };
const WIDE = { width: 2000, height: 1000 };
const TALL = { width: 1000, height: 3000 };

test.each([
  ['a wide photo at rest', WIDE, { x: 0, y: 0, zoom: 1 }, [750, 0, 500, 1000]],
  ['a wide photo pulled to its left edge', WIDE, { x: 900, y: 50, zoom: 1 }, [0, 0, 500, 1000]],
  ['a tall photo pulled up and left', TALL, { x: -90, y: -900, zoom: 1 }, [0, 1000, 1000, 2000]],
  ['a tall photo, enlarged', TALL, { x: -900, y: 0, zoom: 2 }, [500, 1000, 500, 1000]],
  ['a photo pinched too small', TALL, { x: 0, y: 0, zoom: 0.8 }, [0, 500, 1000, 2000]],
])('the crop of %s lies inside the photo', (_, photo, pose, [x, y, width, height]) => {
  const settled = settlePose(pose, getCoverSize(photo, AREA), AREA);
  expect(calculateCropSize(photo, AREA, settled)).toEqual({
    offset: { x, y },
    size: { width, height },
  });
});
