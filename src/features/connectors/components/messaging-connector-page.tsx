import {
  MESSAGING_LIMITS,
  type MessagingConnection,
  type MessagingOverview,
} from '#/contracts/hosts/messaging-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { webSignIn } from '#/platform/web-sign-in';
import { Note } from '#/ui/blocks/cards';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import type { ConnectorPageProps } from '../api/use-connector-change';
import { type MessagingChanges, useMessagingChanges } from '../api/use-messaging-changes';
import { isWorkspacePlatform, type WorkspacePlatform } from '../model/connector-links';
import { attentionCount, messagingStatus, orchestrators } from '../model/connector-states';
import { CONNECTOR_STATUS_KEYS, CONNECTOR_TITLE_KEYS } from '../model/connector-texts';
import { ConnectorHeader } from './connector-page-parts';
import { MessagingConnectionSection } from './messaging-connection-section';

/** The places on Slack, Discord or Telegram in which agents of the server answer. */
export function MessagingConnectorPage({
  id: platform,
  server,
  status: { connections },
  readNow,
  change,
  isOff,
}: ConnectorPageProps<MessagingOverview> & { id: ConnectorPlatform }) {
  const { t } = useText();
  const agents = useServerAgents(server.id);
  const changes = useMessagingChanges({ platform, server, connections, readNow, change });
  const count = attentionCount(platform, connections, agents);
  const answering = orchestrators(platform, connections, agents);
  const section = { connections, changes, isOff };
  return (
    <>
      <ConnectorHeader
        id={platform}
        status={
          count > 0
            ? t(`mobile.server.connectors.${platform}.attention`, { count })
            : t(CONNECTOR_STATUS_KEYS[messagingStatus(platform, connections, agents)])
        }
        attention={count > 0}
        description={t(`mobile.server.connectors.${platform}.description`)}
      />
      {isWorkspacePlatform(platform) && !webSignIn.isSureToReturn && (
        <Note>
          {t('mobile.server.connectors.notInBrowser', { name: t(CONNECTOR_TITLE_KEYS[platform]) })}
        </Note>
      )}
      {connections.map((connection, index) => (
        <MessagingConnectionSection
          key={connection.workspaceId}
          platform={platform}
          server={server}
          connection={connection}
          hasAgent={Boolean(answering[index])}
          readNow={readNow}
          changes={changes}
          isOff={isOff}
        />
      ))}
      {connections.length > 0 && (
        <AnsweringAgentsSection {...section} platform={platform} agents={agents} />
      )}
      {isWorkspacePlatform(platform) ? (
        <InstallSection {...section} platform={platform} />
      ) : (
        <TelegramLinkSection {...section} />
      )}
    </>
  );
}

type SectionProps = {
  connections: readonly MessagingConnection[];
  changes: MessagingChanges;
  isOff: boolean;
};

type AnsweringAgentsProps = SectionProps & {
  platform: ConnectorPlatform;
  agents: ReturnType<typeof useServerAgents>;
};

function AnsweringAgentsSection({
  platform,
  agents,
  connections,
  changes,
  isOff,
}: AnsweringAgentsProps) {
  const { t } = useText();
  const answering = orchestrators(platform, connections, agents);
  const silent = connections.find((_, index) => !answering[index]);
  const shown = [...new Set(answering)].filter((agent) => agent !== null);
  return (
    <ToolsSection
      title={t(`mobile.server.connectors.${platform}.orchestratorTitle`)}
      footer={t(`mobile.server.connectors.${platform}.orchestratorDescription`)}
    >
      {shown.map((agent) => (
        <Row
          key={agent.id}
          title={agent.name}
          subtitle={agent.title}
          wrap
          leading={<AgentFace agent={agent} size={SIZES.iconTile} />}
        />
      ))}
      {shown.length === 0 && (
        <Row
          title={t('mobile.server.connectors.noAgent')}
          subtitle={t(`mobile.server.connectors.${platform}.orchestratorNone`)}
          wrap
          leading={<IconTile glyph={GLYPHS.usersThree} tone="warn" />}
        />
      )}
      {silent && (
        <Row
          title={t(`mobile.server.connectors.${platform}.addAgent`)}
          wrap
          leading={<IconTile glyph={GLYPHS.plus} tone="run" />}
          disabled={changes.isBusy || isOff}
          onPress={() => changes.addAgent(silent)}
        />
      )}
    </ToolsSection>
  );
}

const LIMIT = MESSAGING_LIMITS.connections;

function InstallSection({
  platform,
  connections,
  changes: { connect, isBusy, isConnecting },
  isOff,
}: SectionProps & { platform: WorkspacePlatform }) {
  const { t } = useText();
  const isFirst = connections.length === 0;
  const isFull = connections.length >= LIMIT;
  // What stands before the first connection promises a way back to the app.
  const firstFooter = webSignIn.isSureToReturn ? 'connectFooter' : null;
  const footer = isFull ? 'limit' : isFirst ? firstFooter : 'note';
  return (
    <ToolsSection
      footer={
        footer ? t(`mobile.server.connectors.${platform}.${footer}`, { count: LIMIT }) : undefined
      }
    >
      <Row
        title={t(`mobile.server.connectors.${platform}.${isFirst ? 'connect' : 'add'}`)}
        wrap
        leading={<IconTile glyph={isConnecting ? GLYPHS.link : GLYPHS.plus} tone="run" />}
        trailing={isConnecting && <Spinning />}
        disabled={isBusy || isOff || isFull}
        onPress={() => connect(null)}
      />
    </ToolsSection>
  );
}

function TelegramLinkSection({ connections, changes: { connect, isBusy }, isOff }: SectionProps) {
  const { t } = useText();
  const isFull = connections.length >= LIMIT;
  const isDisabled = isBusy || isOff || isFull;
  return (
    <ToolsSection
      title={t(
        `mobile.server.connectors.telegram.${connections.length > 0 ? 'linkAnother' : 'linkTitle'}`,
      )}
      footer={t(`mobile.server.connectors.telegram.${isFull ? 'limit' : 'linkFooter'}`, {
        count: LIMIT,
      })}
    >
      <Row
        title={t('mobile.server.connectors.telegram.addToGroup')}
        wrap
        chevron
        leading={<IconTile glyph={GLYPHS.usersThree} tone="run" />}
        disabled={isDisabled}
        onPress={() => connect('group')}
      />
      <Row
        title={t('mobile.server.connectors.telegram.openDirectChat')}
        wrap
        chevron
        leading={<IconTile glyph={GLYPHS.message2} tone="run" />}
        disabled={isDisabled}
        onPress={() => connect('direct')}
      />
    </ToolsSection>
  );
}
