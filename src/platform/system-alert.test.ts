/*
 * Tests the phone's alerts together with both of their rules, the one for the app's lock and the
 * one for second taps. React Native's alert is a mock: the tests read the buttons it was given and
 * press them by calling their onPress. The rules, the app's access and the clock are shared by all
 * tests, so each question has to begin well after the one before.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { type AppAccess, appAccess } from './app-access';
import type { SystemAlertButton, SystemAlertOptions } from './system-alert';

/**
 * The mock factory is moved above the imports, and what it uses has to be moved with it.
 */
const phoneAlert = vi.hoisted(() => vi.fn());
vi.mock('react-native', () => ({ Alert: { alert: phoneAlert } }));

const { systemAlert } = await import('./system-alert.ts');

// The rule for second taps reads performance.now() and sets no timer, so this clock is the only
// one to fake.
vi.useFakeTimers({ toFake: ['performance'] });
// The same question is asked in several tests. Without this pause, the rule would take it for a
// second tap on the one before and not show it.
beforeEach(() => {
  vi.advanceTimersByTime(1000);
});

test.each([
  ['no buttons', undefined, undefined],
  // Android would draw none, and the alert would stay for ever.
  ['an empty list of buttons', [], undefined],
  ['a button', [{ text: 'Leave' }], [expect.objectContaining({ text: 'Leave' })]],
])('with %s the phone shows an alert that can be closed', (_, buttons, shown) => {
  systemAlert.show('Title', 'Message', buttons);
  // The rules wrap each button and give it an onPress, so the button shown equals the given one
  // only in part.
  expect(phoneAlert).toHaveBeenLastCalledWith('Title', 'Message', shown, undefined);
});

/** Shows a question, and gives what its buttons do. */
function ask(answers: string[], options?: SystemAlertOptions) {
  const answer = (text: string) => () => void answers.push(text);
  const buttons: SystemAlertButton[] = [
    { text: 'Keep', style: 'cancel', onPress: answer('keep') },
    { text: 'Delete', style: 'destructive', onPress: answer('delete') },
  ];
  // From here on, isShown counts the calls for this question alone.
  phoneAlert.mockClear();
  systemAlert.show('Delete it?', undefined, buttons, options);
  // Presses a button of the alert shown last, after the user has read it for that long. 1000 ms
  // count as read, 200 as a second tap; if nothing was shown, the press does nothing.
  const press = (button: number, readMs = 1000) => {
    vi.advanceTimersByTime(readMs);
    phoneAlert.mock.lastCall?.[2][button].onPress();
  };
  return { press, isShown: () => phoneAlert.mock.calls.length > 0 };
}

test.each<[string, AppAccess[], string[]]>([
  ['does what it says while the app is open', [], ['delete']],
  ['cancels while the app is locked', ['closed'], ['keep']],
  ['waits until it is clear whether the app locks, which it does', ['undecided'], []],
])('a button of an open alert %s', (_, changes, expected) => {
  const answers: string[] = [];
  const { press } = ask(answers);
  for (const access of changes) appAccess.set(access);
  press(1);
  expect(answers).toEqual(expected);
  appAccess.set('closed');
  appAccess.set('open');
  // In the third case the answer was waiting: "closed" turns the pressed "delete" into "keep", and
  // the "open" after it finds nothing left. In the others the answer was given already, and
  // nothing may be added.
  expect(answers).toEqual(expected.length > 0 ? expected : ['keep']);
});

test('an alert that comes while the app is locked waits, unless it is of the lock', () => {
  const answers: string[] = [];
  appAccess.set('closed');
  const ofLock = ask(answers, { isOfLock: true });
  ofLock.press(1);
  expect(answers).toEqual(['delete']);
  // The press before has moved the clock by 1000 ms, so this question is not dropped as a repeat
  // of the first once the app opens.
  const late = ask(answers);
  expect(late.isShown()).toBe(false);
  appAccess.set('undecided');
  expect(late.isShown()).toBe(false);
  appAccess.set('open');
  late.press(1);
  expect(answers).toEqual(['delete', 'delete']);
});

test('an alert of an account that has gone meanwhile never shows, and counts as cancelled', () => {
  const answers: string[] = [];
  appAccess.set('closed');
  const { isShown } = ask(answers);
  // Nobody presses anything here: the "keep" comes from the cancel button's action, which runs as
  // the waiting alert is dropped.
  appAccess.signedOut();
  expect(isShown()).toBe(false);
  expect(answers).toEqual(['keep']);
});

test('two taps ask a question once, and give no answer', () => {
  const answers: string[] = [];
  const { press } = ask(answers);
  press(1, 200);
  expect(answers).toEqual([]);
  // The press after 200 ms counted as a second tap, so the alert was shown again instead of
  // answered.
  expect(phoneAlert).toHaveBeenCalledTimes(2);
  // No time has passed since it came again, so the same question is not shown, and its asker gets
  // the cancel.
  expect(ask(answers).isShown()).toBe(false);
  expect(answers).toEqual(['keep']);
});

test('a question that has come again can be answered', () => {
  const answers: string[] = [];
  const { press } = ask(answers);
  press(1, 200);
  // Goes to the second alert, whose own time began when it was shown again.
  press(1);
  expect(answers).toEqual(['delete']);
});
