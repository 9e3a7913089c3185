import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import type { ModalProps } from 'react-native';
import { untilNextFrame } from '#/base/next-frame';
import { appAccess } from './app-access';
import { isAndroid, isIOS } from './platform-flags';

/** Longer than any layer takes to slide out; one that is taken off the tree never says that it is gone. */
const LONGEST_EXIT_MS = 1000;

let allGone: Promise<unknown> = Promise.resolve();
let openLayers = 0;

/** Whether a modal layer covers the screen. */
export const hasOpenLayer = (): boolean => openLayers > 0;

/** Notes that a modal layer is sliding out; call what it gives once the layer is gone. */
export function layerLeaves(): () => void {
  let isGone = () => {};
  const exit = new Promise<void>((resolve) => {
    isGone = resolve;
  });
  setTimeout(isGone, LONGEST_EXIT_MS);
  allGone = Promise.all([allGone, exit]);
  return isGone;
}

/** Runs the action as soon as no modal layer is sliding out any more; gives what takes it back. */
export function whenLayersGone(action: () => void): () => void {
  let wanted = true;
  allGone.then(() => {
    if (wanted) action();
  });
  return () => {
    wanted = false;
  };
}

/** Ends once no modal layer slides out any more, also one in which the user has only just chosen something. */
export async function untilLayersGone(): Promise<void> {
  // That one begins to slide out once it is drawn closed.
  if (hasOpenLayer()) await untilNextFrame();
  await allGone;
}

/** A layer that opened above the app's lock would hide it, and work. One that is open already stays beneath. */
function useUnlockedTurn(wanted: boolean): boolean {
  const isAppOpen = useSyncExternalStore(
    appAccess.subscribe,
    () => appAccess.current() === 'open',
    () => true,
  );
  const [hasBegun, setBegun] = useState(false);
  const begins = wanted && (hasBegun || isAppOpen);
  if (begins !== hasBegun) setBegun(begins);
  return begins;
}

/**
 * iOS drops a modal layer that opens while another one still slides out, and the app would wait for a layer
 * that nobody sees. So a layer waits for its turn there; elsewhere it opens at once. In a browser, a layer that
 * slides out keeps the keyboard, and what the user types meanwhile gets lost: there it goes at once.
 */
export function useModalTurn(
  isVisible: boolean,
): Required<Pick<ModalProps, 'visible' | 'onDismiss' | 'animationType'>> {
  const wanted = useUnlockedTurn(isVisible);
  const [open, setOpen] = useState(false);
  const isGone = useRef(() => {});
  useEffect(() => {
    if (!wanted) return;
    openLayers += 1;
    return () => {
      openLayers -= 1;
    };
  }, [wanted]);
  useEffect(() => {
    if (!wanted || !isIOS) return;
    let opened = false;
    const stopWaiting = whenLayersGone(() => {
      opened = true;
      setOpen(true);
    });
    return () => {
      stopWaiting();
      setOpen(false);
      if (opened) isGone.current = layerLeaves();
    };
  }, [wanted]);
  return {
    visible: wanted && (open || !isIOS),
    onDismiss: () => isGone.current(),
    animationType: wanted || isIOS || isAndroid ? 'slide' : 'none',
  };
}
