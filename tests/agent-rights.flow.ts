/*
 * Drives an agent's permission and advanced pages in a browser against simulated servers, and
 * compares what the page shows with what the server holds. Each test signs in by link, opens a
 * page under `/agent-info`, and works through rows, sheets and switches found by role and name.
 * `app.platform.switches` is armed before the click whose request it should spoil, so that an
 * answer fails, comes late or gets lost. The page is waited for first and the host's state is read
 * afterwards, because a plain `expect` on a value does not retry.
 */
import type { Page } from '@playwright/test';
import { CONTEXT_RESET_ITEM_TYPE } from '#/contracts/conversation/conversation-event-markers';
import { AGENT_ADMIN_ROUTES } from '#/contracts/team-protocol/features/agents/agent-admin-v1';
import { AGENT_HOST_SETTINGS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-host-settings-v1';
import { CONTEXT_RESET_ROUTES } from '#/contracts/team-protocol/features/agents/context-reset-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/**
 * A question has the role `alertdialog` and a sheet has `dialog`. Playwright matches roles
 * exactly, so neither locator finds the other.
 */
const question = (page: Page) => page.getByRole('alertdialog');
const answer = (page: Page, text: string) =>
  question(page).getByRole('button', { name: text, exact: true }).click();
const toggle = (page: Page, name: string) => page.getByRole('switch', { name });
/**
 * Looks the host up anew at each call, so a poll reads the state of the moment. A host that is not
 * there throws, which tells more than a failed comparison with undefined.
 */
const chatOf = ({ platform }: RunningApp, agentId: string) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio is not running.');
  return host.state.chat(agentId);
};

/** Opens the sheet of a row that shows a value, and takes another one. */
async function pick(page: Page, row: string, current: string, option: string): Promise<void> {
  // The button's name holds the current value, as in 'Agent access, Full access'. The click
  // therefore also checks the starting value: if the row shows another one, it times out.
  await button(page, `${row}, ${current}`).click();
  // The option is matched as a part of the button's name, so a label with more text around it is
  // found too. Two options that both contain the text would make the click fail.
  await page.getByRole('dialog').getByRole('button', { name: option }).click();
}

test('an agent gets a wider right only after a question, and a narrower one at once', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/permissions?serverId=${hostId}`);
  await pick(page, 'Agent access', 'Full access', 'Workspace only');
  await expect(button(page, 'Agent access, Workspace only')).toBeEnabled();
  // `toBeHidden` passes at once when nothing is there. It proves something only after the row has
  // shown the new value, for by then a question would have come up.
  await expect(question(page)).toBeHidden();

  await pick(page, 'Agent access', 'Workspace only', 'Ask first');
  await expect(question(page)).toContainText('Let the agent work outside its workspace?');
  await expect(question(page)).toContainText('run any command and use the network. The agent asks');
  await app.look('agent-permissions-question');
  await answer(page, 'Cancel');
  // The host must still hold 'workspace' from the first pick. The next `pick` relies on that too,
  // as it looks for the row by 'Workspace only'.
  expect(chatOf(app, 'mira').agent.access).toBe('workspace');

  await pick(page, 'Agent access', 'Workspace only', 'Full access');
  await expect(question(page)).toContainText('publish sites without asking you.');
  // The host carries out the change, but its answer does not reach the app. The row must still end
  // at 'Full access', without a message of failure.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: AGENT_ADMIN_ROUTES.update });
  await answer(page, 'Allow full access');
  // An answer is waited for, before anybody looks what became of it.
  await expect(button(page, 'Agent access, Full access')).toBeEnabled({ timeout: 30_000 });
  expect(chatOf(app, 'mira').agent.access).toBe('full');
  await expect(page.getByText('Could not change the agent’s access')).toBeHidden();
});

test('where a server approves everything, no agent is said to ask first', async ({ page, app }) => {
  app.platform.switches.approveEverything({ hostId, on: true });
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/permissions?serverId=${hostId}`);
  await expect(page.getByText('Turbo mode is on for this server')).toBeVisible();
  await pick(page, 'Agent access', 'Full access', 'Workspace only');
  await pick(page, 'Agent access', 'Workspace only', 'Ask first');
  // The same option led to a milder question in the test above. With Turbo mode on it asks for
  // full access, and that is also what the row reads afterwards.
  await expect(question(page)).toContainText('Give the agent full access?');
  await answer(page, 'Allow full access');
  await expect(button(page, 'Agent access, Full access')).toBeEnabled();
});

test('a switch ends with what the server holds', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/permissions?serverId=${hostId}`);
  const computerUse = toggle(page, 'Computer use');
  await expect(computerUse).toBeChecked();

  const path = AGENT_HOST_SETTINGS_ROUTES.update;
  switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await computerUse.click();
  await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  await expect(computerUse).toBeChecked();
  await app.look('agent-permissions-failed');
  // The delay leaves time for another change between the host's update and its answer. The host
  // goes from true to false by the click and back to true by the other member, so an app that
  // trusted its own click would end at off.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 1500, path });
  await computerUse.click();
  await expect(computerUse).not.toBeChecked();
  // The click does not wait for the request, so the host is polled. Without this the other member
  // could write true first and be overwritten by the click's false.
  await expect.poll(() => chatOf(app, 'mira').agent.computerUse).toBe(false);

  // Somebody else changes it back at another phone, before the answer comes.
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path,
    body: { agentId: 'mira', computerUse: true },
  });
  await expect(computerUse).toBeEnabled();
  await expect(computerUse).toBeChecked();

  // The server leaves with the answer.
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await computerUse.click();
  // The host must have taken the change before it goes offline. Only then is off the right state
  // for the switch once the host is back.
  await expect.poll(() => chatOf(app, 'mira').agent.computerUse).toBe(false);
  switches.takeHostOffline({ hostId });
  // The agent's profile lies beneath, and says so too.
  const awayNote = page.getByText('The server is not connected.').filter({ visible: true });
  await expect(awayNote).toBeVisible();
  await expect(computerUse).toBeDisabled();
  await app.look('agent-permissions-offline');
  switches.bringHostBack({ hostId });
  await expect(computerUse).toBeEnabled({ timeout: 30_000 });
  await expect(computerUse).not.toBeChecked();
  // Matches a part of the text, so it would also find 'The server could not do this. Try again.' A
  // change that went through must not be reported as failed.
  await expect(page.getByText('Try again')).toBeHidden();
});

test('who does not administer a server is not asked, and asks nothing', async ({ page, app }) => {
  await signInByLink(page, app);
  const library = HOSTS.library.hostId;
  for (const name of ['permissions', 'folders', 'folder-browser']) {
    await page.goto(`${app.url}/agent-info/shiori/${name}?serverId=${library}`);
    // The notice is awaited first, since it shows that the page has loaded. On a page still empty
    // the two checks for hidden controls would pass without proving anything.
    await expect(
      page.getByText('Only owners and admins of this server can change this.'),
    ).toBeVisible();
    await expect(page.getByRole('switch')).toBeHidden();
    await expect(button(page, 'Add')).toBeHidden();
  }
  await app.look('agent-permissions-member');
  await page.goto(`${app.url}/agent-info/shiori/advanced?serverId=${library}`);
  await expect(title(page, 'Advanced')).toBeVisible();
  await expect(page.getByText('Workspace folder')).toBeVisible();
  await expect(button(page, 'Reads messages')).toBeHidden();
});

test('what few users change is changed in place, and a new chat asks first', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/advanced?serverId=${hostId}`);
  await pick(page, 'Reads messages', 'Default (after turn)', 'Right away');
  await expect(button(page, 'Reads messages, Right away')).toBeEnabled();
  expect(chatOf(app, 'mira').agent.busyMessageMode).toBe('steer');

  await pick(page, 'Threads at the same time', 'Default (2)', '5');
  await expect(button(page, 'Threads at the same time, 5')).toBeEnabled();
  expect(chatOf(app, 'mira').agent.taskLimit).toBe(5);
  await pick(page, 'Threads at the same time', '5', 'Default (2)');
  await expect(button(page, 'Threads at the same time, Default (2)')).toBeEnabled();
  // The default is stored as no value at all, not as 2. Going from 5 back to 'Default (2)'
  // therefore has to remove the field.
  expect(chatOf(app, 'mira').agent.taskLimit).toBeUndefined();

  await button(page, 'Start a new chat').click();
  await expect(question(page)).toContainText('Start a new chat with Mira?');
  await answer(page, 'Cancel');
  await button(page, 'Start a new chat').click();
  // Armed when the question is open again, just before 'Start' sends the request. The failure is
  // then told in the same question, which stays until 'Close'.
  switches.spoilNextRequest({
    hostId,
    kind: 'error',
    status: 500,
    path: CONTEXT_RESET_ROUTES.clear,
  });
  await answer(page, 'Start');
  await expect(question(page)).toContainText('Could not start a new chat');
  await answer(page, 'Close');

  // The agent is no longer at work then.
  switches.restartHost({ hostId });
  await button(page, 'Start a new chat').click();
  switches.spoilNextRequest({ hostId, kind: 'lost', path: CONTEXT_RESET_ROUTES.clear });
  await answer(page, 'Start');
  // The marker has to be the very last message. With no messages `at(-1)` is undefined, which
  // gives false and lets the poll go on.
  const isNew = () => chatOf(app, 'mira').messages.at(-1)?.itemType === CONTEXT_RESET_ITEM_TYPE;
  await expect.poll(isNew, { timeout: 20_000 }).toBe(true);
  // Restarted only once the marker is in the chat, so the reset is known to have happened and just
  // its answer is missing. The app has to find that out from the host when it is connected again.
  switches.restartHost({ hostId });
  await expect(button(page, 'Start a new chat')).toBeEnabled({ timeout: 45_000 });
  await expect(question(page), 'only the answer got lost').toBeHidden();
});
