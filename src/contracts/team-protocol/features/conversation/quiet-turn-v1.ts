/*
 * Defines the event for a turn that ended quietly, together with its decoder. A record guard
 * checks the members, copyDecoder makes a decoder with a fixed error text of it, and eventDecoder
 * ties that to the event's type.
 */
import { copyDecoder } from '../../../values/decoder-helpers';
import { anyOf, recordGuard } from '../../../values/record-guard';
import { isString } from '../../../values/value-guards';
import { eventDecoder } from '../codec-combinators';

export const QUIET_TURN_CAPABILITY = 'quiet-turn-v1';

const QUIET_TURN_EVENT = 'quiet-turn-completed';

/** A turn ended that the user need not hear of. */
export type QuietTurnEvent = {
  type: typeof QUIET_TURN_EVENT;
  agentId: string;
  threadId: string;
  turnId: string;
  /**
   * Accepted as any string, while `origin` is held to its four values when present.
   */
  status: string;
  origin?: 'user' | 'routine' | 'agent' | 'unknown';
};

/**
 * The guard leaves out `type` because eventDecoder gets the event name on its own.
 */
export const quietTurnEvent = eventDecoder(
  QUIET_TURN_EVENT,
  copyDecoder(
    recordGuard<Omit<QuietTurnEvent, 'type'>>(
      { agentId: isString, threadId: isString, turnId: isString, status: isString },
      { origin: anyOf(['user', 'routine', 'agent', 'unknown']) },
    ),
    'Invalid quiet turn completion.',
  ),
);
