/*
 * Draws the open alerts as modal dialog elements, one for each entry of the list that openAlerts
 * holds. The host reads that list as an external store, so that showing or closing an alert draws
 * it anew. A pressed button and the Escape key both end in the same function, which takes the
 * alert out of the list and then runs what belongs to the answer.
 */
import { useEffect, useId, useRef, useSyncExternalStore } from 'react';
import { useColorScheme } from './color-scheme';
import type { SystemAlertButton } from './system-alert';
import { type OpenAlert, openAlerts } from './system-alert.web';

/**
 * Each dialog sets its own color-scheme, and light-dark() follows it, so one sheet serves both
 * looks. The dialogs carry it under the same href, by which React keeps a single copy in the page.
 */
const STYLES = `
.system-alert {
  box-sizing: border-box;
  width: 270px;
  max-height: 80vh;
  padding: 0;
  overflow: auto;
  border: 0;
  border-radius: 14px;
  color: light-dark(#000, #fff);
  background: light-dark(rgba(246, 246, 246, 0.94), rgba(38, 38, 40, 0.94));
  backdrop-filter: blur(20px);
  font-size: 13px;
  line-height: 18px;
  text-align: center;
  white-space: pre-line;
  overflow-wrap: anywhere;
}
.system-alert::backdrop { background: rgba(0, 0, 0, 0.3); }
.system-alert h2 { margin: 0; font-size: 17px; line-height: 22px; font-weight: 600; }
.system-alert p { margin: 2px 0 0; }
.system-alert header { padding: 19px 16px; }
.system-alert footer { display: flex; }
.system-alert footer.stacked { flex-direction: column; }
.system-alert button {
  flex: 1 1 0;
  min-height: 44px;
  padding: 10px 8px;
  border: 0 solid light-dark(rgba(60, 60, 67, 0.29), rgba(84, 84, 88, 0.65));
  border-top-width: 1px;
  color: light-dark(#0a66d8, #4da3ff);
  background: none;
  font: inherit;
  font-size: 17px;
  line-height: 22px;
  cursor: pointer;
}
.system-alert footer:not(.stacked) button + button { border-left-width: 1px; }
.system-alert button.cancel { font-weight: 600; }
.system-alert button.destructive { color: light-dark(#d70015, #ff6961); }
.system-alert button:active { background: rgba(128, 128, 128, 0.25); }
.system-alert button:focus-visible { outline: 2px solid currentColor; outline-offset: -4px; }
`;

/** Two short labels stand side by side; longer ones are stacked, as three always are. */
const SHORT_LABEL = 13;

/** Where a phone draws alerts of its own, a browser needs this in the app's root. */
export function SystemAlertHost(): React.ReactNode {
  const alerts = useSyncExternalStore(openAlerts.subscribe, openAlerts.current, openAlerts.current);
  // The id as key keeps a dialog's element when one beneath it closes. A new element would have to
  // open again, and would then lie on top.
  return alerts.map((alert) => <AlertDialog key={alert.id} alert={alert} />);
}

function AlertDialog({ alert }: { alert: OpenAlert }) {
  const { title, message, buttons, options } = alert;
  const dialog = useRef<HTMLDialogElement>(null);
  // Two alerts may be open at once, and each needs ids of its own for its title and message.
  const textId = useId();
  const appScheme = useColorScheme();
  const ownScheme = options.userInterfaceStyle;
  const cancelButton = buttons.find((button) => button.style === 'cancel');
  // "Keep" and "Delete" have 4 and 6 characters and stand side by side; a label of 14 would stack
  // both. A single button takes the stacked layout too.
  const sideBySide =
    buttons.length === 2 && buttons.every((button) => button.text.length <= SHORT_LABEL);

  // A modal dialog lies over everything, keeps the focus inside and gives it back in the end.
  useEffect(() => dialog.current?.showModal(), []);

  // The order matters. The dialog closes while its element is still in the page, as its removal
  // alone would not give the focus back. The alert leaves the list before the action runs, so an
  // action that shows another alert, or throws, finds this one gone.
  function close(then?: () => void) {
    dialog.current?.close();
    openAlerts.close(alert.id);
    then?.();
  }

  // A cancel button wins over onDismiss, even if the alert is cancelable. With neither a cancel
  // button nor cancelable, nothing happens and the alert stays until a button is pressed.
  function leave() {
    if (cancelButton) close(cancelButton.onPress);
    else if (options.cancelable) close(options.onDismiss);
  }

  return (
    <dialog
      ref={dialog}
      role="alertdialog"
      className="system-alert"
      aria-labelledby={`${textId}-title`}
      aria-describedby={message ? `${textId}-message` : undefined}
      style={{
        colorScheme:
          ownScheme === 'light' || ownScheme === 'dark' ? ownScheme : (appScheme ?? 'light'),
      }}
      onCancel={(event) => {
        // Else the browser would close the dialog by itself, and the alert would stay in the list
        // without being seen or answered.
        event.preventDefault();
        leave();
      }}
    >
      <style href="system-alert" precedence="medium">
        {STYLES}
      </style>
      <header>
        <h2 id={`${textId}-title`}>{title}</h2>
        {message ? <p id={`${textId}-message`}>{message}</p> : null}
      </header>
      <footer className={sideBySide ? undefined : 'stacked'}>
        {buttons.map((button, index) => (
          <AlertButton key={index} button={button} onPress={() => close(button.onPress)} />
        ))}
      </footer>
    </dialog>
  );
}

/**
 * The style serves as the class name. The sheet has rules for cancel and destructive; a default
 * button or one without a style keeps the common look.
 */
function AlertButton({ button, onPress }: { button: SystemAlertButton; onPress: () => void }) {
  return (
    <button type="button" className={button.style} onClick={onPress}>
      {button.text}
    </button>
  );
}
