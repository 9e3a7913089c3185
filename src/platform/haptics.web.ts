import type { HapticFeedback } from './haptics';

/** What was played, oldest first. A page shows it to its flows as `window.playedHaptics`. */
export const playedHaptics: string[] = [];

if (typeof window !== 'undefined') Object.assign(window, { playedHaptics });

async function play(feedback: string): Promise<void> {
  playedHaptics.push(feedback);
}

export const hapticFeedback: HapticFeedback = {
  selection: () => play('selection'),
  impact: (style) => play(`impact ${style}`),
  longPress: () => play('long press'),
  notification: (kind) => play(`notification ${kind}`),
};
