/*
 * Lets the user pick agents of one server and adds a marketplace skill to them. The skill is read
 * by id, and by version if the route names one; that version then decides which permission counts
 * and who is taken to own the skill already. Owners are subtracted from the choice to get the
 * agents still to be served, and that remainder drives the add button, the call and the error
 * shown. The screen closes once adding succeeds.
 */
import { useLocalSearchParams } from 'expo-router';
import { readState } from '#/features/pages/model/page-state';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { openPage } from '#/shared/lib/open-page';
import { firstOf } from '#/shared/lib/route-parameter';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { Note } from '#/ui/blocks/cards';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { HeaderAction, Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { SIZES } from '#/ui/tokens';
import { useMarketplaceSkill } from '../api/use-listing-detail';
import { useMarketplaceInstalled } from '../api/use-marketplace-installed';
import { givenName } from '../model/marketplace-listing';
import { useInstallBlock } from '../model/use-install-block';
import { useSkillAdding } from '../model/use-skill-adding';
import { useTargetServerId } from '../model/use-target-server';
import { ErrorNote, ListingHeader } from './listing-intro';

/** The agents of a server, to choose who gets a skill of the marketplace. */
export function MarketplaceSkillAgentsScreen() {
  const { t, errorMessage } = useText();
  const params = useLocalSearchParams<{ skillId?: string; versionId?: string }>();
  const serverId = useTargetServerId();
  // The route calls it skillId and it is always read as an id here, never as a slug.
  const skillId = firstOf(params.skillId) ?? '';
  const versionId = firstOf(params.versionId);
  // Naming a version is what pins the choice, just as on the listing page.
  const pinned = versionId !== null;
  const read = useMarketplaceSkill({ id: skillId, versionId });
  const { data: skill } = read;
  const { agents, skillAgentIds, skillVersionAgentIds } = useMarketplaceInstalled(serverId);
  const { selectServer } = useMobileWorkspaceActions();
  // Tells an agent list that is really empty from one that hasn't arrived: the "no agents" state
  // waits for this.
  const hasToldAgents = useServersWithAgents().has(serverId);
  const may = useServerChecksNow(serverId, 'canManageAgentSkills', 'canInstallPinnedMarketplace');
  // A pinned version asks for a permission of its own; holding the general one isn't enough for
  // it.
  const allowed = pinned ? may.canInstallPinnedMarketplace : may.canManageAgentSkills;
  const block = useInstallBlock(serverId, allowed, pinned);
  const { chosen, toggle, add, isAdding, error } = useSkillAdding({ serverId, skill, pinned });
  // Tied to isAdding, so the guard concerns only the time in which an add is under way.
  const leave = useLeaveGuard(isAdding);

  // When pinned, only agents with this very version count as owners, so one that has another
  // version can still be chosen. Until the skill is read its version isn't known, and owners of
  // any version stand in.
  const owners =
    pinned && skill ? skillVersionAgentIds(skillId, skill.version) : skillAgentIds(skillId);
  // Owners can change while the screen is open. With a and b chosen and a an owner, only b is
  // left; once b turns up as an owner too, the list is empty, which disables the button and hides
  // the error.
  const wanted = chosen.filter((id) => !owners.includes(id));
  // It may turn out later that the last one got it after all.
  const failure = wanted.length > 0 ? error : null;
  const header = (
    <ListingHeader
      title={t('mobile.marketplace.skill.chooseAgents')}
      serverId={serverId}
      right={
        <HeaderAction
          label={t(isAdding ? 'mobile.marketplace.skill.adding' : 'mobile.marketplace.skill.add')}
          disabled={isAdding || wanted.length === 0 || !allowed || !skill}
          onPress={async () => {
            // Sends the remainder, not the raw choice, so agents that have the skill aren't asked
            // again. If add gives false the screen stays open, and the error can be seen.
            if (await add(wanted)) leave(goBack);
          }}
        />
      }
    />
  );

  // The block note gives way while adding and when there is a failure, so two messages don't
  // compete. Agents are listed only once the skill is there too, as the heading needs its name.
  return (
    <Screen header={header}>
      {block !== null && !isAdding && failure === null && <Note tone="warn">{block}</Note>}
      {readState(read) === 'loading' && <Skeleton rows={3} />}
      {readState(read) === 'failed' && (
        <ErrorState
          message={errorMessage(read.error, t('mobile.marketplace.loadFailed'))}
          onRetry={() => read.refetch()}
        />
      )}
      <ErrorNote error={failure} />
      {agents.length === 0 && hasToldAgents && (
        <EmptyState
          title={t('mobile.marketplace.skill.noServerAgents')}
          action={t('mobile.agent.home.addAgent')}
          onAction={() => {
            // A new agent goes to the active server.
            selectServer(serverId);
            // The server was selected just before, because the add page works on the active one
            // and this screen's server may be another.
            openPage('/add-agent');
          }}
        />
      )}
      {agents.length > 0 && skill && (
        <>
          <SectionLabel
            title={t('mobile.marketplace.skill.addNamed', { name: givenName(skill.name) })}
          />
          <List>
            {agents.map((agent) => {
              const { id, name } = agent;
              // An owner is shown as having the skill and can't be pressed; it isn't drawn as
              // selected even if it was chosen before it became one.
              const hasIt = owners.includes(id);
              return (
                <Row
                  key={id}
                  leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
                  title={name}
                  meta={hasIt ? t('mobile.marketplace.skill.hasIt') : undefined}
                  accessibilityLabel={
                    hasIt ? t('mobile.marketplace.skill.agentHasIt', { name }) : name
                  }
                  selected={!hasIt && chosen.includes(id)}
                  disabled={hasIt || isAdding}
                  onPress={() => toggle(id)}
                />
              );
            })}
          </List>
          <Footnote>{t('mobile.marketplace.skill.addToHint')}</Footnote>
        </>
      )}
    </Screen>
  );
}
