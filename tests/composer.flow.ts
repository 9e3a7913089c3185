/*
 * Drives the message composer as a user would, on a gallery page that is bundled once before the
 * tests, and compares what leaves it with what was written. A test starts with `open`, whose click
 * puts the keyboard into the input, and then mostly types at the caret, so the order of steps
 * decides where text lands. What is still being written is read from the input, what has left
 * through `sent`. The two can differ: a mention shows as a name in the input and leaves as a link
 * with an id.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { button } from './elements';
import { bundleGallery, openGallery } from './gallery';

// Keeps these tests one after another in a single worker, even where the configuration runs tests
// in parallel. Spread over several workers, they would bundle the gallery once for each.
test.describe.configure({ mode: 'default' });

test.beforeAll('bundle the gallery', async () => {
  test.setTimeout(300_000);
  await bundleGallery();
});

const input = (page: Page) => page.getByRole('textbox', { name: 'Message Mira' });

/** Messages as they leave, each with the names of its files. */
const sent = (page: Page) =>
  page.getByTestId('sent').evaluateAll((bubbles) => bubbles.map(({ textContent }) => textContent));

async function open(page: Page): Promise<void> {
  await openGallery(page, 'composer');
  await input(page).click();
}

/** A file that the user picks or pastes, with that many bytes. */
const file = (name: string, bytes = 10) => ({
  name,
  mimeType: 'application/octet-stream',
  buffer: Buffer.alloc(bytes, 'x'),
});

async function choose(
  page: Page,
  what: 'Files' | 'Take a photo',
  ...files: ReturnType<typeof file>[]
): Promise<void> {
  await button(page, 'Add to the message').click();
  // Waiting starts before the click and is awaited after it: the chooser may open at once, and a
  // listener that comes later would miss it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, what).click();
  await (await chooser).setFiles(files);
}

const press = async (page: Page, key: string, times: number) => {
  for (let count = 0; count < times; count += 1) await page.keyboard.press(key);
};

test('mentions are picked in the middle of a text, beside emoji and other mentions', async ({
  page,
}) => {
  await open(page);
  await page.keyboard.type('👩‍👩‍👧 @Mir');
  await button(page, 'Mention Mira').click();
  await page.keyboard.type('go 👍');
  await press(page, 'ArrowLeft', 4);
  await page.keyboard.type('and @');
  await button(page, 'Use the app Shared files').click();
  await page.keyboard.type('do ');
  await expect(input(page)).toHaveValue('👩‍👩‍👧 @Mira and @Shared files do go 👍');
  await button(page, 'Send').click();
  // The family emoji takes eight UTF-16 units, so a place counted in visible signs would put the
  // links elsewhere in the text.
  expect(await sent(page)).toEqual([
    '👩‍👩‍👧 @[Mira](agent:mira) and @[Shared files](mcp:files) do go 👍',
  ]);
});

test('a Japanese text leaves whole, also while its last word is being composed', async ({
  page,
}) => {
  await open(page);
  const keyboard = await page.context().newCDPSession(page);
  // Replaces the text under composition, as an input method does, with the caret at its end.
  // `page.keyboard` has no such step, hence the DevTools session, which needs Chromium.
  const compose = (text: string) =>
    keyboard.send('Input.imeSetComposition', {
      text,
      selectionStart: text.length,
      selectionEnd: text.length,
    });
  await compose('みら');
  await compose('ミラ');
  await keyboard.send('Input.insertText', { text: 'ミラ' });
  await compose('、ありが');
  await compose('、ありがとう');
  // The last word is still in composition here. The press must take it along, and the end of the
  // composition must not write it back into the emptied input.
  await button(page, 'Send').click();
  await expect(input(page)).toHaveValue('');
  expect(await sent(page)).toEqual(['ミラ、ありがとう']);
});

test('one press sends once, a refused message can be sent again, and thirty stay in order', async ({
  page,
}) => {
  await open(page);
  await page.keyboard.type('once');
  await button(page, 'Refuse').click();
  await button(page, 'Send').click();
  await button(page, 'Refuse').click();
  expect(await sent(page)).toEqual([]);
  // The text is still there from the refused attempt. Of these two clicks, the second must find
  // nothing left to send.
  await button(page, 'Send').dblclick();
  expect(await sent(page)).toEqual(['once']);

  const texts = Array.from({ length: 30 }, (_, index) => `message ${index}`);
  for (const text of texts) {
    await input(page).fill(text);
    // As a screen reader presses: the input keeps the keyboard until the app takes it.
    await button(page, 'Send').dispatchEvent('click');
  }
  expect(await sent(page)).toEqual(['once', ...texts]);
});

test('a list goes on and counts on in the middle of a text', async ({ page }) => {
  await open(page);
  await input(page).fill('9. tea\n10. milk');
  // Nine steps lead over the eight characters of “10. milk” and the line break, to the end of “9.
  // tea”.
  await press(page, 'ArrowLeft', 9);
  await page.keyboard.type('\nsugar');
  await expect(input(page)).toHaveValue('9. tea\n10. sugar\n11. milk');
  // The first Enter opens another item and the second ends the list there, which leaves one empty
  // line without a number, while milk counts as 12.
  await page.keyboard.type('\n\n');
  await expect(input(page)).toHaveValue('9. tea\n10. sugar\n\n12. milk');
});

test('a long paste becomes a file, and what stands around it stays', async ({ page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await open(page);
  await page.keyboard.type('see  please');
  // Seven steps over “ please” put the caret between the two spaces, so that “this” later
  // completes “see this please”.
  await press(page, 'ArrowLeft', 7);
  await page.evaluate(() => navigator.clipboard.writeText('please '.repeat(1000)));
  await page.keyboard.press('Control+V');
  await expect(button(page, 'Replace: pasted-text.txt')).toBeVisible();
  await expect(input(page)).toHaveValue('see  please');
  await page.keyboard.type('this');
  await button(page, 'Send').click();
  expect(await sent(page)).toEqual(['see this please + pasted-text.txt']);

  // Back to the very text that the input was drawn with last.
  await input(page).click();
  await page.keyboard.type('1');
  await page.keyboard.press('Control+V');
  await expect(button(page, 'Replace: pasted-text.txt')).toBeVisible();
  await expect(input(page)).toHaveValue('1');
});

test('files are added, replaced and removed, and the user hears what can’t be sent', async ({
  page,
}) => {
  await open(page);
  // “big.csv” is one byte over 10 MiB. It is refused alone: the other two of the same choice are
  // attached, and the next steps rely on them.
  await choose(
    page,
    'Files',
    file('one.txt'),
    file('two.pdf'),
    file('big.csv', 10 * 1024 * 1024 + 1),
  );
  await expect(page.getByText('“big.csv” is too large.')).toBeVisible();
  await button(page, 'OK').click();

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Replace: one.txt').click();
  await (await chooser).setFiles([file('new.md')]);
  await expect(button(page, 'Replace: new.md')).toBeVisible();
  await button(page, 'Remove two.pdf').click();
  await choose(page, 'Take a photo', file('IMG_1.JPG'));
  await expect(button(page, 'Replace: photo.jpg')).toBeVisible();
  // Two files are there already, so of these ten only 0.txt to 7.txt fit: 2 + 8 = 10. The rest is
  // dropped with a notice, not the whole choice.
  await choose(page, 'Files', ...Array.from({ length: 10 }, (_, index) => file(`${index}.txt`)));
  await expect(page.getByText('A message can have up to 10 files.')).toBeVisible();
  await button(page, 'OK').click();
  await button(page, 'Send').click();
  expect(await sent(page)).toEqual([
    ' + new.md + photo.jpg + 0.txt + 1.txt + 2.txt + 3.txt + 4.txt + 5.txt + 6.txt + 7.txt',
  ]);
});

test('a pasted file is attached, and a pasted text that has a picture is written', async ({
  page,
}) => {
  await open(page);
  const paste = (text: string) =>
    input(page).evaluate((field, words) => {
      const data = new DataTransfer();
      data.items.add(new File(['x'], 'image.png', { type: 'image/png' }));
      if (words) data.setData('text/plain', words);
      const event = new ClipboardEvent('paste', {
        clipboardData: data,
        bubbles: true,
        cancelable: true,
      });
      // False means that the composer called `preventDefault` and took the paste itself; true
      // leaves it to the browser. An event made by a script pastes nothing, so this answer is what
      // there is to check.
      return field.dispatchEvent(event);
    }, text);
  expect(await paste('a table'), 'left to the browser').toBe(true);
  expect(await paste('')).toBe(false);
  await expect(button(page, 'Replace: image.png')).toHaveCount(1);
});

test('a reply and a skill from the sheet both lead back into the text', async ({ page }) => {
  await open(page);
  await button(page, 'Reply').click();
  await expect(page.getByText('I went through all 48. Two were paid twice.')).toBeVisible();
  // No click comes before this: Reply itself has to put the focus into the input.
  await page.keyboard.type('Use');
  await button(page, 'Add to the message').click();
  await button(page, 'Use a skill').click();
  await expect(input(page)).toBeFocused();
  await page.keyboard.type('house');
  await expect(button(page, 'Mention Mira')).toBeHidden();
  await button(page, 'Use the skill Posters').click();
  // “house” was a search and is replaced by the mention. A space is set before it because “Use”
  // ended without one; at the start of a message, as in the next test, there is none.
  await expect(input(page)).toHaveValue('Use @Posters ');
});

test('a skill can begin a message', async ({ page }) => {
  await open(page);
  await button(page, 'Add to the message').click();
  await button(page, 'Use a skill').click();
  await expect(input(page)).toBeFocused();
  await page.keyboard.type('house');
  await button(page, 'Use the skill Posters').click();
  await expect(input(page)).toHaveValue('@Posters ');
});

test('in a wide window, the bar reaches both edges and its content keeps the column', async ({
  page,
}) => {
  await open(page);
  await page.setViewportSize({ width: 1180, height: 700 });
  /** What lies under a place of the bar, beside or within the column. */
  const colourAt = (x: number) =>
    page.evaluate((left) => {
      const under = document.elementsFromPoint(left, window.innerHeight - 4);
      const fills = under.map((element) => getComputedStyle(element).backgroundColor);
      return fills.find((fill) => fill !== 'rgba(0, 0, 0, 0)');
    }, x);
  // Polled, since the layout may follow the new window size with a delay. 4 lies at the left edge,
  // and 590 is the middle of 1180.
  await expect.poll(async () => (await colourAt(4)) === (await colourAt(590))).toBe(true);
  expect(await colourAt(1176)).toBe(await colourAt(590));
  expect((await input(page).boundingBox())?.width).toBeLessThan(640);
  const overflow = () => document.documentElement.scrollWidth - window.innerWidth;
  expect(await page.evaluate(overflow)).toBe(0);
});

test('an agent at work is stopped while there is nothing to send', async ({ page }) => {
  await open(page);
  await button(page, 'Working').click();
  await input(page).fill(' ');
  await expect(button(page, 'Stop Mira')).toBeVisible();
  await input(page).fill('wait');
  await expect(button(page, 'Send')).toBeVisible();
  await input(page).fill('');
  await button(page, 'Stop Mira').click();
  await expect(button(page, 'Send')).toBeDisabled();
});
