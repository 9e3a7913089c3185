/*
 * Drives the app in a browser and checks two sides of each change: what the page shows, and what
 * the studio host keeps in its state afterwards. A test signs in, opens the memories or routines
 * of a channel by address, changes a record through its form and then reads the host's records
 * through `stateOf`. The platform's switches lose an answer, take the host offline or make it
 * older, and have to be set before the request that they are meant for.
 */
import type { Page } from '@playwright/test';
import { ROUTINE_RECOVERY_ROUTES } from '#/contracts/team-protocol/features/automation/routine-recovery-v1';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { Routines } from '../dev/host/automation/state/routines';
import { ChannelMemories } from '../dev/host/channels/state/channel-memories';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chooseServer, saveForm } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
/**
 * The owner whose routines are read from the host. `as const` keeps `kind` the literal 'channel'
 * instead of any string.
 */
const standup = { kind: 'channel', id: 'standup' } as const;

/**
 * Names are matched exactly, because Playwright otherwise accepts any name that contains the given
 * one, whatever its case.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * `start` goes into the expression unescaped, so a caller may pass a pattern such as '.* ?Active',
 * and a character like '(' would need a backslash. Only the beginning is anchored: 'The printer'
 * still finds the row after its text has become 'The printer closes at 19:00.'
 */
const row = (page: Page, start: string) =>
  page.getByRole('button', { name: new RegExp(`^${start}`) });
const question = (page: Page) => page.getByRole('alertdialog');

/**
 * Throws when the host is missing, so that a test ends with that reason and not with a puzzling
 * comparison later.
 */
const stateOf = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The studio is not running.');
  return host.state;
};
const routinesOf = (app: RunningApp) => stateOf(app).of(Routines).of(standup);

test('a channel’s memory is made once, changed and deleted', async ({ page, app }) => {
  const { switches } = app.platform;
  // A function, because the texts are needed afresh after each change; a list taken once would
  // stay as it was.
  const textsNow = () =>
    stateOf(app)
      .of(ChannelMemories)
      .of('launch')
      .map(({ text }) => text);
  await signInByLink(page, app);
  // Opened by its address, the page has the channel beneath it, whichever server was chosen last.
  await chooseServer(page, HOSTS.workshop.name);
  await page.goto(`${app.url}/channel-info/launch/memories?serverId=${hostId}`);
  await expect(row(page, 'The printer')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Memory').click();
  await expect(row(page, 'The printer')).toBeVisible();
  await app.look('channel-memories');

  await button(page, 'Add a memory').click();
  await field(page, 'Memory').fill('The launch is on a Thursday.');
  // Set just before Save, so that the creation is the request it hits. Without an answer, the app
  // can't know whether the memory exists, and simply sending it again could make a second one.
  switches.spoilNextRequest({ hostId, kind: 'lost', path: CHANNEL_ROUTES.memoryCreate });
  await button(page, 'Save').click();
  // An answer is waited for, before anybody looks what became of it.
  await expect(row(page, 'The launch is')).toBeVisible({ timeout: 40_000 });
  // Counted at the host, where a second creation would be found even if the page showed a single
  // row.
  expect(textsNow().filter((text) => text.startsWith('The launch is'))).toHaveLength(1);

  await row(page, 'The printer').click();
  await field(page, 'Memory').fill('The printer closes at 19:00.');
  await saveForm(page);
  await button(page, 'Back').click();
  await expect(row(page, 'The printer closes at 19:00')).toBeVisible();

  await row(page, 'Mira decides').click();
  await button(page, 'Delete memory').click();
  // Looked up inside the question, as 'Delete' would also match the button 'Delete memory' on the
  // page.
  await question(page).getByRole('button', { name: 'Delete' }).click();
  // A row that stays is awaited first: the next check would also pass while no list is drawn.
  await expect(row(page, 'The printer')).toBeVisible();
  await expect(row(page, 'Mira decides')).toBeHidden();
  // One was added and one deleted, which leaves as many as there were at the start.
  expect(textsNow()).toHaveLength(2);

  // Nothing has been read yet, and nothing can be.
  switches.takeHostOffline({ hostId });
  await page.goto(`${app.url}/channel-info/launch/memories?serverId=${hostId}`);
  await expect(page.getByText('This server is not connected.').last()).toBeVisible();
});

test('a channel’s routine runs when its fields say so', async ({ page, app, consoleErrors }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/channel-info/standup/routines?serverId=${hostId}`);
  await expect(row(page, '.* ?Active')).toHaveCount(3);
  await app.look('channel-routines');

  await button(page, 'Add a routine').click();
  await field(page, 'Name').fill('Leap day');
  await field(page, 'Instructions').fill('Remind everybody of the extra day.');
  await button(page, 'Every year').click();
  await button(page, 'Feb').click();
  // February was chosen above, so 31 is refused and 29 accepted, although only leap years have
  // that day.
  await field(page, 'Day of the month').fill('31');
  await expect(page.getByText('This month has no such day.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Day of the month').fill('29');
  // The hour lacks its leading zero. Save has to stay disabled, or the form would store a time
  // other than the one that is typed.
  await field(page, 'Time').fill('7:30');
  await expect(button(page, 'Save'), 'nor is the earlier time saved').toBeDisabled();
  await app.look('channel-routine-time');
  await field(page, 'Time').fill('07:30');
  switches.spoilNextRequest({ hostId, kind: 'lost', path: ROUTINE_RECOVERY_ROUTES.saveRoutine });
  await button(page, 'Save').click();
  await expect(row(page, 'Leap day')).toBeVisible({ timeout: 40_000 });
  const made = routinesOf(app).filter(({ name }) => name === 'Leap day');
  // Matching against a list of one also checks its length, so a routine saved twice after the lost
  // answer would fail here.
  expect(made).toMatchObject([
    { trigger: { schedule: { months: [2], days: { days: [29] }, time: { time: '07:30' } } } },
  ]);

  await row(page, 'Leap day').click();
  await expect(field(page, 'Day of the month')).toHaveValue('29');
  await page.getByRole('switch', { name: 'On' }).click();
  await field(page, 'Name').fill('Every leap day');
  await saveForm(page);
  await button(page, 'Back').click();
  await expect(row(page, 'Every leap day ?Paused')).toBeVisible();

  await row(page, 'Every leap day').click();
  await button(page, 'Delete routine').click();
  await question(page).getByRole('button', { name: 'Delete' }).click();
  await expect(row(page, 'Morning round')).toBeVisible();
  await expect(row(page, 'Every leap day')).toBeHidden();
  expect(consoleErrors).toEqual([]);
});

test('a webhook of a channel keeps what starts it', async ({ page, app }) => {
  await signInByLink(page, app);
  const find = () => routinesOf(app).find(({ id }) => id === 'release-out');
  // A deep copy, so that no later change to the host's record can alter what is compared with it.
  const before = structuredClone(find());
  await page.goto(
    `${app.url}/server-routines/channel-routine?channelId=standup&recordId=release-out&serverId=${hostId}`,
  );
  await expect(row(page, 'Every week')).toBeHidden();
  await expect(page.getByText('release.published')).toBeVisible();
  await button(page, 'Run a test').click();
  await expect(row(page, 'Run a test The test has started')).toBeVisible();
  await field(page, 'Name').fill('A new release');
  await expect(row(page, 'Run a test')).toBeDisabled();
  await page.getByRole('switch', { name: 'On' }).click();
  // Nobody has pressed Save yet: the switch reaches the host by itself, a moment after the click.
  await expect.poll(() => find()?.active).toBe(false);
  expect(find()?.name, 'what is typed is not saved by it').toBe(before?.name);
  await saveForm(page);
  // The form sends the new name, and the trigger has to come out as it was before.
  expect(find()).toMatchObject({
    name: 'A new release',
    active: false,
    trigger: before?.trigger ?? {},
  });
});

test('an older server knows the schedules of a channel alone', async ({ page, app }) => {
  const { switches } = app.platform;
  // Done before signing in, so that the app meets an older host from the start.
  switches.changeHostAge({ hostId, age: 'older' });
  await signInByLink(page, app, 'chiyo@example.com');
  await page.goto(`${app.url}/channel-info/standup/routines?serverId=${hostId}`);
  // The same channel lists three active routines on a current host; the one that a webhook starts
  // is left out here.
  await expect(row(page, '.* ?Active')).toHaveCount(2);
  await row(page, 'Morning round').click();
  await field(page, 'Instructions').fill('Ask everybody for two lines.');
  await saveForm(page);
  await expect(page.getByText('If the server was off')).toBeHidden();
  const saved = routinesOf(app).find(({ id }) => id === 'morning-round');
  // Only the instruction was edited. The schedule keeps its flat shape, with `time` as plain text,
  // unlike the nested one that was saved for the leap day.
  expect(saved).toMatchObject({
    instruction: 'Ask everybody for two lines.',
    trigger: { schedule: { kind: 'weekdays', time: '09:00' } },
  });
});
