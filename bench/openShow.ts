import type { Page } from '@playwright/test';
import { openPage } from '../e2e/app';
import { openRoute } from '../e2e/openRoute';
import { aCustomer } from '../service/builders/aCustomer';
import type { Service } from '../service/startService';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';

/** Starts the app and goes straight to a show's screen, as its viewer or its host. */
export const openShow = async (
  page: Page,
  service: Service,
  liveId: string,
  host?: ReturnType<typeof aCustomer>,
) => {
  const signedInAs = { ...(host ?? aCustomer()), feedPreference: 'for-women' as const };
  await openPage(page, service, { signedInAs, stored: STRAIGHT_TO_FEED });
  await page.getByTestId('upvoteButton').first().waitFor();
  await (host
    ? openRoute(page, 'StreamRecorder', { liveId, liveFirstStart: true })
    : openRoute(page, 'StreamViewer', { liveId }));
};

/** The show's video, once it plays. hls.js feeds it through a blob; looks have plain addresses. */
export const findPicture = async (page: Page) => {
  const picture = page.locator('video[src^="blob:"]:visible').first();
  await picture.evaluate(
    (video: HTMLVideoElement) =>
      new Promise(resolve => video.addEventListener('timeupdate', resolve, { once: true })),
  );
  return picture;
};
