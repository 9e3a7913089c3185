/*
 * Shows one marketplace skill for one server: its facts, the agents that have it, an example to
 * try and its instructions. Two groups of agents are worked out from the same installed data:
 * owners, who have the skill, and users, who can use it now. Owners decide whether adding is still
 * offered, users who can be picked for a trial. Adding happens on another screen, opened with the
 * skill's id and, when pinned, its version. Trying opens a chat through a callback with the
 * skill's tag and the example.
 */
import type { ReactNode } from 'react';
import { serializeChatTagReference } from '#/contracts/conversation/chat-tags';
import type { MarketplaceSkillDetail } from '#/contracts/marketplace/marketplace-skills';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { CallToAction, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Screen } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { useMarketplaceInstalled } from '../api/use-marketplace-installed';
import { skillInstructions } from '../model/install-rules';
import { givenName, type SkillListing } from '../model/marketplace-listing';
import { useInstallBlock } from '../model/use-install-block';
import { ListingIntro } from './listing-intro';
import { TryRow, useTryInChat } from './try-in-chat';

export type SkillPageProps = {
  /** Whose agents would get the skill. */
  serverId: string;
  /**
   * The listing carries the full detail, not just the catalog's summary, because the page needs
   * the version, the example prompt and the instructions.
   */
  listing: SkillListing<MarketplaceSkillDetail>;
  header: ReactNode;
  /** It offers this very version, which was bought. */
  pinned: boolean;
  /** As the page's address names it. */
  slug: string | null;
};

/** A skill of the marketplace: who has it, and the way to give it to more agents and to try it. */
export function SkillPage({ serverId, listing, header, pinned, slug }: SkillPageProps) {
  const { t } = useText();
  const { skill: detail } = listing;
  // The id comes from the detail rather than the route, where a slug may have stood in its place.
  const { id, versionId, version } = detail;
  const has = useMarketplaceInstalled(serverId);
  const tryInChat = useTryInChat(serverId);
  const may = useServerChecksNow(serverId, 'canManageAgentSkills', 'canInstallPinnedMarketplace');
  const allowed = pinned ? may.canInstallPinnedMarketplace : may.canManageAgentSkills;
  const block = useInstallBlock(serverId, allowed, pinned);

  // Turns ids into the agents known for this server. Ids without an agent are dropped, and the
  // result follows the order of has.agents.
  const agentsOf = (ids: readonly string[]) => has.agents.filter((agent) => ids.includes(agent.id));
  // When pinned, an agent with another version isn't an owner, so the page goes on offering the
  // bought one.
  const owners = agentsOf(pinned ? has.skillVersionAgentIds(id, version) : has.skillAgentIds(id));
  const users = agentsOf(has.usableSkillAgentIds(id, version, pinned));
  // The first test matters: with no agents at all, 0 owners of 0 agents would count as everyone.
  // With 3 agents and 2 owners it is false, with 3 of 3 true.
  const hasEveryone = has.agents.length > 0 && owners.length === has.agents.length;
  // Governs the footer button as well as the press and chevron of the "installed on" row, so the
  // two ways to add come and go together.
  const canAdd = allowed && !hasEveryone;

  // Version and slug go along only when pinned. The next screen reads a version in its address as
  // pinned, so sending one for an ordinary listing would change which permission and owners apply
  // there.
  const chooseAgents = () =>
    openPage({
      pathname: '/marketplace-listing/agents',
      params: {
        serverId,
        skillId: id,
        ...(pinned && { versionId, slug: slug ?? detail.slug }),
      },
    });
  // Uses || rather than ??, so a prompt of nothing but spaces, trimmed to an empty string, also
  // falls back to the general example.
  const example = detail.examplePrompt?.trim() || t('mobile.marketplace.skill.examplePrompt');
  // Tells "added but not usable yet" from "not added". It is shown only if there are no users and
  // the skills are known; before that, it could be a false alarm.
  const noUsers = t(
    owners.length > 0
      ? 'mobile.marketplace.try.skillNotReady'
      : 'mobile.marketplace.try.skillNotAdded',
  );

  // The names of the owners are joined into one line. If there are none, the row says so only once
  // the skills are known, and has no subtitle until then.
  return (
    <Screen
      header={header}
      footer={
        canAdd && (
          <CallToAction>
            <Button
              variant="primary"
              wide
              label={t('mobile.marketplace.skill.add')}
              onPress={chooseAgents}
            />
          </CallToAction>
        )
      }
    >
      <ListingIntro listing={listing} description={detail.description} facts={detail} />
      <SectionLabel title={t('mobile.more.market.ableTo')} />
      <List>
        <Row
          wrap
          leading={<IconTile glyph={GLYPHS.lightning} />}
          title={t('mobile.more.market.can.skill.title')}
          subtitle={t('mobile.more.market.can.skill.body')}
        />
        <Row
          wrap
          leading={<IconTile glyph={GLYPHS.user4} />}
          title={t('mobile.marketplace.skill.installedOn')}
          subtitle={
            owners.map(({ name }) => name).join(t('format.list.separator')) ||
            (has.areSkillsKnown && t('mobile.marketplace.skill.noAgents'))
          }
          chevron={canAdd}
          onPress={canAdd ? chooseAgents : undefined}
        />
        <TryRow
          text={showHiddenSigns(example)}
          caption={users.length > 0 || !has.areSkillsKnown ? undefined : noUsers}
          targets={{
            agents: users,
            // The message is the skill's tag, a space and the example. The example goes through
            // showHiddenSigns here as well as in the row, so what is sent matches what was shown.
            onTry: (agentId) =>
              tryInChat(
                agentId,
                `${serializeChatTagReference('skill', givenName(detail.name), id)} ${showHiddenSigns(example)}`,
              ),
          }}
        />
      </List>
      {block === null ? (
        <Note>{t('mobile.more.market.note.skill')}</Note>
      ) : (
        <Note tone="warn">{block}</Note>
      )}
      <SectionLabel title={t('mobile.marketplace.skill.doc')} />
      <List>
        <Box px="gutter" py="l">
          <Text variant="small" selectable>
            {showHiddenSigns(skillInstructions(detail))}
          </Text>
        </Box>
      </List>
    </Screen>
  );
}
