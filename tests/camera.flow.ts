/*
 * Runs the scan page against the simulated camera of addCamera. One flow starts at a permission
 * that still has to be asked for, the other at a refused one.
 */
import { expect, test } from './app';
import { addCamera } from './camera';
import { button, sendToApp } from './elements';

test('the camera starts once the user allows it, and reads a code', async ({ page, app }) => {
  await addCamera(page, 'prompt');
  await page.goto(`${app.url}/scan-qr-code`);
  await expect(page.locator('video')).toHaveCount(0);
  await button(page, 'Allow camera').click();
  await expect(page.getByText('This code or link can’t connect a phone.')).toBeVisible();
  await app.look('scanner');
});

test('a camera that was allowed in the settings starts by itself', async ({ page, app }) => {
  await addCamera(page, 'denied');
  await page.goto(`${app.url}/scan-qr-code`);
  await expect(button(page, 'Open settings')).toBeVisible();
  await sendToApp(page, 'appstate', 'background');
  // The simulated permission turns from denied to granted on this event, between leaving and
  // returning, so the video must start without another tap.
  await sendToApp(page, 'settingschange');
  await sendToApp(page, 'appstate', 'active');
  await expect(page.locator('video')).toBeVisible();

  await button(page, 'Sign in another way').click();
  await expect(page.locator('video'), 'out of sight, it is off').toHaveCount(0);
});
