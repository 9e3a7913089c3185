import { errorReference } from '#/base/error-reference';
import { currentText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import {
  type SystemAlertButton,
  type SystemAlertOptions,
  systemAlert,
} from '#/platform/system-alert';

/** What the user was doing. Alerts look the same for all of them. */
export type AlertOperation =
  'agent' | 'browser' | 'maintenance' | 'other' | 'settings' | 'team' | 'turn' | 'update' | 'voice';

const MAX_BUTTONS = 3;

/** When the error carries a reference, the alert shows it and offers to copy it for support. */
export function showFailureAlert(
  error: unknown,
  _operation: AlertOperation,
  title: string,
  message?: string,
  buttons?: readonly SystemAlertButton[],
  options?: SystemAlertOptions,
): void {
  const reference = errorReference(error);
  if (reference === null) {
    systemAlert.show(title, message, buttons, options);
    return;
  }
  const { t } = currentText();
  const label = t('error.reference.label', { code: reference });
  const shownButtons: SystemAlertButton[] = buttons?.length
    ? [...buttons]
    : [{ text: t('common.close'), style: 'cancel' }];
  if (shownButtons.length < MAX_BUTTONS) {
    shownButtons.push({ text: t('error.reference.copy'), onPress: () => copy(reference) });
  }
  systemAlert.show(title, message ? `${message}\n\n${label}` : label, shownButtons, options);
}

function copy(reference: string): void {
  // The code stays readable in the next alert, so a failed copy needs no alert of its own.
  clipboard.write(reference).catch(() => {});
}

export function showWarningAlert(
  _operation: AlertOperation,
  title: string,
  message?: string,
  buttons?: readonly SystemAlertButton[],
  options?: SystemAlertOptions,
): void {
  systemAlert.show(title, message, buttons, options);
}

/** This app reports no failures to its maker: callers may tell them, and nothing is kept. */
export function reportMobileNotification(
  _failure: unknown,
  _operation: AlertOperation,
  _surface: string,
  _context?: unknown,
): void {}

/** No queue, so that failure reports are neither kept nor sent. */
export function mobileReportQueue(): undefined {
  return undefined;
}
