/*
 * Reads and writes the control events that a phone sends. Decoding builds a new object from the
 * members its type has, which drops unknown ones, and turns a failed check into one error with a
 * fixed text. Encoding checks nothing and relies on its parameter type.
 */
import { isBoolean, isDynamicRecord, isString } from '../../values/runtime-values';
import { isCapability } from '../frames/compatibility';

/** The small control events that the phone sends. */
export type TeamProtocolV1ClientEvent =
  /** Which events the phone wants. */
  | { type: 'agent-event-scope'; includeConversations: boolean; capabilities?: string[] }
  | { type: 'runtime-snapshot-request' }
  | { type: 'team-typing'; botId: string | null; typing: boolean }
  | { type: 'team-direct-typing'; recipientMemberId: string; typing: boolean };

/**
 * Null stands for every refusal and never for a valid event.
 */
function readClientEvent(value: unknown): TeamProtocolV1ClientEvent | null {
  if (!isDynamicRecord(value)) return null;
  const { type, typing } = value;
  switch (type) {
    case 'runtime-snapshot-request':
      return { type };
    case 'agent-event-scope': {
      const { includeConversations, capabilities } = value;
      if (!isBoolean(includeConversations)) return null;
      // Absent capabilities stay absent rather than turning into an empty list, so a reader can
      // tell the two apart.
      if (capabilities === undefined) return { type, includeConversations };
      if (!Array.isArray(capabilities) || !capabilities.every(isCapability)) return null;
      // The copy keeps later changes to the received array out of the event.
      return { type, includeConversations, capabilities: [...capabilities] };
    }
    case 'team-typing': {
      const { botId } = value;
      // `undefined` is neither null nor a string, so `botId` must be sent even when it names no
      // agent.
      if (!isBoolean(typing) || (botId !== null && !isString(botId))) return null;
      return { type, botId, typing };
    }
    case 'team-direct-typing': {
      const { recipientMemberId } = value;
      if (!isBoolean(typing) || !isString(recipientMemberId)) return null;
      return { type, recipientMemberId, typing };
    }
    default:
      return null;
  }
}

export function decodeTeamProtocolV1ClientEvent(value: unknown): TeamProtocolV1ClientEvent {
  const event = readClientEvent(value);
  if (event === null) throw new Error('Invalid Team protocol v1 client event.');
  return event;
}

/** Writes the event exactly as it is given. */
export function encodeTeamProtocolV1ClientEvent(event: TeamProtocolV1ClientEvent): string {
  return JSON.stringify(event);
}
