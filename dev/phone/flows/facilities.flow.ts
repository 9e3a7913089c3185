/*
 * Calls the app's own platform modules inside a running app and compares what they return, or what
 * they leave in the phone's memory, with what the phone was asked to do. It covers the edge
 * between the app and the simulated phone without going through screens, except for the alert,
 * which is read and pressed like any other.
 */
import { expect, vi } from 'vitest';
import type * as Announcements from '#/platform/announcements';
import type * as Clipboard from '#/platform/clipboard';
import type * as ColorScheme from '#/platform/color-scheme';
import type { deviceInfo } from '#/platform/device-info';
import type * as Haptics from '#/platform/haptics';
import type * as PhoneLocale from '#/platform/phone-locale';
import type * as Random from '#/platform/random';
import type * as SystemAlert from '#/platform/system-alert';
import type * as SystemBrowser from '#/platform/system-browser';
import { flow } from './flow';

flow('the phone takes what the app asks of it, in its own words', async ({ system, start }) => {
  const phone = await start();
  await phone.see('Meet your agents');
  // The type argument is not checked against the name, so the two have to be kept in step by hand:
  // 'clipboard' loads src/platform/clipboard.ts.
  const facility = <Exports>(name: string) => phone.module<Exports>(`src/platform/${name}.ts`);

  const { clipboard } = facility<typeof Clipboard>('clipboard');
  // This has to come before the write, while the clipboard is still empty.
  expect(await clipboard.hasText()).toBe(false);
  await clipboard.write('名 👍');
  // Text that is no address reads as '' when an address is asked for.
  expect([await clipboard.read(), await clipboard.readUrl()]).toEqual(['名 👍', '']);

  const { hapticFeedback } = facility<typeof Haptics>('haptics');
  // Nothing is read back from these calls. They pass when none of them rejects and the phone has
  // no fault to report at the end.
  await hapticFeedback.selection();
  await hapticFeedback.impact('soft');
  await hapticFeedback.longPress();
  await hapticFeedback.notification('success');

  const { systemBrowser } = facility<typeof SystemBrowser>('system-browser');
  await systemBrowser.open('https://example.com/');
  await expect(systemBrowser.open('javascript:alert(1)')).rejects.toThrow();
  // The list holds the first address alone, so the refused one never got as far as the phone.
  expect(phone.memory.handedOut).toEqual(['https://example.com/']);

  const { phoneLocale } = facility<typeof PhoneLocale>('phone-locale');
  expect([...phoneLocale.languages(), phoneLocale.timeZone()]).toEqual(['en-US', 'Europe/Berlin']);

  const { random } = facility<typeof Random>('random');
  expect(random.bytes(16)).toHaveLength(16);
  expect(random.uuid()).toMatch(/^[\da-f]{8}-/);

  facility<typeof Announcements>('announcements').announcements.say('Done');
  facility<typeof ColorScheme>('color-scheme').setColorScheme('dark');
  const { deviceInfo: info } = facility<{ deviceInfo: typeof deviceInfo }>('device-info');
  expect(info).toMatchObject({
    systemName: system === 'ios' ? 'iOS' : 'Android',
    appVersion: '1.0.0',
    configuredVersion: '1.0.0',
    inPreviewApp: false,
  });

  const leave = vi.fn();
  const { systemAlert } = facility<typeof SystemAlert>('system-alert');
  systemAlert.show('Leave?', 'Nothing is lost.', [
    { text: 'Stay' },
    { text: 'Leave', onPress: leave },
  ]);
  await phone.see('Nothing is lost.');
  await phone.press('Leave');
  // The count has to be exactly one, so a button that reports twice does not pass either.
  await phone.until('The alert told nobody', () => leave.mock.calls.length === 1);
});
