/*
 * Takes an archive from choice to import on one screen. The import hook holds the whole state, and
 * the screen picks its view from it: the result if there is one, else the review of a preview,
 * else the row for choosing a file. The page settings are built once and shared by these views.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, ProgressBar, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useTransferImport } from '../model/use-transfer-import';
import { useTransferPage } from '../model/use-transfer-page';
import { uploadText } from './archive-review';
import { TransferResult, TransferReview } from './transfer-review';

/** Brings the archive of another server to this one: chosen, looked through, and then imported. */
export function ServerTransferImportScreen() {
  const { t } = useText();
  const { serverId, ...common } = useTransferPage();
  const transfer = useTransferImport(serverId);
  const { preview, result, isReading, progress } = transfer;
  const page = { ...common, title: t('mobile.server.route.transferImport'), form: transfer };

  // Checked before the preview, so the result shows even if a preview is still held.
  if (result) {
    return (
      <SettingsPage {...page} keepsContent hideOfflineNote>
        <TransferResult result={result} />
      </SettingsPage>
    );
  }
  if (preview) {
    // The token as key mounts a new review for each preview, so state from one archive does not
    // carry over to the next.
    return <TransferReview key={preview.token} page={page} transfer={transfer} preview={preview} />;
  }
  // The row stays during reading even if an obstacle comes up, which keeps the progress in view.
  // Progress runs in percent and the bar takes a fraction, so 40 becomes 0.4; while it is null,
  // the spinner shows without a bar.
  return (
    <SettingsPage {...page}>
      {(isReading || canChange(page.obstacle)) && (
        <ToolsSection
          title={t('mobile.server.transfer.import')}
          footer={t('mobile.server.transfer.importLede')}
        >
          <Row
            title={
              isReading ? uploadText(t, 'transfer', progress) : t('mobile.server.transfer.choose')
            }
            subtitle={isReading && progress !== null && <ProgressBar value={progress / 100} />}
            wrap
            leading={<IconTile glyph={GLYPHS.fileZip} tone={isReading ? 'run' : 'default'} />}
            trailing={isReading && <Spinning />}
            // A row that is off would look as if nothing went on.
            onPress={isReading ? undefined : transfer.choose}
          />
        </ToolsSection>
      )}
    </SettingsPage>
  );
}
