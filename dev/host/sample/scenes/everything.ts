import type { Scene } from '../../conversation/state/turn';
import { CARDS } from '../exhibits/cards';
import { CODE } from '../exhibits/code';
import { TEXTS } from '../exhibits/texts';

/** One long answer with every kind of block; half of each stands there while it is being written. */
const EVERYTHING = [...TEXTS, ...CODE.slice(0, 5), ...CARDS.slice(0, 2)]
  .flatMap((step) => ('message' in step ? step.message.text : []))
  .join('\n\n');

export const saysEverything: Scene = async (turn) => {
  await turn.report('Dusting the shelves');
  await turn.say(EVERYTHING, { words: 3 });
};
