import type {
  BrowserSecretAnswer,
  BrowserTakeoverRequest,
} from '#/contracts/agents/browser-takeover';
import type {
  AgentPromptQuestion,
  PromptAnswers,
  PromptResolution,
} from '#/contracts/conversation/question-prompts';
import type { PendingApproval } from '#/features/workspace/model/live-types';

/**
 * The server has it, or the questions keep it: for the time when all have an answer, or for another try. Nobody
 * gets an answer to questions that had been closed.
 */
export type AnswerFate = 'sent' | 'kept' | 'refused';

/** One open prompt of a conversation, as its card and the composer answer it. */
export type QuestionPromptController = {
  scopeId: string;
  /** Of the row that holds the questions. */
  messageId?: string;
  index: number;
  /** Absent once everything is answered. */
  question?: AgentPromptQuestion;
  resolution?: PromptResolution;
  /** No answer can go out now. */
  disabled: boolean;
  /** Nothing can be written or chosen either: not only the server is away. */
  locked: boolean;
  pending: boolean;
  /** Asks now, not when the screen was last drawn. */
  isSubmitting(): boolean;
  /** What the last failed send carried, without secret answers. */
  failedAnswers: PromptAnswers | null;
  /** The last failed send carried a secret answer too, which has to be typed again. */
  lostPrivateAnswer: boolean;
  draft: string;
  setDraft(text: string): void;
  /** The composer answers the question. */
  replyInChat: boolean;
  setReplyInChat(inChat: boolean): void;
  setIndex(index: number): void;
  answer(answers: string[]): Promise<AnswerFate>;
  /** No answers at all cancel the prompt. */
  submit(answers: PromptAnswers): Promise<AnswerFate>;
};

/** Resolves once the server has taken the answer; rejects when it has not. */
export type Answer<Request, Decision> = (request: Request, decision: Decision) => Promise<void>;

export type ApprovalDecision = 'accept' | 'decline';

/** What an agent wants to be allowed; the first is shown, the others are counted. */
export type ChatApprovals = {
  approvals: readonly PendingApproval[];
  agentName: string;
  serverName: string;
  /** The server is online, and the user may answer. */
  canAnswer: boolean;
  onRespond: Answer<PendingApproval, ApprovalDecision>;
};

/** The requests that wait in a chat, as its footer shows them. */
export type ShownRequests = {
  /** Where the agents and their browsers run. */
  serverId?: string;
  approvals?: ChatApprovals;
  /** Those that ask for a secret are not shown here, but answered as `secretRequest`. */
  browserRequests?: readonly BrowserTakeoverRequest[];
  respondToTakeover: Answer<BrowserTakeoverRequest, 'complete' | 'cancel'>;
  /** The password or code that is asked for now, in place of a message. */
  secretRequest?: BrowserTakeoverRequest;
  respondToSecret: Answer<BrowserTakeoverRequest, BrowserSecretAnswer>;
};
