import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { parseJson } from '../values/parse-json';
import { recordGuard, textMatching } from '../values/record-guard';
import { isNumber, isString } from '../values/value-guards';
import { variantGuard } from '../values/variant-guard';

// The desktop channel of a host connection carries streams, one after another or side by side. Texts
// control them and carry messages; bytes come from the host only, the id of their stream first.

/** Names a stream: 32 lower-case hexadecimal digits. */
type StreamId = string;

export type RemoteDesktopSignalControl =
  /** The client asks for a stream by its path and query. */
  | { type: 'open'; streamId: StreamId; path: string }
  | { type: 'opened'; streamId: StreamId }
  /** A message within the stream, either way. */
  | { type: 'text'; streamId: StreamId; data: string }
  /** The code is that of a closed WebSocket: 1000 for a normal end. */
  | { type: 'close'; streamId: StreamId; reason?: string; code?: number }
  | { type: 'error'; streamId: StreamId; message?: string };

export type RemoteDesktopSignalData = { streamId: StreamId; bytes: Uint8Array<ArrayBuffer> };

const STREAM_ID_BYTES = 16;

const isStreamId = textMatching(/^[0-9a-f]{32}$/);

const isControl = variantGuard<RemoteDesktopSignalControl, 'type'>('type', {
  open: recordGuard({ streamId: isStreamId, path: isString }),
  opened: recordGuard({ streamId: isStreamId }),
  text: recordGuard({ streamId: isStreamId, data: isString }),
  close: recordGuard<{ streamId: StreamId; reason?: string; code?: number }>(
    { streamId: isStreamId },
    { reason: isString, code: isNumber },
  ),
  error: recordGuard<{ streamId: StreamId; message?: string }>(
    { streamId: isStreamId },
    { message: isString },
  ),
});

export function encodeRemoteDesktopSignalControl(control: RemoteDesktopSignalControl): string {
  return JSON.stringify(control);
}

export function decodeRemoteDesktopSignalControl(text: string): RemoteDesktopSignalControl {
  const control = parseJson(text);
  if (!isControl(control)) throw new Error('Invalid desktop channel message.');
  return control;
}

export function encodeRemoteDesktopSignalBinary(
  streamId: StreamId,
  data: Uint8Array,
): Uint8Array<ArrayBuffer> {
  const message = new Uint8Array(STREAM_ID_BYTES + data.length);
  message.set(hexToBytes(streamId));
  message.set(data, STREAM_ID_BYTES);
  return message;
}

/** The bytes are a view of the message, not a copy. */
export function decodeRemoteDesktopSignalBinary(
  message: Uint8Array<ArrayBuffer>,
): RemoteDesktopSignalData {
  if (message.length < STREAM_ID_BYTES) throw new Error('Invalid desktop channel message.');
  return {
    streamId: bytesToHex(message.subarray(0, STREAM_ID_BYTES)),
    bytes: message.subarray(STREAM_ID_BYTES),
  };
}
