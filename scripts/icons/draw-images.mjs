/**
 * Draws the app's pictures: the icons and the start screen's mark in assets/, the placeholders in
 * src/images/. Run it after a change: npx tsx scripts/icons/draw-images.mjs
 */
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { COLORS } from '../../src/theme/colors.ts';
import { MARK } from '../../src/ui/Logo/shapes.ts';

const icon = (weight, name) => {
  const file = `../../node_modules/@phosphor-icons/core/assets/${weight}/${name}-${weight}.svg`;
  return readFileSync(new URL(file, import.meta.url), 'utf8').match(/<path.*\/>/)[0];
};

const gradient = `<linearGradient id="g" x1="0" y1="1" x2="1" y2="0">
  <stop stop-color="${COLORS.liveGradientStart}"/><stop offset="1" stop-color="${COLORS.liveGradientEnd}"/>
</linearGradient>`;
const ground = (fill, corner = 0) =>
  `<rect width="100" height="100" rx="${corner}" fill="${fill}"/>`;
/** The mark in the middle of a canvas of 100, `size` wide. */
const mark = (size, fill = COLORS.light) =>
  `<path d="${MARK}" fill="${fill}" transform="translate(${50 - size / 2} ${50 - size / 2}) scale(${size / 100})"/>`;
const centred = (drawing, size, fill) =>
  `<g fill="${fill}" transform="translate(${50 - size / 2} ${50 - size / 2}) scale(${size / 256})">${drawing}</g>`;
const person = (back, front) =>
  `${ground(back)}<circle cx="50" cy="40" r="17" fill="${front}"/><ellipse cx="50" cy="94" rx="34" ry="30" fill="${front}"/>`;

const PICTURES = {
  'assets/icon.png': [1024, ground('url(#g)') + mark(58)],
  // The system cuts an adaptive icon to a shape of its own: only the middle two thirds are sure to show.
  'assets/adaptive-icon.png': [1024, mark(42)],
  'assets/adaptive-icon-background.png': [432, ground('url(#g)')],
  'assets/splash-icon.png': [512, mark(100)],
  'assets/favicon.png': [64, ground('url(#g)', 24) + mark(64)],
  // Half transparent, so that one picture suits both themes.
  'src/images/image-placeholder.png': [
    512,
    ground('rgba(141, 143, 152, 0.14)') +
      centred(icon('light', 'coat-hanger'), 30, 'rgba(141, 143, 152, 0.6)'),
  ],
  'src/images/avatar-placeholder-light.png': [256, person(COLORS.grey3, COLORS.grey4)],
  'src/images/avatar-placeholder-dark.png': [256, person(COLORS.grey15, COLORS.grey16)],
  'src/images/arrows-gradient.png': [
    96,
    centred(icon('bold', 'arrows-left-right'), 112, 'url(#g)'),
  ],
};

const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
for (const [path, [size, drawing]] of Object.entries(PICTURES)) {
  const page = await browser.newPage({ viewport: { width: size, height: size } });
  await page.setContent(
    `<style>body{margin:0}svg{display:block}</style>
    <svg xmlns="http://www.w3.org/2000/svg" width="${size}" viewBox="0 0 100 100"><defs>${gradient}</defs>${drawing}</svg>`,
  );
  await page.screenshot({
    path: fileURLToPath(new URL(`../../${path}`, import.meta.url)),
    omitBackground: true,
  });
  await page.close();
}
await browser.close();
