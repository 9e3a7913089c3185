/*
 * Checks that a channel's paused work is cancelled, reassigned or resumed exactly as often as the
 * user asked, even when taps come too fast or answers fail. `openTasks` leads each test to the
 * cards of the support channel, and `tasksOn` reads the same tasks at the host. There,
 * `assignmentCount` tells whether a command was carried out once or twice.
 */
import type { Locator, Page } from '@playwright/test';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { Channels } from '../dev/host/channels/state/channels';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, sendToApp } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const channelsOn = ({ platform }: RunningApp) => platform.hosts.get(hostId)?.state.of(Channels);
const tasksOn = (app: RunningApp) => channelsOn(app)?.room('support').tasks ?? [];

/**
 * Returns only after the card shows 'Paused', so the tests begin with tasks that have loaded.
 */
async function openTasks(page: Page, app: RunningApp) {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/channel/support?serverId=${hostId}`);
  await button(page, 'Tasks that need you').click();
  const bruno = page.getByRole('group', { name: 'Bruno' });
  await expect(bruno).toContainText('Paused');
  return bruno;
}

/** Until the card below has come to stand where that one stood. */
const tapHastily = (target: Locator) =>
  target.evaluate(async (element) => {
    // Measured once, before the first click, so that later clicks hit the same spot whatever has
    // moved there.
    const { left, top } = element.getBoundingClientRect();
    // Counts only the frames after the tapped element has left the page, then clicks through ten
    // more. The element has to go at some point, or the loop doesn't end.
    for (let framesAfter = 0; framesAfter < 10; framesAfter += element.isConnected ? 0 : 1) {
      const under = document.elementFromPoint(left + 10, top + 10);
      // The topmost element may be missing or, like an SVG, have no `click`.
      if (under instanceof HTMLElement) under.click();
      await new Promise(requestAnimationFrame);
    }
  });

test('work that stands still goes on as the user says, and once', async ({ page, app }) => {
  await openTasks(page, app);
  const { switches } = app.platform;
  await app.look('channel-tasks');
  // These are the host's own objects, and their fields are read again after each step below.
  const [first, second] = tasksOn(app);
  const { assignmentCount: assigned = 0, revision = 0 } = second ?? {};

  // The hasty taps don't wait for anything, so the button has to be ready before they start.
  await expect(button(page, 'Cancel the task').first()).toBeEnabled();
  await tapHastily(button(page, 'Cancel the task').first());
  await expect(page.getByText('Failed')).toBeHidden();
  // The taps went on over the second card, yet its task is untouched.
  expect([first?.state, second?.state]).toEqual(['cancelled', 'paused']);

  // The host takes the command, but cannot tell what became of it.
  for (let reads = 0; reads < 3; reads += 1) {
    switches.spoilNextRequest({ hostId, kind: 'error', path: CHANNEL_ROUTES.read });
  }
  const reassign = async () => {
    await button(page, 'Reassign').click();
    await button(page, 'سناء').click();
  };
  await reassign();
  const reload = button(page, 'Load the latest state');
  await expect(reload).toBeVisible();
  await app.look('channel-tasks-stale');
  // Each click may use up one of the reads that were set to fail, so loading is repeated until the
  // button goes.
  await expect(async () => {
    await reload.click();
    await expect(reload).toBeHidden({ timeout: 1000 });
  }).toPass();
  await expect(page.getByText('Nothing needs you here')).toBeVisible();
  expect(second).toMatchObject({ ownerAgentId: 'sana', assignmentCount: assigned + 1 });

  // It comes to stand still just as before, and the same wish is a new one.
  Object.assign(second ?? {}, { revision: revision - 1 });
  // With the revision set back by one just above, the ended task can look like the one already
  // reassigned. The app must not take the second wish for the first.
  channelsOn(app)?.endTask('support', 'failed');
  await reassign();
  await expect.poll(() => second?.assignmentCount).toBe(assigned + 2);
});

test('a task whose answer got lost goes on once', async ({ page, app }) => {
  const bruno = await openTasks(page, app);
  const { switches } = app.platform;
  const assigned = tasksOn(app)[1]?.assignmentCount ?? 0;
  switches.spoilNextRequest({ hostId, kind: 'lost', path: CHANNEL_ROUTES.command });
  await bruno.getByRole('button', { name: 'Resume' }).click();
  await expect(bruno).toBeHidden();
  // Going away and coming back makes the app connect again, the moment at which a command without
  // an answer could be sent twice.
  switches.takeHostOffline({ hostId });
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Resume')).toBeEnabled();
  await expect(page.getByText('Try again')).toHaveCount(0);
  expect(tasksOn(app)[1]?.assignmentCount).toBe(assigned + 1);
});
