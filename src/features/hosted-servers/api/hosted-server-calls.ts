/*
 * Binds the requests about hosted servers to one session. Each goes through `requestMobileAccount`
 * with its path, a parser for the answer and a translated text for failure. The two reads share
 * one failure text; wake and restart post to a path built from the server's id and parse the
 * answer as the summary of a server.
 */
import {
  hostedServerPath,
  parseHostedServerCatalog,
  parseHostedServerList,
  parseHostedServerSummary,
} from '#/contracts/hosted-servers';
import { requestMobileAccount } from '#/features/auth/api/mobile-auth/account-request';
import type { MobileCredential } from '#/features/auth/api/mobile-auth/session-records';
import { currentText } from '#/i18n/text-bundle';

/**
 * Passed by `restart` alone; the other calls give no limit of their own.
 */
export const RESTART_TIMEOUT_MS = 30_000;

export type HostedServerCalls = ReturnType<typeof hostedServerCalls>;

/** What the account service does with the servers that it runs for the user. */
export function hostedServerCalls(session: MobileCredential) {
  // Translated once, when the calls are made: calls kept over a change of language would still
  // fail in the old one.
  const { t } = currentText();
  const loadFailed = t('mobile.server.hosted.loadFailed');
  const wakeFailed = t('mobile.server.hosted.wakeFailed');
  const restartFailed = t('mobile.server.hosted.restartFailed');
  const post = { method: 'POST' };
  return {
    list: () =>
      requestMobileAccount(session, '/v2/hosting/servers/', {}, parseHostedServerList, loadFailed),
    plans: () =>
      requestMobileAccount(session, '/v2/hosting/plans', {}, parseHostedServerCatalog, loadFailed),
    wake: (serverId: string) =>
      requestMobileAccount(
        session,
        hostedServerPath(serverId, 'wake'),
        post,
        parseHostedServerSummary,
        wakeFailed,
      ),
    restart: (serverId: string) =>
      requestMobileAccount(
        session,
        hostedServerPath(serverId, 'restart'),
        post,
        parseHostedServerSummary,
        restartFailed,
        RESTART_TIMEOUT_MS,
      ),
  };
}
