/*
 * Drives the app in a browser through the Attention tab and its Requests, Updates and Problems
 * tabs, against hosts that run beside the test. Every test but the read-only one starts with
 * openAttention, which signs in and waits for Otto's approval card. From there a test works from
 * two sides: it presses and reads cards on the page, and it reads or changes the host through
 * requestsOf and the platform's switches. A failure or a delay has to be arranged before the press
 * that sets off the request, because it applies to the next matching one.
 */
import type { Page } from '@playwright/test';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { AGENT_THREAD_READS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-thread-reads-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { LONG_COMMAND } from '../dev/host/sample/scenes/approvals';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chooseServer, title } from './elements';
import { letAppSave } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/**
 * The name of a tab may end in a count, as in "Updates 1", so callers match such a tab by how it
 * begins.
 */
const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
/**
 * A card is named by its title, its kind and its agent, as in "Tables, Question · Mira". A pattern
 * that ends in $ finds it whatever the title in front says.
 */
const card = (page: Page, name: string | RegExp) => page.getByRole('group', { name });

/**
 * Hands out the host's own state, not a copy made here, so the tests both look into it and put
 * requests into it. It throws when the host is missing, which keeps a later check from passing on
 * nothing.
 */
const requestsOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  return host.state.requests;
};

/**
 * Asks the host and not the page: a card that has gone from the screen does not prove that the
 * answer has arrived.
 */
const waitsFor = (app: RunningApp, requestId: string) =>
  requestsOf(app).approvals.some((approval) => approval.requestId === requestId);

/**
 * The wait for Otto's card matters: without it, a test could change the host before the page has
 * loaded what was there at first.
 */
async function openAttention(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await tab(page, /^Attention/).click();
  await card(page, /Approval · Otto$/).waitFor();
}

test('an approval is read as a whole on its card, and allowed there', async ({ page, app }) => {
  await openAttention(page, app);
  const first = requestsOf(app).approvals.find(({ agentId }) => agentId === 'otto');
  if (!first) throw new Error('Otto waits for nothing.');
  // The copy keeps Otto as its agent but takes another requestId, so two requests wait side by
  // side. Both cards have the same name, and only the text of the command tells them apart.
  requestsOf(app).askForApproval({ ...first, ...LONG_COMMAND, requestId: 'long' });
  const receipts = card(page, /Approval · Otto$/).filter({ hasText: 'mv ~/Inbox/receipts' });
  const long = card(page, /Approval · Otto$/).filter({ hasText: 'curl' });
  await expect(receipts).toContainText('~/agents/otto');
  await expect(button(page, 'Review').last()).toBeVisible();
  // The long command has no Allow on its card. It has to be opened with Review first.
  await expect(long.getByRole('button', { name: 'Allow' })).toHaveCount(0);
  await receipts.scrollIntoViewIfNeeded();
  await app.look('attention-approval');

  await receipts.getByRole('button', { name: 'Allow' }).click();
  await expect(receipts).toBeHidden();
  // Of the two requests of the same agent, just the one on the pressed card may be settled:
  // "approval-receipts" is gone and "long" still waits.
  expect(waitsFor(app, 'approval-receipts')).toBe(false);
  expect(waitsFor(app, 'long')).toBe(true);
  await long.getByRole('button', { name: 'Review' }).click();
  await expect(title(page, 'Otto')).toBeVisible();
});

test('an approval that somebody else has answered meanwhile says so, and goes', async ({
  page,
  app,
}) => {
  await openAttention(page, app);
  // With its events lost, the page does not hear that the request is settled in the next step. The
  // card stays, and Allow can be pressed on something that is already declined.
  app.platform.switches.loseEvents({ hostId, on: true });
  requestsOf(app).settleApproval('approval-receipts', 'decline');
  await card(page, /Approval · Otto$/)
    .getByRole('button', { name: 'Allow' })
    .click();
  await expect(page.getByText('No longer needed')).toBeVisible();
  await button(page, 'OK').click();
  await expect(card(page, /Approval · Otto$/)).toBeHidden();
});

test('each card opens the place where it lives', async ({ page, app }) => {
  await openAttention(page, app);
  await card(page, 'Tables, Question · Mira').getByRole('button', { name: 'Answer' }).click();
  // The address carries the agent as well as the thread, so both parts of the link are checked.
  await expect(page).toHaveURL(/\/task\/task-seating\?.*agentId=mira/);
  await page.goBack();
  await card(page, /Your turn · Finn$/)
    .getByRole('button', { name: 'Open the browser' })
    .click();
  await expect(page).toHaveURL(/\/browser\/finn\?.*tabId=/);
  await page.goBack();
  await tab(page, /^Problems/).click();
  await card(page, /^Problem, Юлия$/)
    .getByRole('button', { name: 'Open' })
    .click();
  await expect(title(page, 'Юлия')).toBeVisible();
});

test('a thread that fails is a problem until the user has seen how', async ({ page, app }) => {
  await openAttention(page, app);
  await tab(page, /^Problems/).click();
  const seating = { hostId, agentId: 'mira', taskId: 'task-seating' };
  // The thread fails while the Problems tab is already open, so its card has to appear there
  // without a reload.
  app.platform.switches.endThread({ ...seating, outcome: 'failed', error: 'Invalid seating plan' });
  const problem = card(page, 'Who sits where at the breakfast, Problem · Mira');
  await expect(problem).toContainText('Invalid seating plan');
  await problem.getByRole('button', { name: 'Open' }).click();
  await expect(title(page, 'Who sits where at the breakfast')).toBeVisible();
  const failure = page.getByRole('alert').filter({ hasText: 'The thread failed' });
  await expect(failure).toContainText('Invalid seating plan');
  await page.goBack();
  // Юлия's problem has not been opened and stays. Waiting for it first shows that the list is back
  // on the screen, so the missing card below is not merely a list that has yet to be drawn.
  await expect(card(page, /^Problem, Юлия$/)).toBeVisible();
  await expect(problem).toBeHidden();
});

test('what opens late does not cover the screen to which the user has gone', async ({
  page,
  app,
}) => {
  await openAttention(page, app);
  const path = TEAM_API_ROUTES.agent.conversationPage('bruno');
  // The request for Bruno's conversation is held up for three seconds, which leaves time to press
  // Answer, see it busy and go elsewhere.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 3000, path });
  await card(page, /Question · Bruno$/)
    .getByRole('button', { name: 'Answer' })
    .click();
  const waiting = page.locator('[aria-busy="true"]', { hasText: 'Answer' });
  // The button has to be seen busy before the user leaves, or the test would not show that
  // anything was still being opened.
  await expect(waiting).toBeVisible();
  await tab(page, 'Today').click();
  await expect(waiting).toHaveCount(0);
  await expect(page).toHaveURL(/\/today$/);
});

test('a server that is away does not seem to have nothing', async ({ page, app }) => {
  await openAttention(page, app);
  app.platform.switches.takeHostOffline({ hostId });
  // The cards stay on the screen while the server is away, but an answer could not be delivered,
  // so the button is disabled.
  await expect(button(page, 'Answer').first()).toBeDisabled();
  await tab(page, /^Updates/).click();
  await expect(page.getByText('Waiting for the server', { exact: true })).toBeVisible();
  await tab(page, /^Requests/).click();
  await expect(page.getByText(/This is what was last saved from Studio\.$/).last()).toBeVisible();
  await expect(page.getByText('These requests may be out of date.'), 'said once').toHaveCount(0);
  await tab(page, 'Today').click();
  await tab(page, 'Done').click();
  await expect(page.getByText('Connect to this server to see its threads.')).toBeVisible();

  // Nobody has ever seen this one online.
  await tab(page, 'Chats').click();
  // Nothing has been saved from this server, so the pages may give the reason but must not speak
  // of saved content.
  await chooseServer(page, HOSTS.attic.name);
  for (const name of [/^Attention/, 'Today']) {
    await tab(page, name).click();
    // A page that the user has left may keep its text in the document, so hidden matches are left
    // out.
    const why = page.getByText('The server is offline.').filter({ visible: true });
    await expect(why.first()).toBeVisible();
    await expect(page.getByText(/This is what was last saved/)).toHaveCount(0);
  }
});

test('a place that can’t be opened is told about where the user is', async ({ page, app }) => {
  await openAttention(page, app);
  const path = TEAM_API_ROUTES.agent.conversationPage('bruno');
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path });
  const answer = card(page, /Question · Bruno$/).getByRole('button', { name: 'Answer' });
  await answer.scrollIntoViewIfNeeded();
  await answer.click();
  // A ratio of 1 asks for the whole message inside the viewport. One that is drawn at the far end
  // of the list would fail here.
  await expect(page.getByText(/^The server could not/)).toBeInViewport({ ratio: 1 });
  await app.look('attention-failed');
});

test('who may only read an agent can’t allow it anything', async ({ page, app }) => {
  await signInByLink(page, app, 'chiyo@example.com');
  await chooseServer(page, HOSTS.studio.name);
  await tab(page, /^Attention/).click();
  const approval = card(page, /Approval · Otto$/);
  await expect(approval.getByRole('button', { name: 'Allow' })).toHaveCount(0);
  await app.look('attention-read-only');
  // Pressing Review also proves that the card is there, which a count of zero Allow buttons does
  // not.
  await approval.getByRole('button', { name: 'Review' }).click();
  await expect(title(page, 'Otto')).toBeVisible();
  await expect(page.getByText(/^You can read this chat/).first()).toBeVisible();
  await expect(button(page, 'Allow')).toHaveCount(0);
});

test('threads that have ended are cleared together, also where one fails first', async ({
  page,
  app,
}) => {
  await openAttention(page, app);
  // One failing list is enough for the message, while the answers of other agents are still shown.
  // The failure is used up by then, so Retry gets the rest.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path: AGENT_TASKS_ROUTES.list });
  await tab(page, /^Updates/).click();
  await expect(page.getByText('Could not load the threads of some agents.')).toBeVisible();
  await expect(card(page, /Answer · 千夏$/)).toBeVisible();
  await button(page, 'Retry').click();
  await expect(card(page, /^Press list for Tuesday/)).toBeVisible();
  await expect(button(page, 'Retry')).toBeHidden();
  await app.look('attention-updates');
  const { mark } = AGENT_THREAD_READS_ROUTES;
  // One of the requests that mark a thread as read fails. The others go through, which leaves
  // "Updates 1", and the second Clear all takes care of that last one.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path: mark });
  await button(page, 'Clear all').click();
  await expect(page.getByText('Could not clear everything')).toBeVisible();
  await button(page, 'Close').click();
  await expect(tab(page, /^Updates/)).toHaveText('Updates 1');
  await button(page, 'Clear all').click();
  await expect(page.getByText('You are all caught up')).toBeVisible();
  await expect(button(page, 'Clear all')).toBeHidden();
  // Clear all belongs to Updates: the problem is still counted afterwards.
  await expect(tab(page, /^Problems/)).toHaveText('Problems 1');
});

test('after a restart without its host, what waited is shown and can’t be answered', async ({
  page,
  app,
}) => {
  await openAttention(page, app);
  await tab(page, /^Updates/).click();
  await expect(card(page, /^Press list for Tuesday/)).toBeVisible();
  // Both lists have to be stored before the hosts go, because after the reload the page has
  // nothing else to show.
  await letAppSave(page, 'attention.needsYou');
  await letAppSave(page, 'attention.updates');
  for (const away of app.platform.hosts.keys()) {
    app.platform.switches.takeHostOffline({ hostId: away });
  }
  await page.reload();
  await expect(
    card(page, 'Tables, Question · Mira').or(card(page, /Question · Mira$/)),
  ).toBeVisible();
  await expect(page.getByText(/^Saved /)).toBeVisible();
  // The list of buttons is taken at once, without waiting, so a question card must be visible
  // before this loop.
  for (const answer of await page.getByRole('button', { name: 'Answer' }).all()) {
    await expect(answer).toBeDisabled();
  }
  await expect(page.getByText(/This is what was last saved from Studio\.$/)).toBeVisible();
  await app.look('attention-saved');
  await tab(page, /^Updates/).click();
  await expect(card(page, /^Press list for Tuesday/)).toBeVisible();

  // Only the studio comes back. The note about the saved state goes, and the card must outlast the
  // change from saved to fresh content.
  app.platform.switches.bringHostBack({ hostId });
  await expect(page.getByText(/^Saved /)).toBeHidden();
  await expect(card(page, /^Press list for Tuesday/)).toBeVisible();
});

test('another host leaves nothing of the last one', async ({ page, app }) => {
  await openAttention(page, app);
  await tab(page, 'Chats').click();
  await chooseServer(page, HOSTS.library.name);
  await tab(page, /^Attention/).click();
  // Otto belongs to the studio, so his card would be a leftover here.
  await expect(card(page, /Approval · Otto$/)).toBeHidden();
  await expect(tab(page, /^Requests/)).toHaveAttribute('aria-selected', 'true');
});
