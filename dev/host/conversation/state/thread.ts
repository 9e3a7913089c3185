/*
 * Runs one conversation for an agent. `send` puts a message in the queue, `takeNext` turns the
 * first waiting one into a running `Turn`, and `endTurn` closes that turn and takes the next.
 * `conversation.activeTurnId` decides whether the agent is busy: it is set in `#begin`, cleared in
 * `endTurn`, and checked before a turn starts, so one turn runs at a time. Subclasses supply how
 * changes, pieces and the queue are told.
 */
import { randomUUID } from 'node:crypto';
import type { AgentEvent, ConversationDelta } from '#/contracts/conversation/agent-events';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type {
  ConversationMessage,
  ConversationMessageSender,
} from '#/contracts/conversation/conversation-messages';
import type {
  QueueDelivery,
  QueuedMessageReceipt,
  QueueSender,
} from '#/contracts/conversation/queue-deliveries';
import { now } from '../../now';
import { Refusal } from '../../refusal';
import { sceneFor } from '../../sample/scenes/scenes';
import type { Conversation, NewLine } from './conversation';
import { MessageQueue } from './message-queue';
import { type Scene, Turn, type TurnEnd } from './turn';
import type { OpenTurn, Reception, Workplace } from './workplace';

export type NewMessage = {
  text: string;
  attachments?: AttachmentSummary[];
  replyToMessageId?: string | null;
  /** A person, unless another agent or a routine writes. */
  sender?: QueueSender;
  /**
   * Kept out of the queue: `send` stores it in `#senders`, and `#write` puts it on the message
   * later.
   */
  senderMember?: ConversationMessageSender;
  /** The same id means the same message, sent once more. */
  clientMessageId?: string;
};

type TurnEvent = Extract<
  AgentEvent,
  { type: 'turn-started' | 'turn-progress' | 'turn-completed' | 'prompt' }
>;
/**
 * The conditional makes `Omit` apply to each event type by itself; on the union as a whole it
 * would keep just the shared fields.
 */
type WithoutTurn<Event> = Event extends unknown
  ? Omit<Event, 'agentId' | 'threadId' | 'turnId'>
  : never;

/** A conversation in which an agent works off what it is told, one message after the other. */
export abstract class Thread implements Workplace {
  readonly queue: MessageQueue;
  /** The next message finds nobody who takes it up. */
  failsNextMessage = false;
  /** Until somebody has seen it, or the agent works again. */
  failedTurnId: string | null = null;
  readonly #receipts = new Map<string, QueuedMessageReceipt>();
  /** Who wrote what waits, by the delivery's id. */
  readonly #senders = new Map<string, ConversationMessageSender>();
  #replyCount = 0;
  #origin: QueueSender['kind'] = 'user';
  /**
   * Stays null while `activeTurnId` is set if the turn was not begun here; `resume` then makes
   * one.
   */
  #turn: Turn | null = null;

  constructor(
    readonly conversation: Conversation,
    private readonly replies: readonly string[],
    deliveries: readonly QueueDelivery[],
    readonly reception: Reception,
  ) {
    this.queue = new MessageQueue(conversation.agentId, deliveries, () => this.tellQueue());
  }

  /** Tells the phones what has changed in the conversation. */
  abstract publish(): void;
  protected abstract tellDelta(delta: ConversationDelta): void;
  protected abstract tellQueue(): void;

  get turnMembers(): OpenTurn | null {
    const { agentId, threadId, activeTurnId } = this.conversation;
    return activeTurnId ? { agentId, threadId, turnId: activeTurnId } : null;
  }

  get openTurns(): OpenTurn[] {
    return this.turnMembers ? [this.turnMembers] : [];
  }

  get messages(): readonly ConversationMessage[] {
    return this.conversation.messages;
  }

  nextReply(): string {
    // Goes round the list: with 3 replies, the 4th call gives the first again. An empty list makes
    // the index NaN, hence the fallback below.
    const reply = this.replies[this.#replyCount % this.replies.length];
    this.#replyCount += 1;
    return reply ?? 'Done.';
  }

  send({ clientMessageId, senderMember, ...message }: NewMessage): QueuedMessageReceipt {
    // A repeat gets the first receipt back, with the status and position of that time, and queues
    // nothing.
    const known = clientMessageId && this.#receipts.get(clientMessageId);
    if (known) return known;
    const delivery = this.queue.add(message);
    const { id, messageId, recipientAgentId } = delivery;
    // Must come before `takeNext`, which may write the message at once and looks its sender up.
    if (senderMember) this.#senders.set(id, senderMember);
    if (this.conversation.activeTurnId) this.queue.publish();
    else this.takeNext();
    const { status, position } = delivery;
    const receipt = { messageId, deliveries: [{ id, recipientAgentId, status, position }] };
    if (clientMessageId) this.#receipts.set(clientMessageId, receipt);
    return receipt;
  }

  /** The running turn takes the message up too. */
  steer(deliveryId: string, turnId: string): void {
    if (turnId !== this.conversation.activeTurnId) throw new Refusal(409, 'The turn is over.');
    this.#write(this.queue.start(deliveryId, turnId), { turnId });
  }

  /** Goes on with a turn that waited for a person. */
  resume(outcome: string): void {
    const { activeTurnId } = this.conversation;
    // If a `Turn` waits, `goOn` wakes its scene and that is all. Otherwise a new `Turn` takes over
    // the same id, says the outcome and completes it.
    if (!activeTurnId || this.#turn?.goOn(outcome)) return;
    this.#turn = new Turn(this, activeTurnId, (turn) => turn.say(outcome));
  }

  /** Works without having been told to. */
  play(scene: Scene): void {
    if (this.conversation.activeTurnId) throw new Refusal(409, 'The agent is busy.');
    this.#begin({ kind: 'user' }, scene);
  }

  interrupt(turnId?: string): void {
    const { activeTurnId } = this.conversation;
    if (!activeTurnId || (turnId && turnId !== activeTurnId)) return;
    this.endTurn('interrupted');
  }

  /** The agent, or its whole host, is gone: nothing that waits may begin. */
  close(): void {
    // Cleared first, because `interrupt` ends in `takeNext`, which would begin a message still
    // waiting.
    this.queue.clear();
    this.interrupt();
  }

  add(line: NewLine): ConversationMessage {
    return this.conversation.add(line);
  }

  tellPiece({ id: messageId, createdAt }: ConversationMessage, delta: string): void {
    // Raised before the delta is built, so the delta carries the number that includes this piece.
    this.conversation.revision += 1;
    const { revision } = this.conversation;
    const turn = this.turnMembers;
    if (turn) this.tellDelta({ ...turn, messageId, delta, createdAt, revision });
  }

  tellOfTurn(members: WithoutTurn<TurnEvent>): void {
    const turn = this.turnMembers;
    if (turn) this.reception.tell({ ...members, ...turn } as TurnEvent);
  }

  endTurn(status: TurnEnd, error: string | null = null): void {
    // Taken now, since `turnMembers` is null once `activeTurnId` is cleared, and the queue and the
    // last event still need the ids.
    const turn = this.turnMembers;
    if (!turn) return;
    this.#turn?.stop();
    this.#turn = null;
    this.conversation.activeTurnId = null;
    if (status === 'failed') this.failedTurnId = turn.turnId;
    for (const message of this.conversation.messages) {
      // A failed turn also marks the messages it was given by a user or a routine, as both have
      // 'user' for author. An interrupted turn marks just what was still streaming.
      const isLost =
        status === 'failed' && message.turnId === turn.turnId && message.author === 'user';
      if (message.status === 'streaming' || isLost) message.status = status;
    }
    this.queue.finish(turn.turnId, status, error);
    this.publish();
    this.reception.tell({ type: 'turn-completed', ...turn, status, origin: this.#origin });
    // Comes last, so that the end is told before the next start, and before `#begin` overwrites
    // `#origin`.
    this.takeNext();
  }

  /** An idle agent takes up the first message that waits for it. */
  takeNext(): void {
    const waiting = this.queue.first;
    if (!waiting || this.conversation.activeTurnId) return;
    if (this.failsNextMessage) {
      // Reset before the recursive call, so one message fails and the next is taken up as usual.
      this.failsNextMessage = false;
      this.#write(this.queue.fail(waiting.id, 'The agent did not answer.'), { status: 'failed' });
      this.takeNext();
      return;
    }
    // The turn begins first because the message needs its id. The scene cannot get ahead: `Turn`
    // pauses before it plays, so the message below is written before the agent says anything.
    const turnId = this.#begin(waiting.sender, sceneFor(waiting.text, this.nextReply()));
    this.#write(this.queue.start(waiting.id, turnId), { turnId });
  }

  #begin({ kind: origin }: QueueSender, scene: Scene): string {
    const turnId = randomUUID();
    // Set before `tellOfTurn`, which sends nothing without an active turn.
    this.conversation.activeTurnId = turnId;
    this.#origin = origin;
    this.failedTurnId = null;
    this.tellOfTurn({ type: 'turn-started', origin });
    this.#turn = new Turn(this, turnId, scene);
    return turnId;
  }

  /** The delivery's id becomes the message's: phones find the one by the other. */
  #write(delivery: QueueDelivery, members: Partial<ConversationMessage>): void {
    // `members` is spread last, so a failed message replaces the default `completed`.
    const { id, text, attachments, replyToMessageId } = delivery;
    this.add({
      id,
      createdAt: now(),
      status: 'completed',
      text,
      replyToMessageId,
      ...(attachments.length > 0 && { attachments }),
      ...authorOf(delivery, this.#senders.get(id)),
      ...members,
    });
    this.publish();
  }
}

function authorOf(
  { sender, messageId, recipientAgentId, replyToMessageId }: QueueDelivery,
  senderMember?: ConversationMessageSender,
): Partial<ConversationMessage> & Pick<ConversationMessage, 'author'> {
  switch (sender.kind) {
    case 'user':
      return { author: 'user', ...(senderMember && { senderMember }) };
    case 'routine': {
      const { routineId, runId, routineName: name, scheduledFor } = sender;
      return {
        author: 'user',
        source: 'routine',
        routine: { routineId, runId, name, scheduledFor },
      };
    }
    // Seen from the recipient: the exchange is incoming and names the delivery's recipient alone.
    case 'agent':
      return {
        author: 'agent',
        source: 'agent',
        senderAgentId: sender.agentId,
        exchange: {
          direction: 'incoming',
          messageId,
          senderAgentId: sender.agentId,
          recipientAgentIds: [recipientAgentId],
          replyToMessageId,
          deliveries: [],
        },
      };
  }
}
