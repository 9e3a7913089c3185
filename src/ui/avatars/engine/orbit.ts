export type OrbitArc = {
  readonly id: string;
  readonly width: number;
  readonly grad: {
    readonly x1: number;
    readonly y1: number;
    readonly x2: number;
    readonly y2: number;
    readonly stops: readonly string[];
  };
  readonly front: string;
  readonly back: string;
  readonly opacity: number;
};

/** A circle around the avatar that is seen at a slant; half of it is drawn, and runs along it. */
export type Orbit = {
  readonly id: string;
  readonly radius: number;
  /** Its middle is at the height of the belly, so that the arcs leave the face free. */
  readonly centerY: number;
  /** How flat the circle looks, and how far it is turned, in degrees. */
  readonly flatness: number;
  readonly tilt: number;
  /** Where the drawn half begins, in degrees. It goes round once in a cycle. */
  readonly start: number;
  readonly direction: 1 | -1;
  readonly width: number;
  readonly stops: readonly string[];
};

/** The length of one orbit in seconds. */
export const ORBIT_CYCLE = 3.6;

export const ORBITS: readonly Orbit[] = [
  {
    id: 'sky',
    radius: 148,
    centerY: 34,
    flatness: 0.3,
    tilt: -15,
    start: 0,
    direction: 1,
    width: 9,
    stops: ['#2f7df6', '#34b3f1', '#2ee6c5'],
  },
  {
    id: 'dusk',
    radius: 148,
    centerY: 34,
    flatness: 0.3,
    tilt: 15,
    start: 140,
    direction: -1,
    width: 9,
    stops: ['#8e4ec6', '#d6409f', '#f0b84d'],
  },
];

type Range = readonly [from: number, to: number];

const HALVES = { front: [0, 180], back: [180, 360] } as const satisfies Record<string, Range>;
type OrbitHalf = keyof typeof HALVES;

function arcPath({ radius, centerY, flatness, tilt }: Orbit, [from, to]: Range): string {
  const slant = (tilt * Math.PI) / 180;
  const point = (degrees: number) => {
    const turn = (degrees * Math.PI) / 180;
    const [x, y] = [Math.cos(turn) * radius, Math.sin(turn) * radius * flatness];
    const placeX = x * Math.cos(slant) - y * Math.sin(slant);
    const placeY = centerY + x * Math.sin(slant) + y * Math.cos(slant);
    return `${placeX.toFixed(1)} ${placeY.toFixed(1)}`;
  };
  return `M${point(from)}A${radius} ${radius * flatness} ${tilt} 0 1 ${point(to)}`;
}

/** The whole half of a ring that is before the avatar, or behind it. */
export const orbitHalfPath = (orbit: Orbit, half: OrbitHalf): string =>
  arcPath(orbit, HALVES[half]);

export function orbitGradient({ tilt, radius, centerY, stops }: Orbit): OrbitArc['grad'] {
  const slant = (tilt * Math.PI) / 180;
  const [x, y] = [Math.cos(slant) * radius, Math.sin(slant) * radius];
  return { x1: -x, y1: centerY - y, x2: x, y2: centerY + y, stops };
}

/** Where on its circle the drawn half begins at a time, in degrees. */
export const orbitStartAt = ({ start, direction }: Orbit, seconds: number): number =>
  start + (seconds / ORBIT_CYCLE) * 360 * direction;

export function orbitArcAt(orbit: Orbit, seconds: number): OrbitArc {
  const from = ((orbitStartAt(orbit, seconds) % 360) + 360) % 360;
  const path = (half: OrbitHalf) => {
    const [start, end] = HALVES[half];
    const parts = [0, 360]
      .map((turn): Range => [Math.max(from, start + turn), Math.min(from + 180, end + turn)])
      .filter(([first, last]) => last - first > 0.5);
    return parts.map((part) => arcPath(orbit, part)).join('');
  };
  return {
    id: orbit.id,
    width: orbit.width,
    grad: orbitGradient(orbit),
    front: path('front'),
    back: path('back'),
    opacity: 1,
  };
}
