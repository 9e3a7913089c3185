/*
 * Puts an agent's access level and its permissions on the server's computer on one page. The two
 * come from separate reads with separate rights; either right opens the page, and a retry repeats
 * both reads.
 */
import { adminRefusal, stateOfAll } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useText } from '#/i18n/text-bundle';
import { useAgentAdminSettings } from '../model/use-agent-admin-settings';
import { useAgentHostRecord } from '../model/use-agent-host-record';
import { useAgentPage, useAgentPageParams } from '../model/use-agent-page';
import { AgentAccessFields } from './agent-access-fields';
import { AgentHostPermissionFields } from './agent-host-fields';
import { AgentPageScreen } from './agent-page-screen';

/** What the agent may do on its server. */
export function AgentPermissionsScreen() {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, host, available } = useAgentPage();
  const address = { agentId, serverId, available };
  const access = useAgentAdminSettings(address);
  const permissions = useAgentHostRecord(address, 'host');
  const { canManageAgentAccess, canManageAgentHostSettings } = useServerChecks(
    serverId,
    'canManageAgentAccess',
    'canManageAgentHostSettings',
  );
  // Merges both reads into the one state that the frame shows.
  const data = stateOfAll([access.state, permissions.state]);
  // Once loading is over, one of the two results is enough to draw the content. If only the access
  // settings arrived, `AgentHostPermissionFields` gets a record without a value and draws nothing,
  // so the other part can stand alone.
  const isKnown = data !== 'loading' && (access.settings || permissions.value);
  return (
    <AgentPageScreen
      title={t('mobile.agent.permissions.title')}
      allowed={canManageAgentAccess || canManageAgentHostSettings}
      data={data}
      texts={{ refused: adminRefusal(host?.role, 'mobile.agent.host.unsupported') }}
      onRetry={() => Promise.all([access.retry(), permissions.retry()])}
    >
      {({ agent }) =>
        isKnown && (
          <>
            <AgentAccessFields agent={agent} access={access} />
            <AgentHostPermissionFields record={permissions} />
          </>
        )
      }
    </AgentPageScreen>
  );
}
