/*
 * Plays a scene as one turn of an agent. A scene is an async function that calls the methods of
 * `Turn`, which add messages, stream text and ask people for things through the `Stage`, with
 * short pauses between. The pauses share one abort signal, so after `stop` the scene breaks off at
 * its current or next pause. A request leaves a deferred in `#answer` until `goOn` resolves it.
 * When the scene returns or calls `fail`, `#play` ends the turn on the stage.
 */
import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { AgentPromptQuestion } from '#/contracts/conversation/question-prompts';
import { uiBlockFallbackQuestions } from '#/contracts/question-blocks/ui-block-fallback';
import { UI_BLOCK_VERSION, type UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';
import { type Deferred, deferred } from '../../deferred';
import type { NewLine } from './conversation';
import type { OpenTurn, Reception } from './workplace';

const STEP_MS = 400;
/**
 * Ten words said one by one take ten of these, 400 ms, after the first step.
 */
const PIECE_MS = 40;

/** What an agent does in one turn, from its first thought to its last word. */
export type Scene = (turn: Turn) => Promise<void>;

export type TurnEnd = 'completed' | 'interrupted' | 'failed';

/** Where a turn takes place. */
export type Stage = {
  readonly openTurns: readonly OpenTurn[];
  add(line: NewLine): ConversationMessage;
  /** Tells what has changed in the conversation. */
  publish(): void;
  tellPiece(message: ConversationMessage, delta: string): void;
  tellOfTurn(members: { type: 'turn-progress'; detail: string } | NewPrompt): void;
  endTurn(status: TurnEnd, error?: string): void;
  readonly reception: Reception;
};

type NewPrompt = Pick<Extract<AgentEvent, { type: 'prompt' }>, 'type' | 'requestId' | 'questions'>;

type OfTurn = OpenTurn & { requestId: string };

/**
 * Its own class, so `#play` can tell a failure the scene chose from an abort or a bug.
 */
class Failure extends Error {}

/** An agent at work. */
export class Turn {
  readonly #stopped = new AbortController();
  #answer: Deferred<string> | null = null;

  constructor(
    private readonly stage: Stage,
    readonly id: string,
    scene: Scene,
  ) {
    // After `stop` the aborted pause rejects, which is expected and dropped. Before that, an error
    // is thrown again and surfaces as an unhandled rejection.
    this.#play(scene).catch((error) => {
      if (!this.#stopped.signal.aborted) throw error;
    });
  }

  stop(): void {
    this.#stopped.abort();
  }

  /** What a person's answer led to. False when nothing waits for one. */
  goOn(outcome: string): boolean {
    this.#answer?.resolve(outcome);
    // Still set right after `resolve`, as `#wait` clears it only once its await continues.
    return this.#answer !== null;
  }

  pause(ms = STEP_MS): Promise<void> {
    // Rejects at once if the turn has already been stopped.
    return wait(ms, undefined, { signal: this.#stopped.signal });
  }

  async report(detail: string): Promise<void> {
    await this.pause();
    this.stage.tellOfTurn({ type: 'turn-progress', detail });
  }

  show(members: Partial<ConversationMessage>): ConversationMessage {
    const message = this.stage.add({
      turnId: this.id,
      author: 'assistant',
      source: 'assistant',
      status: 'completed',
      text: '',
      ...members,
    });
    this.stage.publish();
    return message;
  }

  change(message: ConversationMessage, changes: Partial<ConversationMessage>): void {
    Object.assign(message, changes);
    this.stage.publish();
  }

  /** Streams word by word, or several words at once. */
  async say(
    text: string,
    { words = 1, ...members }: Partial<ConversationMessage> & { words?: number } = {},
  ): Promise<void> {
    await this.pause();
    const message = this.stage.add({
      turnId: this.id,
      author: 'assistant',
      source: 'assistant',
      status: 'streaming',
      text: '',
      ...members,
    });
    // A piece of a message that phones don't know counts as one of an answer.
    if (members.itemType) this.stage.publish();
    for (const piece of text.match(new RegExp(`(?:\\S+\\s*){1,${words}}`, 'g')) ?? []) {
      message.text += piece;
      this.stage.tellPiece(message, piece);
      await this.pause(PIECE_MS);
    }
    // Not reached when the turn is stopped midway; `Thread.endTurn` then sets the status of a
    // streaming message.
    this.change(message, { status: 'completed' });
  }

  think(thought: string): Promise<void> {
    return this.say(thought, { itemType: 'commentary' });
  }

  // Each waits for a person, and gives what their answer led to.

  ask(questions: AgentPromptQuestion[]): Promise<string> {
    return this.#ask(randomUUID(), questions, { text: questions[0]?.question });
  }

  /** With buttons or fields. */
  askWith(spec: UiBlockSpec): Promise<string> {
    // Serves as the request id too, so an answer to the request belongs to this block.
    const blockId = randomUUID();
    const uiBlock = {
      version: UI_BLOCK_VERSION,
      blockId,
      spec,
      state: { status: 'pending' },
    } as const;
    return this.#ask(blockId, uiBlockFallbackQuestions(spec), { uiBlock });
  }

  askForApproval(approval: Omit<AgentApproval, keyof OfTurn>): Promise<string> {
    return this.#wait((request) =>
      this.stage.reception.askForApproval({ ...approval, ...request }),
    );
  }

  /** Hands the browser over, or asks for a secret that the page wants. */
  askForTakeover(
    url: string,
    request: Pick<BrowserTakeoverRequest, 'secret' | 'reason'>,
  ): Promise<string> {
    return this.#wait((ofTurn) =>
      this.stage.reception.askForTakeover({ ...request, ...ofTurn, url }),
    );
  }

  fail(reason: string): never {
    throw new Failure(reason);
  }

  #ask(
    requestId: string,
    questions: AgentPromptQuestion[],
    members: Partial<ConversationMessage>,
  ): Promise<string> {
    // Ignores the request id that `#wait` offers, since the question already has one.
    return this.#wait(() => {
      const questionPrompt = { requestId, questions, resolution: null };
      // Shown before the event, since the message with its null `resolution` is what
      // `OpenRequests` finds the question by.
      this.show({ itemType: 'question_prompt', questionPrompt, ...members });
      this.stage.tellOfTurn({ type: 'prompt', requestId, questions });
    });
  }

  async #wait(ask: (request: OfTurn) => void): Promise<string> {
    const turn = this.stage.openTurns.find(({ turnId }) => turnId === this.id);
    const answer = deferred<string>();
    // Set before `ask` runs, so an answer that comes during that call is not lost.
    this.#answer = answer;
    if (turn) ask({ requestId: randomUUID(), ...turn });
    const outcome = await answer.promise;
    this.#answer = null;
    return outcome;
  }

  async #play(scene: Scene): Promise<void> {
    try {
      // What the agent was told comes first.
      await this.pause(0);
      await scene(this);
      this.stage.endTurn('completed');
    } catch (error) {
      // Aborts and bugs go on to the constructor's `catch`; the turn is not ended for them here.
      if (!(error instanceof Failure)) throw error;
      this.stage.endTurn('failed', error.message);
    }
  }
}
