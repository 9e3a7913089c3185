import { makeMutable } from 'react-native-reanimated';
import { BotEngine } from './engine/bot-engine';
import { buildWhenIdle } from './engine/build-when-idle';
import { ORBIT_CYCLE } from './engine/orbit';

const ORBIT_FPS = 30;
/** A clock of 0 looks this many seconds into the cycle. */
export const ORBIT_START = 1.2;
const ORBIT_FRAME_COUNT = Math.round(ORBIT_CYCLE * ORBIT_FPS);
const ORBIT_BATCH_SIZE = 6;
/** The side of a ring layer beside the avatar's. */
export const ORBIT_LAYER_SCALE = 79 / 64;

export type OrbitRing = {
  readonly id: string;
  readonly width: number;
  readonly gradient: {
    readonly x1: number;
    readonly y1: number;
    readonly x2: number;
    readonly y2: number;
    readonly stops: readonly string[];
  };
};

/** One ring in one frame: its part before the avatar and its part behind it. */
export type OrbitArcFrame = {
  readonly front: string;
  readonly back: string;
  readonly opacity: number;
};

export const NO_ARC: OrbitArcFrame = { front: '', back: '', opacity: 0 };

let rings: readonly OrbitRing[] | undefined;

export function orbitRings(): readonly OrbitRing[] {
  rings ??= new BotEngine(100, 'orbit')
    .sample(ORBIT_START)
    .arcs.map(({ id, width, grad }) => ({ id, width, gradient: grad }));
  return rings;
}

/** The one table of all rings on screen: a frame holds an arc for each ring. Empty until it is whole. */
export const orbitFrames = makeMutable<readonly (readonly OrbitArcFrame[])[]>([]);

let preparing = false;

export function prepareOrbitFrames(): void {
  if (preparing) return;
  preparing = true;
  const ids = orbitRings().map(({ id }) => id);
  const engine = new BotEngine(100, 'orbit');
  buildWhenIdle(
    { count: ORBIT_FRAME_COUNT, batch: ORBIT_BATCH_SIZE },
    (place) => {
      const { arcs } = engine.sample(place / ORBIT_FPS);
      return ids.map((id) => {
        const arc = arcs.find((each) => each.id === id);
        return arc ? { front: arc.front, back: arc.back, opacity: arc.opacity } : NO_ARC;
      });
    },
    (frames) => orbitFrames.set(frames),
  );
}

/** The place in a table for a clock in seconds. */
export function orbitFrameIndex(clock: number, count: number): number {
  'worklet';
  return Math.floor(((clock + ORBIT_START) % ORBIT_CYCLE) * ORBIT_FPS) % count;
}
