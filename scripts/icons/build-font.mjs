/**
 * Composes assets/fonts/Icons.ttf from the glyph list of the app. Run it after a change of
 * `glyphs.mjs` or of the list: npx tsx scripts/icons/build-font.mjs
 */
import { readFileSync, writeFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import svgpath from 'svgpath';
import { GLYPHS, ICON_NAMES } from '../../src/theme/glyphs.ts';
import { SOURCES } from './glyphs.mjs';

const ICONS = new URL('../../node_modules/@phosphor-icons/core/assets/', import.meta.url);

const EM = 2048;
const DESCENT = 256;
const BOX = 256;
/** A glyph is drawn at nine tenths of its box, so its own box gives up a tenth of its margin. */
const ZOOM = 1 / 0.9;

function drawing({ path, name, weight }) {
  if (path) {
    return path;
  }
  const file = weight === 'regular' ? `${name}.svg` : `${name}-${weight}.svg`;
  const svg = readFileSync(new URL(`${weight}/${file}`, ICONS), 'utf8');
  return [...svg.matchAll(/<path d="([^"]+)"/g)].map(match => match[1]).join('');
}

/** The extent of a path of absolute lines and curves, as [left, top, right, bottom]. */
function bounds(path) {
  const box = [Infinity, Infinity, -Infinity, -Infinity];
  const reach = (x, y) => {
    box.splice(
      0,
      4,
      Math.min(box[0], x),
      Math.min(box[1], y),
      Math.max(box[2], x),
      Math.max(box[3], y),
    );
  };
  path.iterate(([command, ...to], _index, x, y) => {
    if (command === 'C') {
      const at = (a, b, c, d, t) =>
        a * (1 - t) ** 3 + 3 * b * t * (1 - t) ** 2 + 3 * c * t * t * (1 - t) + d * t ** 3;
      for (let t = 0; t <= 1; t += 1 / 32) {
        reach(at(x, to[0], to[2], to[4], t), at(y, to[1], to[3], to[5], t));
      }
    } else if (command === 'H') {
      reach(to[0], y);
    } else if (command === 'V') {
      reach(x, to[0]);
    } else if (command !== 'Z' && command !== 'z') {
      reach(to[0], to[1]);
    }
  });
  return box;
}

/** Android cuts what a glyph draws outside its own box, so each is moved, and if need be shrunk, into it. */
function moveInside(path) {
  const [left, top, right, bottom] = bounds(path);
  const scale = Math.min(1, BOX / (right - left), BOX / (bottom - top));
  const inside = (low, high) => Math.max(0, -low) + Math.min(0, BOX - high);
  if (scale === 1) {
    return path.translate(inside(left, right), inside(top, bottom));
  }
  return path
    .translate(-(left + right) / 2, -(top + bottom) / 2)
    .scale(scale)
    .translate(BOX / 2, BOX / 2);
}

function glyph(name) {
  const zoomed = svgpath(drawing(SOURCES[name]))
    .translate(-BOX / 2, -BOX / 2)
    .scale(ZOOM)
    .translate(BOX / 2, BOX / 2)
    .abs()
    .unshort()
    .unarc();
  const path = moveInside(zoomed)
    .scale(EM / BOX, -EM / BOX)
    .translate(0, EM - DESCENT)
    .round(1)
    .toString();
  const code = GLYPHS[name].codePointAt(0).toString(16);
  return `<glyph glyph-name="${name}" unicode="&#x${code};" horiz-adv-x="${EM}" d="${path}"/>`;
}

const font = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="Icons" horiz-adv-x="${EM}">
<font-face font-family="Icons" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="${-DESCENT}"/>
<missing-glyph horiz-adv-x="${EM}"/>
${ICON_NAMES.map(glyph).join('\n')}
</font></defs></svg>`;

// A fixed time keeps the file the same from one run to the next.
const ttf = svg2ttf(font, { ts: 0, description: 'Pictograms of the app', url: '' });
writeFileSync(new URL('../../assets/fonts/Icons.ttf', import.meta.url), ttf.buffer);
console.log(`Icons.ttf: ${ICON_NAMES.length} glyphs, ${ttf.buffer.length} bytes`);
