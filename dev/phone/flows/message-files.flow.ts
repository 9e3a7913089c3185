/*
 * Opens attachments from chats, hands a picture to the share sheet and the photo library, and
 * plays sound and film. What leaves the app is read from the phone's list of handed out files,
 * which grows by one with each share or save that succeeds.
 */
import { existsSync, rmSync } from 'node:fs';
import { basename } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { expect } from 'vitest';
import { flow } from './flow';
import { startSignedIn } from './steps';

flow('a picture is shared, and saved once the user lets the app', async (given) => {
  const phone = await startSignedIn(given);
  const { memory } = phone;
  await phone.press(/^Priya/);
  await phone.press('Open ferry-poster.png');
  await phone.see('2 of 2');
  await phone.press('Share ferry-poster.png');
  await phone.until('Nothing was shared', () => memory.handedOut.length === 1);

  phone.answer('photos', 'denied');
  await phone.press('Save ferry-poster.png to your photos');
  await phone.see('Could not save the picture');
  await phone.press('OK');
  phone.allow('photos');
  await phone.press('Save ferry-poster.png to your photos');
  await phone.see('Saved to your photos');
  // One entry is from sharing, one from the second save. The refused save handed nothing over.
  expect(memory.handedOut.map((path) => basename(path))).toEqual([
    'ferry-poster.png',
    'ferry-poster.png',
  ]);

  // The phone runs out of space, and clears away what apps can get again.
  const copy = new URL(memory.handedOut[0] ?? '');
  rmSync(copy);
  // For a second, one more press would be the second tap of the first.
  await wait(1000);
  await phone.press('Share ferry-poster.png');
  await phone.until('Nothing more was shared', () => memory.handedOut.length === 3);
  // The third share had to write the deleted copy again, at the same place.
  expect(existsSync(copy)).toBe(true);
  await phone.back();
  await phone.see('Open ticket-screen.png');
});

flow('recordings and films play', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press(/^Momo/);
  await phone.press('Play voice-note.mp3');
  await phone.see('Pause voice-note.mp3');
  await phone.press('Play ferry.mp4');
  await phone.press('Close');
  await phone.see('Play voice-note.mp3');
});
