/*
 * Shows one agent of the marketplace and works out whether the footer offers to add it, to update
 * it or to open its chat. Permissions, what the server has installed and the state of the running
 * install are first boiled down to a few flags. The footer, the note and the error then read the
 * same flags, so they agree with each other. An agent id, from the installed list or from the
 * install itself, is what tells "already there" from "not yet".
 */
import { router } from 'expo-router';
import type { ReactNode } from 'react';
import type { MarketplaceAgentDetail } from '#/contracts/marketplace/marketplace-agents';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useText } from '#/i18n/text-bundle';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { Note } from '#/ui/blocks/cards';
import { Button, Chip } from '#/ui/blocks/controls';
import { CallToAction, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Screen } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useMarketplaceInstalled } from '../api/use-marketplace-installed';
import { isOutdated } from '../model/install-rules';
import { type AgentListing, givenName } from '../model/marketplace-listing';
import { useAgentInstall } from '../model/use-agent-install';
import { useInstallBlock } from '../model/use-install-block';
import { AbilityList } from './ability-list';
import { ErrorNote, ListingIntro } from './listing-intro';

export type AgentPageProps = {
  /** Where the agent would be added. */
  serverId: string;
  listing: AgentListing<MarketplaceAgentDetail>;
  header: ReactNode;
  /** It offers this very version, which was bought. */
  pinned: boolean;
};

/** An agent of the marketplace: what it brings, and the way to have it on a server. */
export function AgentPage({ serverId, listing, header, pinned }: AgentPageProps) {
  const { t } = useText();
  const { agent: detail } = listing;
  // The skills of all its agents are of no use here.
  const installed = useMarketplaceInstalled(serverId, false).agentFor(detail.id);
  // A server is online before it has told its agents: this one may be there already.
  const isListed = useServersWithAgents().has(serverId);
  const may = useServerChecksNow(
    serverId,
    'canAddMarketplaceAgents',
    'canUpdateMarketplaceAgents',
    'canInstallPinnedMarketplace',
  );
  // A bought version has one permission that covers both adding and updating. For other listings
  // the two are granted apart, so a user may be able to add but not to update.
  const mayAdd = pinned ? may.canInstallPinnedMarketplace : may.canAddMarketplaceAgents;
  const mayUpdate = pinned ? may.canInstallPinnedMarketplace : may.canUpdateMarketplaceAgents;
  const block = useInstallBlock(serverId, mayAdd, pinned);
  // One `install` serves both cases. `isUpdating` tells them apart while it runs, and picks the
  // pending label and whether the chat button stays.
  const adding = useAgentInstall({ serverId, detail, pinned, installed });
  const { addedId, isBusy, isUpdating, install } = adding;
  // Who left now would not learn how it ends.
  useLeaveGuard(isBusy);

  // Either source is enough: `addedId` fills in as long as the list does not hold the new agent
  // yet. Null means that neither knows of one.
  const agentId = installed?.id ?? addedId;
  // Once `addedId` is set, the agent no longer counts as outdated, even if `installed` still shows
  // the old version. Without that test the update button could come back right after a successful
  // install.
  const isBehind = addedId === null && !!installed && isOutdated(installed, detail, pinned);
  // An outdated agent that the user may not update gets no install button: with an id present and
  // `canUpdate` false, `offersInstall` is false and `offersChat` true, so the chat is the single
  // button.
  const canUpdate = isBehind && mayUpdate;
  // The server may go away in the middle, or tell of the new agent before it answers.
  const offersInstall = isBusy || (mayAdd && (agentId === null ? isListed : canUpdate));
  // During a first install the chat stays hidden, even if the id is known before the work ends.
  // During an update the agent exists already, so its button stays in place, but disabled.
  const offersChat = agentId !== null && (!isBusy || isUpdating);
  const pendingLabel = t(
    isUpdating ? 'mobile.marketplace.agent.updating' : 'mobile.marketplace.agent.adding',
  );
  const updateLabel = pinned
    ? 'mobile.personal.owned.applyVersion'
    : 'mobile.marketplace.agent.update';
  // `canUpdate` is false for an agent that is not there yet, so the label falls back to adding. It
  // is also false for an up-to-date agent, but then the button is hidden and the label unused.
  const installLabel = t(canUpdate ? updateLabel : 'mobile.marketplace.agent.add');

  // The first case that holds wins: running work, then an update on offer, then a reason why
  // nothing can be added. That reason is left out once the agent is there, as it would speak of a
  // step that is no longer needed.
  const note = () => {
    if (isBusy) return <Note>{pendingLabel}</Note>;
    if (canUpdate) {
      return (
        <Note>
          {t(
            pinned
              ? 'mobile.personal.owned.versionChange'
              : 'mobile.marketplace.agent.updateAvailable',
          )}
        </Note>
      );
    }
    if (block !== null && agentId === null) return <Note tone="warn">{block}</Note>;
    return <Note>{t('mobile.more.market.note.agent')}</Note>;
  };

  // With nothing to offer, the footer is `false` rather than an empty bar. The chat button is the
  // primary one when it stands alone and steps back to secondary beside an install button. Opening
  // the chat replaces this page in the history, so going back from there does not return to the
  // listing.
  return (
    <Screen
      header={header}
      footer={
        (offersInstall || offersChat) && (
          <CallToAction>
            {offersInstall && (
              <Button
                variant="primary"
                wide
                label={isBusy ? pendingLabel : installLabel}
                loading={isBusy}
                onPress={install}
              />
            )}
            {offersChat && (
              <Button
                variant={offersInstall ? 'secondary' : 'primary'}
                wide
                label={t('mobile.marketplace.agent.openChat')}
                disabled={isBusy}
                onPress={() =>
                  router.replace({ pathname: '/chat/[agentId]', params: { agentId, serverId } })
                }
              />
            )}
          </CallToAction>
        )
      }
    >
      <ListingIntro listing={listing} description={detail.description} facts={detail} />
      <AbilityList
        skills={detail.skills}
        routines={detail.routines}
        apps={detail.integrations}
        ownBrowser={detail.ownBrowserSession}
        workspaceOnly={detail.workspaceOnly}
      />
      {note()}
      {/* It may turn out later that it was added after all. */}
      <ErrorNote error={agentId === null || isBehind ? adding.error : null} />
      <Contents detail={detail} />
    </Screen>
  );
}

/**
 * Lists the skills with their versions and the routines with their instructions. A section without
 * entries is left out together with its label. Routines are keyed by their place, so the keys stay
 * unique even if two share a name.
 */
function Contents({ detail: { skills, routines } }: { detail: MarketplaceAgentDetail }) {
  const { t } = useText();
  return (
    <>
      {skills.length > 0 && <SectionLabel title={t('mobile.marketplace.agent.skills')} />}
      {skills.length > 0 && (
        <List>
          {skills.map(({ skillId, name, version }) => (
            <Row
              key={skillId}
              wrap
              title={givenName(name)}
              subtitle={t('mobile.marketplace.agent.skillVersion', { version })}
            />
          ))}
        </List>
      )}
      {routines.length > 0 && <SectionLabel title={t('mobile.marketplace.agent.routines')} />}
      {routines.length > 0 && (
        <List>
          {routines.map(({ name, instruction, active }, place) => (
            <Row
              key={place}
              wrap
              stacks
              leading={<IconTile glyph={GLYPHS.alarm1} />}
              title={givenName(name)}
              subtitle={showHiddenSigns(instruction)}
              trailing={
                active ? (
                  <Chip tone="ok" label={t('mobile.marketplace.agent.routineActive')} />
                ) : (
                  <Chip label={t('mobile.marketplace.agent.routinePaused')} />
                )
              }
            />
          ))}
        </List>
      )}
    </>
  );
}
