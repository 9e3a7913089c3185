/*
 * Drives a live view session through a fake host and checks what the host is told, which picture
 * is shown and whose memory is given back. Opening a tab hands the session's listener to the
 * scene, and the tests speak through it as the host would. Decoding is asynchronous, so the fake
 * clock is advanced by 0 ms to let pending promises finish before a check. The same clock lets
 * selection requests time out without a real wait.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type {
  BrowserViewHandle,
  BrowserViewListener,
} from '#/team-client/browser-view/browser-view-host';
import { createLiveViewSession } from './live-view-session';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** A host that notes what it is told. A JPEG file is one byte here: the picture's name, 0 for a broken one. */
class Scene {
  readonly told: unknown[] = [];
  readonly released: number[] = [];
  readonly session = createLiveViewSession(
    async ([name = 0]) => {
      if (name === 0) throw new Error('That is no picture.');
      return { name, release: () => this.released.push(name) };
    },
    () => {},
  );
  listener: BrowserViewListener | null = null;

  readonly open = (tabId: string) => {
    this.session.chooseTab(tabId);
    return this.session.open((listener) => {
      this.listener = listener;
      const handle: BrowserViewHandle = {
        input: (inputs) =>
          this.told.push(...inputs.map((input) => ('action' in input ? input.action : input.type))),
        frameDone: (sequence, drawn) => this.told.push([sequence, drawn]),
        close: () => this.told.push('close'),
      };
      return handle;
    });
  };

  async show(...pictures: number[]) {
    for (const name of pictures) {
      // This numbers the frames 1, 2, 3 only while the host has been told nothing but one result
      // for each frame.
      const sequence = this.told.length + 1;
      this.listener?.onFrame({ sequence, width: 4, height: 3, jpeg: Uint8Array.of(name) });
      await vi.advanceTimersByTimeAsync(0);
    }
  }

  get shown() {
    const { status, frame } = this.session.state.getState();
    return { picture: this.session.image.getState(), status: status.kind, frame };
  }
}

const PRESS = {
  type: 'pointer',
  action: 'down',
  x: 0.5,
  y: 0.5,
  button: 'left',
  clickCount: 1,
  deltaX: 0,
  deltaY: 0,
  modifiers: 0,
} as const;

test('each frame is done once, also one that is no picture, and memory comes back', async () => {
  const scene = new Scene();
  const close = scene.open('mail');
  await scene.show(0);
  expect(scene.shown).toEqual({ picture: null, status: 'connecting', frame: null });
  await scene.show(1);
  const { frame } = scene.shown;
  await scene.show(2, 0, 3);
  // The pictures were 0, 1, 2, 0, 3, so frames 1 and 4 are the broken ones and are reported as not
  // drawn.
  expect(scene.told).toEqual([1, 2, 3, 4, 5].map((name) => [name, name !== 1 && name !== 4]));
  expect(scene.session.drawnSequence()).toBe(5);
  expect(scene.shown).toMatchObject({ picture: { name: 3 }, status: 'live' });
  // The screen would draw itself anew.
  expect(scene.shown.frame).toBe(frame);
  expect(scene.released).toEqual([]);
  // The fourth good picture pushes out the first; the other three are held until the session is
  // released.
  await scene.show(4);
  expect(scene.released).toEqual([1]);
  close();
  expect(scene.shown).toMatchObject({ picture: { name: 4 }, status: 'live' });
  scene.session.release();
  expect(scene.released).toEqual([1, 2, 3, 4]);
});

test('another tab begins without the old one’s picture, and with no button down', async () => {
  const scene = new Scene();
  const close = scene.open('mail');
  await scene.show(1);
  scene.session.send(PRESS);
  // Still being decoded when the tab changes.
  scene.listener?.onFrame({ sequence: 9, width: 4, height: 3, jpeg: Uint8Array.of(2) });
  close();
  scene.open('news');
  // Picture 2 is decoded only now, when another view is open. It is not shown, yet the old handle
  // still hears that frame 9 is done.
  await vi.advanceTimersByTimeAsync(0);
  expect(scene.shown).toEqual({ picture: null, status: 'connecting', frame: null });
  expect(scene.told).toEqual([[1, true], 'down', 'up', 'close', [9, true]]);
});

test('selected texts reach those who asked for them, in their order', async () => {
  const view = new Scene();
  view.open('mail');
  // Turns a rejection into its message, so a request that nobody awaits leaves no unhandled
  // rejection.
  const ask = () => view.session.requestSelection().catch((error: Error) => error.message);
  const late = ask();
  await vi.advanceTimersByTimeAsync(5000);
  expect(await late).toBe('The host did not answer.');
  const [text, tooLong] = [ask(), ask()];
  // The request that timed out keeps its place in the order, so this answer is dropped as its own
  // and "ahoy" goes to the next one.
  view.listener?.onMessage({ type: 'copied', text: 'of the late one' });
  view.listener?.onMessage({ type: 'copied', text: 'ahoy' });
  view.listener?.onMessage({ type: 'copyTooLarge' });
  expect([await text, await tooLong]).toEqual(['ahoy', null]);

  // One that is never answered stands in nobody's way for ever.
  void ask();
  // By now the unanswered request has lost its place too, or it would swallow "next".
  await vi.advanceTimersByTimeAsync(15_000);
  const next = ask();
  view.listener?.onMessage({ type: 'copied', text: 'next' });
  expect(await next).toBe('next');

  view.listener?.onEnded('The tab was closed.');
  expect(view.session.state.getState().status).toEqual({
    kind: 'ended',
    reason: 'The tab was closed.',
  });
  // The end has cleared the view, so the request fails at once and nothing is sent.
  expect(await ask()).toBe('The live view is not connected.');
});
