/*
 * Shows a browser tab of the host over a channel shared with other streams, with one view current
 * at a time. Opening first asks for a session by request, then sends an open signal with a fresh
 * stream id; the host's confirmation makes the view ready, and only then do frames, messages and
 * inputs pass. Whatever ends a view goes through one function that clears the current view and
 * tells its owner. Giving up the host's side, by a close signal and the removal of the session, is
 * a separate step that may run in the background.
 */
import { errorText } from '#/base/error-text';
import {
  decodeRemoteDesktopSignalBinary,
  decodeRemoteDesktopSignalControl,
  encodeRemoteDesktopSignalControl,
  type RemoteDesktopSignalControl,
} from '#/contracts/desktop/desktop-channel';
import {
  BROWSER_VIEW_CONTEXT_MENU_QUERY,
  BROWSER_VIEW_CURSOR_QUERY,
  BROWSER_VIEW_FRAME_ACK_QUERY,
  BROWSER_VIEW_VIEWPORT_QUERY,
  type BrowserViewFrame,
  type BrowserViewSession,
  type BrowserViewViewport,
  browserViewViewportQuery,
  decodeBrowserViewFrame,
  decodeBrowserViewSessionResponse,
} from '#/contracts/team-protocol/features/browser/browser-view';
import {
  type BrowserViewCopied,
  type BrowserViewHostMessage,
  type BrowserViewInput,
  browserViewInputForHost,
  decodeBrowserViewHostMessage,
  encodeBrowserViewInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { createTeamRequestId } from '../peer/request-id';

export class BrowserViewError extends Error {
  override readonly name = 'BrowserViewError';
}

export type RemoteBrowserViewHandle = {
  /** Fails as long as the host has not confirmed the stream. */
  input(input: BrowserViewInput): Promise<void>;
  close(): Promise<void>;
};

/** One view at a time: opening another ends the one before it. */
export type RemoteBrowserView = {
  /**
   * Resolves once the open signal is sent, which is before the host has confirmed the stream. When
   * that sending fails, the caller gets both: onEnded is called and the promise rejects. When no
   * session comes about, the promise only rejects.
   */
  open(
    tabId: string,
    onFrame: (frame: BrowserViewFrame) => void,
    onEnded: (reason: string | null) => void,
    onCopied: (message: BrowserViewCopied) => void,
    onMessage?: (message: BrowserViewHostMessage) => void,
  ): Promise<RemoteBrowserViewHandle>;
  /** Takes every message of the desktop channel. */
  receive(data: string | ArrayBuffer): void;
  /** The connection is gone, and the view with it: there is nobody left to tell. */
  disconnect(reason: string | null): void;
};

export type BrowserViewFeatures = {
  cursor: boolean;
  contextMenu: boolean;
  /** Null when the host chooses the size of the page. */
  viewport: BrowserViewViewport | null;
};

type View = {
  readonly sessionId: string;
  readonly streamId: string;
  /**
   * Read once when the view opens, so that the query of the stream and the later inputs agree even
   * if the answer changes meanwhile.
   */
  readonly acknowledgesFrames: boolean;
  /** The host has confirmed the stream. */
  ready: boolean;
  /** The host needs not be told any more that the view is over. */
  released: boolean;
  readonly onFrame: (frame: BrowserViewFrame) => void;
  readonly onEnded: (reason: string | null) => void;
  readonly onCopied: (message: BrowserViewCopied) => void;
  readonly onMessage?: (message: BrowserViewHostMessage) => void;
};

const { viewSessions, viewSession } = TEAM_API_ROUTES.browser;
const NORMAL_CLOSE_CODE = 1000;

const failure = (key: SourceKey) => new BrowserViewError(sourceText(key));
const failedText = () => sourceText('error.backend.browserViewFailed');

/** For steps that tidy up at the host, which ends forgotten views by itself. */
function inBackground(step: Promise<unknown>): void {
  // The rejection is swallowed here; otherwise a failed clean-up would surface as an unhandled
  // rejection.
  step.catch(() => {});
}

export function createRemoteBrowserView(
  send: (data: string) => Promise<void>,
  request: (method: string, path: string, body?: unknown) => Promise<unknown>,
  acknowledgesFrames: () => boolean,
  hasClipboard: () => boolean,
  features: () => BrowserViewFeatures = () => ({
    cursor: false,
    contextMenu: false,
    viewport: null,
  }),
  randomBytes: (count: number) => Uint8Array = (count) =>
    crypto.getRandomValues(new Uint8Array(count)),
): RemoteBrowserView {
  let current: View | null = null;
  /** Rises with every open and every end, so that an answer can tell whether it comes too late. */
  let generation = 0;

  // Being async, it turns an encoder that throws into a rejected promise, so callers have one kind
  // of failure to handle.
  const sendControl = async (control: RemoteDesktopSignalControl) =>
    send(encodeRemoteDesktopSignalControl(control));

  const removeSession = async (sessionId: string) => request('DELETE', viewSession(sessionId));

  // The view is cleared before its owner is told, so a callback that closes it or opens another
  // finds no current view. The generation rises even when there is none: a disconnect while a
  // session is still being requested makes that open fail. Nothing is sent to the host from here.
  function end(reason: string | null): void {
    generation += 1;
    const view = current;
    current = null;
    view?.onEnded(reason);
  }

  // The flag is set before the first wait, so a second call returns at once and the host is told
  // only once. The session is removed even if the close signal can't be sent; the error of the
  // signal still reaches the caller after that.
  async function release(view: View): Promise<void> {
    if (view.released) return;
    view.released = true;
    try {
      await sendControl({ type: 'close', streamId: view.streamId });
    } finally {
      await removeSession(view.sessionId);
    }
  }

  // The owner hears of the end, with null as the reason, before anything goes to the host. A view
  // that has already ended is only released, if that is still to be done.
  async function close(view: View): Promise<void> {
    if (current === view) end(null);
    await release(view);
  }

  function fail(view: View): void {
    if (current === view) end(failedText());
    inBackground(release(view));
  }

  async function openSession(tabId: string): Promise<BrowserViewSession> {
    try {
      return decodeBrowserViewSessionResponse(await request('POST', viewSessions, { tabId }));
    } catch (error) {
      throw new BrowserViewError(errorText(error));
    }
  }

  // Keeps the query that the host put into the path and adds to it. Cursor and context menu are
  // asked for only when the caller listens to messages, since they would have nowhere to go
  // otherwise.
  function streamPath(session: BrowserViewSession, view: View): string {
    // Only the path and the query are read: the stream runs over the channel, whatever the origin.
    const { pathname, searchParams: query } = new URL(session.streamPath, 'http://host.invalid');
    const { cursor, contextMenu, viewport } = features();
    const hearsMessages = view.onMessage !== undefined;
    if (view.acknowledgesFrames) query.set(BROWSER_VIEW_FRAME_ACK_QUERY, '1');
    if (cursor && hearsMessages) query.set(BROWSER_VIEW_CURSOR_QUERY, '1');
    if (contextMenu && hearsMessages) query.set(BROWSER_VIEW_CONTEXT_MENU_QUERY, '1');
    if (viewport) query.set(BROWSER_VIEW_VIEWPORT_QUERY, browserViewViewportQuery(viewport));
    const text = query.toString();
    return text === '' ? pathname : `${pathname}?${text}`;
  }

  async function input(view: View, value: BrowserViewInput): Promise<void> {
    // Compared by identity: a handle kept from an earlier view can't send into the one that
    // replaced it.
    if (current !== view || !view.ready) throw failure('error.remote.browserViewNotConnected');
    const sent = browserViewInputForHost(value, view.acknowledgesFrames, hasClipboard());
    // Null means that there is nothing to send to this host, and the call still succeeds.
    if (sent === null) return;
    const { streamId } = view;
    try {
      await sendControl({ type: 'text', streamId, data: encodeBrowserViewInput(sent) });
    } catch {
      // A view that ended meanwhile needs no second end: its connection may be gone.
      if (current === view) fail(view);
      throw failure('error.backend.browserViewFailed');
    }
  }

  // Marked as released first, because the host has closed the stream itself and needs no close
  // signal. Its session is still removed.
  function closedByHost(view: View, reason: string | null): void {
    view.released = true;
    end(reason);
    inBackground(removeSession(view.sessionId));
  }

  // The two answers to copying have a callback of their own. Other messages go to the optional
  // listener, and text that decodes to null is dropped.
  function receiveMessage(view: View, text: string): void {
    const message = decodeBrowserViewHostMessage(text);
    if (message?.type === 'copied' || message?.type === 'copyTooLarge') view.onCopied(message);
    else if (message !== null) view.onMessage?.(message);
  }

  function receiveControl(view: View, text: string): void {
    const control = decodeRemoteDesktopSignalControl(text);
    // The channel carries other streams too, and late signals of a view that was replaced; neither
    // may touch this one.
    if (control.streamId !== view.streamId) return;
    switch (control.type) {
      case 'opened':
        view.ready = true;
        return;
      case 'text':
        if (view.ready) receiveMessage(view, control.data);
        return;
      case 'close': {
        const { reason, code = NORMAL_CLOSE_CODE } = control;
        // An empty reason counts as none. Without one, code 1000 or no code at all gives null, an
        // ordinary end, while 1001 gives the general failure text.
        closedByHost(view, reason || (code === NORMAL_CLOSE_CODE ? null : failedText()));
        return;
      }
      case 'error':
        closedByHost(view, control.message || failedText());
    }
  }

  function receiveData(view: View, message: ArrayBuffer): void {
    const { streamId, bytes } = decodeRemoteDesktopSignalBinary(new Uint8Array(message));
    // A frame is decoded only after both checks, so bytes meant for another stream can't make this
    // view fail.
    if (view.ready && streamId === view.streamId) view.onFrame(decodeBrowserViewFrame(bytes));
  }

  return {
    async open(tabId, onFrame, onEnded, onCopied, onMessage) {
      // Runs up to its first wait before the new session is requested: the old owner is told and
      // the old stream's close signal is handed over first.
      if (current !== null) inBackground(close(current));
      generation += 1;
      // Two quick opens show its use: the first notes 1, the second raises the count to 2. When
      // the first session arrives, 2 is not 1, so that session is removed again and the first call
      // rejects.
      const opening = generation;
      const session = await openSession(tabId);
      if (generation !== opening || session.tabId !== tabId) {
        inBackground(removeSession(session.id));
        throw failure('error.remote.browserViewChanged');
      }
      const view: View = {
        sessionId: session.id,
        streamId: createTeamRequestId(randomBytes),
        acknowledgesFrames: acknowledgesFrames(),
        ready: false,
        released: false,
        onFrame,
        onEnded,
        onCopied,
        onMessage,
      };
      // Set before the open signal goes out, as the host's confirmation may arrive before the
      // sending has resolved and would be dropped without a current view.
      current = view;
      try {
        const path = streamPath(session, view);
        await sendControl({ type: 'open', streamId: view.streamId, path });
      } catch {
        fail(view);
        throw failure('error.backend.browserViewFailed');
      }
      return { input: (value) => input(view, value), close: () => close(view) };
    },

    receive(data) {
      const view = current;
      if (view === null) return;
      // A signal that can't be decoded ends the view, and so does an error thrown by one of the
      // owner's callbacks.
      try {
        if (typeof data === 'string') receiveControl(view, data);
        else receiveData(view, data);
      } catch {
        fail(view);
      }
    },

    disconnect: end,
  };
}
