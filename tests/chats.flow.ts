/*
 * Drives the chat list through its filters, long-press actions, servers that fail or stay silent,
 * and its upkeep while an agent writes. Most tests sign in by link and wait for Mira's row, which
 * shows that the list has arrived, before they disturb anything. Failures come from two sides: the
 * switches on app.platform affect the host, while page.route cuts requests to the account server.
 * Checks that something is absent mostly follow a check that something else is present, since an
 * empty page would pass them too. The last two tests look beneath the screen, at React's
 * properties and at the paths the host is asked for.
 */
import type { Page } from '@playwright/test';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { Router } from '../dev/host/router';
import { HOSTS } from '../dev/sample/hosts';
import { shareId } from '../dev/sample/shares';
import { expect, test } from './app';
import { button, chatRow, chats, chooseServer, hold, sendToApp, tab } from './elements';
import { letAppSave } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
/**
 * The pattern needs a comma and a space after the name, so a button called just “Open the chat
 * with Mira” is not counted as a row.
 */
const rows = (page: Page) =>
  page.getByRole('button', { name: /^Open the (chat with|channel) .+, / });
const story = (page: Page, name: string) => button(page, `Open the chat with ${name}`);

test('who waits comes first and says for what, and what is read or hidden leaves its filter', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await expect(chatRow(page, 'Otto')).toHaveAccessibleName(/, Waiting for your approval/);
  await expect(chatRow(page, 'Fiete')).not.toHaveAccessibleName(/Waiting/);
  await expect(rows(page).first()).toHaveAccessibleName(/Waiting for/);
  await app.look('chats');

  await page.getByRole('tab', { name: 'Channels' }).click();
  await expect(chatRow(page, 'Otto')).toBeHidden();
  await expect(page.getByRole('button', { name: /^Open the channel Launch/ })).toBeVisible();
  await page.getByRole('tab', { name: 'Unread' }).click();
  // The $ makes the unread count the end of the name: exactly one message, and nothing after it.
  await expect(chatRow(page, 'Mailbox')).toHaveAccessibleName(/, 1 unread message$/);

  await chats(page).click();
  await button(page, 'Mark all as read').click();
  await expect(page.getByText('Nothing unread')).toBeVisible();
  await expect(story(page, 'Mira'), 'the pictures above stay').toBeVisible();
  await app.look('chats-none-unread');

  // Mira asks in a thread: her chat leads there.
  await story(page, 'Mira').click();
  await page.getByRole('button', { name: /^Waiting in “Who sits where at the breakfast/ }).click();
  await expect(page).toHaveURL(/\/task\/task-seating\?/);
});

test('a lost answer of one channel does not hold up the next “Mark all as read”', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.getByRole('tab', { name: 'Unread' }).click();
  await chatRow(page, 'Mailbox').waitFor();
  // Marking as read sends channel commands, and the first of them gets no answer. The list must
  // still empty, and the second round below must not wait behind it.
  switches.spoilNextRequest({ hostId, path: CHANNEL_ROUTES.command, kind: 'lost' });
  await chats(page).click();
  await button(page, 'Mark all as read').click();
  await expect(page.getByText('Nothing unread')).toBeVisible();
  // A new message makes Mira unread again, so that the second “Mark all as read” has something to
  // do.
  switches.writeAsMember({ hostId, agentId: 'mira', email: 'ben@example.com', text: 'One more' });
  await chatRow(page, 'Mira').waitFor();
  await chats(page).click();
  await button(page, 'Mark all as read').click();
  await expect(page.getByText('Nothing unread')).toBeVisible();
});

test('who waits in a thread is still marked when the connection is back', async ({ page, app }) => {
  await signInByLink(page, app);
  const waiting = (agent: string) => expect(chatRow(page, agent)).toHaveAccessibleName(/Waiting/);
  await waiting('Mira');
  // This page reads the threads of all agents.
  await tab(page, 'Me').click();
  await expect(page.getByRole('button', { name: /^Open threads, \d/ })).toBeVisible();
  await tab(page, 'Chats').click();
  const { switches } = app.platform;
  switches.takeHostOffline({ hostId });
  // Without a connection the mark goes away, so seeing it again below proves that it was read anew
  // and not just left standing.
  await expect(chatRow(page, 'Mira')).not.toHaveAccessibleName(/Waiting/);
  switches.bringHostBack({ hostId });
  await waiting('Otto');
  // Mira is the harder case, because her question sits in a thread and not in the chat itself.
  await waiting('Mira');
});

test('a long press leads to all that can be done with an agent', async ({ page, app }) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  // This is the host's live state in the same process. It is used both to check results and to
  // write messages, also after the restart further down.
  const state = app.platform.hosts.get(hostId)?.state;
  const act = async (agent: string, action: string) => {
    // The last sheet may still be sliding out.
    await expect(page.getByRole('dialog')).toBeHidden();
    await hold(page, chatRow(page, agent));
    // Names match by substring unless exact is set, so 'Pin' would also find a button called
    // 'Unpin'.
    await page.getByRole('dialog').getByRole('button', { name: action, exact: true }).click();
  };
  await act('Jette', 'Pin');
  await expect(
    button(page, 'Open the pinned chat with Jette, Learns to keep the log'),
  ).toBeVisible();
  await expect(story(page, 'Mira'), 'only what is pinned stands above').toBeHidden();

  await act('Fiete', 'Move to section');
  const sections = page.getByRole('dialog', { name: 'Move to section' });
  await expect(sections).toBeVisible();
  await app.look('chats-sections');
  await button(page, 'Close').click();

  await act('Fiete', 'Duplicate');
  // The host makes the copy in its own time, hence the polling. Two names match then: Fiete and
  // the 'Fiete 2' that is hidden further down.
  await expect.poll(() => state?.agents.filter(({ name }) => /Fiete/.test(name)).length).toBe(2);

  // The id is looked up while Momo still exists, because the path of the request to spoil contains
  // it.
  const momo = state?.agents.find(({ name }) => name === 'Momo');
  app.platform.switches.spoilNextRequest({ hostId, kind: 'lost', path: `/v1/agents/${momo?.id}` });
  await act('Momo', 'Delete');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(chatRow(page, 'Momo')).toBeHidden();
  // Its answer is lost for good; nobody is told that he could not be deleted.
  app.platform.switches.restartHost({ hostId });
  const fiete = state?.chat('log');
  // A message written on the host reaches the row only over a working connection, so its text
  // shows that the app is back after the restart before the next action is tried.
  fiete?.add({ author: 'assistant', status: 'completed', text: 'Back at the log.' });
  fiete?.publish();
  await expect(chatRow(page, 'Fiete')).toContainText('Back at the log.');
  await act('Fiete 2', 'Hide');
  await expect(chatRow(page, 'Fiete 2')).toBeHidden();

  await expect(page.getByRole('dialog')).toBeHidden();
  await hold(page, chatRow(page, 'Mailbox'));
  const sheet = page.getByRole('dialog');
  // Info shows that the sheet is open; only then do the zero counts below mean anything.
  await expect(sheet.getByRole('button', { name: 'Info' })).toBeVisible();
  for (const action of ['Hide', 'Delete']) {
    await expect(
      sheet.getByRole('button', { name: action }),
      'it comes with the server',
    ).toHaveCount(0);
  }
});

test('servers that cannot be listed are asked for again', async ({ page, app }) => {
  const list = `${app.platform.accountOrigin}/v2/remote/hosts/`;
  // Set before signing in, so that already the first request for the server list fails.
  await page.route(list, (route) => route.abort());
  await signInByLink(page, app);
  await button(page, 'Retry').waitFor();
  await app.look('chats-no-list');
  await button(page, 'New').click();
  // Pages further down the stack can keep their own Retry in the document, so only visible ones
  // count.
  const retry = button(page, 'Retry').filter({ visible: true });
  await expect(retry, 'no note can wait for one').toHaveCount(1);
  await button(page, 'Back').click();
  await sendToApp(page, 'systemlink', `vosel-bot://share?id=${shareId('text')}`);
  await expect(retry, 'nobody knows that there is none').toHaveCount(1);
  await button(page, 'Back').click();
  // Each address is paired with a claim that would be untrue while the list is unknown. Retry is
  // awaited first, so the claim is looked for on a page that has already settled.
  for (const [address, claim] of [
    [`/server-marketplace?serverId=${hostId}`, 'This server is no longer available.'],
    ['/hidden-chats', 'None of your chats are hidden.'],
  ] as const) {
    await sendToApp(page, 'systemlink', address);
    await expect(retry, address).toHaveCount(1);
    await expect(page.getByText(claim)).toHaveCount(0);
    await button(page, 'Back').click();
  }
  await button(page, 'Search').click();
  await expect(page.getByText('Could not load your servers. Try again.').last()).toBeVisible();
  await app.look('search-no-list');
  await button(page, 'Close search').click();
  await tab(page, 'Me').click();
  await expect(page.getByRole('button', { name: /^Servers/ })).toBeVisible();
  // Not knowing the servers must not be shown as having none.
  await expect(page.getByText('0 servers')).toHaveCount(0);
  // Requests go through again from here. One Retry on Today is enough: the Chats tab then fills
  // without being asked itself.
  await page.unroute(list);
  await tab(page, 'Today').click();
  await retry.click();
  await tab(page, 'Chats').click();
  await chatRow(page, 'Mira').waitFor();
});

test('sections and channels that cannot be read take no agent away, and are asked for again', async ({
  page,
  app,
}) => {
  // Both requests are set to fail before signing in, since the app sends them on its own as it
  // loads. The agents come from elsewhere, so Mira must appear regardless.
  for (const path of [CHANNEL_ROUTES.list, TEAM_API_ROUTES.sidebarLayout.state]) {
    app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path });
  }
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  await app.look('chats-no-channels');
  await button(page, 'Retry').click();
  // One press asks for both again: the note goes only when nothing is left to retry, and the
  // channels are there afterwards.
  await expect(button(page, 'Retry')).toBeHidden();
  await page.getByRole('tab', { name: 'Channels' }).click();
  await expect(page.getByRole('button', { name: /^Open the channel Launch/ })).toBeVisible();
});

test('a new server has no agents, and says so only once it has told', async ({ page, app }) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  // Two kinds of empty: this server has answered and has no agents, while the next one has not
  // answered yet and must not be called empty.
  await chooseServer(page, HOSTS.boathouse.name);
  await expect(page.getByText('No agents yet')).toBeVisible();
  await expect(chatRow(page, 'Mira'), 'nothing of the last server is left').toHaveCount(0);
  await app.look('chats-no-agents');
  await chooseServer(page, HOSTS.attic.name);
  await expect(page.getByText('Waiting for the server', { exact: true })).toBeVisible();
  await app.look('chats-waiting');
  await button(page, 'New').click();
  // The chat list beneath can show the same words, so the last match is taken, the one on the page
  // just opened.
  await expect(page.getByText('Waiting for the server', { exact: true }).last()).toBeVisible();
  await button(page, 'Back').click();
  await chooseServer(page, HOSTS.studio.name);
  await expect(chatRow(page, 'Mira')).toBeVisible();
});

test('without a network, the chats are there as they were, and what needs the server is off', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  // This has to come before the connections are cut, because after the reload the app has only
  // what it saved.
  await letAppSave(page, 'The seagull worked out after all');
  await page.route(`${app.platform.accountOrigin}/**`, (route) => route.abort());
  app.platform.switches.takeHostOffline(HOSTS.studio);
  await page.reload();
  await expect(chatRow(page, 'Mira')).toBeVisible();
  // The browser goes offline only after the reload, as the page itself still has to be fetched.
  await page.context().setOffline(true);
  await expect(page.getByText(/This is what was last saved from Studio\.$/)).toBeVisible();
  await app.look('chats-offline');
  await page.getByRole('tab', { name: 'Unread' }).click();
  await expect(
    page.getByText('Waiting for the server', { exact: true }),
    'nobody knows what is unread',
  ).toBeVisible();
  await page.getByRole('tab', { name: 'All' }).click();
  await hold(page, chatRow(page, 'Fiete'));
  const sheet = page.getByRole('dialog');
  // Deleting needs the server and is off, while pinning stays possible without one.
  await expect(sheet.getByRole('button', { name: 'Delete' })).toBeDisabled();
  await expect(sheet.getByRole('button', { name: 'Pin' })).toBeEnabled();
});

/** Notes which rows are drawn again from now on: each drawing gives an element new properties. */
async function watchRows(page: Page): Promise<() => Promise<string[]>> {
  await page.evaluate(() => {
    // React keeps an element's current properties under a key that starts with __reactProps$ and
    // ends differently on each page load, so the key is found by its beginning.
    const propsOf = (element: Element) =>
      Object.entries(element).find(([key]) => key.startsWith('__reactProps$'))?.[1];
    // Only rows present at this moment are watched; one that is added later is never reported.
    const rows = [...document.querySelectorAll('[role=button][aria-label^="Open the "]')];
    // The objects are compared by identity: a new drawing brings a new object even if every value
    // in it is the same.
    const first = new Map(rows.map((row) => [row, propsOf(row)]));
    // The function stays on window because the rows and their properties can't leave the browser.
    // A reload would lose it, so the page must stay open until the last call.
    Reflect.set(window, 'drawnAgain', () =>
      rows.filter((row) => propsOf(row) !== first.get(row)).map((row) => row.textContent),
    );
  });
  return () => page.evaluate(() => Reflect.get(window, 'drawnAgain')());
}

test('while an agent writes, the row of no other chat is drawn again', async ({ page, app }) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  const fiete = { hostId, agentId: 'log' };
  // Gives the drawing that belongs to loading time to end, so that it is not counted.
  await page.waitForTimeout(1500);
  const drawnAgain = await watchRows(page);
  app.platform.switches.playScene({ ...fiete, scene: 'long' });
  // Something must be drawn again first; otherwise the empty result below would also pass if the
  // agent never wrote.
  await expect.poll(drawnAgain, { timeout: 20_000 }).not.toEqual([]);
  // Keeps watching for three more seconds of writing, in which another row could still be drawn.
  await page.waitForTimeout(3000);
  expect((await drawnAgain()).filter((row) => !row.startsWith('Fiete'))).toEqual([]);
});

test('a server tells of threads, routines and costs only once another tab is shown', async ({
  page,
  app,
}) => {
  const asked: string[] = [];
  // The host runs in the test's own process, so replacing the method on the prototype records the
  // paths looked up by every router, including those that already exist. Passing on `this` keeps
  // the lookup itself unchanged.
  const { find } = Router.prototype;
  Router.prototype.find = function (method, path) {
    asked.push(path);
    return find.call(this, method, path);
  };
  const costly = () => asked.filter((path) => /task|thread|routine|usage|analytics/.test(path));
  try {
    await signInByLink(page, app);
    await chatRow(page, 'Mira').waitFor();
    // That nothing is asked can't be waited for, so the list gets three seconds in which a costly
    // request would show up.
    await page.waitForTimeout(3000);
    expect(costly()).toEqual([]);
    await tab(page, 'Today').click();
    await expect.poll(costly).not.toEqual([]);
  } finally {
    // The prototype is shared by all tests in this process, so the method is put back even when a
    // check fails.
    Router.prototype.find = find;
  }
});
