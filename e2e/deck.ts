import type { Page } from '@playwright/test';
import { aPost } from '../service/builders/aPost';
import type { Service } from '../service/startService';
import { expect } from './app';

export const FEED = 'POST /api/v5/feed';
export const VOTE = 'PUT /api/v1/post/vote';

export const makeLooks = (name: string, count: number) =>
  Array.from({ length: count }, (_, i) => aPost({ _id: `${name}${i + 1}` }));

/** A prompt of the Feed would cover the deck. */
export const HAS_PREFERENCE = { '@state/app': { anonymousUserFeedPreference: 'for-women' } };

/** Turns the deck to a page next to the shown one, with the wheel. */
export const turnTo = async (page: Page, index: number) => {
  const deck = page.getByTestId('swiper');
  const getIndex = () => deck.evaluate(view => view.scrollTop / view.clientHeight);
  await deck.hover();
  await page.mouse.wheel(0, index > (await getIndex()) ? 600 : -600);
  await expect.poll(getIndex, { intervals: [50] }).toBeCloseTo(index, 1);
};

export const getVotes = (service: Service) => service.bodiesOf(VOTE);
