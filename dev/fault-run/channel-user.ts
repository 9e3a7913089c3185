/*
 * Plays a user of one channel and keeps a record of what must have come of it. The steps act
 * through the app and note each message and each order; `findProblems` then holds these notes
 * against the host's room and the app's outbox. A touch may throw because the app has ended, so
 * whether a note stands before, inside or after a touch decides what counts as certain.
 */
import { button, tab } from '../../tests/elements';
import type { ChannelRoom } from '../host/channels/state/channel-room';
import { Channels } from '../host/channels/state/channels';
import type { DevelopmentHost } from '../host/host';
import { type AppInHand, SERVER_PATIENCE, START_MS } from './app-in-hand';
import { Composer } from './composer';
import type { Place } from './place';
import { storedOutbox, unsentIn } from './stored-outbox';

type Member = { id: string; name: string };

type ChannelMessage = {
  text: string;
  /** Whoever leads, if the user names nobody. */
  recipient: Member | undefined;
  /** Whether the user wants it to be there; undefined while nobody knows whether a touch counted. */
  isWanted?: boolean;
};

/** Writes to a channel and to its members, and keeps their work going. */
export class ChannelUser implements Place {
  readonly #written: ChannelMessage[] = [];
  readonly #composer: Composer;
  readonly #handedOnBefore: number;
  /** How often the user has asked for a task to go on. */
  #orders = 0;

  constructor(
    private readonly app: AppInHand,
    private readonly host: DevelopmentHost,
    private readonly channel: { id: string; name: string; lead: Member; others: readonly Member[] },
  ) {
    this.#composer = new Composer(app, channel.name);
    // Tasks handed on before this user came are not held against it.
    this.#handedOnBefore = this.#handedOn;
  }

  readonly steps = {
    'write to the channel': () => this.#write(),
    'write to a member': () => this.#write(this.app.random.pick(this.channel.others)),
    'send an unsent message again, or take it back': async () => {
      const { app } = this;
      const unsent = app.page.getByRole('button', { name: /^(@\w+ )?Line \d+/ });
      // With no unsent message in sight this throws `NothingThere`, before anything is touched.
      const row = await app.shown(unsent.filter({ visible: true }).last());
      const shown = (await row.textContent()) ?? '';
      const message = this.#written.find(({ text }) => shown.includes(text));
      if (!message) throw new Error(`Nobody wrote “${shown}”.`);
      await app.hold(row);
      const choices = app.page
        .getByRole('dialog')
        .getByRole('button', { name: /^(Retry|Delete)$/ });
      // `count` does not wait: without this line it could be 0 and leave nothing to choose from.
      await choices.first().waitFor();
      const choice = choices.nth(app.random.integer(0, (await choices.count()) - 1));
      // Read before the click, since the menu may be gone afterwards.
      const isRetry = (await choice.textContent()) === 'Retry';
      // If the app ends during the click, the throw leaves this undefined, and the message may
      // then be there or not.
      message.isWanted = undefined;
      await app.touch(() => choice.click());
      // If it had just gone, it goes from here too.
      if (!isRetry) await app.page.getByText(message.text).waitFor({ state: 'hidden' });
      // A message deleted too late has arrived and must stay: one copy makes this true, none makes
      // it false.
      message.isWanted = isRetry || this.#copiesOf(message).length > 0;
    },
    'look after a task': async () => {
      const { app } = this;
      const tasks = await app.shown(button(app.page, 'Tasks that need you'));
      await app.touch(() => tasks.click());
      const choices = app.page.getByRole('button', { name: /^(Resume|Reassign|Cancel the task)$/ });
      await choices.first().waitFor();
      const choice = choices.nth(app.random.integer(0, (await choices.count()) - 1));
      // Counted before the touch, as an order may reach the server although the app ends.
      // Cancelling counts too, so the number is an upper limit.
      this.#orders += 1;
      const isReassigned = (await choice.textContent()) === 'Reassign';
      await app.touch(() => choice.click(SERVER_PATIENCE));
      if (isReassigned) await app.press(app.random.pick(this.channel.others).name);
      await app.press('Back');
    },
  };

  readonly wishes: readonly (keyof ChannelUser['steps'])[] = [
    ...(['write to the channel', 'write to the channel', 'write to a member'] as const),
    'send an unsent message again, or take it back',
    'look after a task',
  ];

  isOpen(): Promise<boolean> {
    return this.#composer.input.isVisible();
  }

  async open(): Promise<void> {
    await this.app.start(`/channel/${this.channel.id}?serverId=${this.host.registered.hostId}`);
    await this.#composer.input.waitFor({ timeout: START_MS });
  }

  /**
   * Unlike `open`, this goes through the app as it runs and needs the tabs in sight.
   */
  async enter(): Promise<void> {
    const { page, touch } = this.app;
    await touch(() => tab(page, 'Channels').click());
    const name = new RegExp(`^Open the channel ${this.channel.name}`);
    await touch(() => page.getByRole('button', { name }).click());
    await this.#composer.input.waitFor();
  }

  async findProblems(): Promise<string[]> {
    const arrived = this.#room.messages.map(({ message }) => message);
    const outbox = unsentIn(await storedOutbox(this.app.page), arrived);
    // With 2 before, 5 now and 2 orders, 3 is more than 2 and gets reported; fewer than ordered is
    // fine.
    const handedOn = this.#handedOn - this.#handedOnBefore;
    return [
      ...(handedOn > this.#orders ? [`Tasks went on ${handedOn} times, not ${this.#orders}`] : []),
      ...this.#written.flatMap((message) => {
        const { text, recipient = this.channel.lead, isWanted } = message;
        const copies = this.#copiesOf(message);
        const unsent = outbox.filter((one) => one.text.includes(text));
        // One is right for a wanted message, wherever it is; 0 means lost, and 2 means doubled.
        const count = copies.length + unsent.length;
        const task = this.#room.tasks.find(
          ({ requestMessageId }) => requestMessageId === copies[0]?.id,
        );
        // Once a task has been reassigned, another owner is no mistake, so only the first
        // assignment is judged.
        const isMisled = task?.assignmentCount === 1 && task.ownerAgentId !== recipient.id;
        return [
          ...(count > 1
            ? [
                `${text} is in the channel ${copies.length} times, and unsent ${unsent.length} times`,
              ]
            : []),
          ...(isWanted === true && count === 0
            ? [`${text} is lost on its way to the channel`]
            : []),
          ...(isWanted === false && count > 0 ? [`${text} was taken back`] : []),
          ...(isMisled ? [`${text} went to ${task.ownerAgentId}`] : []),
        ];
      }),
    ];
  }

  /** Nobody else is needed. */
  async tidyUp(): Promise<void> {}

  get #room(): ChannelRoom {
    return this.host.state.of(Channels).room(this.channel.id);
  }

  /** How often a task was given to somebody once more. */
  get #handedOn(): number {
    // The first assignment is no handing on: counts of 0, 1 and 3 add up to 2.
    const times = this.#room.tasks.map(({ assignmentCount }) => Math.max(0, assignmentCount - 1));
    return times.reduce((sum, count) => sum + count, 0);
  }

  #copiesOf({ text }: ChannelMessage) {
    // Only members' messages count, so an agent that quotes the line makes no second copy.
    return this.#room.messages.filter(
      ({ author, message }) => author.kind === 'member' && message.text.includes(text),
    );
  }

  async #write(recipient?: Member): Promise<void> {
    const { app } = this;
    const text = app.newLine();
    // Three letters of the name bring up the suggestion that is pressed next.
    await this.#composer.write(recipient ? `@${recipient.name.slice(0, 3)}` : text);
    if (recipient) {
      await app.press(`Mention ${recipient.name}`);
      // Typed, not filled in, because filling would replace the mention.
      await app.touch(() => app.page.keyboard.type(text));
    }
    const message: ChannelMessage = { text, recipient };
    // Noted before sending, so that a message which leaves as the app ends is still known.
    this.#written.push(message);
    await app.touch(async () => {
      await this.#composer.send(recipient ? `@${recipient.name} ${text}` : text);
      // Reached only once the composer has emptied.
      message.isWanted = true;
    });
  }
}
