/*
 * Turns questions, blocks and approvals into scenes that wait for a person and then say what the
 * answer led to.
 */
import type { UiBlockSpec } from '#/contracts/question-blocks/ui-block-spec';
import type { Scene } from '../../conversation/state/turn';
import type { Asked } from './approvals';
import { PIN, THREE_QUESTIONS } from './questions';

/** Asks with buttons or fields, and goes on with what the answer led to. */
export const asksWith =
  (spec: UiBlockSpec): Scene =>
  async (turn) => {
    await turn.report('Putting the question together');
    await turn.say(await turn.askWith(spec));
  };

export const asksThreeThings: Scene = async (turn) => {
  await turn.think('Three things are open, and one of them is not for everybody’s eyes.');
  await turn.say(await turn.ask(THREE_QUESTIONS));
};

/**
 * A list of one, since `ask` takes several questions at once.
 */
export const asksPrivately: Scene = async (turn) => {
  await turn.say(await turn.ask([PIN]));
};

export const asksToAllow =
  (...approvals: Asked[]): Scene =>
  async (turn) => {
    await turn.report('Looking through the workspace');
    // One after the other: the next approval is asked for only when the one before is settled and
    // its reply said.
    for (const approval of approvals) await turn.say(await turn.askForApproval(approval));
  };
