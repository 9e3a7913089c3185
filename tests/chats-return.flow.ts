/*
 * Drives the app through deleted channels, hidden chats and sidebar sections while answers get
 * lost, the host restarts or goes offline, or another member steps in. Each test signs in by link
 * and acts on the page. The switches on app.platform disturb the host, and the outcome is checked
 * on screen and, for channels and sections, in the host's own state as well. A spoiled answer has
 * to be set up before the click whose request it should hit.
 */
import type { Page } from '@playwright/test';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { Channels } from '../dev/host/channels/state/channels';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chatRow, chats, hold, sendToApp, title } from './elements';
import { waitForAnswers } from './lost-answers';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const ben = { hostId, email: 'ben@example.com' };

const deleted = (page: Page, name: string) => button(page, `Open the deleted channel ${name}`);
const nameField = (page: Page) => page.getByRole('textbox', { name: 'Name' });
const stateOf = ({ platform }: RunningApp) => platform.hosts.get(hostId)?.state;
/**
 * Names come from the host in layout order, so a section made twice would show up here as an extra
 * name.
 */
const sections = (app: RunningApp) =>
  stateOf(app)?.layout.snapshot.sections.map(({ name }) => name) ?? [];

test('a deleted channel comes back, whichever answer gets lost and whoever else brings it back', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  const { switches } = app.platform;
  await chats(page).click();
  await button(page, 'Deleted channels').click();
  await expect(deleted(page, 'Test')).toBeVisible();
  await app.look('deleted-channels');

  waitForAnswers(app.platform);
  switches.spoilNextRequest({ hostId, path: CHANNEL_ROUTES.command, kind: 'lost' });
  await button(page, 'Restore').first().click();
  // The first restore still has no answer, and until it does the other channels can't be restored.
  await expect(button(page, 'Restore').last(), 'one after the other').toBeDisabled();
  switches.restartHost({ hostId });
  await expect(deleted(page, 'Summer party 2026')).toBeHidden({ timeout: 30_000 });
  // The lost answer is settled without asking the user anything.
  await expect(question(page)).toBeHidden();

  // Ben restores the second channel past the page, whose list must drop the row without a click of
  // its own.
  const command = { type: 'restore', operationId: 'of-ben', channelId: 'empty-channel' };
  await switches.actAsMember({ ...ben, path: CHANNEL_ROUTES.command, body: command });
  await expect(deleted(page, 'Test')).toBeHidden();

  switches.takeHostOffline({ hostId });
  await expect(button(page, 'Restore')).toBeHidden();
  await app.look('deleted-channels-away');
  // Offline, only restoring is gone: a deleted channel can still be opened and read.
  await deleted(page, 'Regatta of the northern harbours 2025').click();
  await expect(title(page, 'Regatta of the northern harbours 2025')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(chats(page)).toBeVisible();
  const archived = stateOf(app)
    ?.of(Channels)
    .summaries('')
    .filter((channel) => channel.archived);
  // Three channels were deleted; one came back by the button and one through Ben, which leaves one
  // archived.
  expect(archived?.map(({ id }) => id)).toEqual(['regatta']);
});

test('a member sees the deleted channels, and can’t bring them back', async ({ page, app }) => {
  await signInByLink(page, app, 'chiyo@example.com');
  await sendToApp(page, 'systemlink', `/deleted-chats?serverId=${hostId}`);
  await expect(deleted(page, 'Summer party 2026')).toBeVisible({ timeout: 30_000 });
  // The wait above matters: on a list that has not loaded yet, a count of zero would pass at once.
  await expect(button(page, 'Restore')).toHaveCount(0);
  await app.look('deleted-channels-member');
});

test('hidden chats show again, and the last one leads back', async ({ page, app }) => {
  await signInByLink(page, app);
  await hold(page, chatRow(page, 'Jette'));
  await button(page, 'Hide').click();
  await expect(chatRow(page, 'Jette')).toBeHidden();
  const launch = page.getByRole('button', { name: /^Open the channel Launch/ }).last();
  // The sheet of the first Hide has to be gone before the next long press.
  await expect(page.getByRole('dialog')).toBeHidden();
  await hold(page, launch);
  await button(page, 'Hide').click();
  await expect(launch).toBeHidden();

  await sendToApp(page, 'systemlink', '/settings/hidden-chats');
  // Two were hidden just now, so one was hidden from the start.
  await expect(button(page, 'Show again')).toHaveCount(3);
  await app.look('hidden-chats');
  await button(page, 'Open the chat with Jette').click();
  await expect(title(page, 'Jette')).toBeVisible();
  await button(page, 'Back').last().click();
  await expect(chats(page)).toBeVisible();

  await chats(page).click();
  await button(page, 'Hidden chats').click();
  for (const left of [2, 1]) {
    // A double click may bring back only one chat. If its second click hit the row that moves up,
    // the count would drop from 3 to 1 and miss the 2.
    await button(page, 'Show again').first().dblclick();
    await expect(button(page, 'Show again')).toHaveCount(left);
  }
  await button(page, 'Show again').click();
  await expect(chats(page)).toBeVisible();
  await expect(chatRow(page, 'Jette')).toBeVisible();
  await expect(launch).toBeVisible();
});

test('a section is made once and renamed, also when others and the server come in between', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await chatRow(page, 'Mira').waitFor();
  const { switches } = app.platform;
  const before = sections(app);
  const path = TEAM_API_ROUTES.sidebarLayout.actions;
  await button(page, 'Add an agent').click();
  await button(page, 'New section').click();
  // A name of nothing but spaces offers no Create; spaces around a real name are cut off, as the
  // check for 'Harbour' below shows.
  await nameField(page).fill('   ');
  await expect(button(page, 'Create')).toBeHidden();
  await nameField(page).fill(' Harbour ');
  await app.look('section-new');
  switches.spoilNextRequest({ hostId, path, kind: 'lost' });
  await button(page, 'Create').click();
  switches.restartHost({ hostId });
  await expect(nameField(page)).toBeHidden({ timeout: 30_000 });
  // Exactly one new name: the request whose answer was lost did not make a second section.
  expect(sections(app)).toEqual([...before, 'Harbour']);

  // The new section stands last in the layout, so its id is taken from the end.
  const sectionId = stateOf(app)?.layout.snapshot.sections.at(-1)?.id;
  await sendToApp(page, 'systemlink', `/section-form?serverId=${hostId}&sectionId=${sectionId}`);
  await expect(nameField(page)).toHaveValue('Harbour');
  await nameField(page).fill('Docks');
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Connect to it to save the section.')).toBeVisible();
  await expect(button(page, 'Rename')).toBeDisabled();
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Rename')).toBeEnabled({ timeout: 30_000 });
  // The name typed before the connection broke is still in the field, and Enter sends it without
  // the button.
  await page.keyboard.press('Enter');
  await expect(nameField(page)).toBeHidden();
  expect(sections(app)).toEqual([...before, 'Docks']);

  await sendToApp(page, 'systemlink', `/section-form?serverId=${hostId}&sectionId=${sectionId}`);
  await nameField(page).fill('Piers');
  // The section vanishes while its form holds an unsaved name. Renaming is then off, but the text
  // stays, so leaving asks before discarding it.
  await switches.actAsMember({ ...ben, path, body: { type: 'delete', sectionId } });
  await expect(button(page, 'Rename')).toBeDisabled();
  await expect(nameField(page), 'what was typed stays').toHaveValue('Piers');
  await app.look('section-gone');
  await button(page, 'Back').last().click();
  await question(page).getByRole('button', { name: 'Discard' }).click();
  await expect(nameField(page)).toBeHidden();
  expect(sections(app)).toEqual(before);
});

function question(page: Page) {
  return page.getByRole('alertdialog');
}
