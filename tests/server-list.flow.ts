/*
 * Manages the servers from their list: puts them in order, leaves or removes them, and adds a
 * cloud server. The first test is one long story whose parts build on each other: the new order
 * decides what is read after the reload, and the server made active is the one that is then left.
 * Menus open by holding a row, and leaving or removing asks once more in an alert.
 */
import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { expect, test } from './app';
import { button, chats, hold, title } from './elements';
import { signInByLink } from './sign-in';

const { studio, workshop, boathouse, attic } = HOSTS;

/**
 * The name has to stand at the start with a comma after it, which keeps out the “Settings of …”
 * buttons. It goes into the pattern unescaped, so a name with special characters would need care.
 */
const row = (page: Page, { name }: { name: string }) =>
  page.getByRole('button', { name: new RegExp(`^${name}, `) });
const inMenu = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true });

test('servers are put in order, chosen and left in one list', async ({
  page,
  app,
  consoleErrors,
}) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/servers`);
  await expect(page.getByText('Studio · 9 members')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Threads, \d+ unread/ })).toBeVisible();
  const nextRoutine = page.getByText(/^(Today|Tomorrow) at /);
  await expect(nextRoutine).toBeVisible();
  // At the narrowest width the time may not be cut off. A visibility check would pass for cut
  // text, so the text's own size is compared with its box.
  await page.setViewportSize({ width: 320, height: 640 });
  const isCut = await nextRoutine.evaluate(
    (text) => text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight,
  );
  expect(isCut, 'the time can be read').toBe(false);
  await page.setViewportSize({ width: 390, height: 844 });

  await hold(page, row(page, boathouse));
  await expect(inMenu(page, 'Remove server'), 'it is hosted').toBeHidden();
  await inMenu(page, 'Change order').click();
  await expect(button(page, 'Move up').first()).toBeDisabled();
  await expect(button(page, 'Move down').last()).toBeDisabled();
  // The second row's button: Workshop and Studio trade places, which is what `moved` expects.
  await button(page, 'Move up').nth(1).click();
  await expect(button(page, 'Join a server')).toBeHidden();
  await button(page, 'Done').click();
  // Reads the labels in the order of the page. It does not wait, so the list has to be there
  // before it is called.
  const order = () =>
    page
      .getByRole('button', { name: /^Settings of / })
      .evaluateAll((all) => all.map((each) => each.getAttribute('aria-label')));
  const moved = [workshop, studio].map(({ name }) => `Settings of ${name}`);
  expect((await order()).slice(0, 2)).toEqual(moved);
  await page.reload();
  await expect(row(page, studio)).toBeVisible();
  expect((await order()).slice(0, 2), 'after a new start').toEqual(moved);

  expect(consoleErrors).toEqual([]);

  // Makes this server the active one, so that leaving it has to hand that role on to another.
  await row(page, workshop).click();
  await expect(page.getByText(`${workshop.name} · 2 members`)).toBeVisible();
  // Only the next answer is spoiled: the first attempt to leave fails and the second, with the
  // same steps, goes through.
  app.platform.switches.spoilNextAnswer({
    kind: 'error',
    method: 'DELETE',
    path: `/v2/remote/hosts/${workshop.hostId}/`,
  });
  const leave = async () => {
    await hold(page, row(page, workshop));
    await inMenu(page, 'Leave server').click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'Leave server' }).click();
  };
  await leave();
  await expect(page.getByText(`Could not leave ${workshop.name}`)).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button').first().click();
  await leave();
  await expect(row(page, workshop)).toBeHidden();
  await expect(page.getByText('Studio · 9 members'), 'the next one is active').toBeVisible();

  await hold(page, row(page, attic));
  await inMenu(page, 'Remove server').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remove server' }).click();
  await expect(row(page, attic)).toBeHidden();
  // A new start has to manage without the servers that were left or removed.
  await page.goto(app.url);
  await expect(chats(page, 'Studio')).toBeVisible();
});

test('whoever may have cloud servers adds one from the list', async ({ page, app }) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/servers`);
  await page.getByRole('button', { name: /^Cloud servers/ }).click();
  await expect(page).toHaveURL(/hosted-server\?entryPoint=drawer/);
  await page.goBack();
  await button(page, 'Add a server').click();
  await expect(title(page, 'Cloud servers')).toBeVisible();
  app.platform.switches.switchFeature({ name: 'cloudServers', on: false });
  // Loads the list anew after the feature is switched off; now joining is offered and the cloud
  // row is gone.
  await page.goto(`${app.url}/servers`);
  await expect(button(page, 'Join a server').first()).toBeVisible();
  await expect(page.getByRole('button', { name: /^Cloud servers/ })).toBeHidden();
});
