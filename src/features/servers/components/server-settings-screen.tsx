/*
 * Puts together the first page of a server's settings, with the identity form on top and the
 * groups of settings below it. The screen owns the form and remembers the last server it was
 * given, so the identity part can stay when the server is gone, while everything below it needs a
 * server that is still there. The AI and data sections ask for the user's rights themselves and
 * disappear when none of their rows is allowed. Leaving after the server has been removed goes
 * through the form, which is handed `goBack`.
 */
import { useState } from 'react';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { DEFAULT_TEAM_MEMBER_LIMIT } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { goBack } from '#/shared/lib/go-back';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SERVER_ROLE_LABEL_KEYS } from '../model/server-role-keys';
import { useIdentityForm } from '../model/use-identity-form';
import { useDrawerMemberCount } from '../model/use-server-overview';
import { ServerGeneralSettings } from './server-general-settings';
import { ServerIdentity } from './server-identity';
import { ServerKeySettings } from './server-key-settings';
import { ServerLinkNote } from './server-link-note';
import { ServerMaintenance } from './server-maintenance';
import {
  ServerBrowserProfilesRow,
  ServerMcpRow,
  ServerPageRow,
  ServerProvidersRow,
  ServerSitesRow,
} from './server-settings-rows';

/** Where all that can be set about a server begins. It also works while the server is away. */
export function ServerSettingsScreen() {
  const { t } = useText();
  const awayText = useAwayText();
  const { serverId, server } = useSettingsServer();
  const obstacle = useObstacle(serverId, { needsServer: false });
  const form = useIdentityForm(serverId, server);
  // What was typed stays in sight when the server goes.
  const [known, setKnown] = useState(server);
  // Setting state while rendering is allowed in React for the component's own state: it renders
  // again at once with the new value. The comparison ends this, because `known` then equals
  // `server`. A missing server is skipped, and that is what keeps the last one in `known`.
  if (server && server !== known) setKnown(server);

  const administers = canAdministerServer(server?.role);
  // Either one is enough. Someone who loses the role in the middle of typing still has changes in
  // the form, so the fields do not vanish under their hands.
  const isEditor = administers || form.isChanged;
  // Tells why the identity cannot be edited, and the first reason that fits wins. No server, or an
  // online one with an editable form, needs no note. After that come the missing role, then an
  // online server whose form still cannot be edited, then a server that is away. An administrator
  // whose server is offline gets the last text, except while its first connection is still
  // pending, when nothing is said.
  const note = () => {
    if (!server || (form.canEdit && server.state === 'online')) return undefined;
    if (!administers) return t('mobile.server.settings.identityNotAllowed');
    if (server.state === 'online') return t('mobile.server.settings.identityUnsupported');
    const isComing = server.initialConnectionPending;
    return isComing ? undefined : awayText('mobile.server.settings.identityOffline');
  };
  return (
    <SettingsPage
      title={t('mobile.server.route.settings')}
      obstacle={obstacle}
      form={isEditor ? form : undefined}
    >
      {known && (
        <ServerIdentity
          server={known}
          isLeft={!server}
          form={isEditor ? form : null}
          // Who has begun to change them goes on, wherever the server is.
          isLocked={!server || !(form.canEdit || form.isChanged)}
          note={note()}
        />
      )}
      {server && (
        <>
          {server.connectionMessage && <ServerLinkNote server={server} isEmpty />}
          <AccessSection server={server} />
          <AfterFirstFrame>
            <ServerGeneralSettings serverId={serverId} />
            <ServerKeySettings server={server} />
            <AiSection serverId={serverId} />
            <DataSection serverId={serverId} />
            <ServerMaintenance server={server} onGone={() => form.leave(goBack)} />
          </AfterFirstFrame>
        </>
      )}
    </SettingsPage>
  );
}

/**
 * The user's own role and the members are listed whatever the rights are; only the row for the
 * roles depends on a check.
 */
function AccessSection({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  // The default steps in only where the server gives no limit at all; a limit of 0 would stay 0.
  const { id: serverId, role, memberLimit: limit = DEFAULT_TEAM_MEMBER_LIMIT } = server;
  // Unknown is null here, not undefined as in the rows that count a list. A count of 0 is known
  // and is shown.
  const count = useDrawerMemberCount(serverId);
  const { canManageServerRoles } = useServerChecksNow(serverId, 'canManageServerRoles');
  return (
    <ToolsSection title={t('mobile.computer.settings.accessSection')}>
      <Row
        title={t('mobile.server.settings.yourRole')}
        wrap
        leading={<IconTile glyph={GLYPHS.crown} />}
        meta={t(SERVER_ROLE_LABEL_KEYS[role])}
      />
      <ServerPageRow
        serverId={serverId}
        page="members"
        status={
          count === null ? undefined : t('mobile.server.settings.memberCount', { count, limit })
        }
      />
      {canManageServerRoles && <ServerPageRow serverId={serverId} page="roles" />}
    </ToolsSection>
  );
}

function AiSection({ serverId }: { serverId: string }) {
  const { t } = useText();
  // The two rights with rows of their own are taken out by name, and whatever else comes back is
  // treated as a connector right. A check added to this call must be taken out here as well, or it
  // would bring up the connectors row.
  const { canManageProviders, canManageMcpServers, ...connectors } = useServerChecksNow(
    serverId,
    'canManageProviders',
    'canManageMcpServers',
    'canManageConnectors',
    'canManageOnePasswordConnector',
    'canManageBitwardenConnector',
  );
  // One connector right is enough, as all of them share a single row.
  const hasConnectors = Object.values(connectors).some(Boolean);
  // Without this, a title would stand above an empty section.
  if (!canManageProviders && !canManageMcpServers && !hasConnectors) return null;
  return (
    <ToolsSection title={t('mobile.server.settings.aiSection')}>
      {canManageProviders && <ServerProvidersRow serverId={serverId} />}
      {canManageMcpServers && <ServerMcpRow serverId={serverId} />}
      {hasConnectors && <ServerPageRow serverId={serverId} page="connectors" />}
    </ToolsSection>
  );
}

/** In the order in which they stand, with what each one needs. */
const DATA_PAGES = [
  ['vault', 'canManageVault'],
  ['browser-profiles', 'canManageBrowserProfiles'],
  ['sites', 'canViewHostedSites'],
  ['storage', 'canReadServerStorage'],
  ['import', 'canImportAgents'],
  ['transfer', 'canTransferServer'],
] as const;

function DataSection({ serverId }: { serverId: string }) {
  const { t } = useText();
  // The table is a constant of the module, so the hook gets the same checks in the same order at
  // each render.
  const can = useServerChecksNow(serverId, ...DATA_PAGES.map(([, check]) => check));
  // Filtering keeps the order of the table: with the rights for 'storage' and 'vault' alone, the
  // vault still comes first.
  const pages = DATA_PAGES.filter(([, check]) => can[check]);
  if (pages.length === 0) return null;
  return (
    <ToolsSection title={t('mobile.server.settings.dataSection')}>
      {pages.map(([page]) => {
        // This page and the sites have rows that load a count. As the list is already filtered,
        // their hooks run only for someone who may see the page.
        if (page === 'browser-profiles') {
          return <ServerBrowserProfilesRow key={page} serverId={serverId} />;
        }
        if (page === 'sites') return <ServerSitesRow key={page} serverId={serverId} />;
        return <ServerPageRow key={page} serverId={serverId} page={page} />;
      })}
    </ToolsSection>
  );
}
