/*
 * Follows the Today page through its lists of what runs now, what is scheduled and what is done,
 * while the tests end threads, stop routines and cut off servers behind the app's back. Time
 * matters throughout: the tests run in a zone where it is afternoon, and some move the page's
 * clock to a later midnight. The last ones reload the page or spoil a request to see what remains
 * on screen when a server does not answer.
 */
import type { Page } from '@playwright/test';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chooseServer, sendToApp } from './elements';
import { letAppSave } from './saved';
import { signInByLink } from './sign-in';

/** Where it is afternoon now: what the servers did a few hours ago belongs to the same day there. */
function afternoonZone(): string {
  // The hour in UTC decides how far to shift: at 9 the result is 5 and Etc/GMT-5, at 20 it is -6
  // and Etc/GMT+6, and both read 14 o'clock. The shift stays between 14 and -9, which these zones
  // cover.
  const ahead = 14 - new Date().getUTCHours();
  // These zones count the other way round.
  return `Etc/GMT${ahead < 0 ? '+' : '-'}${Math.abs(ahead)}`;
}

// Worked out once as the file loads. The group about clock changes sets its own zone over it.
test.use({ timezoneId: afternoonZone() });

const { hostId } = HOSTS.studio;
const mira = { hostId, agentId: 'mira' };

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
const row = (page: Page, text: string) => page.getByRole('button', { name: text });

async function openToday(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await tab(page, 'Today').click();
  await row(page, 'Who sits where at the breakfast').waitFor();
}

test('the lists of the day follow what agents do', async ({ page, app }) => {
  await openToday(page, app);
  await expect(row(page, 'Who sits where at the breakfast')).toContainText('Working');
  const { switches } = app.platform;
  // Its next run may be later on the same day.
  const report = row(page, 'Morning report').filter({ hasText: 'Working' });
  // The run has to show up here before the Schedule tab is opened for the first time; the text is
  // what a failure reports.
  await expect(report, 'nobody has opened the schedule').toBeVisible();
  await app.look('today-now');
  switches.startThread({ ...mira, text: 'Count the gulls' });
  // The text of neighbouring elements is joined without a space, hence the name running into the
  // next word.
  await expect(row(page, 'Count the gulls')).toContainText('Answered · MiraDue');
  switches.endThread({ ...mira, taskId: 'task-seating', outcome: 'failed' });
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();

  await tab(page, 'Schedule').click();
  await expect(report).toBeVisible();
  await expect(page.getByText(/^\d+ of \d+ routine runs done$/)).toBeVisible();
  await app.look('today-schedule');
  const owner = { kind: 'agent', id: 'mira' } as const;
  const run = { hostId, owner, routineId: 'morning-report' };
  switches.runRoutine({ ...run, status: 'cancelled' });
  await expect(row(page, 'Morning report').filter({ hasText: 'Stopped' })).toBeVisible();

  await tab(page, 'Done').click();
  await expect(row(page, 'Press list for Tuesday')).toBeVisible();
  // A thread that failed leaves the list of running ones without turning up among those that are
  // done.
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();
  await row(page, 'Press list for Tuesday').click();
  await expect(page).toHaveURL(/\/task\/task-press-list\?.*agentId=mira/);
});

/** Sets the phone's clock to the start of the next day, or of the next one with so many hours. */
async function skipToDay(page: Page, hours?: number): Promise<string> {
  // Runs in the page, so days are those of the page's time zone. With a length given, that zone
  // must have a day of that length, or the search does not end.
  const day = await page.evaluate((length) => {
    const { now } = Date;
    const date = new Date(now());
    // Builds midnight from the parts of the date instead of adding 24 hours, so that it stays
    // right across clock changes and ends of months.
    const midnight = (days: number) =>
      new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
    let days = 1;
    // Compares two midnights in a row: a day of 23 hours is 82,800,000 milliseconds long. Without
    // a length the loop is skipped and the next day is taken.
    while (length && midnight(days + 1) - midnight(days) !== length * 3_600_000) days++;
    const ahead = midnight(days) - now();
    // The clock keeps running from the new midnight. A second call wraps the clock already moved,
    // so it searches on from the day reached before. Loading the page anew undoes all of it.
    Date.now = () => now() + ahead;
    return new Date(midnight(days)).toLocaleDateString('en-US', {
      weekday: 'long',
      day: 'numeric',
      month: 'long',
    });
  }, hours);
  // Leaving the app and coming back is what gives it reason to look at the date again.
  await sendToApp(page, 'appstate', 'background');
  await sendToApp(page, 'appstate', 'active');
  return day;
}

test('at midnight another day begins, also for who comes back to the app', async ({
  page,
  app,
}) => {
  await openToday(page, app);
  // The new day may have a run of its own.
  const finished = row(page, 'Morning round').filter({ hasText: 'Done' });
  await tab(page, 'Schedule').click();
  // Seen here first, so that its absence after midnight means something.
  await expect(finished).toBeVisible();
  await tab(page, 'Done').click();
  await expect(row(page, 'Press list for Tuesday')).toBeVisible();
  // The argument is awaited before the check begins, so the clock has already moved when the page
  // is searched for the new date.
  await expect(page.getByText(await skipToDay(page))).toBeVisible();
  await expect(page.getByText('Nothing finished yet today')).toBeVisible();
  await tab(page, 'Schedule').click();
  await expect(finished).toHaveCount(0);
  await expect(row(page, 'Watch the price of the early train').first()).toContainText('Paused');
  await expect(page.getByText(/^0 of \d+ routine runs done$/)).toBeVisible();
});

test.describe('where the clocks change', () => {
  test.use({ timezoneId: 'Europe/Berlin' });

  test('an hourly routine runs once in each hour of a day, and one of Tokyo by the time there', async ({
    page,
    app,
  }) => {
    await openToday(page, app);
    await tab(page, 'Schedule').click();
    // In Berlin one day in spring lacks an hour and one in autumn has an extra one. An hourly
    // routine must therefore fill 23 rows and then 25, not 24 both times.
    for (const hours of [23, 25]) {
      await expect(page.getByText(await skipToDay(page, hours))).toBeVisible();
      await expect(row(page, 'بريد الركّاب')).toHaveCount(hours);
    }
    await tab(page, 'Chats').click();
    await chooseServer(page, HOSTS.library.name);
    await tab(page, 'Today').click();
    await tab(page, 'Schedule').click();
    await expect(row(page, '返却のお知らせ')).toContainText('10:00 AM');
  });
});

test('after a restart without its host, today shows what was saved, and when', async ({
  page,
  app,
}) => {
  await openToday(page, app);
  // The reload drops what the page holds in memory, so the list must have been stored before that.
  await letAppSave(page, 'today.now');
  for (const away of app.platform.hosts.keys()) {
    app.platform.switches.takeHostOffline({ hostId: away });
  }
  await page.reload();
  await expect(row(page, 'Who sits where at the breakfast')).toBeVisible();
  await expect(page.getByText(/^Saved /)).toBeVisible();
  await expect(page.getByText(/This is what was last saved from Studio\.$/)).toBeVisible();
  await app.look('today-saved');

  // Ended while the server is out of reach: the app keeps showing the saved row and can learn of
  // the end only once the server is back.
  app.platform.switches.endThread({ ...mira, taskId: 'task-seating', outcome: 'completed' });
  app.platform.switches.bringHostBack({ hostId });
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();
  await expect(row(page, 'Press list for Tuesday')).toBeVisible();
  await expect(page.getByText(/^Saved /)).toBeHidden();
});

test('a server that goes away while it is asked takes nothing of what was saved with it', async ({
  page,
  app,
}) => {
  await openToday(page, app);
  await letAppSave(page, 'today.now');
  const { switches } = app.platform;
  const path = AGENT_TASKS_ROUTES.list;
  // The answer is held back for a minute, which leaves time to take the server away while the
  // request is still open.
  switches.spoilNextRequest({ hostId, kind: 'late', path, delayMs: 60_000 });
  await page.reload();
  await expect(page.getByText('Updating…')).toBeVisible();
  switches.takeHostOffline({ hostId });
  await expect(page.getByText(/This is what was last saved from Studio\.$/)).toBeVisible();
  await expect(row(page, 'Who sits where at the breakfast')).toBeVisible();
  // A server that is away counts as offline, not as a failed request, so there is nothing to
  // retry.
  await expect(button(page, 'Retry')).toBeHidden();
});

test('one list that fails takes nothing else away', async ({ page, app }) => {
  await signInByLink(page, app);
  // Set after signing in and just before the tab is opened, so that it hits the request for this
  // page. It is a single fault, so Retry gets a real answer.
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path: AGENT_TASKS_ROUTES.list });
  await tab(page, 'Today').click();
  await row(page, 'Fahrtenbuch 2026').waitFor();
  await expect(page.getByText(/^Not everything could be loaded/)).toBeVisible();
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();
  await app.look('today-failed');
  await button(page, 'Retry').click();
  await expect(row(page, 'Who sits where at the breakfast')).toBeVisible();
  await expect(button(page, 'Retry')).toBeHidden();
});
