/*
 * Works through the routine pages of an agent in a browser: schedules, test runs, webhooks, reply
 * places, templates and pausing. The tests sign in, open the list or a single routine, fill in the
 * form, and then compare the page with the `Routines` state inside the simulated host.
 * `app.platform.switches` loses or refuses an answer, restarts or removes the host, or acts as
 * another member while the form is open. Where an answer got lost, the routines or runs are
 * counted as well, since a request sent twice could leave two of them.
 */
import type { Page } from '@playwright/test';
import { EVENTS_ROUTES } from '#/contracts/team-protocol/features/automation/events-v1';
import { ROUTINE_RECOVERY_ROUTES } from '#/contracts/team-protocol/features/automation/routine-recovery-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { Routines } from '../dev/host/automation/state/routines';
import { HOSTS, type HostSample } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, saveForm, title } from './elements';
import { isKept, letAppSave } from './saved';
import { signInByLink } from './sign-in';

const { studio, workshop } = HOSTS;
const mira = { kind: 'agent', id: 'mira' } as const;
const bruno = { kind: 'agent', id: 'bruno' } as const;
const papers = { kind: 'agent', id: 'papers' } as const;
/** Its only routine runs once. */
const grants = { kind: 'agent', id: 'grants' } as const;

async function openRoutines(
  page: Page,
  app: RunningApp,
  agentId: string,
  { hostId }: HostSample = studio,
) {
  // Needs a signed-in page. Waiting for the title means that callers start on the list and not on
  // the page before it.
  await page.goto(`${app.url}/agent-info/${agentId}/routines?serverId=${hostId}`);
  await expect(title(page, 'Routines')).toBeVisible();
}

/**
 * Without `exact` a name matches as a part and in any case, so a short one such as 'Name' or
 * 'Value' could meet a second field.
 */
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * The name becomes the beginning of a regular expression, so a row is found whatever value or
 * status follows its title. Signs with a meaning in such an expression have to be escaped by the
 * caller, as in '#numbers \\(off\\)'.
 */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });
const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });

const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

async function choose(page: Page, name: string, option: string): Promise<void> {
  await row(page, name).click();
  await page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
  // Waits until the sheet has gone, so that the next click does not land on it.
  await expect(page.getByRole('dialog')).toBeHidden();
}

/**
 * Asks the platform at each call instead of keeping the state, because tests restart the host
 * between two reads.
 */
const routinesOn = ({ platform }: RunningApp, { hostId }: HostSample = studio) => {
  const state = platform.hosts.get(hostId)?.state.of(Routines);
  if (!state) throw new Error('The server does not run.');
  return state;
};

test('a routine is made once, although the answer got lost, and is found as it was', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const { hostId } = studio;
  await signInByLink(page, app);
  await openRoutines(page, app, 'mira');
  await button(page, 'Add a routine').click();
  await expect(title(page, 'Routine')).toBeVisible();
  await field(page, 'Name').fill('Close the week');
  await expect(button(page, 'Save')).toBeDisabled();
  await field(page, 'Instructions').fill('Sum up what is done.');
  // The row carries its current value as its name, so this also relies on a new routine starting
  // out as 'Every day'.
  await row(page, 'Every day').click();
  await row(page, 'Every week').click();
  await choose(page, 'Day,', 'Friday');
  await page.getByLabel('Time', { exact: true }).fill('16:05');
  await field(page, 'Time zone').fill('Asia/Tokyo');
  switches.spoilNextRequest({ hostId, kind: 'lost', path: ROUTINE_RECOVERY_ROUTES.saveRoutine });
  await button(page, 'Save').click();

  // The page gets no answer to the save, so the row may take long to appear. The click also fails
  // if two rows match, which is how a routine made twice would show here.
  await row(page, 'Close the week').click({ timeout: 45_000 });
  const made = routinesOn(app)
    .of(mira)
    .filter(({ name }) => name === 'Close the week');
  // For arrays `toMatchObject` also compares the length, so this proves that there is exactly one.
  // Friday has become weekday 5, and 16:05 is kept as typed, next to its time zone.
  expect(made).toMatchObject([
    {
      timezone: 'Asia/Tokyo',
      trigger: { kind: 'schedule', schedule: { kind: 'weekly', weekday: 5, time: '16:05' } },
    },
  ]);
  await expect(row(page, 'Every week')).toBeVisible();
  await expect(row(page, 'Day, Friday')).toBeVisible();
  await expect(page.getByText('Asia/Tokyo')).toBeVisible();

  // The fallback is there for the type only; the match above has already shown that there is one
  // routine.
  const routineId = made[0]?.id ?? '';
  const testPath = TEAM_API_ROUTES.agent.routineTest('mira', routineId);
  switches.spoilNextRequest({ hostId, kind: 'lost', path: testPath });
  await button(page, 'Run a test').click();
  const runs = () => routinesOn(app).runs(mira, routineId, 2);
  // The restart must wait until the host has the run. Otherwise the request might never have
  // arrived, and a second attempt would be right.
  await expect.poll(() => runs().length).toBe(1);
  switches.restartHost({ hostId });
  await expect(row(page, 'Run a test The test has started')).toBeVisible({ timeout: 45_000 });
  expect(runs()).toHaveLength(1);

  // What was just paused stays paused when the rest is saved.
  await toggle(page, 'On').click();
  await field(page, 'Instructions').fill('Sum up what is done, and what is not.');
  // The changed instructions are not saved yet, so a test cannot be started from the form as it
  // stands.
  await expect(row(page, 'Run a test')).toBeDisabled();
  await saveForm(page);
  await expect(toggle(page, 'On')).not.toBeChecked();
  expect(routinesOn(app).of(mira).at(-1)).toMatchObject({
    active: false,
    instruction: 'Sum up what is done, and what is not.',
  });

  await page.getByLabel('Time', { exact: true }).fill('17:10');
  // `fill` leaves the focus in the time field. 'Save' has to be there without the user leaving the
  // field first.
  await expect(button(page, 'Save'), 'while the time has the keyboard').toBeVisible();
  await saveForm(page);

  await button(page, 'Delete routine').click();
  await answer(page, 'Delete');
  await expect(title(page, 'Routines')).toBeVisible();
  await expect(row(page, 'Close the week')).toBeHidden();
  // Comes last so that it covers the whole path, the two lost answers included.
  expect(consoleErrors).toEqual([]);
});

test('a page speaks of what was done last, and takes no run of the schedule for a test', async ({
  page,
  app,
}) => {
  const { hostId } = studio;
  const { switches } = app.platform;
  const routineId = 'morning-report';
  // Spoils one request only, so it is called again before each action that should fail.
  const fail = (path: string) =>
    switches.spoilNextRequest({ hostId, kind: 'error', status: 500, path });
  const failure = page.getByText('The server could not do this.');
  await signInByLink(page, app);
  await openRoutines(page, app, 'mira');
  await row(page, 'Morning report').click();

  fail(TEAM_API_ROUTES.agent.routineTest('mira', routineId));
  // A scheduled run turns up just as the request for a test fails. The page must report the
  // failure and not take this run for the test that was asked for.
  routinesOn(app).run(mira, routineId, { kind: 'scheduled' });
  await button(page, 'Run a test').click();
  await expect(failure).toBeVisible();
  await button(page, 'Run a test').click();
  await expect(row(page, 'Run a test The test has started')).toBeVisible();
  // The newest run comes first. Had the failed request left a run behind, it would stand between
  // these two, and the second entry would be 'manual' instead of 'scheduled'.
  expect(routinesOn(app).runs(mira, routineId, 2)).toMatchObject([
    { kind: 'manual' },
    { kind: 'scheduled' },
  ]);

  await row(page, 'Every day').click();
  await row(page, 'Custom').click();
  // This means every two minutes, which is refused as too often. The refusal stays on the page
  // until the failed switch below brings a newer message, and then only that one may be seen.
  await field(page, 'Cron expression').fill('*/2 * * * *');
  await button(page, 'Save').click();
  await expect(page.getByText('This schedule runs too often.')).toBeVisible();
  fail(TEAM_API_ROUTES.agent.routine('mira', routineId));
  await toggle(page, 'On').click();
  await expect(failure).toBeVisible();
  await expect(page.getByText('This schedule runs too often.')).toBeHidden();
});

test('every kind of schedule is saved as it was when only the name changes', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await openRoutines(page, app, 'papers', workshop);
  const state = routinesOn(app, workshop);
  // Both agents are needed, since the routine that runs once belongs to the second one.
  const all = () => [...state.of(papers), ...state.of(grants)];
  // A copy is needed because the host may change its objects in place. Without it the names and
  // triggers would be compared with themselves.
  const before = structuredClone(all());
  for (const { id, name, owner } of before) {
    await page.goto(
      `${app.url}/agent-info/${owner.id}/routine?serverId=${workshop.hostId}&recordId=${id}`,
    );
    // Waits until the form is filled with the stored routine. A name typed earlier could be
    // overwritten when the values arrive.
    await expect(field(page, 'Name')).toHaveValue(name);
    await field(page, 'Name').fill(`${name} (mine)`);
    await saveForm(page);
  }
  const after = all();
  expect(after.map(({ name }) => name)).toEqual(before.map(({ name }) => `${name} (mine)`));
  // The order counts too: each trigger must be equal to the one at the same position before,
  // although the whole form was saved.
  expect(after.map(({ trigger }) => trigger)).toEqual(before.map(({ trigger }) => trigger));
});

test('a webhook tells its address and, once, its secret', async ({ page, app, context }) => {
  // The test reads the clipboard from within the page, which the browser allows only with this
  // permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  const { switches } = app.platform;
  const { hostId } = studio;
  await signInByLink(page, app);
  await openRoutines(page, app, 'bruno');
  await button(page, 'Add a routine').click();
  await field(page, 'Name').fill('Thank for stars');
  await field(page, 'Instructions').fill('Write one kind line.');
  await row(page, 'Every day').click();
  await row(page, 'Webhook').click();
  await expect(page.getByText('Save the routine to get its address')).toBeVisible();
  await button(page, 'Filter events').click();
  await field(page, 'Event type').fill('star');
  await button(page, 'Add a filter').click();
  await field(page, 'JSON Pointer').fill('action');
  await expect(button(page, 'Save')).toBeDisabled();
  // A JSON Pointer that is not empty begins with a slash, so 'action' is not one, while '/action'
  // names the field at the top of the body.
  await field(page, 'JSON Pointer').fill('/action');
  await field(page, 'Value').fill('created');
  await button(page, 'Save').click();

  await button(page, 'Copy address').click();
  // Writing to the clipboard takes a moment, so the page's confirmation is awaited before the text
  // is read.
  await expect(button(page, 'Copied')).toBeVisible();
  expect(await copied()).toMatch(/^https:\/\/hooks\.example\//);
  await button(page, 'Copy secret').click();
  await expect(button(page, 'Copy address')).toBeVisible();
  const secret = await copied();
  expect(secret).toMatch(/^whsec_/);
  await letAppSave(page, 'Mira');
  // `isKept` runs inside the page and cannot see variables of the test, so the secret is handed
  // over as its argument. The app is given the chance to save first; a look before that would
  // prove little.
  expect(await page.evaluate(isKept, secret)).toBe(false);
  await button(page, 'Done').click();
  await expect(page.getByText(secret)).toBeHidden();
  await button(page, 'Back').click();

  const [made] = routinesOn(app).of(bruno).slice(-1);
  expect(made?.trigger).toMatchObject({
    eventType: 'star',
    filters: [{ pointer: '/action', value: 'created' }],
  });
  const routineId = made?.id ?? '';
  const event = { hostId, owner: bruno, routineId };
  // Two events that must not start the routine, each for its own reason. 'fork' is not the type
  // 'star'; the second has the right type, but its action is 'deleted' where the filter wants
  // 'created'.
  switches.sendToWebhook({ ...event, eventType: 'fork', body: {} });
  switches.sendToWebhook({ ...event, eventType: 'star', body: { action: 'deleted' } });
  await row(page, 'Thank for stars').click();
  await expect(page.getByText('Skipped: another event type')).toBeVisible();
  await expect(page.getByText('Skipped: the filters did not match')).toBeVisible();

  // Somebody else adds a filter while the user types in theirs.
  await row(page, 'Events').click();
  await field(page, 'Value').fill('edited');
  const added = { pointer: '/ref', value: 'main' };
  // The other member's version still has 'created', the value from before the user's typing. A
  // right merge takes the new '/ref' filter from here and keeps 'edited' from the form.
  const filters = [added, { pointer: '/action', value: 'created' }];
  const trigger = { kind: 'webhook', eventType: 'star', filters };
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path: EVENTS_ROUTES.saveRoutine,
    body: { ...made, trigger },
  });
  // Two pointer fields show that the page has taken in the other member's filter. Saving before
  // that would not test the merge.
  await expect(field(page, 'JSON Pointer')).toHaveCount(2);
  await button(page, 'Save').click();
  // Both filters have to be there, in this order and with nothing else, because the length of the
  // array is compared too.
  await expect
    .poll(() => routinesOn(app).of(bruno).at(-1)?.trigger)
    .toMatchObject({ filters: [added, { pointer: '/action', value: 'edited' }] });

  await button(page, 'Create a new secret').click();
  await answer(page, 'Create');
  await button(page, 'Copy secret').click();
  // The clipboard still holds the first secret until the new one is written, so the comparison is
  // repeated.
  await expect.poll(copied).not.toBe(secret);
});

test('a webhook whose answer got lost is there once, and gets another secret', async ({
  page,
  app,
}) => {
  const { hostId } = studio;
  await signInByLink(page, app);
  await openRoutines(page, app, 'bruno');
  await button(page, 'Add a routine').click();
  await field(page, 'Name').fill('Thank for stars');
  await field(page, 'Instructions').fill('Write one kind line.');
  await row(page, 'Every day').click();
  await row(page, 'Webhook').click();
  const path = ROUTINE_RECOVERY_ROUTES.saveRoutine;
  app.platform.switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save').click();
  // Without the answer the page has no secret to copy, so it offers to create a new one. The long
  // timeout leaves room for the app to find the routine that was saved.
  await button(page, 'Create a new secret').click({ timeout: 45_000 });
  await answer(page, 'Create');
  await expect(button(page, 'Copy secret')).toBeVisible();
  const made = routinesOn(app)
    .of(bruno)
    .filter(({ name }) => name === 'Thank for stars');
  expect(made).toHaveLength(1);
});

test('a routine that gets a webhook keeps its page, and the secret', async ({ page, app }) => {
  await signInByLink(page, app);
  await openRoutines(page, app, 'mira');
  await row(page, 'Morning report').click();
  await row(page, 'Every day').click();
  await row(page, 'Webhook').click();
  await button(page, 'Save').click();
  await expect(button(page, 'Copy secret')).toBeVisible();
  await expect(button(page, 'Save')).toBeHidden();
  // Nothing on the page would tell that a late refresh is over, so a fixed time is waited. The
  // check after it would then notice if the refresh had replaced the page and its secret.
  await page.waitForTimeout(1500);
  await expect(button(page, 'Copy secret')).toBeVisible();
  await button(page, 'Done').click();
  await expect(field(page, 'Name')).toHaveValue('Morning report');
  await button(page, 'Back').click();
  await expect(row(page, 'Morning report')).toContainText('Webhook');
});

test('replies go to another place, also once that is gone', async ({ page, app }) => {
  await signInByLink(page, app);
  await openRoutines(page, app, 'mira');
  await expect(page.getByText('Quiet hours are from 22:30 to 06:45.')).toBeVisible();
  await row(page, 'Numbers of the week').click();
  await row(page, '#numbers \\(off\\)').click();
  await button(page, 'Only this chat').click();
  await expect(row(page, '#numbers')).toBeHidden();
  // Loads the choice from the server again. No 'Save' was pressed, so choosing the place must have
  // stored it by itself.
  await page.reload();
  await expect(button(page, 'Only this chat')).toBeVisible();
});

test('routines are paused side by side, and a template is added once', async ({ page, app }) => {
  await signInByLink(page, app);
  await openRoutines(page, app, 'papers', workshop);
  const names = ['Journals, every day', 'Journals, on Sundays', 'Journals, on the 31st'];
  await expect(page.getByRole('tab', { name: 'Active 8' })).toBeVisible();
  // Each double press may pause one routine only: 8 active ones less 3 names leaves the 5 expected
  // below. If second presses counted too, fewer would be left.
  for (const name of names) {
    // The second press meets the next routine, which has come up into its place.
    await toggle(page, `Routine ${name}`).dblclick();
    await page.waitForTimeout(300);
  }
  await expect(page.getByRole('tab', { name: 'Active 5' })).toBeVisible();
  await page.getByRole('tab', { name: 'Paused' }).click();
  for (const name of names) await expect(toggle(page, `Routine ${name}`)).toBeEnabled();
  const paused = routinesOn(app, workshop)
    .of(papers)
    .filter(({ active }) => !active);
  // Other routines may have been paused before, so the list has to contain these names but need
  // not consist of them.
  expect(paused.map(({ name }) => name)).toEqual(expect.arrayContaining(names));

  await page.getByRole('tab', { name: 'Templates' }).click();
  // The second press must not add the template again. The later single press is told that the
  // routine exists, and the count at the end is one.
  await row(page, 'Research').dblclick();
  await expect(page.getByText('The routine has been added.')).toBeVisible();
  await row(page, 'Research').click();
  await expect(page.getByText('The agent already has this routine.')).toBeVisible();
  const added = routinesOn(app, workshop)
    .of(papers)
    .filter(({ name }) => name === 'Research');
  expect(added).toHaveLength(1);
});

test('what was typed outlives a server that is away, and a routine that is deleted', async ({
  page,
  app,
}) => {
  const { hostId } = studio;
  const { switches } = app.platform;
  await signInByLink(page, app);
  await openRoutines(page, app, 'mira');
  await row(page, 'Morning report').click();
  // This part has to be loaded before the server goes away, since the test later expects it to
  // stay on the page.
  await expect(page.getByText('Send replies to')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await field(page, 'Instructions').fill('Report in two lines.');
  await expect(button(page, 'Save')).toBeDisabled();
  // What only a server that is there can tell stays on the page.
  await expect(page.getByText('Run once when the server is back')).toBeVisible();
  await expect(page.getByText('Send replies to')).toBeVisible();
  switches.bringHostBack({ hostId });
  await expect(button(page, 'Save')).toBeEnabled({ timeout: 45_000 });
  const body = { id: 'morning-report', owner: mira };
  const ben = { hostId, email: 'ben@example.com' } as const;
  // Deleted by another member while the form holds unsaved text. The page has to say that the
  // routine is gone, and still keep what was typed.
  await switches.actAsMember({ ...ben, path: EVENTS_ROUTES.deleteRoutine, body });
  await expect(page.getByText('This routine no longer exists.')).toBeVisible();
  await expect(button(page, 'Delete routine')).toBeDisabled();
  await expect(field(page, 'Instructions')).toHaveValue('Report in two lines.');
});
