/*
 * Creates and edits workflows through the app's pages and then compares the result with the graph
 * kept by the sample host. The helpers move between the editor's list of steps, the page of a
 * single step and the dialogs, and most of them wait until the page or dialog they used is gone,
 * so that the next action doesn't land on it. Changes by another device are made on the host
 * itself, through the switches or its state, while the editor is open. What counts as saved is
 * read from the host, not from the screen.
 */
import type { Page } from '@playwright/test';
import { WORKFLOWS_ROUTES } from '#/contracts/team-protocol/features/automation/workflows-v1';
import { Workflows } from '../dev/host/automation/state/workflows';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, title } from './elements';
import { isKept, letAppSave } from './saved';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * The name is read as a pattern for the start of the label, so "Approval" also finds "Approval,
 * Warn everybody?". A comma at the end, as in "Day,", tells a field from one with a longer name
 * such as "Day of the month".
 */
const row = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });

/** The place in a workflow where "Add a step" stands, from the top. */
async function addStep(page: Page, place: number, kind: string): Promise<void> {
  // The second click meets a kind of step, which nobody has chosen.
  await button(page, 'Add a step').nth(place).dblclick();
  await row(page, kind).click();
  await expect(title(page, 'Add a step')).toBeHidden();
}

/**
 * Starts and ends on the list of steps. The step is found by the start of its label, the field by
 * its exact name.
 */
async function fillStep(page: Page, step: string, name: string, text: string): Promise<void> {
  await row(page, step).click();
  await field(page, name).fill(text);
  await button(page, 'Back').click();
  await expect(field(page, name)).toBeHidden();
}

/**
 * The row is found by the start of its label, but the option must match exactly and is looked for
 * in the dialog only, so an equal text on the page behind it doesn't interfere.
 */
async function choose(page: Page, name: string, option: string): Promise<void> {
  await row(page, name).click();
  await page.getByRole('dialog').getByRole('button', { name: option, exact: true }).click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true }).click();

/**
 * Gives the host's own state, which tests both read and change. It throws when the host is
 * missing, so that a test stops here and not at a puzzling comparison later.
 */
function workflowsOn({ platform }: RunningApp): Workflows {
  const state = platform.hosts.get(hostId)?.state.of(Workflows);
  if (!state) throw new Error('The server does not run.');
  return state;
}

const graphOf = (app: RunningApp, workflowId: string) =>
  workflowsOn(app).workflow(workflowId).graph;

/** From its page, as people get there. */
async function edit(page: Page, app: RunningApp, workflowId: string): Promise<void> {
  await page.goto(
    `${app.url}/server-workflows/workflow?serverId=${hostId}&workflowId=${workflowId}`,
  );
  await button(page, 'Edit').click();
  await expect(title(page, 'Edit workflow')).toBeVisible();
}

test('a workflow is made from nothing, once, reads the same again, and runs that way', async ({
  page,
  app,
  consoleErrors,
}) => {
  const state = workflowsOn(app);
  // The host comes with sample workflows, so the test counts from their number.
  const before = state.summaries.length;
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-workflows?serverId=${hostId}`);
  await button(page, 'New workflow').click();
  await expect(button(page, 'Create')).toBeDisabled();
  await field(page, 'Name').fill('Tide news');
  await row(page, 'Manually').click();
  await row(page, 'On a schedule').click();
  // Picked from a list with a 12-hour clock; the saved workflow is read back below as 16:15.
  await choose(page, 'Time,', '4:15 PM');
  await button(page, 'Back').click();

  await addStep(page, 0, 'Agent');
  // A step that still lacks something blocks the whole workflow: "Create" stays disabled until the
  // agent is chosen.
  await expect(button(page, 'Create')).toBeDisabled();
  await button(page, 'Agent: Choose an agent.').click();
  await row(page, 'Mira').click();
  await field(page, 'Task').fill('Read the tide tables.');
  await button(page, 'Back').click();
  // Once the agent is there, the first "Add a step" stands below it. Places 0 to 3 therefore
  // append one step after the other, which gives the order read back further down.
  await addStep(page, 0, 'Condition');
  await fillStep(page, 'Condition', 'What must be true?', 'The harbour floods.');
  await addStep(page, 1, 'Approval');
  await fillStep(page, 'Approval', 'Question', 'Warn everybody?');
  await addStep(page, 2, 'Model');
  await addStep(page, 3, 'Result');

  // The answer to the next create request gets lost, so the app can't tell at first whether the
  // workflow exists. It has to find out without creating a second one, which the count of before +
  // 1 checks.
  app.platform.switches.spoilNextRequest({
    hostId,
    kind: 'lost',
    path: WORKFLOWS_ROUTES.create,
  });
  await button(page, 'Create').click();
  // While the outcome is open the form is locked, so nothing can be typed that the sent request
  // doesn't contain.
  await expect(field(page, 'Name')).not.toBeEditable();
  await expect(title(page, 'Tide news')).toBeVisible({ timeout: 45_000 });
  expect(state.summaries).toHaveLength(before + 1);

  await button(page, 'Edit').click();
  await expect(button(page, 'On a schedule, Every day at 16:15')).toBeVisible();
  const steps = page.getByRole('button', { name: /^(Agent|Condition|Approval|Model|Result)/ });
  await expect(steps).toHaveCount(5);
  // The labels come in the order of the page, so this checks the sequence of the steps as well as
  // their contents.
  expect(await steps.evaluateAll((rows) => rows.map((each) => each.ariaLabel))).toEqual([
    'Agent: Mira, Read the tide tables.',
    'Condition, The harbour floods.',
    'Approval, Warn everybody?',
    'Model, Reply to the input',
    'Result, Notify me',
  ]);
  // "Save" shows only when something differs from the saved workflow. Its absence proves that
  // opening the editor changed nothing by itself.
  await expect(button(page, 'Save')).toBeHidden();
  await button(page, 'Back').click();

  await button(page, 'Run').click();
  await button(page, 'Approve').click();
  await expect(page.getByText('Skipped')).toBeVisible();
  // Asks the host, as the run ends on its own some time after the approval. The optional steps let
  // the poll go on while there is no last run yet.
  await expect.poll(() => state.summaries[0]?.lastRun?.status).toBe('done');
  expect(consoleErrors).toEqual([]);
});

test('what another device saves or deletes meanwhile takes nothing away', async ({ page, app }) => {
  const { switches } = app.platform;
  const state = workflowsOn(app);
  const workflowId = 'newsletter';
  const taskOf = (nodeId: string) =>
    state.workflow(workflowId).graph.nodes.find(({ id }) => id === nodeId)?.fields.task;
  // Changes the step "write" alone, while the user edits "collect". That way the checks can tell
  // whose version was kept.
  const changeElsewhere = (task: string) =>
    switches.changeWorkflow({ hostId, workflowId, nodeId: 'write', fields: { task } });
  await signInByLink(page, app);
  await edit(page, app, workflowId);

  await field(page, 'Name').fill('');
  await expect(button(page, 'Save')).toBeDisabled();
  await expect(page.getByText('Give the workflow a name.')).toBeVisible();
  await field(page, 'Name').fill('Newsletter');
  await fillStep(page, 'Agent: Mira', 'Task', 'Ferries only.');
  // Leaving by the app's button and leaving by the browser's history must both ask before unsaved
  // changes are dropped.
  await button(page, 'Back').click();
  await answer(page, 'Keep editing');
  await page.goBack();
  await answer(page, 'Keep editing');

  changeElsewhere('Two lines.');
  await button(page, 'Save').click();
  await answer(page, 'Keep mine');
  await expect(title(page, 'Newsletter')).toBeVisible();
  // "Keep mine" saves the editor's version as a whole: "collect" has the user's new task, and
  // "write" has the text the editor had loaded instead of "Two lines."
  expect([taskOf('collect'), taskOf('write')]).toEqual([
    'Ferries only.',
    'Make three short paragraphs of it.',
  ]);

  await button(page, 'Edit').click();
  await button(page, 'More for Approval').click();
  // Gives the editor an unsaved change, so that loading the other version has something to
  // replace.
  await page.getByRole('dialog').getByRole('button', { name: 'Move up' }).click();
  changeElsewhere('One line.');
  await button(page, 'Save').click();
  await answer(page, 'Load the other one');
  await expect(page.getByRole('button', { name: /^Agent: .+, One line\.$/ })).toBeVisible();
  // After loading, the editor equals the host again and nothing is left to save, not even the
  // moved step.
  await expect(button(page, 'Save')).toBeHidden();

  await field(page, 'Name').fill('Mine');
  // Removed directly on the host while a new name is being typed. The text must stay in the field
  // although it can't be saved any more, and leaving still asks before discarding it.
  state.remove(workflowId);
  await expect(page.getByText('This workflow no longer exists.').last()).toBeVisible();
  await expect(field(page, 'Name')).toHaveValue('Mine');
  await expect(button(page, 'Save')).toBeDisabled();
  await page.goBack();
  await answer(page, 'Discard');
  await expect(field(page, 'Name')).toBeHidden();
});

test('whatever the phone can’t show of a workflow is kept', async ({ page, app }) => {
  await signInByLink(page, app);
  // Each workflow is paired with the id of its model step, the one node that the edit below may
  // change.
  for (const [workflowId, step] of [
    ['poster', 'words'],
    ['sketch', 'collect'],
  ] as const) {
    // A full copy, so that the comparison doesn't depend on objects which the host may change when
    // it saves.
    const before = structuredClone(graphOf(app, workflowId));
    await edit(page, app, workflowId);
    await fillStep(page, 'Model', 'Prompt', 'Be brief.');
    await button(page, 'Save').click();
    await expect(title(page, 'Edit workflow')).toBeHidden();
    const { nodes, edges, strokes } = graphOf(app, workflowId);
    // Edges are compared in order by their two ends and their type; other fields of an edge are
    // not checked here. The strokes are compared whole.
    const ways = (all: typeof edges) => all.map(({ from, to, type }) => [from, to, type]);
    expect([ways(edges), strokes]).toEqual([ways(before.edges), before.strokes]);
    // The expected list is the old one with a single prompt replaced, so a node that lost any
    // other field, or its place in the list, makes this fail.
    expect(nodes).toEqual(
      before.nodes.map((node) =>
        node.id === step ? { ...node, fields: { ...node.fields, prompt: 'Be brief.' } } : node,
      ),
    );
  }
  // This one has a step that only a newer app knows.
  await page.goto(`${app.url}/workflow-editor?serverId=${hostId}&workflowId=song`);
  await expect(field(page, 'Name')).not.toBeEditable();
  await expect(
    page.getByText('Update the app to see and edit all of this workflow.'),
  ).toBeVisible();
  // The workflow opens for reading only: saving it from here could drop the step that this app
  // doesn't understand.
  await expect(button(page, 'Add a step')).toBeHidden();
});

test('a result that goes elsewhere can be brought to the phone', async ({ page, app }) => {
  await signInByLink(page, app);
  await edit(page, app, 'release-notes');
  await row(page, 'Result').click();
  const notify = button(page, 'Notify me');
  // The result starts out with another target, so the press below is a real change and not a
  // repetition.
  await expect(notify).toHaveAttribute('aria-pressed', 'false');
  await notify.click();
  await expect(notify).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Back').click();
  await button(page, 'Save').click();
  await expect(title(page, 'Edit workflow')).toBeHidden();
  const output = graphOf(app, 'release-notes').nodes.find(({ kind }) => kind === 'output');
  expect(output?.fields.target).toBe('notify');
});

test.describe('on a clock of 24 hours', () => {
  // With this locale the times are offered as "18:30", while the first test above picks "4:15 PM".
  test.use({ locale: 'en-GB' });

  test('a workflow starts by every kind of schedule, or by a call', async ({
    page,
    app,
    context,
  }) => {
    // Reading the clipboard from the page needs this permission; the checks of the copied address
    // and secret depend on it.
    await context.grantPermissions(['clipboard-read', 'clipboard-write']);
    const copied = () => page.evaluate(() => navigator.clipboard.readText());
    const trigger = () => graphOf(app, 'newsletter').nodes.find(({ kind }) => kind === 'trigger');
    // Must be called on the page of the schedule and returns there after saving. Each block thus
    // begins with a schedule that was loaded from the host, not with what the editor still had in
    // memory.
    const save = async () => {
      await button(page, 'Back').click();
      await button(page, 'Save').click();
      await expect(title(page, 'Edit workflow')).toBeHidden();
      await button(page, 'Edit').click();
      await row(page, 'On a schedule').click();
    };
    const interval = {
      ...{ kind: 'interval', amount: 45, unit: 'minutes' },
      anchorAt: '2027-01-01T06:00:00.000Z',
    } as const;
    // Writes an interval into the host's trigger before the editor loads it. If there were no
    // trigger, the values would go into a throwaway object and the comparison below would fail.
    Object.assign(trigger() ?? {}, { schedule: interval });
    await signInByLink(page, app);
    await edit(page, app, 'newsletter');

    await row(page, 'On a schedule').click();
    await expect(row(page, 'Schedule, Custom')).toBeVisible();
    await button(page, 'Back').click();
    // Changes another step so that there is something to save. The schedule page is opened but not
    // touched, and the interval with its anchor must come back unaltered.
    await fillStep(page, 'Approval', 'Question', 'Send it?');
    await row(page, 'On a schedule').click();
    await save();
    expect(trigger()?.schedule).toEqual(interval);

    await choose(page, 'Schedule', 'Every month');
    await choose(page, 'Day of the month', '31');
    await expect(page.getByText('Months with fewer than 31 days are skipped.')).toBeVisible();
    await choose(page, 'Time', '18:30');
    await save();
    expect(trigger()?.schedule).toEqual({ kind: 'monthly', day: 31, time: '18:30' });

    // February has no 31st, so the day chosen before is lowered to 29. The yearly schedule is not
    // saved; it is followed at once by a weekly one.
    await choose(page, 'Schedule', 'Every year');
    await choose(page, 'Month', 'February');
    await expect(row(page, 'Day of the month, 29')).toBeVisible();
    await choose(page, 'Schedule', 'Every week');
    await choose(page, 'Day,', 'Friday');
    await save();
    // Friday is stored as 5. The time was not chosen again: 18:30 is carried over from the monthly
    // schedule through the change of kind.
    expect(trigger()?.schedule).toEqual({ kind: 'weekly', weekday: 5, time: '18:30' });

    await choose(page, 'Schedule', 'Every day');
    // Friday is carried over from the weekly schedule and Monday is added to it. After the change
    // to "Every hour" both are still there, stored as [1, 5].
    await button(page, 'Monday').click();
    await choose(page, 'Schedule', 'Every hour');
    await page.getByRole('switch', { name: 'All day' }).click();
    await choose(page, 'Interval,', 'Every 2 hours');
    await save();
    // Only the named fields are compared, so the time may hold further ones.
    expect(trigger()?.schedule).toMatchObject({
      days: { days: [1, 5] },
      time: { kind: 'every', amount: 2, unit: 'hours' },
    });

    await choose(page, 'Schedule', 'Custom');
    // An empty expression and one that is no cron expression must both block saving, and the row
    // on the editor's page must say what to correct.
    for (const useless of ['', 'on fridays']) {
      await field(page, 'Cron expression').fill(useless);
      await button(page, 'Back').click();
      await expect(button(page, 'Save')).toBeDisabled();
      await button(page, 'On a schedule: Correct the schedule.').click();
      await choose(page, 'Schedule', 'Custom');
    }
    // The spaces at both ends are dropped when it is saved; those between the five fields remain.
    await field(page, 'Cron expression').fill(' */20 9-17 * * 1-5 ');
    await save();
    expect(trigger()?.schedule).toEqual({ kind: 'custom', expression: '*/20 9-17 * * 1-5' });

    await row(page, 'By webhook').click();
    // A webhook has no address until the host has stored the workflow, so the test saves and opens
    // the editor again before it copies one.
    await expect(page.getByText('Save the workflow to get its address.')).toBeVisible();
    await button(page, 'Back').click();
    await button(page, 'Save').click();
    await button(page, 'Edit').click();
    await row(page, 'By webhook').click();
    await row(page, 'Copy webhook address').click();
    await expect.poll(copied).toMatch(/^https:\/\/hooks\.example\//);
    await button(page, 'Create a new secret').click();
    // Read from the screen before "Copy" is pressed, because the secret disappears with that press
    // and is not shown again.
    const secret = await page.getByText(/^whsec_/).innerText();
    await answer(page, 'Copy');
    await expect.poll(copied).toBe(secret);
    await expect(page.getByText(secret)).toBeHidden();
    await letAppSave(page, 'Mira');
    // The check runs in the page, so the secret is handed over as an argument. The app gets the
    // chance to save first; otherwise false might only mean that nothing had been written yet.
    expect(await page.evaluate(isKept, secret)).toBe(false);
  });
});
