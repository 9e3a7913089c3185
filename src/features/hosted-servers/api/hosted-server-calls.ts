import {
  type HostedServerState,
  parseHostedServerCatalog,
  parseHostedServerList,
  parseHostedServerSummary,
} from '#/contracts/hosted-servers';
import { requestMobileAccount } from '#/features/auth/api/mobile-auth/account-request';
import type { MobileCredential } from '#/features/auth/api/mobile-auth/session-records';
import { currentText } from '#/i18n/text-bundle';

const SERVERS = '/v2/hosting/servers/';
const RESTART_TIMEOUT_MS = 30_000;

/** From these, a server comes back without any further request. */
export const WAKE_RECONNECT_STATES: ReadonlySet<HostedServerState> = new Set([
  'creating',
  'starting',
  'waking',
  'running',
  'stopping',
]);

export type HostedServerCalls = ReturnType<typeof hostedServerCalls>;

/** What the account service does with the servers that it runs for the user. */
export function hostedServerCalls(session: MobileCredential) {
  const { t } = currentText();
  const loadFailed = t('mobile.server.hosted.loadFailed');
  const wakeFailed = t('mobile.server.hosted.wakeFailed');
  const restartFailed = t('mobile.server.hosted.restartFailed');
  const pathOf = (serverId: string, action: string) =>
    `${SERVERS}${encodeURIComponent(serverId)}/${action}`;
  const post = { method: 'POST' };
  return {
    list: () => requestMobileAccount(session, SERVERS, {}, parseHostedServerList, loadFailed),
    plans: () =>
      requestMobileAccount(session, '/v2/hosting/plans', {}, parseHostedServerCatalog, loadFailed),
    wake: (serverId: string) =>
      requestMobileAccount(
        session,
        pathOf(serverId, 'wake'),
        post,
        parseHostedServerSummary,
        wakeFailed,
      ),
    restart: (serverId: string) =>
      requestMobileAccount(
        session,
        pathOf(serverId, 'restart'),
        post,
        parseHostedServerSummary,
        restartFailed,
        RESTART_TIMEOUT_MS,
      ),
  };
}
