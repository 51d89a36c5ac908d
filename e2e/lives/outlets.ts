import { type BrowserContext, expect, type Page } from '@playwright/test';

/** Something that left the app by a way that no secret may take. */
export type Output = { outlet: 'event' | 'crash report' | 'log' | 'address'; text: string };

const CRASH_HOST = 'crashes.invalid';
const OUTLETS: Readonly<Record<string, Output['outlet']>> = {
  'api.segment.io': 'event',
  [CRASH_HOST]: 'crash report',
};

/**
 * The build under test names no accounts, so it would report nothing. It gets two as its entry
 * bundle is served, and from there on runs the code of a release.
 */
const giveAccounts = (bundle: string) =>
  bundle
    .replace('SEGMENT_KEY:""', 'SEGMENT_KEY:"lives"')
    .replace('SENTRY_DSN:""', `SENTRY_DSN:"https://lives@${CRASH_HOST}/1"`);

/** Runs in the page. Playwright's routes miss what a closing page sends, so this wraps `fetch`. */
const divert = (outlets: typeof OUTLETS) => {
  const send = window.fetch;
  window.fetch = async (address, options) => {
    const outlet = outlets[/^https:\/\/([^/]+)/.exec(String(address))?.[1] ?? ''];
    if (!outlet) {
      return send(address, options);
    }
    await Reflect.get(window, 'noteOutput')({ outlet, text: options?.body });
    return new Response('{}');
  };
  // A report tells what led up to it: these show what a crash at any moment would give away.
  setInterval(() => window.dispatchEvent(new ErrorEvent('error', { message: 'A drill' })), 1000);
};

/** Runs in the page. Going to the background sends the events that wait for a full batch. */
const leave = () => {
  window.dispatchEvent(new ErrorEvent('error', { message: 'The last drill' }));
  Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
  document.dispatchEvent(new Event('visibilitychange'));
  return Reflect.get(window, 'noteOutput')({ outlet: 'log', text: 'Left' });
};

/** Records all that the pages of one phone put out. The result ends the recording and gives it. */
export const recordOutputs = async (context: BrowserContext) => {
  const outputs: Output[] = [];
  const noteAddresses = (page: Page) =>
    page.on('framenavigated', frame => outputs.push({ outlet: 'address', text: frame.url() }));

  context.pages().forEach(noteAddresses);
  context.on('page', noteAddresses);
  context.on('request', request => outputs.push({ outlet: 'address', text: request.url() }));
  context.on('console', message => outputs.push({ outlet: 'log', text: message.text() }));
  await context.exposeFunction('noteOutput', (output: Output) => outputs.push(output));
  await context.addInitScript(divert, OUTLETS);
  await context.route(/\/index-\w+\.js$/, async route => {
    const response = await route.fetch();
    await route.fulfill({
      contentType: 'text/javascript',
      body: giveAccounts(await response.text()),
    });
  });

  return async () => {
    await Promise.all(context.pages().map(page => page.evaluate(leave)));
    // Silence would prove nothing.
    expect(outputs.map(({ outlet }) => outlet)).toEqual(
      expect.arrayContaining(Object.values(OUTLETS)),
    );
    return outputs;
  };
};
