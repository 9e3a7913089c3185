/*
 * Tracks what agents wait for: approvals, browser takeovers and questions. The first two are kept
 * in lists here, while questions are read afresh from the messages of the chats. A request counts
 * as open only while its turn is the active one. Settling first removes or resolves the request,
 * then tells the phones, and last lets the agent resume; a request that is no longer open is
 * refused with 409.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { RuntimePrompt } from '#/contracts/agents/agent-runtime-snapshot';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type {
  AgentQuestionPrompt,
  PromptAnswers,
  PromptResolution,
  PromptResponse,
} from '#/contracts/conversation/question-prompts';
import { uiBlockResponseFromAnswers } from '#/contracts/question-blocks/ui-block-answers';
import { uiBlockOutcomeText } from '#/contracts/question-blocks/ui-block-response';
import type { RequestId } from '#/contracts/values/value-guards';
import { Refusal } from '../refusal';
import type { HostContent } from '../sample/host-content';
import type { AgentChat } from './agent-chat';

type OpenQuestion = { chat: AgentChat; message: ConversationMessage; prompt: AgentQuestionPrompt };

/** What agents wait for a person to do. Each request can be settled once. */
export class OpenRequests {
  /**
   * May still contain requests whose turn has ended; the getters filter those out when they are
   * read.
   */
  readonly #approvals: AgentApproval[] = [];
  readonly #takeovers: BrowserTakeoverRequest[] = [];

  constructor(
    content: HostContent,
    private readonly chats: readonly AgentChat[],
    private readonly tell: (event: AgentEvent) => void,
  ) {
    for (const { agent, approval, takeover } of content.agents) {
      const chat = chats.find((one) => one.agent.id === agent.id);
      const last = chat?.conversation.last;
      // The first value present decides. An approval or a takeover is an object and counts as
      // waiting; otherwise the last message needs a prompt whose resolution is null. Without a
      // prompt, undefined is compared with null by `===`, which gives false.
      const isWaiting = approval ?? takeover ?? last?.questionPrompt?.resolution === null;
      if (!chat || !last?.turnId || !isWaiting) continue;
      const { turnId } = last;
      // Openness is judged by `activeTurnId`, so the turn of a waiting agent has to be made active
      // again. Otherwise `#isOpen` would hide the requests stored below.
      chat.conversation.activeTurnId = turnId;
      const turn = { agentId: agent.id, threadId: chat.conversation.threadId, turnId };
      if (approval) this.#approvals.push({ ...approval, ...turn });
      if (takeover) this.#takeovers.push({ ...takeover, ...turn });
    }
  }

  get approvals(): AgentApproval[] {
    return this.#approvals.filter(this.#isOpen);
  }

  get takeovers(): BrowserTakeoverRequest[] {
    return this.#takeovers.filter(this.#isOpen);
  }

  get prompts(): RuntimePrompt[] {
    // Questions of a chat without `turnMembers` are left out, since the prompt could not say which
    // turn it belongs to.
    return this.#openQuestions().flatMap(({ chat, prompt: { requestId, questions } }) =>
      chat.turnMembers ? { requestId, ...chat.turnMembers, questions } : [],
    );
  }

  settleApproval(requestId: RequestId, decision: 'accept' | 'decline'): void {
    // Throws before anything is told, so a second decision on the same request neither reaches the
    // phones nor resumes the agent again.
    const { agentId } = this.#settle(this.#approvals, requestId);
    this.tell({ type: 'agent-input-resolved', kind: 'approval', requestId, agentId });
    this.#resume(agentId, decision === 'accept' ? 'Thank you. That is done.' : 'I leave it, then.');
  }

  settleTakeover(requestId: RequestId, decision: 'complete' | 'cancel'): void {
    const { agentId } = this.#settle(this.#takeovers, requestId);
    this.tell({ type: 'browser-takeover-resolved', requestId, agentId });
    this.#resume(agentId, decision === 'complete' ? 'Thanks, I take over again.' : 'No problem.');
  }

  /** No answer at all cancels the questions. */
  answer(requestId: RequestId, answers: PromptAnswers): void {
    const open = this.#openQuestions().find(({ prompt }) => prompt.requestId === requestId);
    if (!open) throw settled();
    const { chat, message, prompt } = open;
    // `prompt` is the object inside the message, so this also closes the question: its resolution
    // is no longer null, and a second answer finds nothing open.
    prompt.resolution = resolutionOf(prompt, answers);
    // The block gets the answers without the secret ones, because its state stays with the
    // message.
    answerBlock(message, withoutSecrets(prompt, answers));
    const agentId = chat.agent.id;
    this.tell({ type: 'agent-input-resolved', kind: 'prompt', requestId, agentId });
    chat.publish();
    this.#resume(agentId, 'Good, I go on with that.');
  }

  /** A request ends with its turn, whether or not it was settled. */
  readonly #isOpen = ({ turnId }: { turnId: string }) =>
    this.chats.some(({ conversation }) => conversation.activeTurnId === turnId);

  #settle<Request extends { requestId: RequestId; turnId: string }>(
    requests: Request[],
    requestId: RequestId,
  ): Request {
    const request = requests.find((one) => one.requestId === requestId);
    // Checks the turn again, as an ended request may still be in the list. It gets the same
    // refusal as one that is unknown or already settled.
    if (!request || !this.#isOpen(request)) throw settled();
    requests.splice(requests.indexOf(request), 1);
    return request;
  }

  #resume(agentId: string, outcome: string): void {
    // Does nothing if the agent has been removed in the meantime.
    this.chats.find(({ agent }) => agent.id === agentId)?.resume(outcome);
  }

  #openQuestions(): OpenQuestion[] {
    return this.chats.flatMap((chat) =>
      chat.conversation.messages.flatMap((message) =>
        message.questionPrompt?.resolution === null &&
        message.turnId === chat.conversation.activeTurnId
          ? { chat, message, prompt: message.questionPrompt }
          : [],
      ),
    );
  }
}

function settled(): Refusal {
  return new Refusal(409, 'The agent no longer waits for this.');
}

function resolutionOf(
  { questions }: AgentQuestionPrompt,
  answers: PromptAnswers,
): PromptResolution {
  // Only an object without any keys cancels. An empty list for a question, as in { a: [] }, still
  // counts as an answer to the prompt, with a skipped.
  if (Object.keys(answers).length === 0) return { status: 'cancelled' };
  const responses = questions.map(({ id, isSecret }): [string, PromptResponse] => {
    const given = answers[id] ?? [];
    if (given.length === 0) return [id, { status: 'skipped' }];
    // For a secret question the spread adds nothing, so it is recorded as answered but without the
    // value. With questions a, b (secret) and c, and answers to a and b, a keeps its answer, b has
    // the status alone and c is skipped.
    return [id, { status: 'answered', ...(!isSecret && { answers: given }) }];
  });
  return { status: 'answered', responses: Object.fromEntries(responses) };
}

/** What is kept of the answers. */
function withoutSecrets({ questions }: AgentQuestionPrompt, answers: PromptAnswers): PromptAnswers {
  const secrets = new Set(questions.filter(({ isSecret }) => isSecret).map(({ id }) => id));
  return Object.fromEntries(Object.entries(answers).filter(([id]) => !secrets.has(id)));
}

function answerBlock({ uiBlock }: ConversationMessage, answers: PromptAnswers): void {
  // Not every question comes with a block; the resolution of the prompt is then the whole record.
  if (!uiBlock) return;
  const response = uiBlockResponseFromAnswers(uiBlock.spec, answers);
  // Where the answers give no response for the block, it is closed rather than left waiting.
  uiBlock.state = response
    ? {
        status: 'answered',
        response,
        respondedAt: new Date().toISOString(),
        outcome: uiBlockOutcomeText(uiBlock.spec, response),
      }
    : { status: 'closed' };
}
