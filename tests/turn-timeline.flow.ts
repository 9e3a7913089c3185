/*
 * Watches the steps of an agent's turn in the sheet that opens over its chat. A running turn is
 * fed from outside: the test plays a scene on the server and then adds numbered steps straight to
 * the chat's state, so it knows which step has to be in view. A finished turn and a reload in the
 * middle of one are checked as well.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const LATEST = 'Show the latest step';

const chatOf = ({ platform }: RunningApp) => {
  const chat = platform.hosts.get(hostId)?.state.chat('mira');
  if (!chat) throw new Error('The host is not running.');
  return chat;
};

async function openChat(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await page.goto(`${app.url}/chat/mira?serverId=${hostId}`);
  await expect(page.getByText('P.S. The seagull worked out after all.').last()).toBeVisible({
    timeout: 20_000,
  });
}

/** Has Mira begin to work in the open chat, and looks at what she does. */
async function openRunningTurn(page: Page, app: RunningApp): Promise<void> {
  app.platform.switches.playScene({ hostId, agentId: 'mira', scene: 'questions' });
  await page
    .getByRole('button', { name: /^Mira: / })
    .last()
    .click();
  await expect(title(page, 'Thinking')).toBeVisible();
}

test('a running turn ticks and is followed to its end, unless the reader looks back', async ({
  page,
  app,
}) => {
  await openChat(page, app);
  const chat = chatOf(app);
  const work = (from: number, to: number) => {
    for (let step = from; step <= to; step++) {
      chat.tellOfTurn({ type: 'turn-progress', detail: `Looked at boat ${step}.` });
    }
  };
  // The chat beneath names the latest step, too.
  const looked = (step: number) => page.getByRole('dialog').getByText(`Looked at boat ${step}.`);
  await openRunningTurn(page, app);
  work(1, 40);
  await expect(looked(40)).toBeInViewport({ ratio: 1 });
  // The 40 steps told here come on top of those of the scene, so any count from 40 to 49 will do.
  // The seconds must have moved past zero.
  await expect(page.getByText(/^4\d steps · [1-9]\d*s$/)).toHaveCount(1);
  await page.waitForTimeout(1000);
  await app.look('turn-live');

  // The wheel scrolls whatever lies beneath the pointer, so the pointer has to be over the steps
  // first.
  await page.mouse.move(190, 600);
  await page.mouse.wheel(0, -700);
  await expect(looked(40)).not.toBeInViewport();
  // These arrive while the reader looks back; it is the button that leads down to step 42.
  work(41, 42);
  await button(page, LATEST).click();
  await expect(looked(42)).toBeInViewport({ ratio: 1 });
  await expect(button(page, LATEST)).toHaveCount(0);
  // Ends the turn from the server's side, which changes the heading to the time it took.
  chat.interrupt();
  await expect(page.getByRole('heading', { name: /^Thought for / })).toBeVisible();
});

test('a finished turn is read from its top', async ({ page, app }) => {
  await openChat(page, app);
  await page.getByRole('textbox', { name: 'Message Mira' }).fill('think about ferries');
  await button(page, 'Send').click();
  await page.getByText('6 steps').last().click({ timeout: 20_000 });
  await expect(page.getByRole('heading', { name: /^Thought for / })).toBeVisible();
  // The first step has to be in view, where a running turn would show its last.
  await expect(page.getByText('Reading the conversation')).toBeInViewport({ ratio: 1 });
  await page.waitForTimeout(500);
  await app.look('turn-done');
});

test('who loads the steps of a turn anew is led to its chat', async ({ page, app }) => {
  await openChat(page, app);
  await openRunningTurn(page, app);
  await page.reload();
  await expect(title(page, 'Mira')).toBeVisible();
  // The steps are gone after the reload, and the page must not pass that off as an answer without
  // any.
  await expect(page.getByText('This answer needed no steps.')).toHaveCount(0);
});
