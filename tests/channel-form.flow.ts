/*
 * Tests the form that creates and edits a channel, while answers get lost or come late and another
 * member saves in between. The page is driven as a user would, and the outcome is read from the
 * channel state of the sample host, which shows what was really stored and how often.
 */
import type { Page } from '@playwright/test';
import type { Channel } from '#/contracts/channels/channels';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { Channels } from '../dev/host/channels/state/channels';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, saveForm, title } from './elements';
import { waitForAnswers } from './lost-answers';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const nameField = (page: Page) => page.getByRole('textbox', { name: 'Name' });
const question = (page: Page) => page.getByRole('alertdialog');
const channelsOn = ({ platform }: RunningApp) =>
  platform.hosts.get(hostId)?.state.of(Channels).summaries('') ?? [];

test('a new channel is made once although the answer gets lost', async ({ page, app }) => {
  await signInByLink(page, app);
  const { switches } = app.platform;
  // The sample host already has channels of its own, so the flow compares with this count instead
  // of a fixed number.
  const before = channelsOn(app).length;
  await page.goto(`${app.url}/add-channel?serverId=${hostId}`);
  // A name made of spaces counts as empty.
  await nameField(page).fill('  ');
  await expect(page.getByText('Enter a name. A channel can have up to 100 agents.')).toBeVisible();
  await nameField(page).fill('Summer fair');
  await button(page, 'Mira').first().click();
  await app.look('channel-new');
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Connect to the server to save your changes.')).toBeVisible();
  await expect(nameField(page), 'no letter gets lost').toBeEditable();
  switches.bringHostBack({ hostId });

  waitForAnswers(app.platform);
  switches.spoilNextRequest({ hostId, kind: 'lost', path: CHANNEL_ROUTES.command });
  await button(page, 'Create').click();
  // The host has made the channel although the page got no answer. Going offline and back then
  // makes the page settle the open request, and the same count further down proves that no second
  // channel came of it.
  await expect.poll(() => channelsOn(app).length).toBe(before + 1);
  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Connect to the server to save your changes.')).toBeVisible();
  await app.look('channel-new-offline');
  switches.bringHostBack({ hostId });
  await expect(page).toHaveURL(/\/channel\/channel-/);
  expect(channelsOn(app).map(({ name }) => name)).toContain('Summer fair');
  expect(channelsOn(app)).toHaveLength(before + 1);
  await button(page, 'Back').click();
  await expect(page).toHaveURL(/\/connected/);
});

test('changes to a channel are not lost by leaving, and it can be deleted', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const { switches } = app.platform;
  // A function, because each call has to read the host's present state: before the other member's
  // save and again at the end.
  const nightShift = () =>
    app.platform.hosts.get(hostId)?.state.of(Channels).room('night-shift').channel as Channel;
  await page.goto(`${app.url}/channel-info/night-shift?serverId=${hostId}`);
  await expect(title(page, 'Channel info')).toBeVisible();
  // An agent that is gone is in nobody's way.
  await page.getByRole('textbox', { name: 'Title' }).fill('Tea');
  await saveForm(page);
  await expect(page.getByText('Try again')).toBeHidden();

  await button(page, 'Remove an agent that is gone').click();
  await page.getByRole('textbox', { name: 'Title' }).fill('Tea for all');
  await app.look('channel-info');
  // Somebody else adds an agent meanwhile.
  const { name, title: topic, instructions, members, leadAgentId } = nightShift();
  // This save carries the stored title, "Tea", and adds mira, while the form holds "Tea for all"
  // unsaved. The last check expects both the form's title and mira, so neither save may overwrite
  // the other.
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path: CHANNEL_ROUTES.command,
    body: {
      type: 'save',
      operationId: 'add-mira',
      channelId: 'night-shift',
      draft: {
        name,
        title: topic,
        instructions,
        members: [...members, { agentId: 'mira' }],
        leadAgentId,
      },
      update: true,
    },
  });

  await button(page, 'Back').click();
  await expect(question(page)).toContainText('Discard changes?');
  await app.look('channel-discard');
  await question(page).getByRole('button', { name: 'Keep editing' }).click();
  await page.goBack();
  await question(page).getByRole('button', { name: 'Keep editing' }).click();

  // The answer takes 4 seconds, so both attempts to leave below fall into the time of saving. They
  // bring up no question, and the wait of 10 seconds for the delete button outlasts the delay.
  switches.spoilNextRequest({
    hostId,
    kind: 'late',
    delayMs: 4000,
    path: CHANNEL_ROUTES.command,
  });
  await button(page, 'Save').click();
  await button(page, 'Back').click();
  await page.goBack();
  await expect(question(page)).toBeHidden();
  await expect(button(page, 'Delete channel')).toBeEnabled({ timeout: 10_000 });
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('Tea for all');

  await button(page, 'Delete channel').click();
  await question(page).getByRole('button', { name: 'Delete' }).click();
  await expect(title(page, 'Channel info')).toBeHidden();
  // A deleted channel stays on the host, marked as archived, with its last title and members. The
  // agent that was gone is no longer among them.
  expect(nightShift()).toMatchObject({
    title: 'Tea for all',
    members: [{ agentId: 'finn' }, { agentId: 'mira' }],
    leadAgentId: 'finn',
    archived: true,
  });
});
