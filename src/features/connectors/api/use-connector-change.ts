import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { type Change, type ChangeOptions, useChange } from '#/shared/lib/use-change';
import type { MobileConnectorId } from '../model/connector-states';
import { CONNECTOR_TITLE_KEYS } from '../model/connector-texts';
import type { ConnectorRead } from './use-server-connectors';

/** What each page of a connector gets. It is drawn once the server has told how the connector stands. */
export type ConnectorPageProps<Status> = {
  server: WorkspaceServer;
  status: Status;
  /** Asks the server again, and fails when it does not tell. */
  readNow: ConnectorRead<Status>['readNow'];
  /** For all that the page does; the frame around tells what has failed. */
  change: ConnectorChange;
  /** The server can't be told anything now. */
  isOff: boolean;
};

export type ConnectorChange = Omit<Change, 'run'> & {
  run(send: () => unknown, rules?: Partial<ChangeOptions>): Promise<boolean>;
};

/**
 * Changes a connector, one thing at a time, and reads then how it stands.
 *
 * ```tsx
 * const { run, isBusy } = useConnectorChange('github', readNow);
 * const cancel = () => run(() => githubConnector('githubCancel', server.id));
 * ```
 */
export function useConnectorChange(
  id: MobileConnectorId | null,
  readNow?: () => Promise<unknown>,
): ConnectorChange {
  const { t } = useText();
  const change = useChange();
  return {
    ...change,
    async run(send, rules) {
      const hasWorked = await change.run(send, {
        failed: 'mobile.server.connectors.actionFailed',
        failedParams: { name: id ? t(CONNECTOR_TITLE_KEYS[id]) : '' },
        ...rules,
      });
      // The page itself tells when this fails.
      void readNow?.().catch(() => {});
      return hasWorked;
    },
  };
}
