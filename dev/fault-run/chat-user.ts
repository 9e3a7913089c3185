import type { Locator } from '@playwright/test';
import { button, chatRow, tab } from '../../tests/elements';
import type { DevelopmentHost } from '../host/host';
import { type AppInHand, PATIENCE_MS, SERVER_PATIENCE, START_MS } from './app-in-hand';
import { Composer } from './composer';
import type { Place } from './place';
import { storedOutbox, unsentIn } from './stored-outbox';
import { messagesAt, problemsOf, type UserMessage } from './user-texts';

/** What the user has written so long ago is on the disk, also on a machine that is slow to get there. */
const SAVING_MS = 3000;
/** The page that has ended may keep what the app has saved for a while. */
const READING_MS = 45_000;

const NEVER = Number.POSITIVE_INFINITY;

const emptyDraft = () => ({ text: '', writtenAt: NEVER, files: 0, taken: [] as UserMessage[] });

/** Writes to one agent, and thinks better of it. */
export class ChatUser implements Place {
  readonly #written: UserMessage[] = [];
  readonly #composer: Composer;
  /** What stands in the composer, with the unsent messages that it takes the place of. */
  #draft = emptyDraft();

  constructor(
    private readonly app: AppInHand,
    private readonly host: DevelopmentHost,
    private readonly agent: { id: string; name: string },
  ) {
    this.#composer = new Composer(app, agent.name);
  }

  readonly steps = {
    write: async () => {
      const text = this.app.newLine();
      // Should the app end now, an unsent message has the old words or the new ones.
      for (const message of this.#draft.taken) {
        message.texts.push(text);
        message.isOpen = true;
      }
      this.#draft.writtenAt = NEVER;
      await this.#composer.write(text);
      Object.assign(this.#draft, { text, writtenAt: Date.now() });
      if (this.app.random.integer(1, 4) > 1) return;
      await this.#composer.addFile(`${text}txt`);
      this.#draft.files += 1;
    },
    send: async () => {
      if (this.#draft.text === '') await this.steps.write();
      await this.app.touch(() => this.#send());
    },
    'edit an unsent message': async () => {
      const row = await this.app.shown(this.#unsent.last());
      const { text, message } = await this.#messageIn(row);
      await this.app.hold(row);
      await this.app.press('Edit');
      await this.app.page.waitForFunction(
        ([id, wanted]) =>
          (document.getElementById(id) as HTMLTextAreaElement | null)?.value.includes(wanted),
        ['chat-composer-input', text] as const,
      );
      this.#draft.taken.push(message);
      this.#draft.files += message.files;
      this.#draft.text = await this.#composer.input.inputValue();
      await this.steps.write();
      await this.steps.send();
    },
    'edit a queued message': async () => {
      const { app } = this;
      await this.#openQueued();
      await app.press('Edit', SERVER_PATIENCE);
      const field = app.page.getByRole('textbox', { name: 'Message', exact: true });
      const message = this.#messageOf(await field.inputValue(SERVER_PATIENCE));
      const text = app.newLine();
      await app.touch(() => field.fill(text, SERVER_PATIENCE));
      message.texts.push(text);
      message.isOpen = true;
      await app.press('Save', SERVER_PATIENCE);
      await field.waitFor({ state: 'hidden', ...SERVER_PATIENCE });
    },
    steer: async () => {
      await this.#openQueued();
      const handOver = button(this.app.page, 'Send now');
      await this.app.touch(() => handOver.click(SERVER_PATIENCE));
      await handOver.waitFor({ state: 'hidden', ...SERVER_PATIENCE });
    },
    stop: async () => {
      const stop = await this.app.shown(button(this.app.page, `Stop ${this.agent.name}`));
      await this.app.touch(() => stop.click());
    },
  };

  readonly wishes: readonly (keyof ChatUser['steps'])[] = [
    ...(['write', 'send', 'send', 'send', 'send'] as const),
    ...(['edit an unsent message', 'edit an unsent message', 'edit a queued message'] as const),
    ...(['edit a queued message', 'steer', 'stop'] as const),
  ];

  isOpen(): Promise<boolean> {
    return this.#composer.input.isVisible();
  }

  async open(): Promise<void> {
    const { text: begun, writtenAt, taken } = this.#draft;
    // An edited message has the old words or the new ones.
    const isSaved = begun !== '' && taken.length === 0 && this.app.hasLived(writtenAt, SAVING_MS);
    this.#draft = emptyDraft();
    await this.app.start(`/chat/${this.agent.id}?serverId=${this.host.registered.hostId}`);
    await this.#composer.input.waitFor({ timeout: START_MS });
    const { text } = await this.#composer.read();
    const isSent = this.#written.some(({ texts, isOpen }) => !isOpen && texts.at(-1) === text);
    if (isSent) this.app.problems.push(`${text} stands in the composer again`);
    if (isSaved && !(await this.#finds(begun))) {
      this.app.problems.push(`${begun} has ended with the app`);
    }
  }

  async enter(): Promise<void> {
    await this.app.touch(() => tab(this.app.page, 'Agents').click());
    await this.app.touch(() => chatRow(this.app.page, this.agent.name).click());
    // What was begun is still there, unless the app has ended since.
    this.#draft = { ...emptyDraft(), writtenAt: Date.now(), ...(await this.#composer.read()) };
  }

  async findProblems(): Promise<string[]> {
    const arrived = messagesAt(this.host.state.chat(this.agent.id));
    return [
      ...this.#held.map(({ text }) => `${text} is still held`),
      ...problemsOf(this.#written, arrived, await this.#unsentTexts(arrived)),
    ];
  }

  /** Ends an edit that the end of the app has left open. */
  async tidyUp(): Promise<void> {
    if (this.#held.length === 0) return;
    const { page } = this.app;
    try {
      await page.getByRole('button', { name: /waiting message/ }).click();
      const rows = page.getByRole('button', { name: /Being edited/ });
      await rows.first().click();
      await button(page, 'Edit').click();
      await button(page, 'Cancel editing').click();
      await page.waitForTimeout(PATIENCE_MS);
    } finally {
      await this.open();
    }
  }

  get #held() {
    const { deliveries } = this.host.state.chat(this.agent.id).queue.snapshot;
    return deliveries.filter(({ editing }) => editing);
  }

  /** Whether the text is anywhere, sent or not. */
  async #finds(text: string): Promise<boolean> {
    for (const end = Date.now() + READING_MS; Date.now() < end; ) {
      const unsent = await this.#unsentTexts([]);
      const arrived = messagesAt(this.host.state.chat(this.agent.id)).map((one) => one.text);
      if ([...unsent, ...arrived].some((one) => text.includes(one) && one !== '')) return true;
      await this.app.page.waitForTimeout(200);
    }
    return false;
  }

  /** What is with the user: in the app's outbox, or back in the composer. */
  async #unsentTexts(arrived: readonly { text: string }[]): Promise<string[]> {
    const unsent = unsentIn(await storedOutbox(this.app.page), arrived).map(({ text }) => text);
    const draft = (await this.#composer.input.inputValue()).split('\n');
    // One that was taken back stands in both.
    return [...unsent, ...draft.filter((text) => !unsent.includes(text))];
  }

  /** The rows of the messages that have not left the phone. */
  get #unsent(): Locator {
    return this.app.page.getByRole('button', { name: /^Line \d+/ }).filter({ visible: true });
  }

  async #messageIn(row: Locator): Promise<{ text: string; message: UserMessage }> {
    const text = /Line \d+\./.exec((await row.textContent()) ?? '')?.[0] ?? '';
    return { text, message: this.#messageOf(text) };
  }

  #messageOf(text: string): UserMessage {
    const message = this.#written.find(({ texts }) => texts.includes(text));
    if (!message) throw new Error(`Nobody wrote “${text}”.`);
    return message;
  }

  async #send(): Promise<void> {
    const { text, files, taken } = this.#draft;
    // One whose app ended under "Send" may stand in the composer again.
    const begun =
      taken.length > 0 ? taken : this.#written.filter((one) => one.texts.includes(text));
    const messages = begun.length > 0 ? begun : [{ texts: ['', text], files, isOpen: true }];
    if (begun.length === 0) this.#written.push(...messages);
    for (const message of messages) message.files = files;
    await this.#composer.send(text);
    for (const message of messages) {
      message.isOpen = false;
      message.texts = message.texts.filter(Boolean);
    }
    this.#draft = emptyDraft();
  }

  /** Whichever stands there by then: messages leave the queue at any moment. */
  async #openQueued(): Promise<void> {
    const { app } = this;
    const queue = await app.shown(app.page.getByRole('button', { name: /waiting message/ }));
    await app.touch(() => queue.click());
    const rows = app.page.getByRole('button', { name: /Line \d+/ }).filter({ visible: true });
    await rows.first().waitFor();
    const row = rows.nth(app.random.integer(0, (await rows.count()) - 1));
    await app.touch(() => row.click());
  }
}
