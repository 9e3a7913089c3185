/*
 * These tests follow the messages that wait for one agent through three screens: the list, a
 * single message and its editor. The page is compared with the host's own queue, which waiting
 * reads, so a change counts once the host has it. Before each test the user is signed in and
 * stands in the chat of Léa; openQueue goes on from there, and openEditor passes through
 * openMessage. Since screens lie on top of each other, many checks are about how far one step back
 * leads, above all when an answer comes late, gets lost or is refused.
 */
import type { Locator, Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chats, enterChat, title } from './elements';
import { waitForAnswers } from './lost-answers';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const lea = { hostId, agentId: 'lea' };

/**
 * In the order in which they wait at first, so COPIES is at index 0 of waiting and BAGS is at its
 * end.
 */
const [COPIES, FOLDING, BAGS] = [/Print 400/, /Fold them/, /Papiermöwe/];

async function openQueue(page: Page): Promise<void> {
  // The name of the button also holds the number of messages, so only a part of it is matched.
  await page.getByRole('button', { name: /waiting message/ }).click();
  await expect(title(page, 'Waiting messages')).toBeVisible();
}

async function openMessage(page: Page, text: RegExp): Promise<void> {
  await page.getByRole('button', { name: text }).click();
  await expect(title(page, 'Waiting message')).toBeVisible();
}

/** The browser keeps the screens that others cover. */
const shown = (page: Page, text: RegExp | string): Locator =>
  page.getByText(text).filter({ visible: true });

/**
 * Exact, because the composer's name, 'Message Léa', would match as well.
 */
const message = (page: Page): Locator =>
  page.getByRole('textbox', { name: 'Message', exact: true });

async function openEditor(page: Page, text: RegExp): Promise<void> {
  await openMessage(page, text);
  await button(page, 'Edit').click();
  // Once the field can be edited, the host has marked the message as being edited, and a test may
  // read that without polling.
  await expect(message(page)).toBeEditable();
}

/** What the host has for Léa, without the replies of other agents. */
const waiting = ({ platform }: RunningApp) =>
  platform.hosts
    .get(hostId)
    ?.state.chat('lea')
    .queue.snapshot.deliveries.filter(
      ({ status, sender }) => status === 'queued' && sender.kind === 'user',
    ) ?? [];

/**
 * The front of the queue comes first. If the host is not running, the list is empty instead of an
 * error.
 */
const order = (app: RunningApp) => waiting(app).map(({ id }) => id);

test.beforeEach(async ({ page, app }) => {
  await signInByLink(page, app);
  await enterChat(page, 'Léa');
});

test('what waits for an agent is moved, handed over and deleted', async ({ page, app }) => {
  await openQueue(page);
  await app.look('queue');
  await openMessage(page, BAGS);
  await button(page, 'Move to the front').click();
  // The message's screen closes by itself after the move, so the order on the host can be read
  // right away.
  await expect(title(page, 'Waiting messages')).toBeVisible();
  expect(order(app)).toEqual(['lea-bags', 'lea-copies', 'lea-folding']);

  const path = '/v1/agents/lea/queue/reorder';
  // The move of COPIES is refused, so the message stays second, behind BAGS.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', status: 409, path });
  await openMessage(page, COPIES);
  await button(page, 'Move to the front').click();
  const failure = shown(page, /could not do this/i);
  await expect(failure).toBeVisible();
  // The failure outlives the way back to the list and goes only when another message is opened.
  await page.goBack();
  await expect(failure).toBeVisible();
  await openMessage(page, BAGS);
  await expect(failure, 'that was about another message').toHaveCount(0);
  await page.goBack();

  const late = { hostId, kind: 'late', delayMs: 1000 } as const;
  app.platform.switches.spoilNextRequest({ ...late, path });
  await openMessage(page, COPIES);
  await button(page, 'Move to the front').click();
  await page.goBack();
  // Longer than the delay of 1000 ms, so the late answer has come by now. If it closed a screen
  // again, the user would leave the list, having gone back already.
  await page.waitForTimeout(1500);
  await expect(title(page, 'Waiting messages'), 'it takes one step back').toBeVisible();

  await openMessage(page, COPIES);
  await button(page, 'Send now').click();
  await expect(page.getByRole('button', { name: COPIES })).toHaveCount(0);
  await expect(shown(page, COPIES), 'it now stands in the chat').toHaveCount(1);

  await openMessage(page, FOLDING);
  await expect(page.getByText('being edited on another device')).toBeVisible();
  // A message that another device is editing cannot be edited here, but it can still be deleted.
  await expect(button(page, 'Edit')).toBeDisabled();
  await button(page, 'Delete').click();
  // Looked up inside the confirmation, as the message's screen has a Delete button of its own.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Delete' }).click();
  await expect(title(page, 'Waiting messages')).toBeVisible();
  // Of the three, COPIES was sent and FOLDING deleted.
  expect(order(app)).toEqual(['lea-bags']);

  // The agent takes the last one at the same time.
  const refused = { hostId, kind: 'error', status: 409, delayMs: 1000 } as const;
  // The refusal takes a second, which leaves time to take the message meanwhile. BAGS is the only
  // one left, so it is also the first one waiting.
  app.platform.switches.spoilNextRequest({ ...refused, path: '/v1/agents/lea/queue/steer' });
  await openMessage(page, BAGS);
  await button(page, 'Send now').click();
  app.platform.switches.takeFirstWaiting(lea);
  await expect(page.getByText('This message is no longer waiting')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await expect(button(page, 'Replies'), 'the list could be read').toBeVisible();
});

test('a waiting message is held back while its words and files change', async ({ page, app }) => {
  await openQueue(page);
  await openEditor(page, BAGS);
  expect(waiting(app).at(-1)?.editing).toBe(true);
  // Nobody is faster than the page that has just opened.
  await page.waitForTimeout(1000);
  await page.goBack();
  await expect(title(page, 'Waiting message'), 'nothing has changed').toBeVisible();
  // The host hears of the end of the edit a little after the screen has closed, hence the poll.
  // The mark is removed, not set to false.
  await expect.poll(() => waiting(app).at(-1)?.editing).toBeUndefined();

  await button(page, 'Edit').click();
  await expect(message(page)).toHaveValue(/zweiten @Priyas Papiermöwe/);
  await message(page).fill('Und lege jedem zweiten @Priyas Skizze bei.');
  await button(page, 'Remove launch-plan.pdf').click();
  // The wait starts before the click, or the chooser could open before anybody listens for it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Add files').click();
  await (await chooser).setFiles({
    name: 'paper.txt',
    mimeType: 'text/plain',
    buffer: Buffer.from('Matt'),
  });
  await expect(button(page, 'Remove paper.txt')).toBeEnabled();
  // Now there are changes, so going back asks first. The same step above, without any, left at
  // once.
  await page.goBack();
  await button(page, 'Keep editing').click();
  await app.look('queue-edit');
  const path = '/v1/agents/lea/queue/edit';
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 1000, path });
  await button(page, 'Save').click();
  // The save is still under way. Going back now has to wait for it and must not offer to discard
  // what is about to be stored.
  await page.goBack();
  await expect(title(page, 'Waiting message')).toBeVisible();
  await expect(page.getByRole('alertdialog'), 'nothing is discarded').toHaveCount(0);
  await expect(shown(page, 'Und lege jedem zweiten @Priyas Skizze bei.')).toBeVisible();
  const saved = waiting(app).at(-1);
  // The field shows a plain name, while the host keeps a link to the agent. The ending 's' stays
  // outside the link.
  expect(saved?.text).toBe('Und lege jedem zweiten @[Priya](agent:priya)s Skizze bei.');
  // The removed file is gone, the untouched one keeps its place and the new one comes last.
  expect(saved?.attachments.map(({ name }) => name)).toEqual(['seagull.png', 'paper.txt']);
  expect(saved?.editing).toBeUndefined();
  // Leaves time for the late answer to close a second screen, which it must not do: one step back
  // has to end at the list.
  await page.waitForTimeout(1000);
  await page.goBack();
  await expect(title(page, 'Waiting messages'), 'it takes one step back').toBeVisible();
});

test('an edit whose answer gets lost is over, also after the app has ended', async ({
  page,
  app,
}) => {
  const path = '/v1/agents/lea/queue/edit';
  waitForAnswers(app.platform);
  await openQueue(page);
  await openEditor(page, COPIES);
  await message(page).fill('Print 500 copies.');
  // The host carries out the edit and only its answer is missing. The new text is there, but the
  // page cannot know.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save').click();
  await expect.poll(() => waiting(app)[0]?.text).toBe('Print 500 copies.');

  await page.goto(app.url);
  // Takes the very message whose edit was left open, while the app is not in its chat.
  app.platform.switches.takeFirstWaiting(lea);
  await enterChat(page, 'Léa');
  // Three less the one taken. The queue opens as usual after this, with nothing left over from the
  // old edit.
  await expect(page.getByRole('button', { name: 'Show 2 waiting messages' })).toBeVisible();
  await openQueue(page);
  await openEditor(page, BAGS);
  await message(page).fill('Ohne Möwen.');
  app.platform.switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save').click();
  // Whether this was saved is unknown at this moment, so the question may promise neither.
  await page.goBack();
  await expect(page.getByText('Your changes may have been saved')).toBeVisible();
  await button(page, 'Keep editing').click();
  await expect(title(page, 'Waiting message'), 'the phone asks again').toBeVisible({
    timeout: 30_000,
  });
  await expect(shown(page, 'Ohne Möwen.')).toBeVisible();
  await expect(button(page, 'Edit')).toBeEnabled();
});

test('changes that were perhaps saved are not called discarded', async ({ page, app }) => {
  const path = '/v1/agents/lea/queue/edit';
  await openQueue(page);
  await openEditor(page, COPIES);
  await message(page).fill('Print 500 copies.');
  // Spoiled requests line up: the first save is carried out without an answer, the second try gets
  // a 500. The page hears only of a failure, although the host has the new text.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'lost', path });
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  await button(page, 'Save').click();
  await expect(shown(page, 'The server could not do this.').first()).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Your changes may have been saved')).toBeVisible();
  await button(page, 'Leave anyway').click();
  await expect(title(page, 'Waiting message')).toBeVisible();
  // This is why the question above says 'may': the text was stored by the first try.
  expect(waiting(app)[0]?.text).toBe('Print 500 copies.');
});

test('an agent may take a message under the hands of its writer', async ({ page, app }) => {
  await openQueue(page);
  await openEditor(page, COPIES);
  await message(page).fill('Print 500 copies.');
  // COPIES is the first in the queue, so this takes the message that is open in the editor.
  app.platform.switches.takeFirstWaiting(lea);
  await expect(page.getByText('The agent has this message already')).toBeVisible();
  await expect(page.getByText('Print 500 copies.'), 'to be copied').toBeVisible();
  await app.look('queue-taken');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
  await expect(page.getByText('This message is no longer waiting')).toBeVisible();
  await page.goBack();

  await openEditor(page, BAGS);
  // The event is built from what is waiting, with each status changed on a copy. The host's own
  // entries stay queued; only the page is told otherwise.
  const deliveries = waiting(app).map((one) => ({ ...one, status: 'cancelled' as const }));
  const event = { type: 'queue-changed' as const, snapshot: { agentId: 'lea', deliveries } };
  app.platform.switches.sendEvent({ hostId, event });
  const gone = page.getByText('This message is no longer waiting');
  await expect(gone, 'another device has deleted it').toBeVisible();
});

test('what was written for a message that is gone by then stands in the composer', async ({
  page,
  app,
}) => {
  await openQueue(page);
  await openEditor(page, COPIES);
  await message(page).fill('Print 500 copies.');
  // The draft has to be in the browser's storage before the app is left, or there may be nothing
  // to bring back.
  await page.waitForFunction(() => JSON.stringify({ ...localStorage }).includes('500 copies'));
  await page.goto(app.url);
  app.platform.switches.takeFirstWaiting(lea);
  await enterChat(page, 'Léa');
  await expect(page.getByText('Your unsaved changes are in the message field.')).toBeVisible();
  await button(page, 'OK').click();
  // The message can no longer be changed, so the words become a new one that the user may send.
  await expect(page.getByRole('textbox', { name: 'Message Léa' })).toHaveValue('Print 500 copies.');
  await expect(page.getByRole('button', { name: 'Show 2 waiting messages' })).toBeVisible();
});

test('who loads the page of waiting messages anew is led to their chat', async ({ page }) => {
  await openQueue(page);
  // The open queue does not survive this: the user lands in the chat below it and can open it
  // again from there.
  await page.reload();
  await expect(title(page, 'Léa')).toBeVisible();
  await openQueue(page);
  await expect(page.getByRole('button', { name: COPIES })).toBeVisible();
});

test('without a connection, a message stays held until the user says so', async ({ page, app }) => {
  await openQueue(page);
  await openEditor(page, COPIES);
  await message(page).fill('Print 500 copies.');
  // Cut off after the edit has begun, so the host holds the message back and cannot be told to let
  // go of it.
  app.platform.switches.takeHostOffline({ hostId });
  await expect(page.getByText('Sends when the server is online').first()).toBeVisible();
  await page.goBack();
  // Discarding is not enough here. A second question follows, because the hold on the host
  // remains.
  await button(page, 'Discard').click();
  await expect(page.getByText('The message is still held back')).toBeVisible();
  await button(page, 'Leave anyway').click();
  await expect(title(page, 'Waiting message')).toBeVisible();

  app.platform.switches.bringHostBack({ hostId });
  await button(page, 'Edit').click();
  // Leaving anyway gave up neither the hold nor the words, so the edit goes on where it stopped.
  await expect(message(page)).toHaveValue('Print 500 copies.');
  await button(page, 'Cancel editing').click();
  // The old text is back, so the words kept during the outage were never stored.
  await expect(shown(page, COPIES)).toBeVisible();
  expect(waiting(app)[0]?.editing).toBeUndefined();
});

test('an agent that needs the user comes first, and opens its chat', async ({ page }) => {
  await openQueue(page);
  await expect(page.getByText('Bruno needs you')).toBeVisible();
  await page.getByRole('button', { name: /^Bruno/ }).click();
  await expect(title(page, 'Bruno')).toBeVisible();
  // The chat is opened on the host whose queue named the agent, not by the agent's id alone.
  expect(new URL(page.url()).searchParams.get('serverId')).toBe(hostId);
  // One step leads to the chat of Léa; the queue does not open again on the way.
  await page.goBack();
  await expect(title(page, 'Léa')).toBeVisible();
});

test('whoever closes the queue from one of its pages is one step away from the chats', async ({
  page,
  app,
}) => {
  await openQueue(page);
  await openEditor(page, BAGS);
  await message(page).fill('Ohne Möwen.');
  // A tap near the upper edge, outside the sheet, closes the whole queue from its third screen.
  // Unsaved words make it ask first.
  await page.mouse.click(200, 20);
  await button(page, 'Discard').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await openQueue(page);
  await openEditor(page, BAGS);
  await message(page).fill('Ohne Möwen.');
  const path = '/v1/agents/lea/queue/edit';
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 1000, path });
  await button(page, 'Save').click();
  // Closed while the save is on its way: the sheet stays until the answer is there, and nothing is
  // asked.
  await page.mouse.click(200, 20);
  await expect(page.getByRole('dialog'), 'once it is saved').toHaveCount(0);
  expect(waiting(app).at(-1)?.text).toBe('Ohne Möwen.');
  // List, message and editor were each opened twice, yet one step back is enough. Closing has to
  // take their history entries along.
  await page.goBack();
  await expect(chats(page)).toBeVisible();
});
