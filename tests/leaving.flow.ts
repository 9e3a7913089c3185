/*
 * Signs one account out in the middle of a reply, signs another in on the same phone, and searches
 * the browser's storage for traces of the first. The search gathers localStorage, sessionStorage
 * and all IndexedDB databases into one record of texts. It is tried first while the traces must be
 * there, since an empty result proves something only if the search works. At the end, the chat
 * with the first account's draft is opened for the second.
 */
import type { Page } from '@playwright/test';
import { MAIN_EMAIL } from '../dev/sample/accounts';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chatRow, chats, chooseServer, enterChat, sendToApp } from './elements';
import { signInByLink, signOut } from './sign-in';

/** Everything that the browser keeps for the app, as text, by key or file. */
const keptData = (page: Page) =>
  page.evaluate(async () => {
    // Turns one IndexedDB request into a promise, so that the steps below can be awaited in order.
    const settled = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error);
      });
    const kept: Record<string, string> = { ...localStorage, ...sessionStorage };
    for (const { name = '' } of await indexedDB.databases()) {
      const database = await settled(indexedDB.open(name));
      for (const storeName of database.objectStoreNames) {
        const store = database.transaction(storeName).objectStore(storeName);
        // Both requests are made before anything is awaited, as a transaction closes itself once
        // it has nothing left to do. Keys and values come in the same order, so one index fits
        // both.
        const [keys, values] = await Promise.all([
          settled(store.getAllKeys()),
          settled(store.getAll()),
        ]);
        for (const [index, key] of keys.entries()) {
          const { bytes } = values[index];
          // An entry without bytes still keeps its key, so a trace in the key is found as well.
          kept[String(key)] = bytes ? new TextDecoder().decode(bytes) : '';
        }
      }
      database.close();
    }
    return kept;
  });

/**
 * Used as the beginning of a key, so files whose names go on after this one count too.
 */
const DATABASE = 'file:///documents/databases/vosel-bot-cache.db';
/** What the phone keeps for the account to come back to. */
const STAYS = /vosel-bot\.host-key|\/documents\/outbox/;

test('after signing out in the middle of a reply, the next account finds nothing of the first', async ({
  page,
  app,
}) => {
  const traces = [HOSTS.boathouse.hostId, MAIN_EMAIL, 'long please'];
  const found = async () => {
    const kept = Object.entries(await keptData(page)).filter(([key]) => !STAYS.test(key));
    // Key and data are joined into one text and searched together. The traces come back in their
    // own order, so a full find equals the list itself.
    return traces.filter((trace) => kept.some((entry) => entry.join().includes(trace)));
  };
  await signInByLink(page, app);
  const input = page.getByRole('textbox', { name: /^Message / });
  await enterChat(page, 'Mira');
  // This draft is never sent. The last step looks for it in the same chat.
  await input.fill('Not for others');
  await button(page, 'Back').click();
  // The next account is no member of this server.
  await chooseServer(page, HOSTS.workshop.name);
  await chatRow(page, 'Paper trail').click();
  await input.fill('long please');
  await button(page, 'Send').click();
  // The reply has begun and is not waited for, so the sign-out later falls into the middle of it.
  await expect(page.getByText('Monday: the launch')).toBeVisible();
  // Hidden pages write all that they have.
  await sendToApp(page, 'appstate', 'background');
  await sendToApp(page, 'appstate', 'active');
  await expect.poll(found, 'the search finds what is there').toEqual(traces);

  await button(page, 'Back').click();
  await signOut(page);
  const { hostId } = HOSTS.library;
  const link = app.platform.pairingLink('chiyo@example.com', hostId);
  await sendToApp(page, 'systemlink', link);
  await button(page, 'Connect').click();
  await expect(chats(page, HOSTS.library.name)).toBeVisible();
  await expect(chatRow(page, 'みら')).toBeVisible();
  await sendToApp(page, 'appstate', 'background');
  const cached = async () => {
    const kept = Object.entries(await keptData(page));
    return kept.flatMap(([key, data]) => (key.startsWith(DATABASE) ? [data] : [])).join();
  };
  // The new account's server has to be in the cache first. Searching earlier could miss what the
  // app writes after the change of accounts.
  await expect.poll(cached).toContain(hostId);
  // Checked once and not polled, because a trace that vanishes a little later would still have
  // been there for the next account.
  expect(await found()).toEqual([]);
  await sendToApp(page, 'appstate', 'active');
  // The link leads to the chat in which the first account left its draft, and the field must be
  // empty.
  await sendToApp(page, 'systemlink', `/chat/mira?serverId=${HOSTS.studio.hostId}`);
  await expect(input).toHaveValue('', { timeout: 30_000 });
});
