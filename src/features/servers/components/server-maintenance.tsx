/*
 * Offers what is done with a server as a whole: opening its updates, refreshing it, restarting a
 * hosted one, and leaving or removing it. Refresh, restart and exit are all given the same `run`,
 * so one busy state disables their rows and one error is shown for them. A restart is followed in
 * two steps: `isRestarting` while the request runs, then `hasRestarted` until the server is seen
 * to be back. The parent learns through `onGone` that the exit has worked.
 */
import { useState } from 'react';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import {
  hostedServerCalls,
  RESTART_TIMEOUT_MS,
} from '#/features/hosted-servers/api/hosted-server-calls';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { WAKE_RECONNECT_STATES } from '#/team-client/hosted-server-wake';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useHostedServerIds } from '../model/use-hosted-server-ids';
import { EXIT_TEXTS, serverExitOf, useServerExit } from '../model/use-server-exit';
import { useServerUpdate } from '../model/use-server-update';
import { ServerUpdatesRow } from './server-settings-rows';

type Props = {
  server: WorkspaceServer;
  /** The user has left the server, or removed it. */
  onGone: () => void;
};

/** What is done with a server as a whole: one thing at a time. */
export function ServerMaintenance({ server, onGone }: Props) {
  const { t } = useText();
  const { id, name, role, kind, hosted } = server;
  const { refreshServer, hostedServerStarting } = useMobileWorkspaceActions();
  const withSession = useAccountCall();
  const hostedIds = useHostedServerIds(role === 'owner');
  const { access, query } = useServerUpdate(id, { poll: false });
  const updates = query.data;
  const { run, isBusy, error } = useChange();
  // Needed beside `isBusy`, which can't tell a restart from the other work that goes through
  // `run`.
  const [isRestarting, setRestarting] = useState(false);
  // Says only that the request succeeded. The footer also looks at `isBack`, so its text goes away
  // once the server is online and no longer starting.
  const [hasRestarted, setRestarted] = useState(false);
  const isRefreshing = isBusy && !isRestarting;
  // Right after the restart was asked for, it is still online.
  const isBack = showsOnline(server) && !server.isStarting;
  const exit = serverExitOf(server, hostedIds);
  const leave = useServerExit(run);

  // Clears the restart text first, so that it does not stand beside the outcome of the refresh.
  const refresh = () => {
    setRestarted(false);
    void run(() => refreshServer(id), { failed: 'mobile.server.settings.updateFailed' });
  };

  const restart = async () => {
    const question = {
      title: t('mobile.server.settings.restartTitle', { name }),
      body: t('mobile.server.settings.restartBody'),
      yes: t('mobile.server.settings.restartConfirm'),
      isHarmless: true,
    };
    if (!(await askFirst(question))) return;
    // Comes after the question, so that a no leaves the text about an earlier restart as it was.
    setRestarted(false);
    setRestarting(true);
    // The answer carries the state of the server. Only a state in `WAKE_RECONNECT_STATES` marks it
    // as starting in the workspace.
    const send = async () => {
      const { state } = await withSession((session) => hostedServerCalls(session).restart(id));
      if (WAKE_RECONNECT_STATES.has(state)) hostedServerStarting(id);
    };
    const hasWorked = await run(send, {
      failed: 'mobile.server.hosted.restartFailed',
      answerMs: RESTART_TIMEOUT_MS,
      // Looks for signs of the restart in the list of hosted servers. A server missing from the
      // list has no state and counts as not restarted, and so does one that is running, even if
      // the set of states should include it.
      async hasHappened() {
        const { servers } = await withSession((session) => hostedServerCalls(session).list());
        const state = servers.find(({ serverId }) => serverId === id)?.state;
        // One that runs may not have heard of it.
        if (!state || state === 'running' || !WAKE_RECONNECT_STATES.has(state)) return false;
        // `send` does this once it has its answer; when the answer was lost, it has to be done
        // here.
        hostedServerStarting(id);
        return true;
      },
    });
    // Cleared whether or not the restart worked, so that the row leaves its spinning state; only
    // success brings up the footer.
    setRestarting(false);
    if (hasWorked) setRestarted(true);
  };

  // Either the server's own `hosted` mark or its id among the hosted ids is enough, but the role
  // must allow administration in both cases. While the ids are not there, `=== true` turns the
  // undefined lookup into a plain false.
  const isHosted =
    kind === 'remote' && canAdministerServer(role) && (hosted || hostedIds?.has(id) === true);
  return (
    <>
      <ToolsSection
        title={t('mobile.server.settings.maintenanceSection')}
        error={error ?? undefined}
        footer={
          hasRestarted && !isBack ? t('mobile.server.settings.restarted', { name }) : undefined
        }
      >
        {(access || updates) && <ServerUpdatesRow serverId={id} status={updates?.status} />}
        <Row
          title={t(
            isRefreshing ? 'mobile.server.settings.refreshing' : 'mobile.server.settings.refresh',
          )}
          wrap
          leading={
            <IconTile
              glyph={GLYPHS.refresh}
              tone={isRefreshing ? 'run' : 'default'}
              spinning={isRefreshing}
            />
          }
          disabled={isBusy}
          onPress={refresh}
        />
        {isHosted && (
          <Row
            title={t(
              isRestarting ? 'mobile.server.settings.restarting' : 'mobile.server.settings.restart',
            )}
            wrap
            leading={<IconTile glyph={GLYPHS.power} tone={isRestarting ? 'run' : 'default'} />}
            trailing={isRestarting && <Spinning />}
            disabled={isBusy}
            onPress={restart}
          />
        )}
      </ToolsSection>
      {exit && (
        <ToolsSection>
          <Row
            title={t(EXIT_TEXTS[exit].yes)}
            wrap
            destructive
            leading={
              <IconTile glyph={exit === 'leave' ? GLYPHS.signOut : GLYPHS.trash3} tone="bad" />
            }
            disabled={isBusy}
            onPress={async () => {
              // `onGone` waits for the exit to report success; otherwise the user stays on the
              // page.
              if (await leave(server, exit)) onGone();
            }}
          />
        </ToolsSection>
      )}
    </>
  );
}
