/*
 * Playwright flows that add agents and skills to a server, from marketplace listings and from a
 * shared link, while answers are delayed, lost or refused and the host goes away and comes back.
 * The tests act on the page as a user would, and the installing ones then read the host's own
 * state through `app.platform`, so what the page reports is held against what is really there.
 * Faults are armed through `switches` before the click whose request they are meant for. The last
 * two tests install nothing and check what a listing says to a user who can't add it.
 */
import type { Page } from '@playwright/test';
import { createAgentTemplateShareUrl } from '#/contracts/links/agent-template-links';
import { SKILLS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { AGENT_INSTALL_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-install-v1';
import { deferred } from '../dev/host/deferred';
import { MarketplaceAgents } from '../dev/host/marketplace/state/marketplace-agents';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chats, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const TEMPLATE = 'FerryGuide_Hamburg2027';

/**
 * Reads the host's state anew on each call, so it can be used in a poll. A host that isn't in the
 * map gives an empty list, not an error.
 */
const agentsOf = ({ platform }: RunningApp) => platform.hosts.get(hostId)?.state.agents ?? [];
/** The versions of the agents that were made from the listing. */
const versionsOf = (app: RunningApp, listingId: string) =>
  agentsOf(app)
    .filter(({ marketplaceSource }) => marketplaceSource?.listingId === listingId)
    .map(({ marketplaceSource }) => marketplaceSource?.version);

const refusal = (page: Page) => page.getByText('The server could not do this. Try again.');

/** From the marketplace, so that a way back leads there. */
async function openListing(page: Page, app: RunningApp, name: string): Promise<void> {
  await page.goto(`${app.url}/server-marketplace?serverId=${hostId}`);
  await button(page, 'Search the marketplace').click();
  await page.getByRole('searchbox').fill(name);
  // A result's accessible name may go on after the title, so just its start is matched. The name
  // goes into the pattern unescaped and must not contain characters that mean something in a
  // regular expression.
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await expect(title(page, name)).toBeVisible();
}

test('an agent is added once though its answer gets lost, and opened in its chat', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openListing(page, app, 'Legacy Guide');
  await button(page, 'Add agent').click();
  // A refused install has to bring its message into view and leave the button usable, so that the
  // user can try again.
  await expect(refusal(page)).toBeInViewport();
  await expect(button(page, 'Add agent')).toBeEnabled();

  await openListing(page, app, 'Travel Scout');
  await app.look('marketplace-agent');
  const path = AGENT_INSTALL_ROUTES.marketplace;
  // The fault waits for `after`, so the page stays in its adding state until the test calls
  // `loseAnswer`. The steps between don't race against a delay.
  const { promise: after, resolve: loseAnswer } = deferred();
  switches.spoilNextRequest({ hostId, kind: 'lost', path, after });
  await button(page, 'Add agent').click();
  await expect(button(page, 'Adding agent…')).toBeVisible();
  // Both ways back are tried while the install is open, the browser's and the page's own button.
  // Neither may leave the listing.
  await page.goBack();
  await button(page, 'Back').click();
  await expect(title(page, 'Travel Scout'), 'nobody leaves in the middle').toBeVisible();
  loseAnswer();
  // No second click happens here: the app has to find out by itself that the agent was added,
  // which is why the limit is so long. Installing again instead would make the count below 2.
  await expect(button(page, 'Open chat')).toBeEnabled({ timeout: 40_000 });
  expect(agentsOf(app).filter(({ name }) => name === 'Travel Scout')).toHaveLength(1);

  await button(page, 'Open chat').click();
  await expect(page.getByRole('textbox', { name: 'Message Travel Scout' })).toBeVisible();
  expect(page.url()).toContain(hostId);
  // One step back from the chat leads to the marketplace, not to the listing the agent was added
  // from.
  await page.goBack();
  await expect(title(page, 'Marketplace')).toBeVisible();
});

test('a tap outside the app while an agent is added leads on afterwards', async ({ page, app }) => {
  await signInByLink(page, app);
  await openListing(page, app, 'Travel Scout');
  const path = AGENT_INSTALL_ROUTES.marketplace;
  // The delay has to outlast the next three steps, because the link must arrive and the listing
  // must still be seen while the install is open.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', path, delayMs: 1500 });
  await button(page, 'Add agent').click();
  await expect(button(page, 'Adding agent…')).toBeVisible();
  await sendToApp(page, 'systemlink', 'vosel-bot://live-activity?list=1');
  await expect(title(page, 'Travel Scout'), 'nobody leaves in the middle').toBeVisible();
  // The link isn't dropped while the page is held: once the install is done, the chats open
  // without another tap.
  await expect(chats(page)).toBeVisible();
  expect(agentsOf(app).filter(({ name }) => name === 'Travel Scout')).toHaveLength(1);
});

test('an agent is updated by a server that leaves in the middle, and gets a version that was bought', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openListing(page, app, 'Harbour master');
  await expect(page.getByText('There is a newer version of this agent.')).toBeVisible();
  await button(page, 'Update agent').click();
  await expect(button(page, 'Updating agent…')).toBeVisible();
  switches.takeHostOffline({ hostId });
  // The host comes back only after the page has stopped showing the update as running. Brought
  // back earlier, it could answer before the app had dealt with the loss.
  await expect(button(page, 'Updating agent…')).toBeHidden({ timeout: 40_000 });
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Open chat')).toBeEnabled({ timeout: 40_000 });
  const update = button(page, 'Update agent');
  // The update may or may not have been carried out before the host left, and both are fine.
  // `isVisible` doesn't wait, so one of the two outcomes must be on the page before it is asked.
  await expect(update.or(page.getByText('Someone else made this agent.'))).toBeVisible();
  if (await update.isVisible()) await update.click();
  await expect(update).toBeHidden();
  // The whole list is compared, so `[4]` means one agent at version 4. A second agent made by the
  // update would add another entry.
  await expect.poll(() => versionsOf(app, 'harbour-master')).toEqual([4]);

  await page.goto(`${app.url}/owned-library`);
  await button(page, 'Harbour master').click();
  await button(page, 'Use this version').click();
  await expect(button(page, 'Use this version')).toBeHidden();
  // The bought version is the older one and replaces version 4 in the same agent: the list is
  // `[3]`, not `[4, 3]`.
  await expect.poll(() => versionsOf(app, 'harbour-master')).toEqual([3]);
});

test('a skill is given to three agents, of which one fails at first, and tried with one of them', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const path = SKILLS_ADMIN_ROUTES.install;
  // Gives the IDs in the order of the host's agent list, not in the order in which the skill was
  // added. The comparisons below rely on that order.
  const owners = () =>
    agentsOf(app)
      .filter(({ id }) =>
        app.platform.hosts
          .get(hostId)
          ?.state.chat(id)
          .skills.some(({ skillId }) => skillId === 'tide-tables'),
      )
      .map(({ id }) => id);
  await signInByLink(page, app);
  await openListing(page, app, 'Tide tables');
  await app.look('marketplace-skill');
  await button(page, 'Add skill').click();
  for (const name of ['Otto', 'Finn', 'Nuno']) await button(page, name).click();
  // The two faults are used up in the order they are armed: the first request, for Otto, is merely
  // late, and the second, for Finn, fails with 400. Otto alone has the skill afterwards, so
  // nothing was installed for Nuno past the failure either.
  switches.spoilNextRequest({ hostId, path, kind: 'late', delayMs: 500 });
  switches.spoilNextRequest({ hostId, path, kind: 'error', status: 400 });
  await button(page, 'Add skill').click();
  await expect(refusal(page)).toBeInViewport();
  await expect(button(page, 'Otto has this skill')).toBeDisabled();
  expect(owners()).toEqual(['otto']);
  await app.look('marketplace-skill-agents');

  // The second round is for Finn and Nuno, and its first answer gets lost. The page must still end
  // with all three names, including Otto from the first round.
  switches.spoilNextRequest({ hostId, path, kind: 'lost' });
  await button(page, 'Add skill').click();
  await expect(page.getByText('Otto, Finn, Nuno')).toBeVisible({ timeout: 40_000 });
  expect(owners()).toEqual(['otto', 'finn', 'nuno']);

  await button(page, 'Try it in a chat: Show me what you can do with this skill.').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Nuno' }).click();
  const composer = page.getByRole('textbox', { name: 'Message Nuno' });
  // The skill's name is put before the suggested sentence, and the text just waits in the
  // composer. The empty message list below shows that nothing was sent on the user's behalf.
  await expect(composer).toHaveValue(/Tide tables.* Show me what you can do with this skill\.$/);
  await expect(composer).toBeFocused();
  expect(app.platform.hosts.get(hostId)?.state.chat('nuno').messages).toEqual([]);
  await page.goBack();
  await expect(title(page, 'Marketplace')).toBeVisible();
});

test('a shared agent is added by its link, also when it changes meanwhile, and only once', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const added = () => agentsOf(app).filter(({ name }) => name === 'Fährmann');
  await page.goto(`${app.url}/agents/${TEMPLATE}`);
  await expect(page.getByText('Sign in to see the shared agent and add it.')).toBeVisible();
  await button(page, 'Get a code by e-mail').click();
  // The keyboard types into whatever has the focus, so the e-mail field and then the code field
  // must take it by themselves.
  await page.keyboard.type(MAIN_EMAIL);
  await page.keyboard.press('Enter');
  const hint = await page.getByText('Development code: ').textContent();
  // Splitting at the colon and space leaves the code at index 1.
  await page.keyboard.type(hint?.split(': ')[1]?.toLowerCase() ?? '');
  await expect(title(page, 'Fährmann')).toBeVisible();

  // A link to an unknown template must say so, and must not spoil the valid link that is opened
  // right after it.
  await page.goto(`${app.url}/agents/NobodySharesThisOne___`);
  await expect(page.getByText('This agent is no longer shared')).toBeVisible();
  await page.goto(`${app.url}/agents/${TEMPLATE}`);
  await expect(title(page, 'Fährmann')).toBeVisible();
  await page.getByRole('button', { name: /^Hafengeschichten/ }).click();
  await expect(page.getByText('Erzähle zu jedem Anleger genau eine Geschichte.')).toBeVisible();
  await button(page, HOSTS.studio.name).click();
  await app.look('shared-agent');

  const entries = () => page.evaluate(() => window.history.length);
  // Taken before the install, so that the poll further down can tell when the page has added a
  // history entry of its own.
  const before = await entries();
  // The template changes after the page has read it. The first click must then show the new text
  // and add nothing, and it takes a second click to accept the change.
  switches.changeTemplate({ templateId: TEMPLATE });
  await button(page, 'Add agent').click();
  await expect(page.getByText(/^This agent has changed/)).toBeInViewport();
  await expect(page.getByText('Kennt jede Linie 2')).toBeVisible();
  expect(added()).toEqual([]);

  const path = AGENT_INSTALL_ROUTES.template;
  const { promise: after, resolve: loseAnswer } = deferred();
  switches.spoilNextRequest({ hostId, kind: 'lost', path, after });
  await button(page, 'Add agent').click();
  await expect(button(page, 'Adding agent…')).toBeVisible();
  // The first page of a tab gets an entry to go back from a moment after it needs one.
  await expect.poll(entries).toBeGreaterThan(before);
  // This step uses up the entry that was just waited for, so the page stays. Without that wait it
  // could lead to the address opened before.
  await page.goBack();
  await expect(title(page, 'Fährmann')).toBeVisible();
  loseAnswer();
  await expect(chats(page, HOSTS.studio.name)).toBeVisible({ timeout: 40_000 });
  // More than one button can carry this name, and an expectation on a locator with several matches
  // fails, hence `first`.
  await expect(
    page.getByRole('button', { name: /^Open the chat with Fährmann/ }).first(),
  ).toBeVisible();
  expect(added()).toHaveLength(1);

  // The same link can be opened again after the agent was added and offers it anew. The test
  // leaves with Back, so nothing more is added.
  await sendToApp(page, 'systemlink', createAgentTemplateShareUrl(TEMPLATE));
  await expect(button(page, 'Add agent')).toBeEnabled();
  await button(page, 'Back').click();
  await expect(chats(page)).toBeVisible();
});

test('a server that leaves in the middle gets a shared agent and a skill all the same, once', async ({
  page,
  app,
}) => {
  const { switches, hosts } = app.platform;
  const added = hosts.get(hostId)?.state.of(MarketplaceAgents);
  if (!added) throw new Error('The host does not run.');
  // Bound to its object, because the property is replaced below and the original is then called as
  // a plain function.
  const install = added.installTemplate.bind(added);
  let asked = 0;
  let finish = () => {};
  // The executor runs at once, so `finish` is the real resolver from here on and the empty
  // function above is never called.
  const isFinished = new Promise<void>((resolve) => {
    finish = resolve;
  });
  // Counts a call as it comes in, before it waits. A second install started while the first is
  // still held would therefore show up in `asked`.
  added.installTemplate = async (...template) => {
    asked += 1;
    await isFinished;
    return install(...template);
  };
  await signInByLink(page, app);
  await page.goto(`${app.url}/agents/${TEMPLATE}`);
  await button(page, HOSTS.studio.name).click();
  await button(page, 'Add agent').click();
  await expect(button(page, 'Adding agent…')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Add agent')).toBeDisabled({ timeout: 40_000 });
  await app.look('shared-agent-away');
  switches.bringHostBack({ hostId });
  // The server is still at work when the user opens the link anew.
  await sendToApp(page, 'systemlink', createAgentTemplateShareUrl(TEMPLATE));
  await button(page, HOSTS.studio.name).click({ timeout: 40_000 });
  await button(page, 'Add agent').click({ timeout: 40_000 });
  await expect(button(page, 'Adding agent…')).toBeVisible();
  // Gives the second request time to reach the host while the first install is still held.
  // Released at once, the install could be over before the two ever met.
  await page.waitForTimeout(1000);
  finish();
  await expect(chats(page, HOSTS.studio.name)).toBeVisible({ timeout: 40_000 });
  // The user pressed the button twice, but the host was asked to install once.
  expect(asked).toBe(1);
  expect(agentsOf(app).filter(({ name }) => name === 'Fährmann')).toHaveLength(1);

  await openListing(page, app, 'Tide tables');
  await button(page, 'Add skill').click();
  await button(page, 'Otto').click();
  switches.spoilNextRequest({
    hostId,
    path: SKILLS_ADMIN_ROUTES.install,
    kind: 'late',
    delayMs: 3000,
  });
  await button(page, 'Add skill').click();
  await expect(button(page, 'Adding…')).toBeVisible();
  switches.takeHostOffline({ hostId });
  // As with the agent, the page must first give up waiting. After the host is back, Otto has to
  // show the skill without another click, and no request to try again may remain.
  await expect(button(page, 'Adding…')).toBeHidden({ timeout: 40_000 });
  await app.look('marketplace-skill-away');
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Otto has this skill')).toBeVisible({ timeout: 40_000 });
  await expect(page.getByText(/Try again/)).toBeHidden();
});

test('a member sees all of it, and who can add it', async ({ page, app }) => {
  await signInByLink(page, app);
  const reason = page.getByText('Only owners and admins of this server can add this.');
  for (const [kind, id, name] of [
    ['agent', 'harbour-master', 'Harbour master'],
    ['skill', 'tide-tables', 'Tide tables'],
  ]) {
    const { hostId: serverId } = HOSTS.library;
    await page.goto(`${app.url}/marketplace-listing?kind=${kind}&id=${id}&serverId=${serverId}`);
    await expect(title(page, name ?? '')).toBeVisible();
    await expect(reason).toBeVisible();
    // A count of zero would also hold on a page that hasn't loaded, so it comes after the title
    // and the reason. The space in the pattern lets it match both `Add agent` and `Add skill`.
    await expect(page.getByRole('button', { name: /^Add / })).toHaveCount(0);
  }
  await page.goto(`${app.url}/marketplace-listing?kind=skill&id=tide-tables&serverId=nowhere`);
  await expect(page.getByText(/^You need a server that you own or administer/)).toBeVisible();
});

test('a server is called away only if it is', async ({ page, app }) => {
  const { switches } = app.platform;
  const skill = `${app.url}/marketplace-listing?kind=skill&id=tide-tables&serverId=${hostId}`;
  const away = page.getByText(/^This can’t be added now. The server is offline/);
  await signInByLink(page, app);
  switches.stallSignal();
  await page.goto(skill);
  // With the signal stalled, the app can't know yet whether the server is there, and that must not
  // be shown as offline. The title is awaited first, since the message is also absent from an
  // empty page.
  await expect(title(page, 'Tide tables')).toBeVisible();
  await expect(away).toBeHidden();
  switches.mendSignal();
  await expect(button(page, 'Add skill')).toBeVisible({ timeout: 40_000 });
  await page.goto(`${skill}&versionId=tide-tables-3`);
  await expect(button(page, 'Add skill')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(away).toBeVisible();
});
