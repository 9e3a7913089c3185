import { type Context, createContext, use, useSyncExternalStore } from 'react';
import { createListenerSet } from '#/base/listener-set';
import type { WorkspaceActions, WorkspaceValue } from './workspace-value-types';

/** The latest value for whoever reads a part of it, or reads it only now and then. */
export type WorkspaceSelectorStore = {
  get(): WorkspaceValue;
  subscribe(listener: () => void): () => void;
  publish(value: WorkspaceValue): void;
};

export function createWorkspaceSelectorStore(value: WorkspaceValue): WorkspaceSelectorStore {
  const listeners = createListenerSet<void>();
  let held = value;
  return {
    get: () => held,
    subscribe: listeners.add,
    publish(next) {
      if (next === held) return;
      held = next;
      listeners.tell();
    },
  };
}

// Neither holds the value itself: for each new one, React would look through the whole app for its readers.
export const WorkspaceStoreContext = createContext<WorkspaceSelectorStore | null>(null);
export const WorkspaceActionsContext = createContext<WorkspaceActions | null>(null);

function useWithin<Value>(context: Context<Value | null>, reader: string): Value {
  const value = use(context);
  if (value === null) throw new Error(`${reader} must be used within MobileWorkspaceProvider.`);
  return value;
}

/** For what is no component and follows the workspace by itself. */
export const useWorkspaceStore = () => useWithin(WorkspaceStoreContext, 'The workspace selector');

/** Redraws the caller with every change of the workspace: a selector or the actions alone do less. */
export function useMobileWorkspace(): WorkspaceValue {
  const store = useWithin(WorkspaceStoreContext, 'useMobileWorkspace');
  return useSyncExternalStore(store.subscribe, store.get, store.get);
}

export const useMobileWorkspaceActions = () =>
  useWithin(WorkspaceActionsContext, 'useMobileWorkspaceActions');

/** Redraws the caller when the selected part changes. A selector that builds a new object never rests. */
export function useMobileWorkspaceSelector<Part>(selector: (value: WorkspaceValue) => Part): Part {
  const store = useWorkspaceStore();
  const select = () => selector(store.get());
  return useSyncExternalStore(store.subscribe, select, select);
}

/** Gives what reads the latest value when it is called, as in timers and callbacks. */
export const useMobileWorkspaceReader = () => useWorkspaceStore().get;
