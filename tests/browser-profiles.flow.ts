/*
 * Takes browser profiles through their life: they are added, given to agents, edited, cleared and
 * deleted, by this user and by another admin at the same time. The page is worked through its rows
 * and dialogs, while onHost looks up by name what the host has really stored. Requests are made to
 * fail in two ways, with an error or with an answer that is lost, because after a lost answer the
 * app has to find out what happened. The last two tests cover members and servers that can't use
 * profiles.
 */
import type { Page } from '@playwright/test';
import { BROWSER_PROFILES_ROUTES } from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import { BrowserProfiles } from '../dev/host/browser/profiles';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const admin = { hostId, email: 'ben@example.com' };

/**
 * Looks inside the dialog, because the page behind it has buttons with the same words, such as
 * "Clear data" and "Delete profile".
 */
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

const name = (page: Page) => page.getByRole('textbox', { name: 'Name' });
const color = (page: Page, label: string) => page.getByRole('radio', { name: label });
/** The row of an agent or browser, whatever it says besides. */
const row = (page: Page, text: string) =>
  page.getByRole('button', { name: new RegExp(`^${text}`) });

/**
 * Returns every profile with exactly this name, so a comparison with a list of one also fails when
 * a profile was added twice. It is undefined when the host is not running.
 */
function onHost({ platform }: RunningApp, profile: string) {
  const profiles = platform.hosts.get(hostId)?.state.of(BrowserProfiles).list.profiles;
  return profiles?.filter((other) => other.name === profile);
}

test('an agent gets a new profile, which others then use too until it is deleted', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira?serverId=${hostId}`);
  await row(page, 'Browser profile Shared browser').click();
  await row(page, 'New profile').click();
  await expect(page.getByText('The agent uses this profile as soon as you add it.')).toBeVisible();
  await expect(button(page, 'Add')).toBeHidden();
  // Spaces alone are no name, so Add stays hidden.
  await name(page).fill('   ');
  await expect(button(page, 'Add')).toBeHidden();
  // The spaces around the name are dropped before it is stored: onHost finds "Museums" only when
  // they are gone.
  await name(page).fill(' Museums ');
  await color(page, 'Lime').click();
  // The host gets the request, but its answer does not reach the app. The profile must then be
  // found and given to Mira, and not be added a second time.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: BROWSER_PROFILES_ROUTES.create });
  await button(page, 'Add').click();
  // An answer is waited for, before anybody looks what became of it.
  await expect(title(page, 'Browser profile')).toBeVisible({ timeout: 45_000 });
  await expect(row(page, 'Museums')).toHaveAttribute('aria-pressed', 'true');
  expect(onHost(app, 'Museums')).toMatchObject([{ hue: 100, agentIds: ['mira'] }]);

  await row(page, 'Manage profiles').click();
  await row(page, 'Museums').click();
  await name(page).fill('Museums and parks');
  await color(page, 'Red').click();
  // The colour is waited for before the name is looked at, since a form that starts afresh on a
  // change of colour would lose the text just typed.
  await expect(color(page, 'Red')).toBeChecked();
  await expect(name(page), 'what was typed stays').toHaveValue('Museums and parks');
  await button(page, 'Save').click();
  await expect(title(page, 'Museums and parks')).toBeVisible();

  await row(page, 'Choose agents').click();
  await expect(row(page, 'Finn Reisen')).toBeVisible();
  await expect(row(page, 'Юлия Its own browser')).toBeVisible();
  const noWayBack = page.getByText('An agent that leaves its own browser can’t go back to it.');
  await expect(noWayBack).toBeVisible();
  // Each tap flips one agent: Finn and Юлия come in, and Mira, who had the profile, goes out. The
  // row has to be enabled again before the next tap, so the changes reach the host one after
  // another.
  for (const agent of ['Finn', 'Юлия', 'Mira']) {
    await row(page, agent).click();
    await expect(row(page, agent)).toBeEnabled();
  }
  await expect(row(page, 'Mira Shared browser')).toBeVisible();
  // Юлия was the one with a browser of its own. Now that it has moved to the profile, the warning
  // has nobody left to warn.
  await expect(noWayBack).toBeHidden();
  await expect(row(page, 'Finn')).toHaveAttribute('aria-pressed', 'true');
  expect(onHost(app, 'Museums and parks')).toMatchObject([{ hue: 0, agentIds: ['finn', 'yulia'] }]);
  await button(page, 'Back').click();

  await button(page, 'Clear data').click();
  await answer(page, 'Clear data');
  await expect(button(page, 'Delete profile')).toBeEnabled();
  await button(page, 'Delete profile').click();
  // The question names the agents that the profile would be taken from, in this case the two just
  // chosen.
  await expect(page.getByText('It is in use by Finn, Юлия.')).toBeVisible();
  // As with the new profile, the answer is lost. The app must come back to the list without
  // reporting a failure.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: BROWSER_PROFILES_ROUTES.delete });
  await answer(page, 'Delete profile');
  await expect(title(page, 'Browser profiles')).toBeVisible({ timeout: 45_000 });
  await expect(row(page, 'Reisen')).toBeVisible();
  await expect(row(page, 'Museums')).toBeHidden();
  // Once the profile is gone, no question about it may be left open.
  await expect(page.getByRole('alertdialog')).toBeHidden();
  expect(consoleErrors).toEqual([]);
});

test('a new profile that its agent could not get is there all the same, and its page says so', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/agent-info/mira/browser-profile?serverId=${hostId}`);
  await row(page, 'New profile').click();
  await name(page).fill('Museums');
  // Adding takes two requests here, one for the profile and one for its agent. The first succeeds
  // and the second fails, so the profile exists with no agents.
  switches.spoilNextRequest({ hostId, kind: 'error', path: BROWSER_PROFILES_ROUTES.updateAgent });
  await button(page, 'Add').click();
  await expect(title(page, 'Museums')).toBeVisible();
  await expect(
    page.getByText('The profile was added, but not all of it could be saved.'),
  ).toBeVisible();
  await app.look('browser-profile-half-way');
  await expect(page.getByText('0 agents')).toBeVisible();
  expect(onHost(app, 'Museums')).toMatchObject([{ agentIds: [] }]);

  // Its address is that of the profile now.
  await page.reload();
  // Saving after the reload shows that the form now edits the existing profile and does not add
  // another.
  await name(page).fill('Museums and parks');
  await button(page, 'Save').click();
  await expect(title(page, 'Museums and parks')).toBeVisible();
});

test('a server shows none, one and a hundred profiles, and what others do to them', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  // Takes the first two profiles the host has, in its order. Their ids are needed later, when
  // another admin changes them behind the page's back.
  const [reisen, shopping] =
    app.platform.hosts.get(hostId)?.state.of(BrowserProfiles).list.profiles ?? [];
  await page.goto(`${app.url}/server-settings?serverId=${hostId}`);
  await row(page, 'Browser profiles 2').click();
  await row(page, 'Reisen').click();
  await name(page).fill('Journeys');
  // Another admin changes the colour while a new name is typed but not saved. The untouched field
  // follows the server, to orange, and the typed one stays.
  await switches.actAsMember({
    ...admin,
    path: BROWSER_PROFILES_ROUTES.update,
    body: { profileId: reisen?.id, hue: 30 },
  });
  await expect(color(page, 'Orange')).toBeChecked();
  await expect(name(page)).toHaveValue('Journeys');
  const remove = (profileId?: string) =>
    switches.actAsMember({ ...admin, path: BROWSER_PROFILES_ROUTES.delete, body: { profileId } });
  await remove(reisen?.id);
  await expect(page.getByText('This browser profile no longer exists.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  // The typed name outlives even the profile, though it can't be saved any more.
  await expect(name(page)).toHaveValue('Journeys');
  await button(page, 'Back').click();
  // The unsaved name makes Back ask first, so the question has to be answered before the list
  // appears.
  await answer(page, 'Discard');
  // The second profile goes too, so the next steps start from an empty list.
  await remove(shopping?.id);

  await row(page, 'Add a profile').last().click();
  await name(page).fill('Letters');
  await button(page, 'Add').click();
  await expect(title(page, 'Browser profiles')).toBeVisible();
  await expect(row(page, 'Letters')).toContainText('0 agents');

  await row(page, 'Letters').click();
  await row(page, 'Choose agents').click();
  await row(page, 'Otto').click();
  // The choice has to be stored before leaving, because the question before deleting names Otto
  // further down.
  await expect(row(page, 'Otto')).toBeEnabled();
  await button(page, 'Back').click();
  const clear = async () => {
    await button(page, 'Clear data').click();
    await answer(page, 'Clear data');
  };
  const trouble = page.getByText(/could not do this|took too long/);
  // Each failure hits one request. The first attempt therefore shows the trouble, and the second
  // succeeds and must take the message away.
  for (const kind of ['error', 'lost'] as const) {
    switches.spoilNextRequest({ hostId, kind, path: BROWSER_PROFILES_ROUTES.clear });
    await clear();
    await expect(trouble).toBeVisible();
    await clear();
    await expect(trouble).toBeHidden();
  }
  await button(page, 'Delete profile').click();
  await expect(page.getByText('It is in use by Otto.')).toBeVisible();
  await answer(page, 'Delete profile');
  await expect(title(page, 'Browser profiles')).toBeVisible();
  await expect(row(page, 'Letters')).toBeHidden();

  // A full server hides the button and gives the limit instead. The text need only be in the
  // document, as it may stand below a hundred rows.
  switches.fillBrowserProfiles({ hostId, count: 100 });
  await expect(page.getByText('A server can have up to 100 browser profiles.')).toBeAttached();
  await expect(button(page, 'Add a profile')).toBeHidden();
});

test('only admins of a server that knows profiles can change them', async ({ page, app }) => {
  await signInByLink(page, app, 'chiyo@example.com');
  await page.goto(`${app.url}/server-settings/browser-profiles?serverId=${hostId}`);
  await expect(page.getByText('Only owners and admins')).toBeVisible();
  // The page for a single profile is opened by its own address, so it must refuse by itself and
  // not rely on the list in front of it.
  await page.goto(`${app.url}/server-settings/browser-profile?serverId=${hostId}`);
  await expect(page.getByText('Only owners and admins')).toBeVisible();
  await expect(name(page)).toBeHidden();
});

test('a server that is too old for profiles says so', async ({ page, app }) => {
  await signInByLink(page, app);
  // The age changes after the sign-in and before the page opens, so the page has to go by what the
  // server can do now.
  app.platform.switches.changeHostAge({ hostId, age: 'oldest' });
  await page.goto(`${app.url}/agent-info/mira/browser-profile?serverId=${hostId}`);
  await expect(
    page.getByText('Update Dovik on this server to use browser profiles.'),
  ).toBeVisible();
});
