import { router } from 'expo-router';
import { ToolsServerAvatar } from '#/features/pages/components/tools-server-avatar';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { serverStatusLabel } from '#/features/workspace/model/hosts/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import {
  EmptyState,
  ErrorState,
  Header,
  IconButton,
  List,
  Note,
  Row,
  Screen,
  Skeleton,
  StatusLine,
} from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ColorToken } from '#/ui/tokens';

/** The account's servers, to choose the active one from and to join another. */
export function ToolsServersScreen() {
  const { t } = useText();
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const directory = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryState);
  const error = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryError);
  const { refreshServers } = useMobileWorkspaceActions();
  const { refreshing, refresh } = useRefreshing(refreshServers);

  const join = () => {
    haptics.impact('soft');
    router.push('/add-server');
  };

  const isEmpty = servers.length === 0;
  return (
    <Screen
      header={
        <Header
          title={t('mobile.server.drawer.title')}
          back
          right={
            <IconButton glyph={GLYPHS.plus} label={t('mobile.server.drawer.join')} onPress={join} />
          }
        />
      }
      onRefresh={refresh}
      refreshing={refreshing}
    >
      {isEmpty && directory === 'loading' && <Skeleton rows={2} leading="icon" />}
      {isEmpty && error && <ErrorState message={error} onRetry={refresh} />}
      {isEmpty && directory === 'ready' && (
        <EmptyState
          title={t('mobile.agent.home.noServers')}
          body={t('mobile.agent.home.noServersBody')}
          action={t('mobile.server.drawer.join')}
          onAction={join}
        />
      )}
      {!isEmpty && error && <Note tone="warn">{error}</Note>}
      {!isEmpty && (
        <List>
          {servers.map((server) => (
            <ServerRow key={server.id} server={server} />
          ))}
        </List>
      )}
    </Screen>
  );
}

const TONES: Record<WorkspaceServer['state'], ColorToken> = {
  unknown: 'text3',
  connecting: 'accentText',
  online: 'ok',
  offline: 'warn',
  error: 'bad',
};

function ServerRow({ server }: { server: WorkspaceServer }) {
  const { t, sourceText } = useText();
  const { selectServer } = useMobileWorkspaceActions();
  const isActive = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id === server.id);
  const failure = server.connectionFailure?.message;
  return (
    <Row
      selected={isActive}
      onPress={() => {
        haptics.selection();
        selectServer(server.id);
      }}
      leading={<ToolsServerAvatar server={server} />}
      title={server.name}
      wrap
      subtitle={
        <StatusLine
          wrap
          tone={TONES[server.state]}
          label={failure ? sourceText(failure) : serverStatusLabel(server, t)}
        />
      }
    />
  );
}
