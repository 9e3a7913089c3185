/*
 * Puts the app in the background, changes three things at the host, and moves the clock on by an
 * hour. One queued message is cancelled, one message arrives and one approval is settled, all
 * while events are lost. Back in front, the app has to learn the new state by asking, because it
 * was never told.
 */
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow, sendToApp } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

test('back after an hour, the user sees all as it is by then', async ({ page, app }) => {
  // The clock is replaced before the app loads, so that the app's timers run on it and can be
  // moved on later.
  await page.clock.install();
  await signInByLink(page, app);
  const otto = chatRow(page, 'Otto');
  await expect(otto).toHaveAccessibleName(/approval/);
  await chatRow(page, 'Léa').click();
  const waiting = (count: number) =>
    page.getByRole('button', { name: `${count} waiting messages` });
  await expect(waiting(3)).toBeVisible();

  await sendToApp(page, 'appstate', 'background');
  const { switches, hosts } = app.platform;
  // Nothing reaches a phone that sleeps, and no host keeps a connection for it.
  switches.loseEvents({ hostId, on: true });
  const { queue } = hosts.get(hostId)?.state.chat('lea') ?? {};
  // Three messages wait before this and two after it, which the open chat must show on return.
  queue?.cancel(queue.oldest.id);
  const text = 'Is the cake still a surprise?';
  switches.writeAsMember({ hostId, email: 'ben@example.com', agentId: 'mira', text });
  switches.settleApproval({ hostId, requestId: 'approval-receipts', decision: 'decline' });
  switches.loseEvents({ hostId, on: false });
  switches.restartHost({ hostId });
  // The jump fires a timer that is due at most once, as on a phone that slept, and does not play
  // through the whole hour.
  await page.clock.fastForward('01:00:00');
  await sendToApp(page, 'appstate', 'active');

  await expect(waiting(2)).toBeVisible();
  await app.look('hour-away');
  await button(page, 'Back').click();
  await expect(chatRow(page, 'Mira')).toHaveAccessibleName(/unread/);
  await expect(otto).not.toHaveAccessibleName(/approval/);
  await chatRow(page, 'Mira').click();
  await expect(page.getByText(text).last()).toBeVisible();
});
