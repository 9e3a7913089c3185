/*
 * Paints a page model as a picture, with no browser involved. Loading the module registers the
 * fonts, so they are ready before the first drawing. `drawPage` prepares a white canvas and lets
 * the parts paint one over the other, all through `write` and `fillBox`; these leave font and
 * colours set on the shared context, so each part sets what it needs.
 */
import { createRequire } from 'node:module';
import { createCanvas, GlobalFonts, type SKRSContext2D } from '@napi-rs/canvas';
import type { Box, Page } from './page';

/**
 * ES modules have no `require`, and its lookup is needed to find the font files inside their
 * package.
 */
const { resolve } = createRequire(import.meta.url);
for (const weight of ['400Regular', '600SemiBold']) {
  GlobalFonts.registerFromPath(
    resolve(`@expo-google-fonts/figtree/${weight}/Figtree_${weight}.ttf`),
    `Page ${weight}`,
  );
}
/**
 * The family must match the name registered above letter for letter, or the text falls back to
 * sans-serif.
 */
const PLAIN = '"Page 400Regular", sans-serif';
const STRONG = '"Page 600SemiBold", sans-serif';

const INK = '#1d2330';
const QUIET = '#667085';
const LINE = '#d8dce5';

/** The page as a JPEG file; a scale below 1 makes it smaller. */
export function drawPage(page: Page, scale = 1): Promise<Buffer> {
  const { width, height } = page.size;
  // A canvas needs whole pixels: a width of 375 at scale 0.5 gives 187.
  const canvas = createCanvas(Math.floor(width * scale), Math.floor(height * scale));
  const context = canvas.getContext('2d');
  // From here on everything is drawn in page units, whatever the scale.
  context.scale(scale, scale);
  context.fillStyle = '#ffffff';
  context.fillRect(0, 0, width, height);
  drawField(context, page);
  drawItems(context, page);
  // Comes after the content, which scrolls beneath it: at a `scrollTop` of 100 the title stands at
  // y 40, inside the 72 high bar, and is covered. The pointer goes last to lie on top of
  // everything.
  drawHeader(context, page);
  drawPointer(context, page);
  return canvas.encode('jpeg', 80);
}

function write(
  context: SKRSContext2D,
  text: string,
  {
    x,
    y,
    size,
    font = PLAIN,
    color = INK,
  }: Record<'x' | 'y' | 'size', number> & Partial<Record<'font' | 'color', string>>,
): void {
  context.font = `${size}px ${font}`;
  context.fillStyle = color;
  // `y` is the baseline of the text, not its top.
  context.fillText(text, x, y);
}

function fillBox(context: SKRSContext2D, box: Box, fill: string, stroke?: string): void {
  context.beginPath();
  context.roundRect(box.x, box.y, box.width, box.height, 12);
  context.fillStyle = fill;
  context.fill();
  if (!stroke) return;
  context.strokeStyle = stroke;
  context.lineWidth = 2;
  context.stroke();
}

function drawHeader(context: SKRSContext2D, { content, size }: Page): void {
  context.fillStyle = content.color;
  context.fillRect(0, 0, size.width, 72);
  write(context, content.site, { x: 48, y: 46, size: 26, font: STRONG, color: '#ffffff' });
  // The clock is read at each drawing, so an unchanged page still gives a new picture every
  // second.
  const time = new Date().toLocaleTimeString('en-GB');
  write(context, time, { x: size.width - 132, y: 44, size: 20, color: '#ffffff' });
}

function drawField(context: SKRSContext2D, page: Page): void {
  const { content, typed, isFieldFocused, field, button, scrollTop } = page;
  write(context, content.title, { x: 48, y: 140 - scrollTop, size: 36, font: STRONG });
  write(context, content.intro, { x: 48, y: 178 - scrollTop, size: 20, color: QUIET });

  // Field and button are drawn where their boxes say, with no scrolling subtracted here.
  fillBox(context, field, '#ffffff', isFieldFocused ? content.color : LINE);
  const inField = { x: field.x + 18, y: field.y + 36, size: 20 };
  if (typed) write(context, typed, inField);
  else write(context, content.field, { ...inField, color: QUIET });
  if (isFieldFocused) {
    // Measures with the font that `write` has just set for the typed text, so it must stay after
    // that call. With the field at x 48 and text 60 wide, the caret stands at 66 + 60 + 2 = 128.
    const caret = inField.x + (typed ? context.measureText(typed).width : 0) + 2;
    context.fillStyle = content.color;
    context.fillRect(caret, field.y + 14, 2, 28);
  }

  fillBox(context, button, content.color);
  // The count appears from the first press on.
  const label = page.presses ? `${content.button} (${page.presses})` : content.button;
  const inButton = { x: button.x + 24, y: button.y + 36, size: 20 };
  write(context, label, { ...inButton, font: STRONG, color: '#ffffff' });
}

function drawItems(context: SKRSContext2D, page: Page): void {
  const { content, chosen } = page;
  for (const [index, box] of page.items.entries()) {
    const item = content.items[index];
    // A box with no item at its index is left undrawn.
    if (!item) continue;
    const isChosen = chosen.has(index);
    fillBox(context, box, isChosen ? '#f2f7ff' : '#fafbfc', isChosen ? content.color : LINE);
    write(context, item.name, { x: box.x + 24, y: box.y + 34, size: 20, font: STRONG });
    write(context, item.detail, { x: box.x + 24, y: box.y + 60, size: 17, color: QUIET });
    const mark = isChosen ? `✓ ${item.value}` : item.value;
    write(context, mark, { x: box.x + box.width - 150, y: box.y + 46, size: 20, font: STRONG });
  }
}

function drawPointer(context: SKRSContext2D, { pointer, isPressed }: Page): void {
  if (!pointer) return;
  context.beginPath();
  context.arc(pointer.x, pointer.y, isPressed ? 18 : 10, 0, 2 * Math.PI);
  context.fillStyle = isPressed ? 'rgba(220, 60, 60, 0.45)' : 'rgba(40, 90, 220, 0.35)';
  context.fill();
}
