import {
  type BrowserViewFrame,
  TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY,
  TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY,
  TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY,
} from '#/contracts/team-protocol/features/browser/browser-view';
import {
  type BrowserViewHostMessage,
  type BrowserViewInput,
  decodeBrowserViewInputValue,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import {
  createLiveViewInputQueue,
  type LiveViewInput,
  type LiveViewInputQueue,
} from './live-view-input-queue';
import { createRemoteBrowserView, type RemoteBrowserViewHandle } from './remote-browser-view';

export type BrowserViewOptions = {
  tabId: string;
  /** Frames are named by their number, and each one that was drawn is acknowledged. */
  namesFrames: boolean;
  /** The host tells which cursor the page shows. */
  cursor: boolean;
  /** The size that the page is asked to have. */
  width: number;
  height: number;
};

export type LiveViewFrame = {
  sequence: number;
  width: number;
  height: number;
  jpeg: Uint8Array;
};

export type BrowserViewListener = {
  /** The next frame comes only after `frameDone`; of those in between, the newest. */
  onFrame(frame: LiveViewFrame): void;
  onMessage(message: BrowserViewHostMessage): void;
  /** Not called for a view that its screen closes. The reason is an English text. */
  onEnded(reason: string | null): void;
};

export type BrowserViewHandle = {
  input(inputs: readonly LiveViewInput[]): void;
  /** The screen has finished with a frame, whether or not it could draw it. */
  frameDone(sequence: number, drawn: boolean): void;
  close(): void;
};

/** The browser view of one host: one at a time. */
export type BrowserViewHost = {
  /** A failure to open reaches the listener as the end of the view. */
  open(options: BrowserViewOptions, listener: BrowserViewListener): BrowserViewHandle;
  /** Takes every message of the desktop channel. */
  receive(data: string | ArrayBuffer): void;
  /** The connection to the host is gone. */
  disconnect(reason: string | null): void;
  isOpen(): boolean;
};

type Needs = {
  send(data: string): Promise<void>;
  request(method: string, path: string, body?: unknown): Promise<unknown>;
  capabilities(): readonly string[];
  randomBytes?(count: number): Uint8Array;
  /** Calls back before the next frame is drawn; gives the function that cancels it. */
  nextFrame?(callback: () => void): () => void;
};

type OpenView = {
  readonly options: BrowserViewOptions;
  readonly listener: BrowserViewListener;
  readonly queue: LiveViewInputQueue;
  /** Null until the host has opened the session. */
  remote: RemoteBrowserViewHandle | null;
  /** A frame is with the screen. */
  drawing: boolean;
  waiting: BrowserViewFrame | null;
};

const FRAME_MS = 16;

function nextDisplayFrame(callback: () => void): () => void {
  if (typeof requestAnimationFrame === 'function') {
    const frame = requestAnimationFrame(callback);
    return () => cancelAnimationFrame(frame);
  }
  const timer = setTimeout(callback, FRAME_MS);
  return () => clearTimeout(timer);
}

function acceptedInput(value: unknown): BrowserViewInput | null {
  try {
    return decodeBrowserViewInputValue(value);
  } catch {
    // One bad input, such as a touch beyond the edge, must not stop the others.
    return null;
  }
}

/** A view that cannot be reached any more has ended, or is about to: the listener hears of that. */
function ignoreFailure(step: Promise<void> | undefined): void {
  step?.catch(() => {});
}

export function createBrowserViewHost({
  send,
  request,
  capabilities,
  randomBytes,
  nextFrame = nextDisplayFrame,
}: Needs): BrowserViewHost {
  let open: OpenView | null = null;
  const has = (capability: string) => capabilities().includes(capability);

  const remoteView = createRemoteBrowserView(
    send,
    request,
    () => open?.options.namesFrames ?? false,
    () => has(TEAM_BROWSER_VIEW_CLIPBOARD_CAPABILITY),
    () => ({
      cursor: open?.options.cursor ?? false,
      contextMenu: has(TEAM_BROWSER_VIEW_CONTEXT_MENU_CAPABILITY),
      viewport: open && has(TEAM_BROWSER_VIEW_VIEWPORT_CAPABILITY) ? open.options : null,
    }),
    randomBytes,
  );

  function ended(view: OpenView, reason: string | null): void {
    if (open !== view) return;
    open = null;
    view.queue.clear();
    view.listener.onEnded(reason);
  }

  function draw(view: OpenView, { image, ...frame }: BrowserViewFrame): void {
    view.drawing = true;
    view.listener.onFrame({ ...frame, jpeg: image });
  }

  function frameArrived(view: OpenView, frame: BrowserViewFrame): void {
    if (open !== view) return;
    if (view.drawing) view.waiting = frame;
    else draw(view, frame);
  }

  function messageArrived(view: OpenView, message: BrowserViewHostMessage): void {
    if (open === view) view.listener.onMessage(message);
  }

  async function openRemote(view: OpenView): Promise<void> {
    try {
      const remote = await remoteView.open(
        view.options.tabId,
        (frame) => frameArrived(view, frame),
        (reason) => ended(view, reason),
        (message) => messageArrived(view, message),
        (message) => messageArrived(view, message),
      );
      if (open === view) view.remote = remote;
      else ignoreFailure(remote.close());
    } catch (error) {
      ended(view, (error instanceof Error && error.message) || null);
    }
  }

  function frameDone(view: OpenView, sequence: number, drawn: boolean): void {
    // What the person did while looking at the frame goes out before the next one is asked for.
    view.queue.flush();
    if (drawn && view.options.namesFrames) {
      ignoreFailure(view.remote?.input({ type: 'ack', sequence }));
    }
    const next = view.waiting;
    view.drawing = false;
    view.waiting = null;
    if (next !== null) draw(view, next);
  }

  /** Without a reason to tell: the screen has closed the view, or opened another. */
  function leave(view: OpenView): void {
    view.queue.clear();
    if (view.remote !== null) ignoreFailure(view.remote.close());
    // Still on its way: the session is given back as soon as the host has opened it.
    else remoteView.disconnect(null);
  }

  return {
    open(options, listener) {
      const view: OpenView = {
        options,
        listener,
        queue: createLiveViewInputQueue((inputs) => {
          for (const input of inputs) ignoreFailure(view.remote?.input(input));
        }, nextFrame),
        remote: null,
        drawing: false,
        waiting: null,
      };
      const previous = open;
      open = view;
      if (previous !== null) {
        leave(previous);
        previous.listener.onEnded(null);
      }
      openRemote(view);
      const whileOpen =
        <Values extends unknown[]>(action: (...values: Values) => void) =>
        (...values: Values) => {
          if (open === view) action(...values);
        };
      return {
        input: whileOpen((inputs) => {
          for (const input of inputs.map(acceptedInput)) if (input !== null) view.queue.push(input);
        }),
        frameDone: whileOpen((sequence, drawn) => frameDone(view, sequence, drawn)),
        close: whileOpen(() => {
          open = null;
          leave(view);
        }),
      };
    },
    receive: remoteView.receive,
    disconnect(reason) {
      const view = open;
      remoteView.disconnect(reason);
      // A view on its way is not with the remote side yet.
      if (view !== null) ended(view, reason);
    },
    isOpen: () => open !== null,
  };
}
