/*
 * Shows what a shared agent brings along: its profile, abilities, skills and routines. All data
 * comes in by props; the only state is whether the text of an embedded skill is open. Names
 * written by others pass through `givenName` and longer texts through `showHiddenSigns` before
 * they are rendered here, and a new field with such text needs the same.
 */
import { useState } from 'react';
import type {
  AgentTemplateDetail,
  AgentTemplateRoutine,
} from '#/contracts/marketplace/agent-template';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { scheduleSummary } from '#/features/routines/model/schedule-summary';
import { useText } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { QuobaAvatarPreview } from '#/ui/avatars/quoba-avatar';
import { ProfileHeader } from '#/ui/blocks/cards';
import { List, Paragraph, Row, SectionLabel } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { catalogImageUrl } from '../model/catalog-pictures';
import { givenName } from '../model/marketplace-listing';
import { AbilityList } from './ability-list';

const AVATAR_SIZE = 76;

export type TemplatePreviewProps = {
  template: AgentTemplateDetail;
  /** Of the account service, which has the picture. */
  apiUrl: string | undefined;
};

/** A shared agent, as it will be on the user's server. */
export function TemplatePreview({ template, apiUrl }: TemplatePreviewProps) {
  const { t } = useText();
  const { name, title, description, creatorName, skills, routines } = template;
  // Without `apiUrl` an address can be neither resolved nor checked, so the avatar gets null and
  // has just its seed and hue to go by. `catalogImageUrl` gives null too for an address it
  // refuses.
  const imageUrl = apiUrl === undefined ? null : catalogImageUrl(apiUrl, template.avatarUrl);
  // An empty title or description is left out, while an empty list of skills or routines gets a
  // row that says so. Routines are keyed by their place, which works because their rows hold no
  // state; embedded skills do hold some, so they need the slug as a key.
  return (
    <>
      <ProfileHeader
        avatar={
          <QuobaAvatarPreview
            seed={template.avatarSeed}
            hue={template.avatarHue}
            imageUrl={imageUrl}
            size={AVATAR_SIZE}
          />
        }
        title={givenName(name)}
        subtitle={t('mobile.link.template.creator', { name: givenName(creatorName) })}
      />
      {title !== '' && <Paragraph tone="text">{showHiddenSigns(title)}</Paragraph>}
      {description !== '' && <Paragraph>{showHiddenSigns(description)}</Paragraph>}
      <AbilityList skills={skills} routines={routines} />

      <SectionLabel title={t('mobile.link.template.section.skills')} />
      <List>
        {skills.length === 0 && <Row title={t('mobile.link.template.section.noSkills')} />}
        {skills.map((skill) =>
          skill.kind === 'embedded' ? (
            <EmbeddedSkill key={skill.slug} name={skill.name} markdown={skill.markdown} />
          ) : (
            <Row
              key={skill.skillId}
              wrap
              title={givenName(skill.name)}
              subtitle={t('mobile.link.template.skill.marketplace', { version: skill.version })}
            />
          ),
        )}
      </List>

      <SectionLabel title={t('mobile.link.template.section.routines')} />
      <List>
        {routines.length === 0 && <Row title={t('mobile.link.template.section.noRoutines')} />}
        {routines.map((routine, place) => (
          <TemplateRoutine key={place} routine={routine} />
        ))}
      </List>
    </>
  );
}

/** A skill whose text came with the template: it can be read before anybody trusts it. */
export function EmbeddedSkill({ name, markdown }: { name: string; markdown: string }) {
  const { t } = useText();
  // Each skill has its own flag, so several can be open at once. The text is mounted only while
  // its flag is set.
  const [isOpen, setOpen] = useState(false);
  // The Markdown is shown as source and not rendered, so that parts which rendering would hide,
  // such as a link's target or an HTML comment, stay in view.
  return (
    <Box>
      <Row
        wrap
        title={givenName(name)}
        subtitle={t('mobile.link.template.skill.local')}
        expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <Box px="gutter" pb="l">
          <Text variant="code" mono selectable>
            {showHiddenSigns(markdown)}
          </Text>
        </Box>
      )}
    </Box>
  );
}

function TemplateRoutine({ routine }: { routine: AgentTemplateRoutine }) {
  const { t } = useText();
  const { name, instruction, active, schedule } = routine;
  // A list of none or one, so that it can be spread into the facts: an active routine shows its
  // schedule alone, a paused one the schedule followed by the paused label.
  const state = active ? [] : [t('mobile.marketplace.agent.routinePaused')];
  return (
    <Row
      wrap
      title={givenName(name)}
      subtitle={
        <>
          <Text variant="meta" tone="text2">
            {joinFacts(scheduleSummary(t, schedule), ...state)}
          </Text>
          <Text variant="caption" tone="text2">
            {showHiddenSigns(instruction)}
          </Text>
        </>
      }
    />
  );
}
