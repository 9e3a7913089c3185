/*
 * Searches the sample servers through the search screen and follows what is found to its page. The
 * tests share one way in, `openSearch`, which ends with an empty field that has the focus, and
 * they find rows by the texts in them. Failures are staged through the platform's switches: one
 * request for messages goes wrong, or a whole server goes away. They are set just before the step
 * that should meet them, since they strike whichever matching request comes next. What was already
 * found has to survive both.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chats, tab, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const field = (page: Page) => page.getByRole('searchbox', { name: 'Search' });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * Narrows the buttons by one text after another, so a row has to contain all of them. With no text
 * it would match any button on the page.
 */
const result = (page: Page, ...texts: string[]) =>
  texts.reduce((row, text) => row.filter({ hasText: text }), page.getByRole('button'));

async function openSearch(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await button(page, 'Search').click();
  await expect(field(page)).toBeFocused();
}

test('a word is found in all that a server holds, and a message opens in its place', async ({
  page,
  app,
}) => {
  await openSearch(page, app);
  await expect(heading(page, 'Agents')).toBeVisible();
  await app.look('search-begins');
  await field(page).fill('poster');
  await expect(heading(page, 'Messages')).toBeVisible();
  await expect(heading(page, 'Files')).toBeVisible();
  await app.look('search-results');

  await tab(page, 'Messages').click();
  await result(page, 'Priya', 'I also made a poster while the kettle boiled.').click();
  await expect(title(page, 'Priya')).toBeVisible();
  // The address has to name the server as well as the message, since the chat's path alone says
  // nothing of either.
  const opened = new URL(page.url());
  expect(opened.pathname).toBe('/chat/priya');
  expect(opened.searchParams.get('serverId')).toBe(hostId);
  expect(opened.searchParams.get('messageId')).toBe('priya-4');
  // An element counts as visible even when it is scrolled out of sight, so this asks for the
  // viewport. The text may occur more than once, hence the last.
  await expect(page.getByText('I also made a poster').last()).toBeInViewport();

  await button(page, 'Back').click();
  await expect(field(page), 'the search is as it was').toHaveValue('poster');
  await expect(result(page, 'Priya', 'I also made a poster')).toBeVisible();
  await button(page, 'Close search').click();
  await expect(chats(page)).toBeVisible();
});

test('what lies behind pages of a hidden chat is found, and what does not exist is not', async ({
  page,
  app,
}) => {
  await openSearch(page, app);
  await tab(page, 'Messages').click();
  await expect(page.getByText('Search all messages')).toBeVisible();
  // The capital letter is deliberate: the message has “kettle” in lower case.
  await field(page).fill('Kettle');
  await expect(result(page, 'Priya', 'while the kettle boiled')).toBeVisible();
  // This text has the word in it too, and yet must not be among the hits.
  await expect(page.getByText('Order 1 for the kettle')).toHaveCount(0);

  await field(page).fill('kettledrum');
  await expect(page.getByText('Nothing found')).toBeVisible();
  await app.look('search-nothing');
  await button(page, 'Search everything').click();
  await expect(page.getByText('Nothing found')).toBeVisible();
  // Once the filter is gone there is nothing wider to search, so the offer must not be made again.
  await expect(button(page, 'Search everything')).toHaveCount(0);
  await button(page, 'Clear search').click();
  await expect(heading(page, 'Agents')).toBeVisible();
});

test('a failed search can be tried again, and one of a server that is away goes on when it is back', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await openSearch(page, app);
  await tab(page, 'Messages').click();
  // Only the path of the message search is hit, and it has to be set before the word is typed,
  // which sends the request.
  switches.spoilNextRequest({ hostId, kind: 'error', path: '/v1/messages/search' });
  await field(page).fill('poster');
  await expect(page.getByText('Could not search everything. Try again.')).toBeVisible();
  await button(page, 'Retry').click();
  await expect(result(page, 'Priya', 'I also made a poster')).toBeVisible();

  switches.takeHostOffline({ hostId });
  await expect(page.getByText(/is not connected\. Its messages/)).toBeVisible();
  await expect(result(page, 'Priya', 'I also made a poster')).toBeVisible();
  await tab(page, 'All').click();
  // A new word while the server is away: “Timetables” is still found, but the messages found for
  // “poster” no longer fit and must go.
  await field(page).fill('ti');
  await expect(result(page, 'Nuno', 'Timetables')).toBeVisible();
  await expect(heading(page, 'Messages'), 'hits of another word are gone').toHaveCount(0);
  await expect(page.getByText(/is not connected\. Its messages/)).toBeVisible();
  await app.look('search-away');
  switches.bringHostBack({ hostId });
  // Nothing is tapped after the server's return: the search has to go on by itself, and
  // reconnecting may take a while.
  await expect(heading(page, 'Messages')).toBeVisible({ timeout: 45_000 });
  await expect(page.getByText(/is not connected\. Its messages/)).toHaveCount(0);
});

test('each kind of result leads to its page, and a page of hits that failed is asked for again', async ({
  page,
  app,
}) => {
  await openSearch(page, app);
  // Goes to a result and back again, so the calls can follow one another. No word has been typed
  // yet: the filters alone have to list these rows.
  const expectPage = async (filter: string, row: string, path: RegExp) => {
    await tab(page, filter).click();
    await result(page, row).first().click();
    await expect(page).toHaveURL(path);
    await page.goBack();
    await expect(field(page)).toBeVisible();
  };
  await expectPage('Files', 'ferry-poster.png', /\/chat\/\w+\?.*messageId=/);
  await expectPage('Channels', 'launch', /\/channel\/[^/]+\?serverId=/);
  await expectPage('Routines', 'Mira', /\/agent-info\/mira\/routine\?.*recordId=/);
  await expectPage('Settings', 'Usage', /\/server-usage\?serverId=/);

  await tab(page, 'Messages').click();
  await field(page).fill('Beaufort');
  const more = button(page, 'Show more messages');
  await expect(result(page, 'Fiete').first()).toBeVisible();
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the list first.
  // The distance is meant to exceed the list's length.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 10_000);
  // Set only after the first hits are there; any earlier, it would spoil the first page of them
  // instead of the second.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path: '/v1/messages/search' });
  await more.click();
  await expect(page.getByText('Could not search everything')).toBeVisible();
  await expect(result(page, 'Fiete').last(), 'what was found stays').toBeVisible();
  await button(page, 'Retry').click();
  await expect(page.getByText('Could not search everything')).toHaveCount(0);
  await expect(result(page, 'Fiete').last()).toBeVisible();
});
