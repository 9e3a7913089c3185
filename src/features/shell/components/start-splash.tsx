import { useEffect, useState } from 'react';
import { systemSplash } from '#/platform/system-splash';
import { AppSplash } from '#/ui/blocks/app-splash';

/** A splash that flashes by is worse than none. */
const SHORTEST_MS = 700;

/** For as long as the app runs: in a browser, the way back may lead to a root that is made anew. */
let isOver = false;

/** Lies over the app until everything is ready that it starts with: a progress of 1. */
export function StartSplash({ progress }: { progress: number }) {
  const [stage, setStage] = useState<'coming' | 'shown' | 'seen' | 'gone'>(
    isOver ? 'gone' : 'coming',
  );

  useEffect(() => {
    if (stage !== 'shown') return;
    systemSplash.hide();
    const timer = setTimeout(() => setStage('seen'), SHORTEST_MS);
    return () => clearTimeout(timer);
  }, [stage]);

  if (stage === 'gone') return null;
  return (
    <AppSplash
      progress={progress}
      leaving={progress === 1 && stage === 'seen'}
      onShown={() => setStage((current) => (current === 'coming' ? 'shown' : current))}
      onGone={() => {
        isOver = true;
        setStage('gone');
      }}
    />
  );
}
