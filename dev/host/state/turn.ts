/*
 * Plays a scripted scene as one turn of an agent: the constructor starts the scene, and the scene
 * calls back into the turn to think, speak, show messages and ask. Messages go into the stage,
 * which also hears of the changes and of the end. Stopping works through one abort signal that the
 * pauses share, so a stopped scene breaks off at a pause. A question parks the scene on a deferred
 * answer, which goOn fulfils from outside.
 */
import { setTimeout as wait } from 'node:timers/promises';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { AgentPromptQuestion } from '#/contracts/conversation/question-prompts';
import { type Deferred, deferred } from '../deferred';
import type { NewLine } from './conversation';

const STEP_MS = 400;
const PIECE_MS = 40;

/** What an agent does in one turn, from its first thought to its last word. */
export type Scene = (turn: Turn) => Promise<void>;

export type TurnEnd = 'completed' | 'interrupted' | 'failed';

/** Where a turn takes place. */
type Stage = {
  add(line: NewLine): ConversationMessage;
  /** Tells what has changed in the conversation. */
  publish(): void;
  tellPiece(message: ConversationMessage, delta: string): void;
  tellOfTurn(members: { type: 'turn-progress'; detail: string } | NewPrompt): void;
  endTurn(status: TurnEnd, error?: string): void;
};

type NewPrompt = Pick<Extract<AgentEvent, { type: 'prompt' }>, 'type' | 'requestId' | 'questions'>;

/**
 * Marks an end that the scene chose itself, so that #play can tell it from an abort or a mistake
 * in the code.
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
    // A stop makes the pending pause reject, and that rejection is expected. After a stop any
    // error is dropped; without one it stays unhandled and so comes to light.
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
    // Resolving doesn't run the waiting code at once, so ask hasn't cleared the field yet and a
    // delivered answer gives true.
    return this.#answer !== null;
  }

  pause(ms = STEP_MS): Promise<void> {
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
    // With words = 2, "one two three" comes as "one two " and "three". Spaces stay with the word
    // before them, and text without a word gives no match, hence the empty list.
    for (const piece of text.match(new RegExp(`(?:\\S+\\s*){1,${words}}`, 'g')) ?? []) {
      message.text += piece;
      this.stage.tellPiece(message, piece);
      await this.pause(PIECE_MS);
    }
    this.change(message, { status: 'completed' });
  }

  think(thought: string): Promise<void> {
    return this.say(thought, { itemType: 'commentary' });
  }

  /** Waits for a person, and gives what their answer led to. */
  async ask(requestId: string, questions: AgentPromptQuestion[]): Promise<string> {
    const answer = deferred<string>();
    // Stands before the question goes out, so an answer that comes straight back finds it.
    this.#answer = answer;
    this.show({
      itemType: 'question_prompt',
      text: questions[0]?.question,
      questionPrompt: { requestId, questions, resolution: null },
    });
    this.stage.tellOfTurn({ type: 'prompt', requestId, questions });
    const outcome = await answer.promise;
    this.#answer = null;
    return outcome;
  }

  fail(reason: string): never {
    throw new Failure(reason);
  }

  async #play(scene: Scene): Promise<void> {
    try {
      // What the agent was told comes first.
      await this.pause(0);
      await scene(this);
      this.stage.endTurn('completed');
    } catch (error) {
      if (!(error instanceof Failure)) throw error;
      this.stage.endTurn('failed', error.message);
    }
  }
}
