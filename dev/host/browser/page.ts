/*
 * Keeps a web page as plain fields in memory and lets pointer, keys and text change them. Boxes
 * and cursor are worked out from size, scroll and pointer at every read, so nothing has to be
 * refreshed after a change. Positions come in as fractions of the window and are kept in its
 * pixels. Text is taken once a click has landed in the field; a click elsewhere ends that.
 */
import type {
  BrowserViewCursor,
  BrowserViewKeyInput,
  BrowserViewPointerInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { type PageContent, pageContentOf } from '../sample/pages';

export type Size = { width: number; height: number };
export type Point = { x: number; y: number };
export type Box = Point & Size;

const MARGIN = 48;
const ITEM_TOP = 316;
const ITEM_HEIGHT = 96;
const WHEEL_STOP = 64;

/**
 * The right and bottom edges lie outside: a box at x 48 with a width of 640 is hit from 48 up to
 * just under 688.
 */
const isInside = ({ x, y, width, height }: Box, point: Point) =>
  point.x >= x && point.x < x + width && point.y >= y && point.y < y + height;

/** A web page with a text field, a button and things to choose; all its texts are the sample's. */
export class Page {
  readonly content: PageContent;
  typed = '';
  isFieldFocused = false;
  /** How often the button was pressed. */
  presses = 0;
  readonly chosen = new Set<number>();
  scrollTop = 0;
  pointer: Point | null = null;
  isPressed = false;

  constructor(
    readonly url: string,
    public size: Size = { width: 1280, height: 800 },
  ) {
    this.content = pageContentOf(url);
  }

  // In the coordinates of the window, so that what is drawn is what can be hit.

  get field(): Box {
    return { x: MARGIN, y: 208 - this.scrollTop, width: this.size.width * 0.5, height: 56 };
  }

  get button(): Box {
    const { x, y, width, height } = this.field;
    return { x: x + width + 16, y, width: 180, height };
  }

  /**
   * Unscrolled, the item with index 2 begins at 316 + 2 * 96 = 508 and is 80 high; the 16 below it
   * hit nothing.
   */
  get items(): Box[] {
    const width = this.size.width - 2 * MARGIN;
    return this.content.items.map((_, index) => ({
      x: MARGIN,
      y: ITEM_TOP + index * ITEM_HEIGHT - this.scrollTop,
      width,
      height: ITEM_HEIGHT - 16,
    }));
  }

  get cursor(): BrowserViewCursor {
    const { pointer } = this;
    if (!pointer) return 'default';
    if (isInside(this.field, pointer)) return 'text';
    return [this.button, ...this.items].some((box) => isInside(box, pointer))
      ? 'pointer'
      : 'default';
  }

  point({ action, x, y, deltaY }: BrowserViewPointerInput): void {
    this.pointer = { x: x * this.size.width, y: y * this.size.height };
    if (action === 'wheel') this.#scrollBy(deltaY);
    if (action === 'down') this.isPressed = true;
    if (action === 'up') {
      this.isPressed = false;
      // The release makes the click, wherever the press began.
      this.#click(this.pointer);
    }
  }

  press({ action, key, text }: BrowserViewKeyInput): void {
    if (action === 'char') this.insert(text);
    else if (action === 'down' && key === 'Backspace') this.typed = this.typed.slice(0, -1);
    else if (action === 'down' && key === 'Enter') this.presses += 1;
  }

  insert(text: string): void {
    if (this.isFieldFocused) this.typed += text;
  }

  get isOverButton(): boolean {
    return this.pointer !== null && isInside(this.button, this.pointer);
  }

  #scrollBy(distance: number): void {
    // Six items give 316 + 576 + 64 = 956, so a window 800 high scrolls by 156 at most. If
    // everything fits, the limit is 0.
    const contentHeight = ITEM_TOP + this.content.items.length * ITEM_HEIGHT + WHEEL_STOP;
    const furthest = Math.max(0, contentHeight - this.size.height);
    this.scrollTop = Math.min(furthest, Math.max(0, this.scrollTop + distance));
  }

  #click(point: Point): void {
    this.isFieldFocused = isInside(this.field, point);
    if (isInside(this.button, point)) this.presses += 1;
    const item = this.items.findIndex((box) => isInside(box, point));
    // Deleting gives false for an item that was not chosen, so a second click takes the choice
    // back.
    if (item >= 0 && !this.chosen.delete(item)) this.chosen.add(item);
  }
}
