import type { Locator } from '@playwright/test';
import { button } from '../../tests/elements';
import { type AppInHand, Obstacle } from './app-in-hand';

/** Far longer than the busiest machine needs to draw a text: by then, the wrong one is there to stay. */
const DRAWING_MS = 30_000;

/** Where the user writes to somebody. */
export class Composer {
  constructor(
    private readonly app: AppInHand,
    private readonly recipient: string,
  ) {}

  get input(): Locator {
    return this.app.page.getByRole('textbox', { name: `Message ${this.recipient}` });
  }

  write(text: string): Promise<void> {
    return this.app.touch(() => this.input.fill(text));
  }

  /** What stands there. */
  async read(): Promise<{ text: string; files: number }> {
    const text = await this.input.inputValue();
    const files = this.app.page
      .getByRole('button', { name: /^Remove Line / })
      .filter({ visible: true });
    return { text, files: await files.count() };
  }

  async addFile(name: string): Promise<void> {
    const { app } = this;
    await app.press('Add to the message');
    const chooser = app.page.waitForEvent('filechooser');
    chooser.catch(() => {});
    await app.press('Files');
    const buffer = Buffer.from('x'.repeat(app.random.pick([1, 1000, 100_000])));
    await app.touch(async () => {
      await (await chooser).setFiles({ name, mimeType: 'text/plain', buffer });
      await button(app.page, `Remove ${name}`).waitFor();
    });
    // Until the sheet has gone it keeps the keyboard: what is written meanwhile reaches no composer.
    await button(app.page, 'Files').waitFor({ state: 'hidden' });
  }

  /** The text has to stand there, and to leave. */
  async send(text: string): Promise<void> {
    await this.#expect(text);
    await button(this.app.page, 'Send').click();
    await this.#expect('');
  }

  /** Whoever writes sees what stands there, and what has left. */
  async #expect(text: string): Promise<void> {
    const { page, problems } = this.app;
    const shown = () => this.input.inputValue();
    const deadline = Date.now() + DRAWING_MS;
    while ((await shown()) !== text && Date.now() < deadline) await page.waitForTimeout(20);
    const draft = await shown();
    if (draft === text) return;
    problems.push(`The composer showed “${draft}” in place of “${text}”`);
    throw new Obstacle('The composer shows something else.');
  }
}
