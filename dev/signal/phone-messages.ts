/*
 * Turns the text of a phone's message into a typed message, or null. The text must parse to a
 * record of the current protocol version and then have the members that its type calls for. Only
 * after both checks is it cast to the contract's type, so a new kind of message is refused until
 * it has a case in the switch.
 */
import {
  SIGNAL_PROTOCOL_VERSION,
  type SignalClientMessage,
} from '#/contracts/signal-protocol/signal-messages';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord } from '#/contracts/values/value-guards';

const isFilled = (value: unknown) => typeof value === 'string' && value !== '';

/** Null for anything that a phone may not send. */
export function decodePhoneMessage(text: string): SignalClientMessage | null {
  const message = parseJson(text);
  return isDynamicRecord(message) &&
    message['version'] === SIGNAL_PROTOCOL_VERSION &&
    hasMembers(message)
    ? (message as SignalClientMessage)
    : null;
}

function hasMembers(message: Record<string, unknown>): boolean {
  // Offers and candidates need both; a hello is judged without it.
  const isForTeam = isFilled(message['connectionId']) && message['channel'] === 'team';
  switch (message['type']) {
    case 'hello':
      return (
        message['peer'] === 'client' &&
        isFilled(message['token']) &&
        (message['waitForHost'] === undefined || message['waitForHost'] === true)
      );
    case 'offer':
      return isForTeam && isFilled(message['sdp']);
    case 'ice-candidate':
      return (
        isForTeam &&
        isFilled(message['candidate']) &&
        (message['sdpMid'] === null || typeof message['sdpMid'] === 'string') &&
        (message['sdpMLineIndex'] === null || Number.isInteger(message['sdpMLineIndex']))
      );
    case 'turn-refresh':
      // The id must be there as null; leaving it out gives undefined and is refused.
      return message['connectionId'] === null;
    default:
      return false;
  }
}
