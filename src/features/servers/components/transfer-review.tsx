/*
 * Shows what an import would take along, and later what came of it. TransferReview starts with
 * everything in the preview chosen, keeps what the user switches off in local state, and derives
 * the summary, the button text and the request from the agents that remain. Its apply hands their
 * keys and the settings choice to the transfer hook, whose result also serves as the steps of the
 * surrounding ArchiveReview. TransferResult shares none of that state and lays out what the server
 * reported.
 */
import { useState } from 'react';
import type {
  InstanceTransferPreview,
  RemoteInstanceTransferResult,
} from '#/contracts/hosts/instance-transfer';
import { agentProviderName } from '#/contracts/providers/agent-providers';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { agentContents, exportDate, toggledKeys, transferContents } from '../model/transfer-counts';
import type { useTransferImport } from '../model/use-transfer-import';
import { ArchiveReview, type ArchiveReviewProps } from './archive-review';
import { IncludeRow, NotesSection } from './transfer-review-rows';

/**
 * The whole result of useTransferImport is needed here, as it supplies isBusy and apply and is
 * also passed on as steps. The page goes through to ArchiveReview untouched.
 */
type TransferReviewProps = {
  page: ArchiveReviewProps['page'];
  transfer: ReturnType<typeof useTransferImport>;
  preview: InstanceTransferPreview;
};

/** What an archive holds, and what of it is to be imported. */
export function TransferReview({ page, transfer, preview }: TransferReviewProps) {
  const text = useText();
  const { t, format } = text;
  const { agents, hasSettings, appVersion: version, exportedAt, warnings } = preview;
  // Holds what is switched off instead of what is on, so the empty set means that every agent is
  // included. An agent that first turns up in a later preview is therefore on as well.
  const [excluded, setExcluded] = useState<ReadonlySet<string>>(new Set());
  // The preview is read for this on the first render only, so a later one does not reset the
  // choice. An archive without settings starts at false and shows no toggle that could change it.
  const [includeSettings, setIncludeSettings] = useState(hasSettings);
  // Keeps the order of the preview. With agents a, b and c and b excluded this is a and c, and the
  // size, the button count and the submitted keys all follow from it.
  const chosen = agents.filter(({ key }) => !excluded.has(key));
  const { isBusy } = transfer;

  // Shrinks as agents are switched off: 300 and 200 bytes make 500, and 300 once the second is
  // out. With none chosen the sum is 0.
  const fileBytes = chosen.reduce((sum, agent) => sum + agent.fileBytes, 0);
  const source = exportedAt
    ? t('mobile.server.transfer.source', { version, date: exportDate(exportedAt, format) })
    : t('mobile.server.transfer.sourceNoDate', { version });
  // The wording for settings alone also appears when the settings are off too; that case is
  // reported to ArchiveReview as isEmpty.
  const submit =
    chosen.length > 0
      ? t('mobile.server.transfer.submit', { count: chosen.length })
      : t('mobile.server.transfer.submitSettings');
  const apply = () => {
    haptics.impact('light');
    // Taken from the same render as the summary, so what is sent is what the user saw. Nothing
    // here waits for the import to end; the toggles are locked through isBusy.
    const keys = chosen.map(({ key }) => key);
    void transfer.apply({ keys, includeSettings });
  };
  return (
    <ArchiveReview
      page={page}
      kind="transfer"
      steps={transfer}
      heading={t('mobile.server.transfer.contains')}
      title={source}
      subtitle={joinFacts(...transferContents(text, chosen, fileBytes, includeSettings))}
      action={submit}
      isEmpty={chosen.length === 0 && !includeSettings}
      onImport={apply}
    >
      <NotesSection title={t('mobile.server.transfer.importWarnings')} notes={warnings} />
      {agents.length > 0 && (
        <ToolsSection title={t('mobile.server.transfer.importAgents')}>
          {agents.map((agent) => (
            <IncludeRow
              key={agent.key}
              title={agent.name}
              subtitle={joinFacts(
                agentContents(t, agent),
                agent.fileBytes > 0 && format.fileSize(agent.fileBytes),
                agent.nameExists && t('mobile.server.transfer.nameExists'),
              )}
              value={!excluded.has(agent.key)}
              disabled={isBusy}
              onChange={(isChosen) => setExcluded(toggledKeys(excluded, agent.key, isChosen))}
            />
          ))}
        </ToolsSection>
      )}
      {hasSettings && (
        <ToolsSection footer={t('mobile.server.transfer.importSettingsNote')}>
          <IncludeRow
            title={t('mobile.server.transfer.importSettings')}
            leading={<IconTile glyph={GLYPHS.gear} />}
            value={includeSettings}
            disabled={isBusy}
            onChange={setIncludeSettings}
          />
        </ToolsSection>
      )}
    </ArchiveReview>
  );
}

/** What a server has made of an archive, and what is left to do. */
export function TransferResult({ result }: { result: RemoteInstanceTransferResult }) {
  const { t, sourceText } = useText();
  // The section of imported agents is shown even when there are none, with its footer on what
  // comes next, while the others need at least one entry. A provider is the key of its own row, so
  // signIn has to name each provider once.
  const { agents, signIn, skipped, warnings } = result;
  return (
    <>
      <ToolsSection
        title={t('mobile.server.transfer.imported', { count: agents.length })}
        footer={t('mobile.server.transfer.next')}
      >
        {agents.map(({ agentId, name }) => (
          <Row
            key={agentId}
            title={name}
            wrap
            leading={<IconTile glyph={GLYPHS.usersThree} tone="ok" />}
          />
        ))}
      </ToolsSection>
      {signIn.length > 0 && (
        <ToolsSection
          title={t('mobile.server.transfer.signIn')}
          footer={t('mobile.server.transfer.signInNote')}
        >
          {signIn.map((provider) => (
            <Row
              key={provider}
              title={agentProviderName(provider)}
              wrap
              leading={<IconTile glyph={GLYPHS.key} tone="warn" />}
            />
          ))}
        </ToolsSection>
      )}
      {skipped.length > 0 && (
        <ToolsSection title={t('mobile.server.transfer.notImported')}>
          {skipped.map(({ key, name, reason }) => (
            <Row
              key={key}
              title={name}
              subtitle={sourceText(reason)}
              wrap
              leading={<IconTile glyph={GLYPHS.xmark} tone="bad" />}
            />
          ))}
        </ToolsSection>
      )}
      <NotesSection title={t('mobile.server.transfer.warnings')} notes={warnings} />
    </>
  );
}
