/*
 * Walks through the app's routes, its sheets and its splash in a real browser, and judges them by
 * address, geometry and console. All the tests but the last sign in by link first; the last stays
 * signed out, because it measures the start itself. Some screens are reached by a link handed to
 * the running app and others by loading their address anew, and the difference matters: only a
 * fresh load leaves the app without the places visited before. Sheets are measured as shares of
 * the viewport's height, so the numbers do not depend on its size in pixels.
 */
import { appRoutes } from '../dev/app-routes';
import { expect, test } from './app';
import { button, chats, sendToApp, title } from './elements';
import { signInByLink } from './sign-in';

test('every screen opens, and none complains', async ({ page, app, consoleErrors }) => {
  test.slow();
  // One of the sample's servers has lost its logo.
  const isExpected = (error: string) => /\(Not Found\) \S+\/logo\?/.test(error);
  await signInByLink(page, app);
  // Addresses marked `leadsOn` end up elsewhere, so for them only the console is checked.
  for (const [index, { address, leadsOn }] of appRoutes().entries()) {
    // Not all above each other, and not each alone: the way back takes the browser longest.
    if (index % 10 === 0) await sendToApp(page, 'systemlink', 'vosel-bot://live-activity?list=1');
    await sendToApp(page, 'systemlink', address);
    if (!leadsOn) await expect.poll(() => new URL(page.url()).pathname).toBe(address);
    // The errors pile up over the whole loop, so the walk stops at the first address after which
    // one shows. An error that comes late may be put down to the next address.
    expect(
      consoleErrors.filter((error) => !isExpected(error)),
      address,
    ).toEqual([]);
  }
});

test('what belongs beneath a screen is there when its address opens the app', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  // The first entry is loaded, and the rest are the places that Back has to reach, in that order.
  for (const [address, ...back] of [
    ['/agent-info/mira/memory', '/agent-info/mira', '/connected'],
    ['/settings/haptics', '/connected'],
  ]) {
    // A full load forgets earlier taps, so what lies beneath has to follow from the address alone.
    await page.goto(app.url + address);
    for (const place of back) {
      await button(page, 'Back').click();
      await page.waitForURL(app.url + place);
    }
  }
  // Its text lived as long as the page.
  await page.goto(`${app.url}/code-preview/1`);
  await page.waitForURL(`${app.url}/connected`);
});

test('a sheet rests at two heights, keeps its pages, and goes when it is pulled down', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  await page.goto(`${app.url}/queued-messages/edit`);
  const sheet = page.getByRole('dialog');
  const { width = 0, height = 0 } = page.viewportSize() ?? {};
  // Polls until the sheet has stopped moving. `toBeCloseTo` checks two decimals here: at a height
  // of 800, 0.6 means 480 pixels, give or take 4.
  const restsAt = (share: number) =>
    expect.poll(async () => ((await sheet.boundingBox())?.height ?? 0) / height).toBeCloseTo(share);
  // Grabs the sheet 10 pixels below its upper edge and lets go where a sheet of that share would
  // end: 0.9 is a tenth of the way down the screen. The steps in between make it a drag and not a
  // jump.
  const pullTo = async (share: number) => {
    const top = (await sheet.boundingBox())?.y ?? 0;
    await page.mouse.move(width / 2, top + 10);
    await page.mouse.down();
    await page.mouse.move(width / 2, height * (1 - share), { steps: 5 });
    await page.mouse.up();
  };

  await restsAt(0.6);
  // The splash takes every touch.
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await pullTo(0.9);
  // Let go at 0.9, the sheet goes on to its upper height; below, 0.5 settles at 0.6 and 0.1 closes
  // it.
  await restsAt(0.95);
  await button(page, 'Back').click();
  await page.waitForURL(`${app.url}/queued-messages`);
  await expect(page.getByRole('dialog', { name: 'Waiting messages' })).toBeVisible();
  // The height belongs to the sheet, not to the page in it, so going back must not reset it.
  await restsAt(0.95);
  await pullTo(0.5);
  await restsAt(0.6);
  await app.look('sheet');
  await pullTo(0.1);
  await expect(sheet).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Chats' })).toBeVisible();
});

test('the back button, or a click beside it, closes a sheet and leaves the screen alone', async ({
  page,
  app,
}) => {
  // Wide enough to leave a strip beside the panel, which the click at the end needs.
  await page.setViewportSize({ width: 1180, height: 700 });
  await signInByLink(page, app);
  const sheet = page.getByRole('dialog', { name: 'Servers' });
  await page.getByRole('tab', { name: 'Me' }).click();
  await page.getByRole('tab', { name: 'Chats' }).click();
  await chats(page).click();
  await expect(sheet).toBeVisible();
  await page.goBack();
  await expect(sheet).toHaveCount(0);
  // Closing the sheet has to use up the whole step back, or the screen beneath would change too.
  await expect(chats(page)).toBeVisible();

  await chats(page).click();
  await expect(sheet).toBeVisible();
  // Low down, beside the panel.
  await page.mouse.click(20, 680);
  await expect(sheet).toHaveCount(0);
});

test('the round button opens its page above the tabs, and back leads to the same one', async ({
  page,
  app,
}) => {
  await signInByLink(page, app);
  const today = page.getByRole('tab', { name: 'Today' });
  await today.click();
  await page.waitForURL(`${app.url}/today`);
  await button(page, 'New').click();
  await page.waitForURL(`${app.url}/quick-capture`);
  await expect(today).toBeHidden();
  await button(page, 'Back').click();
  await expect(today).toHaveAttribute('aria-selected', 'true');
});

test('the splash can be read, and does not come back', async ({ page, app }) => {
  // Notes when something covers the start, and when it no longer does.
  await page.addInitScript(() => {
    // Even places hold when the splash came, odd ones when it went. An even length therefore means
    // that none is showing, and a time is added only when that changes.
    const times: number[] = [];
    Reflect.set(window, 'splashTimes', times);
    new MutationObserver(() => {
      const isShown = document.querySelector('[role=progressbar]') !== null;
      if (isShown === (times.length % 2 === 0)) times.push(performance.now());
    }).observe(document, { childList: true, subtree: true });
  });
  const splashTimes = (): Promise<number[]> =>
    page.evaluate(() => Reflect.get(window, 'splashTimes'));
  await page.goto(app.url);
  await button(page, 'Sign in another way').click();
  // The script runs again in the new document with an empty list, so the first start does not
  // count.
  await page.reload();
  await expect.poll(async () => (await splashTimes()).length).toBe(2);
  const [shown = 0, gone = 0] = await splashTimes();
  expect(gone - shown).toBeGreaterThanOrEqual(700);

  // The browser knows nothing of the page before any more: the app makes all its screens anew.
  await page.goBack();
  await expect(title(page, 'Meet your agents')).toBeVisible();
  // A third time would mean that the splash had come back.
  expect(await splashTimes()).toHaveLength(2);
});
