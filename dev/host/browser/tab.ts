import type { Page } from '@playwright/test';
import type { BrowserViewHostMessage } from '#/contracts/team-protocol/features/browser/browser-view-messages';
import type { BrowserTabContent } from '../sample/host-content';
import { pageTitle } from '../sample/pages';

type MouseNews = Extract<BrowserViewHostMessage, { type: 'cursor' | 'context-menu' }>;

type TabNeeds = {
  newPage(): Promise<Page>;
  /** The page has gone elsewhere by itself. */
  changed(): void;
  openedPage(page: Page): void;
};

/** A browser tab of an agent. It has a page in the browser only once somebody has looked at it. */
export class BrowserTab {
  readonly id: string;
  readonly ownerAgentId: string | null;
  readonly ownerThreadId: string | null;
  readonly #addresses: string[];
  #position = 0;
  #page: Promise<Page> | null = null;
  readonly #listeners = new Set<(news: MouseNews) => void>();

  constructor(
    { id, url, ownerAgentId, ownerThreadId = null }: BrowserTabContent,
    private readonly needs: TabNeeds,
  ) {
    this.id = id;
    this.ownerAgentId = ownerAgentId;
    this.ownerThreadId = ownerThreadId;
    this.#addresses = [url];
  }

  get url(): string {
    return this.#addresses[this.#position] ?? 'about:blank';
  }

  /** As phones see it. */
  get record() {
    const { id, url, ownerAgentId, ownerThreadId } = this;
    return { id, title: pageTitle(url), url, loading: false, ownerThreadId, ownerAgentId };
  }

  get ways() {
    return {
      canGoBack: this.#position > 0,
      canGoForward: this.#position < this.#addresses.length - 1,
    };
  }

  load(url: string): void {
    this.#goTo(url);
    this.#show();
  }

  /** Stays where there is nothing further. */
  go(direction: 'back' | 'forward'): void {
    const target = this.#position + (direction === 'back' ? -1 : 1);
    if (this.#addresses[target] === undefined) return;
    this.#position = target;
    this.#show();
  }

  reload(): void {
    this.#change((page) => page.reload());
  }

  close(): void {
    this.#change((page) => page.close());
  }

  /** Starts the browser if need be. */
  page(): Promise<Page> {
    this.#page ??= this.#open();
    this.#page.catch(() => {
      this.#page = null;
    });
    return this.#page;
  }

  /** Takes over a page that another one has opened. */
  async adopt(page: Page): Promise<void> {
    this.#page = Promise.resolve(page);
    await this.#follow(page);
  }

  /** Gives a function that ends it. */
  onMouseNews(listener: (news: MouseNews) => void): () => void {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  }

  async #open(): Promise<Page> {
    const page = await this.needs.newPage();
    await this.#follow(page);
    await page.goto(this.url);
    return page;
  }

  async #follow(page: Page): Promise<void> {
    page.on('framenavigated', (frame) => {
      if (frame !== page.mainFrame() || frame.url() === this.url) return;
      this.#goTo(frame.url());
      this.needs.changed();
    });
    page.on('popup', (popup) => this.needs.openedPage(popup));
    await page.exposeFunction('tellHost', (news: MouseNews) => {
      for (const tell of this.#listeners) tell(news);
    });
  }

  #goTo(url: string): void {
    this.#addresses.splice(this.#position + 1);
    this.#addresses.push(url);
    this.#position += 1;
  }

  #show(): void {
    const { url } = this;
    this.#change((page) => page.goto(url));
  }

  #change(step: (page: Page) => Promise<unknown>): void {
    // Whatever comes next, such as another address, ends what is still under way.
    this.#page?.then(step).catch(() => {});
  }
}
