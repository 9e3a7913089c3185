/** Calls back before the next frame is drawn; gives the function that cancels it. */
export function nextFrame(callback: () => void): () => void {
  const frame = requestAnimationFrame(callback);
  return () => cancelAnimationFrame(frame);
}

export const untilNextFrame = (): Promise<unknown> => new Promise(requestAnimationFrame);
