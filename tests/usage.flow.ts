/*
 * Walks through the usage of an agent, the usage of a server and the month's spending, and
 * compares what the page shows with figures the test works out itself. `counted` runs the
 * simulated server's own analytics over its live state, and small formatters bring the results
 * into the page's wording. Through `switches` the tests make requests fail or hang, take the
 * server offline, change its age or set its spending, and then wait for the page to follow. The
 * chart is a single slider, so a day is picked by position or arrow key.
 */
import type { Locator, Page } from '@playwright/test';
import { addCalendarDays, lastUsageDays } from '#/base/calendar-days';
import { analyticsTokens, type HostAnalytics } from '#/contracts/hosts/usage-analytics';
import { SPEND_CAP_ROUTES } from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { hostAnalytics } from '../dev/host/hosts/state/analytics';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, chooseServer, tab, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, library } = HOSTS;
const { hostId } = studio;
/**
 * For expectations that wait until the app has noticed by itself that a server went away or came
 * back.
 */
const OFFLINE = { timeout: 45_000 };

const chart = (page: Page): Locator => page.getByRole('slider');

/** What the server has counted, which the page has to show. */
function counted({ platform }: RunningApp, days: number, agentId?: string): HostAnalytics {
  // Read anew on each call, so the figures fit the state of the server at that moment. Without an
  // `agentId` the report covers the whole server.
  const host = platform.hosts.get(hostId);
  if (!host) throw new Error('The host does not run.');
  return hostAnalytics(host.state.agents, { ...lastUsageDays(days), agentId });
}

/**
 * Groups digits as the page does: 1234567 becomes '1,234,567'.
 */
const number = (value: number) => value.toLocaleString('en-US');
const tokensOf = ({ totals }: HostAnalytics) => number(analyticsTokens(totals));
/**
 * Four decimals, so 0.5 reads '$0.5000'. A null cost would read '$undefined' and match nothing, so
 * the reports compared here need an estimate.
 */
const dollars = (value: number | null) => `$${value?.toFixed(4)}`;

test('the owner goes through the usage of an agent, day by day', async ({
  page,
  app,
  consoleErrors,
}) => {
  const { switches } = app.platform;
  const path = TEAM_API_ROUTES.analytics;
  await signInByLink(page, app);
  // Has to be armed before the page opens, since the first load is the request that should fail.
  switches.spoilNextRequest({ hostId, kind: 'error', path });
  await page.goto(`${app.url}/agent-info/mira/usage?serverId=${hostId}`);
  await expect(title(page, 'Usage · Mira')).toBeVisible();
  await expect(page.getByText('Could not load the usage')).toBeVisible();
  await button(page, 'Retry').click();
  // Thirty days are the period the page starts with, before anything has been clicked.
  await expect(tab(page, '30 days')).toHaveAttribute('aria-selected', 'true');
  for (const [name, days] of [
    ['30 days', 30],
    ['7 days', 7],
    ['90 days', 90],
    ['1 year', 365],
  ] as const) {
    await tab(page, name).click();
    const report = counted(app, days, 'mira');
    await expect(page.getByText(tokensOf(report), { exact: true })).toBeVisible();
    await expect(
      page.getByText(dollars(report.totals.estimatedCostUsd), { exact: true }),
    ).toBeVisible();
  }

  // Another provider has helped out.
  await expect(page.getByText('Grok CLI', { exact: true })).toBeVisible();

  // Servers send one report at a time: nobody waits for one that is no longer wanted.
  switches.spoilNextRequest({ hostId, kind: 'late', path, delayMs: 60_000 });
  // This period gets the answer that is held back for a minute. The figures for 7 days must appear
  // without waiting for it.
  await tab(page, '90 days').click();
  await tab(page, '7 days').click();
  await expect(page.getByText(tokensOf(counted(app, 7, 'mira')), { exact: true })).toBeVisible();
  // Custom starts from the period chosen last, so this click is what puts the start of the 365
  // days into the 'From' field below.
  await tab(page, '1 year').click();

  await tab(page, 'Custom').click();
  const { endDate } = lastUsageDays();
  const from = page.getByLabel('From', { exact: true });
  await expect(from).toHaveValue(lastUsageDays(365).startDate);
  // The field takes a date when it loses focus. One day past the end is refused, and the former
  // start returns.
  await from.fill(addCalendarDays(endDate, 1));
  await from.blur();
  await expect(from, 'nobody knows tomorrow').toHaveValue(lastUsageDays(365).startDate);
  // Both ends count: nine days back from the 20th is the 11th, and the 11th to the 20th are ten
  // days. Hence the 10 in `counted` below.
  await from.fill(addCalendarDays(endDate, -9));
  await from.blur();
  const { daily, totals } = counted(app, 10, 'mira');
  await expect(page.getByText(number(analyticsTokens(totals)), { exact: true })).toBeVisible();

  // Measured once, so the window must keep its size for as long as `pressDay` is used.
  const plot = await chart(page).boundingBox();
  if (!plot) throw new Error('There is no chart.');
  // Aims at the middle of one of ten equal columns. With a plot 300 wide, index 3 gives 3.5 / 10 ×
  // 300 = 105, the centre of the column from 90 to 120.
  const pressDay = (index: number) =>
    chart(page).click({ position: { x: ((index + 0.5) / 10) * plot.width, y: 40 } });
  // Index 0 is the leftmost day, so `daily` has to hold the ten days in the order in which the
  // chart draws them.
  const sessions = (index: number) => page.getByText(`Sessions: ${daily[index]?.sessions}`);
  await pressDay(3);
  await expect(sessions(3)).toBeVisible();
  await chart(page).press('ArrowRight');
  await expect(sessions(4)).toBeVisible();
  // `totals` would step in only if there were no fifth day.
  const tokens = number(analyticsTokens(daily[4] ?? totals));
  // The colon before the number and the anchor at the end keep a part of a longer number from
  // passing: ': 234 tokens' is not found in ': 1,234 tokens'.
  await expect(chart(page)).toHaveAttribute('aria-valuetext', new RegExp(`: ${tokens} tokens$`));
  await tab(page, 'Cost').click();
  await expect(chart(page)).toHaveAccessibleName('Cost per day');
  // The chosen day outlasts the change from tokens to cost.
  await expect(sessions(4)).toBeVisible();
  // Pressing the day that is already chosen lets go of it, and the hint returns.
  await pressDay(4);
  await expect(page.getByText('Tap a day to see its figures.')).toBeVisible();

  switches.takeHostOffline({ hostId });
  await expect(page.getByText('Connect to the server to load the usage.')).toBeVisible(OFFLINE);
  await expect(chart(page)).toBeHidden();
  switches.bringHostBack({ hostId });
  await expect(chart(page)).toBeVisible(OFFLINE);
  // Being offline hides the chart but must not reset the dates the user has set.
  await expect(from, 'the period stays').toHaveValue(addCalendarDays(endDate, -9));
  expect(consoleErrors).toEqual([]);
});

test('a chart cuts none of its words where the text is large', async ({ page, app }) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/settings/language`);
  // The label includes the current setting, so this step relies on a language that has not been
  // changed yet.
  await button(page, 'App language, Same as phone').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Русский', exact: true }).click();
  await expect(title(page, 'Язык')).toBeVisible();
  await page.setViewportSize({ width: 320, height: 900 });
  await page.goto(`${app.url}/agent-info/mira/usage?serverId=${hostId}`);
  await expect(chart(page)).toBeVisible();
  await page.evaluate(() => {
    // Enlarges everything sized in rem. The `resize` event then gives the chart a reason to
    // measure itself again, which a new font size alone does not send.
    document.documentElement.style.fontSize = '26px';
    window.dispatchEvent(new Event('resize'));
  });
  // Goes two elements up from the slider to take in the labels around it. An element without
  // children is cut when its content is wider than its box, say 48 against 40. Returning the texts
  // makes a failure name the words.
  const cutWords = () =>
    chart(page)
      .locator('xpath=../..')
      .evaluate((drawing) =>
        Array.from(drawing.querySelectorAll('*'))
          .filter((part) => part.childElementCount === 0 && part.scrollWidth > part.clientWidth)
          .map((part) => part.textContent),
      );
  // Polled, because the chart may need a moment to be drawn again at the new size.
  await expect.poll(cutWords).toEqual([]);
});

test('a server’s usage leads to that of its agents on the same days', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  await page.goto(`${app.url}/server-usage?serverId=${hostId}`);
  await expect(page.getByText(/^How much is left of your plans/)).toBeVisible();
  await tab(page, '90 days').click();
  const report = counted(app, 90);
  await expect(page.getByText(new RegExp(`^${tokensOf(report)} tokens · `))).toBeVisible();
  // Without a position Playwright clicks the centre, so some day in the middle gets chosen; the
  // next check accepts whatever number it has.
  await chart(page).click();
  await expect(page.getByText(/Sessions: \d+$/)).toBeVisible();
  const formerIntern = page.getByLabel(/^former-intern, /);
  await expect(formerIntern, 'it is gone').toBeVisible();
  const size = page.viewportSize() ?? { width: 390, height: 844 };
  await page.setViewportSize({ ...size, width: 320 });
  // Allows exactly one dollar sign with text on both sides: 'former-intern $0.42' passes, while a
  // second '$0.42' would fail.
  await expect(formerIntern, 'a small phone tells the cost once').toHaveText(/^[^$]+\$[^$]+$/);
  await page.setViewportSize(size);
  await expect(page.getByLabel(/^Workflows, /)).toBeVisible();
  // The agent no longer exists, so its row counts in the report but leads nowhere.
  await expect(page.getByRole('button', { name: /^former-intern, / })).toHaveCount(0);
  await expect(page.getByLabel(/Antigravity.* tokens · Unavailable$/).first()).toBeVisible();
  await expect(page.getByText('Unknown model').first()).toBeVisible();

  const reconnect = page.getByText('Connect to the server to load the usage.');
  switches.takeHostOffline({ hostId });
  await expect(reconnect).toBeVisible(OFFLINE);
  await expect(chart(page)).toBeHidden();
  switches.bringHostBack({ hostId });
  // The rows are used again only after the notice has gone, so that the click below meets a page
  // that is connected.
  await expect(reconnect).toBeHidden(OFFLINE);
  await page.getByRole('button', { name: /^Bruno, / }).click();
  await expect(title(page, 'Usage · Bruno')).toBeVisible();
  // The server's page can still be in the document beneath with a '90 days' tab of its own; the
  // last one belongs to the agent. The period has come along from there.
  await expect(tab(page, '90 days').last()).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByText(tokensOf(counted(app, 90, 'bruno')), { exact: true })).toBeVisible();

  // Older servers count for each agent alone, and the oldest not at all.
  const agentPage = `${app.url}/agent-info/papers/usage?serverId=${workshop.hostId}`;
  const serverPage = `${app.url}/server-usage?serverId=${workshop.hostId}`;
  await page.goto(serverPage);
  await expect(page.getByText('Update Dovik on this server to see its usage.')).toBeVisible();
  await page.goto(agentPage);
  await expect(chart(page)).toBeVisible();
  switches.changeHostAge({ hostId: workshop.hostId, age: 'oldest' });
  // Opened again after the change of age, so that the page meets the server as the oldest kind
  // from its first request.
  await page.goto(agentPage);
  await expect(
    page.getByText('Update Dovik on this server to see the usage of its agents.'),
  ).toBeVisible();

  await page.goto(`${app.url}/server-usage?serverId=gone`);
  await expect(page.getByText('This server is no longer available.')).toBeVisible();
});

test('the month’s spending stands against the cap, wherever that is', async ({ page, app }) => {
  const { switches } = app.platform;
  await signInByLink(page, app);
  switches.spoilNextRequest({ hostId, kind: 'error', path: SPEND_CAP_ROUTES.settings });
  await page.goto(`${app.url}/usage`);
  await expect(page.getByText('The server could not do this. Try again.')).toBeVisible();
  await button(page, 'Retry').click();
  // In cents, like the cap: 400 + 200 + 100 + 100 = 800, which is $8.00 or 40% of the 2000 below.
  const spent = { bruno: 400, mira: 200, yulia: 100, chinatsu: 100 };
  const settings = { capCents: 2000, warnAtPercent: 80, hardStop: false };
  const rows = page.getByLabel(/, \$\d+\.\d\d$/);
  // Lays `change` over the same base settings on each call, so that a case need not undo the one
  // before. The reload makes the page fetch the new figures.
  const showing = async (change: object, ...texts: (string | RegExp)[]) => {
    switches.changeSpending({ hostId, ...settings, spent, ...change });
    await page.reload();
    for (const text of texts) await expect(page.getByText(text).first()).toBeVisible();
  };
  await showing({ capCents: null }, 'without a cap', /^Resets on \w+ 1\.$/);
  await expect(page.getByText(/of the spend cap is used/)).toHaveCount(0);
  await showing({}, 'of $20.00', '40% of the spend cap is used. The warning is set at 80%.');
  await expect(rows).toHaveCount(4);
  // Now 1700 of 2000 cents are spent, 85% and thus past the warning at 80%.
  await showing({ spent: { ...spent, sana: 900 } }, /^85% of the spend cap is used/);
  // Five have spent, but three get a row of their own, the highest first. Yulia and Chinatsu are
  // summed up: 100 + 100 cents make $2.00.
  await expect(rows).toHaveText([/^.*\$9\.00$/, /Bruno/, /Mira/, /All others.*\$2\.00$/]);
  // Spending of 800 against a cap of 800 already counts as reached. Without `hardStop` the agents
  // go on.
  await showing({ capCents: 800 }, 'The spend cap has been reached. The agents keep working.');
  await showing(
    { capCents: 800, hardStop: true, spent: { mira: 1200 }, notCounted: ['Codex', 'Cursor'] },
    'The spend cap has been reached, so the agents have stopped.',
    /Not counted: Codex, Cursor\.$/,
  );

  const body = { ...settings, capCents: 4000 };
  const path = SPEND_CAP_ROUTES.update;
  // Somebody else raises the cap while the page is open, and there is no reload after it: the page
  // has to learn of the change by itself.
  await switches.actAsMember({ hostId, email: 'ben@example.com', path, body });
  await button(page, 'Set spend cap').click();
  await expect(page.getByText('of $40.00', { exact: true }).last()).toBeVisible();
  await button(page, 'Back').last().click();
  // The 1200 cents from the last case still stand, and against the new cap of 4000 they are 30%.
  await expect(page.getByText('30% of the spend cap is used.', { exact: false })).toBeVisible();
  await button(page, 'Upgrade plan').click();
  await expect(title(page, 'Plan limits')).toBeVisible();

  switches.takeHostOffline({ hostId });
  await button(page, 'Back').last().click();
  await expect(page.getByText('This server is offline.')).toBeVisible(OFFLINE);
  // The last known cap stays in sight while the server is away.
  await expect(page.getByText('of $40.00', { exact: true })).toBeVisible();
  switches.bringHostBack({ hostId });
  await expect(page.getByText('This server is offline.')).toBeHidden(OFFLINE);

  for (const { name } of [library, workshop]) {
    await page.goto(app.url);
    // The address of the usage page names no server, so the choice has to be made in the app
    // first.
    await chooseServer(page, name);
    await page.goto(`${app.url}/usage`);
    await expect(page.getByText(/^No spend cap is shown for this server/)).toBeVisible();
    await expect(button(page, 'Set spend cap')).toHaveCount(0);
  }
});
