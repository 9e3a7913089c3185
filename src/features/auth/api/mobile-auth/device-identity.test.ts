/*
 * Checks that the phone's name is picked and cleaned, and that its id stays the same; the mocked
 * device info is one object, overwritten for each name.
 */
import { expect, test, vi } from 'vitest';
import { mobileDeviceIdentity } from './device-identity';

const info = vi.hoisted(() => ({
  deviceName: '' as string | null,
  modelName: '' as string | null,
}));
vi.mock('#/platform/device-info', () => ({ deviceInfo: info }));

// In the last case the cut at 80 halves the emoji, and dropping that half leaves 79 letters.
test.each([
  ['its own name', ' Ada’s\u00a0 phone ', 'Pixel', 'Ada’s phone'],
  ['its model', '  ', 'Pixel', 'Pixel'],
  ['nothing that can be read', '\u0007\u202e', null, 'Mobile device'],
  ['a name cut between characters', `${'a'.repeat(79)}👍`, null, 'a'.repeat(79)],
])('a phone signs in under %s', async (_, deviceName, modelName, name) => {
  Object.assign(info, { deviceName, modelName });
  expect((await mobileDeviceIdentity()).name).toBe(name);
});

test('a phone keeps its id', async () => {
  const { id } = await mobileDeviceIdentity();
  expect(id).toMatch(/^[0-9a-f-]{36}$/);
  expect((await mobileDeviceIdentity()).id).toBe(id);
});
