import type { Locator } from '@playwright/test';
import { button, chatRow, tab, title } from '../../tests/elements';
import { AgentTasks } from '../host/agents/state/agent-tasks';
import type { TaskThread } from '../host/agents/state/task-thread';
import type { DevelopmentHost } from '../host/host';
import { type AppInHand, NothingThere, Obstacle, SERVER_PATIENCE, START_MS } from './app-in-hand';
import { Composer } from './composer';
import type { Place } from './place';
import { messagesAt } from './user-texts';

const NEW = 'new';
/** A message whose answer got lost is asked for again, and a server that is away comes back. */
const ANSWER_LIMIT_MS = 45_000;

type ThreadMessage = {
  text: string;
  file: string | undefined;
  /** The app has ended while it was being sent: it may have come back without its file. */
  isFileOpen: boolean;
  /** Of the app, when the message was begun. */
  start: number;
  taskId: string;
  hasLeft: boolean;
  /** It has been sent, and nothing but a fault keeps it from its thread. */
  isDue: boolean;
};

/** Has an agent do one thing and another, each in a thread of its own. */
export class ThreadUser implements Place {
  readonly #sent: ThreadMessage[] = [];
  /** By the thread. */
  readonly #names = new Map<string, string>();
  readonly #composer: Composer;

  constructor(
    private readonly app: AppInHand,
    private readonly host: DevelopmentHost,
    private readonly agent: { id: string; name: string },
  ) {
    this.#composer = new Composer(app, agent.name);
  }

  readonly steps = {
    'send to the thread': async () => {
      const input = await this.app.shown(this.#composer.input);
      if (!(await input.isEditable())) throw new NothingThere('The thread takes nothing now.');
      // What could not be sent has come back.
      if ((await input.inputValue()) === '') await this.#write();
      const text = await input.inputValue();
      const message = this.#sent.find((one) => one.text === text);
      const { hasLeft: wasSent = false, isFileOpen = false, start = 0 } = message ?? {};
      // Files that were not sent yet have ended with the app.
      if (message && !wasSent && !isFileOpen && start < this.app.starts) message.file = undefined;
      // Should the app end now, nobody knows whether it has left.
      if (message) message.isFileOpen = true;
      await this.app.touch(async () => {
        await button(this.app.page, 'Send').click(SERVER_PATIENCE);
        // A server that has just gone takes nothing: what then stays in the composer was never sent.
        const hasLeft = (await input.inputValue()) !== text;
        if (message) message.isFileOpen = isFileOpen;
        if (hasLeft && message) Object.assign(message, { hasLeft, isDue: true });
      });
      if (this.app.random.integer(1, 2) === 1) await this.#watch(text);
    },
    'rename the thread': async () => {
      const { app } = this;
      await this.#openActions();
      // A new thread has its address by now.
      const taskId = this.#taskId;
      await app.press('Rename');
      // A sheet keeps the keyboard until it has gone.
      await button(app.page, 'Archive').waitFor({ state: 'hidden' });
      const name = app.newLine();
      await app.touch(() => app.page.getByRole('textbox', { name: 'Name' }).fill(name));
      this.#names.delete(taskId);
      await app.press('Save', SERVER_PATIENCE);
      await title(app.page, name).waitFor(SERVER_PATIENCE);
      this.#names.set(taskId, name);
    },
    'stop, archive or restore the thread': async () => {
      await this.#openActions();
      // An archived thread takes nothing, not even what is on its way.
      for (const message of this.#sent) {
        if (message.taskId === this.#taskId && !this.#isTakenUp(message)) message.isDue = false;
      }
      await this.app.touch(() =>
        this.#sheet.getByRole('button', { name: /^(Stop thread|Archive|Restore)$/ }).click(),
      );
    },
  };

  readonly wishes: readonly (keyof ThreadUser['steps'])[] = [
    ...(['send to the thread', 'send to the thread', 'send to the thread'] as const),
    ...(['send to the thread', 'rename the thread'] as const),
    'stop, archive or restore the thread',
  ];

  async isOpen(): Promise<boolean> {
    return this.app.page.url().includes('/task/');
  }

  async open(): Promise<void> {
    await this.app.start(`/task/${this.#taskId}?serverId=${this.#hostId}&agentId=${this.agent.id}`);
    await button(this.app.page, 'Back').first().waitFor({ timeout: START_MS });
  }

  /** Goes on with a thread, or begins one. */
  async enter(): Promise<void> {
    const threads = await this.#openThreads();
    const thread = threads.nth(this.app.random.integer(0, (await threads.count()) - 1));
    await this.app.touch(() => thread.click());
    await this.app.page.waitForURL(/\/task\//);
  }

  async findProblems(): Promise<string[]> {
    const nameOf = (taskId: string) =>
      this.#threads.find(({ facts }) => facts.id === taskId)?.facts.title;
    const wrongNames = [...this.#names].filter(([taskId, name]) => nameOf(taskId) !== name);
    return [
      ...wrongNames.map(([taskId, name]) => `${name} is called ${nameOf(taskId)}`),
      ...this.#sent.flatMap((message) => this.#problemsOf(message)),
    ];
  }

  /** Sends what has come back, in its thread. */
  async tidyUp(): Promise<void> {
    const { page } = this.app;
    const left = this.#sent.find((message) => this.#problemsOf(message).length > 0);
    if (!left) return;
    const name = this.#threads.find(({ facts }) => facts.id === left.taskId)?.facts.title;
    await this.app.goHome();
    await this.#openThreads();
    await button(page, name ?? 'New thread').click();
    await page.waitForTimeout(1000);
    if ((await this.#composer.input.inputValue()) !== '') await button(page, 'Send').click();
  }

  get #hostId(): string {
    return this.host.registered.hostId;
  }

  get #threads(): readonly TaskThread[] {
    return this.host.state.of(AgentTasks).of(this.agent.id);
  }

  /** As the app's address has it. */
  get #taskId(): string {
    return /\/task\/([^?]+)/.exec(this.app.address)?.[1] ?? NEW;
  }

  async #write(): Promise<void> {
    const { app } = this;
    const text = app.newLine();
    // Not in the place of what comes back in this very moment.
    await app.touch(async () => {
      await this.#composer.input.focus();
      await app.page.keyboard.insertText(text);
    });
    const file = app.random.integer(1, 4) === 1 ? `${text}txt` : undefined;
    if (file) await this.#composer.addFile(file);
    // Something came back meanwhile.
    if ((await this.#composer.input.inputValue()) !== text) throw new Obstacle('Two texts met.');
    const { starts: start } = app;
    const begun = { isFileOpen: false, hasLeft: false, isDue: false };
    this.#sent.push({ text, file, start, taskId: this.#taskId, ...begun });
  }

  /** What does not arrive has to come back. */
  async #watch(text: string): Promise<void> {
    const { page, problems } = this.app;
    const isThere = async () =>
      this.#copiesOf(text).length > 0 || (await this.#composer.input.inputValue()) === text;
    const deadline = Date.now() + ANSWER_LIMIT_MS;
    while (!(await isThere())) {
      if (Date.now() > deadline) {
        problems.push(`${text} has gone from its thread`);
        return;
      }
      await page.waitForTimeout(100);
    }
  }

  #copiesOf(text: string) {
    return this.#threads.flatMap((thread) =>
      messagesAt(thread)
        .filter((message) => message.text === text)
        .map(({ attachments = [] }) => ({ thread, files: attachments.map(({ name }) => name) })),
    );
  }

  #problemsOf({ text, file, isFileOpen, taskId, isDue }: ThreadMessage): string[] {
    const copies = this.#copiesOf(text);
    const hasItsFile = (files: string) => files === (file ?? '') || (isFileOpen && files === '');
    const [copy] = copies;
    if (!copy) return isDue ? [`${text} is lost in its thread`] : [];
    return [
      ...(copies.length > 1 ? [`${text} is in threads ${copies.length} times`] : []),
      ...(taskId === NEW || copy.thread.facts.id === taskId
        ? []
        : [`${text} is in another thread`]),
      ...(hasItsFile(copy.files.join())
        ? []
        : [`${text} came with “${copy.files}” in place of “${file}”`]),
    ];
  }

  #isTakenUp({ text }: ThreadMessage): boolean {
    return this.#threads.some(({ messages }) => messages.some((message) => message.text === text));
  }

  /** The user's own, and a new one. */
  async #openThreads(): Promise<Locator> {
    const { page, touch } = this.app;
    await touch(() => tab(page, 'Agents').click());
    await touch(() => chatRow(page, this.agent.name).click());
    await touch(() => page.getByRole('button', { name: /^(Chat options|Options for)/ }).click());
    const threads = this.#sheet.getByRole('button', { name: /^(Line \d+\.|New thread)$/ });
    await threads.first().waitFor();
    return threads;
  }

  async #openActions(): Promise<void> {
    const actions = await this.app.shown(button(this.app.page, 'Thread actions'));
    await this.app.touch(() => actions.click());
  }

  get #sheet(): Locator {
    return this.app.page.getByRole('dialog');
  }
}
