import { randomUUID } from 'node:crypto';
import type { Page } from '@playwright/test';
import type { Service } from '../service/startService';
import { expect as expectSoon } from './app';
import { press } from './steps';

/** Two apps and an encoder share the machine, and a viewer hears of things only with the picture. */
export const expect = expectSoon.configure({ timeout: 30_000 });

/** From the tabs, as far as the step after the title. */
export const beginShow = async (host: Page, way: string, title: string) => {
  await host.getByTestId('AdviceTab').click();
  await host.getByRole('radio', { name: 'Live', exact: true }).click();
  await press(host, 'Create a live show');
  await press(host, way);
  await host.getByPlaceholder('Your Live Show name').fill(title);
  await press(host, 'Next');
};

/** Takes the show's photo, and goes on to its items. */
export const takeCover = async (host: Page) => {
  for (const name of ['Open your camera', 'Take a photo', 'Next', 'Choose Items']) {
    await press(host, name);
  }
};

/** The show gets a channel for a small picture, which is cheap to encode. */
export const makeCheap = ({ world, url }: Service, title: string) => {
  const show = world.shows.find(other => other.title === title);
  if (!show) {
    throw new Error('The service has no such show');
  }
  const ingestUrl = `${url}ingest/${randomUUID()}`;
  show.liveChannel = { type: 'rtmp', options: { ingestUrl, resolutionX: 152, resolutionY: 270 } };
  return show;
};

export const findShowInShop = async (viewer: Page, title: string) => {
  await viewer.getByRole('tab', { name: 'Shop' }).click();
  await viewer.getByRole('tab', { name: 'Live', exact: true }).click();
  await press(viewer, new RegExp(title));
};

const readTime = (page: Page) =>
  page
    .locator('video:visible')
    .last()
    .evaluate((video: HTMLVideoElement) => video.currentTime);

export const expectToPlay = async (page: Page) => {
  await expect.poll(() => readTime(page)).toBeGreaterThan(0);
  const time = await readTime(page);
  await expect.poll(() => readTime(page)).not.toBe(time);
};
