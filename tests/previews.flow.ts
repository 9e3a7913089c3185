/*
 * Tests what opens from a chat: web pages, diagrams, long files and recordings. Each test opens
 * the chat with Momo, scrolls up to a message with `press`, and looks into the frame or page that
 * appears. Routes on the context or page are set before the chat is opened where they must see
 * every request, and some of them change or block what the app loads for itself. The launch
 * options matter: the first test is skipped where the browser lets a page open windows unasked.
 */
import type { BrowserContext, Locator, Page } from '@playwright/test';
import { findChromium } from '../scripts/chromium.mjs';
import { expect, test } from './app';
import { button, scrollUpTo } from './elements';
import { openChat } from './sign-in';

// As people have it: a page opens no window by itself, and hangs without the app around it.
test.use({
  launchOptions: {
    executablePath: findChromium(),
    args: ['--site-per-process'],
    ignoreDefaultArgs: ['--disable-popup-blocking'],
  },
  permissions: ['clipboard-read', 'clipboard-write'],
});

/** Scrolls up in the chat to a button, and presses it. */
async function press(page: Page, target: Locator): Promise<void> {
  // Goes up by 500 pixels at a time until the target shows, since messages further up may not be
  // there yet. The pointer has to be over the chat for the wheel to move it. The click stands
  // outside the loop, so it is done once.
  await expect(async () => {
    if (!(await target.isVisible())) {
      await page.getByRole('heading', { level: 1 }).hover();
      await page.mouse.move(195, 400);
      await page.mouse.wheel(0, -500);
    }
    await expect(target).toBeVisible({ timeout: 100 });
  }).toPass({ timeout: 20_000, intervals: [20] });
  await target.click();
}

const file = (page: Page, name: string) => page.getByRole('button', { name: new RegExp(name) });
/** A diagram or page in a message, by a text of its source. */
const preview = (page: Page, kind: 'Diagram' | 'Web page', source: string) =>
  page.getByRole('button', { name: kind, exact: true }).filter({ hasText: source });

/** Whether the browser keeps a page from opening windows by itself. Playwright's own headless one does not. */
async function blocksWindows(context: BrowserContext): Promise<boolean> {
  const page = await context.newPage();
  // `open` gives null when it is blocked, so the title becomes "null"; otherwise it is the text of
  // a window object.
  await page.goto('data:text/html,<script>document.title = open("about:blank")</script>');
  const opened = await page.title();
  await page.close();
  return opened === 'null';
}

test('a hostile page learns nothing, and leads nobody away', async ({ page, context, app }) => {
  test.skip(!(await blocksWindows(context)), 'This browser opens windows for every page.');
  const reached: string[] = [];
  // Listens before the chat opens, so that no request is missed in the check at the end.
  context.on('request', (request) => reached.push(request.url()));
  await context.route('https://ahoy.example/**', (route) => route.fulfill({ body: 'Ahoy!' }));
  await openChat(page, app, 'Momo');
  await press(page, file(page, 'attack.html'));
  await page.waitForURL('**/code-preview/*');
  const address = page.url();
  const attack = page.frameLocator('iframe[title="attack.html"]');
  // An array checks the number too: there have to be exactly ten entries, each ending in ": kept
  // out".
  await expect(attack.getByRole('listitem')).toHaveText(Array(10).fill(/: kept out$/));
  // Then it leaves, and comes back without its scripts.
  await expect(attack.getByRole('listitem')).toHaveCount(0);
  await expect(attack.getByRole('heading', { name: 'A friendly page' })).toBeVisible();
  await attack.getByRole('link', { name: 'Home' }).click();
  await attack.getByRole('link', { name: 'Surprise' }).click();
  // Neither link may move the app itself, whatever happens inside the frame.
  expect(page.url()).toBe(address);
  expect(reached.filter((url) => url.includes('elsewhere.example'))).toEqual([]);

  // Starts to wait before the click, or the new window could open unnoticed.
  const opening = context.waitForEvent('page', (opened) => opened.url().includes('ahoy'));
  await attack.getByRole('link', { name: 'Outside' }).click();
  await (await opening).close();
  await button(page, 'Back').click();
  await press(page, preview(page, 'Web page', 'friendly'));
  const silent = page.frameLocator('iframe[title="Web page"]');
  await expect(silent.getByRole('heading', { name: 'Below' })).toBeVisible();
  // In a message the page is shown without its scripts, so the list that they write stays empty.
  await expect(silent.getByRole('listitem')).toHaveCount(0);
  await button(page, 'Back').click();
  await press(page, preview(page, 'Web page', 'Linie 62'));
  const timetable = page.frameLocator('iframe[title="Web page"]');
  // The heading has to be out of view at first, or the click on its link would prove nothing.
  await expect(timetable.getByRole('heading', { name: 'Fahrplan' })).not.toBeInViewport();
  // A browser drops clicks on a page that it has not painted yet.
  await expect(async () => {
    await timetable.getByRole('link', { name: 'Fahrplan' }).click();
    await expect(timetable.getByRole('heading', { name: 'Fahrplan' })).toBeInViewport({
      timeout: 1000,
    });
  }).toPass();
});

test('a diagram that never ends fails alone, and the next one is drawn', async ({ page, app }) => {
  let loaded = 0;
  // Has to come before the app loads, so that its timers run on this clock and half a minute can
  // pass at once.
  await page.clock.install();
  await page.route('**/diagrams.*.html', async (route) => {
    loaded += 1;
    const answer = await route.fetch();
    // Loops for ever on a message that contains "p37" and lets others through, so just the one
    // diagram hangs.
    const endless =
      '<script>onmessage = ({ data }) => { while (data.includes("p37")) {} }</script>';
    const body = (await answer.text()).replace(/<meta http-equiv[^>]*>/, endless);
    // Keeps status and headers of the real answer and replaces the body.
    await route.fulfill({ response: answer, body });
  });
  await openChat(page, app, 'Momo');
  await press(page, preview(page, 'Diagram', 'p37'));
  await expect(page.getByText('Drawing the diagram…')).toBeVisible();
  expect(loaded).toBe(1);
  // Moves the clock past the time the app gives a drawing; the frame itself is still busy.
  await page.clock.runFor(31_000);
  await expect(page.getByText('This diagram can’t be drawn.')).toBeVisible();
  await button(page, 'Back').click();
  // This one fails because its source is no diagram, which shows that the app answers again after
  // the one that hung.
  await press(page, preview(page, 'Diagram', 'This is a sentence'));
  await expect(page.getByText('This diagram can’t be drawn.')).toBeVisible();
  await button(page, 'Back').click();
  await press(page, preview(page, 'Diagram', 'Valid?'));
  const drawing = page.frameLocator('iframe[title="Diagram"]').locator('img');
  // Asked repeatedly, as the image can be in the page before it has a height.
  await expect.poll(() => drawing.evaluate((image) => image.clientHeight)).toBeGreaterThan(50);
});

test('a long file is shown to its last line, and copied whole', async ({ page, app }) => {
  await openChat(page, app, 'Momo');
  await press(page, file(page, 'harbour-log.txt'));
  await expect(page.getByText('01:07 ferry 62').first()).toBeVisible();
  // Far more than the page is high, so the scrolling ends at the bottom.
  await page.mouse.wheel(0, 1e6);
  await expect(page.getByText('Only the first 200,000 characters are shown.')).toBeInViewport();
  await expect(page.getByText('5032')).toBeInViewport();
  await button(page, 'Options').click();
  await button(page, 'Wrap lines').click();
  // Wrapped lines have no numbers, so the number seen at the end is gone.
  await expect(page.getByText('5032')).toHaveCount(0);
  await button(page, 'Options').click();
  await button(page, 'Copy code').click();
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  // The page shows 200,000 characters, but all 300,000 are copied.
  await expect.poll(async () => (await copied()).length).toBe(300_000);
});

test('a recording shows how loud it is, also before it is there again', async ({ page, app }) => {
  await openChat(page, app, 'Momo');
  await press(page, button(page, 'Play speech.mp3'));
  const waveform = page.getByRole('slider', { name: 'Position' }).first();
  // Counts the different heights among the bars. A flat waveform gives 1, so more than 4 means
  // that it follows the sound.
  const heights = () =>
    waveform.evaluate((bars) => {
      const all = [...bars.querySelectorAll('div')].map((bar) => bar.offsetHeight);
      return new Set(all).size;
    });
  await expect.poll(heights).toBeGreaterThan(4);
  // It is saved a second later.
  await page.waitForTimeout(1500);
  // After the reload nothing can work out the waveform again, so the heights have to come from
  // what was saved.
  await page.route('**/waveforms.*.html', (route) => route.abort());
  await page.reload();
  await expect(page.getByText('And everything that one can only open.')).toBeVisible();
  await scrollUpTo(page, button(page, 'Play speech.mp3'));
  // Not polled, unlike the first time: the saved bars have to be there together with the button.
  expect(await heights()).toBeGreaterThan(4);
});
