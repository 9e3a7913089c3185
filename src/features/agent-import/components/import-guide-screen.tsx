/*
 * Picks one of three views from the state of a single `useAgentImport`: the result once there is
 * one, else the review of the archive that was read, else the steps for exporting and choosing it.
 * The route gives the source, which sets the title, the opening note and the steps. The views
 * share the props in `page`.
 */
import { useLocalSearchParams } from 'expo-router';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { uploadText } from '#/features/servers/components/archive-review';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { Note } from '#/ui/blocks/cards';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, ProgressBar, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { IMPORT_SOURCE_NAMES, parseSource } from '../model/import-sources';
import { useAgentImport } from '../model/use-agent-import';
import { useImportPage } from '../model/use-import-page';
import { ExportSteps } from './export-steps';
import { ImportResult } from './import-result';
import { ImportReview } from './import-review';

/** Leads from another agent app to its agents on the server: exported there, chosen, looked through, imported. */
export function ServerImportGuideScreen() {
  const { t } = useText();
  // A route parameter can be missing or repeated, so it is cut to one value first. `parseSource`
  // turns an unknown one into `grok-bot`, so the lookups below find an entry.
  const source = parseSource(firstOf(useLocalSearchParams<{ source?: string }>().source));
  const { serverId, ...common } = useImportPage();
  const agentImport = useAgentImport(serverId);
  const { preview, result, isReading, progress, choose } = agentImport;
  const page = { ...common, title: IMPORT_SOURCE_NAMES[source], form: agentImport };

  // Comes before the preview, so a finished import shows its result even while a preview is still
  // held.
  if (result) {
    return (
      <SettingsPage {...page} keepsContent hideOfflineNote>
        <ImportResult result={result} />
      </SettingsPage>
    );
  }
  // The token as key makes React mount a new review for another archive. Without it, agents
  // switched off in the last one would stay off in the next.
  if (preview) {
    return (
      <ImportReview key={preview.token} page={page} agentImport={agentImport} preview={preview} />
    );
  }
  // While a file is read, the row has no press handler, so a second one can't be chosen.
  // `progress` is a percentage, the bar takes a fraction: 45 becomes 0.45. When it is null, only
  // the spinner shows.
  return (
    <SettingsPage {...page}>
      <Note glyph={GLYPHS.download}>
        {t(`mobile.server.import.${source === 'grok-bot' ? 'grokLede' : 'hermesLede'}`)}
      </Note>
      <ExportSteps source={source} />
      <ToolsSection
        title={t('mobile.server.import.step3')}
        footer={t('mobile.server.import.chooseNote')}
      >
        <Row
          title={isReading ? uploadText(t, 'import', progress) : t('mobile.server.import.choose')}
          subtitle={isReading && progress !== null && <ProgressBar value={progress / 100} />}
          wrap
          leading={<IconTile glyph={GLYPHS.fileZip} tone={isReading ? 'run' : 'default'} />}
          trailing={isReading && <Spinning />}
          disabled={!isReading && !canChange(page.obstacle)}
          // A row that is off would look as if nothing went on.
          onPress={isReading ? undefined : choose}
        />
      </ToolsSection>
    </SettingsPage>
  );
}
