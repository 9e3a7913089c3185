import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, enterChat, hold, loseServerOfMira, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

async function send(page: Page, text: string): Promise<void> {
  await page.getByRole('textbox', { name: /^Message / }).fill(text);
  await button(page, 'Send').click();
}

async function attach(page: Page, name: string, bytes: number): Promise<void> {
  await button(page, 'Add to the message').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Files').click();
  const buffer = Buffer.alloc(bytes, 'x');
  await (await chooser).setFiles({ name, mimeType: 'application/octet-stream', buffer });
  await expect(button(page, `Replace: ${name}`)).toBeVisible();
}

const arrivedAt = ({ platform }: RunningApp) => {
  const chat = platform.hosts.get(hostId)?.state.chat('mira');
  const queued = chat?.queue.snapshot.deliveries.filter(({ status }) => status === 'queued') ?? [];
  return [...(chat?.messages ?? []), ...queued]
    .map(({ text }) => text)
    .filter((text) => /^Note \d$/.test(text));
};

test('what was written while the server was away goes out after the app has ended', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  await loseServerOfMira(page, app.platform);
  await send(page, 'Note 1');
  await send(page, 'Note 2');
  await app.look('outbox-waiting');
  await hold(page, page.getByText('Note 2').last());
  await button(page, 'Edit').click();
  await expect(page.getByRole('textbox', { name: /^Message / })).toBeFocused();
  await page.keyboard.press('Backspace');
  await page.keyboard.type('3');
  await button(page, 'Send').click();

  await page.reload();
  await expect(page.getByText('Note 3').last()).toBeVisible();
  await app.look('outbox-after-restart');
  expect(arrivedAt(app)).toEqual([]);
  // What the server takes is not known before it has answered.
  await attach(page, 'drafts.zip', 10);
  app.platform.switches.bringHostBack({ hostId });
  await expect.poll(() => arrivedAt(app), { timeout: 20_000 }).toEqual(['Note 1', 'Note 3']);
  await expect(page.getByText('Sends when the server is online')).toHaveCount(0);
  await app.look('outbox-sent');
});

test('what has been sent stands in the composer no more, also when the page ends at once', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  const input = page.getByRole('textbox', { name: /^Message / });
  await input.fill('Note 1');
  for (const state of ['background', 'active']) await sendToApp(page, 'appstate', state);
  // As in a crash, the app hears nothing of its end.
  await page.evaluate(() =>
    window.addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), true),
  );
  await button(page, 'Send').click();
  await page.reload();
  await expect(page.getByText('Note 1').last()).toBeVisible();
  await expect(input).toHaveValue('');
});

test('what was on its way when the user left the app arrives once they are back', async ({
  page,
  app,
}) => {
  await page.clock.install();
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  const { switches } = app.platform;
  switches.spoilNextRequest({ hostId, kind: 'lost', path: '/v1/agents/mira/messages' });
  await send(page, 'Note 1');
  await expect.poll(() => arrivedAt(app)).toEqual(['Note 1']);
  await send(page, 'Note 2');
  await sendToApp(page, 'appstate', 'background');
  switches.restartHost({ hostId });
  await page.clock.fastForward('10:00');
  await sendToApp(page, 'appstate', 'active');
  await expect.poll(() => arrivedAt(app), { timeout: 20_000 }).toEqual(['Note 1', 'Note 2']);
  await expect(page.getByText('Not sent. Tap to try again.')).toHaveCount(0);
});

test('what one tab of the browser has to send is safe from another', async ({ page, app }) => {
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  const other = await page.context().newPage();
  await other.goto(page.url());
  await expect(title(other, 'Mira')).toBeVisible();
  await loseServerOfMira(page, app.platform);
  await send(page, 'Note 1');
  await send(other, 'Note 2');
  await expect(other.getByText('Keep the app open until they are sent.')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Note 1').last()).toBeVisible();
  app.platform.switches.bringHostBack({ hostId });
  await expect.poll(() => arrivedAt(app).sort(), { timeout: 20_000 }).toEqual(['Note 1', 'Note 2']);
});

test('a message is saved and found again where the page before it is slow to go', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await enterChat(page, 'Mira');
  await loseServerOfMira(page, app.platform);
  await send(page, 'Note 1');
  // It has what the page leaves behind for some seconds.
  const slow = await page.context().newPage();
  await slow.goto(`${app.url}/favicon.ico`);
  await slow.evaluate(async () => {
    const { held = [] } = await navigator.locks.query();
    const rest = () => new Promise((resolve) => setTimeout(resolve, 6000));
    for (const { name = '' } of held) void navigator.locks.request(name, rest);
  });
  await page.reload();
  await send(page, 'Note 2');
  await expect(page.getByText('Note 2').last()).toBeVisible();
  await expect(page.getByText('Note 1')).toHaveCount(0);
  await page.reload();
  for (const text of ['Note 1', 'Note 2']) {
    await expect(page.getByText(text).last()).toBeVisible({ timeout: 20_000 });
  }
  await send(page, 'Note 3');
  await page.reload();
  await expect(page.getByText('Note 3').last()).toBeVisible();
  app.platform.switches.bringHostBack({ hostId });
  const inOrder = ['Note 1', 'Note 2', 'Note 3'];
  await expect.poll(() => arrivedAt(app), { timeout: 20_000 }).toEqual(inOrder);
});

test('a message whose files take too long comes back as it was, at once', async ({ page, app }) => {
  await signInByLink(page, app);
  // The file would take half a minute.
  app.platform.switches.slowUploads({ hostId, bytesPerSecond: 300_000 });
  await page.goto(`${app.url}/chat/mira?serverId=${hostId}`);
  await expect(title(page, 'Mira')).toBeVisible();
  await attach(page, 'minutes.txt', 9_000_000);
  await send(page, 'Note 1');
  await expect(page.getByText(/^Sending… [1-9]\d?%$/)).toBeVisible();
  await app.look('outbox-upload');
  await button(page, 'Cancel · 0 of 1 sent').click();
  await expect(page.getByRole('textbox', { name: /^Message / })).toHaveValue('Note 1');
  await expect(button(page, 'Replace: minutes.txt')).toBeVisible();
  await button(page, 'Remove minutes.txt').click();
  await button(page, 'Send').click();
  await expect.poll(() => arrivedAt(app)).toEqual(['Note 1']);
});
