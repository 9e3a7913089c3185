import { fitsUtf8Size } from '../../values/json-size';
import { parseJson } from '../../values/parse-json';
import { integerFrom, nonEmptyTextUpTo, nullableOf, textMatching } from '../../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isString,
} from '../../values/runtime-values';

export const TEAM_PROTOCOL_V2 = 2;

/** The largest file of one transfer, and the largest total of a set of files. */
export const TEAM_PROTOCOL_V2_MAX_FILE_BYTES = 100 * 1024 * 1024;
export const TEAM_PROTOCOL_V2_MAX_FILE_SET_BYTES = 250 * 1024 * 1024;

/** One binary message on a channel: a file chunk or a fragment. */
export const TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES = 64 * 1024;

/** One JSON frame in UTF-8; also the total of one fragmented message. */
export const TEAM_PROTOCOL_V2_MAX_JSON_FRAME_BYTES = 2 * 1024 * 1024;

/** A sender waits while more than the high mark is buffered, and resumes at the low mark. */
export const TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_HIGH_WATER = 4 * 1024 * 1024;
export const TEAM_PROTOCOL_V2_BUFFERED_AMOUNT_LOW_WATER = 1024 * 1024;

/** The labels under which the ordered, reliable data channels are opened. */
export const TEAM_PROTOCOL_V2_CHANNELS = {
  rpc: 'tandrel-team-v2-rpc',
  events: 'tandrel-team-v2-events',
  files: 'tandrel-team-v2-files',
} as const;

type FrameHead<Type extends string> = { version: typeof TEAM_PROTOCOL_V2; type: Type };

export type TeamProtocolV2RpcError = {
  code: string;
  message: string;
  retryable: boolean;
  /** The HTTP status that the failure stands for. */
  status?: number;
};

/** A response holds exactly one of `result` and `error`. */
export type TeamProtocolV2RpcFrame =
  | (FrameHead<'request'> & { requestId: string; operation: string; payload: unknown })
  | (FrameHead<'response'> & { requestId: string; result: unknown })
  | (FrameHead<'response'> & { requestId: string; error: TeamProtocolV2RpcError });

/** In the order in which they are exchanged: the phone begins. */
export type TeamProtocolV2AuthFrame =
  | (FrameHead<'auth-init'> & {
      ticket: string;
      clientPublicKey: string;
      clientNonce: string;
      signature: string;
    })
  | (FrameHead<'auth-ready'> & { clientNonce: string; hostNonce: string; signature: string })
  | (FrameHead<'auth-complete'> & { clientNonce: string; hostNonce: string })
  | (FrameHead<'auth-confirmed'> & { clientNonce: string; hostNonce: string });

export type TeamProtocolV2EventControl =
  | { type: 'runtime-snapshot-request' }
  | { type: 'team-typing'; botId: string | null; typing: boolean }
  | { type: 'team-direct-typing'; recipientMemberId: string; typing: boolean };

export type TeamProtocolV2EventFrame =
  | (FrameHead<'event'> & { sequence: number; payload: unknown })
  | (FrameHead<'event-ack'> & { throughSequence: number })
  | (FrameHead<'event-reset'> & { nextSequence: number })
  | (FrameHead<'event-control'> & { control: TeamProtocolV2EventControl });

export type TeamProtocolV2FileControlFrame =
  | (FrameHead<'file-open'> & {
      transferId: string;
      name: string;
      size: number;
      mimeType: string;
      sha256: string;
    })
  /** Counts the bytes received so far; 0 accepts the file. */
  | (FrameHead<'file-ack'> & { transferId: string; receivedThrough: number })
  | (FrameHead<'file-complete'> & { transferId: string })
  | (FrameHead<'file-cancel'> & { transferId: string; reason: string });

export type TeamProtocolV2Frame =
  | TeamProtocolV2RpcFrame
  | TeamProtocolV2AuthFrame
  | TeamProtocolV2EventFrame
  | TeamProtocolV2FileControlFrame;

const MAX_JSON_DEPTH = 32;
const MAX_JSON_ENTRIES = 10_000;

/** A member with an undefined value fails: it would vanish from the text that is sent. */
function isJson(value: unknown, depth = 0): boolean {
  if (depth > MAX_JSON_DEPTH) return false;
  if (typeof value !== 'object') {
    return typeof value === 'string' || typeof value === 'boolean' || Number.isFinite(value);
  }
  if (value === null) return true;
  if (!Array.isArray(value) && !isPlainObject(value)) return false;
  const entries: unknown[] = Array.isArray(value) ? value : Object.values(value);
  if (entries.length > MAX_JSON_ENTRIES) return false;
  for (let index = 0; index < entries.length; index++) {
    if (!isJson(entries[index], depth + 1)) return false;
  }
  return true;
}

/** Byte buffers, dates and maps are no JSON objects. Objects of another realm are. */
function isPlainObject(value: object): boolean {
  const prototype: unknown = Object.getPrototypeOf(value);
  return (
    prototype === Object.prototype ||
    prototype === null ||
    Object.getPrototypeOf(prototype) === null
  );
}

/** Gives the value itself when it may travel in a frame. */
export function decodeTeamProtocolV2Json(value: unknown): unknown {
  if (!isJson(value)) throw new Error('Invalid Team protocol v2 JSON value.');
  return value;
}

type Check = (value: unknown) => boolean;
type Members = readonly (readonly [name: string, isValid: Check])[];

export const isFrameIdentifier = textMatching(/^[A-Za-z0-9:_-]{1,128}$/);
const isOperation = textMatching(/^[a-z0-9][a-z0-9._:/-]{0,127}$/);
const isNonce = textMatching(/^[A-Za-z0-9_-]{16,128}$/);
const isSignature = textMatching(/^[A-Za-z0-9_-]{64,256}$/);
const isCredential = nonEmptyTextUpTo(8192);
const isErrorMessage = nonEmptyTextUpTo(512);
const isErrorStatus = integerFrom(400, 599);

function isRpcError(value: unknown): boolean {
  return (
    isDynamicRecord(value) &&
    isOperation(value.code) &&
    isErrorMessage(value.message) &&
    isBoolean(value.retryable) &&
    (value.status === undefined || isErrorStatus(value.status))
  );
}

// Each table lists a type's members in the order in which they are written.

const REQUEST_MEMBERS: Members = [
  ['requestId', isFrameIdentifier],
  ['operation', isOperation],
  ['payload', (value) => isJson(value)],
];
const RESULT_MEMBERS: Members = [
  ['requestId', isFrameIdentifier],
  ['result', (value) => isJson(value)],
];
const ERROR_MEMBERS: Members = [
  ['requestId', isFrameIdentifier],
  ['error', isRpcError],
];

const BOTH_NONCES: Members = [
  ['clientNonce', isNonce],
  ['hostNonce', isNonce],
];
const AUTH_MEMBERS = new Map<unknown, Members>([
  [
    'auth-init',
    [
      ['ticket', isCredential],
      ['clientPublicKey', isCredential],
      ['clientNonce', isNonce],
      ['signature', isSignature],
    ],
  ],
  ['auth-ready', [...BOTH_NONCES, ['signature', isSignature]]],
  ['auth-complete', BOTH_NONCES],
  ['auth-confirmed', BOTH_NONCES],
]);

const CONTROL_MEMBERS = new Map<unknown, Members>([
  ['runtime-snapshot-request', []],
  [
    'team-typing',
    [
      ['botId', nullableOf(isFrameIdentifier)],
      ['typing', isBoolean],
    ],
  ],
  [
    'team-direct-typing',
    [
      ['recipientMemberId', isFrameIdentifier],
      ['typing', isBoolean],
    ],
  ],
]);

const EVENT_MEMBERS = new Map<unknown, Members>([
  [
    'event',
    [
      ['sequence', integerFrom(1)],
      ['payload', (value) => isJson(value)],
    ],
  ],
  ['event-ack', [['throughSequence', integerFrom(0)]]],
  ['event-reset', [['nextSequence', integerFrom(1)]]],
  ['event-control', [['control', isDynamicRecord]]],
]);

const FILE_MEMBERS = new Map<unknown, Members>([
  [
    'file-open',
    [
      ['transferId', isFrameIdentifier],
      ['name', nonEmptyTextUpTo(255)],
      ['size', integerFrom(0, TEAM_PROTOCOL_V2_MAX_FILE_BYTES)],
      ['mimeType', nonEmptyTextUpTo(255)],
      ['sha256', textMatching(/^[a-f0-9]{64}$/)],
    ],
  ],
  [
    'file-ack',
    [
      ['transferId', isFrameIdentifier],
      ['receivedThrough', integerFrom(0)],
    ],
  ],
  ['file-complete', [['transferId', isFrameIdentifier]]],
  [
    'file-cancel',
    [
      ['transferId', isFrameIdentifier],
      ['reason', nonEmptyTextUpTo(256)],
    ],
  ],
]);

function assertFrameSize(text: string): void {
  if (!fitsUtf8Size(text, TEAM_PROTOCOL_V2_MAX_JSON_FRAME_BYTES)) {
    throw new Error('Invalid Team protocol v2 JSON frame size.');
  }
}

/** Takes a frame as text from a channel, or as a value already in memory. */
function openFrame(input: unknown, failure: string): DynamicRecord {
  let frame = input;
  if (isString(input)) {
    assertFrameSize(input);
    frame = parseJson(input);
  }
  if (!isDynamicRecord(frame) || frame.version !== TEAM_PROTOCOL_V2 || !isString(frame.type)) {
    throw new Error(failure);
  }
  return frame;
}

/** Copies the listed members from the source to the target; any other member is left behind. */
function readMembers<Target extends object>(
  source: DynamicRecord,
  target: DynamicRecord,
  members: Members | undefined,
  failure: string,
): Target {
  if (members === undefined) throw new Error(failure);
  for (const [name, isValid] of members) {
    const member = source[name];
    if (!isValid(member)) throw new Error(failure);
    target[name] = member;
  }
  return target as Target;
}

const frameHead = (type: unknown): DynamicRecord => ({ version: TEAM_PROTOCOL_V2, type });

export function decodeTeamProtocolV2RpcFrame(input: unknown): TeamProtocolV2RpcFrame {
  const failure = 'Invalid Team protocol v2 RPC frame.';
  const frame = openFrame(input, failure);
  if (frame.type === 'request') {
    return readMembers(frame, frameHead(frame.type), REQUEST_MEMBERS, failure);
  }
  if (frame.type !== 'response' || !isFrameIdentifier(frame.requestId)) throw new Error(failure);
  const isError = Object.hasOwn(frame, 'error');
  if (isError === Object.hasOwn(frame, 'result')) {
    throw new Error('Invalid Team protocol v2 RPC response.');
  }
  const members = isError ? ERROR_MEMBERS : RESULT_MEMBERS;
  return readMembers(frame, frameHead(frame.type), members, failure);
}

export function decodeTeamProtocolV2AuthFrame(input: unknown): TeamProtocolV2AuthFrame {
  const failure = 'Invalid Team protocol v2 auth frame.';
  const frame = openFrame(input, failure);
  return readMembers(frame, frameHead(frame.type), AUTH_MEMBERS.get(frame.type), failure);
}

export function decodeTeamProtocolV2EventFrame(input: unknown): TeamProtocolV2EventFrame {
  const failure = 'Invalid Team protocol v2 event frame.';
  const frame = openFrame(input, failure);
  const event = readMembers<TeamProtocolV2EventFrame>(
    frame,
    frameHead(frame.type),
    EVENT_MEMBERS.get(frame.type),
    failure,
  );
  if (event.type === 'event-control') {
    const { type } = event.control;
    event.control = readMembers(event.control, { type }, CONTROL_MEMBERS.get(type), failure);
  }
  return event;
}

const FILE_FAILURE = 'Invalid Team protocol v2 file frame.';

export function decodeTeamProtocolV2FileControlFrame(
  input: unknown,
): TeamProtocolV2FileControlFrame {
  const frame = openFrame(input, FILE_FAILURE);
  return readMembers(frame, frameHead(frame.type), FILE_MEMBERS.get(frame.type), FILE_FAILURE);
}

/** The id of a file that is announced although it is larger than any may be; null for all other frames. */
export function oversizedFileIn(text: string): string | null {
  const { type, size, transferId } = openFrame(text, FILE_FAILURE);
  const isOversized = type === 'file-open' && Number(size) > TEAM_PROTOCOL_V2_MAX_FILE_BYTES;
  return isOversized && isFrameIdentifier(transferId) ? transferId : null;
}

function decoderOf(type: string): (frame: unknown) => TeamProtocolV2Frame {
  if (type === 'request' || type === 'response') return decodeTeamProtocolV2RpcFrame;
  if (AUTH_MEMBERS.has(type)) return decodeTeamProtocolV2AuthFrame;
  if (EVENT_MEMBERS.has(type)) return decodeTeamProtocolV2EventFrame;
  return decodeTeamProtocolV2FileControlFrame;
}

/** Checks the frame once more, so that nothing malformed or unlisted leaves the phone. */
export function encodeTeamProtocolV2Frame(frame: TeamProtocolV2Frame): string {
  const text = JSON.stringify(decoderOf(frame.type)(frame));
  assertFrameSize(text);
  return text;
}
