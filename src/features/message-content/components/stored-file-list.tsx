import type { ReactElement } from 'react';
import type { StorageUsage } from '#/contracts/hosts/storage-usage';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Footnote } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import { useDisabled } from '#/ui/primitives/fieldset';
import type { MeasureStorage } from '../model/use-storage-report';
import { StoredFile } from './stored-file';

const ESTIMATED_ROW = 57;

type Props = {
  serverId: string;
  usage: Pick<StorageUsage, 'files' | 'truncated'>;
  /** The user's role lets them delete files, where a file can be deleted at all. */
  canDelete: boolean;
  onMeasure: MeasureStorage;
  /** Stands above the files, and scrolls with them. */
  header: ReactElement;
};

/** The files on a server's disk: thousands of them, of which those in sight alone are drawn and loaded. */
export function StoredFileList({ serverId, usage, canDelete, onMeasure, header }: Props) {
  const { t } = useText();
  const { files, truncated } = usage;
  const isOff = useDisabled();
  const measure = useLatestCallback(onMeasure);
  // It would wait for the server, and the mark with it.
  const { refreshing, refresh } = useRefreshing(async () => isOff || measure());
  return (
    <PulledList
      data={files}
      keyExtractor={({ id }) => id}
      extraData={canDelete}
      renderItem={({ item, index }) => (
        <ListCell first={index === 0} last={index === files.length - 1}>
          <StoredFile
            // Nothing of one file may stay in a row that is used again for another.
            key={item.id}
            serverId={serverId}
            file={item}
            canDelete={canDelete && item.deletable}
            onChanged={measure}
          />
        </ListCell>
      )}
      recycleItems
      estimatedItemSize={ESTIMATED_ROW}
      refreshing={refreshing}
      onRefresh={refresh}
      header={header}
      footer={truncated ? <Footnote>{t('mobile.agent.files.truncated')}</Footnote> : undefined}
    />
  );
}
