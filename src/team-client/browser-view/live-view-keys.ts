import { graphemes } from '#/base/graphemes';
import {
  BROWSER_VIEW_MAX_CLIPBOARD_TEXT,
  type BrowserViewKeyInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { LiveViewInput } from './live-view-input-queue';

/** The command key, as the host's browser counts the modifiers. */
const COMMAND_KEY = 4;

function keyInput(
  action: BrowserViewKeyInput['action'],
  key: string,
  code: string,
  { text = '', modifiers = 0 } = {},
): BrowserViewKeyInput {
  return { type: 'key', action, key, code, text, modifiers };
}

/** Presses a key whose code is its name, such as "Backspace". */
export function namedKeyInputs(name: string): LiveViewInput[] {
  return [keyInput('down', name, name), keyInput('up', name, name)];
}

export function selectAllInputs(): LiveViewInput[] {
  const held = { modifiers: COMMAND_KEY };
  return [keyInput('down', 'a', 'KeyA', held), keyInput('up', 'a', 'KeyA', held)];
}

/** The key of a common keyboard that types the character; empty where there is none for certain. */
function keyCode(character: string): string {
  if (/^[a-z]$/i.test(character)) return `Key${character.toUpperCase()}`;
  if (/^[0-9]$/.test(character)) return `Digit${character}`;
  return character === ' ' ? 'Space' : '';
}

function characterInputs(character: string): LiveViewInput[] {
  if (character === '\n' || character === '\r') return namedKeyInputs('Enter');
  if (character === '\t') return namedKeyInputs('Tab');
  const code = keyCode(character);
  return [
    keyInput('down', character, code),
    keyInput('char', character, code, { text: character }),
    keyInput('up', character, code),
  ];
}

export function typedTextInputs(text: string): LiveViewInput[] {
  return [...text].flatMap(characterInputs);
}

/** The keys that turn one text of a field into another, as the phone's keyboard has changed it. */
export function textChangeInputs(before: string, after: string): LiveViewInput[] {
  const old = graphemes(before);
  const typed = graphemes(after);
  const firstChange = old.findIndex((character, index) => character !== typed[index]);
  const kept = firstChange < 0 ? old.length : firstChange;
  return [
    ...old.slice(kept).flatMap(() => namedKeyInputs('Backspace')),
    ...typedTextInputs(typed.slice(kept).join('')),
  ];
}

/** As much of the text as a host takes. */
export function pasteInput(text: string): LiveViewInput {
  const last = BROWSER_VIEW_MAX_CLIPBOARD_TEXT - 1;
  const isSplitCharacter = (text.codePointAt(last) ?? 0) > 0xffff;
  return { type: 'paste', text: text.slice(0, isSplitCharacter ? last : last + 1) };
}
