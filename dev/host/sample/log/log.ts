/*
 * Builds a long conversation from randomly drawn exchanges. The length is also the seed, so
 * another length gives another log, not a longer one.
 */
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { conversation, type Step } from '../script';
import { Dice } from './dice';
import { LONG_TALK } from './long-talk';
import { SMALL_TALK } from './small-talk';

const BETWEEN_EXCHANGES_MS = 7 * 3_600_000;
const EXCHANGES = [...SMALL_TALK, ...LONG_TALK] as const;

/** The latest messages of a log that somebody has kept for years, with all that conversations hold. */
export function logOf(
  agentId: string,
  length: number,
  until = new Date().toISOString(),
): ConversationMessage[] {
  const dice = new Dice(length);
  const exchanges: Step[][] = [];
  for (let messages = 0; messages < length; messages += exchanges.at(-1)?.length ?? 0) {
    const exchange = EXCHANGES[dice.number(0, EXCHANGES.length - 1)];
    exchanges.push(exchange?.(dice, `${agentId}-exchange-${exchanges.length}`) ?? []);
  }
  const end = Date.parse(until);
  const steps = exchanges.flatMap((exchange, index) => {
    // The last exchange starts 7 hours before the end, the one before it 14.
    const at = new Date(end - (exchanges.length - index) * BETWEEN_EXCHANGES_MS);
    return [{ at }, ...exchange];
  });
  // The last draw may overshoot; the surplus is cut from the oldest end.
  return conversation(`${agentId}-log`, steps).slice(-length);
}
