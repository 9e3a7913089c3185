/*
 * Walks through the calendar of routines by week and by day and checks which runs it lists and at
 * what times. The times depend on the time zone of the browser, so one case fixes the zone and
 * looks for a change of the clocks, and another moves the phone to a new zone while the app is in
 * the background. The last one takes the host away and back, to tell apart what was read before,
 * what was not, and a reading that fails.
 */
import type { Page } from '@playwright/test';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, sendToApp, tab, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, library } = HOSTS;

/**
 * Goes by the text of the whole button, in which title and details follow each other without a
 * space. Hence patterns such as /^Morning report\d:30 AM/.
 */
const row = (page: Page, text: string | RegExp) =>
  page.getByRole('button').filter({ hasText: text });

/** A day of the strip, by how the week counts it from Monday. */
const dayOfWeek = (page: Page, index: number) =>
  page.getByRole('button', { name: /^[A-Z][a-z]+day, [A-Z][a-z]+ \d+, \d+ runs?$/ }).nth(index);

async function openCalendar(page: Page, app: RunningApp, hostId: string): Promise<void> {
  await signInByLink(page, app);
  await sendToApp(page, 'systemlink', `/server-routines?serverId=${hostId}`);
  await expect(title(page, 'Routines')).toBeVisible();
}

test('a week shows the first runs of each day, and a day all of them', async ({ page, app }) => {
  await signInByLink(page, app);
  await tab(page, 'Today').click();
  await button(page, 'Open the calendar').click();
  await expect(tab(page, 'Week')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Today')).toBeDisabled();
  await button(page, 'Next week').click();
  await expect(button(page, 'Today')).toBeEnabled();
  await app.look('calendar-week');

  // An hourly routine alone runs 24 times a day.
  const all = page.getByRole('button', { name: /^Show all \d+ runs of Monday, / });
  // Takes the first number in the label. With 30 runs the button has to say 26 more, as four are
  // shown already. Without a label or a number this is NaN, which fails the next check.
  const count = Number(/\d+/.exec((await all.getAttribute('aria-label')) ?? '')?.[0]);
  expect(count).toBeGreaterThan(24);
  await expect(all).toHaveText(`${count - 4} more`);
  await all.click();
  await expect(dayOfWeek(page, 0)).toHaveAttribute('aria-pressed', 'true');
  await expect(row(page, /^Morning report\d:30 AM · Mira · Active$/)).toBeAttached();
  await expect(row(page, /^Watch the price.*Finn · Paused$/).first()).toBeVisible();
  await app.look('calendar-day');

  // Turning the week keeps the chosen weekday, here Monday, and so does coming back from a
  // routine.
  await button(page, 'Next week').click();
  await expect(dayOfWeek(page, 0)).toHaveAttribute('aria-pressed', 'true');
  await row(page, /^Morning report/).click();
  await expect(page).toHaveURL(/\/agent-info\/mira\/routine\?.*recordId=morning-report/);
  await page.goBack();
  await expect(dayOfWeek(page, 0)).toHaveAttribute('aria-pressed', 'true');

  await button(page, 'Today').click();
  await expect(page.getByText(/^Today · /)).toBeVisible();
  // What comes next stands below a whole day.
  await page.mouse.move(200, 600);
  // One turn of the wheel may not reach the end, so scrolling and counting are repeated together.
  // The short timeout lets a failed count give way to the next turn quickly.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    const next = row(page, / at \d+:\d\d (AM|PM) · .* · Active$/);
    await expect(next).toHaveCount(6, { timeout: 500 });
  }).toPass();
});

test.describe('where the clocks change', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('a routine of Tokyo moves by an hour', async ({ page, app }) => {
    await openCalendar(page, app, library.hostId);
    await expect(page.getByText('Times in America/New York')).toBeAttached();
    const times = async () => {
      // evaluateAll does not wait, so a row has to be visible before the times are read, or the
      // list could be empty.
      await expect(row(page, /^返却のお知らせ.* · Active$/).first()).toBeVisible();
      return row(page, /^返却のお知らせ/).evaluateAll((rows) =>
        rows.map(({ textContent }) => /\d+:\d+ [AP]M/.exec(textContent)?.[0]),
      );
    };
    await button(page, 'Next week').click();
    const usual = (await times())[0];
    let seen = new Set([usual]);
    // Goes on until a single week shows two times, which is the week of the change. At most about
    // 34 weeks lie between two changes in New York, so 40 are enough from any date.
    for (let weeks = 0; weeks < 40 && seen.size === 1; weeks++) {
      await button(page, 'Next week').click();
      seen = new Set(await times());
    }
    // Tokyo has the same time all year. 18:00 there is 09:00 UTC, which is 5:00 AM in New York in
    // summer and 4:00 AM in winter.
    expect([...seen].sort()).toEqual(['4:00 AM', '5:00 AM']);
  });
});

test('the calendar follows a phone into another time zone', async ({ page, app }) => {
  await openCalendar(page, app, studio.hostId);
  const phone = await page.context().newCDPSession(page);
  await sendToApp(page, 'appstate', 'background');
  // Changed between background and active, so the return to the app is the moment at which it has
  // to notice the new zone.
  await phone.send('Emulation.setTimezoneOverride', { timezoneId: 'Asia/Tokyo' });
  await sendToApp(page, 'appstate', 'active');
  await expect(page.getByText('Times in Asia/Tokyo')).toBeAttached();
});

test('without its server, the calendar shows what was read before', async ({ page, app }) => {
  const { switches } = app.platform;
  // Of the others, the first day of a week may show none.
  const hourly = row(page, 'بريد الركّاب').first();
  await openCalendar(page, app, studio.hostId);
  await expect(hourly).toBeVisible();
  // Follows the check that the row is visible: only what has been read by now can still be shown
  // without the host.
  switches.takeHostOffline({ hostId: studio.hostId });
  await expect(page.getByText('This is the last reading.')).toBeVisible();
  await expect(hourly).toBeVisible();
  // Three weeks on, the calendar is past what was read, so it has to ask for a connection and not
  // show an empty week as if nothing ran.
  for (let weeks = 0; weeks < 3; weeks++) await button(page, 'Next week').click();
  await expect(page.getByText('Connect to this server to see its routines.')).toBeVisible();
  await expect(row(page, 'Watch the price')).toHaveCount(0);

  const path = TEAM_API_ROUTES.agent.routines('mira');
  // Set while the host is still away, so that the first reading of Mira's routines after its
  // return fails and Retry is needed. The long timeout leaves time for the connection to come
  // back.
  switches.spoilNextRequest({ hostId: studio.hostId, kind: 'error', status: 500, path });
  switches.bringHostBack({ hostId: studio.hostId });
  await button(page, 'Retry').click({ timeout: 45_000 });
  await expect(row(page, 'Watch the price').first()).toBeVisible();
});
