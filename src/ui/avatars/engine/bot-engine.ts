/*
 * The constructor chooses one of two sampling functions and `sample` only runs it. For a creature,
 * the time becomes a pose, the pose is scaled, and the drawing turns it into path and matrix text
 * with no arcs. For the orbit, each ring gives its arcs at that time, beside an empty body.
 */
import { drawStill } from './drawing';
import type { QuobaExpression } from './geometry';
import { ORBITS, type OrbitArc, orbitArcAt } from './orbit';
import { type EngineState, habitsOf, poseAt } from './poses';
import type { QuobaEngineFrame } from './quoba-frame';

export type EngineSample = QuobaEngineFrame & { readonly arcs: readonly OrbitArc[] };

const NOBODY: QuobaEngineFrame = { bodyPath: '', bodyAlpha: 0, eyes: [], dots: [] };

/** Samples one state of a creature at any time, or the rings that orbit all of them. */
export class BotEngine {
  readonly #sample: (seconds: number) => EngineSample;

  /** The size is in percent of the usual one. */
  constructor(size: number, state: 'orbit');
  constructor(
    size: number,
    state: EngineState,
    radii: readonly number[],
    expression: QuobaExpression,
  );
  constructor(
    size: number,
    state: EngineState | 'orbit',
    radii?: readonly number[],
    expression?: QuobaExpression,
  ) {
    // Testing the two optional values here also lets the code below use them as present.
    if (state === 'orbit' || !radii || !expression) {
      this.#sample = (seconds) => ({
        ...NOBODY,
        arcs: ORBITS.map((orbit) => orbitArcAt(orbit, seconds)),
      });
      return;
    }
    const habits = habitsOf('');
    this.#sample = (seconds) => {
      const pose = poseAt(state, seconds, habits);
      // A waiting pose of size 0.8 at 50 percent becomes 0.4. The foot stays in place, as the body
      // matrix scales about it.
      const scaled = { ...pose, size: (pose.size * size) / 100 };
      return { ...drawStill(radii, expression, scaled), arcs: [] };
    };
  }

  sample(seconds: number): EngineSample {
    return this.#sample(seconds);
  }
}
