import type { Page } from '@playwright/test';
import { aCustomer } from '../service/builders/aCustomer';
import { aPost } from '../service/builders/aPost';
import type { Service } from '../service/startService';
import { expect, test } from './app';

const VOTE = 'PUT /api/v1/post/vote';

const looks = ['a', 'b', 'c'].map(id => aPost({ _id: id }));

const serveLooks = (service: Service) => {
  service.answer('POST /api/v5/feed', { id: 'feed', data: looks });
};

/** Drags the look in front sideways, by a part of the width, and rests before letting go. */
const drag = async (page: Page, part: number) => {
  const { width, height } = page.viewportSize() ?? { width: 390, height: 844 };
  const start = { x: width / 2, y: height * 0.35 };
  await page.mouse.move(start.x, start.y);
  await page.mouse.down();
  await page.mouse.move(start.x + part * width, start.y, { steps: 12 });
  await page.waitForTimeout(150);
  await page.mouse.up();
};

const getVotes = (service: Service) => service.requestsTo(VOTE).map(({ body }) => body);

test('a look that is dragged away votes, and the credits roll on', async ({ service, openApp }) => {
  serveLooks(service);
  service.answer(VOTE, { posts: [], creditAdded: 0.05 });
  const page = await openApp({ signedInAs: aCustomer({ totalCredits: 3 }) });
  const credits = page.getByTestId('creditsButton');
  await expect(credits).toContainText('3');

  await drag(page, 0.25);
  await page.waitForTimeout(600);
  expect(getVotes(service)).toEqual([]);

  await drag(page, 0.4);
  await expect
    .poll(() => getVotes(service))
    .toEqual([{ recommended: ['a'], disapproved: [], skipped: [] }]);
  await expect(credits).toHaveText(/\$3.*05/s);
});
