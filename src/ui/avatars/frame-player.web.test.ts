/*
 * Pins down how `BrowserPlayer` reads its place while the browser reports a negative animation
 * time, as it can just before playback begins.
 */
import { expect, test } from 'vitest';
import type { QuobaFrame, QuobaShape } from './engine/quoba-frame';
import { BrowserPlayer } from './frame-player.web';

const shape: QuobaShape = { d: 'M0 0', opacity: 1, matrix: [1, 0, 0, 1, 0, 0] };
const frame: QuobaFrame = { body: shape, eyes: [shape, shape], dots: [] };

test('a sequence whose animation is about to begin shows its first frame', () => {
  const animation = {
    // Reads -4 whatever is set. Each attach first asks for the playback place, so the player must
    // count this as 0 to keep index 0 through detaching and attaching again.
    get currentTime() {
      return -4;
    },
    set currentTime(_) {},
    cancel() {},
  };
  const element = { setAttribute() {}, style: {}, animate: () => animation };
  const drawing = { querySelectorAll: () => [element] } as unknown as SVGElement;
  const player = new BrowserPlayer(frame);
  player.attach(drawing);
  player.run(true);
  player.replace({ frames: [frame, frame, frame], index: 0, loopStart: 0 });
  player.attach(null);
  player.attach(drawing);
  expect(player.playback().index).toBe(0);
});
