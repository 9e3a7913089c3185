/*
 * Follows messages, approvals, questions and drafts through a channel, with the host slowed down,
 * cut off or answered from another device. Most tests enter through `openChannel`, act on the page
 * and use the switches to make the host or another person act meanwhile. What the page shows is
 * then held against the host's own channels, tasks and unread counts. The order matters: a switch
 * that spoils a request is set before the step that sends it.
 */
import type { Page } from '@playwright/test';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { AccessLevels } from '../dev/host/agents/state/access-levels';
import { Channels } from '../dev/host/channels/state/channels';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, hold, scrollUpTo, sendToApp } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

/**
 * The name goes on with whom the message is for, so only its beginning is matched.
 */
const input = (page: Page) => page.getByRole('textbox', { name: /^Message / });
const approvals = (page: Page) => page.getByRole('group', { name: 'Request for your approval' });
/** The list of chats beneath shows the latest message too. */
const inChannel = (page: Page, text: string) =>
  page.getByText(text).and(page.locator(':not([aria-label^="Open the channel"] *)'));
const channelsOn = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host does not run.');
  return host.state.of(Channels);
};

/**
 * Asks the host, not the page: the main account's address gives its member id, and the summaries
 * made for that member hold the count. It is undefined if the channel isn't among them.
 */
function unreadCount(app: RunningApp, channelId: string): number | undefined {
  const people = app.platform.hosts.get(hostId)?.state.people ?? [];
  const me = people.find(({ email }) => email === MAIN_EMAIL)?.id ?? '';
  return channelsOn(app)
    .summaries(me)
    .find(({ id }) => id === channelId)?.unreadCount;
}

/**
 * Waits for the input alone. The messages may still be loading when this returns, which the test
 * with the delayed read relies on.
 */
async function openChannel(page: Page, app: RunningApp, channelId: string): Promise<void> {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/channel/${channelId}?serverId=${hostId}`);
  await expect(input(page)).toBeVisible();
}

test('a message goes to the member that it begins with, stands there once, and is read', async ({
  page,
  app,
}) => {
  await openChannel(page, app, 'launch');
  // Holding the answer back for 2500 ms leaves a while in which the app's own copy and the host's
  // could stand side by side.
  app.platform.switches.spoilNextRequest({
    hostId,
    path: CHANNEL_ROUTES.command,
    kind: 'late',
    delayMs: 2500,
  });
  // Typed key by key, as a person would, so that the suggestions open on the unfinished name.
  await input(page).pressSequentially('@Bru');
  await button(page, 'Mention Bruno').click();
  // Goes to whatever has the focus, so choosing a name has to leave the cursor in the input,
  // behind the mention and its space.
  await page.keyboard.type('is the build ready?');
  await button(page, 'Send').click();
  const mine = inChannel(page, '@Bruno is the build ready?');
  await expect(mine).toBeInViewport();
  await expect(page.getByText('Assigned to').last()).toBeInViewport();
  // The host has it, and has not answered yet.
  expect(await mine.count()).toBe(1);
  await app.look('channel-sent');
  // The list is kept, and the task of the second message is looked for in it further down.
  const { tasks } = channelsOn(app).room('launch');
  expect(tasks.at(-1)?.ownerAgentId).toBe('bruno');
  // Polled, because the host learns a moment later that the message was seen.
  await expect.poll(() => unreadCount(app, 'launch')).toBe(0);

  // With a keyboard, the approval that waits below fills the screen.
  await page.setViewportSize({ width: 390, height: 500 });
  await input(page).fill('And the menu?');
  await button(page, 'Send').click();
  const answered = () => tasks.find((task) => task.instruction === 'And the menu?')?.state;
  await expect.poll(answered).toBe('completed');
  await expect(inChannel(page, 'And the menu?')).toBeInViewport();
});

test('what is written before the channel has loaded stands there at once', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  const mine = inChannel(page, 'Last round: is anything missing for tomorrow?');
  const { read: path, command } = CHANNEL_ROUTES;
  // The history is held for 4000 ms and the command for 9000 ms. A message that shows within 2000
  // ms can therefore only be the app's own copy.
  switches.spoilNextRequest({ hostId, path, kind: 'late', delayMs: 4000 });
  switches.spoilNextRequest({ hostId, path: command, kind: 'error', delayMs: 9000 });
  await openChannel(page, app, 'launch');
  await input(page).fill('Last round: is anything missing for tomorrow?');
  await button(page, 'Send').click();
  await expect(mine).toBeInViewport({ timeout: 2000 });
  await app.look('channel-loading');
  // This line belongs to the history, so the delayed read has arrived once it shows.
  await expect(page.getByText('Screens are final.')).toBeVisible();
  // One is from the history and one was sent just now. Equal texts must not be taken for the same
  // message.
  await expect(mine, 'the user has said the same before').toHaveCount(2, { timeout: 1000 });
});

test('who waits is answered here, while another device does the same', async ({ page, app }) => {
  await openChannel(page, app, 'festival');
  const { switches } = app.platform;
  await expect(approvals(page).last()).toContainText('tides.example');
  await app.look('channel-end');
  // Settles the request as another device would, and the card has to go without a tap here.
  switches.settleApproval({ hostId, requestId: 'approval-festival-tides', decision: 'accept' });
  await expect(page.getByText('tides.example')).toHaveCount(0);
  // `last` is worked out afresh on each use: with the first request gone, it means the next one,
  // and after the denial the one about files.
  await approvals(page).last().getByRole('button', { name: 'Deny' }).click();
  await expect(approvals(page).last()).toContainText('Change files?');
  const signIn = page.getByRole('group', { name: 'Your turn in the browser' });
  await expect(signIn).toContainText('Asked by 千夏');
  await signIn.getByRole('button', { name: 'Done' }).click();
  await expect(signIn).toBeHidden();

  const ferry = page.getByText('How many seats shall I hold on the 8:10 ferry?');
  await scrollUpTo(page, ferry, 300);
  await button(page, 'Answer').first().click();
  await page.getByText('Answer in your own words').click();
  const answer = page.getByRole('textbox', { name: /^Message / });
  // One character more than 20 000, which the app refuses.
  const tooMuch = '4'.repeat(20_001);
  await answer.fill(tooMuch);
  await button(page, 'Send').click();
  const refusal = page.getByRole('alertdialog', { name: 'This is too long. Shorten it.' });
  await refusal.getByRole('button', { name: 'OK' }).click();
  await expect(refusal).toBeHidden();
  // The refusal must not cost the user what they have typed.
  await expect(answer).toHaveValue(tooMuch);
  await answer.fill('Four, and a dog');
  await button(page, 'Send').click();
  // The shorter answer was accepted, and the card has moved on to the second of three questions.
  await expect(page.getByText('2 of 3')).toBeVisible();
  await app.look('channel-question');
  switches.settleQuestion({ hostId, requestId: 'question-festival-three' });
  // It is also said to who can't see it.
  await expect(ferry.first().locator('..')).toContainText('Cancelled');
});

test('an older question leaves alone what is being answered', async ({ page, app }) => {
  const { switches } = app.platform;
  const where = { hostId, channelId: 'words' };
  // The 60 messages are added before the new questions are asked, so that the older question ends
  // up far above them.
  switches.fillChannel({ ...where, count: 60 });
  const asking = { ...where, agentId: 'yulia', email: 'ben@example.com' };
  switches.writeInChannel({ ...asking, text: 'questions, please' });
  await openChannel(page, app, 'words');
  // Skipping the first question puts the card at '2 of 3', a state that would be lost if the older
  // question took its place.
  await page.getByText('Skip').click();
  await expect(page.getByText('2 of 3')).toBeVisible();
  // Brings the older question on screen, which is when it could push aside the one being answered.
  await scrollUpTo(page, page.getByText('ボタンの文字はどちらにしますか？'), 1500);
  await button(page, 'Go to the latest message').click();
  await expect(page.getByText('2 of 3')).toBeInViewport();
});

test('a page gets its password in the channel, and a draft stays', async ({ page, app }) => {
  await openChannel(page, app, 'launch');
  const asking = { hostId, channelId: 'launch', agentId: 'mira', email: 'ben@example.com' };
  // Typed but not sent, so that there is a draft to lose when the password is asked for.
  await input(page).fill('I know the');
  app.platform.switches.writeInChannel({ ...asking, text: 'password, please' });
  const card = page.getByRole('group', { name: 'Password' });
  await expect(card).toContainText('Asked by Mira');
  await app.look('channel-password');
  await page.getByRole('textbox', { name: 'Password' }).fill('ahoy');
  // Enter has to send the password only; the draft is still in the input afterwards.
  await page.keyboard.press('Enter');
  await expect(input(page)).toHaveValue('I know the');
  await expect(inChannel(page, 'Thanks, I take over again.')).toBeVisible();
});

test('who reads stays where they are, and has read only what they saw', async ({ page, app }) => {
  await openChannel(page, app, 'launch');
  const { switches } = app.platform;
  switches.fillChannel({ hostId, channelId: 'launch', count: 60 });
  // Starting from zero, any later count comes from the message that is written below.
  await expect.poll(() => unreadCount(app, 'launch')).toBe(0);
  // The wheel scrolls what lies under the pointer, so the pointer is moved over the messages
  // first.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -1500);
  await expect(button(page, 'Go to the latest message')).toBeVisible();
  // Lets the scrolling come to rest, or the place measured next would change by itself.
  await page.waitForTimeout(500);
  // Holds on to one element of the page. Its top edge is measured again later, and equal numbers
  // mean that nothing moved for the reader.
  const read = await page.evaluateHandle(() => document.elementFromPoint(100, 400));
  const place = () => read.evaluate((element) => element?.getBoundingClientRect().top);
  const before = await place();

  const where = { hostId, channelId: 'launch', agentId: 'bruno', email: 'ben@example.com' };
  switches.writeInChannel({ ...where, text: 'Who has the key?' });
  // Nothing visible marks that the view stayed put, so the message simply gets time to arrive.
  await page.waitForTimeout(2000);
  expect(await place()).toBe(before);
  expect(unreadCount(app, 'launch')).toBeGreaterThan(0);
  switches.takeHostOffline({ hostId });
  // The notice takes up room of its own, and even that must not shift what is being read.
  await expect(page.getByText('Sends when the server is online')).toBeVisible();
  expect(await place()).toBe(before);
  switches.bringHostBack({ hostId });

  await button(page, 'Go to the latest message').click();
  await expect(inChannel(page, 'Who has the key?')).toBeVisible();
  await expect.poll(() => unreadCount(app, 'launch')).toBe(0);
});

test('a message waits for its server, and a channel may be gone by then', async ({ page, app }) => {
  await openChannel(page, app, 'launch');
  const { switches } = app.platform;
  switches.takeHostOffline({ hostId });
  // The app has to know that the server is away before the message is sent, or it would try at
  // once.
  await expect(page.getByText('Sends when the server is online')).toBeVisible();
  await input(page).fill('Later, then');
  await button(page, 'Send').click();
  await expect(page.getByText('Waiting to be sent')).toBeVisible();
  await app.look('channel-offline');
  await input(page).fill('Or never');
  await button(page, 'Send').click();
  // Only the second message is deleted; the first goes on waiting and has to arrive once.
  await hold(page, inChannel(page, 'Or never'));
  await page.getByRole('dialog').getByText('Delete').click();
  await expect(inChannel(page, 'Or never')).toHaveCount(0);
  switches.bringHostBack({ hostId });
  await expect(page.getByText('Waiting to be sent')).toBeHidden();
  await expect(inChannel(page, 'Later, then')).toHaveCount(1);

  // Deleted at the host while the channel is open, so the page has to find out by itself.
  channelsOn(app).delete('launch');
  await expect(page.getByText('This channel no longer exists.')).toBeVisible();
  await app.look('channel-gone');
});

test('a message that failed is sent again, or taken back', async ({ page, app }) => {
  await openChannel(page, app, 'library-corner');
  const { switches } = app.platform;
  // Makes the next command fail, sends the text and opens the failed message with a tap, which
  // leaves 'Delete' and 'Retry' to choose from.
  const fail = async (text: string) => {
    switches.spoilNextRequest({ hostId, kind: 'error', path: CHANNEL_ROUTES.command });
    await input(page).fill(text);
    await button(page, 'Send').click();
    await expect(inChannel(page, 'The server could not do this. Try again.').first()).toBeVisible();
    await inChannel(page, text).click();
  };
  await fail('Who reads tomorrow?');
  await button(page, 'Delete').click();
  await expect(inChannel(page, 'Who reads tomorrow?')).toHaveCount(0);
  await fail('Who reads today?');
  await app.look('channel-failed');
  await button(page, 'Retry').click();
  await expect(page.getByText('Assigned to')).toBeVisible();
  await expect(inChannel(page, 'Who reads today?')).toHaveCount(1);
  const { messages } = channelsOn(app).room('library-corner');
  // Agents write here too, so only the members' messages are compared. The deleted text must not
  // be at the host, and the retried one only once.
  const sent = messages.filter(({ author }) => author.kind === 'member');
  expect(sent.map(({ message }) => message.text)).toEqual(['Who reads today?']);
});

test('who cannot write is told why', async ({ page, app }) => {
  await signInByLink(page, app, 'chiyo@example.com');
  const notice = page.getByText('You can read this chat. Ask the server’s owner');
  await sendToApp(page, 'systemlink', `/task/task-invoices?serverId=${hostId}&agentId=otto`);
  await expect(notice).toBeVisible();
  await expect(page.getByText('Remind everyone whose invoice')).toBeVisible();
  await app.look('thread-read-only');
  // The type is taken from the second parameter of `change`, so it follows that method.
  const owner = { role: 'owner', membershipId: '' } as Parameters<AccessLevels['change']>[1];
  // Everyone may now look at this agent, but not decide for it. `as const` keeps 'view' a literal,
  // as a plain string would not fit.
  const change = { revision: 1, everyone: { priya: 'view' as const }, roles: [] };
  app.platform.hosts.get(hostId)?.state.of(AccessLevels).change(change, owner);
  await sendToApp(page, 'systemlink', `/channel/launch?serverId=${hostId}`);
  await expect(page.getByText('You can see what Priya is doing.')).toBeVisible();
  // Checked after the notice has appeared, because an empty page has no 'Allow' either.
  await expect(button(page, 'Allow')).toHaveCount(0);
  await sendToApp(page, 'systemlink', `/channel/launch?serverId=${HOSTS.library.hostId}`);
  await expect(page.getByText('Update Dovik on this server to use channels.')).toBeVisible();
});
