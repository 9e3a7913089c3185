import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { type Change, type ChangeOptions, useChange } from '#/shared/lib/use-change';
import { Box, Chip, Note, ProfileHeader, SIZES } from '#/ui';
import type { ConnectorRead } from '../api/use-server-connectors';
import type { MobileConnectorId } from '../model/connector-states';
import { CONNECTOR_TITLE_KEYS } from '../model/connector-texts';
import { ConnectorLogo } from './connector-logo';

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

type ConnectorHeaderProps = {
  id: MobileConnectorId;
  status?: string;
  /** It needs the user. */
  attention?: boolean;
  description: string;
  /** What the server itself reports as wrong. */
  error?: string | null;
};

/** The top of a connector's page. */
export function ConnectorHeader({
  id,
  status,
  attention = false,
  description,
  error,
}: ConnectorHeaderProps) {
  const { t } = useText();
  return (
    <>
      <ProfileHeader
        avatar={<ConnectorLogo id={id} size={SIZES.profileAvatar} />}
        title={t(CONNECTOR_TITLE_KEYS[id])}
        subtitle={description}
      />
      {status ? (
        <Box row justify="center" mb="m">
          <Chip label={status} tone={attention ? 'warn' : 'default'} />
        </Box>
      ) : null}
      {error ? <Note tone="bad">{error}</Note> : null}
    </>
  );
}
