import { shallow } from 'zustand/shallow';
import type { ConversationDelta } from '#/contracts/conversation/agent-events';
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import type {
  ConversationStore,
  ConversationWindow,
  FetchConversationPage,
  FetchOlderMessages,
} from '../workspace-types';
import {
  cutToLastPage,
  type LastPage,
  lastPageOf,
  mergeLatestPage,
  mergeOlderPage,
  mergePageAround,
  pageFromHost,
  withDeltas,
} from './conversation-window';

/** The latest page of one agent being read, for all who ask for it meanwhile. */
type LatestLoad = {
  /** What is being read now. Another read may follow it, and at a busy agent always does. */
  page: Promise<ConversationPage>;
  /** Whoever waits for it may have gone elsewhere. */
  callers: (() => boolean)[];
  attach: boolean;
  news: News;
};

/** What has come since the server was asked. Its answer may not have it yet. */
type News = {
  page: ConversationPage | null;
  deltas: ConversationDelta[];
  /** The conversation has changed in another way too. */
  isOutdated: boolean;
  /** Somebody needs the change now: the server has to be asked again. */
  dirty: boolean;
};

const noNews = (): News => ({ page: null, deltas: [], isOutdated: false, dirty: false });

function requireAgent(page: ConversationPage, agentId: string): void {
  if (page.agentId !== agentId) {
    throw new Error('The server returned a page for another conversation.');
  }
}

/** Holds the latest part of each conversation of one server, or an older part that somebody looks at. */
export class MobileConversationStore implements ConversationStore {
  // All by agent.
  readonly #entries = new Map<string, ConversationWindow>();
  readonly #listeners = new Map<string, Set<() => void>>();
  /** The last page that the window took in, older messages aside. */
  readonly #lastPages = new Map<string, LastPage>();
  readonly #deltas = new Map<string, ConversationDelta[]>();
  readonly #loads = new Map<string, LatestLoad>();
  readonly #olderLoads = new Map<string, object>();
  readonly #upToDate = new Set<string>();
  /** Those whose revision is from an earlier connection. A server may count anew, so any page is newer. */
  readonly #bygone = new Set<string>();
  #cancelFrame: (() => void) | null = null;

  /**
   * `schedule` runs a function before the next picture is drawn, and gives what cancels it. `persist`
   * gets each new window that ends with the latest message.
   */
  constructor(
    private readonly schedule: (callback: () => void) => () => void,
    private readonly persist?: (window: ConversationWindow) => void,
  ) {}

  hydrate(page: ConversationPage): void {
    const { agentId } = page;
    if (this.#entries.has(agentId)) return;
    this.#applyLatest(pageFromHost(page));
    // The server's first page takes its place: what the phone has kept may have gaps.
    this.#lastPages.delete(agentId);
    this.#upToDate.delete(agentId);
    this.#bygone.add(agentId);
  }

  get(agentId: string): ConversationWindow | undefined {
    return this.#entries.get(agentId);
  }

  follows(agentId: string): boolean {
    return this.#entries.has(agentId) || this.#loads.has(agentId) || this.isObserved(agentId);
  }

  isObserved(agentId: string): boolean {
    return this.#listeners.has(agentId);
  }

  isUpToDate(agentId: string): boolean {
    return this.#upToDate.has(agentId) && this.get(agentId)?.detached === false;
  }

  holdsRevision(agentId: string, revision: number, threadId?: string | null): boolean {
    const window = this.get(agentId);
    return (
      window !== undefined &&
      !this.#bygone.has(agentId) &&
      window.revision >= revision &&
      (threadId === undefined || window.threadId === threadId)
    );
  }

  markStale(): void {
    this.#upToDate.clear();
    for (const agentId of this.#entries.keys()) this.#bygone.add(agentId);
    for (const { news } of this.#loads.values()) news.dirty = true;
  }

  invalidate(agentId: string): boolean {
    if (this.isObserved(agentId)) return true;
    this.#upToDate.delete(agentId);
    const load = this.#loads.get(agentId);
    if (load) load.news.isOutdated = true;
    return false;
  }

  subscribe(agentId: string, listener: () => void): () => void {
    const listeners = this.#listeners.get(agentId) ?? new Set();
    this.#listeners.set(agentId, listeners);
    // A function of its own, so that a listener subscribed twice is also ended twice.
    const entry = () => listener();
    listeners.add(entry);
    return () => {
      if (!listeners.delete(entry) || listeners.size > 0) return;
      this.#listeners.delete(agentId);
      const window = this.get(agentId);
      if (window?.detached) this.remove(agentId);
      else if (window) this.#publish(window);
    };
  }

  remove(agentId: string): void {
    for (const state of [
      this.#entries,
      this.#lastPages,
      this.#deltas,
      this.#loads,
      this.#olderLoads,
      this.#upToDate,
      this.#bygone,
    ]) {
      state.delete(agentId);
    }
    this.#tell(agentId);
  }

  cancelRequests(): void {
    this.#upToDate.clear();
    this.#loads.clear();
    this.#olderLoads.clear();
    for (const agentId of [...this.#entries.keys()]) {
      this.#change(agentId, { olderLoading: false });
    }
  }

  dispose(): void {
    this.#cancelFrame?.();
    this.#cancelFrame = null;
    this.#deltas.clear();
    this.cancelRequests();
  }

  applyPage(page: ConversationPage, olderCursor?: string | null, attach = false): void {
    const { agentId } = page;
    const told = pageFromHost(page);
    this.flush();
    if (olderCursor) {
      const held = this.get(agentId);
      if (held) this.#publish(mergeOlderPage(held, told, olderCursor));
      return;
    }
    const load = this.#loads.get(agentId);
    if (load) load.news.page = told;
    this.#applyLatest(told, [], attach);
  }

  applyAround(page: ConversationPage): void {
    const { agentId } = page;
    if (!this.isObserved(agentId)) return;
    this.flush();
    const window = mergePageAround(this.get(agentId), pageFromHost(page));
    if (window.detached) {
      this.#setLastPage(page);
      this.#upToDate.delete(agentId);
    }
    this.#publish(window);
  }

  loadLatest(
    agentId: string,
    fetchPage: FetchConversationPage,
    isCurrent: () => boolean,
    dirty = false,
    attach = false,
  ): Promise<ConversationPage> {
    const running = this.#loads.get(agentId);
    if (running) {
      const { callers, news } = running;
      callers.push(isCurrent);
      running.attach ||= attach;
      news.dirty ||= dirty || news.isOutdated;
      return news.dirty ? running.page.then(() => running.page) : running.page;
    }
    const load: LatestLoad = {
      // Not at once: whoever calls may still be at work on what it has been told.
      page: Promise.resolve().then(() => this.#readLatest(agentId, load, fetchPage)),
      callers: [isCurrent],
      attach,
      news: noNews(),
    };
    this.#loads.set(agentId, load);
    return load.page;
  }

  async loadOlder(
    agentId: string,
    fetchOlder: FetchOlderMessages,
    isCurrent: () => boolean,
  ): Promise<void> {
    const window = this.get(agentId);
    const cursor = window?.pageInfo.olderCursor;
    if (!cursor || window.olderLoading || !window.pageInfo.hasOlder) return;
    const load = {};
    this.#olderLoads.set(agentId, load);
    const isLatest = () => this.#olderLoads.get(agentId) === load;
    this.#change(agentId, { olderLoading: true, olderError: false });
    let olderError = false;
    try {
      const page = await fetchOlder(cursor);
      requireAgent(page, agentId);
      if (isLatest() && isCurrent()) this.applyPage(page, cursor);
    } catch {
      // The screen offers to try again.
      olderError = isCurrent() && this.get(agentId)?.pageInfo.olderCursor === cursor;
    }
    if (!isLatest()) return;
    this.#olderLoads.delete(agentId);
    this.#change(agentId, { olderLoading: false, ...(olderError && { olderError }) });
  }

  enqueue(delta: ConversationDelta): void {
    const { agentId } = delta;
    this.#loads.get(agentId)?.news.deltas.push(delta);
    if (!this.#entries.has(agentId)) return;
    const waiting = this.#deltas.get(agentId);
    if (waiting) waiting.push(delta);
    else this.#deltas.set(agentId, [delta]);
    this.#cancelFrame ??= this.schedule(() => this.flush());
  }

  flush(): void {
    this.#cancelFrame?.();
    this.#cancelFrame = null;
    const waiting = [...this.#deltas];
    this.#deltas.clear();
    for (const [agentId, deltas] of waiting) {
      const window = this.get(agentId);
      if (window) this.#publish(withDeltas(window, deltas));
    }
  }

  async #readLatest(
    agentId: string,
    load: LatestLoad,
    fetchPage: FetchConversationPage,
  ): Promise<ConversationPage> {
    const isLatest = () => this.#loads.get(agentId) === load;
    const news = noNews();
    load.news = news;
    let isOver = true;
    try {
      const page = await fetchPage();
      requireAgent(page, agentId);
      if (!isLatest() || !load.callers.some((isCurrent) => isCurrent())) return page;
      this.flush();
      const latest =
        news.page && news.page.revision > page.revision ? news.page : pageFromHost(page);
      this.#applyLatest(latest, news.deltas, load.attach);
      if (news.dirty) {
        isOver = false;
        load.page = this.#readLatest(agentId, load, fetchPage);
        // Maybe nobody waits for it.
        load.page.catch(() => {});
      } else if (!news.isOutdated) this.#upToDate.add(agentId);
      return page;
    } catch (error) {
      // Somebody had a reason to ask: the next look at the chat reads it again.
      if (isLatest()) this.#upToDate.delete(agentId);
      throw error;
    } finally {
      // Before anybody gets the page: who then asks again needs a new one.
      if (isOver && isLatest()) this.#loads.delete(agentId);
    }
  }

  /** Puts the text behind the page that has streamed in since the page was asked for. */
  #applyLatest(
    page: ConversationPage,
    deltas: readonly ConversationDelta[] = [],
    attach = false,
  ): void {
    const { agentId } = page;
    const latest = withDeltas(page, deltas);
    const held = this.get(agentId);
    if (held && latest.revision < held.revision && !this.#bygone.has(agentId)) return;
    const window = mergeLatestPage(held, latest, this.#lastPages.get(agentId), attach);
    if (!window.detached) {
      this.#bygone.delete(agentId);
      this.#setLastPage(page);
    }
    this.#publish(window);
  }

  #setLastPage(page: ConversationPage): void {
    const lastPage = lastPageOf(page);
    if (lastPage) this.#lastPages.set(page.agentId, lastPage);
    else this.#lastPages.delete(page.agentId);
  }

  #change(agentId: string, change: Partial<ConversationWindow>): void {
    const window = this.get(agentId);
    if (window) this.#publish({ ...window, ...change });
  }

  #publish(window: ConversationWindow): void {
    const { agentId } = window;
    const held = this.get(agentId);
    const kept = this.isObserved(agentId)
      ? window
      : cutToLastPage(window, this.#lastPages.get(agentId));
    if (!kept) {
      this.remove(agentId);
      return;
    }
    if (shallow(held, kept)) return;
    this.#entries.set(agentId, kept);
    if (!kept.detached) this.persist?.(kept);
    this.#tell(agentId);
  }

  #tell(agentId: string): void {
    for (const listener of [...(this.#listeners.get(agentId) ?? [])]) listener();
  }
}
