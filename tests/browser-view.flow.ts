import type { Page } from '@playwright/test';
import { HOSTS } from '../dev/sample/hosts';
import { agentPage, placeInPicture, stage } from './agent-browser';
import { expect, type RunningApp, test } from './app';
import { button } from './elements';
import { Fingers } from './fingers';
import { signInByLink } from './sign-in';

const { hostId } = HOSTS.studio;
const tabId = 'tab-museum';

type Point = { x: number; y: number };

async function openBrowser(page: Page, app: RunningApp): Promise<Page> {
  await signInByLink(page, app);
  await page.goto(`${app.url}/browser/mira?serverId=${hostId}&tabId=${tabId}`);
  await expect(page.getByText('Live', { exact: true })).toBeVisible();
  return agentPage(app, tabId);
}

/** The colour in the middle of the picture that the app shows. */
const colorShown = (page: Page) =>
  stage(page)
    .locator('canvas')
    .evaluate((canvas: HTMLCanvasElement) => {
      const [red = 0, green = 0, blue = 0] =
        canvas.getContext('2d')?.getImageData(canvas.width / 2, canvas.height / 2, 1, 1).data ?? [];
      return [red, green, blue].map((part) => (part > 127 ? 1 : 0)).join('');
    });

const paint = (agents: Page, color: string) =>
  agents.evaluate((next) => {
    document.body.innerHTML = '';
    document.body.style.cssText = `height: 100vh; background: ${next}`;
  }, color);

/** The place in the agent's page at which the pointer stands in the picture, as it is shown. */
async function pointerPlace(page: Page, agents: Page): Promise<Point> {
  const picture = await stage(page).locator('canvas').boundingBox();
  const cursor = await stage(page).locator('svg').boundingBox();
  const size = agents.viewportSize();
  if (!picture || !cursor || !size) throw new Error('There is no pointer.');
  // The tip of the arrow and that of the hand are not far from each other.
  const left = cursor.x + (6.5 * 26) / 24 - picture.x;
  const top = cursor.y + (2.5 * 26) / 24 - picture.y;
  return { x: (left / picture.width) * size.width, y: (top / picture.height) * size.height };
}

const idAt = (agents: Page, place: Point) =>
  agents.evaluate(({ x, y }) => document.elementFromPoint(x, y)?.id ?? '', place);

/** Moves the pointer with one finger, as often as it takes. */
async function pointAt(page: Page, agents: Page, fingers: Fingers, selector: string) {
  const finger = { x: 195, y: 500 };
  await expect(async () => {
    const target = await agents.locator(selector).boundingBox();
    const picture = await stage(page).locator('canvas').boundingBox();
    const size = agents.viewportSize();
    if (!target || !picture || !size) throw new Error(`There is no ${selector}.`);
    const from = await pointerPlace(page, agents);
    const pointsPerPixel = picture.width / size.width;
    const way = (distance: number) =>
      Math.sign(distance) * Math.min(90, Math.max(12, Math.abs(distance * pointsPerPixel)));
    const isThere = (await idAt(agents, from)) === selector.slice(1);
    if (!isThere) {
      const x = finger.x + way(target.x + target.width / 2 - from.x);
      const y = finger.y + way(target.y + target.height / 2 - from.y);
      await fingers.drag([finger], [{ x, y }]);
    }
    // Right after a drag, the pointer may still be on its way.
    expect(isThere).toBe(true);
  }).toPass({ intervals: [50] });
}

test('fingers drive the browser of an agent', async ({ page, app, consoleErrors }) => {
  const agents = await openBrowser(page, app);
  const fingers = await Fingers.on(page);
  const box = await stage(page).boundingBox();
  if (!box) throw new Error('There is no stage.');
  const at = (x: number, y: number) => ({ x: box.x + box.width * x, y: box.y + box.height * y });
  const pressed = () => agents.evaluate(() => location.hash);

  // Whoever only watches is told so, and presses nothing. The address is no longer being edited.
  const address = page.getByRole('textbox', { name: 'Address' });
  await address.tap();
  await fingers.tap(at(0.5, 0.5));
  await expect(address).not.toBeFocused();
  await expect(page.getByText(/^You are only watching/)).toBeVisible();
  await app.look('browser-watching');
  expect(await pressed()).toBe('');

  // A mouse needs no pointer in the picture, and turns the page with its wheel.
  await button(page, 'Take over').click();
  const scrolled = () => agents.evaluate(() => scrollY);
  const room = await placeInPicture(page, agents.locator('#room-12'));
  await page.mouse.click(room.x, room.y);
  await expect.poll(pressed).toBe('#room-12');
  await page.mouse.wheel(0, 100);
  await expect.poll(scrolled).toBeGreaterThan(0);
  await agents.evaluate(() => scrollTo(0, 0));

  // A press lands on what lies beneath the pointer, however near the picture is.
  const apart = (distance: number) => [at(0.5 - distance / 2, 0.5), at(0.5 + distance / 2, 0.5)];
  for (const [room, distance] of [
    ['#room-34', null],
    ['#room-36', 0.25],
    ['#room-45', 0.8],
  ] as const) {
    // Two fingers that don't move open the page's menu.
    if (distance !== null) await fingers.drag(apart(0.1), apart(distance));
    await pointAt(page, agents, fingers, room);
    await fingers.tap(at(0.3, 0.8));
    await expect.poll(pressed).toBe(room);
  }
  await app.look('browser-near');

  // Two fingers scroll the whole page. A touch right after a tap holds what it finds.
  await fingers.drag(apart(0.9), apart(0.1));
  await fingers.drag([at(0.4, 0.6), at(0.6, 0.6)], [at(0.4, 0.4), at(0.6, 0.4)]);
  await expect.poll(scrolled).toBeGreaterThan(200);
  // It runs on for a while.
  await expect(async () => {
    const before = await scrolled();
    await page.waitForTimeout(250);
    expect(await scrolled()).toBe(before);
  }).toPass();
  await agents.locator('#quay').scrollIntoViewIfNeeded();
  await pointAt(page, agents, fingers, '#crate');
  await fingers.tap(at(0.3, 0.8));
  await fingers.down(at(0.3, 0.8));
  await fingers.move([at(0.3, 0.8)], [at(0.5, 0.8)]);
  const crate = agents.locator('#crate');
  await expect(crate).toHaveClass('held');
  await app.look('browser-drag');

  // Whoever hands the browser back in the middle of that lets go.
  await button(page, 'Hand back').click();
  await expect(crate).not.toHaveClass('held');
  await fingers.up();
  expect(consoleErrors).toEqual([]);
});

test('the picture comes back, whatever happens to it', async ({ page, app }) => {
  const agents = await openBrowser(page, app);
  await paint(agents, '#f00');
  await expect.poll(() => colorShown(page)).toBe('100');

  app.platform.switches.spoilViews({ hostId, fault: 'broken frame' });
  // A busy machine may make one picture of both colours: the broken one.
  await expect(async () => {
    await paint(agents, '#0f0');
    await paint(agents, '#00f');
    await expect.poll(() => colorShown(page), { timeout: 2000 }).toBe('001');
  }).toPass();

  app.platform.switches.restartHost({ hostId });
  await paint(agents, '#ff0');
  await expect.poll(() => colorShown(page)).toBe('110');
  await expect(page.getByText('Live', { exact: true })).toBeVisible();

  app.platform.switches.endViews({ hostId, reason: 'The browser has crashed.' });
  await expect(page.getByText('The browser has crashed.')).toBeVisible();
  await button(page, 'Reconnect').click();
  await expect(page.getByText('Live', { exact: true })).toBeVisible();

  // A server that never answers leaves a way out.
  const path = '/v1/browser/view/sessions';
  app.platform.switches.spoilNextRequest({ hostId, kind: 'lost', path });
  await button(page, 'The camera on the mole').click();
  await button(page, 'Reconnect').click();
  await expect(page.getByText('Live', { exact: true })).toBeVisible();
});

test('browsers are not called off before the account service has said so', async ({
  page,
  app,
}) => {
  await openBrowser(page, app);
  let answer = () => {};
  const isAnswered = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/v1/mobile/features*', async (route) => {
    await isAnswered;
    await route.continue();
  });
  await page.reload();
  await expect(page.getByText('Connecting', { exact: true })).toBeVisible();
  answer();
  await expect(page.getByText('Live', { exact: true })).toBeVisible();
});
