// Damage to an event proves something only if the event gets as far as the screen.
import { HEARD, sendEvents } from '../../test/badAnswers/events';
import { findTarget, ROUTES } from '../../test/routes/routes';
import { createScene, STRAIGHT_TO_FEED } from '../../test/routes/scene';
import { expect, test } from '../app';
import { openRoute } from '../openRoute';
import { watchRequests } from '../watchRequests';

test('the events of the walks pass the damage, and reach the open screens', async ({
  page,
  service,
  openApp,
}) => {
  const scene = createScene(service);
  const settle = watchRequests(page, 400);
  const heard = new Map(Object.entries(HEARD));
  const passed = new Set<string>();
  service.distort((sound, source) => {
    passed.add(source);
    return sound;
  });
  // The events' pictures don't exist.
  const allowedErrors = /404/;
  await openApp({ signedInAs: scene.account.user, stored: STRAIGHT_TO_FEED, allowedErrors });
  await expect(page.getByTestId('upvoteButton').first()).toBeVisible();

  for (const name of ROUTES.filter(route => heard.has(route))) {
    const target = findTarget(name, scene);
    await openRoute(page, target.name, target.params);
    await settle();
    const shown = page.getByText(heard.get(name) ?? '').and(page.locator(':not([inert] *)'));
    const before = await shown.count();
    sendEvents(scene, name);
    await expect.poll(() => shown.count(), { message: name }).toBeGreaterThan(before);
  }
  expect([...passed]).toEqual(
    expect.arrayContaining(['liveCommentAdded', 'viewersUpdated', 'message', 'notification']),
  );
});
