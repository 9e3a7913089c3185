/*
 * Recognizes one type of event among others and returns a checked value of it. The type is
 * compared first, and only a match goes on to the decoder.
 */
import { copyDecoder } from '../../values/decoder-helpers';
import { oneOf, recordGuard } from '../../values/record-guard';
import { isDynamicRecord, isString } from '../../values/value-guards';

export const QUIET_TURN_CAPABILITY = 'quiet-turn-v1';

const QUIET_TURN_EVENT = 'quiet-turn-completed';

/** A turn ended that the user need not hear of. */
export type QuietTurnEvent = {
  type: typeof QUIET_TURN_EVENT;
  agentId: string;
  threadId: string;
  turnId: string;
  /**
   * Any text is accepted here, whereas `origin`, if present, must be one of its four values.
   */
  status: string;
  origin?: 'user' | 'routine' | 'agent' | 'unknown';
};

/**
 * The first table holds the required members, the second the one that may be absent.
 */
const decodeEvent = copyDecoder(
  recordGuard<QuietTurnEvent>(
    {
      type: oneOf([QUIET_TURN_EVENT]),
      agentId: isString,
      threadId: isString,
      turnId: isString,
      status: isString,
    },
    { origin: oneOf(['user', 'routine', 'agent', 'unknown']) },
  ),
  'Invalid quiet turn completion.',
);

/** Null for an event of another type. */
export function quietTurnEvent(value: unknown): QuietTurnEvent | null {
  return isDynamicRecord(value) && value.type === QUIET_TURN_EVENT ? decodeEvent(value) : null;
}
