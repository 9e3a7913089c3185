/*
 * Playwright flows for looking through the marketplace: its sections, search and filters, the
 * marks on what is installed, and what stays on screen when something can't be reached. The
 * listings and the marks come from different places, the marks from the chosen server, so the
 * tests disturb one and check that the other still shows. They also keep three states apart that
 * are easily confused: nothing found, not loaded, and not known yet.
 */
import type { Page } from '@playwright/test';
import { SKILLS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, tab, title } from './elements';
import { signInByLink } from './sign-in';

const FAILED = 'Could not load this from the marketplace. Try again.';
const { studio, library, attic } = HOSTS;

const search = (page: Page) => page.getByRole('searchbox', { name: 'Search the marketplace' });
/**
 * Names are otherwise matched as parts of longer ones, so `exact` keeps a category from also
 * finding another that contains its name.
 */
const category = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });

async function openMarketplace(page: Page): Promise<void> {
  await tab(page, 'Me').click();
  await button(page, 'Marketplace').click();
  await expect(title(page, 'Marketplace')).toBeVisible();
  // Waits for content and not just for the title. The test without a network relies on this, as it
  // cuts the connection right after this call and expects the content to stay.
  await expect(page.getByText('Most installed')).toBeVisible();
}

test('the marketplace is looked through, searched and narrowed', async ({
  page,
  app,
  consoleErrors,
}) => {
  const asked: string[] = [];
  const elsewhere: string[] = [];
  // Listens from before the sign-in, so that no request of the app is missed.
  page.on('request', (request) => {
    const { hostname, pathname, searchParams } = new URL(request.url());
    if (hostname === 'tracker.example') elsewhere.push(pathname);
    if (pathname.endsWith('/agents/') || pathname === '/v1/skills/') {
      // These paths end in a slash, which leaves an empty last part, so the kind is the one before
      // it: `/v1/skills/` with the query `tide` is noted as `skills tide`.
      asked.push(`${pathname.split('/').at(-2)} ${searchParams.get('query') ?? ''}`);
    }
  });
  await signInByLink(page, app);
  await openMarketplace(page);
  await expect(button(page, 'Notion, installed')).toBeVisible();
  await expect(button(page, 'Plain words, installed')).toBeVisible();
  await app.look('marketplace');

  await button(page, 'See all').last().click();
  await expect(page.getByText('Skills', { exact: true })).toBeVisible();
  await category(page, 'Design').click();
  await expect(page.getByText('Skills · Design')).toBeVisible();
  await expect(button(page, 'Icon sets')).toBeVisible();
  await expect(button(page, 'Plain words, installed')).toBeHidden();
  await button(page, 'Clear').click();
  await expect(page.getByText('Most installed')).toBeVisible();

  await button(page, 'Search the marketplace').click();
  await expect(search(page)).toBeFocused();
  // Drops what was noted while browsing, so that just the requests of the typing below are
  // counted.
  asked.length = 0;
  // Eight keys, 30 ms apart, may lead to one request for each of the two kinds. A request per key
  // would give many more entries. The list is sorted because either kind may be asked first.
  await search(page).pressSequentially('translat', { delay: 30 });
  await expect(button(page, 'Translation, installed')).toBeVisible();
  expect(asked.sort(), 'once for each kind').toEqual(['agents translat', 'skills translat']);
  await button(page, 'Installed').click();
  await expect(button(page, 'Translation, installed')).toBeVisible();
  await button(page, 'Apps').click();
  await expect(page.getByText('Nothing found')).toBeVisible();
  // A second press takes a filter off again. Both are off before the next search, which would
  // otherwise be narrowed by them.
  await button(page, 'Apps').click();
  await button(page, 'Installed').click();

  await search(page).fill('mallory');
  const tricks = page.getByRole('button', { name: /^Mallory/ });
  await expect(tricks).toHaveCount(2);
  for (const trick of await tricks.all()) {
    // However long a listing's text is, its row may not push the others away. The character
    // U+202E, which turns the direction of the text after it, must not get into the row either.
    expect((await trick.boundingBox())?.height).toBeLessThan(130);
    await expect(trick).not.toContainText('\u202E');
  }
  await app.look('marketplace-tricks');
  await tricks.first().click();
  // The text can be found like this only if the tag is shown as plain characters and not taken as
  // markup.
  await expect(page.getByText('<script>alert(1)</script>')).toBeVisible();
  await app.look('marketplace-trick');
  await page.goBack();
  await expect(tricks).toHaveCount(2);
  expect(elsewhere, 'pictures that tell others who looks').toEqual([]);

  await button(page, 'Close the search').click();
  await expect(page.getByText('Most installed')).toBeVisible();
  await button(page, 'Notion, installed').click();
  await expect(title(page, 'Notion')).toBeVisible();
  expect(consoleErrors).toEqual([]);
});

test('without a network, what was read stays, and the rest comes with it', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openMarketplace(page);
  await page.context().setOffline(true);
  await button(page, 'Search the marketplace').click();
  await search(page).fill('tide');
  await expect(page.getByText(FAILED)).toBeVisible();
  // A search that failed must not look like one without results.
  await expect(page.getByText('Nothing found')).toBeHidden();
  await app.look('marketplace-offline');
  // The start page was read before the connection was cut, so it has to come back without a
  // request, and the error goes with the search it belonged to.
  await search(page).fill('');
  await expect(page.getByText('Most installed')).toBeVisible();
  await expect(page.getByText(FAILED)).toBeHidden();

  await search(page).fill('tide');
  await expect(page.getByText(FAILED)).toBeVisible();
  await page.context().setOffline(false);
  // Nobody presses a retry button: the failed search has to run again by itself once the network
  // is back.
  await button(page, 'Tide tables').click();
  await expect(title(page, 'Tide tables')).toBeVisible();
});

test('each server has its own marks, and none has to be there', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openMarketplace(page);
  await expect(button(page, 'Plain words, installed')).toBeVisible();
  switches.takeHostOffline({ hostId: studio.hostId });
  await expect(page.getByText('Studio: Offline')).toBeVisible();
  // The marks were read before the server left and stay as last known.
  await expect(button(page, 'Plain words, installed'), 'it stays').toBeVisible();
  await app.look('marketplace-away');

  await page.goto(`${app.url}/server-marketplace?serverId=${library.hostId}`);
  await expect(page.getByText(library.name, { exact: true })).toBeVisible();
  // The same listing is looked for by its bare name here, without the mark it has on the studio
  // server.
  await expect(button(page, 'Notion')).toBeVisible();
  await page.goto(`${app.url}/server-marketplace?serverId=${attic.hostId}`);
  await expect(page.getByText('Most installed')).toBeVisible();
  await page.goto(`${app.url}/server-marketplace?serverId=nowhere`);
  await expect(page.getByText('no longer')).toBeVisible();
  await expect(button(page, 'Search the marketplace')).toBeHidden();

  await page.goto(`${app.url}/marketplace-listing?kind=agent&id=gone&name=Old+almanac`);
  // The listing can't be loaded, so its title can come only from the `name` in the address, where
  // the plus stands for a space.
  await expect(title(page, 'Old almanac')).toBeVisible();
  await expect(page.getByText('The marketplace could not be loaded.')).toBeVisible();
  await expect(button(page, 'Retry')).toBeVisible();
  await page.goto(`${app.url}/marketplace-listing?kind=app&id=gone`);
  await expect(page.getByText('This is no longer in the marketplace.')).toBeVisible();
  await page.goto(
    `${app.url}/marketplace-listing?kind=skill&id=tide-tables&bySlug=1&versionId=tide-tables-3`,
  );
  await expect(title(page, 'Tide tables')).toBeVisible();
});

test('nothing is called missing while the server still tells what it has', async ({
  page,
  app,
}) => {
  const { hostId } = studio;
  const { list: path } = SKILLS_ADMIN_ROUTES;
  await signInByLink(page, app);
  // Holds back the server's list of skills for six seconds, while the marketplace itself answers
  // as usual. That is why the listing first appears without its mark.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 6000, path });
  await openMarketplace(page);
  await button(page, 'Search the marketplace').click();
  await search(page).fill('plain words');
  await expect(button(page, 'Clear')).toBeVisible();
  await expect(button(page, 'Plain words')).toBeVisible();
  await button(page, 'Installed').click();
  await expect(button(page, 'Plain words')).toBeHidden();
  // The short limit matters: with a longer one, a wrong `Nothing found` could vanish once the list
  // arrives after six seconds, and the check would still pass.
  await expect(page.getByText('Nothing found')).toBeHidden({ timeout: 1000 });
  await expect(button(page, 'Plain words, installed')).toBeVisible({ timeout: 15_000 });
});
