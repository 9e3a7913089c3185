/*
 * Hands the workspace down through two contexts: a store for those who select from the value, and
 * the actions on their own. The store is made once, and later values are published into it, so its
 * context keeps the same value.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react';
import {
  createWorkspaceSelectorStore,
  WorkspaceActionsContext,
  WorkspaceStoreContext,
} from '../model/use-mobile-workspace';
import type { WorkspaceActions, WorkspaceValue } from '../model/workspace-value-types';

type Props = { value: WorkspaceValue; actions: WorkspaceActions; children: ReactNode };

export function WorkspaceContexts({ value, actions, children }: Props) {
  const [store] = useState(() => createWorkspaceSelectorStore(value));
  // Before anything is painted, so that all readers show the same workspace.
  useLayoutEffect(() => store.publish(value), [store, value]);
  return (
    <WorkspaceStoreContext value={store}>
      <WorkspaceActionsContext value={actions}>{children}</WorkspaceActionsContext>
    </WorkspaceStoreContext>
  );
}
