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

type OnReady = (frames: readonly QuobaFrame[]) => void;

const pathsOf = ({ radii, expression }: QuobaGeometry): QuobaPaths => ({
  body: bodyPath(radii, expression),
  eyes: eyePaths(expression),
});

const restFrames = new WeakMap<QuobaGeometry, QuobaFrame>();

export function quobaRestFrame(geometry: QuobaGeometry): QuobaFrame {
  const known = restFrames.get(geometry);
  if (known) return known;
  const frame = drawFrame(pathsOf(geometry), geometry.expression, restPose(geometry.state));
  restFrames.set(geometry, frame);
  return frame;
}

export const quobaRestEngineFrame = ({ radii, expression, state }: QuobaGeometry) =>
  drawStill(radii, expression, restPose(state));

/** Draws one creature in many poses. */
function drawerOf(geometry: QuobaGeometry): (pose: Pose) => QuobaFrame {
  const paths = pathsOf(geometry);
  return (pose) => drawFrame(paths, geometry.expression, pose);
}

/** A loop that begins and ends at rest. */
export function prepareQuobaIdleFrames(geometry: QuobaGeometry, onReady: OnReady): () => void {
  const habits = habitsOf(geometry.seed);
  const draw = drawerOf(geometry);
  const count = Math.round(loopLength(geometry.state, habits) * IDLE_FPS);
  return buildWhenIdle(
    { count, batch: POSE_BATCH },
    (index) => draw(poseAt(geometry.state, index / IDLE_FPS, habits)),
    onReady,
  );
}

/** The pose at a place of the activity: it starts at rest and gathers pace until the loop begins. */
function activityPose({ state, seed }: QuobaGeometry, index: number): Pose {
  const strength = Math.min(1, index / FRAME_COUNT);
  const pose = poseAt(state, index / FPS, habitsOf(seed));
  return strength === 1 ? pose : blend(restPose(state), pose, strength);
}

export function prepareQuobaActivityFrames(geometry: QuobaGeometry, onReady: OnReady): () => void {
  const draw = drawerOf(geometry);
  const loop = Math.round(loopLength(geometry.state, habitsOf(geometry.seed)) * FPS);
  return buildWhenIdle(
    { count: FRAME_COUNT + loop, batch: POSE_BATCH },
    (index) => draw(activityPose(geometry, index)),
    onReady,
  );
}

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
  const rest = draw(restPose(geometry.state));
  return buildWhenIdle(
    { count: SETTLING_FRAMES + 1, batch: SETTLING_FRAMES + 1 },
    (step) => {
      if (step === 0) return startFrame;
      const share = step / SETTLING_FRAMES;
      const moving = draw(activityPose(geometry, index + step));
      return blend(moving, rest, share * share * (3 - 2 * share));
    },
    onReady,
  );
}
