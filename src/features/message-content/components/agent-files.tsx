/*
 * Shows how much disk space one agent takes up on its server: the sum, some categories, the
 * largest chats, and then the files. The screen owns the report query and passes its result down.
 * One function, measure, serves both as the page's retry and as the file list's way to ask for new
 * numbers. The sums are the header of the file list, which is why the page itself is told not to
 * scroll.
 */
import type { StorageUsage } from '#/contracts/hosts/storage-usage';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { useAgentPage, useAgentPageParams } from '#/features/agents/model/use-agent-page';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { readState } from '#/features/pages/model/page-state';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { largestFirst, sumOfBytes } from '../model/storage-sums';
import { type MeasureStorage, useStorageReport } from '../model/use-storage-report';
import { StoredFileList } from './stored-file-list';

/** What one agent keeps on its server's disk. */
export function AgentFilesScreen() {
  const { t } = useText();
  const { agentId } = useAgentPageParams();
  const { serverId, available } = useAgentPage();
  const { canReadServerStorage } = useServerChecks(serverId, 'canReadServerStorage');
  const { loadAgentStorage } = useMobileWorkspaceActions();
  // The key holds the scope, the server and the agent, so that reports of different agents or
  // sessions are never mixed up. With a gcTime of 0 the report is dropped as soon as nothing on
  // screen uses it, so a later visit doesn't start from old numbers. Nothing is asked while the
  // agent page is unavailable.
  const { query, measure } = useStorageReport(
    queryKeys.agentRecord(useQueryScope(), serverId, agentId, 'storage'),
    (isAnew) => loadAgentStorage(agentId, serverId, isAnew),
    { enabled: available, gcTime: 0 },
  );
  // Undefined until the first report is there, so the content below checks it before drawing.
  const usage = query.data;
  return (
    <AgentPageScreen
      title={t('mobile.agent.info.files.title')}
      allowed={canReadServerStorage}
      data={readState(query)}
      texts={{
        stale: 'mobile.computer.settings.offline',
        refused: 'mobile.agent.info.filesUnsupported',
        failed: 'mobile.agent.info.files.failed',
      }}
      onRetry={measure}
      scroll={false}
    >
      {({ agent, host }) =>
        usage && (
          <AgentFiles
            agent={agent}
            usage={usage}
            canDelete={canAdministerServer(host?.role)}
            onChanged={measure}
          />
        )
      }
    </AgentPageScreen>
  );
}

/** What else there is counts in the sum alone. */
const CATEGORIES = ['workspaces', 'attachments', 'generated', 'chats'] as const;
/**
 * Applied after sorting by size: of seven chats, the four largest are shown.
 */
const MOST_CHATS = 4;

type AgentFilesProps = {
  agent: WorkspaceAgent;
  usage: StorageUsage;
  /**
   * Follows from the user's role on the host, not from anything about the agent.
   */
  canDelete: boolean;
  onChanged: MeasureStorage;
};

/**
 * The report goes two ways: whole to the list, and again to the header, which takes the sums from
 * it.
 */
function AgentFiles({ agent, usage, canDelete, onChanged }: AgentFilesProps) {
  return (
    <StoredFileList
      serverId={agent.serverId}
      usage={usage}
      canDelete={canDelete}
      onMeasure={onChanged}
      header={<AgentStorage name={agent.name} usage={usage} />}
    />
  );
}

function AgentStorage({ name, usage }: { name: string; usage: StorageUsage }) {
  const { t, format } = useText();
  // The total comes from the breakdown alone; the chats listed further down are not added to it.
  // With workspaces at 300, chats at 100 and some unlisted category at 50, the title says 450,
  // while the rows say 300, 0, 0 and 100.
  const { breakdown, conversations, files } = usage;
  // A category the server did not report counts as 0, so the same four rows are there for every
  // agent.
  const bytesOf = (category: string) =>
    breakdown.find((entry) => entry.category === category)?.bytes ?? 0;
  // The last label is the heading for the file rows that the list draws below this header. It
  // therefore stays when there are no files, and the footnote takes the place of the rows.
  return (
    <>
      <SectionLabel
        title={t('mobile.agent.files.total', {
          name,
          size: format.fileSize(sumOfBytes(breakdown)),
        })}
      />
      <List>
        {CATEGORIES.map((category) => (
          <Row
            key={category}
            title={t(`mobile.agent.files.category.${category}`)}
            wrap
            meta={format.fileSize(bytesOf(category))}
          />
        ))}
      </List>
      {conversations.length > 0 && (
        <>
          <SectionLabel title={t('mobile.agent.files.chatsBySize')} />
          <List>
            {largestFirst(conversations)
              .slice(0, MOST_CHATS)
              .map(({ id, title, bytes, fileCount, messageCount }) => (
                <Row
                  key={id}
                  title={title}
                  subtitle={joinFacts(
                    t('mobile.agent.files.fileCount', { count: fileCount }),
                    t('mobile.agent.files.messageCount', { count: messageCount }),
                  )}
                  wrap
                  meta={format.fileSize(bytes)}
                />
              ))}
          </List>
        </>
      )}
      <SectionLabel title={t('mobile.agent.files.files')} />
      {files.length === 0 && <Footnote>{t('mobile.agent.files.empty', { name })}</Footnote>}
    </>
  );
}
