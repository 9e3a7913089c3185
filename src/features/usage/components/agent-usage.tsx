/*
 * Shows one agent's usage over a period that the user can change. The outer component supplies the
 * page and its title; the page hands back an agent and an obstacle, and the inner component turns
 * these into a range, a query and one of several views. The range lives in state and is part of
 * the query key, so another range means another read. While an obstacle stands in the way, the
 * query is off and no report is rendered.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { type AgentAnalyticsRange, analyticsRange } from '#/contracts/hosts/analytics-range';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { useAgentPage, useAgentPageParams } from '#/features/agents/model/use-agent-page';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { ReadSection } from '#/features/pages/components/read-section';
import type { Obstacle } from '#/features/pages/model/page-state';
import { useReason } from '#/features/pages/model/use-reason';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState } from '#/ui/blocks/states';
import { useUsageReport, useUsageViewed } from '../model/use-usage-report';
import { AgentUsageReport } from './agent-usage-report';
import { UsageRangePicker } from './usage-range-picker';

/** What one agent has used, and what that has cost. */
export function AgentUsageScreen() {
  const { t } = useText();
  const { agent: shown } = useAgentPage();
  useUsageViewed('agent');
  return (
    <AgentPageScreen
      title={
        shown
          ? t('mobile.agent.info.usage.agentTitle', { name: shown.name })
          : t('mobile.app.route.usage')
      }
      hideOfflineNote
    >
      {({ agent, obstacle }) => <AgentUsage agent={agent} obstacle={obstacle} />}
    </AgentPageScreen>
  );
}

const AWAY = { stale: 'mobile.agent.info.usage.reconnect' } as const;
/**
 * Fades a report that is only placeholder data, so its figures don't pass for those of the range
 * just picked.
 */
const OLD_REPORT = { opacity: 0.55 };

type AgentUsageProps = { agent: WorkspaceAgent; obstacle: Obstacle | null };

function AgentUsage({ agent: { id: agentId, serverId }, obstacle }: AgentUsageProps) {
  const { t } = useText();
  const reason = useReason();
  // The agent's own loader is asked only when the host's resolves to null or undefined. A
  // rejection isn't caught, so it doesn't lead to the second loader.
  const { loadHostAnalytics, loadAgentAnalytics } = useMobileWorkspaceActions();
  const { startDate, endDate, timeZone } = useAgentPageParams();
  // Worked out once, on mount: the three params count only together, and if one is missing the
  // default range for the agent applies. Params that change later don't reach this state.
  const [range, setRange] = useState<AgentAnalyticsRange>(() =>
    startDate && endDate && timeZone
      ? { agentId, startDate, endDate, timeZone }
      : analyticsRange(agentId),
  );
  const available = obstacle === null;
  const report = useUsageReport({
    queryKey: queryKeys.agentUsage(useQueryScope(), serverId, agentId, available, range),
    // Some servers count for each agent alone.
    queryFn: async ({ signal }) =>
      (await loadHostAnalytics(range, serverId, signal)) ??
      loadAgentAnalytics(range, serverId, signal),
    enabled: available,
  });
  return (
    <>
      <UsageRangePicker range={range} onChange={(days) => setRange({ ...days, agentId })} />
      {obstacle === 'loading' && <Skeleton rows={4} />}
      {obstacle === 'away' && <EmptyState title={reason('away', AWAY, 'list')} />}
      {available && (
        <ReadSection read={report} available failed="mobile.agent.info.usage.failed" rows={4}>
          {(result) =>
            result ? (
              <View style={report.isPlaceholderData && OLD_REPORT}>
                <AgentUsageReport result={result} />
              </View>
            ) : (
              <EmptyState title={t('mobile.agent.usage.unsupported')} />
            )
          }
        </ReadSection>
      )}
    </>
  );
}
