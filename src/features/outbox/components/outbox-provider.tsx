import {
  createContext,
  type PropsWithChildren,
  use,
  useEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { accountOutbox } from '../model/account-outboxes';
import type { OutboxStore } from '../model/outbox-store';
import type { OutboxSnapshot } from '../model/outbox-types';
import { OrphanedMessages } from './orphaned-messages';

const OutboxContext = createContext<OutboxStore | null>(null);

/** One text, so that only another set of servers is a change. */
const onlineServers = ({ servers }: WorkspaceValue) =>
  JSON.stringify(
    servers
      .filter(showsOnline)
      .map(({ id }) => id)
      .sort(),
  );

/** The unsent messages of the account, for every screen below. They go out only while it is there. */
export function OutboxProvider({ children }: PropsWithChildren) {
  const { session } = useMobileSession();
  const workspace = useMobileWorkspaceReader();
  const online = useMobileWorkspaceSelector(onlineServers);
  const [{ store, deliverThrough }] = useState(() => accountOutbox(session));

  useEffect(() => {
    deliverThrough(workspace);
    void store.load();
  }, [store, deliverThrough, workspace]);
  useEffect(() => store.setOnline(new Set<string>(JSON.parse(online))), [store, online]);
  // Not with each change: every server would then seem to have come back.
  useEffect(
    () => () => {
      store.setOnline(new Set());
      // Composers go with the account.
      store.stopEditing(store.snapshot().editing);
    },
    [store],
  );

  return (
    <OutboxContext value={store}>
      {children}
      <OrphanedMessages store={store} />
    </OutboxContext>
  );
}

/** Redraws the caller with each change of the outbox, also while files are on their way. */
export function useOutbox(): { store: OutboxStore; snapshot: OutboxSnapshot } {
  const store = use(OutboxContext);
  if (store === null) throw new Error('OutboxProvider is missing.');
  const snapshot = useSyncExternalStore(store.subscribe, store.snapshot, store.snapshot);
  return useMemo(() => ({ store, snapshot }), [store, snapshot]);
}
