import { expect, test, vi } from 'vitest';

const phoneAlert = vi.hoisted(() => vi.fn());
vi.mock('react-native', () => ({ Alert: { alert: phoneAlert } }));

const { systemAlert } = await import('./system-alert.ts');

test.each([
  ['no buttons', undefined, undefined],
  // Android would draw none, and the alert would stay for ever.
  ['an empty list of buttons', [], undefined],
  ['a button', [{ text: 'Leave' }], [{ text: 'Leave' }]],
])('with %s the phone shows an alert that can be closed', (_, buttons, shown) => {
  systemAlert.show('Title', 'Message', buttons);
  expect(phoneAlert).toHaveBeenLastCalledWith('Title', 'Message', shown, undefined);
});
