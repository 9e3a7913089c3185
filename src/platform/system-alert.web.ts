/*
 * Keeps the open alerts in a list that the host draws and shortens again through close. A new
 * alert passes the rule of the app's lock first, so unless it belongs to the lock, it joins the
 * list only once the app is open.
 */
import { createListenerSet } from '#/base/listener-set';
import type { SystemAlert, SystemAlertButton, SystemAlertOptions } from './system-alert';
import { keepLocked } from './system-alert-rule';

export type OpenAlert = {
  id: number;
  title: string;
  message?: string;
  buttons: readonly SystemAlertButton[];
  options: SystemAlertOptions;
};

const MOST_BUTTONS = 3;

const changes = createListenerSet<void>();
/**
 * Replaced and never changed in place: React compares the list by identity to see whether to draw
 * again.
 */
let alerts: readonly OpenAlert[] = [];
let lastId = 0;

function setAlerts(next: readonly OpenAlert[]): void {
  alerts = next;
  changes.tell();
}

/** The alerts on the screen, the topmost last; the host in the app's root draws them. */
export const openAlerts = {
  current: () => alerts,
  subscribe: (listener: () => void) => changes.add(listener),
  close: (id: number) => setAlerts(alerts.filter((alert) => alert.id !== id)),
};

export const systemAlert: SystemAlert = {
  show: keepLocked((title, message, buttons = [], options = {}) => {
    lastId += 1;
    // The host needs something to press, so an empty list becomes one "OK" that only closes. A
    // fourth button and those after it are left out.
    const shown = buttons.length === 0 ? [{ text: 'OK' }] : buttons.slice(0, MOST_BUTTONS);
    setAlerts([...alerts, { id: lastId, title, message, buttons: shown, options }]);
  }),
};
