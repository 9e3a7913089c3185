import type { AvatarMood } from '#/ui/avatars/mood-table';
import { QuobaAvatarPreview } from '#/ui/avatars/quoba-avatar';
import { HStack } from '#/ui/primitives/box';
import { GalleryPage } from '../page';

/** As a long list of agents looks: most rest, some work, one waits for its user. */
const MOODS: readonly AvatarMood[] = ['idle', 'working', 'idle', 'waiting', 'idle'];
const AVATARS = Array.from({ length: 20 }, (_, place) => ({
  seed: `agent-${place}`,
  mood: MOODS[place % MOODS.length],
}));

export default function MovingAvatarsPage() {
  return (
    <GalleryPage title="Moving avatars">
      <HStack wrap gap="xxxl" px="xxxl" py="l">
        {AVATARS.map((avatar) => (
          <QuobaAvatarPreview key={avatar.seed} {...avatar} size={54} rings />
        ))}
      </HStack>
    </GalleryPage>
  );
}
