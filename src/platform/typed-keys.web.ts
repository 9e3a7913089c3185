import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import type { UseTypedKeys } from './typed-keys';
import { useLatestCallback } from './use-latest-callback';

const isField = (target: EventTarget | null) =>
  target instanceof Element && target.matches('input, textarea, [contenteditable]');

/** Nothing beneath a modal dialog can be used, and the last one lies on top. */
function isWithinReach(element: Node | null): boolean {
  const dialog = [...document.querySelectorAll('dialog:modal')].at(-1);
  return dialog === undefined || dialog.contains(element);
}

export const useTypedKeys: UseTypedKeys = (onKey) => {
  const view = useRef<View>(null);
  const keyPressed = useLatestCallback((event: KeyboardEvent) => {
    const isShortcut = event.ctrlKey || event.metaKey || event.altKey;
    if (isShortcut || event.repeat || isField(event.target)) return;
    if (!isWithinReach(view.current as unknown as Node | null)) return;
    // Its letter comes later, and would go into a field that has the keyboard by then.
    if (onKey(event.key)) event.preventDefault();
  });
  useEffect(() => {
    window.addEventListener('keydown', keyPressed);
    return () => window.removeEventListener('keydown', keyPressed);
  }, []);
  return view;
};
