import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';

export type OpenTurn = { agentId: string; threadId: string; turnId: string };

/** How agents reach people from wherever they work. */
export type Reception = {
  tell(event: AgentEvent): void;
  askForApproval(approval: AgentApproval): void;
  /** Without a tab of its own, the agent opens one. */
  askForTakeover(request: Omit<BrowserTakeoverRequest, 'tabId'> & { url: string }): void;
};

/** Where agents work and may have to wait for a person. */
export type Workplace = {
  readonly openTurns: readonly OpenTurn[];
  readonly messages: readonly ConversationMessage[];
  /** Tells what has changed in the messages. */
  publish(): void;
  /** Goes on with a turn that waited for a person. */
  resume(outcome: string, turnId: string): void;
  /** Ends every turn, as when the host stops. */
  interrupt(): void;
};
