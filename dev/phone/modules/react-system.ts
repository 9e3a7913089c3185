import { setTimeout as pause } from 'node:timers/promises';
import type { PlayModule } from '../native-side';
import { constants, listens } from './react-basics';

// What the phone itself shows or opens for the app.

/** Questions wait above the app until somebody presses one of their buttons. */
export const alerts: PlayModule = ({ dialogs, engine }) => ({
  ...constants({
    buttonClicked: 'buttonClicked',
    dismissed: 'dismissed',
    buttonPositive: -1,
    buttonNegative: -2,
    buttonNeutral: -3,
  }),
  showAlert(
    options: Record<string, string>,
    _: unknown,
    answer: (action: string, button?: number) => void,
  ) {
    const buttons = [
      [options.buttonPositive, -1],
      [options.buttonNegative, -2],
      [options.buttonNeutral, -3],
    ] as const;
    dialogs.push({
      title: options.title ?? '',
      message: options.message ?? '',
      buttons: buttons.flatMap(([label, key]) =>
        label === undefined
          ? []
          : [{ label, press: () => engine.enqueue(() => answer('buttonClicked', key)) }],
      ),
      dismiss: options.cancelable ? () => engine.enqueue(() => answer('dismissed')) : undefined,
    });
  },
  alertWithArgs(
    options: { title?: string; message?: string; buttons?: Record<string, string>[] },
    answer: (key: string, text?: string) => void,
  ) {
    const { buttons = [] } = options;
    dialogs.push({
      title: options.title ?? '',
      message: options.message ?? '',
      // The system never shows an alert that nobody could close.
      buttons: (buttons.length > 0 ? buttons : [{ 0: '' }]).flatMap((button) =>
        Object.entries(button).map(([key, label]) => ({
          label: label || 'OK',
          press: () => engine.enqueue(() => answer(key)),
        })),
      ),
    });
  },
});

export const links: PlayModule = ({ memory }) => ({
  ...listens,
  // As late as on a phone that has much to do: the start must not go on without it.
  getInitialURL: () => pause(200, memory.windowLink),
  canOpenURL: (url: string) => /^(https?|mailto|tel):/.test(url),
  openURL: (url: string) => void memory.handedOut.push(url),
  openSettings: () => void memory.handedOut.push('settings'),
  sendIntent: () => {},
});

export const share: PlayModule = ({ memory }) => ({
  ...constants({}),
  share({ title, message }: { title?: string; message?: string }) {
    memory.handedOut.push(message ?? title ?? '');
    return { action: 'sharedAction' };
  },
  showShareActionSheetWithOptions(
    { message, url }: { message?: string; url?: string },
    _: unknown,
    succeed: (isShared: boolean, activity: string) => void,
  ) {
    memory.handedOut.push(message ?? url ?? '');
    succeed(true, 'com.example');
  },
  dismissActionSheet: () => {},
});
