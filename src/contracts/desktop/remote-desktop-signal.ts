import { recordGuard } from '../values/record-guard';
import {
  type DynamicRecord,
  isDynamicRecord,
  isIdentifier,
  isNumber,
  isString,
} from '../values/value-guards';

// The desktop channel between phone and host carries streams: texts that open, use and close them, and
// bytes that begin with the id of their stream.

type OfStream = { streamId: string };

export type RemoteDesktopSignalControl = OfStream &
  (
    | { type: 'open'; path: string }
    /** The host's answer to "open". */
    | { type: 'opened' }
    /** One message of the stream, in either direction. */
    | { type: 'text'; data: string }
    | { type: 'close'; reason?: string; code?: number }
    | { type: 'error'; message?: string }
  );

export type RemoteDesktopSignalData = OfStream & { bytes: Uint8Array };

const isOfStream = recordGuard<OfStream>({ streamId: isIdentifier });

function readControl(control: DynamicRecord & OfStream): RemoteDesktopSignalControl | null {
  const { type, streamId, path, data, reason, code, message } = control;
  switch (type) {
    case 'open':
      return isString(path) ? { type, streamId, path } : null;
    case 'opened':
      return { type, streamId };
    case 'text':
      return isString(data) ? { type, streamId, data } : null;
    case 'close':
      return {
        type,
        streamId,
        ...(isString(reason) && { reason }),
        ...(isNumber(code) && { code }),
      };
    case 'error':
      return { type, streamId, ...(isString(message) && { message }) };
    default:
      return null;
  }
}

export function encodeRemoteDesktopSignalControl(control: RemoteDesktopSignalControl): string {
  return JSON.stringify(control);
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // The parser's error would quote what a person typed into a page.
    return null;
  }
}

export function decodeRemoteDesktopSignalControl(text: string): RemoteDesktopSignalControl {
  const control = parse(text);
  const known = isDynamicRecord(control) && isOfStream(control) ? readControl(control) : null;
  if (known === null) throw new Error('Invalid remote desktop signal.');
  return known;
}

// Layout of the bytes: the length of the id (1 byte), the id in ASCII, the stream's own bytes.

export function encodeRemoteDesktopSignalBinary({
  streamId,
  bytes,
}: RemoteDesktopSignalData): Uint8Array<ArrayBuffer> {
  const id = new TextEncoder().encode(streamId);
  const data = new Uint8Array(1 + id.length + bytes.length);
  data[0] = id.length;
  data.set(id, 1);
  data.set(bytes, 1 + id.length);
  return data;
}

/** The bytes are a view into those that are given. */
export function decodeRemoteDesktopSignalBinary(
  data: ArrayBuffer | Uint8Array,
): RemoteDesktopSignalData {
  const bytes = data instanceof Uint8Array ? data : new Uint8Array(data);
  const start = 1 + (bytes[0] ?? 0);
  const streamId = new TextDecoder().decode(bytes.subarray(1, start));
  if (!isIdentifier(streamId) || bytes.length < start) {
    throw new Error('Invalid remote desktop signal.');
  }
  return { streamId, bytes: bytes.subarray(start) };
}
