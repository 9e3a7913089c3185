/*
 * Lets the user switch off agents and channels of an archive before the import. Two sets of
 * switched-off keys are the only state here; `importChoice` works out from them and the preview
 * what is chosen, and the counts, the switches and the call to `apply` all use that one answer.
 * Warnings and totals come straight from the preview, so they don't move with the switches.
 */
import { useState } from 'react';
import type { AgentImportPreview } from '#/contracts/marketplace/agent-import';
import {
  ArchiveReview,
  type ArchiveReviewProps,
} from '#/features/servers/components/archive-review';
import { IncludeRow, NotesSection } from '#/features/servers/components/transfer-review-rows';
import {
  agentContents,
  exportDate,
  importCount,
  toggledKeys,
} from '#/features/servers/model/transfer-counts';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { type ChannelChoice, importChoice } from '../model/import-choice';
import type { useAgentImport } from '../model/use-agent-import';

/**
 * The start value of both sets below. It is shared, so it must not be changed in place; the type
 * forbids it.
 */
const NOTHING: ReadonlySet<string> = new Set();

type ImportReviewProps = {
  page: ArchiveReviewProps['page'];
  agentImport: ReturnType<typeof useAgentImport>;
  preview: AgentImportPreview;
};

/** What an archive holds, and what of it is to be imported. */
export function ImportReview({ page, agentImport, preview }: ImportReviewProps) {
  const { t, format } = useText();
  // Holds what is off, not what is on, so the empty set means that everything is chosen at first.
  const [agentsOff, setAgentsOff] = useState(NOTHING);
  const [channelsOff, setChannelsOff] = useState(NOTHING);
  const { isBusy } = agentImport;
  const { agents, exportedAt, warnings } = preview;
  // Worked out anew on each render, so a channel follows its agents at once. Switching off its
  // last agent leaves `channelsOff` alone: when an agent comes back, the channel returns as the
  // user had set it.
  const chosen = importChoice(preview, { agents: agentsOff, channels: channelsOff });

  const selected = (count: number, total: number) =>
    t('mobile.server.import.selected', { selected: count, total });
  const agentCount = importCount(t, 'agent', chosen.agents.length);
  const channelCount = importCount(t, 'channel', chosen.channelKeys.length);
  const action =
    chosen.channelKeys.length > 0
      ? t('mobile.server.import.importBoth', { agents: agentCount, channels: channelCount })
      : t('mobile.server.import.importAgents', { agents: agentCount });
  // Counts the files of the whole archive, chosen or not: agents with 1000 and 500 bytes give 1500
  // even when one is switched off. A sum of zero is worded as having no files.
  const fileBytes = agents.reduce((sum, agent) => sum + agent.fileBytes, 0);
  const summary = joinFacts(
    exportedAt && t('mobile.server.import.exported', { date: exportDate(exportedAt, format) }),
    fileBytes > 0
      ? t('mobile.server.import.fileSize', { size: format.fileSize(fileBytes) })
      : t('mobile.server.import.noFiles'),
  );

  const apply = async () => {
    haptics.impact('light');
    // Only chosen agents matter here. One whose name is already taken but which is switched off
    // raises no question.
    const doubles = chosen.agents.filter(({ nameExists }) => nameExists);
    const question = {
      title: t('mobile.server.import.duplicatesTitle'),
      body: t('mobile.server.import.duplicatesBody', {
        names: doubles.map(({ name }) => name).join(t('format.list.separator')),
      }),
      yes: t('mobile.server.import.duplicatesConfirm'),
      isHarmless: true,
    };
    // A no ends it before anything is sent, and the switches stay as they are. Without doubles the
    // import starts straight away.
    if (doubles.length > 0 && !(await askFirst(question))) return;
    // The server gets keys, not names, since names need not be unique. `channelKeys` already lacks
    // the channels that have no chosen agent left.
    const keys = chosen.agents.map(({ key }) => key);
    await agentImport.apply({ keys, channelKeys: chosen.channelKeys });
  };
  return (
    <ArchiveReview
      page={page}
      kind="import"
      steps={agentImport}
      heading={t('mobile.server.import.reviewTitle', { source: page.title })}
      title={importCount(t, 'agent', agents.length)}
      subtitle={summary}
      action={action}
      isEmpty={chosen.agents.length === 0}
      onImport={apply}
    >
      <NotesSection title={t('mobile.server.import.warnings')} notes={warnings} />
      <ToolsSection
        title={t('mobile.server.import.agents')}
        footer={selected(chosen.agents.length, agents.length)}
      >
        {agents.map((agent) => {
          // A name that is already taken adds a second line under the contents. The row can still
          // be switched on; the question comes on import.
          const { key, name, nameExists } = agent;
          const contents = agentContents(t, agent);
          return (
            <IncludeRow
              key={key}
              title={name}
              subtitle={
                nameExists
                  ? `${contents}\n${t('mobile.server.import.nameExists', { name })}`
                  : contents
              }
              value={!agentsOff.has(key)}
              disabled={isBusy}
              onChange={(isOn) => setAgentsOff(toggledKeys(agentsOff, key, isOn))}
            />
          );
        })}
      </ToolsSection>
      {chosen.channels.length > 0 && (
        <ToolsSection
          title={t('mobile.server.import.channels')}
          footer={selected(chosen.channelKeys.length, chosen.channels.length)}
        >
          {chosen.channels.map((choice) => (
            <IncludeRow
              key={choice.channel.key}
              title={choice.channel.name}
              subtitle={channelText(t, choice)}
              value={choice.isChosen}
              disabled={isBusy || !choice.isPossible}
              onChange={(isOn) =>
                setChannelsOff(toggledKeys(channelsOff, choice.channel.key, isOn))
              }
            />
          ))}
        </ToolsSection>
      )}
    </ArchiveReview>
  );
}

/**
 * The line under a channel: what it holds, and below that what its switched-off agents mean for
 * it. The counts are those of the archive, so the number of members stays the same when some are
 * left out.
 */
function channelText(t: TextBundle['t'], { channel, isPossible, without }: ChannelChoice): string {
  const contents = joinFacts(
    importCount(t, 'agent', channel.memberKeys.length),
    importCount(t, 'routine', channel.routineCount),
    importCount(t, 'memory', channel.memoryCount),
  );
  if (without.length === 0) return contents;
  // Of two members with one switched off, the channel is still possible and the text names the
  // missing one. With both off it can't be imported, and the text says that it needs a member.
  const left = isPossible
    ? t('mobile.server.import.channelWithout', { names: without.join(t('format.list.separator')) })
    : t('mobile.server.import.channelNeedsMember');
  return `${contents}\n${left}`;
}
