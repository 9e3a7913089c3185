/*
 * Plays touches into the gestures and compares the log of clicks, moves, wheels and zooms with
 * what they should mean. The stage helper acts as both target and scheduler, and it keeps clock,
 * pointer and zoom in closures, so a gesture reads back what it has set. Time moves on only
 * through wait and draw, and touches are stamped with it, which makes speeds and pauses exact.
 * Reading the log empties it, so some tests read it early to drop what they do not check.
 */
import { expect, test } from 'vitest';
import { type FrameFraction, type LiveViewZoom, NO_ZOOM } from './live-view-geometry';
import type { LiveViewPointerMode } from './live-view-gesture-target';
import { createLiveViewGestures, type Touch } from './live-view-gestures';

const SIZE = { width: 1000, height: 1000 };

/** A stage on which a point and a thousandth of the frame are the same. It writes down what happens. */
function stage(mode: LiveViewPointerMode, startZoom: LiveViewZoom = NO_ZOOM) {
  const log: string[] = [];
  const timers = new Set<{ at: number; callback: () => void }>();
  let frame: ((time: number) => void) | null = null;
  let time = 0;
  // Starts in the middle, which is why trackpad clicks are logged at 500,500 wherever the finger
  // lands.
  let pointer: FrameFraction = { x: 0.5, y: 0.5 };
  let zoom = startZoom;
  let hasPicture = true;
  // Rounding keeps floating-point remainders out of the expected strings: 0.53 becomes 530.
  const place = ({ x, y }: FrameFraction) => `${Math.round(x * 1000)},${Math.round(y * 1000)}`;

  const gestures = createLiveViewGestures(
    {
      layout: () => (hasPicture ? { stage: SIZE, frame: SIZE, zoom } : null),
      mode: () => mode,
      pointer: () => pointer,
      setPointer: (next) => {
        pointer = next;
      },
      press: (action, at, button, count) =>
        log.push(
          action === 'move' ? `move ${place(at)}` : `${button} ${action} ${count} ${place(at)}`,
        ),
      wheel: (at, x, y) => log.push(`wheel ${Math.round(x)},${Math.round(y)} ${place(at)}`),
      setZoom: (next) => {
        zoom = next;
        log.push(`zoom ${next.scale} ${Math.round(next.x)},${Math.round(next.y)}`);
      },
      feedback: (kind) => log.push(kind),
    },
    {
      later(delay, callback) {
        const timer = { at: time + delay, callback };
        timers.add(timer);
        return () => timers.delete(timer);
      },
      frame(callback) {
        frame = callback;
        return () => {
          frame = null;
        };
      },
    },
  );
  // Ids are positions in the list, so the first point is finger 0 and the second finger 1.
  const touches = (points: readonly (readonly [number, number])[]): Touch[] =>
    points.map(([x, y], id) => ({ id, x, y }));

  return {
    gestures,
    // The clock jumps to the end of the wait before any timer runs, and due timers run in the
    // order in which they were set.
    wait(ms: number) {
      time += ms;
      for (const timer of timers) {
        if (timer.at > time) continue;
        timers.delete(timer);
        timer.callback();
      }
    },
    down: (...points: [number, number][]) => gestures.down(touches(points), time),
    move: (...points: [number, number][]) => gestures.move(touches(points), time),
    up: (...points: [number, number][]) => gestures.up(touches(points), time),
    /** A second finger, while the first stays. */
    join: (x: number, y: number, id = 1) => gestures.down([{ id, x, y }], time),
    losePicture: () => {
      hasPicture = false;
    },
    /** Draws a frame of the display; false when nobody waits for one. */
    draw(ms = 16) {
      time += ms;
      // The slot is emptied before the call, because the callback may ask for the next frame while
      // it runs. Emptied afterwards, that request would be lost.
      const callback = frame;
      frame = null;
      callback?.(time);
      return callback !== null;
    },
    /** What has happened since it was last asked. */
    seen: () => log.splice(0),
  };
}

type Stage = ReturnType<typeof stage>;

function tap({ down, up, wait }: Stage, x = 100, y = 100): void {
  // 50 ms is shorter than both holds, 180 and 500 ms, so the touch stays a tap.
  down([x, y]);
  wait(50);
  up([x, y]);
}

test('taps on a trackpad click where the pointer is, up to three times in a row', () => {
  const trackpad = stage('trackpad');
  // The fingers lift at 50, 250, 450 and 650 ms, each within 300 ms of the one before. The 100
  // points between the taps matter only in direct mode. The fourth would count 4 and is capped at
  // 3.
  for (let count = 1; count <= 4; count += 1) {
    tap(trackpad, 100 * count);
    trackpad.wait(150);
  }
  const click = (count: number) => [`left down ${count} 500,500`, `left up ${count} 500,500`];
  expect(trackpad.seen()).toEqual([...click(1), ...click(2), ...click(3), ...click(3)]);
  // The next lift comes at 1050 ms, 400 after the last, so the count begins again at 1.
  trackpad.wait(200);
  tap(trackpad);
  expect(trackpad.seen()).toEqual(click(1));
});

test('a touch right after a tap drags once it is held, or moves', () => {
  const trackpad = stage('trackpad');
  const { down, move, up, wait, seen } = trackpad;
  tap(trackpad);
  wait(150);
  seen();
  // This comes 150 ms after the tap, so holding takes 180 ms instead of 500 and presses the button
  // at the pointer.
  down([100, 100]);
  wait(180);
  expect(seen()).toEqual(['left down 1 500,500', 'drag-start']);
  wait(100);
  move([130, 100]);
  up([130, 100]);
  expect(seen()).toEqual(['move 530,500', 'left up 1 530,500']);
  // A drag is no tap that the next touch could follow.
  down([100, 100]);
  wait(180);
  expect(seen()).toEqual([]);
});

// 30 points in 100 ms are 0.3 per ms, the upper edge of slow, with a gain of 1. In 20 ms they are
// 1.5 per ms, and 1 + (1.5 - 0.3) / 1.2 gives a gain of 2, so 60.
test.each([
  ['as far as a slow finger', 100, 'move 530,500'],
  ['twice as far as a fast one', 20, 'move 560,500'],
])('the pointer goes %s', (_, ms, expected) => {
  const { down, move, wait, seen } = stage('trackpad');
  down([100, 100]);
  wait(ms);
  move([130, 100]);
  expect(seen()).toEqual([expected]);
});

test('a finger that moves a little still taps', () => {
  const { down, move, up, seen } = stage('direct');
  down([100, 100]);
  // Exactly 10 points still count as standing still, and the click goes to where the finger came
  // down.
  move([110, 100]);
  up([110, 100]);
  expect(seen()).toEqual(['move 100,100', 'left down 1 100,100', 'left up 1 100,100']);
});

/** The frame at half its size, which leaves room beside it. */
const SMALL: LiveViewZoom = { scale: 0.5, x: 0, y: 0 };

test('taps that lie apart are single clicks, and one beside the frame is none', () => {
  const direct = stage('direct', SMALL);
  tap(direct, 100);
  // 40 points from the first tap is beyond the reach of 32, so this counts 1. The tap at 150 is
  // only 10 away from this one and counts 2.
  tap(direct, 140);
  tap(direct, 150);
  const clicks = () => direct.seen().filter((line) => line.startsWith('left down'));
  expect(clicks()).toEqual(['left down 1 200,200', 'left down 1 280,200', 'left down 2 300,200']);
  // 510 / 500 is 1.02, beside the frame, so no tap is remembered. Otherwise the one at 495, 15
  // points away, would count 2.
  tap(direct, 510);
  tap(direct, 495);
  expect(clicks()).toEqual(['left down 1 990,200']);
});

test('a finger drags what it touches, from the nearest edge when it begins beside the frame', () => {
  // The frame covers 100 to 600 across, so the touch at 50 lies at -0.1 and is clamped to 0, while
  // 150 lies at 0.1.
  const { down, move, up, seen } = stage('direct', { ...SMALL, x: 100 });
  down([50, 100]);
  move([150, 100]);
  move([200, 100]);
  up([200, 100]);
  expect(seen()).toEqual([
    'move 0,200',
    'left down 1 0,200',
    'move 100,200',
    'move 200,200',
    'left up 1 200,200',
  ]);
});

test.each([
  ['direct', ['move 100,100', 'right down 1 100,100', 'right up 1 100,100', 'secondary-click']],
  ['trackpad', ['right down 1 500,500', 'right up 1 500,500', 'secondary-click']],
] as const)('a still finger is a right click: %s', (mode, expected) => {
  const { down, move, up, wait, seen } = stage(mode);
  down([100, 100]);
  wait(499);
  expect(seen()).toEqual([]);
  wait(1);
  expect(seen()).toEqual(expected);
  // After the right click the gesture is spent, so that one touch cannot both click and drag.
  move([300, 300]);
  up([300, 300]);
  expect(seen()).toEqual([]);
});

test.each([
  [200, ['right down 1 500,500', 'right up 1 500,500', 'secondary-click']],
  [300, []],
])('two fingers that leave after %i ms', (ms, expected) => {
  const { down, up, wait, seen } = stage('trackpad');
  down([100, 100], [200, 100]);
  wait(ms);
  up([100, 100], [200, 100]);
  expect(seen()).toEqual(expected);
});

test('fingers that part zoom in around them, and no further than the picture allows', () => {
  const { down, move, seen } = stage('trackpad');
  down([450, 500], [550, 500]);
  // The distance doubles from 100 to 200, and the middle at 500 stays in place: 500 - 2 * 500 =
  // -500. The next move asks for 6 times and gets 5.
  move([400, 500], [600, 500]);
  move([200, 500], [800, 500]);
  expect(seen()).toEqual(['zoom 2 -500,-500', 'zoom 5 -2000,-2000']);
});

test('fingers that go together scroll the page, or move a picture that is zoomed in', () => {
  const page = stage('direct');
  page.down([100, 300]);
  page.join(200, 300);
  // These 9 points are too few to scroll, and they are not made up for: only the 10 of the next
  // move reach the wheel.
  page.move([100, 291], [200, 291]);
  page.move([100, 281], [200, 281]);
  expect(page.seen()).toEqual(['wheel 0,10 150,300']);

  const picture = stage('direct', { scale: 1.5, x: -200, y: -200 });
  picture.down([100, 300], [200, 300]);
  picture.move([100, 280], [200, 280]);
  expect(picture.seen()).toEqual(['zoom 1.5 -200,-220']);
});

/** Scrolls by some pixels every 16 ms. */
function scroll({ down, move, wait }: Stage, pixels: number): void {
  down([100, 900], [200, 900]);
  // After a first jump of 20 points, 16 pixels a step make 1 per ms, and 3 make about 0.19.
  for (let step = 0; step < 9; step += 1) {
    const y = 880 - step * pixels;
    wait(16);
    move([100, y], [200, y]);
  }
}

test('a page that was scrolled with speed runs on until a finger comes', () => {
  const page = stage('trackpad');
  scroll(page, 16);
  // Only the ids are read when fingers leave, so these places add no movement.
  page.up([100, 0], [200, 0]);
  page.seen();
  page.draw();
  page.draw();
  const runs = page.seen();
  expect(runs).toHaveLength(2);
  expect(runs[0]).toMatch(/^wheel 0,1\d 500,500$/);
  let frames = 2;
  // Each frame asks for the next until the run dies out. The bounds allow 31 to 94 frames of 16
  // ms, about 0.5 to 1.5 seconds.
  while (page.draw()) frames += 1;
  expect(frames).toBeGreaterThan(30);
  expect(frames).toBeLessThan(95);

  scroll(page, 16);
  page.up([100, 0], [200, 0]);
  page.down([100, 100]);
  expect(page.draw()).toBe(false);
});

test.each([
  ['slowly', 3, 0],
  ['before the fingers rested', 16, 500],
])('a page that was scrolled %s stays', (_, pixels, rest) => {
  const page = stage('trackpad');
  scroll(page, pixels);
  page.wait(rest);
  page.up([100, 0], [200, 0]);
  expect(page.draw()).toBe(false);
});

test('a third finger ends it all until every finger has left', () => {
  const { down, join, move, up, seen } = stage('trackpad');
  down([450, 500], [550, 500]);
  join(500, 600, 2);
  move([400, 500], [600, 500], [500, 600]);
  up([400, 500], [600, 500]);
  // Finger 1 returns while finger 2 has stayed, so the stage was never empty and no gesture may
  // begin.
  join(450, 500);
  move([300, 300], [900, 900], [500, 600]);
  expect(seen()).toEqual([]);
});

test.each([
  ['when the touches are taken away', ({ gestures }: Stage) => gestures.cancel()],
  [
    'when the picture has gone and a second finger comes',
    ({ losePicture, join }: Stage) => {
      losePicture();
      join(500, 500);
    },
  ],
])('no button stays down %s', (_, end) => {
  const direct = stage('direct');
  direct.down([100, 100]);
  direct.move([200, 100]);
  direct.seen();
  // Neither ending lifts the dragging finger, so the button is let go at the last pointer place.
  // The lifts that follow must not do it again.
  end(direct);
  expect(direct.seen()).toEqual(['left up 1 200,100']);
  direct.up([200, 100], [500, 500]);
  expect(direct.seen()).toEqual([]);
});

test('without a picture, touches do nothing', () => {
  const direct = stage('direct');
  direct.losePicture();
  tap(direct);
  // No gesture began without a layout, so there is no hold timer for these 500 ms to set off.
  direct.wait(500);
  expect(direct.seen()).toEqual([]);
});
