import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';

export type OpenTurn = { agentId: string; threadId: string; turnId: string };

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
