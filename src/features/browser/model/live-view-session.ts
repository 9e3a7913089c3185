import { createStore } from 'zustand/vanilla';
import type {
  BrowserViewContextMenu,
  BrowserViewCursor,
  BrowserViewHostMessage,
  BrowserViewPointerInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { FramePicture } from '#/platform/frame-picture';
import type {
  BrowserViewHandle,
  BrowserViewListener,
  LiveViewFrame,
} from '#/team-client/browser-view/browser-view-host';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import type { Size } from './live-view-geometry';
import { createSelectionRequests } from './selection-requests';
import { createShownPictures } from './shown-pictures';

export type LiveViewStatus =
  | { kind: 'connecting' | 'live' | 'offline' }
  /** The reason is an English text. */
  | { kind: 'ended'; reason: string | null };

/** What the screen draws itself by. It stays the same while one picture follows the other. */
export type LiveViewState = {
  status: LiveViewStatus;
  /** The size of the pictures; null before the first. */
  frame: Size | null;
  cursor: BrowserViewCursor;
};

export type LiveViewSession = ReturnType<typeof createLiveViewSession>;

/** Watches one tab after the other, with one view open at a time. */
export function createLiveViewSession(
  decode: (jpeg: Uint8Array) => Promise<FramePicture>,
  showMenu: (menu: BrowserViewContextMenu) => void,
) {
  const { image, show, releaseAll } = createShownPictures();
  const state = createStore<LiveViewState>()(() => ({
    status: { kind: 'connecting' },
    frame: null,
    cursor: 'default',
  }));
  const selections = createSelectionRequests();
  let shownTabId: string | null = null;
  let view: BrowserViewHandle | null = null;
  let drawnSequence: number | null = null;
  /** The button that is down in the page. */
  let held: BrowserViewPointerInput | null = null;

  function drawn({ sequence, width, height }: LiveViewFrame): void {
    drawnSequence = sequence;
    const { status, frame } = state.getState();
    const isSameSize = frame?.width === width && frame.height === height;
    if (isSameSize && status.kind === 'live') return;
    state.setState({ status: { kind: 'live' }, frame: isSameSize ? frame : { width, height } });
  }

  /** The next frame comes once this one is done, so that each has to be, also one that is no picture. */
  async function draw(from: BrowserViewHandle, frame: LiveViewFrame): Promise<void> {
    let picture: FramePicture | null = null;
    try {
      picture = await decode(frame.jpeg);
    } catch {
      // The picture before it stays.
    }
    if (view !== from) {
      picture?.release();
    } else if (picture) {
      show(picture);
      drawn(frame);
    }
    from.frameDone(frame.sequence, picture !== null);
  }

  function hear(message: BrowserViewHostMessage): void {
    if (message.type === 'cursor') state.setState({ cursor: message.cursor });
    else if (message.type === 'copied') selections.answer(message.text);
    else if (message.type === 'copyTooLarge') selections.answer(null);
    else if (message.type === 'context-menu') showMenu(message);
  }

  function send(input: LiveViewInput): void {
    if (!view) return;
    if (input.type === 'pointer' && input.action === 'down') held = input;
    if (input.type === 'pointer' && input.action === 'up') held = null;
    view.input([input]);
  }

  function close(handle: BrowserViewHandle): void {
    // In a page that nobody watches any more, no button stays down.
    if (view === handle && held) send({ ...held, action: 'up' });
    handle.close();
    if (view === handle) view = null;
    drawnSequence = null;
    selections.clear();
  }

  return {
    image,
    state,
    drawnSequence: () => drawnSequence,
    send,
    /** The old tab's picture goes at once. */
    chooseTab(tabId: string | null): void {
      if (tabId === shownTabId) return;
      shownTabId = tabId;
      show(null);
      state.setState({ frame: null, cursor: 'default' });
    },
    /** Gives a function that closes the view; its last picture stays. */
    open(openView: (listener: BrowserViewListener) => BrowserViewHandle | null): () => void {
      state.setState({ status: { kind: 'connecting' }, cursor: 'default' });
      drawnSequence = null;
      held = null;
      const handle = openView({
        onFrame: (frame) => handle && draw(handle, frame),
        onMessage: hear,
        onEnded(reason) {
          if (view !== handle) return;
          view = null;
          state.setState({ status: { kind: 'ended', reason } });
        },
      });
      view = handle;
      if (handle) return () => close(handle);
      state.setState({ status: { kind: 'offline' } });
      return () => {};
    },
    /** Resolves to null when the text is too long for a clipboard. */
    async requestSelection(): Promise<string | null> {
      if (!view) throw new Error('The live view is not connected.');
      const answer = selections.add();
      send({ type: 'copy' });
      return answer;
    },
    /** Gives back the memory of all pictures. */
    release: releaseAll,
  };
}
