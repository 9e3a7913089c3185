import { useLocalSearchParams } from 'expo-router';
import type { ComponentType } from 'react';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { type ConnectorPageProps, useConnectorChange } from '../api/use-connector-change';
import { type ConnectorReads, useServerConnectors } from '../api/use-server-connectors';
import { isMobileConnectorId, type MobileConnectorId } from '../model/connector-states';
import { CONNECTOR_TITLE_KEYS, connectorRefusal } from '../model/connector-texts';
import { BitwardenConnectorPage } from './bitwarden-connector-page';
import { GitHubConnectorPage } from './github-connector-page';
import { MessagingConnectorPage } from './messaging-connector-page';
import { OnePasswordConnectorPage } from './one-password-connector-page';

type StatusOf<Id extends MobileConnectorId> = NonNullable<ConnectorReads[Id]['data']>;

type PageOf<Id extends MobileConnectorId> = ComponentType<
  ConnectorPageProps<StatusOf<Id>> & { id: Id }
>;

const PAGES: { [Id in MobileConnectorId]: PageOf<Id> } = {
  slack: MessagingConnectorPage,
  discord: MessagingConnectorPage,
  telegram: MessagingConnectorPage,
  github: GitHubConnectorPage,
  onepassword: OnePasswordConnectorPage,
  bitwarden: BitwardenConnectorPage,
};

/** The page of one connector of a server. */
export function ServerConnectorScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const param = firstOf(useLocalSearchParams<{ id?: string }>().id);
  const id = isMobileConnectorId(param) ? param : null;
  const { canManage, reads } = useServerConnectors(serverId, id);
  const read = id && reads[id];
  const change = useConnectorChange(id, read?.readNow);
  const obstacle = useObstacle(serverId, {
    allowed: id !== null && canManage(id),
    data: read?.state,
  });
  // Each page takes what its own read gives.
  const Page = id && (PAGES[id] as PageOf<MobileConnectorId>);
  return (
    <SettingsPage
      title={t(id ? CONNECTOR_TITLE_KEYS[id] : 'mobile.server.route.connectors')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        refused: id ? connectorRefusal(server?.role) : 'mobile.server.connectors.unavailable',
        failed: 'mobile.server.connectors.readFailed',
      }}
      onRefresh={read?.readNow}
      form={change}
      // What is typed here stays when the server goes away.
      hasFields={id === 'onepassword' || id === 'bitwarden'}
    >
      {Page && server && read?.data !== undefined && (
        <Page
          id={id}
          server={server}
          status={read.data}
          readNow={read.readNow}
          change={change}
          isOff={!canChange(obstacle)}
        />
      )}
    </SettingsPage>
  );
}
