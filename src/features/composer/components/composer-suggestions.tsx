/*
 * Lists the agents, skills and apps that the caller has already found for a query; nothing is
 * filtered or ranked here. Agents come first, then entries of kind 'skill', then those of kind
 * 'mcp', each group in the order it was given. A tap hands the whole agent or skill back through
 * onPickAgent or onPickSkill, and what becomes of the typed text is up to the caller. The query
 * serves only the announcement for screen readers.
 */
import { memo, useEffect } from 'react';
import { ScrollView } from 'react-native';
import type { AgentMentionSkill } from '#/features/agents/model/use-agent-mention-skills';
import { AgentFace } from '#/features/workspace/components/agent-face';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { announcements } from '#/platform/announcements';
import { SectionLabel } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';

/**
 * An upper limit only: the box around the list can shrink below it, and the rest is scrolled to.
 */
const MAX_HEIGHT = 240;

type Props = {
  /** What the user has typed behind the "@". */
  query: string;
  agents: readonly WorkspaceAgent[];
  skills: readonly AgentMentionSkill[];
  onPickAgent: (agent: WorkspaceAgent) => void;
  onPickSkill: (skill: AgentMentionSkill) => void;
};

/** Who and what fits what the user types behind an "@". */
export function ComposerSuggestions({ query, agents, skills, onPickAgent, onPickSkill }: Props) {
  const { t } = useText();
  const count = agents.length + skills.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: with another query, the same number is news.
  useEffect(() => {
    // Spoken when the list appears and again when the number or the query changes; other renders
    // stay silent. One entry gives the singular, and an empty list says "0 teammate suggestions".
    announcements.say(count === 1 ? '1 teammate suggestion' : `${count} teammate suggestions`);
  }, [count, query]);

  // A group gets its heading only when something stands above it. With 0 agents, 2 skills and 1
  // app, the skills have no heading and the app has one; with apps alone there is none at all.
  const ownSkills = skills.filter(({ kind }) => kind === 'skill');
  const apps = skills.filter(({ kind }) => kind === 'mcp');
  const rowsOf = (entries: readonly AgentMentionSkill[]) =>
    entries.map((skill) => (
      <SkillRow key={`${skill.kind}:${skill.id}`} skill={skill} onPick={onPickSkill} />
    ));
  return (
    // Where the keyboard leaves little room, the list takes less.
    <Box bg="surface" border radius="l" mx="gutter" mb="s" overflowHidden style={{ flexShrink: 1 }}>
      <ScrollView keyboardShouldPersistTaps="always" style={{ maxHeight: MAX_HEIGHT }}>
        {agents.map((agent) => (
          <MentionRow key={agent.id} agent={agent} onPick={onPickAgent} />
        ))}
        {agents.length > 0 && ownSkills.length > 0 && (
          <SectionLabel title={t('mobile.chat.composer.skills')} />
        )}
        {rowsOf(ownSkills)}
        {agents.length + ownSkills.length > 0 && apps.length > 0 && (
          <SectionLabel title={t('mobile.chat.composer.apps')} />
        )}
        {rowsOf(apps)}
      </ScrollView>
    </Box>
  );
}

type RowProps = { label: string; name: string; leading: React.ReactNode; onPress: () => void };

/**
 * The layout that both kinds of row share. The name is what is seen, the label what a screen
 * reader says. The leading picture sits in a box of fixed width, so names line up whether it is a
 * face or an icon.
 */
function SuggestionRow({ label, name, leading, onPress }: RowProps) {
  return (
    <Press accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      <HStack gap="m" px="l" py="s" minHeight={SIZES.minTouch}>
        <Box width={SIZES.iconTile} align="center">
          {leading}
        </Box>
        <Text variant="rowTitle" weight="500" numberOfLines={1} style={{ flexShrink: 1 }}>
          {name}
        </Text>
      </HStack>
    </Press>
  );
}

/**
 * Gets onPick as the list got it and binds the agent here, so memo can skip rows whose agent and
 * callback are the same as before.
 */
const MentionRow = memo(function MentionRow({
  agent,
  onPick,
}: {
  agent: WorkspaceAgent;
  onPick: (agent: WorkspaceAgent) => void;
}) {
  const { t } = useText();
  const { name } = agent;
  return (
    <SuggestionRow
      label={t('mobile.chat.composer.mention', { name })}
      name={name}
      leading={<AgentFace agent={agent} size={SIZES.avatarSmall} />}
      onPress={() => onPick(agent)}
    />
  );
});

const SkillRow = memo(function SkillRow({
  skill,
  onPick,
}: {
  skill: AgentMentionSkill;
  onPick: (skill: AgentMentionSkill) => void;
}) {
  const { t } = useText();
  const { kind, name } = skill;
  // Anything that is not 'skill' takes the wording and the icon of an app.
  const isSkill = kind === 'skill';
  return (
    <SuggestionRow
      label={t(isSkill ? 'mobile.chat.composer.useSkill' : 'mobile.chat.composer.useApp', { name })}
      name={name}
      leading={<IconTile glyph={isSkill ? GLYPHS.lightBulb : GLYPHS.layers} />}
      onPress={() => onPick(skill)}
    />
  );
});
