import { replaceEqualDeep } from '@tanstack/react-query';
import { shallow } from 'zustand/shallow';
import type { ChannelPage, ChannelSummary } from '#/contracts/channels/channels';
import { withEntry, withoutEntries } from '#/shared/lib/read-only-maps';
import type { ChannelStoreState } from '../channel-store-types';
import { channelPageFromHost, cutChannelPage, mergeLatestChannelPage } from './channel-page-merge';

export const NO_CHANNELS: ChannelStoreState = {
  channels: [],
  pages: new Map(),
  supported: false,
  canDelete: false,
  canCancelTasks: false,
  loading: false,
  listed: false,
  error: null,
};

/** The channel's latest page could not be read, although what went before it may have worked. */
export class ChannelHistoryRefreshError extends Error {
  override readonly name = 'ChannelHistoryRefreshError';
}

type Needs = {
  listChannels(): Promise<ChannelSummary[]>;
  readChannel(input: { channelId: string }): Promise<ChannelPage>;
  /** Gets each new list before anybody sees it. */
  onList(channels: readonly ChannelSummary[]): void;
  onChange(): void;
  /** Nothing is read in the background. */
  isActive(): boolean;
};

/** The channels of one server, and their refreshes, of which one runs at a time. */
export class ChannelStoreEntry {
  state = NO_CHANNELS;
  /** False once the server has left: what still comes of it is for nobody. */
  valid = true;
  /** How often something has been changed from here. What was asked before the last time is old. */
  writes = 0;
  /** The channels whose page the next pass reads. */
  readonly #readChannels = new Set<string>();
  readonly #historyWaiters = new Map<string, Set<(isRead: boolean) => void>>();
  /** Another pass is wanted. */
  #dirty = false;
  #isReading = false;
  /** Those who wait for the next pass. */
  #waiting: (() => void)[] = [];

  constructor(
    private readonly needs: Needs,
    /** How many screens show each channel. */
    private readonly observed: Map<string, number>,
  ) {}

  publish(patch: Partial<ChannelStoreState>): void {
    if (!this.valid) return;
    const next = { ...this.state, ...patch };
    if (shallow(this.state, next)) return;
    this.state = next;
    this.needs.onChange();
  }

  changePage(channelId: string, change: (page: ChannelPage) => ChannelPage): void {
    const page = this.state.pages.get(channelId);
    if (page) this.publish({ pages: withEntry(this.state.pages, channelId, change(page)) });
  }

  close(): void {
    this.publish(NO_CHANNELS);
    this.valid = false;
    for (const channelId of [...this.#historyWaiters.keys()]) this.#finishHistory(channelId, false);
  }

  observe(channelId: string): void {
    const count = (this.observed.get(channelId) ?? 0) + 1;
    this.observed.set(channelId, count);
    if (count === 1) void this.refresh();
  }

  unobserve(channelId: string): void {
    const rest = (this.observed.get(channelId) ?? 0) - 1;
    if (rest > 0) {
      this.observed.set(channelId, rest);
      return;
    }
    this.observed.delete(channelId);
    this.changePage(channelId, cutChannelPage);
  }

  isObserved(channelId: string): boolean {
    return this.observed.has(channelId);
  }

  /** Reads the list, and the page of the channel or of all that are shown. Never fails. */
  refresh(channelId?: string): Promise<void> {
    if (!this.state.supported) return Promise.resolve();
    for (const id of channelId === undefined ? this.observed.keys() : [channelId]) {
      if (this.observed.has(id)) this.#readChannels.add(id);
    }
    this.#dirty = true;
    return this.catchUp();
  }

  /** Reads what could not be read in the background. */
  catchUp(): Promise<void> {
    if (!this.#dirty || !this.needs.isActive()) return Promise.resolve();
    return new Promise((resolve) => {
      this.#waiting.push(resolve);
      if (!this.#isReading) void this.#run();
    });
  }

  /** Settles with the channel's latest page, and fails without it. */
  refreshHistory(channelId: string, message: string): Promise<void> {
    return new Promise((resolve, reject) => {
      const settle = (isRead: boolean) => {
        if (isRead) resolve();
        else reject(new ChannelHistoryRefreshError(message));
      };
      const waiters = this.#historyWaiters.get(channelId) ?? new Set();
      this.#historyWaiters.set(channelId, waiters.add(settle));
      void this.refresh(channelId).then(() => {
        waiters.delete(settle);
        settle(false);
      });
    });
  }

  #finishHistory(channelId: string, isRead: boolean): void {
    const waiters = this.#historyWaiters.get(channelId);
    this.#historyWaiters.delete(channelId);
    for (const settle of waiters ?? []) settle(isRead);
  }

  async #run(): Promise<void> {
    this.#isReading = true;
    try {
      while (this.valid && this.needs.isActive() && this.#dirty) {
        const { length } = this.#waiting;
        if (!(await this.#readAll())) continue;
        // Whoever came later waits for the next one. Where agents are at work, there is always another.
        for (const resolve of this.#waiting.splice(0, length)) resolve();
      }
    } finally {
      this.#isReading = false;
      for (const resolve of this.#waiting.splice(0)) resolve();
    }
  }

  /** False when something was changed from here meanwhile, so that the answers were out of date. */
  async #readAll(): Promise<boolean> {
    const { channels, pages } = this.state;
    const { writes } = this;
    this.#dirty = false;
    const channelIds = [...this.#readChannels];
    this.#readChannels.clear();
    this.publish({ loading: channels.length === 0 && pages.size === 0, error: null });
    let isCurrent = true;

    /** Null when the answer is out of date: another pass then asks again. */
    const current = async <Value>(answer: Promise<Value>): Promise<Value | null> => {
      const [outcome] = await Promise.allSettled([answer]);
      if (!this.valid || !this.needs.isActive() || this.writes !== writes) {
        this.#dirty = true;
        isCurrent = false;
        return null;
      }
      if (outcome.status === 'rejected') throw outcome.reason;
      return outcome.value;
    };

    let listed: ReadonlySet<string> | null = null;
    const readList = async () => {
      const list = await current(this.needs.listChannels());
      if (!list) return;
      const shared = replaceEqualDeep(this.state.channels, list);
      this.needs.onList(shared);
      const ids = new Set(list.map(({ id }) => id));
      listed = ids;
      const gone = [...this.state.pages.keys()].filter((id) => !ids.has(id));
      this.publish({
        channels: shared,
        pages: withoutEntries(this.state.pages, gone),
        listed: true,
      });
    };
    const readPage = async (channelId: string) => {
      try {
        const page = await current(this.needs.readChannel({ channelId }));
        if (!page) {
          this.#readChannels.add(channelId);
          return;
        }
        const held = this.state.pages.get(channelId);
        if (!this.observed.has(channelId) || listed?.has(channelId) === false) return;
        const merged = mergeLatestChannelPage(held, channelPageFromHost(page));
        this.publish({ pages: withEntry(this.state.pages, channelId, merged) });
        this.#finishHistory(channelId, true);
      } catch (error) {
        this.#finishHistory(channelId, false);
        throw error;
      }
    };
    const outcomes = await Promise.allSettled([readList(), ...channelIds.map(readPage)]);
    const failure = outcomes.find((outcome) => outcome.status === 'rejected');
    this.publish({ loading: false, ...(failure && { error: { cause: failure.reason } }) });
    return isCurrent;
  }
}
