/*
 * Streams a show from one phone to another and tells how old the viewer's picture is. The host's
 * camera is replaced by a canvas that draws the time as bands, and the viewer's page reads the
 * bands back from its video and subtracts them from its own clock. Both pages run in one browser,
 * so they share that clock. The median age is returned beside the median segment length in the
 * service's playlist.
 */
import type { Browser } from '@playwright/test';
import { aShow } from '../service/builders/aShow';
import { startService } from '../service/startService';
import { median, openPhone } from './browser';
import { findPicture, openShow } from './openShow';

/** The camera films the clock's milliseconds as so many bands, black or white, one for each bit. */
const BITS = 20;
const SAMPLES = 40;
const SAMPLE_INTERVAL = 500;

/** Runs in the host's page, and takes the camera's place. The microphone stays Chromium's. */
const filmClock = (bits: number) => {
  const openDevice = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
  navigator.mediaDevices.getUserMedia = async constraints => {
    if (!constraints?.video) {
      return openDevice(constraints);
    }
    const canvas = Object.assign(document.createElement('canvas'), { width: 90, height: 8 * bits });
    const context = canvas.getContext('2d');
    setInterval(() => {
      // Keeps the low bits: 20 of them wrap after 1,048,576 ms, about 17 minutes, so a longer
      // delay would read too short.
      const time = Date.now() % 2 ** bits;
      for (let bit = 0; context && bit < bits; bit += 1) {
        context.fillStyle = (time >> bit) & 1 ? 'white' : 'black';
        context.fillRect(0, 8 * bit, canvas.width, 8);
      }
    }, 1000 / 30);
    return canvas.captureStream();
  };
};

/** Runs in the viewer's page: how many milliseconds ago the picture on the screen was filmed. */
const readAge = (video: HTMLVideoElement, bits: number) => {
  // Scaled to one pixel across and eight rows a band, whatever the video's own size.
  const context = new OffscreenCanvas(1, 8 * bits).getContext('2d');
  const now = Date.now();
  context?.drawImage(video, 0, 0, 1, 8 * bits);
  let filmed = 0;
  for (let bit = 0; bit < bits; bit += 1) {
    // Row 4 of 8 is mid-band, away from the edges that video compression blurs.
    const [red = 0] = context?.getImageData(0, 8 * bit + 4, 1, 1).data ?? [];
    filmed += red > 127 ? 2 ** bit : 0;
  }
  // The remainder also holds across a wrap. With 4 bits, a picture filmed at 30 shows 14; read at
  // 35, (35 - 14) % 16 gives 5.
  return (now - filmed) % 2 ** bits;
};

/** From the host's camera to the viewer's picture, against a segment's length, in milliseconds. */
export const measureLiveDelay = async (browser: Browser, app: string) => {
  const service = await startService({ site: app });
  const { world } = service;
  const cleo = world.accounts.find('cleo@mivo.test')?.user;
  const earlier = world.shows.find(
    ({ user, products }) => user?._id === cleo?._id && products?.[0],
  );
  const show = aShow({
    user: earlier?.user,
    products: earlier?.products,
    status: 0,
    isHostConnected: false,
    liveChannel: { type: 'rtmp', options: { ingestUrl: `${service.url}ingest/bench` } },
  });
  world.shows.push(show);

  const [host, viewer] = [await openPhone(browser, 1), await openPhone(browser, 1)];
  await host.page.context().grantPermissions(['camera', 'microphone']);
  // Must come before the page loads, or the app could ask for the real camera first.
  await host.page.addInitScript(filmClock, BITS);
  await openShow(host.page, service, show._id, cleo);
  await host.page.getByRole('button', { name: 'Start Show' }).click();
  await openShow(viewer.page, service, show._id);
  const picture = await findPicture(viewer.page);

  const ages: number[] = [];
  for (let sample = 0; sample < SAMPLES; sample += 1) {
    await viewer.page.waitForTimeout(SAMPLE_INTERVAL);
    ages.push(await picture.evaluate(readAge, BITS));
  }
  const playlist = world.live.stageOf(show._id).stream.writePlaylist(false);
  const lengths = [...playlist.matchAll(/#EXTINF:([\d.]+)/g)].map(([, seconds]) => Number(seconds));
  await Promise.all([host.close(), viewer.close()]);
  await service.close();
  return { ours: median(ages), theirs: 1000 * median(lengths) };
};
