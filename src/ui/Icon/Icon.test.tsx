import { readFileSync } from 'node:fs';
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { GLYPHS, ICON_NAMES } from '@/theme/glyphs';
import { CloseIcon } from './Icon';

/** The code points of a font's character map, whose one wide table lists them as ranges. */
function codePointsOf(font: Buffer): Set<number> {
  const tables = Array.from({ length: font.readUInt16BE(4) }, (_, index) => 12 + 16 * index);
  const entry = tables.find(at => font.toString('latin1', at, at + 4) === 'cmap') ?? 0;
  const cmap = font.subarray(font.readUInt32BE(entry + 8));
  const formats = Array.from({ length: cmap.readUInt16BE(2) }, (_, index) =>
    cmap.subarray(cmap.readUInt32BE(8 + 8 * index)),
  );
  const wide = formats.find(format => format.readUInt16BE(0) === 12) ?? Buffer.alloc(16);
  const points = new Set<number>();
  for (let range = 0; range < wide.readUInt32BE(12); range++) {
    const at = 16 + 12 * range;
    for (let point = wide.readUInt32BE(at); point <= wide.readUInt32BE(at + 4); point++) {
      points.add(point);
    }
  }
  return points;
}

test('the font has a glyph for every name, from F101 to F15E', () => {
  const font = codePointsOf(readFileSync('assets/fonts/Icons.ttf'));
  const points = ICON_NAMES.map(name => GLYPHS[name].codePointAt(0) ?? 0);
  expect(points.filter(point => !font.has(point))).toEqual([]);
  expect([points[0], GLYPHS.close.codePointAt(0), points.at(-1)]).toEqual([61697, 61708, 61790]);
});

test('an icon stands at nine tenths of its box, out of a screen reader’s way', () => {
  render(<CloseIcon />);
  expect(screen.queryByText(GLYPHS.close)).toBeNull();
  const glyph = screen.getByText(GLYPHS.close, { includeHiddenElements: true });
  expect(StyleSheet.flatten(glyph.props.style)).toMatchObject({ fontSize: 18, color: '#000' });
});
