import { randomUUID } from 'node:crypto';
import type { CDPSession, FileChooser, Page } from '@playwright/test';
import {
  browserViewClientAcksFrames,
  browserViewClientViewport,
  browserViewClientWantsContextMenu,
  browserViewClientWantsCursor,
  browserViewClientWantsFiles,
  encodeBrowserViewFrame,
} from '#/contracts/team-protocol/features/browser/browser-view';
import {
  type BrowserViewFilesInput,
  type BrowserViewHostMessage,
  decodeBrowserViewInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { StoredFile } from '../connection/incoming-files';
import { type Deferred, deferred } from '../deferred';
import { PageHands } from './page-hands';
import type { BrowserTab } from './tab';

/** A phone says nothing of a frame that it could not draw. */
const DRAWING_MS = 1000;
/** So many frames may go after one that the phone has not drawn yet: the way there takes a while. */
const AHEAD = 3;
const QUALITY = 70;

export type StreamOutput = {
  sendFrame(frame: Uint8Array): Promise<boolean>;
  sendMessage(message: BrowserViewHostMessage): void;
  /** Null for one that the host does not have. */
  findFile(attachmentId: string): StoredFile | null;
  /** The view can't go on. */
  end(reason: string): void;
};

/** What goes wrong once, to see what phones make of it. */
export type ViewFault = 'broken frame' | 'lost copy';

/** Shows one tab to one phone, as pictures, and takes what the person does in them. */
export class ViewStream {
  readonly faults = new Set<ViewFault>();
  readonly #page: Promise<{ page: Page; session: CDPSession; hands: PageHands }>;
  readonly #endings: (() => void)[] = [];
  /** The frames that the phone has not drawn yet, by their numbers. */
  readonly #undrawn = new Map<number, Deferred<void>>();
  #sequence = 0;
  /** What the page waits for. */
  #chooser: { id: string; chooser: FileChooser } | null = null;
  /** Each input begins after the one before it. */
  #turn: Promise<unknown>;

  constructor(
    readonly tab: BrowserTab,
    private readonly address: URL,
    private readonly output: StreamOutput,
  ) {
    this.#page = this.#open();
    this.#turn = this.#page.catch((error: Error) => output.end(error.message));
  }

  receive(text: string): void {
    const input = decodeBrowserViewInput(text);
    if (input.type === 'ack') {
      this.#drawnUpTo(input.sequence);
      return;
    }
    this.#turn = this.#turn.then(async () => {
      const { hands } = await this.#page;
      if (input.type === 'files') {
        await this.#takeFiles(input, hands);
        return;
      }
      const copied = await hands.take(input);
      if (copied && !this.faults.delete('lost copy')) this.output.sendMessage(copied);
    });
    // The page may be closed at any time, and the view ends with it.
    this.#turn = this.#turn.catch(() => {});
  }

  close(): void {
    for (const end of this.#endings.splice(0)) end();
    this.#drawnUpTo(this.#sequence);
  }

  #drawnUpTo(last: number): void {
    for (const [sequence, drawn] of this.#undrawn) {
      if (sequence > last) return;
      this.#undrawn.delete(sequence);
      drawn.resolve();
    }
  }

  async #open() {
    const page = await this.tab.page();
    const viewport = browserViewClientViewport(this.address);
    if (viewport) await page.setViewportSize(viewport);
    const session = await page.context().newCDPSession(page);
    this.#endings.push(() => void session.detach().catch(() => {}));
    this.#listen(page);
    session.on('Page.screencastFrame', ({ data, metadata, sessionId }) => {
      const { deviceWidth: width, deviceHeight: height } = metadata;
      this.#show({ width, height, image: Buffer.from(data, 'base64') })
        .then(() => session.send('Page.screencastFrameAck', { sessionId }))
        // The view has been closed.
        .catch(() => {});
    });
    await session.send('Page.startScreencast', { format: 'jpeg', quality: QUALITY });
    return { page, session, hands: new PageHands(page, session) };
  }

  /** Ends when there may be another one. */
  async #show(picture: { width: number; height: number; image: Uint8Array }): Promise<void> {
    this.#sequence += 1;
    const sequence = this.#sequence;
    const image = this.faults.delete('broken frame') ? Buffer.from('no picture') : picture.image;
    if (browserViewClientAcksFrames(this.address)) {
      this.#undrawn.set(sequence, deferred());
      setTimeout(() => this.#drawnUpTo(sequence), DRAWING_MS);
    }
    await this.output.sendFrame(encodeBrowserViewFrame({ ...picture, image, sequence }));
    await this.#undrawn.get(sequence - AHEAD)?.promise;
  }

  #listen(page: Page): void {
    const wants = {
      cursor: browserViewClientWantsCursor(this.address),
      'context-menu': browserViewClientWantsContextMenu(this.address),
    };
    this.#endings.push(
      this.tab.onMouseNews((news) => {
        if (wants[news.type]) this.output.sendMessage(news);
      }),
    );
    if (!browserViewClientWantsFiles(this.address)) return;
    const ask = (chooser: FileChooser) => {
      const id = randomUUID();
      this.#chooser = { id, chooser };
      const multiple = chooser.isMultiple();
      this.output.sendMessage({ type: 'file-chooser', id, multiple });
    };
    page.on('filechooser', ask);
    this.#endings.push(() => page.off('filechooser', ask));
  }

  async #takeFiles({ id, attachmentIds }: BrowserViewFilesInput, hands: PageHands): Promise<void> {
    const refuse = (reason: string) =>
      this.output.sendMessage({ type: 'files-result', id, ok: false, reason });
    const asked = this.#chooser;
    this.#chooser = null;
    if (asked?.id !== id) return refuse('The page no longer asks for files.');
    const files = attachmentIds
      .map((attachmentId) => this.output.findFile(attachmentId))
      .filter((file) => file !== null);
    if (files.length < attachmentIds.length) return refuse('A file is no longer there.');
    await hands.choose(asked.chooser, files);
    this.output.sendMessage({ type: 'files-result', id, ok: true });
  }
}
