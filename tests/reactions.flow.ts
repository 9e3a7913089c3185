/*
 * Puts reactions on one sample message through the page's own controls and checks the outcome on
 * two sides: the buttons that the page shows and the reactions that the sample host holds. The
 * first case has two devices react at once, and the others spoil a request on its way to the host.
 * What is spoiled is the next request to the named path, so it is set up right before the tap.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, hold } from './elements';
import { openChat } from './sign-in';

const { hostId } = HOSTS.studio;
const REACTIONS = { hostId, path: '/v1/agents/mira/reactions' };
const MESSAGE = 'That is the healthiest plan so far.';

async function react(page: Page, emoji: string): Promise<void> {
  await hold(page, MESSAGE);
  await button(page, `React with ${emoji}`).tap();
}

test('two devices show the same reaction in the end, and none that was taken back', async ({
  page,
  app,
  browser,
}, { project }) => {
  const second = await browser.newPage(project.use);
  const devices = [page, second];
  await Promise.all(devices.map((device) => openChat(device, app)));
  const own = (device: Page, emoji: string) => button(device, `Remove your reaction ${emoji}`);

  const chat = app.platform.hosts.get(hostId)?.state.chat('mira');
  const message = chat?.messages.find(({ text }) => text === MESSAGE);

  // Both taps run at the same time, so either may come last. The winner is taken from the host's
  // state and both pages are held to it: if 👍 won, ❤️ must be gone from both.
  await Promise.all([react(page, '👍'), react(second, '❤️')]);
  // Only the later one stays, whichever that was.
  await page.waitForTimeout(1000);
  const [latest, ...others] = message?.reactions ?? [];
  expect(others).toEqual([]);
  const emoji = latest?.emoji ?? '';
  for (const device of devices) {
    await expect(own(device, emoji)).toBeVisible();
    await expect(own(device, emoji === '👍' ? '❤️' : '👍')).toBeHidden();
  }

  await own(page, emoji).tap();
  for (const device of devices) await expect(own(device, emoji)).toBeHidden();
  await second.close();
});

test('a reaction that the host refuses is taken back, and the user hears of it', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  app.platform.switches.spoilNextRequest({ ...REACTIONS, kind: 'error', status: 500 });
  await react(page, '👍');
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Could not send your reaction');
  await alert.getByRole('button', { name: 'Close' }).tap();
  await expect(button(page, 'Remove your reaction 👍')).toBeHidden();
});

test('a reaction stays when only the answer to it got lost', async ({ page, app }) => {
  await openChat(page, app);
  app.platform.switches.spoilNextRequest({ ...REACTIONS, kind: 'lost' });
  await react(page, '👍');
  const chat = app.platform.hosts.get(hostId)?.state.chat('mira');
  const reactions = () => chat?.messages.find(({ text }) => text === MESSAGE)?.reactions?.length;
  // Seeing the reaction on the host first makes sure that the restart can cost only the answer,
  // not the request itself.
  await expect.poll(reactions).toBe(1);
  app.platform.switches.restartHost(HOSTS.studio);
  // A check for absence passes at once when it comes too early, so an alert gets time to appear.
  await page.waitForTimeout(4000);
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expect(button(page, 'Remove your reaction 👍')).toBeVisible();
});
