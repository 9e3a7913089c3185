/*
 * Types a password in two halves and settles the request for it in between, to prove that the
 * second half does not land in the message field that had the focus before.
 */
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { chatRow, hold } from './elements';
import { signInByLink } from './sign-in';

const where = { hostId: HOSTS.studio.hostId, agentId: 'mira' };

test('a password that is settled elsewhere leaves no letter in the message to the agent', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').click();
  await hold(page, 'That is the healthiest plan so far.');
  await page.getByRole('dialog').getByText('Reply', { exact: true }).tap();
  const message = page.getByRole('textbox', { name: 'Message Mira' });
  // This focus is the trap: without it, nothing would draw the focus back here once the password
  // field goes.
  await expect(message).toBeFocused();

  const { switches, hosts } = app.platform;
  switches.playScene({ ...where, scene: 'password' });
  const password = page.getByRole('textbox', { name: 'Password' });
  await password.pressSequentially('Katte');
  const [request] =
    hosts
      .get(where.hostId)
      ?.state.requests.takeovers.filter(({ agentId }) => agentId === where.agentId) ?? [];
  switches.settleTakeover({ ...where, requestId: request?.requestId ?? '', decision: 'cancel' });
  await expect(message).toBeVisible();
  // The pauses spread the eight keys over most of a second, so a focus that returns late would
  // still catch some.
  await page.keyboard.type('gat-7431', { delay: 100 });
  await expect(message).toHaveValue('');
  await expect(message).not.toBeFocused();
});
