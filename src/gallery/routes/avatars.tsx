/*
 * Shows the avatars in their many forms: by seed, by mood and size, by hue, with pictures and when
 * disconnected. Most specimens are static lists. The two changing ones each keep a counter that a
 * press raises, and derive mood, seed or hue from it, so that transitions between states can be
 * watched. Seeds are fixed texts, so an avatar gets the same input each time the page opens.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { AgentColorGlow, useAgentColorTransition } from '#/ui/avatars/agent-color-glow';
import { AddAvatar, Avatar } from '#/ui/avatars/avatar';
import { AVATAR_HUE_CHOICES, getQuobaAvatarColor } from '#/ui/avatars/avatar-hues';
import type { AvatarMood } from '#/ui/avatars/mood-table';
import { QuobaAvatarPreview, QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { Box, HStack } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';

/**
 * The sizes also serve as React keys, so each may occur only once.
 */
const SIZES = [24, 32, 48, 96];
/**
 * The order is also the one in which the changing avatar goes through the moods.
 */
const MOODS: readonly AvatarMood[] = ['idle', 'working', 'waiting', 'responded'];
const SEEDS = Array.from({ length: 40 }, (_, place) => `agent-${place}`);
/**
 * The picture is part of the address itself, so it needs no network. The `#` of its colours is
 * written as `%23`, since a bare one would begin the fragment and cut the picture off.
 */
const PICTURE =
  "data:image/svg+xml,%3Csvg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'%3E%3Cpath fill='%23e8772e' d='M0 0h8v8H0z'/%3E%3Ccircle cx='4' cy='4' r='3' fill='%230950c5'/%3E%3C/svg%3E";

/**
 * In the mood rows the seed is made of mood and place, such as `working-2`, so no two previews
 * there share a seed.
 */
export default function AvatarsPage() {
  return (
    <GalleryPage title="Avatars">
      <Specimen name="40 seeds">
        <HStack wrap gap="m" px="gutter">
          {SEEDS.map((seed) => (
            <QuobaAvatarThumbnail key={seed} seed={seed} />
          ))}
        </HStack>
      </Specimen>
      {MOODS.map((mood) => (
        <Specimen key={mood} name={mood}>
          <HStack gap="l" px="gutter">
            {SIZES.map((size, place) => (
              <QuobaAvatarPreview
                key={size}
                seed={`${mood}-${place}`}
                mood={mood}
                size={size}
                rings
              />
            ))}
          </HStack>
        </Specimen>
      ))}
      <Specimen name="changing mood">
        <ChangingMood />
      </Specimen>
      <Specimen name="changing colour">
        <ChangingColor />
      </Specimen>
      <Specimen name="hues, host away">
        <HStack wrap gap="m" px="gutter">
          {AVATAR_HUE_CHOICES.map(({ hue }) => (
            <QuobaAvatarThumbnail key={hue} seed={`hue-${hue}`} hue={hue} size={42} />
          ))}
          <QuobaAvatarThumbnail seed="away" disconnected size={42} />
          <QuobaAvatarPreview seed="away" disconnected size={42} />
        </HStack>
      </Specimen>
      <Specimen name="photos, tiles">
        <HStack gap="m" px="gutter">
          <QuobaAvatarThumbnail seed="photo" imageUrl={PICTURE} />
          <QuobaAvatarThumbnail seed="photo" imageUrl={PICTURE} disconnected />
          <Avatar label="Mira Lund" />
          <Avatar label="👩🏽‍🚀 crew" id="crew" />
          <Avatar label="general" symbol="#" />
          <Avatar label="photo" imageUri={PICTURE} />
          <AddAvatar />
        </HStack>
      </Specimen>
    </GalleryPage>
  );
}

function ChangingMood() {
  // One counter gives both mood and seed. At 5 the remainder by four moods is 1, `working`, and
  // the whole part is 1, `agent-1`. So an avatar goes through all moods before the next seed takes
  // over, and both kinds of change can be seen.
  const [place, setPlace] = useState(0);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Next mood"
      onPress={() => setPlace((last) => last + 1)}
    >
      <HStack gap="l" px="gutter">
        {SIZES.map((size) => (
          <QuobaAvatarPreview
            key={size}
            seed={`agent-${Math.floor(place / MOODS.length)}`}
            mood={MOODS[place % MOODS.length]}
            size={size}
            rings
          />
        ))}
      </HStack>
    </Pressable>
  );
}

function ChangingColor() {
  // The counter only grows and wraps round at the end of the hues. If there were no hues, the hue
  // would be null.
  const [place, setPlace] = useState(6);
  const hue = AVATAR_HUE_CHOICES[place % AVATAR_HUE_CHOICES.length]?.hue ?? null;
  // Seed and hue are the same as those of the avatars below, so that the glow takes its colour
  // from the same input as they do. Change them together.
  const color = getQuobaAvatarColor('mira', hue);
  // The colour change is shown in three ways: the glow is given the plain colour, the large
  // preview the animated value from this hook, and the small thumbnail is only told to animate.
  const animatedColor = useAgentColorTransition(color);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Next colour"
      onPress={() => setPlace((last) => last + 1)}
    >
      <Box align="center" py="huge" overflowHidden>
        <AgentColorGlow color={color} centerY={102} height={200} />
        <QuobaAvatarPreview seed="mira" hue={hue} size={144} animatedColor={animatedColor} />
        <QuobaAvatarThumbnail seed="mira" hue={hue} size={32} animateColor />
      </Box>
    </Pressable>
  );
}
