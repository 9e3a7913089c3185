import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import {
  browserViewClientAcksFrames,
  browserViewClientViewport,
  browserViewClientWantsContextMenu,
  browserViewClientWantsCursor,
  browserViewClientWantsFiles,
  encodeBrowserViewFrame,
} from '#/contracts/team-protocol/features/browser/browser-view';
import {
  type BrowserViewCursor,
  type BrowserViewFilesInput,
  type BrowserViewHostMessage,
  decodeBrowserViewInput,
} from '#/contracts/team-protocol/features/browser/browser-view-messages';
import { drawPage } from './draw-page';
import type { BrowserTab } from './tab';

/** Without input, a frame still shows that time goes on. */
const IDLE_MS = 1000;
const MIN_FRAME_MS = 40;

export type StreamOutput = {
  sendFrame(frame: Uint8Array): Promise<boolean>;
  sendMessage(message: BrowserViewHostMessage): void;
  /** Null for a file that the host does not have. */
  fileName(attachmentId: string): string | null;
};

/** Shows one tab to one phone, as pictures, and takes what the person does in them. */
export class ViewStream {
  #isOpen = true;
  #sequence = 0;
  #cursor: BrowserViewCursor = 'default';
  /** What the page waits for. */
  #chooserId: string | null = null;
  #wake: () => void = () => {};
  #acknowledged: () => void = () => {};

  constructor(
    private readonly tab: BrowserTab,
    private readonly address: URL,
    private readonly output: StreamOutput,
  ) {
    tab.resize(browserViewClientViewport(address));
    void this.#run();
  }

  receive(text: string): void {
    const input = decodeBrowserViewInput(text);
    const { page } = this.tab;
    switch (input.type) {
      case 'ack':
        if (input.sequence === this.#sequence) this.#acknowledged();
        return;
      case 'key':
        page.press(input);
        break;
      case 'paste':
        page.insert(input.text);
        break;
      case 'copy':
        this.output.sendMessage({ type: 'copied', text: page.typed });
        break;
      case 'cut':
        page.typed = '';
        break;
      case 'files':
        this.#takeFiles(input);
        break;
      case 'pointer':
        page.point(input);
        this.#tellCursor();
        if (input.action === 'up' && input.button === 'right') this.#showMenu();
        else if (input.action === 'up' && page.isOverButton) this.#askForFiles();
    }
    this.#wake();
  }

  close(): void {
    this.#isOpen = false;
    this.#wake();
    this.#acknowledged();
  }

  async #run(): Promise<void> {
    const waitsForDrawing = browserViewClientAcksFrames(this.address);
    while (this.#isOpen) {
      const changed = new Promise<void>((resolve) => {
        this.#wake = resolve;
      });
      const drawn = new Promise<void>((resolve) => {
        this.#acknowledged = resolve;
      });
      this.#sequence += 1;
      const frame = encodeBrowserViewFrame({
        sequence: this.#sequence,
        ...this.tab.page.size,
        image: await drawPage(this.tab.page),
      });
      if (!this.#isOpen || !(await this.output.sendFrame(frame))) return;
      if (waitsForDrawing) await drawn;
      await Promise.all([wait(MIN_FRAME_MS), Promise.race([changed, wait(IDLE_MS)])]);
    }
  }

  #tellCursor(): void {
    const { cursor } = this.tab.page;
    if (!browserViewClientWantsCursor(this.address) || cursor === this.#cursor) return;
    this.#cursor = cursor;
    this.output.sendMessage({ type: 'cursor', cursor });
  }

  #askForFiles(): void {
    const isAsked = this.tab.page.content.takesFiles && browserViewClientWantsFiles(this.address);
    if (!isAsked) return;
    this.#chooserId = randomUUID();
    this.output.sendMessage({ type: 'file-chooser', id: this.#chooserId, multiple: true });
  }

  #takeFiles({ id, attachmentIds }: BrowserViewFilesInput): void {
    const names = attachmentIds.map((attachmentId) => this.output.fileName(attachmentId));
    const isWanted = id === this.#chooserId;
    const missing = names.includes(null);
    this.#chooserId = null;
    if (!isWanted || missing) {
      const reason = missing ? 'A file is no longer there.' : 'The page no longer asks for files.';
      this.output.sendMessage({ type: 'files-result', id, ok: false, reason });
      return;
    }
    this.tab.page.typed = names.join(', ');
    this.output.sendMessage({ type: 'files-result', id, ok: true });
  }

  #showMenu(): void {
    if (!browserViewClientWantsContextMenu(this.address)) return;
    const link = this.tab.url;
    this.output.sendMessage({ type: 'context-menu', items: ['copy-link', 'copy', 'paste'], link });
  }
}
