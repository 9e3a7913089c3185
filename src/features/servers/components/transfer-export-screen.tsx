/*
 * Exports chosen agents of a server, with or without their files and the server's settings, and
 * then offers the saved file for sharing. A summary query supplies the agents and sizes, the
 * screen holds the choices, and the transfer hook does the export and reports whether it is busy
 * or saved. That saved flag decides which of two bodies is shown: the choices with the export
 * button, or the steps that follow.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { TransferAgent } from '#/contracts/hosts/instance-transfer';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { queryKeys } from '#/features/workspace/model/query-keys';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { agentContents, toggledKeys, transferContents } from '../model/transfer-counts';
import { useTransferExport } from '../model/use-transfer-export';
import { useTransferPage } from '../model/use-transfer-page';
import { IncludeRow } from './transfer-review-rows';

/** Puts agents and settings of a server into a file, and hands that on. */
export function ServerTransferExportScreen() {
  const { t } = useText();
  const { serverId } = useSettingsServer();
  const { loadInstanceTransferSummary } = useMobileWorkspaceActions();
  const available = useMobileWorkspaceSelector((workspace) =>
    workspace.canTransferServer(serverId),
  );
  // Nothing outlives the visit: with both times at 0 the summary is dropped once the screen is
  // gone and read anew on the next opening, so the agents and sizes on offer are not those of an
  // earlier visit. With retry off, a failure shows after the first attempt.
  const summary = useQuery({
    queryKey: queryKeys.instanceTransferSummary(useQueryScope(), serverId),
    queryFn: () => loadInstanceTransferSummary(serverId),
    enabled: available,
    retry: false,
    staleTime: 0,
    gcTime: 0,
  });
  const transfer = useTransferExport(serverId);
  const { isBusy, isSaved } = transfer;
  // Once the file is saved the page counts as ready, whatever state the summary is in. The server
  // id is taken out so that the rest can be spread onto the page.
  const { serverId: _, ...page } = useTransferPage(isSaved ? 'ready' : readState(summary));
  // The file is on the phone, and can be shared while the server is away.
  const obstacle = isSaved && page.obstacle === 'away' ? null : page.obstacle;

  // Holds what is left out and not what goes in, so it needs no filling when the summary arrives:
  // agents start out chosen, and one that first appears after a refresh is chosen too.
  const [excluded, setExcluded] = useState<ReadonlySet<string>>(new Set());
  const [includeFiles, setIncludeFiles] = useState(true);
  const [includeSettings, setIncludeSettings] = useState(true);
  const agents = summary.data?.agents ?? [];
  // With agents a, b, c and b excluded, this gives a and c in the summary's order. An excluded id
  // whose agent has since gone matches nothing and does no harm.
  const chosen = agents.filter(({ id }) => !excluded.has(id));
  const exportFile = () =>
    transfer.exportFile({ agentIds: chosen.map(({ id }) => id), includeFiles, includeSettings });
  // After saving, the export button, the refresh and the choices all give way to the saved steps.
  // Until then the button needs at least one chosen agent, so the settings cannot be exported on
  // their own.
  return (
    <SettingsPage
      {...page}
      title={t('mobile.server.route.transferExport')}
      obstacle={obstacle}
      onRefresh={isSaved ? undefined : summary.refetch}
      form={transfer}
      footer={
        !isSaved &&
        summary.data && (
          <CallToAction>
            <Button
              variant="primary"
              wide
              glyph={GLYPHS.upload}
              label={t(
                isBusy ? 'mobile.server.transfer.exporting' : 'mobile.server.transfer.exportFile',
              )}
              loading={isBusy}
              disabled={chosen.length === 0 || !canChange(obstacle)}
              onPress={exportFile}
            />
          </CallToAction>
        )
      }
    >
      {isSaved && <SavedArchive transfer={transfer} />}
      {!isSaved && summary.data && (
        <>
          <Contents agents={chosen} includeFiles={includeFiles} includeSettings={includeSettings} />
          <ToolsSection footer={t('mobile.server.transfer.includeFilesNote')}>
            <IncludeRow
              title={t('mobile.server.transfer.includeFiles')}
              leading={<IconTile glyph={GLYPHS.files} />}
              value={includeFiles}
              disabled={isBusy}
              onChange={setIncludeFiles}
            />
          </ToolsSection>
          <ToolsSection footer={t('mobile.server.transfer.includeSettingsNote')}>
            <IncludeRow
              title={t('mobile.server.transfer.includeSettings')}
              leading={<IconTile glyph={GLYPHS.gear} />}
              value={includeSettings}
              disabled={isBusy}
              onChange={setIncludeSettings}
            />
          </ToolsSection>
          <ToolsSection title={t('mobile.server.transfer.exportAgents')}>
            {agents.length === 0 && <Row title={t('mobile.server.roles.noAgents')} wrap />}
            {agents.map((agent) => (
              <AgentRow
                key={agent.id}
                agent={agent}
                includeFiles={includeFiles}
                isChosen={!excluded.has(agent.id)}
                disabled={isBusy}
                onChange={(isChosen) => setExcluded(toggledKeys(excluded, agent.id, isChosen))}
              />
            ))}
          </ToolsSection>
        </>
      )}
    </SettingsPage>
  );
}

type ContentsProps = {
  agents: readonly TransferAgent[];
  includeFiles: boolean;
  includeSettings: boolean;
};

/**
 * Receives the chosen agents alone, so the lines follow each toggle on the screen and describe the
 * file as it would be exported now.
 */
function Contents({ agents, includeFiles, includeSettings }: ContentsProps) {
  const text = useText();
  const { t } = text;
  // Agents of 100 and 250 bytes give 350. With files left out, or no agent chosen, the size is 0.
  const bytes = includeFiles ? agents.reduce((sum, { fileBytes }) => sum + fileBytes, 0) : 0;
  // Each line serves as its own key, so the lines for one summary have to differ from each other.
  return (
    <ToolsSection
      title={t('mobile.server.transfer.contains')}
      footer={t('mobile.server.transfer.notMoved')}
    >
      {transferContents(text, agents, bytes, includeSettings).map((line) => (
        <Row key={line} title={line} wrap />
      ))}
    </ToolsSection>
  );
}

type AgentRowProps = {
  agent: TransferAgent;
  includeFiles: boolean;
  /**
   * The reverse of what the screen stores: true means that the agent's id is not in the excluded
   * set.
   */
  isChosen: boolean;
  disabled: boolean;
  onChange: (isChosen: boolean) => void;
};

function AgentRow({ agent, includeFiles, isChosen, disabled, onChange }: AgentRowProps) {
  const { t, format } = useText();
  // An agent whose files come to 0 bytes shows no size, even while files are included.
  const hasFiles = includeFiles && agent.fileBytes > 0;
  // With files left out, a copy with a count of 0 is described, so the subtitle does not speak of
  // files that stay behind. Copying matters because the agent belongs to the cached query data,
  // which must not be changed in place.
  const contents = agentContents(t, includeFiles ? agent : { ...agent, fileCount: 0 });
  return (
    <IncludeRow
      title={agent.name}
      subtitle={joinFacts(contents, hasFiles && format.fileSize(agent.fileBytes))}
      value={isChosen}
      disabled={disabled}
      onChange={onChange}
    />
  );
}

/**
 * The first two rows only explain and cannot be pressed. The last two act on the transfer, and
 * both are off while it is busy, so that sharing and exporting again do not overlap.
 */
function SavedArchive({ transfer }: { transfer: ReturnType<typeof useTransferExport> }) {
  const { t } = useText();
  return (
    <ToolsSection title={t('mobile.server.transfer.saved')}>
      <Row
        title={t('mobile.server.transfer.savedStep1')}
        subtitle={t('mobile.server.transfer.savedStep1Note')}
        wrap
        leading={<IconTile glyph={GLYPHS.check} tone="ok" />}
      />
      <Row
        title={t('mobile.server.transfer.savedStep2')}
        subtitle={t('mobile.server.transfer.savedStep2Note')}
        wrap
        leading={<IconTile glyph={GLYPHS.upload} />}
      />
      <Row
        title={t('mobile.server.transfer.shareAgain')}
        wrap
        leading={<IconTile glyph={GLYPHS.share} tone="run" />}
        disabled={transfer.isBusy}
        onPress={transfer.share}
      />
      <Row
        title={t('mobile.server.transfer.exportAgain')}
        wrap
        leading={<IconTile glyph={GLYPHS.refresh} />}
        disabled={transfer.isBusy}
        onPress={transfer.exportAgain}
      />
    </ToolsSection>
  );
}
