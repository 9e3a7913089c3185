/*
 * Plays the prompt that asks who holds the phone, as a dialog with a button for each outcome.
 * `authenticateAsync` turns the app down at once if the phone has no owner set or a prompt is
 * open; otherwise `ask` returns a promise that a button settles.
 */
import type { PlayModule } from '../native-side';

/** The buttons that stand for who holds the phone. */
export const OWNER = 'The owner';
export const STRANGER = 'Somebody else';

const FINGER = 1;
const FACE = 2;
const LEVELS = { code: 1, finger: 3, face: 3 } as const;

export const localAuthentication: PlayModule = ({ system, memory, engine, dialogs, tell }) => {
  let isAsking = false;
  const knowsBody = () => memory.owner === 'face' || memory.owner === 'finger';

  /** Another part of the phone asks, and the app is out of the foreground meanwhile. */
  function ask(prompt: string, cancelLabel: string): Promise<object> {
    isAsking = true;
    // Keeps an absence that has already begun, so its start isn't moved.
    memory.absence ??= { since: engine.now(), wasLocked: false };
    tell('appStateDidChange', { app_state: system === 'ios' ? 'inactive' : 'background' });
    return new Promise((resolve) => {
      // Makes one handler for each outcome. It frees `isAsking` for the next prompt and tells the
      // app that it is active again.
      const end = (result: object) => () => {
        isAsking = false;
        resolve(result);
        tell('appStateDidChange', { app_state: 'active' });
      };
      const cancel = end({ success: false, error: 'user_cancel' });
      const error = system === 'ios' ? 'authentication_failed' : 'lockout';
      dialogs.push({
        title: prompt,
        message: '',
        buttons: [
          { label: OWNER, press: end({ success: true }) },
          { label: STRANGER, press: end({ success: false, error }) },
          { label: cancelLabel, press: cancel },
        ],
        dismiss: cancel,
      });
    });
  }

  return {
    hasHardwareAsync: () => true,
    isEnrolledAsync: knowsBody,
    // Anything but a face gives the finger, even if the owner has only a code.
    supportedAuthenticationTypesAsync: () => (memory.owner === 'face' ? [FACE] : [FINGER]),
    getEnrolledLevelAsync: () => (memory.owner ? LEVELS[memory.owner] : 0),
    authenticateAsync({ promptMessage = '', cancelLabel = 'Cancel' }) {
      if (!memory.owner) {
        return { success: false, error: system === 'ios' ? 'passcode_not_set' : 'not_enrolled' };
      }
      if (isAsking) return { success: false, error: 'app_cancel' };
      return ask(promptMessage, cancelLabel);
    },
    cancelAuthenticate: () => {},
  };
};
