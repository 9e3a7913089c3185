import { type PropsWithChildren, useEffect, useState } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { accountOutbox } from '../model/account-outboxes';
import { OutboxContext } from '../model/use-outbox';
import { OrphanedMessages } from './orphaned-messages';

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
