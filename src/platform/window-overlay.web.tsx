import { useLayoutEffect, useRef } from 'react';
import type * as phone from './window-overlay';

const STYLES = `
.window-overlay {
  display: flex;
  box-sizing: border-box;
  width: 100%;
  height: 100%;
  max-width: none;
  max-height: none;
  margin: 0;
  padding: 0;
  border: 0;
  /* The page's own for what has the keyboard would show what lies beneath. */
  border-radius: 0;
  outline: none;
  background: none;
}
`;

/** A modal dialog lies over everything that was there before, and nothing beneath takes a key or a touch. */
export const WindowOverlay: typeof phone.WindowOverlay = ({ children, onBack }) => {
  const dialog = useRef<HTMLDialogElement>(null);

  // Before the browser draws what lies beneath.
  useLayoutEffect(() => {
    const { current } = dialog;
    current?.showModal();
    // Else the first button has it, and looks as if it were pressed.
    current?.focus();
    return () => current?.close();
  }, []);

  return (
    <dialog
      ref={dialog}
      className="window-overlay"
      tabIndex={-1}
      onCancel={(event) => {
        event.preventDefault();
        onBack();
      }}
      // A browser closes it at the second press of Escape, whatever the page says.
      onClose={({ currentTarget }) => {
        if (currentTarget.isConnected) currentTarget.showModal();
      }}
    >
      <style href="window-overlay" precedence="medium">
        {STYLES}
      </style>
      {children}
    </dialog>
  );
};
