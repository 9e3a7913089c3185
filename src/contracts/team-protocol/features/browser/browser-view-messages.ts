/*
 * Reads and writes the JSON messages of a browser view's stream, in both directions. Client inputs
 * pass through a reader for their type that returns null on bad data, and one helper turns that
 * null into a fixed error. Host messages throw directly when malformed, but a well-formed message
 * of an unknown type gives null, so a newer host doesn't break an older client. Decoders build new
 * objects from checked members, which drops whatever else was sent. Before sending, a client can
 * fit an input to what its host supports.
 */
import { INPUT_LIMITS } from '../../../values/input-limits';
import { parseJson } from '../../../values/parse-json';
import {
  anyOf,
  distinctListOf,
  integerFrom,
  nonEmptyTextUpTo,
  numberFrom,
  textUpTo,
} from '../../../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isIdentifier,
  isNumber,
  isOneOf,
  isString,
} from '../../../values/value-guards';

// The texts of a browser view's stream. No error quotes them: what a person types or pastes into a
// page may be a password.

/** In UTF-16 code units. */
export const BROWSER_VIEW_MAX_CLIPBOARD_TEXT = 100_000;
/** Of one file chooser. */
export const BROWSER_VIEW_MAX_CHOSEN_FILES = 10;

/**
 * Null when the text holds no record, so that each caller raises its own fixed error.
 */
function parseRecord(text: string): DynamicRecord | null {
  const value = parseJson(text);
  return isDynamicRecord(value) ? value : null;
}

// From the client

const KEY_ACTIONS = ['down', 'up', 'char'] as const;
const POINTER_ACTIONS = ['move', 'down', 'up', 'wheel'] as const;
const POINTER_BUTTONS = ['left', 'middle', 'right'] as const;

export type BrowserViewKeyInput = {
  type: 'key';
  action: (typeof KEY_ACTIONS)[number];
  key: string;
  code: string;
  /** What a "char" types. */
  text: string;
  /** One bit for each held modifier key. */
  modifiers: number;
};

export type BrowserViewPointerInput = {
  type: 'pointer';
  action: (typeof POINTER_ACTIONS)[number];
  /** The place in the picture, from 0 to 1. */
  x: number;
  y: number;
  /** The frame in which the person saw that place. */
  sequence?: number;
  /**
   * Required for every action, also for a move or a wheel.
   */
  button: (typeof POINTER_BUTTONS)[number];
  clickCount: number;
  deltaX: number;
  deltaY: number;
  modifiers: number;
};

export type BrowserViewInput =
  /** The client has drawn this frame. */
  | { type: 'ack'; sequence: number }
  /** A "cut" follows a "copy" and repeats the text that it gave. */
  | { type: 'paste' | 'cut'; text: string }
  | { type: 'copy' }
  | BrowserViewKeyInput
  | BrowserViewPointerInput;

/** The attachments chosen for a page's file field. */
export type BrowserViewFilesInput = { type: 'files'; id: string; attachmentIds: string[] };

/**
 * Starts at 1 and ends at the largest unsigned 32-bit number, the same range that the sequence in
 * a frame's header can have.
 */
const isSequence = integerFrom(1, 0xffff_ffff);
/**
 * Four bits, so 15 means that all four keys are held.
 */
const isModifiers = integerFrom(0, 15);
const isClickCount = integerFrom(1, 3);
const isFraction = numberFrom(0, 1);
const isDistance = numberFrom(-INPUT_LIMITS.browserCoordinate, INPUT_LIMITS.browserCoordinate);
const isKeyAction = anyOf(KEY_ACTIONS);
const isPointerAction = anyOf(POINTER_ACTIONS);
const isPointerButton = anyOf(POINTER_BUTTONS);
const isKeyName = textUpTo(32);
const isTypedText = textUpTo(8);
/**
 * Unlike a copied text, which may be empty, a paste or cut of nothing is refused.
 */
const isPastedText = nonEmptyTextUpTo(BROWSER_VIEW_MAX_CLIPBOARD_TEXT);
const isFileList = distinctListOf(isIdentifier, BROWSER_VIEW_MAX_CHOSEN_FILES);

function keyInput(input: DynamicRecord): BrowserViewKeyInput | null {
  const { action, key, code } = input;
  // A text or modifiers of the wrong type fall back to their defaults, but a value of the right
  // type must still pass its check: modifiers of '4' become 0, while 16 refuses the input.
  const text = isString(input.text) ? input.text : '';
  const modifiers = isNumber(input.modifiers) ? input.modifiers : 0;
  return isKeyAction(action) &&
    isKeyName(key) &&
    isKeyName(code) &&
    isTypedText(text) &&
    isModifiers(modifiers)
    ? { type: 'key', action, key, code, text, modifiers }
    : null;
}

function pointerInput(input: DynamicRecord): BrowserViewPointerInput | null {
  // These defaults replace `undefined` only, so a `deltaX` of null stays null and is refused
  // below. The click count and the modifiers are more lenient: anything that is not a number gets
  // the default.
  const { action, x, y, sequence, button, deltaX = 0, deltaY = 0 } = input;
  const clickCount = isNumber(input.clickCount) ? input.clickCount : 1;
  const modifiers = isNumber(input.modifiers) ? input.modifiers : 0;
  if (
    !isPointerAction(action) ||
    !isFraction(x) ||
    !isFraction(y) ||
    !isPointerButton(button) ||
    !isClickCount(clickCount) ||
    !isDistance(deltaX) ||
    !isDistance(deltaY) ||
    !isModifiers(modifiers)
  ) {
    return null;
  }
  const what = { button, clickCount, deltaX, deltaY, modifiers };
  // The sequence is left out rather than set to `undefined`, so strict comparisons and `in` checks
  // see no such member. When present it stands before the button, which keeps the member order of
  // the encoded text.
  if (sequence === undefined) return { type: 'pointer', action, x, y, ...what };
  return isSequence(sequence) ? { type: 'pointer', action, x, y, sequence, ...what } : null;
}

/**
 * Null stands for both an unknown type and a known one with bad members. "files" ends in the
 * default too: it is accepted only by `decodeBrowserViewInput`.
 */
function readInput(input: DynamicRecord): BrowserViewInput | null {
  const { type, sequence, text } = input;
  switch (type) {
    case 'ack':
      return isSequence(sequence) ? { type, sequence } : null;
    case 'paste':
    case 'cut':
      return isPastedText(text) ? { type, text } : null;
    case 'copy':
      return { type };
    case 'key':
      return keyInput(input);
    case 'pointer':
      return pointerInput(input);
    default:
      return null;
  }
}

function filesInput({ id, attachmentIds }: DynamicRecord): BrowserViewFilesInput | null {
  // The list is copied, so a later change to the parsed one can't reach the result.
  return isIdentifier(id) && isFileList(attachmentIds)
    ? { type: 'files', id, attachmentIds: [...attachmentIds] }
    : null;
}

/**
 * The single place where a refused input becomes an error. Its message is fixed and must stay free
 * of the input's content.
 */
function accepted<Input>(input: Input | null): Input {
  if (input === null) throw new Error('Invalid browser view input.');
  return input;
}

/** A clean copy with every default filled in. */
export function decodeBrowserViewInputValue(value: unknown): BrowserViewInput {
  return accepted(isDynamicRecord(value) ? readInput(value) : null);
}

export function decodeBrowserViewInput(text: string): BrowserViewInput | BrowserViewFilesInput {
  // Accepted twice: first that the text is a record at all, then that the reader for its type
  // found it valid.
  const input = accepted(parseRecord(text));
  return accepted(input.type === 'files' ? filesInput(input) : readInput(input));
}

/**
 * Checks nothing: limits are enforced where the text is decoded. `JSON.stringify` leaves out a
 * sequence that is `undefined`.
 */
export function encodeBrowserViewInput(input: BrowserViewInput): string {
  return JSON.stringify(input);
}

export function encodeBrowserViewFilesInput(input: BrowserViewFilesInput): string {
  return JSON.stringify(input);
}

/** The input as the host understands it, or null when the host must not get it. */
export function browserViewInputForHost(
  input: BrowserViewInput,
  hostNamesFrames: boolean,
  hostHasClipboard: boolean,
): BrowserViewInput | null {
  // An ack is useless to a host that doesn't name frames, and clipboard inputs to one without a
  // clipboard, so they are withheld. A pointer input still works without its frame, so it loses
  // only that member, in a copy that leaves the caller's object as it was.
  switch (input.type) {
    case 'ack':
      return hostNamesFrames ? input : null;
    case 'paste':
    case 'copy':
    case 'cut':
      return hostHasClipboard ? input : null;
    case 'pointer': {
      if (hostNamesFrames || input.sequence === undefined) return input;
      const { sequence: _, ...withoutFrame } = input;
      return withoutFrame;
    }
    default:
      return input;
  }
}

// From the host

export const BROWSER_VIEW_CURSORS = [
  'default',
  'pointer',
  'text',
  'vertical-text',
  'crosshair',
  'cell',
  'wait',
  'progress',
  'help',
  'move',
  'grab',
  'grabbing',
  'not-allowed',
  'zoom-in',
  'zoom-out',
  'ew-resize',
  'ns-resize',
  'nesw-resize',
  'nwse-resize',
  'col-resize',
  'row-resize',
  'none',
] as const;
export type BrowserViewCursor = (typeof BROWSER_VIEW_CURSORS)[number];

/** In the order in which a menu shows them. */
export const BROWSER_VIEW_CONTEXT_MENU_ITEMS = [
  'copy-link',
  'copy-image-address',
  'cut',
  'copy',
  'paste',
  'select-all',
] as const;
export type BrowserViewContextMenuItem = (typeof BROWSER_VIEW_CONTEXT_MENU_ITEMS)[number];

export const BROWSER_VIEW_CONTEXT_MENU_URL_MAX_LENGTH = 2048;

/** The answer to "copy". */
export type BrowserViewCopied = { type: 'copied'; text: string } | { type: 'copyTooLarge' };

export type BrowserViewContextMenu = {
  type: 'context-menu';
  items: BrowserViewContextMenuItem[];
  /** The addresses that the menu can copy. */
  link?: string;
  image?: string;
};

export type BrowserViewHostMessage =
  | BrowserViewCopied
  | { type: 'cursor'; cursor: BrowserViewCursor }
  | BrowserViewContextMenu
  /** A page asks for files; the answer is a "files" input with the same id. */
  | { type: 'file-chooser'; id: string; multiple: boolean }
  | { type: 'files-result'; id: string; ok: true }
  | { type: 'files-result'; id: string; ok: false; reason: string };

/**
 * Well above the number of known items, which leaves room for those that a newer host may add. It
 * bounds the list as received, before unknown items are dropped.
 */
const MAX_MENU_ITEMS = 32;

const isCopiedText = textUpTo(BROWSER_VIEW_MAX_CLIPBOARD_TEXT);
const isMenuAddress = textUpTo(BROWSER_VIEW_CONTEXT_MENU_URL_MAX_LENGTH);
const isReason = textUpTo(500);

function invalidMessage(): Error {
  return new Error('Invalid browser view message.');
}

/**
 * The entries of `items` are not checked one by one: an unknown entry is ignored, and only a
 * missing or overlong list, or a bad address, refuses the menu.
 */
function contextMenu({ items, link, image }: DynamicRecord): BrowserViewContextMenu {
  if (
    !Array.isArray(items) ||
    items.length > MAX_MENU_ITEMS ||
    !(link === undefined || isMenuAddress(link)) ||
    !(image === undefined || isMenuAddress(image))
  ) {
    throw invalidMessage();
  }
  // Filtering the known items, not the received ones, fixes the order and removes duplicates and
  // unknown entries at once. For example, "paste", "print", "cut", "paste" gives "cut", "paste".
  const shown = BROWSER_VIEW_CONTEXT_MENU_ITEMS.filter((item) => {
    // Without its address the item would have nothing to copy, so it is hidden even though the
    // host listed it.
    if (item === 'copy-link' && link === undefined) return false;
    if (item === 'copy-image-address' && image === undefined) return false;
    return items.includes(item);
  });
  // Spreading `false` adds nothing, so an absent address leaves no member behind. An empty address
  // is not `undefined` and is kept.
  return {
    type: 'context-menu',
    items: shown,
    ...(link !== undefined && { link }),
    ...(image !== undefined && { image }),
  };
}

/**
 * `ok` must be a real boolean, as the two shapes differ by it: a failure needs a reason, and a
 * success drops any reason sent along.
 */
function filesResult({ id, ok, reason }: DynamicRecord): BrowserViewHostMessage {
  const type = 'files-result';
  if (isIdentifier(id) && ok === true) return { type, id, ok };
  if (isIdentifier(id) && ok === false && isReason(reason)) return { type, id, ok, reason };
  throw invalidMessage();
}

/** Null for a message of a type that this client does not know. */
export function decodeBrowserViewHostMessage(text: string): BrowserViewHostMessage | null {
  const message = parseRecord(text);
  // A missing type is malformed and throws, whereas a string that no case below knows gives null.
  // Callers have to handle both.
  if (message === null || !isString(message.type)) throw invalidMessage();
  const { type } = message;
  switch (type) {
    case 'copyTooLarge':
      return { type };
    case 'copied':
      if (!isCopiedText(message.text)) throw invalidMessage();
      return { type, text: message.text };
    case 'cursor': {
      const { cursor } = message;
      if (!isString(cursor)) throw invalidMessage();
      // A cursor name added by a newer host is shown as the plain arrow, but a cursor that is no
      // string is an error.
      return { type, cursor: isOneOf(BROWSER_VIEW_CURSORS, cursor) ? cursor : 'default' };
    }
    case 'context-menu':
      return contextMenu(message);
    case 'file-chooser': {
      const { id, multiple } = message;
      if (!isIdentifier(id) || !isBoolean(multiple)) throw invalidMessage();
      return { type, id, multiple };
    }
    case 'files-result':
      return filesResult(message);
    default:
      return null;
  }
}

export function encodeBrowserViewHostMessage(message: BrowserViewHostMessage): string {
  return JSON.stringify(message);
}

export function decodeBrowserViewCopied(text: string): BrowserViewCopied {
  const message = decodeBrowserViewHostMessage(text);
  // The optional chaining also catches null: its type reads as `undefined`, which is neither
  // answer, so an unknown message throws here as well.
  if (message?.type !== 'copied' && message?.type !== 'copyTooLarge') throw invalidMessage();
  return message;
}

export function encodeBrowserViewCopied(message: BrowserViewCopied): string {
  return JSON.stringify(message);
}
