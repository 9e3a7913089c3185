/*
 * Offers the two ways into a server transfer, one link to the export screen and one to the import
 * screen. Both carry the serverId, so the next screen is about the same server. They are rendered
 * only while canChange accepts the obstacle of the page; otherwise SettingsPage gets that obstacle
 * and no content.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useTransferPage } from '../model/use-transfer-page';

/** Leads to both ends of a move from one server to another. */
export function ServerTransferScreen() {
  const { t } = useText();
  // Only the links need serverId, so it is split off and the rest, obstacle included, is spread
  // onto SettingsPage. The title follows the spread and wins over one in it.
  const { serverId, ...page } = useTransferPage();
  return (
    <SettingsPage {...page} title={t('mobile.server.route.transfer')}>
      {canChange(page.obstacle) && (
        <>
          <Note glyph={GLYPHS.arrowsTwoWay}>{t('mobile.server.transfer.lede')}</Note>
          <ToolsSection
            title={t('mobile.server.transfer.title')}
            footer={t('mobile.server.transfer.notMoved')}
          >
            <LinkRow
              glyph={GLYPHS.upload}
              title={t('mobile.server.transfer.export')}
              subtitle={t('mobile.server.transfer.exportNote')}
              href={{ pathname: '/server-settings/transfer-export', params: { serverId } }}
            />
            <LinkRow
              glyph={GLYPHS.download}
              title={t('mobile.server.transfer.import')}
              subtitle={t('mobile.server.transfer.importNote')}
              href={{ pathname: '/server-settings/transfer-import', params: { serverId } }}
            />
          </ToolsSection>
        </>
      )}
    </SettingsPage>
  );
}
