import { readFileSync } from 'node:fs';
import type { CDPSession, FileChooser, Page } from '@playwright/test';
import {
  BROWSER_VIEW_MAX_CLIPBOARD_TEXT,
  type BrowserViewCopied,
  type BrowserViewInput,
  type BrowserViewKeyInput,
  type BrowserViewPointerInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { StoredFile } from '../connection/incoming-files';

/** The text that is marked in the page. A field keeps its own. */
const MARKED = `(() => {
  const { value, selectionStart, selectionEnd } = document.activeElement ?? {};
  return typeof selectionStart === 'number'
    ? value.slice(selectionStart, selectionEnd)
    : String(getSelection());
})()`;

/** What pages expect of keys that type nothing. */
const KEY_CODES = new Map([
  ['Backspace', 8],
  ['Tab', 9],
  ['Enter', 13],
]);

const MOUSE_EVENTS = {
  move: 'mouseMoved',
  down: 'mousePressed',
  up: 'mouseReleased',
  wheel: 'mouseWheel',
} as const;

/** Does in a page what a person does at a phone. */
export class PageHands {
  #held: BrowserViewPointerInput['button'] | 'none' = 'none';
  /** The browser does all of this in its order, without being waited for. */
  #latest: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly page: Page,
    private readonly session: CDPSession,
  ) {}

  /** Gives the answer to a "copy". */
  async take(input: BrowserViewInput): Promise<BrowserViewCopied | null> {
    if (input.type === 'pointer') this.#point(input);
    else if (input.type === 'key') this.#press(input);
    else if (input.type === 'paste') this.#send('Input.insertText', { text: input.text });
    else if (input.type === 'cut') {
      await this.#latest;
      await this.page.evaluate('document.execCommand("delete")');
    } else if (input.type === 'copy') {
      await this.#latest;
      const text = await this.page.evaluate<string>(MARKED);
      return text.length > BROWSER_VIEW_MAX_CLIPBOARD_TEXT
        ? { type: 'copyTooLarge' }
        : { type: 'copied', text };
    }
    return null;
  }

  async choose(chooser: FileChooser, files: StoredFile[]): Promise<void> {
    await chooser.setFiles(
      files.map(({ name, mimeType, path }) => ({ name, mimeType, buffer: readFileSync(path) })),
    );
  }

  #point({ action, x, y, button, clickCount, deltaX, deltaY, modifiers }: BrowserViewPointerInput) {
    const { width, height } = this.page.viewportSize() ?? { width: 0, height: 0 };
    if (action === 'down') this.#held = button;
    this.#send('Input.dispatchMouseEvent', {
      type: MOUSE_EVENTS[action],
      x: x * width,
      y: y * height,
      button: action === 'up' ? button : this.#held,
      clickCount: action === 'down' || action === 'up' ? clickCount : 0,
      deltaX,
      deltaY,
      modifiers,
    });
    if (action === 'up') this.#held = 'none';
  }

  #press({ action, key, code, text, modifiers }: BrowserViewKeyInput): void {
    const keyCode = KEY_CODES.get(key);
    this.#send('Input.dispatchKeyEvent', {
      type: ({ down: 'keyDown', char: 'char', up: 'keyUp' } as const)[action],
      key,
      code,
      // Without it, Enter sends no form.
      text: action === 'down' && key === 'Enter' ? '\r' : text,
      modifiers,
      ...(keyCode && { windowsVirtualKeyCode: keyCode }),
      ...(action === 'down' && key === 'a' && modifiers !== 0 && { commands: ['selectAll'] }),
    });
  }

  #send: CDPSession['send'] = (method, parameters) => {
    const sent = this.session.send(method, parameters);
    // A page that has been closed meanwhile needs nothing any more.
    this.#latest = sent.catch(() => {});
    return sent;
  };
}
