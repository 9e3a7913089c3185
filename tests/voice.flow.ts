/*
 * Drives the running app in a browser through spoken conversations, dictation and reading aloud,
 * and compares the screen with what the sample host received. Each test calls addMicrophone before
 * it opens the app; the function it returns speaks words to the app. Where messages are checked,
 * listenToUser is called after the chat is opened and before the first words, because it counts
 * from that moment. Failures and outages are set through the switches of the platform, and the
 * waits for a lost or restored connection get 30 or 40 seconds.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, hold, sendToApp, title } from './elements';
import { addMicrophone } from './microphone';
import { openChat, signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const REPLY = 'Nothing else needs you tonight.';

/** A text of the screen, without what a screen reader is told. */
const text = (page: Page, words: string) => page.locator('#root').getByText(words, { exact: true });
const alert = (page: Page) => page.getByRole('alertdialog');

/** What Mira was told since her chat was opened. */
function listenToUser({ platform }: RunningApp): () => string[] {
  // Reads the state of the host afresh on each call. A host or chat that isn't there gives an
  // empty list rather than an error, so an empty result alone doesn't prove that the chat was
  // found.
  const told = () =>
    platform.hosts
      .get(hostId)
      ?.state.chat('mira')
      ?.conversation.messages.filter(({ author }) => author === 'user')
      .map(({ text }) => text) ?? [];
  // The chat may already hold messages, so only their number is remembered. With three user
  // messages before and one sent later, slice(3) leaves just the new one.
  const before = told().length;
  return () => told().slice(before);
}

/** Notes what a screen reader is told from now on. */
async function listenToReader(page: Page): Promise<() => Promise<string[]>> {
  // This function runs in the page and can't see variables of the test. The list is put on window
  // so that the later evaluate finds it; loading the page anew would lose it.
  await page.evaluate(() => {
    const said: string[] = [];
    Reflect.set(window, 'saidToReader', said);
    new MutationObserver((changes) => {
      for (const { target } of changes) {
        // A characterData change has a text node as its target, which has no closest(), so its
        // parent element is asked instead.
        const element = target instanceof Element ? target : target.parentElement;
        const region = element?.closest('[aria-live=polite], [role=status], [role=alert]');
        // The whole text of the nearest live region is noted for each change, not just the part
        // that changed. Two changes in one region therefore give two entries, and a region that
        // was emptied gives none.
        if (region?.textContent) said.push(region.textContent);
      }
    }).observe(document.body, { childList: true, subtree: true, characterData: true });
  });
  // Nothing is cleared between calls, so each one returns all that was noted since the observer
  // began.
  return () => page.evaluate(() => Reflect.get(window, 'saidToReader'));
}

/** The first press leads to the voices. */
async function startTalking(page: Page): Promise<void> {
  await button(page, 'Start talking').click();
  // Without a voice the conversation does not begin: the press opens the page where one is
  // downloaded. "Remove" appears once the download is complete, and only then does the way lead
  // back to the chat.
  await expect(page.getByText('To talk with an agent, set up a voice here first.')).toBeVisible();
  await button(page, 'Download').click();
  await expect(button(page, 'Remove')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(title(page, 'Mira')).toBeVisible();
  // With a voice in place this press begins the conversation. The function doesn't wait for
  // "Listening", because a test without microphone access gets an alert here instead.
  await button(page, 'Start talking').click();
}

test('people talk with an agent, allow what it asks for, interrupt it and go', async ({
  page,
  app,
}) => {
  const say = await addMicrophone(page, app);
  await openChat(page, app);
  const told = listenToUser(app);
  await startTalking(page);
  await expect(text(page, 'Mira · Listening')).toBeVisible();
  // Begins only once "Listening" is on the screen, so that the state before the first sentence
  // doesn't get into the list.
  const toReader = await listenToReader(page);
  await say('Are we ready?');
  await expect(text(page, 'Mira · Thinking')).toBeVisible();
  await expect(text(page, 'Mira · Speaking')).toBeVisible();
  await app.look('voice-speaking');
  // The screen already says "Speaking" here, yet the list ends with "Thinking". Neither the change
  // to speaking nor the reply may be announced, or the screen reader would talk over the voice.
  expect(await toReader(), 'not what she says').toEqual(['Mira · Thinking']);
  await button(page, 'Interrupt').click();
  await expect(text(page, 'Say something')).toBeVisible();
  // Interrupting ends the speech, not the message: the whole reply must still be there to read.
  await expect(text(page, REPLY)).toBeVisible();

  await button(page, 'Mute the microphone').click();
  await expect(text(page, 'Mira · Microphone off')).toBeVisible();
  await button(page, 'Unmute the microphone').click();
  await expect(text(page, 'Mira · Listening')).toBeVisible();

  await say('command');
  // Only the start of the button's name is matched, as the rest of it depends on what is asked.
  await page.getByRole('button', { name: /^Request for your approval/ }).click();
  await button(page, 'Allow').click();
  await expect(text(page, 'Mira · Speaking')).toBeVisible();
  await expect(text(page, 'Say something'), 'once she is done').toBeVisible({ timeout: 30_000 });

  await say('long please');
  await expect(text(page, 'Mira · Speaking')).toBeVisible();
  await expect(text(page, 'Writing…'), 'she speaks before all is written').toBeVisible();
  // Ended while the reply is still being written, so the chat must offer to stop the agent:
  // leaving the conversation doesn't end her work.
  await button(page, 'End the conversation').click();
  await expect(button(page, 'Stop Mira')).toBeVisible();
  // The approval was given with a button and adds no message. Each spoken sentence arrived once,
  // including the one whose reply was interrupted.
  expect(told()).toEqual(['Are we ready?', 'command', 'long please']);
});

test('who talks may answer a question of the agent in their own words', async ({ page, app }) => {
  const say = await addMicrophone(page, app);
  await openChat(page, app);
  const told = listenToUser(app);
  await startTalking(page);
  await say('questions');
  const questions = page.getByRole('group', { name: 'Questions' });
  await questions.getByText('Answer in your own words').click();
  await expect(text(page, 'Mira · Listening'), 'without another press').toBeVisible();
  await say('Fourteen seats');
  // The spoken words were taken as the answer to the first question, which moves the group on to
  // the second of three.
  await expect(questions.getByText('2 of 3')).toBeVisible();
  expect(told(), 'no message waits behind the question').toEqual(['questions']);
});

test('what a conversation could not send stays in view, and each failure is told once', async ({
  page,
  app,
}) => {
  const say = await addMicrophone(page, app);
  await openChat(page, app);
  const told = listenToUser(app);
  await startTalking(page);
  await expect(text(page, 'Mira · Listening')).toBeVisible();
  const { switches } = app.platform;
  // Not awaited on purpose: about 300 characters are still being spoken while the dictation is
  // made to fail below. The promise is awaited further down, before the microphone is used again.
  const sentence = say(`Tell the printer ${'and everybody '.repeat(20)}`);
  // Matches the beginning only, since the sentence is on the screen before it is complete.
  const heard = page.locator('#root').getByText(/^Tell the printer and/);
  await expect(heard).toBeVisible();
  switches.failDictation({ type: 'network' });
  await expect(alert(page)).toContainText('Dictation stopped');
  await alert(page).getByRole('button', { name: 'Close' }).click();
  await expect(alert(page)).toBeHidden();
  await expect(text(page, 'Mira · Microphone off')).toBeVisible();
  // The failure turns the microphone off but must not take away the words heard so far.
  await expect(heard).toBeVisible();
  await app.look('voice-failed');
  await sentence;

  await button(page, 'Unmute the microphone').click();
  await expect(text(page, 'Mira · Listening')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(text(page, 'Mira · Not connected')).toBeVisible({ timeout: 30_000 });
  await button(page, 'End the conversation').click();
  const composer = page.getByRole('textbox', { name: 'Message Mira' });
  // The unsent words move into the message field when the conversation ends, where the user can
  // still send them. Here they are deleted, and the last check of this test shows that they never
  // reached the host.
  await expect(composer, 'what nobody has got').toHaveValue(/^Tell the printer and/);
  await composer.click();
  await composer.fill('');
  const toReader = await listenToReader(page);
  await button(page, 'Start talking').click();
  // The announcement comes some time after the press, hence the poll. The list has to hold exactly
  // one entry to match, so the same failure noted twice would not pass.
  await expect.poll(toReader).toEqual([expect.stringMatching(/^The server is not connected/)]);
  switches.bringHostBack({ hostId });
  await expect(text(page, 'Mira · Listening')).toBeVisible({ timeout: 40_000 });

  await say('Are we ready?');
  await expect(text(page, 'Mira · Thinking')).toBeVisible();
  // This time the connection breaks after the sentence was sent. Coming back must neither lose the
  // message nor send it again, which the final list of one message shows.
  switches.takeHostOffline({ hostId });
  await expect(text(page, 'Mira · Not connected')).toBeVisible({ timeout: 30_000 });
  await app.look('voice-offline');
  switches.bringHostBack({ hostId });
  await expect(text(page, 'Mira · Listening')).toBeVisible({ timeout: 40_000 });
  await sendToApp(page, 'appstate', 'background');
  await sendToApp(page, 'appstate', 'active');
  // Going to the background ends the conversation. Which button stands there afterwards depends on
  // whether the agent is still at work, so either will do.
  await expect(button(page, 'Start talking').or(button(page, 'Stop Mira'))).toBeVisible();
  expect(told()).toEqual(['Are we ready?']);
});

test('a message is dictated in a thread, piece by piece', async ({ page, app }) => {
  const say = await addMicrophone(page, app);
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/task/task-press-list?serverId=${hostId}&agentId=mira`);
  await button(page, 'Dictate').click();
  await expect(text(page, 'Listening')).toBeVisible();
  await say('Call the printer');
  await expect(text(page, 'Call the printer')).toBeVisible();
  await button(page, 'Stop dictating').click();
  await button(page, 'Dictate more').click();
  await say('before noon');
  // The second piece is joined to the first with a space, though dictation was stopped in between.
  await expect(text(page, 'Call the printer before noon')).toBeVisible();
  await app.look('dictation');
  await button(page, 'Stop dictating').click();
  await button(page, 'Send').click();
  // The text field comes back once the dictated message is sent, so the text found next is the
  // message in the thread.
  await expect(page.getByRole('textbox')).toBeVisible();
  await expect(text(page, 'Call the printer before noon')).toBeVisible();

  await button(page, 'Dictate').click();
  await say('Or rather not');
  await expect(text(page, 'Or rather not')).toBeVisible();
  await button(page, 'Stop dictating').click();
  await button(page, 'Discard what you said').click();
  await expect(page.getByRole('textbox')).toBeEmpty();
  // An empty field alone would not show that nothing was sent, so the words must be gone from the
  // whole screen.
  await expect(text(page, 'Or rather not')).toHaveCount(0);
});

test('a message is read aloud until the user stops it, or speaks', async ({ page, app }) => {
  // With false as the last argument the app gets no access to the microphone, which leads to the
  // alert below.
  await addMicrophone(page, app, false);
  await openChat(page, app);
  await startTalking(page);
  await expect(alert(page)).toContainText('The microphone is off');
  await alert(page).getByRole('button', { name: 'Cancel' }).click();
  await button(page, 'End the conversation').click();

  // Long enough to be read for a while.
  const message = 'It is a lovely app, Ada. Sleep well tonight; I will be here at 8:30.';
  await hold(page, message);
  await button(page, 'Read aloud').click();
  // Holding the same message again while it is read brings up the menu with "Stop reading aloud".
  await hold(page, message);
  await app.look('reading-aloud');
  await button(page, 'Stop reading aloud').click();
  await hold(page, message);
  await button(page, 'Read aloud').click();
  await button(page, 'Start talking').click();
  await alert(page).getByRole('button', { name: 'Cancel' }).click();
  await hold(page, message);
  // Cancelling the alert leaves the conversation open, as its "End the conversation" button showed
  // earlier. The label "Read aloud" also tells that the reading ended when the conversation began.
  await expect(button(page, 'Read aloud'), 'the app would hear itself').toBeDisabled();
});

test('where the app can’t speak, what to do with a selected text is dictated', async ({
  page,
  app,
}) => {
  // Init scripts run before the page's own code on each load, so this must be registered before
  // openChat loads the app.
  await page.addInitScript(() => localStorage.setItem('phone:lacks', 'speech'));
  const say = await addMicrophone(page, app);
  await openChat(page, app);
  const told = listenToUser(app);
  await hold(page, 'It is a lovely app, Ada.');
  await expect(button(page, 'Read aloud')).toHaveCount(0);
  await button(page, 'Select text').click();
  await button(page, 'Dictate').click();
  await say('Say it in French');
  await expect(text(page, 'Say it in French')).toBeVisible();
  await expect(button(page, 'Shorten'), 'one way at a time').toHaveCount(0);
  const { switches } = app.platform;
  // Taken offline in the middle of dictation: listening goes on, and only sending has to wait.
  switches.takeHostOffline({ hostId });
  await expect(text(page, 'Waiting for the server to come online')).toBeVisible({
    timeout: 30_000,
  });
  await expect(text(page, 'Listening'), 'who speaks is heard to the end').toBeVisible();
  await button(page, 'Stop dictating').click();
  await expect(button(page, 'Send')).toBeDisabled();
  switches.bringHostBack({ hostId });
  // A click waits until its button is enabled, so the long timeout covers the time the app needs
  // to connect again.
  await button(page, 'Send').click({ timeout: 40_000 });
  // The s flag lets the dot match line breaks, which may stand between the instruction and the
  // selected text.
  await expect.poll(told).toEqual([expect.stringMatching(/^Say it in French.*lovely app/s)]);
});
