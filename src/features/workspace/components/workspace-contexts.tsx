import {
  type Context,
  createContext,
  type ReactNode,
  use,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { createListenerSet } from '#/shared/lib/listener-set';
import type { WorkspaceActions, WorkspaceValue } from '../model/workspace-value-types';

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
const StoreContext = createContext<WorkspaceSelectorStore | null>(null);
const ActionsContext = createContext<WorkspaceActions | null>(null);

type Props = { value: WorkspaceValue; actions: WorkspaceActions; children: ReactNode };

export function WorkspaceContexts({ value, actions, children }: Props) {
  const [store] = useState(() => createWorkspaceSelectorStore(value));
  // Before anything is painted, so that all readers show the same workspace.
  useLayoutEffect(() => store.publish(value), [store, value]);
  return (
    <StoreContext value={store}>
      <ActionsContext value={actions}>{children}</ActionsContext>
    </StoreContext>
  );
}

function useWithin<Value>(context: Context<Value | null>, reader: string): Value {
  const value = use(context);
  if (value === null) throw new Error(`${reader} must be used within MobileWorkspaceProvider.`);
  return value;
}

/** For what is no component and follows the workspace by itself. */
export const useWorkspaceStore = () => useWithin(StoreContext, 'The workspace selector');

/** Redraws the caller with every change of the workspace: a selector or the actions alone do less. */
export function useMobileWorkspace(): WorkspaceValue {
  const store = useWithin(StoreContext, 'useMobileWorkspace');
  return useSyncExternalStore(store.subscribe, store.get, store.get);
}

export const useMobileWorkspaceActions = () =>
  useWithin(ActionsContext, 'useMobileWorkspaceActions');

/** Redraws the caller when the selected part changes. A selector that builds a new object never rests. */
export function useMobileWorkspaceSelector<Part>(selector: (value: WorkspaceValue) => Part): Part {
  const store = useWorkspaceStore();
  const select = () => selector(store.get());
  return useSyncExternalStore(store.subscribe, select, select);
}

/** Gives what reads the latest value when it is called, as in timers and callbacks. */
export const useMobileWorkspaceReader = () => useWorkspaceStore().get;
