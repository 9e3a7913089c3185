import { madeOnce } from '#/shared/lib/made-once';
import { createRecentCache } from '#/shared/lib/recent-cache';
import { blend } from './blend';
import { buildWhenIdle } from './build-when-idle';
import { bodyPath, drawFrame, drawStill, eyePaths, type QuobaPaths } from './drawing';
import { MORPH_SECONDS, morphShare, type QuobaGeometry, quobaMorphGeometry } from './geometry';
import { habitsOf, loopLength, type Pose, poseAt, restPose } from './poses';
import type { QuobaFrame } from './quoba-frame';

/** Frames per second of activity, morphs and settling. */
export const FPS = 60;
/** An idle creature moves slowly: half the frames look the same. */
export const IDLE_FPS = 30;
/** The frames in which an activity gathers pace; its loop begins after them. */
export const FRAME_COUNT = 24;

const MORPH_FRAMES = Math.round(MORPH_SECONDS * FPS);
const SETTLING_FRAMES = 24;
/** Poses of one shape are cheap: so many take a slow phone three milliseconds. */
const POSE_BATCH = 140;
/** A loop takes some 100 KB. */
const LOOPS_KEPT = 16;

type OnReady = (frames: readonly QuobaFrame[]) => void;
type Prepare = (geometry: QuobaGeometry, onReady: OnReady) => () => void;

const pathsOf = ({ radii, expression }: QuobaGeometry): QuobaPaths => ({
  body: bodyPath(radii, expression),
  eyes: eyePaths(expression),
});

const restFrames = madeOnce<QuobaFrame>();

export const quobaRestFrame = (geometry: QuobaGeometry): QuobaFrame =>
  restFrames(geometry, () =>
    drawFrame(pathsOf(geometry), geometry.expression, restPose(geometry.state)),
  );

export const quobaRestEngineFrame = ({ radii, expression, state }: QuobaGeometry) =>
  drawStill(radii, expression, restPose(state));

/** Draws one creature in many poses. */
function drawerOf(geometry: QuobaGeometry): (pose: Pose) => QuobaFrame {
  const paths = pathsOf(geometry);
  return (pose) => drawFrame(paths, geometry.expression, pose);
}

/** Who goes from screen to screen meets the same creatures again: the latest loops are kept. */
function keepingLatest(prepare: Prepare): Prepare {
  const latest = createRecentCache<readonly QuobaFrame[], QuobaGeometry>(LOOPS_KEPT);
  return (geometry, onReady) => {
    const known = latest.get(geometry);
    if (known) {
      const timer = setTimeout(onReady, 0, known);
      return () => clearTimeout(timer);
    }
    return prepare(geometry, (frames) => {
      latest.set(geometry, frames);
      onReady(frames);
    });
  };
}

/** A loop that begins and ends at rest. */
export const prepareQuobaIdleFrames = keepingLatest((geometry, onReady) => {
  const habits = habitsOf(geometry.seed);
  const draw = drawerOf(geometry);
  const count = Math.round(loopLength(geometry.state, habits) * IDLE_FPS);
  return buildWhenIdle(
    { count, batch: POSE_BATCH },
    (index) => draw(poseAt(geometry.state, index / IDLE_FPS, habits)),
    onReady,
  );
});

/** The pose at a place of the activity: it starts at rest and gathers pace until the loop begins. */
function activityPoses({ state, seed }: QuobaGeometry): (index: number) => Pose {
  const habits = habitsOf(seed);
  const rest = restPose(state);
  return (index) => {
    const strength = Math.min(1, index / FRAME_COUNT);
    const pose = poseAt(state, index / FPS, habits);
    return strength === 1 ? pose : blend(rest, pose, strength);
  };
}

export const prepareQuobaActivityFrames = keepingLatest((geometry, onReady) => {
  const draw = drawerOf(geometry);
  const poseOf = activityPoses(geometry);
  const loop = Math.round(loopLength(geometry.state, habitsOf(geometry.seed)) * FPS);
  return buildWhenIdle(
    { count: FRAME_COUNT + loop, batch: POSE_BATCH },
    (index) => draw(poseOf(index)),
    onReady,
  );
});

export function prepareQuobaMorphFrames(
  from: QuobaGeometry,
  to: QuobaGeometry,
  startFrame: QuobaFrame,
  onReady: OnReady,
): () => void {
  return buildWhenIdle(
    { count: MORPH_FRAMES + 1, batch: MORPH_FRAMES + 1 },
    (index) => {
      if (index === 0) return startFrame;
      const seconds = index / FPS;
      const target = quobaRestFrame(quobaMorphGeometry(from, to, seconds));
      // The shape goes a little too far; its place and its dots don't.
      return blend(startFrame, target, Math.min(1, morphShare(seconds)));
    },
    onReady,
  );
}

/** The activity goes on for a moment while rest takes over, so that nothing stops dead. */
export function prepareQuobaSettlingFrames(
  geometry: QuobaGeometry,
  index: number,
  startFrame: QuobaFrame,
  onReady: OnReady,
): () => void {
  const draw = drawerOf(geometry);
  const poseOf = activityPoses(geometry);
  const rest = draw(restPose(geometry.state));
  return buildWhenIdle(
    { count: SETTLING_FRAMES + 1, batch: SETTLING_FRAMES + 1 },
    (step) => {
      if (step === 0) return startFrame;
      const share = step / SETTLING_FRAMES;
      const moving = draw(poseOf(index + step));
      return blend(moving, rest, share * share * (3 - 2 * share));
    },
    onReady,
  );
}
