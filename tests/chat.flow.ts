import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';

const MIRA = { hostId: HOSTS.studio.hostId, agentId: 'mira' };

async function signIn(page: Page, { url, platform }: RunningApp): Promise<void> {
  await page.goto(url);
  await button(page, 'Sign in another way').click();
  await button(page, 'Paste a pairing link').click();
  await page.getByRole('textbox', { name: 'Pairing link' }).fill(platform.pairingLink());
  await button(page, 'Connect').click();
  await expect(title(page, 'Servers')).toBeVisible();
}

const openChat = async (page: Page, name: string) => {
  await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
  await expect(title(page, name)).toBeVisible();
};

const input = (page: Page) => page.getByRole('textbox', { name: /^Message to / });

async function send(page: Page, text: string): Promise<void> {
  await input(page).fill(text);
  await button(page, 'Send').click();
}

/** Counts in each picture that the page draws how often the chat shows the text. */
async function watchText(page: Page, text: string): Promise<() => Promise<number[]>> {
  await page.evaluate((wanted) => {
    const counts: number[] = [];
    const look = () => {
      const found = [...document.querySelectorAll('div')].filter(
        (element) =>
          element.childElementCount === 0 &&
          element.textContent === wanted &&
          // The list of chats lies beneath, and previews the latest message.
          !element.closest('[role=button]')?.textContent?.startsWith('Mira'),
      ).length;
      if (counts.at(-1) !== found) counts.push(found);
      requestAnimationFrame(look);
    };
    look();
    Reflect.set(window, 'textCounts', counts);
  }, text);
  return () => page.evaluate(() => Reflect.get(window, 'textCounts'));
}

test('a chat is opened from the list, and the reply is read as it is written', async ({
  page,
  app,
}) => {
  await signIn(page, app);
  await openChat(page, 'Mira');
  await send(page, 'Are we ready?');
  await expect(page.getByText('Writing…')).toBeVisible();
  await expect(page.getByText('Nothing else needs you tonight.').last()).toBeInViewport();
  await app.look('chat');
});

const TROUBLES: [string, (app: RunningApp) => void][] = [
  ['all is well', () => {}],
  [
    'the answer comes late',
    ({ platform }) =>
      platform.switches.spoilNextRequest({
        ...MIRA,
        path: '/v1/agents/mira/messages',
        kind: 'late',
        delayMs: 4500,
      }),
  ],
  [
    'the answer gets lost',
    ({ platform }) =>
      platform.switches.spoilNextRequest({
        ...MIRA,
        path: '/v1/agents/mira/messages',
        kind: 'lost',
      }),
  ],
];

for (const [name, cause] of TROUBLES) {
  test(`a sent message is there at once, and once: ${name}`, async ({ page, app }) => {
    await signIn(page, app);
    await openChat(page, 'Mira');
    cause(app);
    const counts = await watchText(page, 'Ahoy there');
    await send(page, 'Ahoy there');
    await page.waitForTimeout(1000);
    await app.look(`trouble-${name}`);
    await page.waitForTimeout(8000);
    await app.look(`trouble-${name}-2`);
    expect(await counts()).toEqual([0, 1]);
  });
}

test('a host that restarts while it answers leaves nothing twice and nothing out', async ({
  page,
  app,
}) => {
  await signIn(page, app);
  await openChat(page, 'Mira');
  const counts = await watchText(page, 'long please');
  await send(page, 'long please');
  await expect(page.getByText('Writing…')).toBeVisible();
  app.platform.switches.restartHost(HOSTS.studio);
  await page.waitForTimeout(500);
  await app.look('restart-1');
  await page.waitForTimeout(6000);
  await app.look('restart-2');
  expect(await counts()).toEqual([0, 1]);
});
