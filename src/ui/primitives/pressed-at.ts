/** How far from its left edge a control was pressed, which a browser's clicks tell under another name. */
export const pressedAt = (event: { locationX: number; offsetX?: number }): number =>
  event.offsetX ?? event.locationX;
