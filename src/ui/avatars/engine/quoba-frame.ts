/** a to f of an SVG matrix: x' = a·x + c·y + e, y' = b·x + d·y + f. */
export type Matrix = readonly [number, number, number, number, number, number];

export type QuobaShape = { readonly d: string; readonly opacity: number; readonly matrix: Matrix };

export type QuobaDot = {
  readonly cx: number;
  readonly cy: number;
  readonly r: number;
  readonly opacity: number;
};

/** One frame of the moving avatar. Frames of one loop share their paths and differ in the matrices. */
export type QuobaFrame = {
  readonly body: QuobaShape;
  readonly eyes: readonly QuobaShape[];
  readonly dots: readonly QuobaDot[];
};

/** A still pose; the body's path holds its place and size already. */
export type QuobaEngineFrame = {
  readonly bodyPath: string;
  readonly bodyAlpha: number;
  readonly eyes: readonly { readonly d: string; readonly alpha: number; readonly matrix: string }[];
  readonly dots: readonly {
    readonly x: number;
    readonly y: number;
    readonly r: number;
    readonly opacity: number;
  }[];
};

export const VIEW_BOX = '-158 -158 316 316';

export const EYE_COLOR = '#f9f9f9';
