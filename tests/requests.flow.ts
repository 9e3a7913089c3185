/*
 * Plays what an agent can ask of its user, from approvals to passwords, codes and a turn in the
 * browser, and checks the page against the requests that the sample host still has open. Requests
 * are put on the host directly or by playing a scene, then answered on the page or settled behind
 * its back. Switches make the next request to a path fail or lose its answer, so they are set
 * before the tap that sends it. Most checks read both sides, because a sheet that closes does not
 * prove that the host got the answer.
 */
import type { Page } from '@playwright/test';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import { COMMAND, FILE_CHANGE, LONG_COMMAND } from '../dev/host/sample/scenes/approvals';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, enterChat, hold } from './elements';
import { waitForAnswers } from './lost-answers';
import { openChat, signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/**
 * Throws when the host is missing, so a broken setup fails here and not as an empty list of
 * requests further down.
 */
const requestsOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  return host.state.requests;
};

const play = ({ platform }: RunningApp, scene: string) =>
  platform.switches.playScene({ hostId, agentId: 'mira', scene });

const bar = (page: Page) => page.getByRole('button', { name: /^Request for your approval/ });

/** Otto waits to run one command. Has him wait for more. */
function askAlso(app: RunningApp, ...more: (Partial<AgentApproval> & typeof COMMAND)[]): void {
  const requests = requestsOf(app);
  // Otto's open request is the pattern for the added ones: a field that an addition leaves out is
  // copied from it.
  const first = requests.approvals.find(({ agentId }) => agentId === 'otto');
  if (!first) throw new Error('Otto waits for nothing.');
  for (const [index, approval] of more.entries()) {
    // The id is spread last and wins over the copied one. Ids go by position, so two additions
    // become more-0 and more-1, the names that the tests look for.
    requests.askForApproval({ ...first, ...approval, requestId: `more-${index}` });
  }
}

/**
 * Reads the host and not the page, in the order in which the host keeps the requests. An empty
 * list means that Otto waits for nothing.
 */
const waitingOf = (app: RunningApp) =>
  requestsOf(app)
    .approvals.filter(({ agentId }) => agentId === 'otto')
    .map(({ requestId }) => requestId);

test('approvals are read as a whole and answered one after the other', async ({ page, app }) => {
  await openChat(page, app, 'Otto');
  askAlso(app, COMMAND, FILE_CHANGE);
  // Otto's own request is in front and the two added ones wait behind it, hence +2.
  await expect(bar(page)).toContainText('+2');
  await app.look('approvals-waiting');
  await bar(page).click();
  const sheet = page.getByRole('dialog', { name: 'Request for your approval' });
  await button(page, 'Allow').waitFor();
  // isEnabled looks once, where an expect on the locator would keep trying. A button that is
  // disabled only for a moment after opening would be caught here.
  expect(await button(page, 'Allow').isEnabled(), 'it does not look switched off').toBe(true);
  await expect(sheet.getByText('mv ~/Inbox/receipts/2027-03-*.pdf ~/Books/2027/03/')).toBeVisible();
  await app.look('approval');
  const path = '/v1/approvals/respond';
  waitForAnswers(app.platform);
  // Only the answer gets lost. The sheet must close all the same, and the host's list proves that
  // the approval arrived: of three requests, two are left.
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'lost' });
  await button(page, 'Allow').click();
  await expect(sheet, 'also without the word of the server').toBeHidden();
  expect(waitingOf(app)).toEqual(['more-0', 'more-1']);

  await bar(page).click();
  await button(page, 'Deny').click();
  await expect(sheet).toBeHidden();
  await expect(bar(page)).toContainText('Change files?');
  expect(waitingOf(app)).toEqual(['more-1']);
});

test('an agent gets its answer also where its messages can’t be read', async ({ page, app }) => {
  await signInByLink(page, app);
  const path = '/v1/agents/otto/conversation-page';
  // Has to be set before the chat is opened, since it is the first reading of the messages that
  // must fail. The bar with the request has to work without them.
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error' });
  await enterChat(page, 'Otto');
  await expect(page.getByText('Could not load the messages.')).toBeVisible();
  await bar(page).click();
  await button(page, 'Allow').click();
  await expect(bar(page)).toBeHidden();
  expect(waitingOf(app)).toEqual([]);
});

test('nobody allows what has taken the place of what they have read', async ({ page, app }) => {
  await openChat(page, app, 'Otto');
  // U+202E turns the direction of what follows, so fdp.sh would be drawn as hs.pdf and a script
  // would look like a document. The page must spell the character out, which the text looked for
  // below confirms.
  askAlso(app, { ...COMMAND, command: 'open invoice\u202Efdp.sh' });
  await bar(page).click();
  const allow = button(page, 'Allow');
  await expect(allow).toBeEnabled();
  // Measured while the first request is shown. Taps by coordinates do not wait for an enabled
  // button as click does, so they hit whatever stands there after the request has been replaced,
  // like a finger already on its way down.
  const { x = 0, y = 0 } = (await allow.boundingBox()) ?? {};

  app.platform.switches.settleApproval({
    hostId,
    requestId: 'approval-receipts',
    decision: 'decline',
  });
  await expect(page.getByText('open invoiceU+202Efdp.sh').last()).toBeVisible();
  for (let tap = 0; tap < 5; tap += 1) await page.touchscreen.tap(x + 10, y + 10);
  await expect(allow).toBeDisabled();
  await app.look('approval-changed');
  // The five taps have answered nothing: the newcomer still waits on the host.
  expect(waitingOf(app)).toEqual(['more-0']);

  // click waits until the button is enabled, so this goes through once the lock on the new request
  // has ended.
  await allow.click();
  await expect(page.getByRole('dialog')).toBeHidden();
  expect(waitingOf(app)).toEqual([]);
});

test('what takes the place of a long command is read from its start', async ({ page, app }) => {
  await openChat(page, app, 'Otto');
  // The second long request differs from the first by a line with ls at its start. Once Otto's own
  // request is declined, more-0 is in front, and declining that later puts more-1 into the sheet
  // that is already open.
  askAlso(app, LONG_COMMAND, { ...LONG_COMMAND, command: `ls\n${LONG_COMMAND.command}` });
  app.platform.switches.settleApproval({
    hostId,
    requestId: 'approval-receipts',
    decision: 'decline',
  });
  await expect(bar(page)).toContainText('curl');
  // On a screen this small the request does not fit, and scrolling to Allow pushes the reason out
  // of view. That is checked before the replacement, or a sheet that had not scrolled at all would
  // pass the last two checks too.
  await page.setViewportSize({ width: 320, height: 568 });
  await bar(page).click();
  await button(page, 'Allow').scrollIntoViewIfNeeded();
  const reason = page.getByText(/^Fetches the tides/);
  await expect(reason).not.toBeInViewport();
  app.platform.switches.settleApproval({ hostId, requestId: 'more-0', decision: 'decline' });
  await expect(reason).toBeInViewport();
  await expect(button(page, 'Allow')).not.toBeInViewport();
});

test('an approval that somebody else has settled says so, and goes', async ({ page, app }) => {
  await openChat(page, app, 'Otto');
  await bar(page).click();
  await expect(button(page, 'Allow')).toBeEnabled();
  // Without events the page does not hear that the request is settled and goes on offering Allow.
  // The tap then answers something that is no longer open on the host.
  app.platform.switches.loseEvents({ hostId, on: true });
  requestsOf(app).settleApproval('approval-receipts', 'decline');
  await button(page, 'Allow').click();
  await expect(page.getByText('No longer needed')).toBeVisible();
  await app.look('approval-settled');
  await button(page, 'OK').click();
  await expect(bar(page)).toBeHidden();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('what the phone has only a part of can be denied, not allowed', async ({ page, app }) => {
  play(app, 'cut');
  // The scene runs on its own after it is started. Waiting for the host to hold the request makes
  // sure that it is there when the chat opens.
  await expect
    .poll(() => requestsOf(app).approvals.some(({ agentId }) => agentId === 'mira'))
    .toBe(true);
  await openChat(page, app, 'Mira');
  await bar(page).click();
  await expect(page.getByText(/^Only part of .+ has reached this phone/)).toBeVisible();
  await expect(button(page, 'Allow')).toBeHidden();
  await app.look('approval-cut');
  await button(page, 'Deny').click();
  await expect(bar(page)).toBeHidden();
});

/** All that the page has in its memory, in its stores, on the screen and for a screen reader. */
async function everythingKept(page: Page): Promise<string> {
  // A DevTools session works in Chromium alone, so this search cannot run in another browser.
  const session = await page.context().newCDPSession(page);
  const memory: string[] = [];
  // The snapshot comes in chunks while it is being taken, so the listener has to be in place
  // first. Garbage is collected before, or a password that nothing refers to any more could still
  // turn up.
  session.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => memory.push(chunk));
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.takeHeapSnapshot', { reportProgress: false });
  const spoken = await session.send('Accessibility.getFullAXTree');
  await session.detach();
  // IndexedDB is left out of the storage state unless it is asked for.
  const stores = await page.context().storageState({ indexedDB: true });
  return [...memory, JSON.stringify([spoken, stores]), await page.content()].join('\n');
}

test('a password goes to the page that wants it, and stays nowhere', async ({ page, app }) => {
  // Each search goes through the page's whole memory.
  test.slow();
  const secret = 'Kattegat-7431';
  const logged: string[] = [];
  page.on('console', (message) => logged.push(message.text()));
  await openChat(page, app, 'Mira');
  play(app, 'password');
  const input = page.getByRole('textbox', { name: 'Password' });
  await input.pressSequentially(secret);
  await app.look('secret-password');
  // The control for the searches below: while the field holds the password, the search must find
  // it. Otherwise a later result of nothing found would prove nothing.
  expect(await everythingKept(page), 'the search finds what is there').toContain(secret);

  const path = '/v1/browser-secrets/respond';
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error', status: 500 });
  await button(page, 'Send to the page').click();
  await expect(page.getByText(/Type it again/)).toBeVisible();
  await expect(input).toHaveValue('');
  await app.look('secret-failed');
  // Compares a boolean, so that a failure does not print the whole memory of the page.
  expect((await everythingKept(page)).includes(secret), 'after a failure').toBe(false);

  await input.fill(secret);
  await input.press('Enter');
  await expect(page.getByText('Thanks, I take over again.').last()).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Message Mira' })).toBeVisible();
  expect((await everythingKept(page)).includes(secret), 'after the answer').toBe(false);
  expect(logged.join()).not.toContain(secret);
});

test('a code has its digits and no more, or is typed in the browser', async ({ page, app }) => {
  await openChat(page, app, 'Mira');
  play(app, 'code');
  const input = page.getByRole('textbox', { name: 'One-time code' });
  const submit = button(page, 'Send to the page');
  // Without the letter and the dash five digits are left, 12345, one short of a code. The next
  // value has seven, of which the field keeps the first six, 123456.
  await input.pressSequentially('12a34-5');
  await expect(submit).toBeDisabled();
  await input.fill('123 456 7');
  await expect(input).toHaveValue('123456');
  await expect(submit).toBeEnabled();
  await app.look('secret-code');

  const path = '/v1/browser-secrets/respond';
  // One failure is set up, so the first Take over fails and the second goes through. The button
  // must still be usable in between.
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error', status: 500 });
  await button(page, 'Take over').click();
  await expect(page.getByText('Could not tell the agent. Try again.')).toBeVisible();
  await button(page, 'Take over').click();
  await expect(page.getByText('Your turn in the browser')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Message Mira' })).toBeVisible();
  await app.look('takeover');
  await button(page, 'Done').click();
  await expect(page.getByText('Thanks, I take over again.').last()).toBeVisible();

  play(app, 'reload');
  await expect(page.getByText(/Load the page again first/)).toBeVisible();
  // The id is not known beforehand, so it is looked up among the host's open takeovers. Once it is
  // cancelled there, the notice has to go without a tap on the page.
  const [request] = requestsOf(app).takeovers.filter(({ agentId }) => agentId === 'mira');
  app.platform.switches.settleTakeover({
    hostId,
    requestId: request?.requestId ?? '',
    decision: 'cancel',
  });
  await expect(page.getByText(/Load the page again first/)).toBeHidden();
});

test('an agent works on the text of a selected message', async ({ page, app }) => {
  const text = 'That is the healthiest plan so far.';
  await openChat(page, app, 'Mira');
  await hold(page, text);
  await page.getByRole('dialog').getByText('Select text').tap();
  const actions = page.getByRole('group', { name: 'What to do with the selected text' });
  await expect(actions.getByRole('button')).toHaveCount(6);
  await expect(page.getByRole('dialog')).toBeHidden();
  await app.look('selection');
  await button(page, 'Done selecting').tap();
  await expect(actions).toBeHidden();

  await hold(page, text);
  await page.getByRole('dialog').getByText('Select text').tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  // The reply goes to another message while the text is still selected. It has to end the
  // selection, or the actions would stay on offer next to a reply.
  await hold(page, 'Thank you, Mira. Really.');
  await page.getByRole('dialog').getByText('Reply', { exact: true }).tap();
  await expect(actions, 'a reply is no instruction').toBeHidden();
  await expect(page.getByRole('dialog')).toBeHidden();

  await hold(page, text);
  await page.getByRole('dialog').getByText('Select text').tap();
  await button(page, 'Shorten').tap();
  await expect(actions).toBeHidden();
  const messages = () => app.platform.hosts.get(hostId)?.state.chat('mira').messages ?? [];
  const source = messages().find((message) => message.text === text);
  // Sending goes on after the tap, so the host is polled for the user's newest message. It has to
  // quote the selection below the instruction and point to the message that the text came from.
  await expect
    .poll(() => messages().findLast(({ author }) => author === 'user'))
    .toMatchObject({
      text: `Shorten this selected text.\n\n> ${text}`,
      replyToMessageId: source?.id,
    });
});
