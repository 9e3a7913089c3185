/*
 * Lists the apps that agents can be brought from and leads to the guide with the server and the
 * chosen source in the address. The rows appear only while the page's obstacle allows changes. One
 * further row leads to the transfer between servers, under a check of its own.
 */
import type { AgentImportSkillSource } from '#/contracts/marketplace/agent-import';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { IMPORT_SOURCE_NAMES } from '../model/import-sources';
import { useImportPage } from '../model/use-import-page';

/**
 * Each source with the text key of its note, in the order of the rows. The ids also go into the
 * address, where the guide reads them back with `parseSource`.
 */
const SOURCES: readonly [AgentImportSkillSource, MobileKey][] = [
  ['hermes-agent', 'mobile.server.import.hermesNote'],
  ['grok-bot', 'mobile.server.import.grokNote'],
];

/** Asks where the agents come from that a server is to get. */
export function ServerImportScreen() {
  const { t } = useText();
  // `serverId` is taken out because the links need it; the rest are props for the page.
  const { serverId, ...page } = useImportPage();
  // Decides only about the transfer row. The sources depend on the obstacle, which includes the
  // check for importing agents.
  const { canTransferServer } = useServerChecks(serverId, 'canTransferServer');
  return (
    <SettingsPage {...page} title={t('mobile.server.route.import')}>
      {canChange(page.obstacle) && (
        <ToolsSection
          title={t('mobile.server.import.sourceTitle')}
          footer={t('mobile.server.import.sourceLede')}
        >
          {SOURCES.map(([source, note]) => (
            <LinkRow
              key={source}
              glyph={GLYPHS.monitorCode}
              title={IMPORT_SOURCE_NAMES[source]}
              subtitle={t(note)}
              href={{ pathname: '/server-settings/import-guide', params: { serverId, source } }}
            />
          ))}
          {canTransferServer && (
            <LinkRow
              glyph={GLYPHS.arrowsTwoWay}
              title={t('mobile.server.import.transfer')}
              subtitle={t('mobile.server.import.transferNote')}
              href={{ pathname: '/server-settings/transfer', params: { serverId } }}
            />
          )}
        </ToolsSection>
      )}
    </SettingsPage>
  );
}
