/*
 * Carries one turn of an agent on a channel task and serves as the Workplace that a Turn writes
 * to. Lines go into the room under the task's id, and events go out through the reception with the
 * turn's ids. `endTurn` closes it for good; taking the task up again needs a new ChannelWork.
 */
import type { ChannelMessage, ChannelTask, ChannelTaskState } from '#/contracts/channels/channels';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { NewLine } from '../../conversation/state/conversation';
import { type Scene, Turn, type TurnEnd } from '../../conversation/state/turn';
import type { OpenTurn, Reception, Workplace } from '../../conversation/state/workplace';
import { type ChannelRoom, threadOf } from './channel-room';

const STATE_AFTER: Record<TurnEnd, ChannelTaskState> = {
  completed: 'completed',
  interrupted: 'paused',
  failed: 'failed',
};

const WORDS_MS = 500;

/** An agent at work on a task of a channel. */
export class ChannelWork implements Workplace {
  readonly #turn: OpenTurn;
  #course: Turn | null = null;
  #isOver = false;
  #toldAt = 0;

  constructor(
    private readonly room: ChannelRoom,
    readonly task: ChannelTask,
    private readonly author: ChannelMessage['author'],
    turnId: string,
    private readonly surroundings: { reception: Reception; onEnd(status: TurnEnd): void },
  ) {
    const agentId = author.id;
    this.#turn = { agentId, threadId: threadOf(room.channel.id, agentId), turnId };
  }

  get reception(): Reception {
    return this.surroundings.reception;
  }

  get openTurns(): OpenTurn[] {
    return this.#isOver ? [] : [this.#turn];
  }

  get messages(): readonly ConversationMessage[] {
    return this.#ownMessages.map(({ message }) => message);
  }

  start(scene: Scene): void {
    this.reception.tell({ type: 'turn-started', ...this.#turn, origin: 'user' });
    this.#course = new Turn(this, this.#turn.turnId, scene);
    this.room.change();
  }

  resume(outcome: string): void {
    // A work opened for the sample has no course yet, and a course may have nothing to go on with;
    // then a new Turn says the outcome.
    if (this.#course?.goOn(outcome)) return;
    this.#course = new Turn(this, this.#turn.turnId, (turn) => turn.say(outcome));
  }

  interrupt(): void {
    this.endTurn('interrupted');
  }

  publish(): void {
    this.room.change();
  }

  add(line: NewLine): ConversationMessage {
    return this.room.write(this.author, line, this.task.id).message;
  }

  /** A channel tells no words, only now and then that there is more to read. */
  tellPiece(message: ConversationMessage, delta: string): void {
    // The first piece, where the text is the delta alone, is told at once. After telling at 0 ms,
    // pieces at 200 and 400 stay silent and one at 500 is told.
    if (message.text !== delta && Date.now() - this.#toldAt < WORDS_MS) return;
    this.#toldAt = Date.now();
    this.publish();
  }

  tellOfTurn(members: Parameters<ConstructorParameters<typeof Turn>[0]['tellOfTurn']>[0]): void {
    this.reception.tell({ ...members, ...this.#turn });
  }

  endTurn(status: TurnEnd, error: string | null = null): void {
    if (this.#isOver) return;
    // Set before the other steps, so a call that comes back here from one of them returns at once
    // and `onEnd` runs once.
    this.#isOver = true;
    this.#course?.stop();
    for (const { message } of this.#ownMessages) {
      if (message.status === 'streaming') message.status = status;
    }
    // Has to precede `onEnd`: there the running tasks are counted, and this one would still hold
    // its agent and its place.
    Object.assign(this.task, {
      state: STATE_AFTER[status],
      error,
      revision: this.task.revision + 1,
    });
    this.reception.tell({ type: 'turn-completed', ...this.#turn, status, origin: 'user' });
    this.room.change();
    this.surroundings.onEnd(status);
  }

  /**
   * Found by the task, so lines from earlier turns on it are included.
   */
  get #ownMessages(): ChannelMessage[] {
    return this.room.messages.filter(({ taskId }) => taskId === this.task.id);
  }
}
