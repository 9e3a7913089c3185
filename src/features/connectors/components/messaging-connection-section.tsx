import type {
  MessagingConnection,
  MessagingOverview,
} from '#/contracts/hosts/messaging-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useSetting } from '#/shared/lib/use-setting';
import type { ChipTone } from '#/ui/blocks/controls';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { MessagingChanges } from '../api/use-messaging-changes';
import { type ConnectionKind, connectionKind } from '../model/connector-states';
import { CONNECTOR_TITLE_KEYS } from '../model/connector-texts';
import { connectionSubtitle, connectionTitleKey } from '../model/messaging-page-texts';

const CHIPS = {
  live: { label: 'mobile.server.connectors.statusConnected', tone: 'ok' },
  paused: { label: 'mobile.server.connectors.statusPaused', tone: 'default' },
  setup: { label: 'mobile.server.connectors.statusConnecting', tone: 'default' },
  attention: { label: 'mobile.server.connectors.statusAttention', tone: 'warn' },
} as const satisfies Record<ConnectionKind, { label: string; tone: ChipTone }>;

type Props = {
  platform: ConnectorPlatform;
  server: WorkspaceServer;
  connection: MessagingConnection;
  /** An agent answers there. */
  hasAgent: boolean;
  readNow: () => Promise<MessagingOverview>;
  changes: MessagingChanges;
  isOff: boolean;
};

/** One workspace, Discord server or chat in which agents answer. */
export function MessagingConnectionSection({
  platform,
  server,
  connection,
  hasAgent,
  readNow,
  changes,
  isOff,
}: Props) {
  const text = useText();
  const { t } = text;
  const { setMessagingEnabled } = useMobileWorkspaceActions();
  const { workspaceId, workspaceName: name, state } = connection;
  const kind = connectionKind(connection);
  const setting = useSetting(
    connection,
    async ({ enabled = connection.enabled }) => {
      await setMessagingEnabled({ platform, workspaceId, enabled }, server.id);
      // It is changed, whether or not the server tells how it stands now.
      await readNow().catch(() => {});
    },
    {
      failed: 'mobile.server.connectors.actionFailed',
      failedParams: { name: t(CONNECTOR_TITLE_KEYS[platform]) },
      read: async () =>
        (await readNow()).connections.find((each) => each.workspaceId === workspaceId),
    },
  );
  const isDisabled = changes.isBusy || setting.isBusy || isOff;
  const spoken = (action: string) => t('mobile.server.connectors.rowAction', { action, name });
  const { label, tone } = CHIPS[kind];
  return (
    <ToolsSection
      title={t(connectionTitleKey(platform, connection))}
      error={setting.error ?? undefined}
    >
      <Row
        title={name}
        subtitle={connectionSubtitle(text, platform, connection, { host: server.name, hasAgent })}
        wrap
        stacks
        leading={
          <IconTile glyph={GLYPHS.message2} tone={kind === 'attention' ? 'warn' : 'default'} />
        }
        trailing={<Chip label={t(label)} tone={tone} />}
      />
      {(kind === 'live' || kind === 'paused') && (
        <ToggleRow
          title={t('mobile.server.connectors.answerMessages')}
          value={setting.value.enabled}
          disabled={isDisabled}
          onChange={(enabled) => setting.set({ enabled })}
        />
      )}
      {kind === 'attention' && state !== 'removed' && (
        <Row
          title={t('mobile.server.connectors.reconnect')}
          accessibilityLabel={spoken(t('mobile.server.connectors.reconnect'))}
          wrap
          leading={<IconTile glyph={GLYPHS.refresh} />}
          disabled={isDisabled}
          onPress={() => changes.reconnect(connection)}
        />
      )}
      <Row
        title={t('mobile.server.connectors.disconnect')}
        accessibilityLabel={spoken(t('mobile.server.connectors.disconnect'))}
        destructive
        wrap
        leading={<IconTile glyph={GLYPHS.signOut} tone="bad" />}
        disabled={isDisabled}
        onPress={() => changes.disconnect(connection)}
      />
    </ToolsSection>
  );
}
