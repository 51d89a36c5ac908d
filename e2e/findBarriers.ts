import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';

/** The serious and critical findings of axe on the page as it stands, one line for each element. */
export const findBarriers = async (page: Page) => {
  const { violations } = await new AxeBuilder({ page })
    // Frames hold other people's pages. Without them, axe needs no second tab to join its results.
    .options({ iframes: false, resultTypes: ['violations'] })
    .setLegacyMode()
    // The brand's colours are given.
    .disableRules('color-contrast')
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, help, nodes }) => nodes.map(({ html }) => `${id} (${help}): ${html}`));
};
