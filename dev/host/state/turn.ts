import { setTimeout as wait } from 'node:timers/promises';
import type { AgentSummary } from '#/contracts/agents/agent-summary';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { Conversation } from './conversation';

const THINKING_MS = 400;
const PIECE_MS = 40;

/** What an agent says it is doing before it answers. */
const STEPS = ['Reading the conversation', 'Looking through the workspace'];

/** Whom the turn belongs to. */
type WorkingChat = {
  agent: AgentSummary;
  conversation: Conversation;
  tell(event: AgentEvent): void;
  add(message: Omit<ConversationMessage, 'id' | 'createdAt'>): ConversationMessage;
  endTurn(status: 'completed'): void;
};

/** An agent at work: steps that it reports, a thought, and an answer that streams in. */
export class Turn {
  readonly #stopped = new AbortController();

  constructor(chat: WorkingChat, turnId: string, reply: string) {
    this.#run(chat, turnId, reply).catch((error) => {
      if (!this.#stopped.signal.aborted) throw error;
    });
  }

  stop(): void {
    this.#stopped.abort();
  }

  async #run(chat: WorkingChat, turnId: string, reply: string): Promise<void> {
    const { signal } = this.#stopped;
    const agentId = chat.agent.id;
    const { threadId } = chat.conversation;
    const turn = { agentId, threadId, turnId };
    for (const detail of STEPS) {
      await wait(THINKING_MS, null, { signal });
      chat.tell({ type: 'turn-progress', ...turn, detail });
    }
    await wait(THINKING_MS, null, { signal });

    const message = chat.add({
      turnId,
      author: 'assistant',
      source: 'assistant',
      status: 'streaming',
      text: '',
    });
    for (const delta of reply.match(/\S+\s*/g) ?? []) {
      message.text += delta;
      chat.conversation.revision += 1;
      const { id: messageId, createdAt } = message;
      const { revision } = chat.conversation;
      chat.tell({ type: 'conversation-delta', ...turn, messageId, delta, createdAt, revision });
      await wait(PIECE_MS, null, { signal });
    }
    chat.endTurn('completed');
  }
}
