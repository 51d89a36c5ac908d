import { expect, type Page, type Request } from '@playwright/test';

/**
 * Gives a wait for the screen to settle: its code and its data are there, and it has asked for no
 * more for `quiet` milliseconds.
 */
export const watchRequests = (page: Page, quiet: number) => {
  const open = new Set<Request>();
  let last = 0;
  page.on('request', request => {
    if (['script', 'fetch'].includes(request.resourceType())) {
      open.add(request);
    }
  });
  const end = (request: Request) => {
    last = open.delete(request) ? Date.now() : last;
  };
  page.on('requestfinished', end).on('requestfailed', end);
  return () => {
    last = Date.now();
    return expect
      .poll(() => (open.size > 0 ? 0 : Date.now() - last), { intervals: [25] })
      .toBeGreaterThan(quiet);
  };
};
