import type { CDPSession, Page } from '@playwright/test';

type Point = { x: number; y: number };

const STEPS = 8;
/** A finger tells of itself once for each picture of the display. */
const STEP_MS = 16;

/** One or more real fingers on a page: what they do reaches the app as touches do on a phone. */
export class Fingers {
  constructor(
    private readonly page: Page,
    private readonly session: CDPSession,
  ) {}

  static async on(page: Page): Promise<Fingers> {
    return new Fingers(page, await page.context().newCDPSession(page));
  }

  #touch(type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: Point[]) {
    return this.session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: touchPoints.map((point, id) => ({ ...point, id })),
    });
  }

  async down(...points: Point[]): Promise<void> {
    await this.#touch('touchStart', points);
  }

  /** Each finger goes its own way, in even steps. */
  async move(from: Point[], to: Point[]): Promise<void> {
    for (let step = 1; step <= STEPS; step++) {
      const between = (start: number, end: number) => start + ((end - start) * step) / STEPS;
      const points = from.map((start, finger) => {
        const end = to[finger] ?? start;
        return { x: between(start.x, end.x), y: between(start.y, end.y) };
      });
      await this.#touch('touchMove', points);
      await this.page.waitForTimeout(STEP_MS);
    }
  }

  async up(): Promise<void> {
    await this.#touch('touchEnd', []);
  }

  async tap(...points: Point[]): Promise<void> {
    await this.down(...points);
    await this.up();
  }

  async drag(from: Point[], to: Point[]): Promise<void> {
    await this.down(...from);
    await this.move(from, to);
    await this.up();
  }
}
