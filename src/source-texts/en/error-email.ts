/*
 * Defines the English texts for sending e-mail: used-up limits, a send still running, an outage
 * and a missing approval. They are not all written for the same reader. Some explain a state to a
 * person, while others speak of idempotency keys and block ids and instruct whoever makes the
 * call.
 */
import { defineMessages } from '../translate';

/**
 * In notConfirmed, ask_ui, blockId and confirmBlockId are identifiers that the caller has to use
 * literally, so rewording or translating them would make the instruction useless. The order it
 * gives matters as well: show the block, wait for approval, then pass the id. The inProgress text
 * asks to wait instead of sending again, because the first send with that key has not yet produced
 * a result. Only dailyLimit has a slot; with {remaining} at 0 it reads "(0 left)". The limit for
 * all users shows no remainder.
 */
export const messages = defineMessages('error.email', {
  'error.email.dailyLimit':
    "This account reached today's e-mail limit ({remaining} left). It resets at 00:00 UTC.",
  'error.email.limitAll':
    "Dovik reached today's e-mail limit for all users. It resets at 00:00 UTC.",
  'error.email.inProgress':
    'A send with this idempotency key is still running. Wait for its result.',
  'error.email.unavailable': 'The e-mail service is not available now. Try again later.',
  'error.email.notConfirmed':
    'The user did not approve this send. Show an ask_ui confirm block with the send details, and pass its blockId as confirmBlockId after the user approves it.',
});
