/*
 * Browser tests of the gallery, whose pages show the app's parts by themselves. The gallery is
 * bundled before the first test; each test then opens a page by its path and works it as a user
 * would, by touch, keyboard, clipboard or a clock that the test controls. One loop measures the
 * layout of each gallery page with functions that run inside the browser, so those can use nothing
 * from outside their own bodies. The rest follow single behaviours of controls, sheets, messages
 * and invitations.
 */
import { readdirSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { createInviteUrl } from '#/contracts/links/invite-links';
import { expect, test } from './app';
import { addCamera } from './camera';
import { button, hold, sendToApp } from './elements';
import { bundleGallery, openGallery } from './gallery';

/**
 * Read while the tests are being declared, since the loop below makes one test for each name. A
 * new route file thus gets its layout test without a change here; the layout and the index are
 * left out.
 */
const PAGES = readdirSync('src/gallery/routes')
  .map((file) => file.replace('.tsx', ''))
  .filter((page) => page !== '_layout' && page !== 'index');

// The tests run in order in one worker, so the gallery is bundled once, or again when a failure
// makes Playwright start a new worker. In parallel, each worker would bundle for itself.
test.describe.configure({ mode: 'default' });

test.beforeAll('bundle the gallery', async () => {
  // Inside this hook the limit of five minutes holds for the bundling alone, not for the tests.
  test.setTimeout(300_000);
  await bundleGallery();
});

/**
 * Waits for a heading because the measurements run at once and don't wait by themselves: on a page
 * not yet drawn they would find nothing wrong.
 */
async function open(page: Page, path: string): Promise<void> {
  await openGallery(page, path);
  await expect(page.getByRole('heading').first()).toBeVisible();
}

/** What a vertical scroller holds beyond its width can't be reached. */
const widestOverflow = () =>
  Math.max(
    0,
    ...Array.from(document.querySelectorAll('*'), (element) =>
      getComputedStyle(element).overflowY === 'auto'
        ? element.scrollWidth - element.clientWidth
        : 0,
    ),
  );

/** The controls with less than 44 points each way that belong to them and to no other. */
function smallTargets() {
  // The whole numbers from -40 to 40: position 0 gives -40, position 80 gives 40.
  const distances = Array.from({ length: 81 }, (_, position) => position - 40);
  const controls = document.querySelectorAll(
    ':is([role=button], [role=switch], [role=tab]):not([aria-disabled=true])',
  );
  return Array.from(controls)
    .filter((control) => {
      // elementFromPoint knows only what is in the viewport, so each control is brought to the
      // middle before it is probed.
      control.scrollIntoView({ block: 'center', inline: 'center' });
      const { x, y, width, height } = control.getBoundingClientRect();
      // Whether a touch this far from the middle lands on the control or on something inside it.
      // Outside the viewport there is no element, which counts as no.
      const takes = (right: number, down: number) =>
        control.contains(document.elementFromPoint(x + width / 2 + right, y + height / 2 + down));
      // Counts points and doesn't read the width, so reach beyond the visible edge counts too, and
      // what a neighbour takes does not. A control from 100 to 144 has its middle at 122 and takes
      // the offsets -22 to 21, which makes 44 and is enough.
      const across = distances.filter((distance) => takes(distance, 0)).length;
      const upright = distances.filter((distance) => takes(0, distance)).length;
      // When something else lies over the middle, the control can't be measured, and it is left
      // out instead of being reported.
      const isCovered = !takes(0, 0);
      return !isCovered && Math.min(across, upright) < 44;
    })
    .map((control) => control.getAttribute('aria-label') ?? control.textContent);
}

/** What stands out of the block that holds it covers its neighbour, or is cut off. */
const standingOut = () =>
  Array.from(document.querySelectorAll('[role=button], [role=button] svg, input, textarea'))
    .filter((element) => {
      const holder = element.parentElement?.getBoundingClientRect();
      // Looks at the right edge alone and forgives one point: in a holder that ends at 300, an
      // element may end at 301.
      return holder && element.getBoundingClientRect().right > holder.right + 1;
    })
    .map((element) => element.getAttribute('aria-label') ?? element.parentElement?.textContent);

for (const name of PAGES) {
  test(`${name} fits a phone in the dark, with larger text and less motion`, async ({
    page,
    consoleErrors,
  }) => {
    await open(page, `${name}?scheme=dark&text=1.35&motion=reduced`);
    expect(await page.evaluate(widestOverflow)).toBe(0);
    expect(await page.evaluate(smallTargets)).toEqual([]);
    // Overflow and touch targets were measured at the usual width; only what stands out is
    // measured on this narrower one.
    await page.setViewportSize({ width: 320, height: 844 });
    expect(await page.evaluate(standingOut), 'on a narrow phone').toEqual([]);
    // Comes last, so that errors from the measuring and the resizing count too.
    expect(consoleErrors).toEqual([]);
  });
}

test('the keyboard works every control', async ({ page }) => {
  await open(page, 'controls');
  const toggle = page.getByRole('switch', { name: 'Sounds' }).first();
  await toggle.press('Space');
  await expect(toggle).not.toBeChecked();
  await toggle.press('Enter');
  await expect(toggle).toBeChecked();

  const segment = page.getByRole('tab', { name: 'Month' });
  await segment.press('Space');
  await expect(segment).toHaveAttribute('aria-selected', 'true');

  const primary = page.getByRole('button', { name: 'primary' });
  await expect(primary.nth(2), 'a loading button is busy').toHaveAttribute('aria-busy', 'true');
  await expect(primary.nth(3)).toBeDisabled();
  await primary.nth(1).focus();
  // The number of presses belongs to the order of controls on this page: another one that takes
  // the focus on the way would shift where it ends.
  for (let step = 0; step < 4; step += 1) await page.keyboard.press('Tab');
  await expect(
    page.getByRole('button', { name: 'Arbeitsbereich wiederherstellen' }).first(),
    'the keyboard passes over busy and disabled buttons',
  ).toBeFocused();
});

test('a touch beside a small control still reaches it', async ({ page }) => {
  await open(page, 'controls');
  const toggle = page.getByRole('switch', { name: 'Sounds' }).first();
  const bounds = await toggle.boundingBox();
  if (!bounds) throw new Error('The switch is not on the page.');
  // Touches 8 points above the upper edge. The tap goes to a place and not to an element, so
  // Playwright doesn't move it onto the switch.
  await page.touchscreen.tap(bounds.x + bounds.width / 2, bounds.y - 8);
  await expect(toggle).not.toBeChecked();
});

test('a quick tap shows on its button', async ({ page }) => {
  await open(page, 'controls');
  const button = page.getByRole('button', { name: 'secondary' }).first();
  // Not awaited here: the watching has to begin before the tap, and its result is read afterwards.
  const faintest = button.evaluate(async (element) => {
    let opacity = 1;
    // Looks once per frame for 1.5 seconds and keeps the lowest opacity, because a quick tap may
    // dim the button for a moment that a single look would miss.
    for (const end = performance.now() + 1500; performance.now() < end; ) {
      await new Promise(requestAnimationFrame);
      opacity = Math.min(opacity, Number(getComputedStyle(element).opacity));
    }
    return opacity;
  });
  await button.tap();
  expect(await faintest).toBe(0.6);
});

test('large labels shrink on a small phone before they are cut', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 568 });
  await open(page, 'tab-bar?text=1.35');
  const label = page.getByText('Needs you');
  // The range measures the letters, the element its box. Letters of 60.4 in a box of 60 give -0.4,
  // which passes; letters of 62 give -2, which are cut.
  const spareRoom = await label.evaluate((line) => {
    const text = document.createRange();
    text.selectNodeContents(line);
    return line.getBoundingClientRect().width - text.getBoundingClientRect().width;
  });
  // Less than a point shows nowhere, and some browsers round the width of letters.
  expect(spareRoom).toBeGreaterThan(-1);
});

test('an answer that comes by itself is counted down to, and stays the user’s own', async ({
  page,
}) => {
  const start = Date.now();
  await page.clock.install({ time: start });
  await open(page, 'question-blocks');
  // From here time moves only when the test says so; otherwise the count could change between
  // reading the label and comparing it. The time has to lie ahead of the page's clock, so the page
  // must open within 15 seconds.
  await page.clock.pauseAt(start + 15_000);
  const answer = page.getByRole('button', { name: /^Send it/ });
  const label = await answer.textContent();
  // Takes 12 from "Send it (12)". A label without a count gives NaN, which fails the next check.
  const seconds = Number(label?.match(/\((\d+)\)$/)?.[1]);
  expect(seconds).toBeGreaterThan(2);
  await page.clock.runFor(1000);
  await expect(answer).toHaveText(`Send it (${seconds - 1})`);
  // With 12 at first, one second has passed and 11 are left; running 12 more goes past the end.
  // The button must then still be there, without its number.
  await page.clock.runFor(seconds * 1000);
  await expect(answer).toHaveText('Send it');
  await answer.click();
  // Lets timers run again, so that whatever follows the click isn't held up by the stopped clock.
  await page.clock.resume();
  await expect(page.getByText('Send it', { exact: true })).toBeVisible();
  await expect(answer).toBeHidden();
});

test('a sheet holds the keyboard, and gives it back when it closes', async ({ page }) => {
  await open(page, 'sheets');
  const opener = page.getByRole('button', { name: 'actions', exact: true });
  // Pressing a key focuses the button first, so there is a place for the focus to return to.
  await opener.press('Enter');
  const sheet = page.getByRole('dialog');
  await expect(sheet.getByRole('button', { name: 'Close' })).toBeFocused();
  // Going backwards from Close has to end at a button of the same sheet, not at the page behind
  // it.
  await page.keyboard.press('Shift+Tab');
  await expect(sheet.getByRole('button', { name: 'Delete' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(sheet).toBeHidden();
  await expect(opener).toBeFocused();
});

test('an action closes its sheet before it is carried out, so it can open the next one', async ({
  page,
}) => {
  await open(page, 'sheets');
  await page.getByRole('button', { name: 'actions', exact: true }).click();
  await page.getByRole('button', { name: 'More' }).click();
  await expect(page.getByRole('dialog', { name: 'Servers' })).toBeVisible();
  // Counts all dialogs, so it fails if the first sheet is still there beside the second.
  await expect(page.getByRole('dialog')).toHaveCount(1);
});

test('the composer follows its text up and down, and sets the caret', async ({ page }) => {
  await open(page, 'chat');
  const composer = page.getByRole('textbox', { name: 'Message Ada' }).first();
  await expect(composer).toHaveCSS('height', '44px');
  await composer.fill('one\ntwo\nthree');
  // Two more lines add 45 points to the 44 of a single one. At that rate the 21 lines below would
  // need about 494, so 140 is where the growth stops.
  await expect(composer).toHaveCSS('height', '89px');
  await composer.fill('line\n'.repeat(20));
  await expect(composer).toHaveCSS('height', '140px');
  await composer.fill('how are you?');
  await expect(composer).toHaveCSS('height', '44px');

  await page.getByRole('button', { name: 'Mention Ada' }).first().click();
  await expect(composer).toBeFocused();
  await page.keyboard.type('hello, ');
  await expect(composer).toHaveValue('@Ada hello, how are you?');
  await composer.blur();
  await expect(page.getByText('Draft: @Ada hello, how are you?')).toBeVisible();
});

test('a tab says how much waits behind it', async ({ page }) => {
  await open(page, 'tab-bar');
  const waiting = page.getByRole('tab', { name: 'Needs you, 3', exact: true });
  await expect(waiting).toHaveAttribute('aria-selected', 'false');
  await waiting.press('Space');
  await expect(waiting).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('tab', { name: 'Benachrichtigungen, 99+' })).toBeVisible();
  // The exact name fails if any count is added to a tab that has none.
  await expect(page.getByRole('tab', { name: 'Heute', exact: true })).toBeVisible();
});

test.describe('on a German phone', () => {
  test.use({ locale: 'de-DE' });

  test('all texts are German, and say so to a screen reader', async ({ page }) => {
    await open(page, 'states');
    await expect(page.getByRole('button', { name: 'Zurück' })).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('lang', 'de');
  });
});

/**
 * Built with the app's own function, so the tests hold a link in the form that the app makes.
 */
const INVITATION = createInviteUrl({
  apiUrl: 'https://invitations.trycloudflare.com',
  serverId: 'f3b0c44e-98fc-4c1b-9a3f-b4c8996fb924',
  fingerprint: 'f'.repeat(43),
  token: 't'.repeat(43),
});

/** The link in the form, and what stands for the camera. */
const invitationFields = (page: Page) => {
  // Both fields go by the same name, so only their order tells them apart.
  const fields = page.getByRole('textbox', { name: 'Invitation link' });
  // Not the last one: until the camera is there, that is the form's.
  return { link: fields.first(), camera: fields.nth(1) };
};

test('a code that is no invitation is turned down, and the next one taken', async ({ page }) => {
  await open(page, 'invitation');
  const { link, camera } = invitationFields(page);
  await camera.fill('https://example.com');
  await camera.press('Enter');
  const refusal = page.getByRole('alert');
  await expect(refusal).toHaveText('This QR code is not a Dovik invitation. Scan another one.');
  await camera.fill(INVITATION);
  await camera.press('Enter');
  // The valid code was entered while the refusal stood, and must have changed nothing. After "Scan
  // again", Enter alone offers the same code once more.
  await expect(refusal, 'nothing is read until the user asks').toBeVisible();
  await button(page, 'Scan again').click();
  await camera.press('Enter');
  await expect(link).toHaveValue(INVITATION);
});

test('who refuses the camera can enter the invitation', async ({ page }) => {
  await addCamera(page, 'denied');
  await open(page, 'invitation');
  await expect(page.getByText('The camera is switched off for Dovik.')).toBeVisible();
  await expect(button(page, 'Open settings')).toBeVisible();
  await button(page, 'Enter link instead').click();
  await expect(invitationFields(page).link).toBeFocused();
});

test('a copied invitation is pasted, once there is one', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await open(page, 'invitation');
  const copy = async (text: string) => {
    await page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
    // Stands for the user's return to the app after copying elsewhere; the state of the Paste
    // button is checked after it.
    await sendToApp(page, 'focus');
  };
  await copy('');
  await expect(button(page, 'Paste')).toBeDisabled();
  // The space before and the line break after must be gone from the field, which is compared with
  // the bare link.
  await copy(` ${INVITATION}\n`);
  await button(page, 'Paste').click();
  await expect(invitationFields(page).link).toHaveValue(INVITATION);
});

test('code in a message is copied whole, and a link leads out of the app', async ({
  page,
  context,
}) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await open(page, 'message-text');
  await button(page, 'Copy code').first().click();
  await expect(button(page, 'Code copied')).toBeVisible();
  const copied = await page.evaluate(() => navigator.clipboard.readText());
  // Held at both ends: the copy begins with the first word of the code and ends with its closing
  // brace, with no line break after it.
  expect(copied).toMatch(/^export function pricePerSeat[\s\S]*\n}$/);

  const link = page.getByRole('link', { name: 'billing guide' });
  await expect(link).toHaveAttribute('href', 'https://example.com/guide?a=1&b=2');
  await expect(link).toHaveAttribute('target', '_blank');
});

test('what draws formulas is loaded with the first one', async ({ page }) => {
  const loaded: string[] = [];
  // Listens before the first page opens, so no request is missed. The list runs on over both
  // pages: none after the first and exactly one after the second.
  page.on('request', (request) => loaded.push(request.url()));
  const typesetter = () => loaded.filter((url) => url.includes('math-typesetter'));
  await open(page, 'message-cards');
  await expect(page.getByText('Ergonomic chair').first()).toBeVisible();
  expect(typesetter()).toEqual([]);
  await open(page, 'message-text');
  await expect(page.getByRole('img', { name: 'E = mc^2' }).first()).toBeVisible();
  expect(typesetter()).toHaveLength(1);
});

test('a message that is held takes a reaction, which shows at once and can be taken back', async ({
  page,
}) => {
  await open(page, 'message-rows');
  await hold(page, 'Hold me, and choose one');
  await button(page, 'More emoji').tap();
  await button(page, 'React with 🚀').tap();
  await expect(page.getByRole('dialog')).toBeHidden();
  await button(page, 'Remove your reaction 🚀').tap();
  await expect(button(page, 'Remove your reaction 🚀')).toBeHidden();

  const message = page.locator('[tabindex="0"]', { hasText: 'Hold me, and choose one' }).last();
  // The same menu as by holding, this time opened without a finger.
  await message.press('Enter');
  await expect(button(page, 'Reply'), 'the keyboard opens the same').toBeVisible();
});

test('a message keeps its picture on its way to the host', async ({ page }) => {
  await open(page, 'message-rows');
  const picture = page.getByRole('img', { name: 'seagull.png' }).last();
  // A handle keeps this one element, while the locator finds whatever picture stands there at the
  // time. Comparing the two after each step shows whether the element was replaced, even by one
  // that looks the same.
  const first = await picture.elementHandle();
  for (const next of ['Cancel · 0 of 1 sent', 'The seagull, for your wall', '❤️']) {
    await button(page, 'Next step').tap();
    await expect(page.getByText(next).last()).toBeVisible();
    expect(await picture.evaluate((now, before) => now === before, first)).toBe(true);
  }
});

test('the splash hands the screen over', async ({ page }) => {
  await open(page, 'splash');
  const splash = page.getByRole('progressbar', { name: 'Dovik is starting' });
  await expect(splash).toBeVisible();
  // Playwright clicks only where the button itself would get the click, so a splash that still lay
  // over it would make this step fail.
  await page.getByRole('button', { name: 'Start again' }).click();
  await expect(splash, 'the touch reached the page below').toBeVisible();
});
