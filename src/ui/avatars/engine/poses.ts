import { seededRandom } from '#/shared/lib/seeded-random';
import type { QuobaDot } from './quoba-frame';

/** How a creature holds itself; the numbers that its motion changes. */
export type Pose = {
  /** The body, about the middle of its foot. */
  readonly x: number;
  readonly y: number;
  readonly size: number;
  /** Above 1 it is tall and narrow, below 1 flat and wide. */
  readonly stretch: number;
  /** How far the top sways to the right, as a share of the height. */
  readonly lean: number;
  readonly lookX: number;
  readonly lookY: number;
  /** 0 while the eyes are shut. */
  readonly open: number;
  readonly dots: readonly QuobaDot[];
};

/** How a creature moves in one state of the engine. */
type State = {
  /** What does not change. */
  readonly base?: Partial<Pose>;
  /** The length of its loop in seconds: whole tenths, which whole frames fill. */
  length(habits: Habits): number;
  /** The pose at a time. It starts at rest, and after one length everything is where it was. */
  move(seconds: number, habits: Habits): Partial<Pose>;
};

export type EngineState = 'rest' | 'work' | 'wait' | 'cheer';

const TURN = 2 * Math.PI;

/** Rises from 0 to 1, stays there and falls again, all within the length. */
function during(seconds: number, start: number, length: number, edge: number): number {
  const inside = Math.min(seconds - start, start + length - seconds) / edge;
  const share = Math.min(1, Math.max(0, inside));
  return share * share * (3 - 2 * share);
}

/** One jump from 0 to 1 and back. */
function arc(seconds: number, start: number, length: number): number {
  const share = (seconds - start) / length;
  return share > 0 && share < 1 ? 4 * share * (1 - share) : 0;
}

const dot = (cx: number, cy: number, r: number): QuobaDot => ({ cx, cy, r, opacity: 1 });

/** Dots that are not in use wait inside the body. */
const HIDDEN = [dot(-60, -20, 0), dot(0, -50, 0), dot(60, -20, 0)] as const;

const STANDING: Pose = {
  x: 0,
  y: 0,
  size: 1,
  stretch: 1,
  lean: 0,
  lookX: 0,
  lookY: 0,
  open: 1,
  dots: HIDDEN,
};

/** What one creature does while nothing happens; it never changes. */
export type Habits = {
  readonly length: number;
  readonly glances: readonly { at: number; length: number; x: number; y: number }[];
  readonly blinks: readonly number[];
  readonly quirk: 'hop' | 'sway' | 'perk';
  readonly quirkAt: number;
};

const BLINK = 0.2;
const QUIRKS = ['hop', 'sway', 'perk'] as const;

export function habitsOf(seed: string): Habits {
  const random = seededRandom(`${seed} habits`);
  const between = (low: number, high: number) => low + (high - low) * random();
  const glanceAt = between(0.8, 1.6);
  const glanceLength = between(0.9, 1.5);
  const side = random() < 0.5 ? -1 : 1;
  const backAt = glanceAt + glanceLength;
  const quirkAt = backAt + between(0.9, 1.6);
  const glances = [
    { at: glanceAt, length: glanceLength, x: side * between(8, 13), y: between(-7, 4) },
    ...(random() < 0.6
      ? [{ at: backAt, length: between(0.5, 0.9), x: side * between(-12, -7), y: between(-6, 5) }]
      : []),
  ];
  return {
    length: Math.round((quirkAt + between(2, 3.2)) * 10) / 10,
    glances,
    blinks: [glanceAt - 0.06, quirkAt - between(0.3, 0.5), quirkAt + 1.3],
    quirk: QUIRKS[Math.floor(random() * QUIRKS.length)] ?? 'sway',
    quirkAt,
  };
}

function quirkPose({ quirk, quirkAt }: Habits, seconds: number): Partial<Pose> & { rise: number } {
  if (quirk === 'hop') {
    const crouch =
      during(seconds, quirkAt, 0.36, 0.18) + during(seconds, quirkAt + 0.62, 0.4, 0.16);
    const jump = arc(seconds, quirkAt + 0.24, 0.46);
    // A little smaller in the air, so that it has room to jump.
    return { y: -16 * jump, size: 1 - 0.06 * jump, rise: 0.04 * jump - 0.07 * crouch };
  }
  if (quirk === 'sway') {
    const sway = during(seconds, quirkAt, 1.4, 0.5);
    return { lean: 0.05 * sway * Math.sin(((seconds - quirkAt) / 0.7) * TURN), rise: 0 };
  }
  return { rise: 0.05 * during(seconds, quirkAt, 1, 0.22) };
}

const STATES: Record<EngineState, State> = {
  rest: {
    length: (habits) => habits.length,
    move(seconds, habits) {
      const breaths = Math.round(habits.length / 2.8);
      const breath = (1 - Math.cos((seconds / habits.length) * breaths * TURN)) / 2;
      const { rise, ...quirk } = quirkPose(habits, seconds);
      let [lookX, lookY, open] = [0, 0, 1];
      for (const glance of habits.glances) {
        const share = during(seconds, glance.at, glance.length, 0.12);
        lookX += share * glance.x;
        lookY += share * glance.y;
      }
      for (const at of habits.blinks) open -= 0.92 * during(seconds, at, BLINK, BLINK / 2);
      return { ...quirk, stretch: 1 - 0.022 * breath + rise, lookX, lookY, open };
    },
  },
  // Three bubbles of thought hop over its head, one after the other, and it follows them.
  work: {
    base: { size: 0.78, lookY: -7 },
    length: () => 3.6,
    move(seconds) {
      const beat = (seconds / 0.9) % 1;
      const dots = [-44, 0, 44].map((x, place) => {
        const hop = arc(beat, 0.08 + place * 0.2, 0.42);
        return dot(x, (place === 1 ? -130 : -118) - 12 * hop, 15);
      });
      return {
        dots,
        stretch: 1 + 0.03 * Math.sin(beat * TURN),
        lookX: 9 * Math.sin((seconds / 1.8) * TURN),
        open: 1 - 0.92 * during(seconds, 2.2, BLINK, BLINK / 2),
      };
    },
  },
  // It waves with one hand.
  wait: {
    base: { x: -14, size: 0.8 },
    length: () => 3,
    move(seconds) {
      const waving = during(seconds, 0.1, 1.7, 0.3);
      const wave = waving * Math.sin((seconds / 0.45) * TURN);
      return {
        dots: [
          HIDDEN[0],
          HIDDEN[1],
          dot(118 + 14 * wave, -54 - 26 * waving + 8 * Math.abs(wave), 25),
        ],
        stretch: 1 + 0.04 * waving,
        lean: -0.05 - 0.02 * wave,
        open: 1 - 0.92 * during(seconds, 2.3, BLINK, BLINK / 2),
      };
    },
  },
  // Both hands up.
  cheer: {
    base: { size: 0.8 },
    length: () => 4,
    move(seconds) {
      const jump = arc(seconds, 0.2, 0.46) + arc(seconds, 0.84, 0.46);
      const crouch =
        during(seconds, 0, 0.32, 0.16) +
        during(seconds, 0.6, 0.32, 0.16) +
        during(seconds, 1.24, 0.4, 0.16);
      const hand = -40 - 34 * jump + 10 * crouch;
      return {
        y: -18 * jump,
        stretch: 1 + 0.05 * jump - 0.09 * crouch,
        dots: [dot(-126, hand, 24), HIDDEN[1], dot(126, hand, 24)],
      };
    },
  },
};

export const loopLength = (state: EngineState, habits: Habits): number =>
  STATES[state].length(habits);

/** Any time is a place in the loop. */
export function poseAt(state: EngineState, seconds: number, habits: Habits): Pose {
  const { base, length, move } = STATES[state];
  return { ...STANDING, ...base, ...move(seconds % length(habits), habits) };
}

const NO_HABITS = habitsOf('');

/** At rest all creatures hold themselves alike. */
export const restPose = (state: EngineState): Pose => poseAt(state, 0, NO_HABITS);
