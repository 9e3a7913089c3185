import { useEffect, useState } from 'react';
import { createStepQueue } from '#/base/step-queue';
import { createRecentCache } from '#/shared/lib/recent-cache';
import type { MathDrawing } from './math-typesetter';

/** Null for a formula with a mistake. */
type Drawn = { drawing: MathDrawing | null };

const cache = createRecentCache<Drawn>(500);
const inTurn = createStepQueue();

const keyOf = (tex: string, display: boolean) => `${display}\0${tex}`;

async function draw(tex: string, display: boolean): Promise<Drawn> {
  const known = cache.get(keyOf(tex, display));
  if (known) return known;
  const { typesetMath } = await import('./math-typesetter');
  let drawn: Drawn;
  try {
    drawn = { drawing: typesetMath(tex, display) };
  } catch {
    drawn = { drawing: null };
  }
  cache.set(keyOf(tex, display), drawn);
  return drawn;
}

/** Lets the screen move between two formulas: each may take a phone some frames. */
const nextFrame = () => new Promise((resolve) => setTimeout(resolve, 0));

/** Undefined until the formula is drawn, and null when it can't be. */
export function useMathDrawing(tex: string, display: boolean): MathDrawing | null | undefined {
  const key = keyOf(tex, display);
  const [state, setState] = useState<{ key: string; drawn: Drawn } | null>(null);
  const drawn = state?.key === key ? state.drawn : cache.get(key);
  const isDrawn = drawn !== undefined;

  useEffect(() => {
    if (isDrawn) return;
    let isShown = true;
    const step = async () => {
      await nextFrame();
      if (!isShown) return;
      const result = await draw(tex, display);
      if (isShown) setState({ key, drawn: result });
    };
    inTurn(step).catch(() => {
      // The typesetter could not be loaded. The formula's source says as much as there is.
      if (isShown) setState({ key, drawn: { drawing: null } });
    });
    return () => {
      isShown = false;
    };
  }, [isDrawn, tex, display, key]);

  return drawn?.drawing;
}
