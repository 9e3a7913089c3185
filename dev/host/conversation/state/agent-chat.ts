/*
 * Joins an agent's entry in the list with its main conversation and queue. The constructor turns
 * sample content into a live thread; after that, changes go out through the reception as events
 * for the conversation and the queue. `publish` also brings the agent's entry up to date, in
 * place, before it reports that the entry has changed.
 */
import { randomUUID } from 'node:crypto';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { ConversationDelta } from '#/contracts/conversation/agent-events';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import type { StoredFile } from '../../connection/incoming-files';
import { sampleFile } from '../../sample/files';
import type { AgentContent } from '../../sample/host-content';
import { logOf } from '../../sample/log/log';
import { Conversation } from './conversation';
import { Thread } from './thread';
import type { Reception } from './workplace';

const PAGE_IN_EVENTS = 50;

/** An agent with its main conversation. */
export class AgentChat extends Thread {
  readonly skills: InstalledSkill[];
  photo: StoredFile | null = null;
  /** Whether the agent may do what needs an approval without asking. */
  autoApprove = true;

  /**
   * The values are worked out before `super`, where `this` can't be used yet; `makeLog` therefore
   * takes the parameter `agent`.
   */
  constructor(
    public agent: AgentSummary,
    content: Omit<AgentContent, 'agent'>,
    reception: Reception,
    /** The agent's entry in the list is another one. */
    private readonly onAgentChanged: () => void,
  ) {
    const {
      messages,
      messageCount = 0,
      unread = 0,
      replies,
      deliveries = [],
      skills = [],
      photo,
      failed,
    } = content;
    const threadId = agent.threadId ?? randomUUID();
    // Makes up the difference to the promised count: with a `messageCount` of 10 and 4 messages
    // given, 6 earlier ones are made, and only when somebody looks at them.
    const makeLog = () => logOf(agent.id, messageCount - messages.length, messages[0]?.createdAt);
    // The messages are copied into a new array, as the conversation adds to its own.
    super(
      new Conversation(agent.id, threadId, [...messages], unread, messageCount ? makeLog : null),
      replies,
      deliveries,
      reception,
    );
    this.skills = skills;
    // The sample's last message stands for the turn that failed.
    if (failed) this.failedTurnId = messages.at(-1)?.turnId ?? null;
    if (photo) this.setPhoto(sampleFile(photo), '1');
  }

  /** The version lets phones keep the photo that they have. */
  setPhoto(photo: StoredFile | null, version = ''): void {
    this.photo = photo;
    const address = `host://agents/${encodeURIComponent(this.agent.id)}/avatar?v=${version}`;
    // Without a photo there is no address at all, so clients don't ask for one.
    this.agent.avatarUrl = photo ? address : null;
  }

  override publish(): void {
    const { conversation, agent } = this;
    // Raised first, so that the page told below already carries the new revision.
    conversation.revision += 1;
    // An empty conversation gives an empty preview and no time.
    const { text, createdAt } = conversation.last ?? { text: '', createdAt: null };
    agent.preview = text.slice(0, 240);
    agent.updatedAt = createdAt;
    this.publishReadState();
    // Comes last, when preview and time are already those of the latest message.
    this.onAgentChanged();
  }

  /**
   * Sends the latest page as a whole, as the read state travels within it. The revision stays as
   * it is.
   */
  publishReadState(): void {
    const page = this.conversation.page({ limit: PAGE_IN_EVENTS });
    this.reception.tell({ type: 'conversation-page', page });
  }

  protected override tellDelta(delta: ConversationDelta): void {
    this.reception.tell({ type: 'conversation-delta', ...delta });
  }

  /**
   * The snapshot holds copies of the deliveries, so later changes of their status don't alter an
   * event already told.
   */
  protected override tellQueue(): void {
    this.reception.tell({ type: 'queue-changed', snapshot: this.queue.snapshot });
  }
}
