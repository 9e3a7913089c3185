import { type Clock, ClockTimer } from '../clock';

/** With nothing to do for the user, background work goes on after so much quiet. */
export const RESUME_IDLE_MS = 500;
const HOLD_LIMIT_MS = 5000;

export type BackgroundHold = {
  isHeld(): boolean;
  begin(): void;
  end(): void;
  visibleWorkStarted(): void;
  /** To be called after every change while requests can run. Tells whether the hold ended just now. */
  review(): boolean;
};

type Scheduler = {
  /** Whether any work waits or runs that is not in the background. */
  hasVisibleWork(): boolean;
  pump(): void;
};

/** Holds background work back after the app returned, until what the user looks at has settled. */
export function createBackgroundHold(clock: Clock, scheduler: Scheduler): BackgroundHold {
  const idle = new ClockTimer(clock);
  const limit = new ClockTimer(clock);
  let held = false;
  let hasStarted = false;

  function end(): void {
    held = false;
    idle.stop();
    limit.stop();
  }

  return {
    isHeld: () => held,
    begin() {
      end();
      held = true;
      hasStarted = false;
    },
    end,
    visibleWorkStarted() {
      hasStarted = true;
    },
    review() {
      if (!held) return false;
      if (!limit.isRunning) {
        limit.start(HOLD_LIMIT_MS, () => {
          end();
          scheduler.pump();
        });
      }
      if (scheduler.hasVisibleWork()) {
        idle.stop();
      } else if (hasStarted) {
        end();
        return true;
      } else if (!idle.isRunning) {
        idle.start(RESUME_IDLE_MS, () => {
          if (!scheduler.hasVisibleWork()) end();
          scheduler.pump();
        });
      }
      return false;
    },
  };
}
