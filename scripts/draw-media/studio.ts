import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rename, stat } from 'node:fs/promises';
import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test';

/** Turns drawn pages into files: Chromium takes the pictures, ffmpeg packs them. */

const BROWSERS = 8;

/**
 * Centres the group `fit`, narrow enough for the cards that crop a picture's sides. Things that stand
 * have their lowest edge on the ground.
 */
function fitGroup() {
  const group = document.getElementById('fit') as unknown as SVGGElement | null;
  const page = document.querySelector('svg');
  if (!group || !page) {
    return;
  }
  const box = group.getBBox();
  const [width, height] = [page.width.baseVal.value, page.height.baseVal.value];
  const stands = group.dataset.stand === '1';
  const scale = Math.min(
    (width * (stands ? 0.58 : 0.64)) / box.width,
    (height * (stands ? 0.62 : 0.86)) / box.height,
  );
  const x = width / 2 - (box.x + box.width / 2) * scale;
  const y = stands
    ? height * 0.82 - (box.y + box.height) * scale
    : height / 2 - (box.y + box.height / 2) * scale;
  group.setAttribute('transform', `translate(${x} ${y}) scale(${scale})`);
}

export class Studio {
  private constructor(
    private readonly browsers: readonly Browser[],
    private readonly free: Page[],
  ) {}

  /** More than `jobs` browsers would stand idle. */
  static async open(jobs: number): Promise<Studio> {
    const browsers = await Promise.all(
      Array.from({ length: Math.min(BROWSERS, jobs) }, () =>
        chromium.launch({ executablePath: '/usr/bin/chromium' }),
      ),
    );
    return new Studio(browsers, await Promise.all(browsers.map(browser => browser.newPage())));
  }

  async close() {
    await Promise.all(this.browsers.map(browser => browser.close()));
  }

  /** Runs the jobs side by side, each with a page of its own. */
  async each<T>(jobs: readonly T[], work: (job: T, page: Page) => Promise<void>): Promise<void> {
    const queue = [...jobs];
    await Promise.all(
      this.free.map(async page => {
        for (let job = queue.shift(); job !== undefined; job = queue.shift()) {
          await work(job, page);
        }
      }),
    );
  }
}

const sessions = new WeakMap<Page, CDPSession>();

/** Takes a picture of a drawing. Sizes are the file's; the drawing scales to fit. */
export async function photograph(page: Page, svg: string, width: number, height: number) {
  const size = page.viewportSize();
  if (size?.width !== width || size.height !== height) {
    await page.setViewportSize({ width, height });
    await page.setContent(
      '<style>body{margin:0}svg{display:block;width:100vw;height:100vh}</style>',
    );
  }
  await page.evaluate(markup => {
    document.body.innerHTML = markup;
  }, svg);
  await page.evaluate(fitGroup);
  const session = sessions.get(page) ?? (await page.context().newCDPSession(page));
  sessions.set(page, session);
  const { data } = await session.send('Page.captureScreenshot', {
    format: 'jpeg',
    quality: 98,
    optimizeForSpeed: true,
  });
  return Buffer.from(data, 'base64');
}

/** Readers of the folder never meet a half-written file. */
async function ffmpeg(args: readonly string[], input: readonly Buffer[], file: string) {
  const part = `${file}.part`;
  const child = spawn('ffmpeg', ['-hide_banner', '-loglevel', 'error', '-y', ...args, part], {
    stdio: ['pipe', 'inherit', 'inherit'],
  });
  const done = once(child, 'close');
  for (const picture of input) {
    if (!child.stdin.write(picture)) {
      await once(child.stdin, 'drain');
    }
  }
  child.stdin.end();
  const [code] = await done;
  if (code !== 0) {
    throw new Error(`ffmpeg ended with ${code}`);
  }
  await rename(part, file);
}

/** The same clip as an HLS segment that plays by itself. */
export const saveSegment = (clip: string, file: string) =>
  ffmpeg(['-i', clip, '-c', 'copy', '-f', 'mpegts'], [], file);

/** Makes transparent what lies outside the largest circle. */
const ROUND =
  "format=rgba,geq=r='r(X,Y)':g='g(X,Y)':b='b(X,Y)':a='255*clip(W/2-1-hypot(X-W/2,Y-H/2),0,1)'";

export async function savePicture(picture: Buffer, file: string, quality: number, isRound = false) {
  const args = [
    ...['-f', 'jpeg_pipe', '-i', '-', '-frames:v', '1', '-f', 'webp'],
    ...(isRound ? ['-vf', ROUND] : []),
    ...['-c:v', 'libwebp', '-preset', 'drawing', '-compression_level', '6'],
    ...['-quality', String(quality)],
  ];
  await ffmpeg(args, [picture], file);
}

/** Packs the frames as well as the limit allows: the next try starts from what the last took. */
export async function saveClip(
  frames: readonly Buffer[],
  file: string,
  rate: number,
  limit: number,
) {
  let factor = 25;
  let size = 0;
  for (let tries = 0; tries < 4; tries += 1) {
    const args = [
      ...['-f', 'jpeg_pipe', '-framerate', String(rate), '-i', '-', '-an', '-f', 'mp4'],
      ...['-vf', 'scale=out_color_matrix=bt709:out_range=tv,format=yuv420p'],
      ...['-c:v', 'libx264', '-preset', 'slow', '-psy-rd', '0:0', '-bf', '8', '-threads', '2'],
      ...['-crf', factor.toFixed(1), '-g', String(rate * 10), '-movflags', '+faststart'],
      ...['-colorspace', 'bt709', '-color_primaries', 'bt709', '-color_trc', 'bt709'],
    ];
    await ffmpeg(args, frames, file);
    size = (await stat(file)).size;
    if (size <= limit) {
      break;
    }
    factor += 0.3 + 6 * Math.log2(size / limit);
  }
  return size;
}
