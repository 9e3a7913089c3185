/*
 * Changes a server's quiet hours and spend cap in the app and compares the outcome with what the
 * host itself holds. In both main tests another member writes to the same settings while the owner
 * has unsaved changes, and the owner's first save is lost on the way. The page then has to keep
 * what the owner changed, take over the rest from the other member, and save without another tap.
 * The last test opens both pages on servers with other roles and ages.
 */
import type { Page } from '@playwright/test';
import { QUIET_HOURS_ROUTES } from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import { SPEND_CAP_ROUTES } from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { HostSettings } from '../dev/host/hosts/state/host-settings';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chooseServer, saveForm, tab, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, library, boathouse } = HOSTS;
const { hostId } = studio;
const email = 'ben@example.com';

const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/**
 * Reads the host's own state, past the app, so it shows what was really stored. Call it again
 * after a save rather than keeping its result.
 */
const settingsOn = ({ platform }: RunningApp) => {
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host does not run.');
  return host.state.of(HostSettings);
};

test('an owner sets quiet hours over midnight, while an admin changes their days', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const path = QUIET_HOURS_ROUTES.update;
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await button(page, 'Quiet hours').click();
  await expect(title(page, 'Quiet hours')).toBeVisible();
  await expect(page.getByText(/Europe\/Berlin.*next day/)).toBeVisible();
  await app.look('quiet-hours');

  // The field keeps the keyboard: the page follows all the same.
  const setFrom = (time: string) => page.getByLabel('From', { exact: true }).fill(time);
  // The sample's end is 06:45 as well, and a span of no length is refused.
  await setFrom('06:45');
  await expect(page.getByText('Choose an end that differs from the start.')).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  // From 05:15 to 06:45 stays within one day; from 23:05 the same end falls on the next.
  await setFrom('05:15');
  await expect(page.getByText(/next day/)).toBeHidden();
  await setFrom('23:05');
  await expect(page.getByText(/next day/)).toBeVisible();

  // The page does not know of it yet.
  await button(page, 'Tue').click();
  const { enabled, start, end } = settingsOn(app).quietHours;
  // The other member sends the old times along with new days, so a save that simply wrote the
  // owner's whole form would undo this, and one that gave way would lose 23:05.
  await switches.actAsMember({
    hostId,
    email,
    path,
    body: { enabled, start, end, days: [2, 5, 6] },
  });
  // Set after the other member's write, which goes to the same path, so that it is the owner's
  // save that gets lost.
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save').click();
  // Friday comes from the other member's change, so seeing it pressed shows that the page has
  // taken that in. The long wait leaves time to notice the loss and try again.
  await expect(button(page, 'Fri')).toHaveAttribute('aria-pressed', 'true', { timeout: 45_000 });
  await expect(button(page, 'Save')).toBeHidden();
  // Both changes in one: the other member's days 2, 5 and 6 without Tuesday, which is 2, and the
  // owner's new start.
  const saved = { enabled: true, start: '23:05', end: '06:45', days: [5, 6] };
  expect(settingsOn(app).quietHours).toMatchObject(saved);

  await button(page, 'Fri').click();
  await button(page, 'Sat').click();
  await expect(page.getByText('Choose at least one day.')).toBeVisible();
  // Put back in another order than they were taken away: the order of taps must not count as a
  // change.
  await button(page, 'Sat').click();
  await button(page, 'Fri').click();
  await expect(button(page, 'Save'), 'all is as it was').toBeHidden();

  await toggle(page, 'Use quiet hours').click();
  switches.spoilNextRequest({ hostId, kind: 'error', path });
  await button(page, 'Save').click();
  await expect(page.getByText(/Try again/)).toBeVisible();
  // A failed save keeps the owner's choice on the page, so that it can be sent again.
  await expect(toggle(page, 'Use quiet hours')).not.toBeChecked();
  await saveForm(page);
  await expect.poll(() => settingsOn(app).quietHours).toMatchObject({ ...saved, enabled: false });
  expect(consoleErrors).toEqual([]);
});

test('an owner caps the spending at 12,5 dollars, and the overview knows it at once', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const path = SPEND_CAP_ROUTES.update;
  await signInByLink(page, app);
  await tab(page, 'Me').click();
  await button(page, 'Spend cap').click();
  await expect(title(page, 'Spend cap')).toBeVisible();
  await expect(
    page.getByText('The spend cap has been reached. The agents keep working.'),
  ).toBeVisible();
  await app.look('spend-cap');

  const amount = field(page, 'US dollars per month');
  // A comma counts as a decimal point, and 20,0 equals the cap of 2000 cents that is already set.
  await amount.fill('20,0');
  await expect(button(page, 'Save'), 'the same amount is no change').toBeHidden();
  // Cents are the smallest unit, so a third decimal is refused and not rounded.
  await amount.fill('12.505');
  await expect(page.getByText(/such as 12.50/)).toBeVisible();
  await expect(button(page, 'Save')).toBeDisabled();
  await amount.fill('12,5');
  // The amount is the one already set, so only the warning and the stop differ from what the page
  // knows.
  const body = { capCents: 2000, warnAtPercent: 60, hardStop: true };
  await switches.actAsMember({ hostId, email, path, body });
  switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'Save').click();
  await expect(field(page, 'Warn at this percentage of the cap')).toHaveValue('60', {
    timeout: 45_000,
  });
  // Saved amounts come back in one form: 12,5 was typed, 1250 cents are stored and 12.50 is shown.
  await expect(amount).toHaveValue('12.50', { timeout: 45_000 });
  await expect(page.getByText('of $12.50', { exact: true })).toBeVisible();
  // The stop was switched on by the other member; before, the same page said that the agents keep
  // working.
  await expect(
    page.getByText('The spend cap has been reached, so the agents have stopped.'),
  ).toBeVisible();
  // The owner's amount wins over the other member's 2000, whose two other fields stay.
  expect(settingsOn(app).spending).toMatchObject({ ...body, capCents: 1250 });

  await button(page, 'Back').click();
  // 30.00 spent of 12.50 makes 240 percent, so the overview already reckons with the new cap.
  await expect(button(page, 'Spend cap: 240%. $30.00 of $12.50')).toBeVisible();
  await button(page, 'Spend cap').click();
  await toggle(page, 'Cap spending').click();
  await expect(amount).toBeHidden();
  await button(page, 'Save').click();
  await expect(page.getByText('without a cap')).toBeVisible();
  // Without a cap the amount is null, while the warning and the stop are kept.
  expect(settingsOn(app).spending).toMatchObject({ ...body, capCents: null });
  expect(consoleErrors).toEqual([]);
});

test('an admin may change both; all others read why they can’t', async ({ page, app }) => {
  const { switches } = app.platform;
  // The ages are set before signing in, so the app meets the servers as they are from the start.
  switches.changeHostAge({ hostId: workshop.hostId, age: 'new' });
  switches.changeHostAge({ hostId: boathouse.hostId, age: 'older' });
  await signInByLink(page, app);
  // The settings pages carry no server in their address and show the chosen one, so the server has
  // to be picked first.
  const expectBoth = async (server: string, hours: string, cap: string) => {
    await page.goto(app.url);
    await chooseServer(page, server);
    await page.goto(`${app.url}/settings/quiet-hours`);
    await expect(page.getByText(hours)).toBeVisible();
    await page.goto(`${app.url}/settings/spend-cap`);
    await expect(page.getByText(cap)).toBeVisible();
  };
  await expectBoth(workshop.name, 'Use quiet hours', 'Cap spending');
  await expectBoth(
    library.name,
    'Only owners and admins of this server can set its quiet hours.',
    'Only owners and admins of this server can see its spending.',
  );
  await expectBoth(
    boathouse.name,
    'Update Dovik on this server to set quiet hours.',
    'Update Dovik on this server to cap its spending.',
  );
  await expect(page.getByRole('switch')).toHaveCount(0);
});
