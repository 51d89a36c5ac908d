/*
 * Checks that the app takes a token out of the address it is opened with, and that it acts on an
 * event told by the service.
 */
import { aCustomer } from '../service/builders/aCustomer';
import { expect, test } from './app';

test('the page address is a link like any other, and keeps no secret', async ({
  page,
  service,
  openApp,
}) => {
  const events: string[] = [];
  page.on('request', request => events.push(`${request.url()} ${request.postData() ?? ''}`));
  await openApp({ path: 'user/new-password/tok123?utm=mail' });
  await expect(page).toHaveURL(service.url);
  // The first entry is the page's own request, which has to carry the token, so it is left out.
  expect(events.slice(1).filter(event => event.includes('tok123'))).toEqual([]);
});

test('what the server says of itself reaches the browser', async ({ service, openApp }) => {
  await openApp({ signedInAs: aCustomer({ emailVerified: false }) });
  const countUser = () => service.requestsTo('GET /api/user/me/v2').length;
  await expect.poll(countUser).toBe(1);
  await expect
    .poll(() => {
      // Told again at each poll, so the page need not be listening at the first.
      service.tell('userEmailVerified', { emailVerified: true });
      return countUser();
    })
    .toBeGreaterThan(1);
});
