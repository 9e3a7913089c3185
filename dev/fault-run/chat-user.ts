import { errors, type Locator, type Page } from '@playwright/test';
import { button, chatRow } from '../../tests/elements';
import type { Random } from './random';
import { storedOutbox } from './stored-outbox';
import type { UserMessage } from './user-texts';

const AGENT = 'Mira';
/** What does not show by then is not there. A machine at work has to be waited for. */
const PATIENCE_MS = 5000;
const A_LOOK_MS = 1500;
/** For what a server has to do with a message that waits there. It may be away for a while. */
const SERVER_PATIENCE = { timeout: 12_000 };
const LONG_PRESS_MS = 450;
/** One in so many touches finds the app ended. */
const TOUCHES_OF_AN_APP = 80;

/** Why a step came to no end, where all is well with that. */
class Obstacle extends Error {}
const NOTHING_THERE = 'Nothing is there.';

const emptyDraft = () => ({ text: '', files: 0, taken: [] as UserMessage[] });

/** Writes to one agent, and thinks better of it, in the running app. */
export class ChatUser {
  readonly written: UserMessage[] = [];
  /** What no user would put up with, whatever became of the messages. */
  readonly problems: string[] = [];
  /** How often each step came to its end. */
  readonly done = new Map<string, number>();
  /** What stands in the composer, with the unsent messages that it takes the place of. */
  #draft = emptyDraft();
  #count = 0;

  constructor(
    private readonly page: Page,
    private readonly url: string,
    private readonly random: Random,
  ) {
    page.setDefaultTimeout(PATIENCE_MS);
    // The browser asks whether an edit may get lost. The end of an app does not.
    page.on('dialog', (dialog) => dialog.accept());
  }

  readonly steps = {
    write: async () => {
      const text = this.#newText();
      await this.#touch(() => this.#input.fill(text));
      this.#draft.text = text;
      if (this.random.integer(1, 4) === 1) await this.#addFile();
    },
    send: async () => {
      if (this.#draft.text === '') await this.steps.write();
      await this.#touch(() => this.#send());
    },
    'edit an unsent message': async () => {
      const row = await this.#shown(this.#unsent.last());
      const text = await this.#textOf(row);
      const message = this.written.find(({ texts }) => texts.includes(text));
      if (!message) throw new Error(`Nobody wrote “${text}”.`);
      await this.#openUnsent(row);
      await this.#touch(() => button(this.page, 'Edit').click());
      await this.page.waitForFunction(
        ([id, wanted]) =>
          (document.getElementById(id) as HTMLTextAreaElement | null)?.value.includes(wanted),
        ['chat-composer-input', text] as const,
      );
      this.#draft.taken.push(message);
      this.#draft.files += message.files;
      this.#draft.text = await this.#input.inputValue();
      await this.steps.write();
      await this.steps.send();
    },
    'edit a queued message': async () => {
      const message = await this.#openQueued();
      await this.#touch(() => button(this.page, 'Edit').click(SERVER_PATIENCE));
      const text = this.#newText();
      const field = this.page.getByRole('textbox', { name: 'Message', exact: true });
      await this.#touch(() => field.fill(text, SERVER_PATIENCE));
      message.texts.push(text);
      message.isOpen = true;
      await this.#touch(() => button(this.page, 'Save').click(SERVER_PATIENCE));
      await field.waitFor({ state: 'hidden', ...SERVER_PATIENCE });
    },
    steer: async () => {
      await this.#openQueued();
      const handOver = button(this.page, 'Hand over right away');
      await this.#touch(() => handOver.click(SERVER_PATIENCE));
      await handOver.waitFor({ state: 'hidden', ...SERVER_PATIENCE });
    },
    stop: async () => {
      const stop = await this.#shown(button(this.page, `Stop ${AGENT}`));
      await this.#touch(() => stop.click());
    },
    'leave the chat': async () => {
      await this.#touch(() => button(this.page, 'Back').click());
      this.#draft = emptyDraft();
      // While the agent's server is away, the list may be that of another one.
      await this.#touch(() => chatRow(this.page, AGENT).click({ timeout: A_LOOK_MS }));
    },
    reload: () => this.openChat(),
  };

  /** Starts the app anew, as after its end. */
  async openChat(): Promise<void> {
    this.#draft = emptyDraft();
    const open = () => this.page.goto(this.url, { timeout: 30_000 });
    // The app may be on its own way back through the browser's pages, which ends this one.
    await open().catch(open);
    await this.#input.waitFor({ timeout: 30_000 });
  }

  /** Gives what was in the way, if the step did not come to its end. */
  async takeStep(name: keyof ChatUser['steps']): Promise<string | undefined> {
    let obstacle: string | undefined;
    try {
      await this.steps[name]();
      this.done.set(name, (this.done.get(name) ?? 0) + 1);
    } catch (error) {
      // What the user wanted to touch was not there, or had just gone.
      if (!(error instanceof errors.TimeoutError || error instanceof Obstacle)) throw error;
      [obstacle] = error.message.split('\n');
    }
    // A touch may have counted after all: what stands in the composer then is anybody's guess.
    const isLost = obstacle !== undefined && obstacle !== NOTHING_THERE;
    if (isLost || !(await this.#input.isVisible())) await this.openChat();
    return obstacle;
  }

  /** Ends an edit that the end of the app has left open. */
  async giveBackQueued(): Promise<void> {
    await this.page.getByRole('button', { name: /waiting message/ }).click();
    await this.page
      .getByRole('button', { name: /Being edited/ })
      .first()
      .click();
    await button(this.page, 'Edit').click();
    await button(this.page, 'Cancel editing').click();
    await this.page.waitForTimeout(PATIENCE_MS);
  }

  /** The rows of the messages that have not left the phone. */
  get #unsent(): Locator {
    return this.page.getByRole('button', { name: /^Line \d+/ }).filter({ visible: true });
  }

  /** What the host may not have yet: in the app's outbox, or back in the composer. */
  async unsentTexts(): Promise<string[]> {
    const messages = await storedOutbox(this.page);
    const unsent = messages.filter(({ state }) => state !== 'sent').map(({ text }) => text);
    const draft = (await this.#input.inputValue()).split('\n');
    // One that was taken back stands in both.
    return [...unsent, ...draft.filter((text) => !unsent.includes(text))];
  }

  get #input(): Locator {
    return this.page.getByRole('textbox', { name: `Message to ${AGENT}` });
  }

  #newText(): string {
    this.#count += 1;
    return `Line ${this.#count}.`;
  }

  async #textOf(row: Locator): Promise<string> {
    return /Line \d+\./.exec((await row.textContent()) ?? '')?.[0] ?? '';
  }

  /** Most of the time there is nothing unsent, or nothing waits. */
  async #shown(control: Locator): Promise<Locator> {
    if (!(await control.isVisible())) throw new Obstacle(NOTHING_THERE);
    return control;
  }

  async #touch(action: () => Promise<unknown>): Promise<void> {
    if (this.random.integer(1, TOUCHES_OF_AN_APP) === 1) {
      await this.openChat();
      throw new Obstacle('The app has ended.');
    }
    await action();
  }

  async #addFile(): Promise<void> {
    await this.#touch(() => button(this.page, 'Add to the message').click());
    const chooser = this.page.waitForEvent('filechooser');
    chooser.catch(() => {});
    await this.#touch(() => button(this.page, 'Files').click());
    const name = `note-${this.#count}.txt`;
    const buffer = Buffer.from('x'.repeat(this.random.pick([1, 1000, 100_000])));
    await (await chooser).setFiles({ name, mimeType: 'text/plain', buffer });
    this.#draft.files += 1;
    await button(this.page, `Remove ${name}`).waitFor();
    // Until the sheet has gone it keeps the keyboard: what is written meanwhile reaches no composer.
    await button(this.page, 'Files').waitFor({ state: 'hidden' });
  }

  async #send(): Promise<void> {
    const { text, files, taken } = this.#draft;
    const messages = taken.length > 0 ? taken : [{ texts: [''], files, isOpen: true }];
    if (taken.length === 0) this.written.push(...messages);
    for (const message of messages) {
      message.texts.push(text);
      Object.assign(message, { files, isOpen: true });
    }
    await this.#expectDraft(text);
    try {
      await button(this.page, 'Send').click();
    } catch {
      // On a busy machine, nobody knows whether the touch still counted.
      await this.openChat();
      throw new Obstacle('The app has ended.');
    }
    await this.#expectDraft('');
    for (const message of messages) message.isOpen = false;
    this.#draft = emptyDraft();
  }

  /** Whoever writes sees what stands there, and what has left. */
  async #expectDraft(text: string): Promise<void> {
    const shown = () => this.#input.inputValue();
    const deadline = Date.now() + PATIENCE_MS;
    while ((await shown()) !== text && Date.now() < deadline) await this.page.waitForTimeout(20);
    const draft = await shown();
    if (draft === text) return;
    this.problems.push(`The composer showed “${draft}” in place of “${text}”`);
    throw new Obstacle('The composer shows something else.');
  }

  async #openUnsent(row: Locator): Promise<void> {
    await this.#touch(async () => {
      await row.hover();
      await this.page.mouse.down();
      await this.page.waitForTimeout(LONG_PRESS_MS);
      await this.page.mouse.up();
    });
  }

  async #openQueued(): Promise<UserMessage> {
    const queue = await this.#shown(this.page.getByRole('button', { name: /waiting message/ }));
    await this.#touch(() => queue.click());
    const rows = this.page.getByRole('button', { name: /Line \d+/ }).filter({ visible: true });
    await rows.first().waitFor();
    const row = rows.nth(this.random.integer(0, (await rows.count()) - 1));
    const text = await this.#textOf(row);
    await this.#touch(() => row.click());
    const message = this.written.find(({ texts }) => texts.includes(text));
    if (!message) throw new Error(`Nobody wrote “${text}”.`);
    return message;
  }
}
