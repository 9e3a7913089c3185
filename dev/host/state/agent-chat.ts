/*
 * Runs one agent's conversation. A sent message goes into the queue; an idle agent takes it up at
 * once, a busy one when its turn ends. `takeNext` opens a turn and hands a scripted reply to a
 * `Turn`, and `endTurn` closes it and calls `takeNext` again, so the queue empties one turn at a
 * time. `activeTurnId` of the conversation decides whether the agent is busy. Changes reach the
 * phones through `tell`.
 */
import { randomUUID } from 'node:crypto';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type {
  ConversationMessage,
  ConversationMessageSender,
} from '#/contracts/conversation/conversation-messages';
import type { QueuedMessageReceipt } from '#/contracts/conversation/queue-deliveries';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import type { StoredFile } from '../connection/incoming-files';
import { Refusal } from '../refusal';
import { sampleFile } from '../sample/files';
import type { AgentContent } from '../sample/host-content';
import { Conversation } from './conversation';
import { MessageQueue, type NewDelivery } from './message-queue';
import { Turn } from './turn';

export type NewMessage = {
  text: string;
  attachments: AttachmentSummary[];
  replyToMessageId: string | null;
  senderMember?: ConversationMessageSender;
  /** The same id means the same message, sent once more. */
  clientMessageId?: string;
};

const PAGE_IN_EVENTS = 50;

/** An agent with its conversation, the messages that wait for it, and the turn that it works on. */
export class AgentChat {
  readonly conversation: Conversation;
  readonly queue: MessageQueue;
  readonly skills: readonly InstalledSkill[];
  photo: StoredFile | null = null;
  readonly #receipts = new Map<string, QueuedMessageReceipt>();
  /** Who wrote what waits, by the delivery's id. */
  readonly #senders = new Map<string, ConversationMessageSender>();
  /**
   * Used in turn and then from the start again, counted by `#replyCount`.
   */
  readonly #replies: readonly string[];
  #replyCount = 0;
  #turn: Turn | null = null;

  constructor(
    public agent: AgentSummary,
    content: Omit<AgentContent, 'agent'>,
    readonly tell: (event: AgentEvent) => void,
    /** The agent's entry in the list is another one. */
    private readonly onAgentChanged: () => void,
  ) {
    const threadId = agent.threadId ?? randomUUID();
    // The messages are copied because `add` pushes onto the array, which would otherwise change
    // the sample content.
    this.conversation = new Conversation(
      agent.id,
      threadId,
      [...content.messages],
      content.unread ?? 0,
    );
    this.#replies = content.replies;
    this.skills = content.skills ?? [];
    if (content.photo) this.setPhoto(sampleFile(content.photo), '1');
    this.queue = new MessageQueue(agent.id, content.deliveries ?? [], tell);
  }

  /** The version lets phones keep the photo that they have. */
  setPhoto(photo: StoredFile | null, version = ''): void {
    this.photo = photo;
    const address = `host://agents/${encodeURIComponent(this.agent.id)}/avatar?v=${version}`;
    this.agent.avatarUrl = photo ? address : null;
  }

  get turnMembers() {
    const { threadId, activeTurnId } = this.conversation;
    return activeTurnId ? { agentId: this.agent.id, threadId, turnId: activeTurnId } : null;
  }

  send({ clientMessageId, senderMember, ...message }: NewMessage): QueuedMessageReceipt {
    // A message sent again gets its first receipt back and is not queued twice. That receipt keeps
    // the status and position of the first time.
    const known = clientMessageId && this.#receipts.get(clientMessageId);
    if (known) return known;
    const delivery = this.queue.add(message);
    const { id, messageId, recipientAgentId } = delivery;
    if (senderMember) this.#senders.set(id, senderMember);
    if (this.conversation.activeTurnId) this.queue.publish();
    else this.takeNext();
    // Read only now, because `takeNext` may already have started this delivery.
    const { status, position } = delivery;
    const receipt = { messageId, deliveries: [{ id, recipientAgentId, status, position }] };
    if (clientMessageId) this.#receipts.set(clientMessageId, receipt);
    return receipt;
  }

  /** The running turn takes the message up too. */
  steer(deliveryId: string, turnId: string): void {
    // A phone may still show a turn that has ended meanwhile; its message must not slip into the
    // next one.
    if (turnId !== this.conversation.activeTurnId) throw new Refusal(409, 'The turn is over.');
    this.#write(this.queue.start(deliveryId, turnId), turnId);
  }

  /** Goes on with a turn that waited for a person. */
  resume(outcome: string): void {
    const { activeTurnId } = this.conversation;
    // A new `Turn` goes on under the same turn id, so no second `turn-started` is told.
    if (activeTurnId) this.#work(activeTurnId, outcome);
  }

  interrupt(turnId?: string): void {
    const { activeTurnId } = this.conversation;
    // Without an id, whatever runs is stopped. An id of an earlier turn is ignored, so a late
    // request can't stop the next one.
    if (!activeTurnId || (turnId && turnId !== activeTurnId)) return;
    this.#turn?.stop();
    this.endTurn('interrupted');
  }

  /** The agent, or its whole host, is gone: nothing that waits may begin. */
  close(): void {
    // Must come before `interrupt`, which ends the turn and would otherwise take up the next
    // waiting message.
    this.queue.clear();
    this.interrupt();
  }

  add(
    message: Omit<ConversationMessage, 'id' | 'createdAt'> & { id?: string },
  ): ConversationMessage {
    // `message` is spread last, so an id or time that it brings replaces the generated one.
    const added = { id: randomUUID(), createdAt: new Date().toISOString(), ...message };
    this.conversation.messages.push(added);
    return added;
  }

  /** Tells the phones what has changed in the conversation. */
  publish(): void {
    const { conversation, agent } = this;
    // Raised for changes in the conversation only; `publishReadState` alone sends the page without
    // a new revision.
    conversation.revision += 1;
    const { text, createdAt } = conversation.last ?? { text: '', createdAt: null };
    agent.preview = text.slice(0, 240);
    agent.updatedAt = createdAt;
    this.publishReadState();
    this.onAgentChanged();
  }

  publishReadState(): void {
    const page = this.conversation.page({ limit: PAGE_IN_EVENTS });
    this.tell({ type: 'conversation-page', page });
  }

  endTurn(status: 'completed' | 'interrupted'): void {
    // Read before `activeTurnId` is cleared, since the getter returns null afterwards and the
    // event below still needs the ids.
    const turn = this.turnMembers;
    if (!turn) return;
    this.#turn = null;
    this.conversation.activeTurnId = null;
    for (const message of this.conversation.messages) {
      if (message.status === 'streaming') message.status = status;
    }
    this.queue.finish(turn.turnId, status);
    this.publish();
    this.tell({ type: 'turn-completed', ...turn, status, origin: 'user' });
    // Comes last: it does nothing while a turn is active, and the phones should hear of the old
    // turn's end before the next one starts.
    this.takeNext();
  }

  /** An idle agent takes up the first message that waits for it. */
  takeNext(): void {
    const waiting = this.queue.first;
    if (!waiting || this.conversation.activeTurnId) return;
    const turnId = randomUUID();
    // Set before the message is written, so that the page published with it already belongs to the
    // running turn.
    this.conversation.activeTurnId = turnId;
    const { threadId } = this.conversation;
    this.tell({
      type: 'turn-started',
      agentId: this.agent.id,
      threadId,
      turnId,
      origin: 'user',
    });
    this.#write(this.queue.start(waiting.id, turnId), turnId);
    // With two replies, the turns get the first, the second, the first again. With none, the
    // remainder is `NaN`, the lookup finds nothing and the answer is `Done.`
    this.#work(turnId, this.#replies[this.#replyCount++ % this.#replies.length] ?? 'Done.');
  }

  #work(turnId: string, reply: string): void {
    this.#turn = new Turn(this, turnId, reply);
  }

  /** The delivery's id becomes the message's: phones find the one by the other. */
  #write({ id, text, attachments, replyToMessageId }: NewDelivery, turnId: string): void {
    this.add({
      id,
      turnId,
      author: 'user',
      status: 'completed',
      text,
      replyToMessageId,
      senderMember: this.#senders.get(id),
      ...(attachments.length > 0 && { attachments }),
    });
    this.publish();
  }
}
