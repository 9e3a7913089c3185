/** The distance of a point to a shape's edge; negative inside. Shapes melt together where they meet. */
type Field = (x: number, y: number) => number;

function circle(cx: number, cy: number, radius: number): Field {
  return (x, y) => Math.hypot(x - cx, y - cy) - radius;
}

/** A limb: thick as `from` at its first end and as `to` at its second. */
function limb(x1: number, y1: number, from: number, x2: number, y2: number, to: number): Field {
  const dx = x2 - x1;
  const dy = y2 - y1;
  return (x, y) => {
    const along = ((x - x1) * dx + (y - y1) * dy) / (dx * dx + dy * dy);
    const place = Math.min(1, Math.max(0, along));
    return Math.hypot(x - x1 - dx * place, y - y1 - dy * place) - from - (to - from) * place;
  };
}

function roundedBox(cy: number, halfWidth: number, halfHeight: number, radius: number): Field {
  return (x, y) => {
    const dx = Math.abs(x) - halfWidth + radius;
    const dy = Math.abs(y - cy) - halfHeight + radius;
    return Math.min(Math.max(dx, dy), 0) + Math.hypot(Math.max(dx, 0), Math.max(dy, 0)) - radius;
  };
}

/** Joins shapes; the softness is how far from each other they begin to melt. */
function melt(softness: number, fields: readonly Field[]): Field {
  return (x, y) => {
    let joined = Number.POSITIVE_INFINITY;
    for (const field of fields) {
      const distance = field(x, y);
      const near = Math.max(softness - Math.abs(joined - distance), 0) / softness;
      joined = Math.min(joined, distance) - (near * near * softness) / 4;
    }
    return joined;
  };
}

const bothSides = (part: (side: -1 | 1) => Field): Field[] => [part(-1), part(1)];

/** Gives a number between two ends, the same for the same creature. */
type Between = (low: number, high: number) => number;

/** Where the face sits, and how much room it has beside the middle of other faces. */
type Silhouette = { body: Field; faceY: number; room?: number };

type Kind = (between: Between) => Silhouette;

const KINDS: readonly [Kind, ...Kind[]] = [
  // Pebble
  (between) => ({
    body: roundedBox(0, between(96, 108), between(88, 100), between(74, 86)),
    faceY: -4,
  }),
  // Gumdrop
  (between) => ({
    body: melt(60, [circle(between(-8, 8), -16, between(70, 82)), roundedBox(52, 102, 42, 40)]),
    faceY: 6,
  }),
  // Cat
  (between) => {
    const apart = between(50, 64);
    const outward = between(12, 26);
    return {
      body: melt(26, [
        roundedBox(12, 102, 82, 76),
        ...bothSides((side) =>
          limb(side * apart, -34, 30, side * (apart + outward), between(-104, -92), 9),
        ),
      ]),
      faceY: 10,
    };
  },
  // Bear
  (between) => {
    const apart = between(64, 76);
    return {
      body: melt(14, [
        roundedBox(12, 104, 84, 80),
        ...bothSides((side) => circle(side * apart, -66, 32)),
      ]),
      faceY: 8,
    };
  },
  // Rabbit, sometimes with one ear down
  (between) => {
    const folded = between(0, 1) < 0.4 ? 1 : 0;
    const apart = between(38, 52);
    return {
      body: melt(18, [
        roundedBox(30, 96, 74, 70),
        limb(-36, -20, 24, -apart, -112, 20),
        folded
          ? limb(38, -34, 24, apart + 46, -72, 20)
          : limb(36, -20, 24, apart, between(-112, -98), 20),
      ]),
      faceY: 30,
      room: 0.92,
    };
  },
  // Drop
  (between) => {
    const lean = between(-44, 44);
    return {
      body: melt(50, [roundedBox(20, 98, 88, 84), limb(lean / 3, -50, 46, lean, -104, 9)]),
      faceY: 20,
    };
  },
  // Ghost
  (between) => {
    const hem = between(76, 86);
    return {
      body: melt(16, [roundedBox(-8, 94, 94, 88), ...[-64, 0, 64].map((x) => circle(x, hem, 30))]),
      faceY: -20,
    };
  },
  // Cloud
  (between) => ({
    body: melt(14, [
      circle(0, 10, 78),
      circle(-62, 28, between(48, 56)),
      circle(62, 28, between(48, 56)),
      circle(-36, -40, between(48, 56)),
      circle(38, -36, between(48, 58)),
      circle(0, 52, 56),
    ]),
    faceY: 6,
  }),
  // Axolotl, with three gills on each side
  (between) => {
    const length = between(124, 132);
    const gills = bothSides((side) =>
      melt(
        4,
        [44, 72, 100].map((degrees) => {
          const turn = (degrees * Math.PI) / 180;
          const [x, y] = [side * Math.sin(turn), -Math.cos(turn)];
          return limb(x * 70, y * 70, 24, x * length, y * length, 15);
        }),
      ),
    );
    return { body: melt(8, [roundedBox(4, 104, 100, 92), ...gills]), faceY: 8 };
  },
  // Sprout, with two leaves
  (between) => {
    const [left, right] = [between(-104, -88), between(-104, -88)];
    return {
      body: melt(10, [
        roundedBox(26, 104, 88, 84),
        limb(0, -50, 12, 0, -70, 12),
        limb(-8, -70, 10, -46, left, 20),
        limb(8, -70, 10, 46, right, 20),
      ]),
      faceY: 24,
    };
  },
  // Octopus
  (between) => ({
    body: melt(14, [
      roundedBox(-14, between(88, 96), 86, 84),
      ...[-76, -26, 26, 76].map((x) => limb(x * 0.8, 40, 26, x, 84, 21)),
    ]),
    faceY: -18,
  }),
  // Walker, on two feet
  (between) => {
    const apart = between(38, 52);
    return {
      body: melt(12, [
        roundedBox(-8, 98, 90, between(74, 88)),
        ...bothSides((side) => circle(side * apart, 80, 28)),
      ]),
      faceY: -14,
    };
  },
  // Mouse
  (between) => {
    const ears = between(38, 46);
    return {
      body: melt(12, [
        roundedBox(24, 92, 76, 74),
        ...bothSides((side) => circle(side * 76, -52, ears)),
      ]),
      faceY: 28,
      room: 0.9,
    };
  },
  // Tuft
  (between) => {
    const sweep = between(-30, 30);
    return {
      body: melt(12, [
        roundedBox(14, 102, 84, 80),
        ...[-34, 0, 34].map((x) => limb(x * 0.7, -50, 20, x + sweep, Math.abs(x) / 3 - 104, 11)),
      ]),
      faceY: 12,
    };
  },
  // Hedgehog
  (between) => {
    const length = between(112, 122);
    const spikes = [-66, -44, -22, 0, 22, 44, 66].map((degrees) => {
      const turn = (degrees * Math.PI) / 180;
      const [x, y] = [Math.sin(turn), -Math.cos(turn)];
      return limb(x * 74, 16 + y * 70, 26, x * length, 16 + y * length, 8);
    });
    return { body: melt(10, [roundedBox(18, 102, 84, 80), ...spikes]), faceY: 22 };
  },
];

/** How many rays read an outline; every creature has as many, so that one can turn into another. */
const RAYS = 72;
/** Where the rays start. */
const HEART = { x: 0, y: 8 } as const;
const FARTHEST = 220;

function readRays(body: Field): number[] {
  return Array.from({ length: RAYS }, (_, ray) => {
    const turn = (ray / RAYS) * 2 * Math.PI;
    const dx = Math.sin(turn);
    const dy = -Math.cos(turn);
    let reach = FARTHEST;
    for (let step = 0; step < 48; step += 1) {
      const distance = body(HEART.x + dx * reach, HEART.y + dy * reach);
      if (distance < 0.2) break;
      reach -= distance * 0.9;
    }
    return reach;
  });
}

export type Point = readonly [x: number, y: number];

/** The outline's points, clockwise from the top. */
export function outlineOf(radii: readonly number[]): Point[] {
  return radii.map((radius, ray) => {
    const turn = (ray / radii.length) * 2 * Math.PI;
    return [HEART.x + Math.sin(turn) * radius, HEART.y - Math.cos(turn) * radius];
  });
}

/** What a body stands on; it stretches and sways from there. */
export const FOOT = 147;

/** The part of the view box that a creature at rest fills. What is left over, its motion takes. */
const WIDTH = 288;
const HEIGHT = 286;
const CENTER_Y = FOOT - HEIGHT / 2;

export type Build = {
  readonly radii: readonly number[];
  /** The height of the eyes, and the scale of the face. */
  readonly faceY: number;
  readonly faceScale: number;
};

/** The first random number decides what kind of creature it is. */
export const kindOf = (random: () => number): number => Math.floor(random() * KINDS.length);

/** The body that a creature's random numbers give it, scaled so that all kinds look equally large. */
export function growBody(random: () => number): Build {
  const kind = KINDS[kindOf(random)] ?? KINDS[0];
  const { body, faceY, room = 1 } = kind((low, high) => low + (high - low) * random());
  const outline = outlineOf(readRays(body));
  const xs = outline.map(([x]) => x);
  const ys = outline.map(([, y]) => y);
  const [left, right] = [Math.min(...xs), Math.max(...xs)];
  const [top, bottom] = [Math.min(...ys), Math.max(...ys)];
  const scale = Math.min(WIDTH / (right - left), HEIGHT / (bottom - top));
  const middleX = (left + right) / 2;
  const middleY = (top + bottom) / 2;
  const fitted: Field = (x, y) =>
    scale * body(x / scale + middleX, (y - CENTER_Y) / scale + middleY);
  return {
    radii: readRays(fitted),
    faceY: (faceY - middleY) * scale + CENTER_Y,
    faceScale: room * scale,
  };
}
