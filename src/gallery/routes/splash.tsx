/*
 * Counts steps on a timer to fill a splash laid over a page; the same count makes it leave, and
 * its onGone callback unmounts it.
 */
import { useEffect, useState } from 'react';
import { AppSplash } from '#/ui/blocks/app-splash';
import { Button } from '#/ui/blocks/controls';
import { CallToAction } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import { GalleryPage } from '../page';

const STEPS = 3;
const STEP_MS = 500;

export default function SplashPage() {
  const [done, setDone] = useState(0);
  const [gone, setGone] = useState(false);
  useEffect(() => {
    // At 3 progress is 1 but the splash stays; the fourth tick makes leaving true, with progress
    // at 4/3, and ends the timers.
    if (done > STEPS) return;
    const timer = setTimeout(() => setDone(done + 1), STEP_MS);
    return () => clearTimeout(timer);
  }, [done]);
  const again = () => {
    setDone(0);
    setGone(false);
  };
  return (
    <Box flex={1}>
      <GalleryPage title="Splash">
        <CallToAction>
          <Button wide label="Start again" onPress={again} />
        </CallToAction>
      </GalleryPage>
      {!gone && (
        <AppSplash progress={done / STEPS} leaving={done > STEPS} onGone={() => setGone(true)} />
      )}
    </Box>
  );
}
