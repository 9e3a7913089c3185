import type { Page } from '@playwright/test';
import { AGENT_TASKS_ROUTES } from '#/contracts/team-protocol/features/agent-tasks-v1';
import { HOSTS } from '../dev/sample/hosts';
import { expect, type RunningApp, test } from './app';
import { button, sendToApp } from './elements';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const mira = { hostId, agentId: 'mira' };

const tab = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });
const row = (page: Page, text: string) => page.getByRole('button', { name: text });

async function openToday(page: Page, app: RunningApp): Promise<void> {
  await signInByLink(page, app);
  await tab(page, 'Today').click();
  await expect(row(page, 'Who sits where at the breakfast')).toContainText('Working');
}

test('the lists of the day follow what agents do', async ({ page, app }) => {
  await openToday(page, app);
  const { switches } = app.platform;
  await app.look('today-now');
  switches.startThread({ ...mira, text: 'Count the gulls' });
  await expect(row(page, 'Count the gulls')).toContainText('Answered · MiraDue');
  switches.endThread({ ...mira, taskId: 'task-seating', outcome: 'failed' });
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();

  await tab(page, 'Schedule').click();
  await expect(row(page, 'Morning report')).toContainText('Working');
  await expect(row(page, 'Watch the price of the early train').first()).toContainText('Paused');
  await expect(page.getByText(/^\d+ of \d+ routine runs done$/)).toBeVisible();
  await app.look('today-schedule');

  await tab(page, 'Done').click();
  await expect(row(page, 'Press list for Tuesday')).toBeVisible();
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();
  await row(page, 'Press list for Tuesday').click();
  await expect(page).toHaveURL(/\/task\/task-press-list\?.*agentId=mira/);
});

test('at midnight another day begins, also for who comes back to the app', async ({
  page,
  app,
}) => {
  await openToday(page, app);
  await tab(page, 'Done').click();
  await expect(row(page, 'Press list for Tuesday')).toBeVisible();
  const tomorrow = await page.evaluate(() => {
    const { now } = Date;
    const date = new Date();
    const midnight = new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1);
    const ahead = midnight.getTime() - now();
    Date.now = () => now() + ahead;
    return midnight.toLocaleDateString('en-US', { weekday: 'long', day: 'numeric', month: 'long' });
  });
  await sendToApp(page, 'appstate', 'background');
  await sendToApp(page, 'appstate', 'active');
  await expect(page.getByText(tomorrow)).toBeVisible();
  await expect(page.getByText('Nothing finished yet today')).toBeVisible();
  await tab(page, 'Schedule').click();
  await expect(row(page, 'Morning round')).toHaveCount(0);
  await expect(page.getByText(/^0 of \d+ routine runs done$/)).toBeVisible();
});

test('after a restart without its host, today shows what was saved, and when', async ({
  page,
  app,
}) => {
  await openToday(page, app);
  await page.waitForTimeout(1500);
  for (const away of app.platform.hosts.keys()) {
    app.platform.switches.takeHostOffline({ hostId: away });
  }
  await page.reload();
  await expect(row(page, 'Who sits where at the breakfast')).toBeVisible();
  await expect(page.getByText(/^Saved /)).toBeVisible();
  await page.waitForTimeout(1000);
  await app.look('today-saved');

  app.platform.switches.endThread({ ...mira, taskId: 'task-seating', outcome: 'completed' });
  app.platform.switches.bringHostBack({ hostId });
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();
  await expect(row(page, 'Press list for Tuesday')).toBeVisible();
  await expect(page.getByText(/^Saved /)).toBeHidden();
});

test('one list that fails takes nothing else away', async ({ page, app }) => {
  await signInByLink(page, app);
  app.platform.switches.spoilNextRequest({ hostId, kind: 'error', path: AGENT_TASKS_ROUTES.list });
  await tab(page, 'Today').click();
  await expect(row(page, 'Fahrtenbuch 2026')).toBeVisible();
  await expect(page.getByText(/^Not everything could be loaded/)).toBeVisible();
  await expect(row(page, 'Who sits where at the breakfast')).toBeHidden();
  await app.look('today-failed');
  await button(page, 'Retry').click();
  await expect(row(page, 'Who sits where at the breakfast')).toBeVisible();
  await expect(button(page, 'Retry')).toBeHidden();
});
