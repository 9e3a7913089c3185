import type { EngineState } from './engine/poses';

/** What an avatar expresses. */
export type AvatarMood = 'idle' | 'working' | 'waiting' | 'responded';

type MoodPresentation = {
  /** Rings orbit the avatar. */
  readonly rings: boolean;
  readonly state: EngineState;
  /** It plays its activity without end, in place of the idle loop. */
  readonly busy: boolean;
};

const MOODS: Readonly<Record<AvatarMood, MoodPresentation>> = {
  idle: { state: 'rest', busy: false, rings: false },
  working: { state: 'work', busy: true, rings: true },
  waiting: { state: 'wait', busy: true, rings: false },
  responded: { state: 'cheer', busy: false, rings: false },
};

export const avatarMoodPresentation = (mood: AvatarMood): MoodPresentation => MOODS[mood];

export const avatarMoodIsBusy = (mood: AvatarMood): boolean => MOODS[mood].busy;
