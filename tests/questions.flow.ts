/*
 * These tests let an agent on a sample host put questions to the user, and check the outcome at
 * both ends: on the page and in what the host was told. Each one begins with ask, which signs in,
 * opens the chat, has listen wrap the host's answer method and only then plays a scene. The array
 * that comes back fills as answers arrive, so it is read after the page has shown the result. In
 * between, the platform's switches disturb the exchange with a failed request, a host that goes
 * offline or an answer from elsewhere.
 */
import type { Page } from '@playwright/test';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button } from './elements';
import { signInByLink } from './sign-in';

const MIRA = { hostId: HOSTS.studio.hostId, agentId: 'mira' };
/** On a host that the user has opened a chat of, but works with another one. */
const PAPERS = { hostId: HOSTS.workshop.hostId, agentId: 'papers' };

/** What a keyboard takes of a phone's screen. */
const KEYBOARD_HEIGHT = 336;

type Chat = typeof MIRA;

/**
 * Throws rather than returning undefined, so listen and answerElsewhere can reach into the state
 * without checks of their own.
 */
const hostOf = ({ platform }: RunningApp, { hostId }: Chat) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host is not running.');
  return host;
};

/** What the agent is told from now on. */
function listen(app: RunningApp, chat: Chat): PromptAnswers[] {
  const { requests } = hostOf(app, chat).state;
  const heard: PromptAnswers[] = [];
  // Bound before the property is replaced: the wrapper below needs the original with its own this,
  // and a later lookup would find the wrapper itself and call it without end.
  const answer = requests.answer.bind(requests);
  requests.answer = (requestId, answers) => {
    // Noted before the host's own method runs, so an answer that comes too late is in the list as
    // well.
    heard.push(answers);
    answer(requestId, answers);
  };
  return heard;
}

/** The agent asks in its chat, where the user is. */
async function ask(page: Page, app: RunningApp, chat: Chat, scene: string) {
  await signInByLink(page, app);
  await page.goto(`${app.url}/chat/${chat.agentId}?serverId=${chat.hostId}`);
  await expect(page.getByRole('textbox', { name: /^Message / })).toBeVisible({
    timeout: 20_000,
  });
  // Wrapped before the scene plays, so that no answer to it is missed.
  const heard = listen(app, chat);
  app.platform.switches.playScene({ ...chat, scene });
  const cancel = button(page, 'Cancel without an answer');
  await expect(cancel).toBeVisible();
  return heard;
}

/** Another member answers on a device of their own. */
function answerElsewhere(app: RunningApp, chat: Chat, answers: PromptAnswers): void {
  const { messages } = hostOf(app, chat).state.chat(chat.agentId);
  // Only the last message is looked at, so the question has to be the latest thing in the chat.
  const requestId = messages.at(-1)?.questionPrompt?.requestId;
  if (requestId === undefined) throw new Error('The agent asks nothing.');
  app.platform.switches.settleQuestion({ hostId: chat.hostId, requestId, answers });
}

/**
 * Spoils one request per call: the same answer can be sent again afterwards and gets through.
 */
const loseAnswer = (app: RunningApp, { hostId }: Chat) =>
  app.platform.switches.spoilNextRequest({
    hostId,
    path: '/v1/prompts/respond',
    kind: 'error',
    status: 503,
  });

const privateAnswer = (page: Page) => page.getByRole('textbox', { name: /^Your answer to: / });

test('questions are answered with a tap, in the chat and in private, on any host', async ({
  page,
  app,
}) => {
  const heard = await ask(page, app, PAPERS, 'questions');
  // A double tap may answer one question only: from the first of three it leads to the second, not
  // past it.
  await button(page, 'Twelve').dblclick();
  await expect(page.getByText('2 of 3')).toBeVisible();
  await button(page, 'Answer in your own words').click();
  // The keyboard types into whatever has the focus, so the composer must have it before the next
  // line.
  await expect(page.getByRole('textbox', { name: /^Message / })).toBeFocused();
  await page.keyboard.type('Kaffee und Suppe');
  await button(page, 'Send').click();
  await app.look('questions-private');

  await privateAnswer(page).fill('1234');
  // All three answers travel together at the end, so this hits the request that carries the PIN
  // and the two before it.
  loseAnswer(app, PAPERS);
  await button(page, 'Send answer').click();
  await expect(page.getByRole('alert').getByText(/type yours again/)).toBeVisible();
  // A private answer is not kept for another try. The field is empty again, and there is nothing
  // that Retry could send.
  await expect(button(page, 'Retry')).toBeHidden();
  await expect(privateAnswer(page)).toHaveValue('');
  await privateAnswer(page).fill('1234');
  await privateAnswer(page).press('Enter');

  await expect(page.getByText('Answered privately')).toBeVisible();
  await expect(page.getByText('Kaffee und Suppe')).toBeVisible();
  // One entry, though it was sent twice: the request that got the 503 never came to the host's
  // method. The first two answers outlived the failure, only the PIN was typed anew.
  expect(heard).toEqual([{ seats: ['Twelve'], catering: ['Kaffee und Suppe'], pin: ['1234'] }]);
  await app.look('questions-answered');
});

test('an answer that somebody else was faster with comes back to the composer', async ({
  page,
  app,
}) => {
  const heard = await ask(page, app, MIRA, 'questions');
  await button(page, 'Next question').click();
  await button(page, 'Next question').click();
  // With two of the three questions skipped, the text typed below completes the set, and Send goes
  // to the host.
  await button(page, 'Skip').click();
  await button(page, 'Skip').click();
  await button(page, 'Answer in your own words').click();
  await page.keyboard.type('All of it, please');
  // Has to come before the other answer: without events the page does not learn of it and still
  // offers the question.
  app.platform.switches.loseEvents({ ...MIRA, on: true });
  answerElsewhere(app, MIRA, { seats: ['None'] });
  await button(page, 'Send').click();
  await expect(page.getByRole('textbox', { name: /^Message / })).toHaveValue('All of it, please');
  expect(heard).toHaveLength(2);
});

test('that an answer has to wait for its server is told until that is back', async ({
  page,
  app,
}) => {
  await ask(page, app, MIRA, 'questions');
  await button(page, 'Answer in your own words').click();
  app.platform.switches.takeHostOffline(MIRA);
  const reason = page.getByText('You can answer once the server is connected.');
  await expect(reason).toBeVisible();
  await page.getByRole('textbox', { name: /^Message / }).fill('Twelve');
  await button(page, 'Send').click();
  // One stands with the question, the second comes from the attempt to send.
  await expect(reason).toHaveCount(2);
  // An answer is not put aside to go out later, as a chat message would be.
  await expect(page.getByText('Sends when the server is online')).toHaveCount(0);
  app.platform.switches.bringHostBack(MIRA);
  await expect(reason).toHaveCount(0, { timeout: 30_000 });
  // It is not told again for an answer that nobody sends now.
  app.platform.switches.takeHostOffline(MIRA);
  await expect(reason).toHaveCount(1);
  app.platform.switches.bringHostBack(MIRA);
  await expect(reason).toHaveCount(0, { timeout: 30_000 });
  // The text from before both outages is still in the composer and now answers the first question.
  await button(page, 'Send').click();
  await expect(page.getByText('2 of 3')).toBeVisible();
});

test('what must not happen by accident is held, or confirmed', async ({ page, app }) => {
  const heard = await ask(page, app, MIRA, 'confirm');
  // Where the second tap lands, the button to confirm has come.
  await button(page, 'Delete them').dblclick({ position: { x: 100, y: 44 } });
  // Still open after both taps, so the second was not taken for the confirmation.
  await expect(page.getByText('Delete them?')).toBeVisible();
  await button(page, 'Cancel').click();
  await button(page, 'Keep: Nothing').click();
  await button(page, 'December').click();
  await expect(page.getByRole('dialog')).toBeHidden();
  // The delay lies between press and release: held for 1.7 seconds, the button answers without
  // asking.
  await button(page, 'Delete them').click({ delay: 1700 });
  await expect(page.getByText('Delete them · December')).toBeVisible();
  expect(heard).toEqual([{ action: ['Delete them'], keep: ['December'] }]);
});

test('two presses in one frame answer once', async ({ page, app }) => {
  const heard = await ask(page, app, MIRA, 'replies');
  // Both clicks run inside one call in the page. Two clicks from the test would leave it time to
  // redraw between them.
  await button(page, 'Yes, always').evaluate((option: HTMLElement) => {
    option.click();
    option.click();
  });
  await expect(page.getByText('Good, I go on with that.').last()).toBeVisible();
  expect(heard).toEqual([{ reply: ['Yes, always'] }]);
});

test('a form keeps what is in it until it has arrived', async ({ page, app }) => {
  const heard = await ask(page, app, MIRA, 'form');
  const field = (name: RegExp) => page.getByRole('textbox', { name });
  const tab = (name: string) => page.getByRole('tab', { name });
  const title = page.getByText('A stand at the Hafenfest').last();
  await expect(title, 'it is read from its start').toBeInViewport();
  await button(page, 'Next').click();
  await expect(field(/^Name of the stand/)).toHaveAccessibleDescription('This needs an answer.');
  await expect(field(/^Name of the stand/), 'the first that is wrong').toBeInViewport();
  await field(/^Name of the stand/).fill('Ahoy');
  // Spaces and a decimal comma are cleaned up on the way: ' 2,5 ' arrives as '2.5', and the day
  // below loses its trailing space.
  await field(/^Width/).fill(' 2,5 ');
  const screen = page.viewportSize() ?? { width: 390, height: 844 };
  // A lower window stands for the open keyboard: of 844 pixels, 508 are left, and the whole field
  // has to fit in them.
  await page.setViewportSize({ ...screen, height: screen.height - KEYBOARD_HEIGHT });
  await expect(field(/^Width/), 'above the keyboard').toBeInViewport({ ratio: 1 });
  await page.setViewportSize(screen);
  await field(/^First day/).fill('2027-05-01 ');
  await tab('Both').click();

  // Further up, and back.
  await page.mouse.move(200, 400);
  for (let turns = 0; turns < 20; turns += 1) {
    await page.mouse.wheel(0, -1200);
    await page.waitForTimeout(50);
  }
  await button(page, 'Go to the latest message').click();

  app.platform.switches.takeHostOffline(MIRA);
  await expect(page.getByText('You can answer once the server is connected.')).toBeVisible();
  await app.look('questions-form-offline');
  app.platform.switches.bringHostBack(MIRA);
  // The first step passes without being filled in again, after it was scrolled far away and the
  // host was offline.
  await button(page, 'Next').click();

  await expect(title, 'each step, too').toBeInViewport();
  await field(/^E-Mail/).fill('ada@example.com');
  await field(/^PIN/).fill('0815');
  await button(page, 'Ben').click();
  await tab('What to show').click();
  await field(/^Two sentences/).fill('Tickets.\nAnd a seagull.');
  loseAnswer(app, MIRA);
  await button(page, 'Send the application').click();
  // The failed attempt was made on the last step; the form goes back to the one with the PIN, the
  // only answer it dropped.
  await expect(field(/^PIN/)).toHaveValue('');
  await expect(field(/^PIN/), 'it says what is missing').toBeInViewport();
  await expect(field(/^PIN/)).toHaveAccessibleDescription('This needs an answer.');
  await app.look('questions-form-failed');
  await button(page, 'Next').click();
  await expect(field(/^PIN/), 'nothing goes out without it').toBeVisible();
  await field(/^PIN/).fill('0815');
  await tab('What to show').click();
  await button(page, 'Send the application').click();
  await expect(page.getByText(/Name of the stand: Ahoy/)).toBeVisible();
  // Again a single entry, as the spoiled request does not count.
  expect(heard).toEqual([
    expect.objectContaining({ size: ['2.5'], day: ['2027-05-01'], crew: ['Ben'], pin: ['0815'] }),
  ]);
  await expect(page.getByText('0815')).toBeHidden();
});
