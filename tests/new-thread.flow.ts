/*
 * Starts a thread whose answer gets lost, takes the host offline, and tries again once it is back.
 * The host's own list of tasks is compared with the count from the beginning, so a thread started
 * twice would be noticed even if the screen showed one.
 */
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { AgentTasks } from '../dev/host/agents/state/agent-tasks';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

test('a new thread begins once, although its answer gets lost and the user tries again', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  // A function, because the list is read afresh at each call; it gives undefined while the host
  // isn't running.
  const threads = () =>
    app.platform.hosts
      .get(hostId)
      ?.state.of(AgentTasks)
      .of('otto')
      .map(({ facts }) => facts.title);
  const before = threads() ?? [];
  await sendToApp(page, 'systemlink', `/server-tasks?serverId=${hostId}`);
  await button(page, 'New thread').click();
  const text = page.getByRole('textbox', { name: 'What do you want done?' });
  await text.fill('Count the gulls');
  await expect(button(page, 'Start'), 'nobody is to do it').toBeDisabled();
  await button(page, 'Start the thread with Otto').click();
  await app.look('new-thread');

  const { switches } = app.platform;
  switches.spoilNextRequest({ hostId, path: AGENT_TASKS_ROUTES.start, kind: 'lost' });
  await button(page, 'Start').click();
  // The host has the thread now, although the page has not heard of it. Only then may the host go
  // offline.
  await expect.poll(() => threads()?.length).toBe(before.length + 1);
  // While the request is under way, the text is locked and going back doesn't leave the page.
  await expect(text).not.toBeEditable();
  await page.goBack();
  await expect(title(page, 'New thread'), 'not while it is on its way').toBeVisible();
  switches.takeHostOffline({ hostId });
  // Once the page gives up waiting, the text can be edited again and is still there for the retry.
  await expect(text).toBeEditable({ timeout: 40_000 });
  await expect(text).toHaveValue('Count the gulls');
  await app.look('new-thread-unsent');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Start')).toBeEnabled({ timeout: 30_000 });
  await button(page, 'Start').click();
  await expect(title(page, 'Threads')).toBeVisible();
  await expect(page.getByText('Count the gulls')).toHaveCount(1);
  // Still one more than at the beginning: the second press found the thread of the first.
  expect(threads()).toHaveLength(before.length + 1);
});
