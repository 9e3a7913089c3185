import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chats, sendToApp } from './elements';
import { signInByLink, signOut } from './sign-in';

/** What the app has put on the phone's home screen and into its share sheet. */
const shownOutside = (page: Page, name: string) =>
  page.evaluate((entry) => JSON.parse(localStorage.getItem(`phone:${entry}`) ?? 'null'), name);

/** The files that the share extension and Android's share sheet read. */
const sharedFiles = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<Record<string, string>>((resolve) => {
        const request = indexedDB.open('files');
        request.onsuccess = () => {
          const found: Record<string, string> = {};
          const cursorRequest = request.result
            .transaction('entries')
            .objectStore('entries')
            .openCursor();
          cursorRequest.onsuccess = () => {
            const cursor = cursorRequest.result;
            if (!cursor) {
              request.result.close();
              return resolve(found);
            }
            const path = String(cursor.key);
            if (/share-extension|share-shortcut/.test(path) && cursor.value.bytes) {
              found[path.replace(/^.*\//, '')] = new TextDecoder().decode(cursor.value.bytes);
            }
            cursor.continue();
          };
        };
      }),
  );

const openMira = async (page: Page, { url }: RunningApp, { hostId }: { hostId: string }) => {
  await page.goto(`${url}/chat/mira?serverId=${hostId}`);
  await expect(page.getByRole('textbox').last()).toBeVisible();
};

test('the agents opened last are on the home screen and in the share sheet, until the user signs out', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openMira(page, app, HOSTS.studio);
  await openMira(page, app, HOSTS.library);

  // Both agents have one id: only the latest can be told from outside.
  const ids = async () =>
    (await shownOutside(page, 'quick-actions')).map(({ id }: { id: string }) => id);
  await expect
    .poll(async () => (await shownOutside(page, 'quick-actions'))[0])
    .toMatchObject({
      id: 'chat:mira',
      subtitle: HOSTS.library.name,
    });
  expect((await ids()).filter((id: string) => id.startsWith('chat:'))).toEqual(['chat:mira']);

  await page.goto(app.url);
  await expect(chats(page)).toBeVisible();
  await sendToApp(page, 'quickaction', 'chat:mira');
  await expect(page).toHaveURL(`${app.url}/chat/mira?serverId=${HOSTS.library.hostId}`);
  await button(page, 'Back').click();

  await expect
    .poll(async () => (await shownOutside(page, 'share-shortcuts')).length)
    .toBeGreaterThan(2);
  const files = await sharedFiles(page);
  const directory = JSON.parse(files['share-extension.json'] ?? '');
  expect(directory.agents.length).toBeGreaterThan(10);
  for (const { avatar } of directory.agents) expect(Object.keys(files)).toContain(avatar);

  await signOut(page);
  await expect.poll(() => shownOutside(page, 'quick-actions')).toEqual([]);
  expect(await shownOutside(page, 'share-shortcuts')).toBeNull();
  await expect.poll(() => sharedFiles(page)).toEqual({});
  const kept = await page.evaluate(() => Object.keys({ ...localStorage }).join());
  expect(kept).not.toContain('vosel-bot.share-extension');
});
