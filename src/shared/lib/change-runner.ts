import { type Clock, systemClock } from '#/team-client/clock';
import { type RequestFate, requestFate } from './request-fate';
import { LONGEST_ANSWER_MS, withinTime } from './within-time';

/** The `answerMs` of what a server installs, copies, packs or clears away as a whole. */
export const LONG_WORK_MS = 120_000;
/** Two taps within this time are a double tap, which adds only one. */
const ONE_MORE_MS = 1000;
/** Who tries again this long after a failure wants one more, whatever has become of the last one. */
const SAME_WISH_MS = 60_000;
/** The timeout of a look: it would wait for a server that is away, and the user with it. */
const LONGEST_LOOK_MS = 10_000;

type Look = () => boolean | Promise<boolean>;

export type ChangeRules = {
  /**
   * What is changed, such as the id of a row: other rows can be changed meanwhile. A change without it runs
   * alone.
   */
  about?: string;
  /**
   * Looks on the server whether the change is there, for when only its answer got lost; throws when nobody can
   * tell. With it, an answer that takes over 20 seconds counts as lost: what is slow by nature gets none, or
   * an `answerMs`.
   */
  hasHappened?: Look;
  /**
   * In place of `hasHappened`, for what takes something away: it is also done when the server refuses because
   * somebody else was first, or because it has got the request twice.
   */
  isGone?: Look;
  /**
   * After how long an answer counts as lost, for what may take a server longer. Until then `hasHappened` looks
   * every 20 seconds whether it is there.
   */
  answerMs?: number;
  /**
   * For what makes something new: one thing for each `about`. When an earlier press turns out to have made it,
   * this is called in place of the request, and brings what is there up to date.
   */
  amend?: () => unknown;
  /**
   * For what each press makes one more of, such as a copy: the second tap of a double one makes none, also when the
   * server has answered the first already. For a minute, a press that failed counts as the same wish as the next.
   */
  addsOne?: boolean;
  /** Reads again what the server has, after it has refused and before the user hears of it. */
  reread?: () => unknown;
};

/** "dropped": something was under way that runs alone, or changes the same thing; or it was a second tap. */
export type ChangeOutcome = 'done' | 'dropped' | { error: unknown };

export type ChangeRunner = {
  /** Calls `send` before it returns, unless it has to look first what became of an earlier press. */
  run(send: () => unknown, rules?: ChangeRules): Promise<ChangeOutcome>;
};

/** What is being changed now; null stands for a change that runs alone. */
export type Running = ReadonlySet<string | null>;

export const isInTheWay = (running: Running, about?: string): boolean =>
  about === undefined ? running.size > 0 : running.has(null) || running.has(about);

/** A request that has failed for the user, and may have been carried out all the same. */
type Doubt = {
  hasHappened: Look;
  /** When the user was told of the failure. */
  toldAt: number;
  /** What became of it in the end; absent while it is still under way. */
  fate?: 'done' | RequestFate;
};

/**
 * Makes changes on a server idempotent. Each happens once, whatever is pressed meanwhile, whichever answer gets lost,
 * and however often the user tries again.
 */
export function createChangeRunner(
  onRunning: (running: Running) => void,
  clock: Clock = systemClock,
): ChangeRunner {
  let running: Running = new Set();
  const doubts = new Map<string | null, Doubt>();
  const addedAt = new Map<string | null, number>();

  const setRunning = (next: readonly (string | null)[]) => {
    running = new Set(next);
    onRunning(running);
  };
  const look = async (hasHappened: Look): Promise<boolean> =>
    withinTime((async () => hasHappened())(), LONGEST_LOOK_MS, clock);

  async function takeAway(action: () => unknown, isGone: Look): Promise<void> {
    try {
      await action();
    } catch (error) {
      if (requestFate(error) !== 'refused' || !(await look(isGone).catch(() => false))) throw error;
    }
  }

  async function request(action: () => unknown, rules: ChangeRules): Promise<void> {
    const { about = null, hasHappened, isGone, answerMs = LONGEST_ANSWER_MS } = rules;
    const answer = isGone ? takeAway(action, isGone) : (async () => action())();
    if (!hasHappened) {
      await answer;
      return;
    }
    const doubt: Doubt = { hasHappened, toldAt: 0 };
    answer.then(
      () => {
        doubt.fate = 'done';
      },
      (error) => {
        doubt.fate = requestFate(error);
      },
    );
    for (let waitedMs = LONGEST_ANSWER_MS; ; waitedMs += LONGEST_ANSWER_MS) {
      try {
        await withinTime(answer, LONGEST_ANSWER_MS, clock);
        return;
      } catch (error) {
        if (requestFate(error) !== 'unknown') throw error;
        const isThere = await look(hasHappened).catch(() => null);
        // The answer itself may have come during the look.
        if (isThere || doubt.fate === 'done') return;
        const isAtWork = doubt.fate === undefined && waitedMs < answerMs;
        if (isAtWork) continue;
        // What takes a server long may go on there without the connection.
        const isKnown = isThere === false && doubt.fate !== undefined && waitedMs >= answerMs;
        doubt.toldAt = clock.now();
        if (!isKnown) doubts.set(about, doubt);
        throw error;
      }
    }
  }

  const wasCarriedOut = ({ fate, hasHappened }: Doubt): boolean | Promise<boolean> =>
    fate === undefined || fate === 'unknown' ? look(hasHappened) : fate === 'done';

  async function change(send: () => unknown, rules: ChangeRules): Promise<void> {
    const { about = null, hasHappened, amend, addsOne } = rules;
    const earlier = doubts.get(about);
    const isOver = addsOne && earlier && clock.now() - earlier.toldAt > SAME_WISH_MS;
    const isThere = earlier !== undefined && !isOver && (await wasCarriedOut(earlier));
    // Without `amend`, it may have been another wish, such as the opposite.
    const isSame = isThere && !amend && hasHappened !== undefined && (await look(hasHappened));
    doubts.delete(about);
    if (!isSame) await request(isThere && amend ? amend : send, rules);
  }

  return {
    async run(send, given = {}) {
      const rules = { ...given, hasHappened: given.hasHappened ?? given.isGone };
      const { about = null, reread, addsOne } = rules;
      if (isInTheWay(running, rules.about)) return 'dropped';
      if (addsOne) {
        const now = clock.now();
        if (now - (addedAt.get(about) ?? Number.NEGATIVE_INFINITY) < ONE_MORE_MS) return 'dropped';
        addedAt.set(about, now);
      }
      setRunning([...running, about]);
      try {
        await change(send, rules);
        return 'done';
      } catch (error) {
        addedAt.delete(about);
        if (reread && requestFate(error) === 'refused') {
          // The page tells of a read that fails.
          await withinTime((async () => reread())(), LONGEST_LOOK_MS, clock).catch(() => {});
        }
        return { error };
      } finally {
        setRunning([...running].filter((other) => other !== about));
      }
    },
  };
}
