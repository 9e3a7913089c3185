/*
 * Shows the files from the latest measurement of a server's disk. The storage query supplies both
 * the usage and the state from which the obstacle is worked out, and `measure` serves the retry of
 * the page as well as the list. Deleting is offered to administrators only.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { StoredFileList } from '#/features/message-content/components/stored-file-list';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useText } from '#/i18n/text-bundle';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { useServerStorage } from '../model/use-server-storage';

/** Every file on a server's disk. */
export function ServerStorageFilesScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { available, query, measure } = useServerStorage(serverId);
  const obstacle = useObstacle(serverId, { allowed: available, data: readState(query) });
  // Undefined until something has been measured, and then no list is drawn. A measurement without
  // files still draws the list, with the empty state as its header; otherwise the header is only a
  // gap.
  const usage = query.data;
  return (
    <SettingsPage
      title={t('mobile.server.route.storageFiles')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        refused: 'mobile.workspace.error.filesUnsupported',
        failed: 'mobile.server.storage.loadFailed',
      }}
      onRetry={measure}
      scroll={false}
    >
      {usage && (
        <StoredFileList
          serverId={serverId}
          usage={usage}
          canDelete={canAdministerServer(server?.role)}
          onMeasure={measure}
          header={
            usage.files.length === 0 ? (
              <EmptyState glyph={GLYPHS.files} title={t('mobile.server.storage.noFiles')} />
            ) : (
              <Box pt="l" />
            )
          }
        />
      )}
    </SettingsPage>
  );
}
