/*
 * Shows the connectors of one server in two groups, those in use above the rest. What the server
 * answers and the agents it has go through connectorEntries, which makes finished rows of them;
 * the screen splits these into groups and decides when each group may appear. A row leads to the
 * page of its connector, unless that connector can't be managed from here.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import type { ChipTone } from '#/ui/blocks/controls';
import { Chip } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { useServerConnectors } from '../api/use-server-connectors';
import { type ConnectorEntry, connectorEntries } from '../model/connector-entries';
import { type ConnectorStatus, MOBILE_CONNECTOR_IDS } from '../model/connector-states';
import { CONNECTOR_TITLE_KEYS, connectorRefusal } from '../model/connector-texts';
import { ConnectorLogo } from './connector-logo';

/**
 * A connector that needs attention, is still connecting or could not be read counts as in use, so
 * that trouble stays at the top.
 */
const isInUse = ({ status }: ConnectorEntry) => status !== 'idle' && status !== 'unavailable';

/** The services outside that a server can be connected to, those in use first. */
export function ServerConnectorsScreen() {
  const text = useText();
  const { t } = text;
  const { serverId, server } = useSettingsServer();
  const agents = useServerAgents(serverId);
  const { canManage, reads } = useServerConnectors(serverId, 'all');
  const managed = MOBILE_CONNECTOR_IDS.filter(canManage);
  // Connectors that the user can't manage don't hold up the screen: connectorEntries never looks
  // at their reads.
  const isLoading = managed.some((id) => reads[id].state === 'loading');
  // Who manages none need not hear where else one could be managed.
  const entries = managed.length > 0 ? connectorEntries({ canManage, reads, agents }, text) : [];
  const inUse = entries.filter(isInUse);
  // Held back while a managed read is loading. The heading of this group depends on whether
  // anything is in use, which a late answer could still change.
  const others = isLoading ? [] : entries.filter((entry) => !isInUse(entry));
  // A failed read is not passed on as an obstacle. Without data, it becomes a row with the status
  // "unknown", and the other connectors stay within reach.
  const obstacle = useObstacle(serverId, {
    allowed: managed.length > 0,
    data: isLoading ? 'loading' : 'ready',
  });
  const rows = (shown: readonly ConnectorEntry[]) =>
    shown.map((entry) => <ConnectorRow key={entry.id} serverId={serverId} entry={entry} />);
  // With allSettled, a read that fails doesn't end the refresh before the others are done.
  return (
    <SettingsPage
      title={t('mobile.server.route.connectors')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{ refused: connectorRefusal(server?.role) }}
      onRefresh={() => Promise.allSettled(managed.map((id) => reads[id].readNow()))}
    >
      {inUse.length > 0 && (
        <ToolsSection title={t('mobile.server.connectors.onServer', { name: server?.name })}>
          {rows(inUse)}
        </ToolsSection>
      )}
      {others.length > 0 && (
        <ToolsSection
          title={t(`mobile.server.connectors.${inUse.length > 0 ? 'notSetUp' : 'available'}`)}
        >
          {rows(others)}
        </ToolsSection>
      )}
    </SettingsPage>
  );
}

/**
 * An idle connector has no chip, hence no tone. The Record demands one for each other status, so a
 * new status won't compile without it.
 */
const CHIP_TONES: Record<Exclude<ConnectorStatus, 'idle'>, ChipTone> = {
  connected: 'ok',
  attention: 'warn',
  unknown: 'warn',
  connecting: 'pri',
  unavailable: 'default',
};

function ConnectorRow({ serverId, entry }: { serverId: string; entry: ConnectorEntry }) {
  const { t } = useText();
  const { id, status, statusLabel, summary } = entry;
  // Chevron and link go together: a row that leads nowhere must not look as if it did.
  const isReachable = status !== 'unavailable';
  return (
    <LinkRow
      title={t(CONNECTOR_TITLE_KEYS[id])}
      subtitle={summary}
      leading={<ConnectorLogo id={id} />}
      trailing={status !== 'idle' && <Chip tone={CHIP_TONES[status]} label={statusLabel} />}
      stacks
      chevron={isReachable}
      href={
        isReachable
          ? { pathname: '/server-settings/connector', params: { serverId, id } }
          : undefined
      }
    />
  );
}
