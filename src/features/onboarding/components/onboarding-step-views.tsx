/*
 * Holds the building blocks of the steps and the views of "hello", "server" and "agent".
 * Everything here works from plain props and callbacks and knows nothing of the `Onboarding`
 * object, so the callers decide what a tap does. `StepIntro` opens a step with text alone,
 * `StepHero` one in which the agent itself is seen. The ready-made agents come from
 * `ONBOARDING_ROLES`, whose order gives the choices their numbers.
 */
import { View } from 'react-native';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { useText } from '#/i18n/text-bundle';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { AddAvatar } from '#/ui/avatars/avatar';
import type { AvatarMood } from '#/ui/avatars/mood-table';
import { QuobaAvatarPreview, QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { Chip } from '#/ui/blocks/controls';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { CUSTOM_CHOICE, ONBOARDING_ROLES } from '../model/onboarding-roles';

/**
 * The title has the header role so that screen readers can jump to it. An absent or empty body
 * leaves no gap.
 */
export function StepIntro({ title, body }: { title: string; body?: string }) {
  return (
    <Box gap="s" px="xxl" py="l">
      <Text variant="profile" accessibilityRole="header">
        {title}
      </Text>
      {body && <Text tone="text2">{body}</Text>}
    </Box>
  );
}

/**
 * The first three fields are what `lookOf` in the agent steps returns, so callers can spread its
 * result and add the words.
 */
export type StepHeroProps = {
  seed: string;
  /**
   * Null stands for an automatic hue.
   */
  hue: AvatarHue | null;
  mood: AvatarMood;
  title: string;
  caption?: string;
  /** A few words in a chip above the title. */
  stamp?: string;
};

/** The agent that is coming into being, and what it says. */
export function StepHero({ seed, hue, mood, title, caption, stamp }: StepHeroProps) {
  return (
    <Box align="center" gap="m" px="xxl" py="l">
      <QuobaAvatarPreview seed={seed} hue={hue} mood={mood} size={SIZES.profileAvatar} />
      {stamp && <Chip tone="pri" label={stamp} />}
      <Text variant="profile" align="center" accessibilityRole="header">
        {title}
      </Text>
      {caption && (
        <Text variant="small" tone="text2" align="center">
          {caption}
        </Text>
      )}
    </Box>
  );
}

/**
 * The row of avatars is decoration and is kept from screen readers. `no-hide-descendants` is
 * needed on Android to hide the avatars inside the view as well as the view itself.
 */
export function HelloStep() {
  const { t } = useText();
  return (
    <>
      <View aria-hidden importantForAccessibility="no-hide-descendants">
        <HStack justify="center" gap="m" pt="huge" pb="l">
          {ONBOARDING_ROLES.map(({ id, avatarSeed, avatarHue }) => (
            <QuobaAvatarThumbnail key={id} seed={avatarSeed} hue={avatarHue} size={SIZES.avatar} />
          ))}
        </HStack>
      </View>
      <StepIntro
        title={t('mobile.onboarding.hello.title')}
        body={t('mobile.onboarding.hello.body')}
      />
    </>
  );
}

export type ServerStepProps = {
  /** The name of a server that may soon be there. */
  connecting: string | null;
  onInvitation: () => void;
  /** Null where the account service runs no servers for the user. */
  onCloud: (() => void) | null;
  onComputer: () => void;
};

/**
 * A name in `connecting` replaces the ways with a spinner, so nobody starts on a second server
 * while one may be about to appear. The test is against null, so even an empty name would count as
 * connecting.
 */
export function ServerStep({ connecting, onInvitation, onCloud, onComputer }: ServerStepProps) {
  const { t } = useText();
  // `way` is also part of the text keys: "cloud" reads `server.cloud` and `server.cloudBody`. A
  // new way therefore needs both texts, and `as const` lets the keys be checked. A way whose
  // `onPress` is null gets no row.
  const ways = [
    { way: 'invitation', glyph: GLYPHS.envelope, onPress: onInvitation },
    { way: 'cloud', glyph: GLYPHS.cloud, onPress: onCloud },
    { way: 'computer', glyph: GLYPHS.laptop, onPress: onComputer },
  ] as const;
  return (
    <>
      <StepIntro
        title={t('mobile.onboarding.server.title')}
        body={t('mobile.onboarding.server.body')}
      />
      {connecting === null ? (
        <List>
          {ways.map(
            ({ way, glyph, onPress }) =>
              onPress && (
                <Row
                  key={way}
                  leading={<IconTile glyph={glyph} />}
                  title={t(`mobile.onboarding.server.${way}`)}
                  subtitle={t(`mobile.onboarding.server.${way}Body`)}
                  wrap
                  chevron
                  onPress={onPress}
                />
              ),
          )}
        </List>
      ) : (
        <Box align="center" gap="m" px="xxl" py="huge">
          <Spinning size={SIZES.iconXL} />
          <Text tone="text2" align="center" accessibilityLiveRegion="polite">
            {t('mobile.onboarding.server.connecting', { name: connecting })}
          </Text>
        </Box>
      )}
    </>
  );
}

/**
 * `choice` is an index into `ONBOARDING_ROLES` or `CUSTOM_CHOICE`, not the id of a role.
 */
export type AgentStepProps = { choice: number; onChoiceChange: (choice: number) => void };

/**
 * The five roles report 0 to 4 and the last row reports `CUSTOM_CHOICE`, which is 5, so no two
 * rows can be selected together. A tap only selects; going on is left to the screen's button.
 */
export function AgentStep({ choice, onChoiceChange }: AgentStepProps) {
  const { t } = useText();
  return (
    <>
      <StepIntro
        title={t('mobile.onboarding.agent.title')}
        body={t('mobile.onboarding.agent.body')}
      />
      <SectionLabel title={t('mobile.onboarding.agent.pickerLabel')} />
      <List>
        {ONBOARDING_ROLES.map(({ id, avatarSeed, avatarHue, title, description }, index) => (
          <Row
            key={id}
            leading={<QuobaAvatarThumbnail seed={avatarSeed} hue={avatarHue} size={SIZES.avatar} />}
            title={t(title)}
            subtitle={t(description)}
            wrap
            selected={choice === index}
            onPress={() => onChoiceChange(index)}
          />
        ))}
        <Row
          leading={<AddAvatar />}
          title={t('mobile.onboarding.role.custom')}
          subtitle={t('mobile.onboarding.role.customBody')}
          wrap
          selected={choice === CUSTOM_CHOICE}
          onPress={() => onChoiceChange(CUSTOM_CHOICE)}
        />
      </List>
    </>
  );
}

/**
 * The ideas arrive translated, since the picked text itself goes into a field.
 */
export type IdeaListProps = {
  ideas: readonly string[];
  /** Gets the text of the idea. */
  onPick: (idea: string) => void;
  /**
   * Set while the agent is being made, when an edit would be dropped.
   */
  disabled?: boolean;
};

/**
 * The text doubles as the React key, so the ideas of one list must differ from each other.
 */
export function IdeaList({ ideas, onPick, disabled }: IdeaListProps) {
  return (
    <List>
      {ideas.map((idea) => (
        <Row key={idea} title={idea} wrap disabled={disabled} onPress={() => onPick(idea)} />
      ))}
    </List>
  );
}

/**
 * Takes a plain string, not nodes, because the same text is both shown and given to
 * `useSpokenRegion`.
 */
export function StepError({ children }: { children: string }) {
  useSpokenRegion(children);
  return (
    <Box px="gutter" py="s">
      <Text variant="small" tone="bad" align="center" accessibilityRole="alert">
        {children}
      </Text>
    </Box>
  );
}
