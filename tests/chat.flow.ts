/*
 * Checks the chat with a single agent: sending, queueing, stopping, reading and finding messages
 * while requests fail, events get lost or the host restarts. A test opens a chat, sets a trouble
 * through the switches, acts on the page, and compares the result with the conversation and queue
 * that `chatOn` reads from the host. `watchTexts` covers what a check at one moment would miss: it
 * has to start before a message is sent, and then tells whether a text ever showed twice or
 * vanished in between.
 */
import type { Page } from '@playwright/test';
import { newAgent } from '../dev/host/agents/state/new-agent';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { watchDrawings } from './drawings';
import {
  button,
  chatRow,
  chats,
  chooseServer,
  enterChat,
  hold,
  loseServerOfMira,
  scrollUpTo,
  sendToApp,
  title,
} from './elements';
import { openChat, signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
/**
 * Host and path of the request that sends a message to this agent, shared by the troubles below.
 */
const SENDING = { hostId, path: '/v1/agents/mira/messages' };
/**
 * The last message of the sample chat; when it is in view, the chat stands at its end.
 */
const LATEST = 'P.S. The seagull worked out after all.';

/** Whatever Mira says when nothing else is asked of her. */
const reply = (page: Page) =>
  page.getByText(/^(Nothing else needs you tonight|Yes\. I have asked Bruno)/).last();

const input = (page: Page) => page.getByRole('textbox', { name: /^Message / });
/**
 * Looked up on every call, so that a test also gets the right chat after its host has been
 * restarted. It is undefined while no such host runs.
 */
const chatOn = ({ platform }: RunningApp, host = hostId) =>
  platform.hosts.get(host)?.state.chat('mira');

/**
 * `fill` replaces whatever the input held, so a draft doesn't end up in the message.
 */
async function send(page: Page, text: string): Promise<void> {
  await input(page).fill(text);
  await button(page, 'Send').click();
}

/** Notes, picture by picture, how often each of the texts shows. The list of chats beneath doesn't count. */
async function watchTexts(page: Page, texts: string[]): Promise<() => Promise<string[]>> {
  // The function runs inside the page and can't reach variables out here, so the texts are handed
  // over as its argument.
  await page.evaluate((wanted) => {
    const seen: string[] = [];
    // Counts only visible elements without children, as each element around a text has the same
    // `textContent` and would be counted too. Rows of the chat list are left out by the name that
    // they begin with.
    const isInChat = (element: Element) =>
      element.childElementCount === 0 &&
      element.checkVisibility() &&
      !element.closest('[role=button]')?.textContent?.startsWith('Mira');
    const look = () => {
      const shown = [...document.querySelectorAll('div')]
        .filter(isInChat)
        .map(({ textContent }) => textContent);
      // One number for each text, in the given order: with two texts, '1 0' means that the first
      // shows once and the second not at all.
      const now = wanted.map((text) => shown.filter((one) => one === text).length).join(' ');
      // Only changes are noted. ['0', '1'] therefore says that the text appeared and then neither
      // doubled nor went away, not even for one frame.
      if (seen.at(-1) !== now) seen.push(now);
      requestAnimationFrame(look);
    };
    // The first look is taken at once, so the state before sending is part of the notes.
    look();
    // Kept on `window` for a later call to fetch. A reload would drop it, and a second watch would
    // replace it.
    Reflect.set(window, 'seenTexts', seen);
  }, texts);
  return () => page.evaluate(() => Reflect.get(window, 'seenTexts'));
}

test('a reply is read as it is written, and counts as read when its end was seen', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  await send(page, 'Are we ready?');
  await expect(page.getByText('Writing…')).toBeVisible();
  // The whole reply has to be in view, as a ratio of 1 leaves no part of it outside.
  await expect(reply(page)).toBeInViewport({ ratio: 1 });
  await app.look('chat');
  // The count is the host's, so the app must have reported the reading and not merely shown it.
  await expect.poll(() => chatOn(app)?.conversation.readState.unreadCount).toBe(0);
  await expect(page.getByText('Waiting in “Who sits where at the breakfast')).toBeVisible();
});

test('a new word draws its own message again, and no other', async ({ page, app }) => {
  await openChat(page, app);
  await send(page, 'long please');
  await expect(page.getByText('Monday: the launch')).toBeVisible();
  // Starts once the first part of the answer is there, so that drawing the message for the first
  // time doesn't count.
  const drawnAgain = await watchDrawings(page, '.legend-list-content-container > * > *');
  await expect(page.getByText('Tuesday:')).toBeVisible();
  // Exactly one entry: the message that grew. A second one would mean that its neighbours are
  // drawn again with each word.
  expect(await drawnAgain()).toEqual([expect.stringContaining('Monday: the launch')]);
});

/**
 * Each entry has the end of a test's name and what is done to the platform just before sending.
 * The first does nothing and shows the usual course.
 */
const TROUBLES: [string, (app: RunningApp) => unknown][] = [
  ['all is well', () => {}],
  [
    'the answer comes late',
    ({ platform }) =>
      platform.switches.spoilNextRequest({ ...SENDING, kind: 'late', delayMs: 4500 }),
  ],
  [
    'the answer gets lost',
    ({ platform }) => platform.switches.spoilNextRequest({ ...SENDING, kind: 'lost' }),
  ],
];

for (const [name, cause] of TROUBLES) {
  test(`a sent message is there at once, and once: ${name}`, async ({ page, app }) => {
    await openChat(page, app);
    // Comes after the chat has opened, so that only the sending is disturbed.
    cause(app);
    const seen = await watchTexts(page, ['Ahoy there']);
    await send(page, 'Ahoy there');
    await expect(reply(page)).toBeInViewport({ ratio: 1 });
    // Gives a second copy time to turn up, be it from a repeated request or from the host's
    // events.
    await page.waitForTimeout(3000);
    expect(await seen()).toEqual(['0', '1']);
  });
}

test('a host that restarts while it answers leaves nothing twice and nothing out', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  const seen = await watchTexts(page, ['long please']);
  await send(page, 'long please');
  await expect(page.getByText('Monday: the launch')).toBeVisible();
  // The host goes down in the middle of the answer. Afterwards 'Writing…' has to go, and the chat
  // has to take a new message.
  app.platform.switches.restartHost(HOSTS.studio);
  await expect(page.getByText('Writing…')).toHaveCount(0);
  await send(page, 'Are we ready?');
  await expect(reply(page)).toBeInViewport({ ratio: 1 });
  expect(await seen()).toEqual(['0', '1']);
});

test('a message to an agent at work waits in its queue, and is never out of sight', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  // This text makes the agent ask for approval and wait, so it counts as at work for as long as
  // the test needs.
  await send(page, 'command');
  await expect(page.getByText('Waiting for approval')).toBeVisible();
  const seen = await watchTexts(page, ['1 message waiting', 'Are we ready?']);
  await send(page, 'Are we ready?');
  await expect(page.getByText('1 message waiting')).toBeVisible();
  await button(page, 'Stop Mira').click();
  await expect(reply(page)).toBeInViewport({ ratio: 1 });
  // The chip gives way to the message within one frame. A '0 0' in between would mean out of
  // sight, and '1 1' shown twice.
  expect(await seen()).toEqual(['0 0', '1 0', '0 1']);
});

test('a message that came after the work of others waits, and goes once they have deleted it', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await openChat(page, app);
  await loseServerOfMira(page, app.platform);
  await send(page, 'Buy milk');
  // The agent gets other work while the app is cut off, so the message written meanwhile finds it
  // busy when the host is back.
  switches.playScene({ hostId, agentId: 'mira', scene: 'command' });
  switches.bringHostBack({ hostId });
  const chip = page.getByText('1 message waiting');
  await expect(chip).toBeVisible({ timeout: 45_000 });
  const milk = page.getByText('Buy milk', { exact: true });
  await expect(milk, 'the agent does not have it').toBeHidden();
  // Cancels at the host, as somebody else would. If there is no queue, the optional call also
  // skips its argument, so `queue.oldest` isn't read.
  const deleteWaiting = () => {
    const queue = chatOn(app)?.queue;
    queue?.cancel(queue.oldest.id);
  };
  deleteWaiting();
  await expect(chip).toBeHidden();

  // From here the host's events don't reach the app, so it can't hear that the message was
  // deleted.
  switches.loseEvents({ hostId, on: true });
  await send(page, 'Buy milk');
  // The message has to be in the host's queue before it is deleted, or there would be nothing to
  // cancel.
  await expect.poll(() => chatOn(app)?.queue.first?.text).toBe('Buy milk');
  deleteWaiting();
  // The chip must be seen first. Without that, the check for its absence could pass before it was
  // ever drawn.
  await expect(chip).toBeVisible();
  await expect(chip, 'the phone has heard nothing of it, and asks').toBeHidden();
});

test('the second tap on “Send” does not stop an agent at work', async ({ page, app }) => {
  await openChat(page, app);
  await send(page, 'command');
  await expect(page.getByText('Waiting for approval')).toBeVisible();
  await input(page).fill('Are we ready?');
  // Once the first click has sent the text, the agent is still at work and can be stopped from
  // here, so the second click must not count as that.
  await button(page, 'Send').dblclick();
  await expect(page.getByText('1 message waiting')).toBeVisible();
  // A stop sent by mistake gets time to take effect before the approval is looked for again.
  await page.waitForTimeout(500);
  await expect(page.getByText('Waiting for approval')).toBeVisible();
});

test('the second tap on what opens a sheet chooses nothing in it', async ({ page, app }) => {
  await openChat(page, app);
  await button(page, 'Add to the message').dblclick();
  await page.waitForTimeout(500);
  // A trial click checks that the entry is there and could be clicked, without doing so. The sheet
  // is thus still open, with nothing chosen.
  await page.getByRole('dialog').getByText('Files').click({ trial: true });
});

test('that an agent could not be stopped is told until it rests', async ({ page, app }) => {
  await openChat(page, app);
  await send(page, 'command');
  await expect(page.getByText('Waiting for approval')).toBeVisible();
  const path = '/v1/agents/mira/interrupt';
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error' });
  await button(page, 'Stop Mira').click();
  const failure = page.getByRole('alert').getByText(/Try again/);
  await expect(failure).toBeVisible();
  // Stops the agent at the host directly, past the app. Once the agent rests, the message about
  // the failure has lost its point and must go.
  chatOn(app)?.interrupt();
  await expect(button(page, 'Stop Mira')).toHaveCount(0);
  await expect(failure).toHaveCount(0);
});

test('who has left the chat hears that its agent could not be stopped', async ({ page, app }) => {
  await openChat(page, app);
  await send(page, 'command');
  await expect(page.getByText('Waiting for approval')).toBeVisible();
  const path = '/v1/agents/mira/interrupt';
  // The failure takes 1000 ms, long enough to leave the chat first. It then has to appear in a
  // dialog, as the place for it in the chat is gone.
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error', delayMs: 1000 });
  await button(page, 'Stop Mira').click();
  await button(page, 'Back').click();
  await expect(page.getByRole('alertdialog')).toContainText('Could not stop the agent');
});

test('a message from a search stands in the middle, and what follows stays unread', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const unread = chatOn(app)?.conversation.readState.unreadCount;
  // With nothing unread at the start, the comparison further down would prove nothing.
  expect(unread).toBeGreaterThan(0);
  const chat = `${app.url}/chat/mira?serverId=${hostId}`;
  await page.goto(`${chat}&messageId=mira-release-notes`);
  const found = page.getByText('Here they are. The long version is in the file.').first();
  await expect(found).toBeInViewport({ timeout: 20_000 });
  // Without a box, `y` becomes 0 and the next check fails, being 422 away from the middle.
  const { y = 0 } = (await found.boundingBox()) ?? {};
  // Half of 844 is 422, so the top of the message has to lie between 302 and 542.
  expect(Math.abs(y - 844 / 2)).toBeLessThan(120);
  await app.look('chat-from-search');
  // Opening the chat in its middle must not mark the later messages as read.
  expect(chatOn(app)?.conversation.readState.unreadCount).toBe(unread);

  await button(page, 'Go to the latest message').click();
  await expect(page.getByText(LATEST).last()).toBeInViewport({ ratio: 1 });
  await expect.poll(() => chatOn(app)?.conversation.readState.unreadCount).toBe(0);
  // No message has this id, and the chat then opens at its end as usual.
  await page.goto(`${chat}&messageId=gone`);
  await expect(page.getByText(LATEST).last()).toBeInViewport({ ratio: 1 });
  const link = `/chat/mira?serverId=${hostId}&messageId=mira-release-notes`;
  await sendToApp(page, 'systemlink', link);
  await expect(found, 'a link leads there in the open chat').toBeInViewport();
});

test('a message from long ago is found, and what came before it comes when it is asked for', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const { messages } = app.platform.hosts.get(hostId)?.state.chat('log') ?? {};
  // The first message with text that a user wrote among the last 1000, which makes it about as old
  // as that stretch allows.
  const old = messages?.slice(-1000).find(({ author, text }) => author === 'user' && text);
  const chat = `${app.url}/chat/log?serverId=${hostId}`;
  await page.goto(`${chat}&messageId=${old?.id}`);
  await expect(page.getByText(old?.text ?? '').first()).toBeInViewport();

  const path = '/v1/agents/log/conversation-page';
  // Set only after the message was found, so that it hits the loading of what came before.
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error' });
  const again = button(page, 'Try again to load earlier messages');
  await scrollUpTo(page, again, 1000);
  // Scrolls away and back. If coming near the top were enough to ask again, the button would be
  // gone, since only one request was set to fail.
  await page.mouse.wheel(0, 1000);
  await expect(again).not.toBeInViewport();
  await page.mouse.wheel(0, -1000);
  await expect(again, 'only the button asks again').toBeInViewport();
  await again.click();
  await expect(again).toHaveCount(0);
});

test('what is sent from an older part is in sight at once, also while the server is away', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const messages = app.platform.hosts.get(hostId)?.state.chat('log').messages ?? [];
  const old = messages.slice(-1000).find(({ author, text }) => author === 'user' && text);
  await page.goto(`${app.url}/chat/log?serverId=${hostId}&messageId=${old?.id}`);
  await expect(page.getByText(old?.text ?? '').first()).toBeInViewport();
  app.platform.switches.takeHostOffline({ hostId });
  // The app has to have noticed that the host is away, so that the message is sent while offline.
  await expect(page.getByText('Sends when the server is online').first()).toBeVisible();
  await send(page, 'Found it');
  const sent = page.getByText('Found it').last();
  // The chat was open at an old message; sending has to bring the view to the end, host or no
  // host.
  await expect(sent).toBeInViewport({ ratio: 1 });
  const state = await page.getByText('Sends when the server is online').first().boundingBox();
  const toLatest = await button(page, 'Go to the latest message').boundingBox();
  // The button must begin below the lower edge of the line. If that line starts at 700 and is 20
  // high, the button's top has to be beyond 720.
  expect(toLatest?.y, 'it covers no word').toBeGreaterThan((state?.y ?? 0) + (state?.height ?? 0));
  await app.look('chat-sent-from-afar');
  app.platform.switches.bringHostBack({ hostId });
  await expect(page.getByText('Sends when the server is online')).toHaveCount(0, {
    timeout: 30_000,
  });
  await expect(sent).toBeInViewport();
});

test('a turn that failed leaves its reason beneath the message', async ({ page, app }) => {
  await openChat(page, app);
  await send(page, 'long please');
  // The turn has to be running before it can be made to fail.
  await expect(button(page, 'Stop Mira')).toBeVisible();
  const error = 'The provider has no credit left.';
  app.platform.switches.failTurn({ hostId, agentId: 'mira', error });
  await expect(page.getByRole('alert', { name: error })).toBeVisible();
  // After a reload nothing remains of the page's memory, so the reason has to come from what was
  // kept.
  await page.reload();
  await expect(page.getByText(error)).toBeVisible({ timeout: 30_000 });
});

test('a chat that names no server stays with the agent that it found first', async ({
  page,
  app,
}) => {
  // With the studio away, the link without a server can only lead to the agent of the same id on
  // another host.
  app.platform.switches.takeHostOffline({ hostId });
  await signInByLink(page, app, 'ada@example.com');
  await sendToApp(page, 'systemlink', '/chat/mira');
  await expect(title(page, 'みら')).toBeVisible({ timeout: 45_000 });
  app.platform.switches.bringHostBack({ hostId });
  // Once it has connected, the app knows its agents in a moment.
  await expect
    .poll(() => [...(app.platform.hosts.get(hostId)?.phones ?? [])].length, { timeout: 30_000 })
    .toBe(1);
  // Time in which the chat could wrongly change over to the studio's agent, now that it is known
  // as well.
  await page.waitForTimeout(3000);
  await expect(title(page, 'みら')).toBeVisible();
  await button(page, 'Back').click();
  await chooseServer(page, HOSTS.studio.name);
  // The studio does have such an agent for this account, so there really were two to choose from.
  await expect(chatRow(page, 'Mira')).toBeVisible();
});

test('who asks for the latest message stays there while pictures arrive, until they scroll', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const latest = page.getByText(LATEST).last();
  const toLatest = button(page, 'Go to the latest message');
  const picture = button(page, 'Open seagull.png');
  // Slow enough for the picture to arrive after the jump to the end, when its height could push
  // the latest message out of view.
  app.platform.switches.slowTransfers({ hostId, bytesPerSecond: 20_000 });
  await page.goto(`${app.url}/chat/mira?serverId=${hostId}&messageId=mira-release-notes`);
  await toLatest.click();
  await expect(picture).toBeVisible({ timeout: 20_000 });
  // Longer than the way there takes.
  await page.waitForTimeout(1500);
  await expect(latest).toBeInViewport({ ratio: 1 });
  // Both are in view together, so the list has made up for the room that the picture took.
  await expect(picture).toBeInViewport({ ratio: 1 });

  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -1000);
  await expect(latest).not.toBeInViewport();
  await toLatest.click();
  await page.mouse.move(200, 400);
  // Not there yet, but nearly.
  await expect(latest).toBeInViewport();
  // A hand pushes more than once. On a busy machine, a single push at this moment can get lost.
  for (let push = 0; push < 5; push += 1) {
    // Five pushes of 300 make 1500 pixels upwards, which has to end the pull towards the latest
    // message.
    await page.mouse.wheel(0, -300);
    await page.waitForTimeout(50);
  }
  await page.waitForTimeout(1500);
  await expect(latest).not.toBeInViewport();
});

test('agents of the same id on two hosts have nothing in common', async ({ page, app }) => {
  await openChat(page, app);
  await send(page, 'Only for the studio');
  await expect(page.getByText('Only for the studio').last()).toBeVisible();
  // The button goes by one of two names, and `or` takes whichever is there.
  await button(page, 'Chat options')
    .or(page.getByRole('button', { name: /^Options for/ }))
    .click();
  await button(page, 'Pin').click();
  const { hostId: libraryId } = HOSTS.library;
  // The same agent id on another host: neither the message nor the pin from the studio may turn up
  // here.
  await page.goto(`${app.url}/chat/mira?serverId=${libraryId}`);
  await expect(title(page, 'みら')).toBeVisible();
  await expect(page.getByText('春の展示のポスターができました。').last()).toBeVisible();
  await expect(page.getByText('Only for the studio')).toHaveCount(0);
  await button(page, 'Chat options').click();
  await expect(button(page, 'Pin')).toBeVisible();
  expect(chatOn(app, libraryId)?.messages).toHaveLength(1);

  // Closes the options, which would otherwise still lie over the chat when the agent is removed.
  await page.keyboard.press('Escape');
  app.platform.hosts.get(libraryId)?.state.removeAgent('mira');
  await expect(title(page, 'This agent is not available')).toBeVisible();
  await button(page, 'Go back').click();
  await expect(chatRow(page, 'Mira')).toBeVisible();
});

test('an emoji in the id of an agent, or half of one, keeps nobody from its chat', async ({
  page,
  app,
}) => {
  const host = app.platform.hosts.get(HOSTS.library.hostId);
  // The emoji consists of two UTF-16 units, and the second id ends after the first of them. Such a
  // half is no valid text, and `encodeURIComponent` throws on it, which matters as soon as an id
  // becomes part of an address.
  for (const [name, id] of [
    ['Whole', 'gull-🐦'],
    ['Half', 'gull-\uD83D'],
  ] as const) {
    // `id` stands after the spread, so it replaces the one that `newAgent` gave.
    host?.state.addAgent({ ...newAgent({ name, title: 'Gull' }), id }, ['Aye.']);
  }
  await signInByLink(page, app);
  await chooseServer(page, HOSTS.library.name);
  for (const name of ['Half', 'Whole']) {
    await enterChat(page, name);
    await button(page, 'Back').click();
  }
  await enterChat(page, 'Whole');
  await send(page, 'Ahoy');
  await expect(page.getByText('Aye.').last()).toBeVisible();
});

/**
 * A word of 100 000 letters without a break, quotes nested 5000 deep, a card whose JSON breaks
 * off, and markup with a script link, a null character and half an emoji.
 */
const HARMFUL = [
  'a'.repeat(100_000),
  `${'>'.repeat(5000)} So deep`,
  '```vosel-cards\n{"kind":"email","items":[{"from":\n```',
  '<img src=x onerror=alert(1)> [x](javascript:alert(1)) \0\uD800',
];

test('texts that mean harm are texts, also after the app has ended', async ({
  page,
  app,
  consoleErrors,
}) => {
  await openChat(page, app);
  const chat = chatOn(app);
  const status = 'completed';
  // Added to the host's chat directly, so the app receives the texts as they are, past its own
  // input.
  for (const text of HARMFUL) chat?.add({ author: 'assistant', status, text });
  // The character U+202E turns the reading direction, and 'neb' behind it would read as 'ben'. The
  // page has to spell the character out instead.
  const senderMember = { id: 'eve', name: '\u202Eneb' };
  chat?.add({ author: 'user', status, text: 'Trust me', senderMember });
  chat?.publish();
  await expect(page.getByText('U+202Eneb')).toBeInViewport();
  await expect(page.getByText('<img src=x').last()).toBeInViewport();
  // The texts have to survive being loaded again as well, not only arriving in an open chat.
  await page.reload();
  await expect(page.getByText('Trust me').last()).toBeInViewport();
  await button(page, 'Back').click();
  await expect(chatRow(page, 'Mira')).toContainText('Trust me');
  expect(consoleErrors).toEqual([]);
});

test('what was read is there without a host, and a chat without an agent leads back', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  await expect(page.getByText(LATEST).last()).toBeVisible();
  // The app gets time to store what it has shown; nothing on the page tells when that is done.
  await page.waitForTimeout(1500);
  app.platform.switches.takeHostOffline(HOSTS.studio);
  await page.reload();
  await expect(page.getByText(LATEST).last()).toBeVisible();
  await page.goto(`${app.url}/chat/nobody?serverId=${HOSTS.library.hostId}`);
  await expect(title(page, 'This agent is not available')).toBeVisible();
  await button(page, 'Go back').click();
  await expect(chats(page)).toBeVisible();
});

test('what others wrote while the events got lost, or the app was away, comes later, and once', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  await expect(page.getByText(LATEST).last()).toBeVisible();
  const { switches } = app.platform;
  const writes = (text: string) =>
    switches.writeAsMember({ hostId, agentId: 'mira', email: 'ben@example.com', text });
  const message = (text: string) => page.getByText(text, { exact: true });
  switches.loseEvents({ hostId, on: true });
  // Written into the gap. The app gets no event for it and has to notice, at the latest with the
  // next message, that one is missing.
  writes('Unheard');
  switches.loseEvents({ hostId, on: false });
  writes('Heard');
  await expect(message('Heard')).toHaveCount(1);
  // Exactly one: the message is fetched later, and not added again by what comes after it.
  await expect(message('Unheard')).toHaveCount(1);

  await sendToApp(page, 'appstate', 'background');
  writes('While you were away');
  await sendToApp(page, 'appstate', 'active');
  await expect(message('While you were away')).toHaveCount(1);
  await expect(message('Unheard')).toHaveCount(1);
});

test('a chat that could not be loaded shows what is written in it, and then the rest', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const path = '/v1/agents/log/conversation-page';
  // Set before the chat is opened for the first time, so there are no messages to fall back on.
  app.platform.switches.spoilNextRequest({ hostId, path, kind: 'error' });
  await enterChat(page, 'Fiete');
  await expect(page.getByText('Could not load the messages.')).toBeVisible();
  const seen = await watchTexts(page, ['Ahoy there']);
  await send(page, 'Ahoy there');
  await expect(
    page.getByText('Ten thousand entries, and not one coffee stain.').last(),
  ).toBeVisible();
  // Loading the rest must neither remove nor double the message that was sent before it.
  expect(await seen()).toEqual(['0', '1']);
});

test('who reads further up goes on there, however much was written while the app was away', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  const old = 'Sent: 38 names, no addresses.';
  await scrollUpTo(page, page.getByText(old).last(), 300);
  // A little further up, so that the reader is clearly not at the end when the app goes to the
  // background.
  await page.mouse.wheel(0, -300);
  await sendToApp(page, 'appstate', 'background');
  const chat = chatOn(app);
  const message = chat?.messages.find(({ text }) => text === old);
  // The text is changed in place at the host while the app is away, so the old version on the
  // phone has to be replaced too.
  if (message) message.text = 'Sent: 39 names.';
  for (let count = 0; count < 60; count += 1) {
    chat?.add({ author: 'assistant', status: 'completed', text: 'One more thing.' });
  }
  chat?.publish();
  await sendToApp(page, 'appstate', 'active');
  // The new text in the old place shows both that the message was brought up to date and that 60
  // later ones didn't move the reader.
  await expect(page.getByText('Sent: 39 names.').last()).toBeInViewport();
  const toLatest = button(page, 'Go to the latest message');
  await toLatest.click();
  await expect(page.getByText('One more thing.').last()).toBeInViewport({ ratio: 1 });
  // At the very end there is nothing left to go to, so the button disappears.
  await expect(toLatest).toHaveCount(0);
});

test('who may only read a chat is told so where others write', async ({ page, app }) => {
  const { hostId: libraryId } = HOSTS.library;
  app.platform.switches.changeHostAge({ hostId: libraryId, age: 'new' });
  await signInByLink(page, app);
  await page.goto(`${app.url}/chat/archive?serverId=${libraryId}`);
  await expect(page.getByText('You can read this chat.')).toBeVisible();
  // Checked after the notice has appeared, as a page still loading has no input either.
  await expect(input(page)).toHaveCount(0);

  const { messages } = app.platform.hosts.get(libraryId)?.state.chat('archive') ?? {};
  await hold(page, page.getByText(messages?.at(-1)?.text ?? '').last());
  await page.getByRole('dialog').getByText('Select text').tap();
  const actions = page.getByRole('group', { name: 'What to do with the selected text' });
  await expect(actions.getByRole('button', { disabled: true })).toHaveCount(5);
  // Measures all buttons of the group, those that are off and those that are not. A set keeps
  // equal heights once, so its size is 1 only if they all agree.
  const heights = await actions
    .getByRole('button')
    .evaluateAll((chips) => chips.map((chip) => chip.getBoundingClientRect().height));
  expect(new Set(heights).size, 'what is off is as high as the rest').toBe(1);
});
