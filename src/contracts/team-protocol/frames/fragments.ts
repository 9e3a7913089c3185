import { fitsUtf8Size } from '../../values/json-size';
import { withRoom } from './growing-buffer';
import {
  TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES,
  TEAM_PROTOCOL_V2_MAX_JSON_FRAME_BYTES,
} from './protocol-frames';

/** One piece of a long message: a header of 17 bytes and the piece's data. */
export type TeamWebRtcPayloadFragment = Uint8Array<ArrayBuffer>;

// Header, in unsigned big-endian numbers: magic "TDW2", message id, total, offset (4 bytes each), kind (1).
const MAGIC = 0x54445732;
const HEADER_BYTES = 17;
const TEXT = 1;
const BINARY = 2;

const MAX_MESSAGE_BYTES = TEAM_PROTOCOL_V2_MAX_JSON_FRAME_BYTES;
const MAX_ASSEMBLIES = 16;
const MAX_RESERVED_BYTES = 8 * 1024 * 1024;
const IDLE_MS = 30_000;

const utf8 = new TextEncoder();
const strictUtf8 = new TextDecoder('utf-8', { fatal: true, ignoreBOM: true });

function asBytes(data: ArrayBuffer | Uint8Array): Uint8Array {
  return data instanceof Uint8Array ? data : new Uint8Array(data);
}

function randomMessageId(): number {
  return crypto.getRandomValues(new Uint32Array(1))[0] ?? 0;
}

function messageSizeLimit(negotiated?: number | null): number {
  // Infinity means the same as no size at all.
  return negotiated && negotiated > 0
    ? Math.min(Math.floor(negotiated), TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES)
    : TEAM_PROTOCOL_V2_MAX_BINARY_FRAME_BYTES;
}

/**
 * The channel messages that carry a payload, in order: a text that fits goes as it is, anything else
 * in fragments. The maximum size is the one that the connection negotiated, if it names any. An id is
 * only drawn for fragments.
 */
export function encodeTeamWebRtcPayload(
  payload: string | ArrayBuffer | Uint8Array,
  maximumSize?: number | null,
  id: number | (() => number) = randomMessageId,
): (string | TeamWebRtcPayloadFragment)[] {
  const isText = typeof payload === 'string';
  const sizeLimit = messageSizeLimit(maximumSize);
  if (isText && fitsUtf8Size(payload, sizeLimit)) return [payload];

  // A text has at least a byte for every unit: one that is far too long need not be encoded.
  if (isText && payload.length > MAX_MESSAGE_BYTES) throw tooLarge();
  const bytes = isText ? utf8.encode(payload) : asBytes(payload);
  if (bytes.length > MAX_MESSAGE_BYTES) throw tooLarge();
  const room = sizeLimit - HEADER_BYTES;
  if (room <= 0) throw new Error('The negotiated WebRTC message size is too small.');

  const messageId = typeof id === 'number' ? id : id();
  const fragments: TeamWebRtcPayloadFragment[] = [];
  let offset = 0;
  do {
    const data = bytes.subarray(offset, offset + room);
    const fragment = new Uint8Array(HEADER_BYTES + data.length);
    const header = new DataView(fragment.buffer);
    header.setUint32(0, MAGIC);
    header.setUint32(4, messageId);
    header.setUint32(8, bytes.length);
    header.setUint32(12, offset);
    header.setUint8(16, isText ? TEXT : BINARY);
    fragment.set(data, HEADER_BYTES);
    fragments.push(fragment);
    offset += room;
  } while (offset < bytes.length);
  return fragments;
}

function tooLarge(): Error {
  return new Error('The WebRTC payload is larger than the protocol limit.');
}

type Assembly = {
  kind: number;
  total: number;
  /** As long as the message once all of it is there. */
  bytes: Uint8Array<ArrayBuffer>;
  received: number;
  lastFragmentAt: number;
};

/** Puts the messages of one channel together again. They must be pushed in the order of arrival. */
export class TeamWebRtcPayloadDecoder {
  readonly #assemblies = new Map<number, Assembly>();
  #reservedBytes = 0;

  /** Gives the whole message once its last fragment is there, and undefined until then. */
  push(
    message: string | ArrayBuffer | Uint8Array,
    now = Date.now(),
  ): string | ArrayBuffer | undefined {
    if (typeof message === 'string') return message;
    this.#dropIdle(now);

    const fragment = asBytes(message);
    const header = new DataView(fragment.buffer, fragment.byteOffset, fragment.length);
    if (fragment.length < HEADER_BYTES || header.getUint32(0) !== MAGIC) throw invalidFragment();
    const id = header.getUint32(4);
    const total = header.getUint32(8);
    const offset = header.getUint32(12);
    const kind = header.getUint8(16);
    const data = fragment.subarray(HEADER_BYTES);
    if (
      (kind !== TEXT && kind !== BINARY) ||
      total > MAX_MESSAGE_BYTES ||
      offset + data.length > total ||
      (total > 0 && data.length === 0)
    ) {
      this.#drop(id);
      throw invalidFragment();
    }

    if (offset === 0) this.#begin(id, kind, total, now);
    const assembly = this.#assemblies.get(id);
    if (assembly?.kind !== kind || assembly.total !== total || assembly.received !== offset) {
      this.#drop(id);
      throw new Error('The WebRTC payload fragments are not contiguous.');
    }
    assembly.received += data.length;
    assembly.bytes = withRoom(assembly.bytes, assembly.received, total);
    assembly.bytes.set(data, offset);
    assembly.lastFragmentAt = now;
    if (assembly.received < total) return undefined;

    this.#drop(id);
    return kind === TEXT ? strictUtf8.decode(assembly.bytes) : assembly.bytes.buffer;
  }

  reset(): void {
    this.#assemblies.clear();
    this.#reservedBytes = 0;
  }

  #begin(id: number, kind: number, total: number, now: number): void {
    this.#drop(id);
    if (
      this.#assemblies.size >= MAX_ASSEMBLIES ||
      this.#reservedBytes + total > MAX_RESERVED_BYTES
    ) {
      throw new Error('Too many WebRTC payloads are being assembled.');
    }
    this.#assemblies.set(id, {
      kind,
      total,
      bytes: new Uint8Array(),
      received: 0,
      lastFragmentAt: now,
    });
    this.#reservedBytes += total;
  }

  #drop(id: number): void {
    const assembly = this.#assemblies.get(id);
    if (assembly === undefined) return;
    this.#assemblies.delete(id);
    this.#reservedBytes -= assembly.total;
  }

  #dropIdle(now: number): void {
    for (const [id, assembly] of this.#assemblies) {
      if (now - assembly.lastFragmentAt >= IDLE_MS) this.#drop(id);
    }
  }
}

function invalidFragment(): Error {
  return new Error('The WebRTC payload frame is invalid.');
}
