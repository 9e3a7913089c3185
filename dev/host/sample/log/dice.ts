/** The same throws for the same seed: a message reads the same after each start. */
export class Dice {
  #state: number;

  constructor(seed: number) {
    this.#state = seed;
  }

  number(from: number, to: number): number {
    return from + Math.floor(this.#next() * (to - from + 1));
  }

  pick<Item>(items: readonly [Item, ...Item[]]): Item {
    return items[this.number(0, items.length - 1)] ?? items[0];
  }

  /** A linear congruential generator; its upper bits are good enough for small talk. */
  #next(): number {
    this.#state = (Math.imul(this.#state, 1_664_525) + 1_013_904_223) >>> 0;
    return this.#state / 2 ** 32;
  }
}
