/*
 * Turns a server record into a chip whose label also serves, after the server's name, as its
 * accessibility label.
 */
import { serverStatusLabel, showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Chip } from '#/ui/blocks/controls';

/** Whether a server is online, in a word. */
export function ServerStatusChip({ server }: { server: WorkspaceServer }) {
  const { t } = useText();
  const label = serverStatusLabel(server, t);
  // Matters only where `showsOnline` is false: an error then shows as bad, other states stay
  // neutral.
  const offlineTone = server.state === 'error' ? 'bad' : 'default';
  return (
    <Chip
      label={label}
      tone={showsOnline(server) ? 'ok' : offlineTone}
      accessibilityLabel={`${server.name}: ${label}`}
    />
  );
}
