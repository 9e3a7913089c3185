import { useState } from 'react';
import type { AgentImportPreview } from '#/contracts/marketplace/agent-import';
import { SettingsPage, type SettingsPageProps } from '#/features/pages/components/settings-page';
import { canChange, type Obstacle } from '#/features/pages/model/page-state';
import { IncludeRow, NotesSection } from '#/features/servers/components/transfer-review-rows';
import {
  agentContents,
  exportDate,
  factLine,
  importCount,
  toggledKeys,
} from '#/features/servers/model/transfer-counts';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { Button, CallToAction, IconTile, Row, Spinning } from '#/ui';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { type ChannelChoice, importChoice } from '../model/import-choice';
import type { useAgentImport } from '../model/use-agent-import';

const NOTHING: ReadonlySet<string> = new Set();

export const uploadText = (t: TextBundle['t'], percent: number | null): string =>
  percent === null
    ? t('mobile.server.import.reading')
    : t('mobile.server.import.sending', { percent });

type ImportReviewProps = {
  page: SettingsPageProps & { obstacle: Obstacle | null };
  agentImport: ReturnType<typeof useAgentImport>;
  preview: AgentImportPreview;
};

/** What an archive holds, and what of it is to be imported. */
export function ImportReview({ page, agentImport, preview }: ImportReviewProps) {
  const { t, format } = useText();
  const [agentsOff, setAgentsOff] = useState(NOTHING);
  const [channelsOff, setChannelsOff] = useState(NOTHING);
  const { isBusy, isReading, isImporting, progress } = agentImport;
  const { agents, exportedAt, warnings } = preview;
  const chosen = importChoice(preview, { agents: agentsOff, channels: channelsOff });

  const selected = (count: number, total: number) =>
    t('mobile.server.import.selected', { selected: count, total });
  const agentCount = importCount(t, 'agent', chosen.agents.length);
  const channelCount = importCount(t, 'channel', chosen.channelKeys.length);
  const action =
    chosen.channelKeys.length > 0
      ? t('mobile.server.import.importBoth', { agents: agentCount, channels: channelCount })
      : t('mobile.server.import.importAgents', { agents: agentCount });
  const fileBytes = agents.reduce((sum, agent) => sum + agent.fileBytes, 0);
  const summary = [
    ...(exportedAt
      ? [t('mobile.server.import.exported', { date: exportDate(exportedAt, format) })]
      : []),
    fileBytes > 0
      ? t('mobile.server.import.fileSize', { size: format.fileSize(fileBytes) })
      : t('mobile.server.import.noFiles'),
  ];

  const apply = async () => {
    haptics.impact('light');
    const doubles = chosen.agents.filter(({ nameExists }) => nameExists);
    const question = {
      title: t('mobile.server.import.duplicatesTitle'),
      body: t('mobile.server.import.duplicatesBody', {
        names: doubles.map(({ name }) => name).join(', '),
      }),
      yes: t('mobile.server.import.duplicatesConfirm'),
      isHarmless: true,
    };
    if (doubles.length > 0 && !(await askFirst(question))) return;
    const keys = chosen.agents.map(({ key }) => key);
    await agentImport.apply({ keys, channelKeys: chosen.channelKeys });
  };
  return (
    <SettingsPage
      {...page}
      keepsContent
      footer={
        <CallToAction>
          <Button
            variant="primary"
            wide
            label={isImporting ? t('mobile.server.import.importing') : action}
            loading={isImporting}
            disabled={chosen.agents.length === 0 || isReading || !canChange(page.obstacle)}
            onPress={apply}
          />
        </CallToAction>
      }
    >
      <ToolsSection title={t('mobile.server.import.reviewTitle', { source: page.title })}>
        <Row
          title={importCount(t, 'agent', agents.length)}
          subtitle={factLine(summary)}
          wrap
          leading={<IconTile glyph={GLYPHS.fileZip} />}
        />
        <Row
          title={isReading ? uploadText(t, progress) : t('mobile.server.import.chooseAnother')}
          wrap
          leading={<IconTile glyph={GLYPHS.folder1} tone={isReading ? 'run' : 'default'} />}
          trailing={isReading && <Spinning />}
          disabled={isImporting || !canChange(page.obstacle)}
          onPress={isReading ? undefined : agentImport.choose}
        />
      </ToolsSection>
      <NotesSection title={t('mobile.server.import.warnings')} notes={warnings} />
      <ToolsSection
        title={t('mobile.server.import.agents')}
        footer={selected(chosen.agents.length, agents.length)}
      >
        {agents.map((agent) => {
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
    </SettingsPage>
  );
}

function channelText(t: TextBundle['t'], { channel, isPossible, without }: ChannelChoice): string {
  const contents = factLine([
    importCount(t, 'agent', channel.memberKeys.length),
    importCount(t, 'routine', channel.routineCount),
    importCount(t, 'memory', channel.memoryCount),
  ]);
  if (without.length === 0) return contents;
  const left = isPossible
    ? t('mobile.server.import.channelWithout', { names: without.join(', ') })
    : t('mobile.server.import.channelNeedsMember');
  return `${contents}\n${left}`;
}
