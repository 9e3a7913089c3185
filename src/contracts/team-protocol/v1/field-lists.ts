import { keyLists } from './record-shapes';
import { BOT_SUMMARY, DIRECT_MESSAGE } from './records';
import { RESPONSE_SHAPES } from './response-shapes';
import { BROWSER_TAB, REMOTE_SESSION_ERROR_CODES, TEAM_MEMBER } from './team-records';

// The members that version 1 knows of each record, in the order in which they are written.

export const TEAM_PROTOCOL_V1_BOT_KEYS = BOT_SUMMARY.keys;
export const TEAM_PROTOCOL_V1_MEMBER_KEYS = TEAM_MEMBER.keys;
export const TEAM_PROTOCOL_V1_DIRECT_MESSAGE_KEYS = DIRECT_MESSAGE.keys;
export const TEAM_PROTOCOL_V1_BROWSER_TAB_KEYS = BROWSER_TAB.keys;

/** By route key; for an answer that is a list, the members of each entry. */
export const TEAM_PROTOCOL_V1_RESPONSE_KEYS = keyLists(RESPONSE_SHAPES);

export const TEAM_PROTOCOL_V1_ERROR_CODES = [
  'client_update_required',
  'host_update_required',
  'protocol_error',
  ...REMOTE_SESSION_ERROR_CODES,
] as const;
