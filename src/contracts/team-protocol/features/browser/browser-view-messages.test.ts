/*
 * Exercises both directions of the browser view's text stream: what a client sends and what a host
 * answers. Valid messages go through encoder and decoder and must come back equal, while the
 * tables of bad ones sit just past a limit or leave out a member. Further tests cover what is
 * withheld from a host with fewer abilities, and that errors quote nothing.
 */
import { expect, test } from 'vitest';
import {
  type BrowserViewInput,
  browserViewInputForHost,
  decodeBrowserViewCopied,
  decodeBrowserViewHostMessage,
  decodeBrowserViewInput,
  decodeBrowserViewInputValue,
  encodeBrowserViewFilesInput,
  encodeBrowserViewHostMessage,
  encodeBrowserViewInput,
} from './browser-view-messages';

/**
 * Several members sit exactly on their limit: `y` at 1, the sequence at the largest 32-bit number,
 * `deltaY` at the lowest distance and `modifiers` with all four bits set.
 */
const CLICK: BrowserViewInput = {
  type: 'pointer',
  action: 'down',
  x: 0.25,
  y: 1,
  sequence: 4_294_967_295,
  button: 'left',
  clickCount: 2,
  deltaX: 0,
  deltaY: -100_000,
  modifiers: 15,
};
const TYPED: BrowserViewInput = {
  type: 'key',
  action: 'char',
  key: 'é',
  code: '',
  text: 'é',
  modifiers: 0,
};
/**
 * Exactly the longest text allowed; the refusal table below adds one character to it.
 */
const PASTE: BrowserViewInput = { type: 'paste', text: 'x'.repeat(100_000) };
const MOVE = { type: 'pointer', action: 'move', x: 0, y: 0.5, button: 'left' };

test.each<BrowserViewInput>([CLICK, TYPED, PASTE, { type: 'copy' }, { type: 'ack', sequence: 1 }])(
  'an input arrives as it was sent: $type',
  (input) => {
    const text = encodeBrowserViewInput(input);
    expect(decodeBrowserViewInput(text)).toStrictEqual(input);
    // The members keep their order too.
    expect(JSON.stringify(decodeBrowserViewInputValue({ ...input, extra: 1 }))).toBe(text);
  },
);

// A missing click count becomes 1, not 0. For a key, a value of the wrong type counts as left out:
// the text null turns into an empty one, and the modifiers '4', being a string, into 0.
test('what an input leaves out has a default', () => {
  const defaults = { clickCount: 1, deltaX: 0, deltaY: 0, modifiers: 0 };
  expect(decodeBrowserViewInputValue(MOVE)).toStrictEqual({ ...MOVE, ...defaults });
  expect(decodeBrowserViewInputValue({ ...TYPED, text: null, modifiers: '4' })).toStrictEqual({
    ...TYPED,
    text: '',
  });
});

// The null distance is refused because only `undefined` gets the default there. The files input
// has its own decoder path and is no plain input, even when it is well formed.
test.each([
  ['a move without a button', { ...MOVE, button: undefined }],
  ['a place outside the picture', { ...MOVE, x: 1.01 }],
  ['no number', { ...MOVE, y: Number.NaN }],
  ['frame 0', { ...MOVE, sequence: 0 }],
  ['a null distance', { ...MOVE, deltaX: null }],
  ['a distance beyond the limit', { ...MOVE, deltaY: 100_001 }],
  ['a fifth modifier', { ...TYPED, modifiers: 16 }],
  ['half a modifier', { ...MOVE, modifiers: 1.5 }],
  ['a pasted nothing', { type: 'paste', text: '' }],
  ['too long a paste', { type: 'cut', text: `${PASTE.text}x` }],
  ['files among the plain inputs', { type: 'files', id: 'f', attachmentIds: [] }],
  ['no record', null],
])('an input is refused: %s', (_, input) => {
  expect(() => decodeBrowserViewInputValue(input)).toThrow('Invalid browser view input.');
});

test('at most ten files are chosen, and none twice', () => {
  const files = (attachmentIds: string[]) =>
    encodeBrowserViewFilesInput({ type: 'files', id: 'chooser-1', attachmentIds });
  // Eleven ids, so that the slice without the first gives the ten that pass, and the whole list is
  // one too many.
  const ids = Array.from({ length: 11 }, (_, index) => `file-${index}`);
  expect(decodeBrowserViewInput(files(ids.slice(1)))).toMatchObject({
    attachmentIds: ids.slice(1),
  });
  expect(() => decodeBrowserViewInput(files(ids))).toThrow();
  expect(() => decodeBrowserViewInput(files(['a', 'a']))).toThrow();
});

// The text is not JSON, and a parser's own error could quote it. The anchored pattern allows the
// fixed message and nothing around it.
test('an error never quotes what was typed', () => {
  for (const decode of [decodeBrowserViewInput, decodeBrowserViewHostMessage]) {
    expect(() => decode('hunter2')).toThrow(/^Invalid browser view (input|message)\.$/);
  }
});

test('a host gets only what it understands', () => {
  const { sequence: _, ...withoutFrame } = CLICK;
  // Stands for a host that neither names frames nor has a clipboard.
  const sent = (input: BrowserViewInput) => browserViewInputForHost(input, false, false);
  expect(sent(CLICK)).toStrictEqual(withoutFrame);
  // `toBe` asks for the same object: an input that needs no change is passed on, not copied. Only
  // the click above loses its frame, and so becomes a new object.
  expect(sent(TYPED)).toBe(TYPED);
  expect(sent(PASTE)).toBeNull();
  expect(sent({ type: 'ack', sequence: 1 })).toBeNull();
  expect(browserViewInputForHost(CLICK, true, false)).toBe(CLICK);
  expect(browserViewInputForHost(PASTE, false, true)).toBe(PASTE);
});

const LINK = 'https://example.com/a';

// The menu items stand in the order of the menu's own list, since the decoder sorts them that way
// and would otherwise return another message.
test.each([
  [{ type: 'copied', text: '' }],
  [{ type: 'copyTooLarge' }],
  [{ type: 'cursor', cursor: 'nwse-resize' }],
  [{ type: 'context-menu', items: ['copy-link', 'copy'], link: LINK }],
  [{ type: 'file-chooser', id: 'chooser-1', multiple: false }],
  [{ type: 'files-result', id: 'chooser-1', ok: true }],
  [{ type: 'files-result', id: 'chooser-1', ok: false, reason: 'Too large.' }],
] as const)('a host message arrives as it was sent: %o', (message) => {
  const text = encodeBrowserViewHostMessage(
    structuredClone(message) as Parameters<typeof encodeBrowserViewHostMessage>[0],
  );
  expect(decodeBrowserViewHostMessage(text)).toStrictEqual(message);
});

// In the menu case "print" is unknown and "copy-link" has no link to copy, so both go. The other
// two swap places, because the address item comes before "paste" in the menu.
test.each([
  ['a new cursor is the plain one', { type: 'cursor', cursor: 'alias' }, { cursor: 'default' }],
  [
    'a menu shows what it can do, in its own order',
    {
      type: 'context-menu',
      items: ['paste', 'copy-link', 'print', 'copy-image-address'],
      image: LINK,
    },
    { items: ['copy-image-address', 'paste'] },
  ],
  ['a newer message is nobody’s', { type: 'dialog' }, null],
])('%s', (_, message, decoded) => {
  const result = decodeBrowserViewHostMessage(JSON.stringify(message));
  if (decoded === null) expect(result).toBeNull();
  else expect(result).toMatchObject(decoded);
});

// The link is one character over its limit of 2048. An image of null is refused, as only a missing
// one counts as none, and a failed files result must give its reason.
test.each([
  [{ text: 'no type' }],
  [{ type: 'cursor' }],
  [{ type: 'copied' }],
  [{ type: 'context-menu', items: [], link: 'x'.repeat(2049) }],
  [{ type: 'context-menu', items: [], image: null }],
  [{ type: 'files-result', id: 'chooser-1', ok: false }],
])('a host message is refused: %o', (message) => {
  expect(() => decodeBrowserViewHostMessage(JSON.stringify(message))).toThrow(
    'Invalid browser view message.',
  );
});

test('only a copy answers a copy', () => {
  expect(decodeBrowserViewCopied('{"type":"copied","text":"a"}')).toStrictEqual({
    type: 'copied',
    text: 'a',
  });
  // The general decoder gives null for this unknown type; here that is an error, because the
  // caller waits for a copy's answer.
  expect(() => decodeBrowserViewCopied('{"type":"dialog"}')).toThrow();
});
