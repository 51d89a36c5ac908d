/**
 * Draws every glyph of the icon font into a picture, to be looked at after a change:
 * npx tsx scripts/icons/sheet.mjs sheet.png
 */
import { readFileSync } from 'node:fs';
import { chromium } from 'playwright-core';
import { GLYPHS, ICON_NAMES } from '../../src/theme/glyphs.ts';

const font = readFileSync(new URL('../../assets/fonts/Icons.ttf', import.meta.url), 'base64');
const sample = (name, size) =>
  `<i style="font-size:${0.9 * size}px;width:${size}px;height:${size}px">${GLYPHS[name]}</i>`;
const half = theme =>
  `<section class="${theme}">${ICON_NAMES.map(
    name =>
      `<figure>${sample(name, 56)}${sample(name, 24)}${sample(name, 16)}<b>${name}</b></figure>`,
  ).join('')}</section>`;

const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
const page = await browser.newPage({
  viewport: { width: 1440, height: 800 },
  deviceScaleFactor: 1,
});
await page.setContent(`<style>
@font-face { font-family: Icons; src: url(data:font/ttf;base64,${font}) }
body { margin: 0; font: 10px sans-serif }
section { display: grid; grid-template-columns: repeat(10, 1fr); padding: 8px }
.dark { background: #131313; color: #fff }
figure { margin: 6px; display: flex; flex-wrap: wrap; gap: 6px; align-items: center }
i { font-family: Icons; font-style: normal; line-height: 1; display: grid; place-items: center; outline: 1px solid #f0f4 }
b { width: 100%; font-weight: normal; opacity: .6 }
</style>${half('light')}${half('dark')}`);
await page.evaluate(() => document.fonts.ready);
await page.screenshot({ path: process.argv[2] ?? 'sheet.png', fullPage: true });
await browser.close();
