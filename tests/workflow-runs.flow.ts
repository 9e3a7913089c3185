/*
 * Follows workflow runs through the app, from the list of servers to a single run, while the
 * sample host loses answers, holds back events or acts for somebody else. The switches are set
 * just before the press they should affect, since several of them apply to the next request or
 * step. Run numbers and the host's own list of runs then show whether a press started one run,
 * none or two. Each test has its own way through the pages, and the later steps rely on the runs
 * made before them.
 */
import type { Page } from '@playwright/test';
import { WORKFLOWS_ROUTES } from '#/contracts/team-protocol/features/automation/workflows-v1';
import { Workflows } from '../dev/host/automation/state/workflows';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, hold, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const NEWSLETTER = 'Newsletter on Mondays';
const MAILS = 'Angry mails first';

/**
 * Only visible matches count, so that a page kept in the document behind the current one doesn't
 * make the locator ambiguous. A string matches any part of the name; a pattern can fix its start.
 */
const row = (page: Page, text: string | RegExp) =>
  page.getByRole('button', { name: text }).filter({ visible: true });
/**
 * A string has to match the whole text, while a pattern decides for itself how much it covers.
 */
const seen = (page: Page, text: string | RegExp) =>
  page.getByText(text, { exact: typeof text === 'string' }).filter({ visible: true });
const answer = (page: Page, text: string) =>
  page.getByRole('alertdialog').getByRole('button', { name: text, exact: true });

async function openTools(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', '/servers');
  await expect(row(page, /^Workflows,/)).toBeVisible();
}

test('from “1 waiting for you” to the decision, and whatever a run may need next', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  await openTools(page, app);
  await row(page, 'Workflows, 1 waiting for you').click();
  await row(page, `${NEWSLETTER}, Waiting for approval`).click();
  await row(page, 'Run 2 is waiting for you').click();
  await expect(seen(page, 'Send this to 3,180 readers?')).toBeVisible();
  await app.look('workflow-run');
  await button(page, 'Approve').click();
  await expect(button(page, 'Approve')).toBeHidden();
  await expect(seen(page, /^Done · /), 'the run goes on by itself').toBeVisible();
  await row(page, 'Show result').first().click();
  await expect(button(page, 'Hide result')).toBeVisible();

  await button(page, 'Back').click();
  await app.look('workflow');
  // Two troubles for the same press: the answer to the start gets lost, and then a step of the run
  // fails. The app must find Run 3 by itself, and "Retry" must bring that same run on to its
  // approval.
  switches.failNextWorkflowStep({ hostId });
  switches.spoilNextRequest({ hostId, kind: 'lost', path: WORKFLOWS_ROUTES.startRun });
  await button(page, 'Run').click();
  await expect(title(page, 'Run 3'), 'its answer got lost').toBeVisible({ timeout: 40_000 });
  await button(page, 'Retry').click();
  await expect(button(page, 'Approve')).toBeVisible();
  // Without events the page doesn't learn that the run was declined elsewhere and still shows
  // "Approve". The press then meets a decision already made and must explain this instead of
  // approving.
  switches.loseEvents({ hostId, on: true });
  switches.decideWorkflow({ hostId, workflowId: 'newsletter', approved: false });
  await button(page, 'Approve').click();
  await expect(page.getByRole('alertdialog')).toContainText('This step was declined');
  await answer(page, 'OK').click();
  // Events are still held back here, so the page has to fetch the new status because of the
  // refused press.
  await expect(seen(page, /^Stopped · /)).toBeVisible();
  switches.loseEvents({ hostId, on: false });

  await button(page, 'Back').click();
  await button(page, 'Run').click();
  // The number is the proof: had the lost answer led to a second start, this run would be Run 5.
  await expect(title(page, 'Run 4'), 'each press has started one run').toBeVisible();
  await button(page, 'Stop run').click();
  // The first "Stop run" only asks; the one in the dialog stops the run.
  await answer(page, 'Stop run').click();
  await expect(seen(page, /^Stopping · /)).toBeVisible();
  await expect(seen(page, /^Stopped · /)).toBeVisible();
});

test('a run whose start nobody can tell of is not started again from another page', async ({
  page,
  app,
}) => {
  const { switches } = app.platform;
  // Reads the runs from the host itself, because the app is kept from knowing them in this test.
  const runsOf = () =>
    app.platform.hosts
      .get(hostId)
      ?.state.of(Workflows)
      .runs.page({ workflowId: 'complaints', limit: 99 });
  await openTools(page, app);
  await row(page, /^Workflows,/).click();
  const before = runsOf()?.runs.length ?? 0;
  // All three ways to learn of the new run are closed: no events, no answer to the start and an
  // error instead of the list of runs. The app can only say that it doesn't know.
  switches.loseEvents({ hostId, on: true });
  switches.spoilNextRequest({ hostId, kind: 'lost', path: WORKFLOWS_ROUTES.startRun });
  switches.spoilNextRequest({ hostId, kind: 'error', path: WORKFLOWS_ROUTES.runs });
  await hold(page, row(page, MAILS));
  await button(page, 'Run').click();
  await expect(page.getByRole('alertdialog')).toBeVisible({ timeout: 40_000 });
  await answer(page, 'OK').click();

  await row(page, MAILS).click();
  // The same workflow is started again from its own page. The app must lead to the run that
  // already exists, so the host still has just one more than before.
  await button(page, 'Run').click();
  await expect(title(page, `Run ${before + 1}`)).toBeVisible();
  expect(runsOf()?.runs).toHaveLength(before + 1);
});

test('workflows that are pinned, have many runs, or are gone', async ({ page, app }) => {
  const { switches } = app.platform;
  await openTools(page, app);
  await row(page, /^Workflows,/).click();
  for (const name of [MAILS, NEWSLETTER]) {
    await hold(page, row(page, name));
    await button(page, 'Pin').click();
    // The dialog has to be gone before the next row is held, or it would cover the list.
    await expect(page.getByRole('dialog')).toBeHidden();
  }
  await app.look('workflows');
  await button(page, 'Back').click();
  const pinned = row(page, new RegExp(`^(${MAILS}|${NEWSLETTER}),`));
  // The pinned workflows stand in the order in which they were pinned.
  await expect(pinned).toHaveText([new RegExp(MAILS), new RegExp(NEWSLETTER)]);
  const decline = async (run: string) => {
    await button(page, 'Decline').click();
    await expect(seen(page, /^Stopped · /)).toBeVisible();
    // The title is checked after declining, because another run may be waiting by then and must
    // not take the place of the one just decided.
    await expect(title(page, run)).toBeVisible();
    await button(page, 'Back').click();
  };
  await button(page, `Review ${NEWSLETTER}`).click();
  await expect(title(page, 'Run 2')).toBeVisible();
  // Another member starts Run 3 while Run 2 is open. Declining must still apply to Run 2, and the
  // next "Review" must lead to Run 3.
  await switches.actAsMember({
    hostId,
    email: 'ben@example.com',
    path: WORKFLOWS_ROUTES.startRun,
    body: { workflowId: 'newsletter', requestId: 'of-ben' },
  });
  await decline('Run 2');
  await button(page, `Review ${NEWSLETTER}`).click();
  await decline('Run 3');
  await button(page, `Run ${NEWSLETTER}`).click();
  // With nothing left to review, the button starts a run, and then it leads to that run instead of
  // starting another.
  await expect(button(page, `Show the run of ${NEWSLETTER}`)).toBeVisible();

  await pinned.first().click();
  await row(page, 'All runs').click();
  await expect(row(page, /^Run \d+,/)).toHaveCount(20);
  switches.spoilNextRequest({ hostId, kind: 'error', path: WORKFLOWS_ROUTES.runs });
  await button(page, 'Load older runs').click();
  await expect(seen(page, 'Could not load the runs. Try again.')).toBeVisible();
  // A failed request for older runs leaves the 20 already loaded in place.
  await expect(row(page, /^Run \d+,/)).toHaveCount(20);
  // The delay of 1.5 seconds leaves time to change the workflow while the older runs are still on
  // their way.
  switches.spoilNextRequest({ hostId, kind: 'late', delayMs: 1500, path: WORKFLOWS_ROUTES.runs });
  await button(page, 'Load older runs').click();
  await expect(row(page, 'Loading…')).toBeVisible();
  const fields = { task: 'Read them twice.' };
  switches.changeWorkflow({ hostId, workflowId: 'complaints', nodeId: 'read', fields });
  // Two pages of 20 make 40. A list reloaded because of the change must neither drop the older
  // page nor show a run twice.
  await expect(row(page, /^Run \d+,/), 'news come in between').toHaveCount(40);
  await button(page, 'Load older runs').click();
  await expect(row(page, 'Run 1,')).toBeVisible();
  await expect(button(page, 'Load older runs')).toBeHidden();

  switches.takeHostOffline({ hostId });
  await expect(seen(page, /^This server is not connected/)).toBeVisible();
  await expect(row(page, 'Run 1,'), 'what was read stays in sight').toBeVisible();
  const other = `/server-workflows/workflow?serverId=${hostId}&workflowId=trip`;
  await sendToApp(page, 'systemlink', other);
  // This workflow had not been opened before the connection was lost, so there is nothing to show,
  // unlike the list of runs above. It appears without another press once the host is back.
  await expect(seen(page, 'Connect to this server to see its workflows.')).toBeVisible();
  switches.bringHostBack({ hostId });
  await expect(title(page, 'Sunday trip')).toBeVisible({ timeout: 30_000 });
  const deletion = { path: WORKFLOWS_ROUTES.delete, body: { workflowId: 'trip' } };
  // Deleted by another member while its page is open, so the page has to learn of it from the
  // host.
  await switches.actAsMember({ hostId, email: 'ben@example.com', ...deletion });
  await expect(seen(page, 'This workflow no longer exists.')).toBeVisible();
});
