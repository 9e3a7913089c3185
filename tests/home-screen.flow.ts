/*
 * Checks what the app leaves outside its own pages: quick actions, share shortcuts, the files for
 * the share sheet and a stored key. The helpers read these from the page's localStorage and
 * IndexedDB. The flow opens two agents, starts one from a quick action, looks at the shared files,
 * and signs out. What is expected to be gone at the end has been seen before, so its absence means
 * something.
 */
import type { Page } from '@playwright/test';
import { SHARE_EXTENSION_KEYCHAIN_SERVICE } from '#/platform/storage-keys';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chats, sendToApp } from './elements';
import { signInByLink, signOut } from './sign-in';

/** What the app has put on the phone's home screen and into its share sheet. */
const shownOutside = (page: Page, name: string) =>
  page.evaluate((entry) => JSON.parse(localStorage.getItem(`phone:${entry}`) ?? 'null'), name);

/**
 * The keys come as one text joined by commas, so the checks below look for a part of that text.
 */
const storedKeys = (page: Page) => page.evaluate(() => Object.keys({ ...localStorage }).join());

/** A host has to connect first. */
const PATIENT = { timeout: 20_000 };

/** The files that the share extension and Android's share sheet read. */
const sharedFiles = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<Record<string, string>>((resolve) => {
        // Without a version, this opens the database as it is and asks for no upgrade.
        const request = indexedDB.open('files');
        request.onsuccess = () => {
          const found: Record<string, string> = {};
          const cursorRequest = request.result
            .transaction('entries')
            .objectStore('entries')
            .openCursor();
          cursorRequest.onsuccess = () => {
            const cursor = cursorRequest.result;
            // A null cursor means that the last entry has been passed. The connection is closed
            // because an open one could hold up a later upgrade or deletion of the database.
            if (!cursor) {
              request.result.close();
              return resolve(found);
            }
            const path = String(cursor.key);
            if (/share-extension|share-shortcut/.test(path) && cursor.value.bytes) {
              // Just the last part of the path is kept: "a/b/share-extension.json" becomes
              // "share-extension.json". Two paths with the same last part would leave one entry.
              found[path.replace(/^.*\//, '')] = new TextDecoder().decode(cursor.value.bytes);
            }
            // This makes onsuccess run again with the next entry, so the promise stays open until
            // the cursor is null.
            cursor.continue();
          };
        };
      }),
  );

test('the agents opened last are on the home screen and in the share sheet, until the user signs out', async ({
  page,
  app,
}) => {
  const menu = (): Promise<{ id: string; subtitle: string }[]> =>
    shownOutside(page, 'quick-actions');
  await signInByLink(page, app);
  // Both agents have one id: from outside, only the latest can be told.
  for (const { hostId, name } of [HOSTS.studio, HOSTS.library]) {
    await page.goto(`${app.url}/chat/mira?serverId=${hostId}`);
    await expect
      .poll(async () => (await menu()).map(({ id, subtitle }) => `${id} ${subtitle}`), PATIENT)
      .toContain(`chat:mira ${name}`);
  }
  // Two chats were opened, but they share the id "mira", so the second entry has replaced the
  // first.
  expect((await menu()).filter(({ id }) => id === 'chat:mira')).toHaveLength(1);

  await page.goto(app.url);
  await expect(chats(page)).toBeVisible();
  await sendToApp(page, 'quickaction', 'chat:mira');
  // The library was visited after the studio, so the action has to lead to the library's agent.
  await expect(page).toHaveURL(`${app.url}/chat/mira?serverId=${HOSTS.library.hostId}`);
  await button(page, 'Back').click();

  await expect
    .poll(async () => (await shownOutside(page, 'share-shortcuts')).length, PATIENT)
    .toBeGreaterThan(2);
  const files = await sharedFiles(page);
  const directory = JSON.parse(files['share-extension.json'] ?? '');
  expect(directory.agents.length).toBeGreaterThan(10);
  // The directory names its pictures by file, and each of them must have been written too, or the
  // share sheet would point to nothing.
  for (const { avatar } of directory.agents) expect(Object.keys(files)).toContain(avatar);

  expect(await storedKeys(page)).toContain(SHARE_EXTENSION_KEYCHAIN_SERVICE);
  await signOut(page);
  // The quick actions end as an empty list, the shortcuts as null, which the helper also returns
  // when there is no entry at all.
  await expect.poll(() => shownOutside(page, 'quick-actions')).toEqual([]);
  await expect.poll(() => shownOutside(page, 'share-shortcuts')).toBeNull();
  await expect.poll(() => sharedFiles(page)).toEqual({});
  await expect.poll(() => storedKeys(page)).not.toContain(SHARE_EXTENSION_KEYCHAIN_SERVICE);
});
