/*
 * Sums up a finished import: a count of what came along, then the names of the agents and
 * channels, then what was left out with its reason, then the warnings. The lists of names appear
 * only when they have entries, but the count is shown even at zero. `leftText` writes the footer
 * under the count from the same result that fills the lists.
 */
import type { RemoteAgentImportResult } from '#/contracts/marketplace/agent-import';
import { NotesSection } from '#/features/servers/components/transfer-review-rows';
import { importCount } from '#/features/servers/model/transfer-counts';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

/** What a server has made of an archive, and what it has left out. */
export function ImportResult({ result }: { result: RemoteAgentImportResult }) {
  const { t, sourceText } = useText();
  const { agents, channels, skipped, skippedChannels, warnings } = result;
  const agentCount = importCount(t, 'agent', agents.length);
  // Agents and channels share one list here, so their keys get a prefix to stay apart as React
  // keys. An agent and a channel that both have the key `main` become `agent:main` and
  // `channel:main`.
  const left = [
    ...skipped.map((item) => ({ ...item, id: `agent:${item.key}` })),
    ...skippedChannels.map((item) => ({ ...item, id: `channel:${item.key}` })),
  ];
  // Channels are mentioned in the title only if some were imported. With three agents and no
  // channel, it speaks of the agents alone.
  return (
    <>
      <ToolsSection title={t('mobile.server.import.resultTitle')} footer={leftText(t, result)}>
        <Row
          title={
            channels.length > 0
              ? t('mobile.server.import.importedBoth', {
                  agents: agentCount,
                  channels: importCount(t, 'channel', channels.length),
                })
              : t('mobile.server.import.importedAgents', { agents: agentCount })
          }
          wrap
          leading={<IconTile glyph={GLYPHS.checkCircle1} tone="ok" />}
        />
      </ToolsSection>
      {agents.length + channels.length > 0 && (
        <ToolsSection title={t('mobile.server.import.imported')}>
          {agents.map(({ agentId, name }) => (
            <Row key={agentId} title={name} wrap leading={<IconTile glyph={GLYPHS.usersThree} />} />
          ))}
          {channels.map(({ id, name }) => (
            <Row
              key={id}
              title={name}
              subtitle={t('mobile.server.import.channel')}
              wrap
              leading={<IconTile glyph={GLYPHS.messageText} />}
            />
          ))}
        </ToolsSection>
      )}
      {left.length > 0 && (
        <ToolsSection title={t('mobile.server.import.notImportedTitle')}>
          {left.map(({ id, name, reason }) => (
            <Row
              key={id}
              title={name}
              subtitle={sourceText(reason)}
              wrap
              leading={<IconTile glyph={GLYPHS.xmarkCircle} tone="bad" />}
            />
          ))}
        </ToolsSection>
      )}
      <NotesSection title={t('mobile.server.import.resultWarnings')} notes={warnings} />
    </>
  );
}

/** How much was left out; nothing where all of it came along. */
function leftText(
  t: TextBundle['t'],
  { skipped, skippedChannels }: RemoteAgentImportResult,
): string | undefined {
  // Both counts are made up front, though a count of zero is never shown: the branches below use
  // only those whose list has entries.
  const agents = importCount(t, 'agent', skipped.length);
  const channels = importCount(t, 'channel', skippedChannels.length);
  // Must come before the single cases. With two agents and one channel skipped, the next check
  // would also hold and would drop the channel from the text.
  if (skipped.length > 0 && skippedChannels.length > 0) {
    return t('mobile.server.import.notImportedBoth', { agents, channels });
  }
  if (skipped.length > 0) return t('mobile.server.import.notImported', { items: agents });
  if (skippedChannels.length > 0) {
    return t('mobile.server.import.notImported', { items: channels });
  }
  // Leaves the section without a footer.
  return undefined;
}
