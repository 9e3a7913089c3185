/*
 * Shows what the agents of the active server have spent, or its plan limits when the spend cap
 * isn't available. The flag from useSpendCap chooses between the two: with it, the snapshot passes
 * through the read section into a summary, a row per entry and notes; without it, a skeleton
 * stands in while the server is loading and the plan view follows. Both ways end with a link to
 * the detailed usage and a button to the plans, opened for the same server.
 */
import type { SpendCapSnapshot } from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { ReadSection } from '#/features/pages/components/read-section';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { PlanLimitsSummary } from '#/features/providers/components/plan-limits-summary';
import { useSpendCap } from '#/features/servers/model/use-server-plan';
import {
  CapUseNote,
  SpendNotes,
  SpendRow,
  SpendSummary,
} from '#/features/spend-cap/components/spend-cap-summary';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServerAgent } from '#/features/workspace/model/servers/use-server-agents';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Avatar } from '#/ui/avatars/avatar';
import { Button } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import { CallToAction, Footnote, Paragraph, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { Skeleton } from '#/ui/blocks/skeleton';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SIZES } from '#/ui/tokens';
import { type SpendRow as Spending, spendRows } from '../model/spend-rows';

/** What the agents of the active server have spent this month, or what is left of its plans. */
export function UsageScreen() {
  const { t } = useText();
  const server = useMobileWorkspaceSelector(({ activeServer }) => activeServer);
  const { id: serverId } = server;
  const obstacle = useObstacle(serverId);
  // This flag governs the spend section, the refresh handler and the link for setting a cap, so
  // they come and go together.
  const { available, snapshot } = useSpendCap(server);
  const params = { serverId };
  // The read section has an `available` of its own, which depends on the obstacle alone: loading
  // still counts as available there, while other obstacles don't.
  return (
    <SettingsPage
      title={t('mobile.app.route.usage')}
      subtitle={server.name}
      obstacle={obstacle}
      texts={{ stale: 'mobile.appPage.offline', left: 'mobile.appPage.offline' }}
      onRefresh={available ? snapshot.refetch : undefined}
      keepsContent
    >
      {available && (
        <ReadSection
          read={snapshot}
          available={obstacle === null || obstacle === 'loading'}
          failed="mobile.appPage.spendCap.loadFailed"
          cause={snapshot.error}
          rows={4}
        >
          {(known) => <SpendCapUsage serverId={serverId} snapshot={known} />}
        </ReadSection>
      )}
      {/* Only a server that has answered says whether it has a cap. */}
      {!available && obstacle === 'loading' && <Skeleton rows={4} />}
      {!available && obstacle !== 'loading' && <PlanUsage serverId={serverId} />}
      <ToolsSection>
        {available && (
          <LinkRow
            glyph={GLYPHS.chartDollar}
            title={t('mobile.start.usage.setCap')}
            href="/settings/spend-cap"
          />
        )}
        <LinkRow
          glyph={GLYPHS.chartBar}
          title={t('mobile.start.usage.details')}
          subtitle={t('mobile.start.usage.detailsHint')}
          href={{ pathname: '/server-usage', params }}
        />
      </ToolsSection>
      <CallToAction>
        <Button
          wide
          variant="primary"
          label={t('mobile.start.usage.upgrade')}
          onPress={() => openPage({ pathname: '/plan-limits', params })}
        />
      </CallToAction>
    </SettingsPage>
  );
}

type SpendCapUsageProps = { serverId: string; snapshot: SpendCapSnapshot };

function SpendCapUsage({ serverId, snapshot }: SpendCapUsageProps) {
  const { t, format } = useText();
  const { agents, notCounted } = snapshot;
  // Built even when the list is empty, but added to the footnote only when there are providers to
  // name. The separator comes from the texts, as it differs between languages.
  const left = t('mobile.start.usage.notCounted', {
    providers: notCounted.join(t('format.list.separator')),
  });
  const estimated = t('mobile.appPage.spendCap.estimated');
  return (
    <>
      <SpendSummary snapshot={snapshot} />
      <ToolsSection title={t('mobile.appPage.spendCap.byAgent')}>
        {agents.length === 0 && <Row title={t('mobile.appPage.spendCap.noSpend')} wrap />}
        {spendRows(agents, t('mobile.start.usage.others')).map((row) => (
          <SpendAgentRow key={row.key} serverId={serverId} row={row} />
        ))}
      </ToolsSection>
      <SpendNote snapshot={snapshot} />
      <Footnote>{notCounted.length > 0 ? format.sentences(estimated, left) : estimated}</Footnote>
    </>
  );
}

/** How far the spending is, as soon as there is a cap. */
function SpendNote({ snapshot }: { snapshot: SpendCapSnapshot }) {
  // The check is for a falsy value, so a cap of 0 cents gives no note either, even if the state is
  // 'reached'. Past it, a reached cap gets the full notes and any other state only the line on how
  // much is used.
  if (!snapshot.capCents) return null;
  if (snapshot.state === 'reached') return <SpendNotes snapshot={snapshot} />;
  return <CapUseNote snapshot={snapshot} text="mobile.start.usage.atPercent" />;
}

function SpendAgentRow({ serverId, row }: { serverId: string; row: Spending }) {
  const { key, name, agentId, spentCents, share } = row;
  // The lookup decides the picture alone. The name comes from the row, so a row without a matching
  // agent still has its name, and its key and name make up a plain avatar.
  const agent = useServerAgent(serverId, agentId);
  const avatar = agent ? (
    <AgentFace agent={agent} size={SIZES.avatarSmall} />
  ) : (
    <Avatar id={key} label={name} size={SIZES.avatarSmall} />
  );
  return <SpendRow leading={avatar} name={name} spentCents={spentCents} share={share} />;
}

/** For all who see no spend cap. */
function PlanUsage({ serverId }: { serverId: string }) {
  const { t } = useText();
  return (
    <>
      <Paragraph>{t('mobile.start.usage.noSpendCap')}</Paragraph>
      <PlanLimitsSummary serverId={serverId} />
    </>
  );
}
