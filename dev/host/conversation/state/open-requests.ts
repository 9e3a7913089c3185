/*
 * Keeps track of the approvals, browser takeovers and questions that running turns wait on, and
 * lets each be settled. Approvals and takeovers sit in two lists here, while questions are read
 * afresh from the messages of the workplaces, so the message itself is the record of its question.
 * Settling closes the request, tells of it, and resumes the turn once nothing else of that turn is
 * open. A request counts as open only while a workplace still lists its turn.
 */
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type {
  AgentRuntimeSnapshot,
  RuntimePrompt,
} from '#/contracts/agents/agent-runtime-snapshot';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { AgentQuestionPrompt, PromptAnswers } from '#/contracts/conversation/question-prompts';
import type { RequestId } from '#/contracts/values/value-guards';
import { Refusal } from '../../refusal';
import { answerQuestions } from './question-answers';
import type { OpenTurn, Workplace } from './workplace';

/**
 * The message and prompt are the ones the workplace handed out, not copies, because `answer`
 * writes the resolution into them.
 */
type OpenQuestion = {
  place: Workplace;
  turn: OpenTurn;
  message: ConversationMessage;
  prompt: AgentQuestionPrompt;
};

type OfTurn = { requestId: RequestId; turnId: string };

/** What agents wait for a person to do. Each request can be settled once, and ends with its turn. */
export class OpenRequests {
  /**
   * Entries are not removed when their turn ends, so read them through the getters, which filter
   * by open turns.
   */
  readonly #approvals: AgentApproval[] = [];
  readonly #takeovers: BrowserTakeoverRequest[] = [];

  /**
   * `workplaces` is a function, so each lookup sees the turns that are open at that moment.
   */
  constructor(
    private readonly workplaces: () => readonly Workplace[],
    private readonly tell: (event: AgentEvent) => void,
  ) {}

  get approvals(): AgentApproval[] {
    return this.#approvals.filter(({ turnId }) => this.#placeOf(turnId));
  }

  get takeovers(): BrowserTakeoverRequest[] {
    return this.#takeovers.filter(({ turnId }) => this.#placeOf(turnId));
  }

  get prompts(): RuntimePrompt[] {
    return this.#openQuestions().map(({ turn, prompt: { requestId, questions } }) => ({
      requestId,
      ...turn,
      questions,
    }));
  }

  /** Who waits for this; undefined once nobody does. */
  agentOf(requestId: RequestId): string | undefined {
    const open = [...this.prompts, ...this.approvals, ...this.takeovers];
    return open.find((request) => request.requestId === requestId)?.agentId;
  }

  /** A snapshot has room for a few; what it leaves out is told one by one. */
  beyond({
    pendingPrompts,
    pendingApprovals,
    pendingBrowserTakeovers,
  }: AgentRuntimeSnapshot): AgentEvent[] {
    const told = new Set(
      [...pendingPrompts, ...pendingApprovals, ...pendingBrowserTakeovers].map(
        ({ requestId }) => requestId,
      ),
    );
    const isLeftOut = ({ requestId }: { requestId: RequestId }) => !told.has(requestId);
    return [
      ...this.prompts.filter(isLeftOut).map((prompt) => ({ type: 'prompt' as const, ...prompt })),
      ...this.approvals
        .filter(isLeftOut)
        .map((approval) => ({ type: 'approval' as const, approval })),
      ...this.takeovers
        .filter(isLeftOut)
        .map((request) => ({ type: 'browser-takeover-requested' as const, request })),
    ];
  }

  askForApproval(approval: AgentApproval): void {
    // The request is stored before it is told, so a listener that looks it up on the event finds
    // it.
    this.#approvals.push(approval);
    this.tell({ type: 'approval', approval });
  }

  askForTakeover(request: BrowserTakeoverRequest): void {
    this.#takeovers.push(request);
    this.tell({ type: 'browser-takeover-requested', request });
  }

  settleApproval(requestId: RequestId, decision: 'accept' | 'decline'): void {
    // Throws before anything is told, so a second decision on the same request changes nothing.
    const { agentId, turnId } = this.#settle(this.#approvals, requestId);
    this.tell({ type: 'agent-input-resolved', kind: 'approval', requestId, agentId });
    const outcome = decision === 'accept' ? 'Thank you. That is done.' : 'I leave it, then.';
    this.#goOn(turnId, outcome);
  }

  settleTakeover(requestId: RequestId, decision: 'complete' | 'cancel'): void {
    const { agentId, turnId } = this.#settle(this.#takeovers, requestId);
    this.tell({ type: 'browser-takeover-resolved', requestId, agentId });
    const outcome = decision === 'complete' ? 'Thanks, I take over again.' : 'No problem.';
    this.#goOn(turnId, outcome);
  }

  /** Whoever was asked for a secret rather types it into the page. */
  replaceSecret(requestId: RequestId): void {
    // The old request is taken out without a resolved event and comes back under the same id,
    // minus `secret`. The turn does not go on: its wait is still open.
    const { secret: _, ...request } = this.#settle(this.#takeovers, requestId);
    this.askForTakeover(request);
  }

  answer(requestId: RequestId, answers: PromptAnswers): void {
    const open = this.#openQuestions().find(({ prompt }) => prompt.requestId === requestId);
    if (!open) throw settled();
    const { place, turn, message, prompt } = open;
    // Sets `prompt.resolution`, which is what takes the question out of `#openQuestions`. It must
    // run before `#goOn`, or the question would still count as open and the turn would not resume.
    answerQuestions(message, prompt, answers);
    const { agentId, turnId } = turn;
    this.tell({ type: 'agent-input-resolved', kind: 'prompt', requestId, agentId });
    place.publish();
    this.#goOn(turnId, 'Good, I go on with that.');
  }

  /** An agent that has asked for several things waits for all of them. */
  #goOn(turnId: string, outcome: string): void {
    // For a turn with one approval and two open questions, the first two settlements return here
    // and the third resumes it, with the third outcome alone.
    const open = [...this.prompts, ...this.approvals, ...this.takeovers];
    if (open.some((request) => request.turnId === turnId)) return;
    this.#placeOf(turnId)?.resume(outcome, turnId);
  }

  #settle<Request extends OfTurn>(requests: Request[], requestId: RequestId): Request {
    const request = requests.find((one) => one.requestId === requestId);
    if (!request || !this.#placeOf(request.turnId)) throw settled();
    requests.splice(requests.indexOf(request), 1);
    return request;
  }

  #placeOf(turnId: string): Workplace | undefined {
    return this.workplaces().find(({ openTurns }) =>
      openTurns.some((turn) => turn.turnId === turnId),
    );
  }

  #openQuestions(): OpenQuestion[] {
    return this.workplaces().flatMap((place) => {
      const turns = new Map(place.openTurns.map((turn) => [turn.turnId, turn]));
      if (turns.size === 0) return [];
      return place.messages.flatMap((message) => {
        const { questionPrompt: prompt, turnId = '' } = message;
        const turn = turns.get(turnId);
        // A message without a prompt gives undefined here, which is not null, so only unanswered
        // questions pass.
        return turn && prompt?.resolution === null ? { place, turn, message, prompt } : [];
      });
    });
  }
}

/**
 * Returned, not thrown, so that `throw` at the call lets TypeScript narrow the value after it.
 */
function settled(): Refusal {
  return new Refusal(409, 'The agent no longer waits for this.');
}
