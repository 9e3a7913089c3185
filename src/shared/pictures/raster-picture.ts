import { encodePng } from './png-image';

export type PicturePoint = readonly [x: number, y: number];
export type PictureColor = readonly [red: number, green: number, blue: number];

/**
 * A small square picture that the app draws itself: phones only draw what is on their screen. It is transparent
 * where nothing has been filled.
 */
export class RasterPicture {
  readonly #size: number;
  readonly #pixels: Uint8Array<ArrayBuffer>;
  /**
   * By how much the inside of the outlines grows at each pixel, from left to right. A row has two places more than
   * pixels, for what lies beyond it.
   */
  readonly #changes: Float32Array;

  constructor(size: number) {
    this.#size = size;
    this.#pixels = new Uint8Array(size * size * 4);
    this.#changes = new Float32Array(size * (size + 2));
  }

  /** Fills what the closed outlines surround. One that runs the other way round cuts a hole. */
  fill(outlines: readonly (readonly PicturePoint[])[], color: PictureColor, opacity: number): void {
    this.#changes.fill(0);
    for (const outline of outlines) {
      let from = outline.at(-1);
      for (const to of outline) {
        if (from) this.#trace(from, to);
        from = to;
      }
    }
    const heights = outlines.flat().map(([, y]) => y);
    const bottom = Math.min(this.#size, Math.max(...heights));
    for (let y = Math.max(0, Math.floor(Math.min(...heights))); y < bottom; y += 1) {
      let inside = 0;
      for (let x = 0; x < this.#size; x += 1) {
        inside += this.#changes[y * (this.#size + 2) + x] ?? 0;
        const share = Math.min(1, Math.abs(inside));
        // What rounding leaves of nothing.
        if (share > 0.002) this.#blend((y * this.#size + x) * 4, color, share * opacity);
      }
    }
  }

  toPng(): Uint8Array<ArrayBuffer> {
    return encodePng(this.#pixels, this.#size);
  }

  /** Follows a line in steps of a pixel at most, each cut where it crosses from one row into the next. */
  #trace([fromX, fromY]: PicturePoint, [toX, toY]: PicturePoint): void {
    const steps = Math.ceil(Math.max(Math.abs(toX - fromX), Math.abs(toY - fromY)));
    const across = (toX - fromX) / steps;
    const down = (toY - fromY) / steps;
    for (let step = 0; step < steps; step += 1) {
      const x = fromX + (step + 0.5) * across;
      const y = fromY + step * down;
      const end = step + 1 === steps ? toY : fromY + (step + 1) * down;
      const border = Math.floor(Math.max(y, end));
      if (border > Math.min(y, end)) {
        this.#cross(x, down > 0 ? border - 1 : border, border - y);
        this.#cross(x, down > 0 ? border : border - 1, end - border);
      } else {
        this.#cross(x, border, end - y);
      }
    }
  }

  /** From here to the right, the row is inside by this much more of its height. */
  #cross(x: number, row: number, height: number): void {
    if (row < 0 || row >= this.#size) return;
    const place = Math.min(this.#size, Math.max(0, x));
    const column = Math.floor(place);
    const index = row * (this.#size + 2) + column;
    const beyond = height * (place - column);
    this.#changes[index] = (this.#changes[index] ?? 0) + height - beyond;
    this.#changes[index + 1] = (this.#changes[index + 1] ?? 0) + beyond;
  }

  #blend(place: number, color: PictureColor, opacity: number): void {
    const below = ((this.#pixels[place + 3] ?? 0) / 255) * (1 - opacity);
    const total = opacity + below;
    for (let channel = 0; channel < 3; channel += 1) {
      const old = this.#pixels[place + channel] ?? 0;
      const mixed = ((color[channel] ?? 0) * opacity + old * below) / total;
      this.#pixels[place + channel] = Math.round(mixed);
    }
    this.#pixels[place + 3] = Math.round(total * 255);
  }
}
