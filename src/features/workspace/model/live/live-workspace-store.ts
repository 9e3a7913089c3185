/*
 * Holds one state object that is replaced and not changed in place, and the listeners to call
 * after each replacement. A writer names one part and gives a function from its old value to its
 * new one.
 */
import type { LiveStore, LiveWorkspaceState } from '../live-types';

const NOTHING: LiveWorkspaceState = {
  activityByServer: new Map(),
  turnLinesByServer: new Map(),
  unreadAgentIds: new Map(),
  unreadCounts: new Map(),
  browserTabs: new Map(),
  personalAttentionByServer: new Map(),
  agentListLoaded: new Map(),
};

/** What changes too often for the workspace's own value: here, only who reads a part is drawn anew. */
export class LiveWorkspaceStore implements LiveStore {
  #state = NOTHING;
  readonly #listeners = new Set<() => void>();

  readonly get = (): LiveWorkspaceState => this.#state;

  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  update<Key extends keyof LiveWorkspaceState>(
    key: Key,
    change: (value: LiveWorkspaceState[Key]) => LiveWorkspaceState[Key],
  ): void {
    const before = this.#state[key];
    const value = change(before);
    // Only the reference counts: a map that was changed in place and given back would tell nobody.
    if (value === before) return;
    this.#state = { ...this.#state, [key]: value };
    for (const listener of this.#listeners) listener();
  }
}
