/*
 * Gives the app a scheduler whose steps become tasks on the engine's queue, whatever priority they
 * ask for.
 */
import type { Engine } from './engine';

/** React plans its work here. It never has to stop for anybody in between. */
export function createScheduler(engine: Engine): object {
  const { make } = engine;
  const cancelled = new WeakSet<object>();
  const functions: Record<string, (...args: never[]) => unknown> = {
    unstable_scheduleCallback: (_: number, step: (isLate: boolean) => unknown) => {
      const task = engine.give({}) as object;
      // A step that returns a function has work left, which is queued as a task of its own under
      // the same handle.
      const run = (next: (isLate: boolean) => unknown) =>
        engine.enqueue(() => {
          // Checked before each part, so cancelling also stops the rest of a step that has already
          // begun.
          if (cancelled.has(task)) return;
          const rest = next(false);
          if (typeof rest === 'function') run(rest as typeof next);
        });
      run(step);
      return task;
    },
    unstable_cancelCallback: (task: object) => void cancelled.add(task),
    unstable_shouldYield: () => false,
    unstable_requestPaint: () => {},
    unstable_now: () => engine.now(),
    // The same number as `unstable_NormalPriority` below.
    unstable_getCurrentPriorityLevel: () => 3,
  };
  const scheduler = engine.give({
    unstable_ImmediatePriority: 1,
    unstable_UserBlockingPriority: 2,
    unstable_NormalPriority: 3,
    unstable_LowPriority: 4,
    unstable_IdlePriority: 5,
  }) as Record<string, unknown>;
  for (const [name, body] of Object.entries(functions)) {
    scheduler[name] = make.makeFunction(name, (_, args) => body(...(args as never[])));
  }
  return scheduler;
}
