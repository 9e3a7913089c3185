import { setTimeout as wait } from 'node:timers/promises';
import type { Locator, Page } from '@playwright/test';
import { button, chats } from '../../tests/elements';
import type { Random } from './random';

/** What does not show by then is not there. A machine at work has to be waited for. */
export const PATIENCE_MS = 5000;
/** The server may be away just then, more than once, and the machine at work with other things. */
export const START_MS = 300_000;
/** For what a server has to do with something. It may be away for a while. */
export const SERVER_PATIENCE = { timeout: 12_000 };
/** One in so many touches finds the app ended, or is the last one before that. */
const TOUCHES_OF_AN_APP = 30;
/** So much of a touch, and of what it has begun, may still be done. */
const MOST_WORK_MS = 300;
/** The same where a server has to answer. */
const MOST_WAIT_MS = 3000;

/** Why a step came to no end, where all is well with that. */
export class Obstacle extends Error {}
/** The app is as it was. */
export class NothingThere extends Obstacle {}

/** The app as a user holds it. It may end at any touch. */
export class AppInHand {
  isReliable = false;
  /** What no user would put up with, whatever became of the messages. */
  readonly problems: string[] = [];
  /** How often the app has been started. */
  starts = 0;
  #lines = 0;
  #startedAt = 0;
  /** Null while it runs. */
  #end: { address: string; at: number } | null = null;

  constructor(
    readonly page: Page,
    private readonly origin: string,
    private readonly server: string,
    readonly random: Random,
  ) {
    page.setDefaultTimeout(PATIENCE_MS);
    page.on('pageerror', (error) => this.problems.push(`The app failed: ${error.stack}`));
    // What could not be sent behind the user's back is said in front of whatever is there by then.
    // There may be several, one over the other.
    const isRead = page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).last();
    void page.addLocatorHandler(isRead, () => isRead.click());
    // The browser asks whether an edit may get lost. The end of an app does not, nor does the app hear of it.
    page.on('dialog', (dialog) => dialog.accept());
    void page.addInitScript(() =>
      addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), true),
    );
  }

  /** Something that nobody has written yet. */
  newLine(): string {
    this.#lines += 1;
    return `Line ${this.#lines}.`;
  }

  async start(path: string): Promise<void> {
    this.starts += 1;
    const open = () => this.page.goto(this.origin + path, { timeout: START_MS });
    // The app may be on its own way back through the browser's pages, which ends this one.
    await open().catch(open);
    this.#startedAt = Date.now();
    this.#end = null;
  }

  /**
   * What the action notes once it is done is certain. The app may end before it, in the middle of it, or of what it
   * has begun: while a file is copied, a message is saved or one comes back.
   */
  readonly touch = async (action: () => Promise<unknown>): Promise<void> => {
    const isLast = !this.isReliable && this.random.integer(1, TOUCHES_OF_AN_APP) === 1;
    if (!isLast) {
      await action();
      return;
    }
    if (this.random.integer(1, 3) === 1) throw new Obstacle('The app has ended.');
    const mostMs = this.random.pick([MOST_WORK_MS, MOST_WORK_MS, MOST_WAIT_MS]);
    const ending = wait(this.random.integer(0, mostMs)).then(() => this.#stop());
    // Of what the app can't finish, the action notes nothing.
    await Promise.allSettled([action(), ending]);
    throw new Obstacle('The app has ended at work.');
  };

  /** Where the app is, or was when it ended. */
  get address(): string {
    return this.#end?.address ?? this.page.url();
  }

  /** Whether it went on for so long after something, and has not been started since. */
  hasLived(after: number, ms: number): boolean {
    return after > this.#startedAt && (this.#end?.at ?? Date.now()) - after > ms;
  }

  async #stop(): Promise<void> {
    this.#end = { address: this.page.url(), at: Date.now() };
    // The app may be on its own way to another page.
    await this.page.goto('about:blank').catch(() => {});
  }

  press(name: string, patience?: { timeout: number }): Promise<void> {
    return this.touch(() => button(this.page, name).click(patience));
  }

  /** Leaves the finger there until the menu opens. */
  hold(control: Locator): Promise<void> {
    return this.touch(async () => {
      await control.hover();
      await this.page.mouse.down();
      const menu = this.page.getByRole('dialog');
      await menu.waitFor().finally(() => this.page.mouse.up());
    });
  }

  /** Most of the time there is nothing unsent, or nothing waits. */
  async shown(control: Locator): Promise<Locator> {
    if (!(await control.isVisible())) throw new NothingThere('Nothing is there.');
    return control;
  }

  /** Back to the list of the server's chats. */
  async goHome(): Promise<void> {
    const { page, touch } = this;
    const back = button(page, 'Back').first();
    while (!(await chats(page).isVisible())) await touch(() => back.click());
    // A screen that still slides away takes no more words.
    const left = page.getByRole('textbox', { name: /^Message / });
    await left.waitFor({ state: 'hidden' });
    // While its server is away, the app shows those of another one.
    if (await chats(page, this.server).isVisible()) return;
    await touch(() => chats(page).click());
    const server = page.getByRole('dialog').getByRole('button', { name: `${this.server}.` });
    await touch(() => server.click());
    await server.waitFor({ state: 'hidden' });
  }
}
