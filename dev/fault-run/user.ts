import { setTimeout as wait } from 'node:timers/promises';
import { errors } from '@playwright/test';
import { type AppInHand, NothingThere, Obstacle } from './app-in-hand';
import type { Place } from './place';

/** One in so many steps leads elsewhere, or finds the app ended. */
const STEPS_IN_A_PLACE = 7;
/** From the last fault until everything has to be well again. */
const RECOVERY_LIMIT_MS = 90_000;
const SECOND_COPY_MS = 3000;
/** A message on its way is with the user and with the server, or with neither. */
const ON_ITS_WAY_MS = 15_000;
const A_THOUGHT_MS = 100;
const MOST_THOUGHTS = 50;

type Step = Place['steps'][string] | undefined;

/** Goes from place to place, and does one thing after another there. */
export class User {
  /** How often each step came to its end. */
  readonly done = new Map<string, number>();
  #place: Place;

  constructor(
    private readonly app: AppInHand,
    /** Begins with the first one. */
    private readonly places: readonly [Place, ...Place[]],
  ) {
    [this.#place] = places;
  }

  readonly #moves: Place['steps'] = {
    reload: () => this.#place.open(),
    'go elsewhere': async () => {
      await this.app.goHome();
      this.#place = this.app.random.pick(this.places);
      await this.#place.enter();
    },
  };

  async takeStep(log: (line: string) => void): Promise<void> {
    if (!(await this.#place.isOpen())) await this.#place.open();
    const { random } = this.app;
    if (random.integer(1, STEPS_IN_A_PLACE) === 1) {
      const name = random.pick(Object.keys(this.#moves));
      await this.#try(name, this.#moves[name], log);
      return;
    }
    // Often nothing is unsent, or nothing waits: then the user thinks of something else.
    for (let thoughts = 0; thoughts < MOST_THOUGHTS; thoughts += 1) {
      const name = random.pick(this.#place.wishes);
      if (await this.#try(name, this.#place.steps[name], log)) return;
    }
  }

  /** False if there was nothing to do it with. */
  async #try(name: string, step: Step, log: (line: string) => void): Promise<boolean> {
    try {
      await step?.();
      log(name);
      this.done.set(name, (this.done.get(name) ?? 0) + 1);
    } catch (error) {
      if (error instanceof NothingThere) {
        await wait(A_THOUGHT_MS);
        return false;
      }
      // What the user wanted to touch had just gone.
      if (!(error instanceof errors.TimeoutError || error instanceof Obstacle)) throw error;
      log(`${name}: ${error.message.split('\n', 1)}`);
      // A touch may have counted after all: what the screen shows then is anybody's guess.
      await this.#place.open();
    }
    return true;
  }

  /** What is wrong with all that was written, once nothing disturbs the user any more. */
  async findProblems(log: (line: string) => void): Promise<string[]> {
    this.app.isReliable = true;
    for (const place of this.places) {
      this.#place = place;
      await place.open();
      const deadline = Date.now() + RECOVERY_LIMIT_MS;
      while ((await place.findProblems()).length > 0 && Date.now() < deadline) {
        await place.tidyUp().catch(log);
        await wait(200);
      }
    }
    // What is sent twice comes a little later.
    await wait(SECOND_COPY_MS);
    const findAll = () => Promise.all(this.places.map((place) => place.findProblems()));
    let problems = (await findAll()).flat();
    for (const end = Date.now() + ON_ITS_WAY_MS; problems.length > 0 && Date.now() < end; ) {
      await wait(200);
      problems = (await findAll()).flat();
    }
    this.app.isReliable = false;
    return problems;
  }
}
