import type { BrowserTabContent } from '../sample/host-content';
import { Page, type Size } from './page';

/** A browser tab of an agent, with the pages that it went through. */
export class BrowserTab {
  readonly id: string;
  readonly #ownerAgentId: string | null;
  readonly #ownerThreadId: string | null;
  readonly #pages: Page[];
  #position = 0;

  constructor({ id, url, ownerAgentId, ownerThreadId }: BrowserTabContent) {
    this.id = id;
    this.#ownerAgentId = ownerAgentId;
    this.#ownerThreadId = ownerThreadId ?? null;
    this.#pages = [new Page(url)];
  }

  get page(): Page {
    const page = this.#pages[this.#position];
    if (!page) throw new Error('A tab always shows a page.');
    return page;
  }

  get url(): string {
    return this.page.url;
  }

  /** As phones see it. */
  get record() {
    return {
      id: this.id,
      title: this.page.content.title,
      url: this.url,
      loading: false,
      ownerThreadId: this.#ownerThreadId,
      ownerAgentId: this.#ownerAgentId,
    };
  }

  get ways() {
    return {
      canGoBack: this.#position > 0,
      canGoForward: this.#position < this.#pages.length - 1,
    };
  }

  load(url: string): void {
    this.#pages.splice(this.#position + 1);
    this.#pages.push(new Page(url, this.page.size));
    this.#position += 1;
  }

  /** Stays where there is nothing further. */
  go(direction: 'back' | 'forward'): void {
    const target = this.#position + (direction === 'back' ? -1 : 1);
    if (this.#pages[target]) this.#position = target;
  }

  reload(): void {
    this.#pages[this.#position] = new Page(this.url, this.page.size);
  }

  resize(size: Size | null): void {
    if (size) this.page.size = size;
  }
}
