// A page that was scrolled with speed runs on for a while. Distances are pixels of the frame.

export type ScrollStep = { readonly time: number; readonly x: number; readonly y: number };

export type ScrollSpeed = { readonly x: number; readonly y: number };

/** The last steps of a scroll tell its speed. */
const COUNTED_MS = 80;
const FRAME_MS = 16;
/** In pixels a millisecond. */
const SLOWEST_START = 0.25;
const SLOWEST = 0.03;
/** What is left of the speed after each frame. */
const SPEED_KEPT = 0.95;
const LONGEST_MS = 1500;

/** The steps that still count once there is a new one. */
export function withScrollStep(steps: readonly ScrollStep[], step: ScrollStep): ScrollStep[] {
  return [...steps, step].filter(({ time }) => step.time - time <= COUNTED_MS);
}

/** How fast the page ran when the fingers left it; null when it was too slow to run on. */
export function flingSpeed(steps: readonly ScrollStep[], liftedAt: number): ScrollSpeed | null {
  const [first] = steps;
  if (!first) return null;
  // Fingers that rest before they leave make the time longer, and so the speed lower.
  const span = Math.max(FRAME_MS, liftedAt - first.time);
  const x = steps.reduce((sum, step) => sum + step.x, 0) / span;
  const y = steps.reduce((sum, step) => sum + step.y, 0) / span;
  return Math.hypot(x, y) < SLOWEST_START ? null : { x, y };
}

/** Scrolls on, ever slower. Gives a function that stops it. */
export function startFling(
  start: ScrollSpeed,
  nextFrame: (callback: (time: number) => void) => () => void,
  scroll: (x: number, y: number) => void,
): () => void {
  let speed = start;
  let elapsed = 0;
  let lastTime: number | null = null;
  let stop = nextFrame(run);

  function run(time: number): void {
    const step = lastTime === null ? FRAME_MS : Math.max(1, time - lastTime);
    lastTime = time;
    elapsed += step;
    scroll(speed.x * step, speed.y * step);
    const kept = SPEED_KEPT ** (step / FRAME_MS);
    speed = { x: speed.x * kept, y: speed.y * kept };
    if (Math.hypot(speed.x, speed.y) >= SLOWEST && elapsed <= LONGEST_MS) stop = nextFrame(run);
  }
  return () => stop();
}
