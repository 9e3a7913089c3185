/*
 * Shows an agent's avatar large and offers faces and colours to replace it. The seed and the hue
 * belong to the caller: a press reports the new value upwards, and the choice appears once it
 * returns as a prop. The one thing kept here is the current set of candidate faces, which the
 * shuffle button replaces. Both option sections are memoised and get their callbacks through
 * useLatestCallback, so that typing a name does not have to redraw them.
 */
import { memo, type ReactNode, useState } from 'react';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { useAgentColorTransition } from '#/ui/avatars/agent-color-glow';
import { getQuobaAvatarColor } from '#/ui/avatars/avatar-hues';
import { QuobaAvatarPreview, QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { SectionLabel } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import { Text } from '#/ui/primitives/text';
import { createAvatarCandidates } from '../model/avatar-candidates';
import { AppearanceChoice, CHOICE_SIZE, Choices, HueChoices } from './appearance-choice';

const PREVIEW = 144;
const THUMBNAIL = 36;

/**
 * Null is a choice of its own and not a missing value: the automatic button sends it, and is
 * marked as selected by a strict comparison with null.
 */
type Hue = AvatarHue | null;

export type AgentAppearancePickerProps = {
  /** Of the agent whose photo is shown, where it has one. */
  agentId?: string;
  serverId?: string;
  /** The photo to show; null for none. */
  imageUrl?: string | null;
  /**
   * Decides the face and, while the hue is null, the colour too.
   */
  seed: string;
  /** Null: the colour follows from the seed. */
  hue: Hue;
  /** What the avatar is called for a screen reader. */
  name: string;
  /** Stands below the avatar. */
  nameField?: ReactNode;
  /** Buttons for a photo, beside the faces. */
  photoField?: ReactNode;
  /** False where a photo hides the face. */
  showFaces?: boolean;
  disabled?: boolean;
  onSeedChange: (seed: string) => void;
  onHueChange: (hue: Hue) => void;
};

/** The face and the colour of an agent, large, and others to choose from. */
export function AgentAppearancePicker({
  agentId,
  serverId,
  imageUrl,
  seed,
  hue,
  name,
  nameField,
  photoField,
  showFaces = true,
  disabled,
  onSeedChange,
  onHueChange,
}: AgentAppearancePickerProps) {
  const { t } = useText();
  // The target colour depends on both the seed and the hue, so choosing a face can change the
  // colour as well when the hue is automatic.
  const animatedColor = useAgentColorTransition(getQuobaAvatarColor(seed, hue));
  // Built once, from the seed at the first render. Later seeds do not rebuild it, so the faces
  // keep their places when the user chooses one of them.
  const [candidates, setCandidates] = useState(() => createAvatarCandidates(seed));
  // The sections stay as they are while the name is typed.
  const chooseSeed = useLatestCallback(onSeedChange);
  const chooseHue = useLatestCallback(onHueChange);
  const shuffle = useLatestCallback(() => {
    haptics.selection();
    // The present set goes along with the seed, so the next one is made with knowledge of what is
    // on screen. The chosen seed itself does not change here.
    setCandidates(createAvatarCandidates(seed, candidates));
  });
  // A name of nothing but spaces is trimmed to an empty string, and the label falls back to the
  // text for a new agent. Below the preview there are three cases: with showFaces, the photo
  // buttons sit in the row of faces and the colours follow; without it, the photo buttons get a
  // row of their own; without it and without photo buttons, nothing more is drawn. The colours
  // therefore go away together with the faces.
  return (
    <>
      <HStack
        accessible
        accessibilityRole="image"
        accessibilityLabel={t('mobile.agent.appearance.preview', {
          name: name.trim() || t('mobile.agent.appearance.newAgent'),
        })}
        justify="center"
        py="l"
      >
        <QuobaAvatarPreview
          agentId={agentId}
          serverId={serverId}
          imageUrl={imageUrl}
          seed={seed}
          hue={hue}
          size={PREVIEW}
          animatedColor={animatedColor}
        />
      </HStack>
      {nameField}
      {showFaces && (
        <AfterFirstFrame>
          <AvatarFaceOptions
            candidates={candidates.seeds}
            seed={seed}
            hue={hue}
            disabled={disabled}
            photoField={photoField}
            onChange={chooseSeed}
            onShuffle={shuffle}
          />
          <AvatarHueOptions hue={hue} disabled={disabled} onChange={chooseHue} />
        </AfterFirstFrame>
      )}
      {!showFaces && photoField && <Choices>{photoField}</Choices>}
    </>
  );
}

type FaceOptionsProps = {
  /**
   * Each seed is also the React key of its face, so the list must not hold the same one twice. If
   * none equals the current seed, no face is marked.
   */
  candidates: readonly string[];
  seed: string;
  hue: Hue;
  disabled?: boolean;
  photoField?: ReactNode;
  onChange: (seed: string) => void;
  onShuffle: () => void;
};

const AvatarFaceOptions = memo(function AvatarFaceOptions({
  candidates,
  seed,
  hue,
  disabled,
  photoField,
  onChange,
  onShuffle,
}: FaceOptionsProps) {
  const { t } = useText();
  return (
    <>
      <SectionLabel title={t('mobile.agent.appearance.faces')} />
      <Choices label={t('mobile.agent.appearance.faces')}>
        {candidates.map((candidate, position) => (
          <AppearanceChoice
            key={candidate}
            selected={candidate === seed}
            label={t('mobile.agent.appearance.face', { index: position + 1 })}
            disabled={disabled}
            onPress={() => {
              haptics.selection();
              // Nothing is stored here: the mark moves to this face once the owner passes the seed
              // back.
              onChange(candidate);
            }}
          >
            <QuobaAvatarThumbnail seed={candidate} hue={hue} size={THUMBNAIL} />
          </AppearanceChoice>
        ))}
        <IconButton
          glyph={GLYPHS.shuffle}
          variant="plain"
          size={CHOICE_SIZE}
          label={t('mobile.agent.appearance.moreFaces')}
          disabled={useDisabled(disabled)}
          onPress={onShuffle}
        />
        {photoField}
      </Choices>
    </>
  );
});

type HueOptionsProps = { hue: Hue; disabled?: boolean; onChange: (hue: Hue) => void };

/**
 * While a name is typed, hue and disabled keep their values and onChange keeps its identity, so
 * memo can skip this section. An inline callback from the picker would undo that.
 */
const AvatarHueOptions = memo(function AvatarHueOptions({
  hue,
  disabled,
  onChange,
}: HueOptionsProps) {
  const { t } = useText();
  return (
    <HueChoices
      title={t('mobile.agent.appearance.color')}
      hue={hue}
      disabled={disabled}
      onChange={onChange}
    >
      <AppearanceChoice
        selected={hue === null}
        label={t('mobile.agent.appearance.automatic')}
        disabled={disabled}
        onPress={() => {
          haptics.selection();
          onChange(null);
        }}
      >
        <Text variant="smallStrong">{t('mobile.agent.appearance.automaticShort')}</Text>
      </AppearanceChoice>
    </HueChoices>
  );
});
