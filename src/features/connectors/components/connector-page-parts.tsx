import { useText } from '#/i18n/text-bundle';
import { Note, ProfileHeader } from '#/ui/blocks/cards';
import { Chip } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';
import { SIZES } from '#/ui/tokens';
import type { MobileConnectorId } from '../model/connector-states';
import { CONNECTOR_TITLE_KEYS } from '../model/connector-texts';
import { ConnectorLogo } from './connector-logo';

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
