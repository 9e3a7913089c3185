import { copyDecoder } from '../../../values/decoder-helpers';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { integerFrom, recordGuard } from '../../../values/record-guard';
import { requestPath } from '../../../values/request-path';
import { isBoundedString, isDynamicRecord, isIdentifier } from '../../../values/value-guards';

// A person watches and drives an agent's browser: a session is opened for a tab, then its stream
// carries pictures to the client and messages both ways.

export const TEAM_BROWSER_VIEW_CAPABILITY = 'browser-view';
export const TEAM_BROWSER_VIEW_FRAME_POINT_CAPABILITY = 'browser-view-frame-point';
export const TEAM_BROWSER_VIEW_CURSOR_CAPABILITY = 'browser-view-cursor';
export const TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY = 'browser-view-clipboard';
export const TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY = 'browser-view-viewport';
export const TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY = 'browser-view-context-menu';
export const TEAM_BROWSER_VIEW_FILES_CAPABILITY = 'browser-view-files';

// Sessions

const SESSIONS_PATH = '/v1/browser/view/sessions';
const SESSION_PATH = /^\/v1\/browser\/view\/sessions\/[^/]+$/;
const STREAM_PATH = /^\/v1\/browser\/view\/sessions\/([A-Za-z0-9_-]{1,64})\/stream$/;

/** Opens a session. */
export function isBrowserViewSessionsRoute(method: string, path: string): boolean {
  return method === 'POST' && requestPath(path) === SESSIONS_PATH;
}

/** Ends a session. */
export function isBrowserViewSessionRoute(method: string, path: string): boolean {
  return method === 'DELETE' && SESSION_PATH.test(requestPath(path));
}

export function browserViewStreamPath(id: string): string {
  if (!isIdentifier(id)) throw new Error('Invalid browser view session ID.');
  return `${SESSIONS_PATH}/${id}/stream`;
}

/** The session of a stream's address, which may have a query; null for any other address. */
export function browserViewStreamSessionId(path: string): string | null {
  try {
    return STREAM_PATH.exec(requestPath(path))?.[1] ?? null;
  } catch {
    // It can't be resolved, so it leads to no stream.
    return null;
  }
}

export type BrowserViewSessionRequest = { tabId: string };

export const decodeBrowserViewSessionRequest = copyDecoder(
  recordGuard<BrowserViewSessionRequest>({ tabId: isIdentifier }),
  'Invalid browser view request.',
);

export type BrowserViewSession = { id: string; tabId: string; streamPath: string };

export function decodeBrowserViewSessionResponse(value: unknown): BrowserViewSession {
  if (isDynamicRecord(value)) {
    const { id, tabId, streamPath } = value;
    if (
      isIdentifier(id) &&
      isIdentifier(tabId) &&
      isBoundedString(streamPath, INPUT_LIMITS.browserUrl) &&
      browserViewStreamSessionId(streamPath) === id
    ) {
      return { id, tabId, streamPath };
    }
  }
  throw new Error('Invalid browser view response.');
}

// What a client asks for in the query of the stream's address

export const BROWSER_VIEW_FRAME_ACK_QUERY = 'frameAck';
export const BROWSER_VIEW_CURSOR_QUERY = 'cursor';
export const BROWSER_VIEW_VIEWPORT_QUERY = 'viewport';
export const BROWSER_VIEW_CONTEXT_MENU_QUERY = 'menu';
export const BROWSER_VIEW_FILES_QUERY = 'files';

const flag = (name: string) => (stream: URL) => stream.searchParams.get(name) === '1';

export const browserViewClientAcksFrames = flag(BROWSER_VIEW_FRAME_ACK_QUERY);
export const browserViewClientWantsCursor = flag(BROWSER_VIEW_CURSOR_QUERY);
export const browserViewClientWantsContextMenu = flag(BROWSER_VIEW_CONTEXT_MENU_QUERY);
export const browserViewClientWantsFiles = flag(BROWSER_VIEW_FILES_QUERY);

export type BrowserViewViewport = { width: number; height: number };

export const BROWSER_VIEW_VIEWPORT_LIMITS = {
  minWidth: 320,
  minHeight: 240,
  maxWidth: 2560,
  maxHeight: 2560,
} as const;

const VIEWPORT = /^(\d{3,4})x(\d{3,4})$/;

export function browserViewViewportQuery({ width, height }: BrowserViewViewport): string {
  return `${Math.round(width)}x${Math.round(height)}`;
}

/** Null when the client names no viewport, or none that a host accepts. */
export function browserViewClientViewport(stream: URL): BrowserViewViewport | null {
  const match = VIEWPORT.exec(stream.searchParams.get(BROWSER_VIEW_VIEWPORT_QUERY) ?? '');
  if (match === null) return null;
  const width = Number(match[1]);
  const height = Number(match[2]);
  const { minWidth, minHeight, maxWidth, maxHeight } = BROWSER_VIEW_VIEWPORT_LIMITS;
  return width >= minWidth && width <= maxWidth && height >= minHeight && height <= maxHeight
    ? { width, height }
    : null;
}

// Frames: the magic, then sequence (4 bytes), width and height (2 bytes each), then the image.
// Numbers are big-endian.

export const BROWSER_VIEW_MAX_FRAME_BYTES = 2 * 1024 * 1024;

/** "TDV1" */
const FRAME_MAGIC = 0x54_44_56_31;
const FRAME_HEADER_BYTES = 12;
const isFrameSide = integerFrom(1, 0xffff);

export type BrowserViewFrame = {
  /** Counts the stream's frames from 1. */
  sequence: number;
  /** The size of the image in pixels. */
  width: number;
  height: number;
  /** A JPEG file. */
  image: Uint8Array;
};

export function encodeBrowserViewFrame(frame: BrowserViewFrame): Uint8Array<ArrayBuffer> {
  const { sequence, width, height, image } = frame;
  if (image.length > BROWSER_VIEW_MAX_FRAME_BYTES) {
    throw new Error('The browser view frame is too large.');
  }
  if (!isFrameSide(width) || !isFrameSide(height)) throw new Error('Invalid browser view frame.');
  const bytes = new Uint8Array(FRAME_HEADER_BYTES + image.length);
  const header = new DataView(bytes.buffer);
  header.setUint32(0, FRAME_MAGIC);
  header.setUint32(4, sequence);
  header.setUint16(8, width);
  header.setUint16(10, height);
  bytes.set(image, FRAME_HEADER_BYTES);
  return bytes;
}

export function decodeBrowserViewFrame(bytes: Uint8Array): BrowserViewFrame {
  const imageBytes = bytes.length - FRAME_HEADER_BYTES;
  if (imageBytes > 0 && imageBytes <= BROWSER_VIEW_MAX_FRAME_BYTES) {
    const header = new DataView(bytes.buffer, bytes.byteOffset, FRAME_HEADER_BYTES);
    const sequence = header.getUint32(4);
    const width = header.getUint16(8);
    const height = header.getUint16(10);
    if (header.getUint32(0) === FRAME_MAGIC && sequence > 0 && width > 0 && height > 0) {
      // Copied by the constructor: `slice` of a Node buffer would share the memory of the message.
      const image = new Uint8Array(bytes.subarray(FRAME_HEADER_BYTES));
      return { sequence, width, height, image };
    }
  }
  throw new Error('Invalid browser view frame.');
}
