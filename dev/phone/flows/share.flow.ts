/*
 * Shares photos, files, links and text with the app in each state it can be met in here: closed,
 * running, signed out and locked. A share ends either as a draft in an agent's chat or by being
 * left, and after both `seeNoCopies` waits until the phone's folder holds no shared file. `copies`
 * recognises those files by their paths, so a new place to keep them has to be added to its
 * pattern.
 */
import { readdirSync } from 'node:fs';
import { expect } from 'vitest';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { LOCKED, startWithPin, typePin } from './lock-steps';
import { CHATS, startSignedIn } from './steps';

const { hostId } = HOSTS.studio;
const MIRA = { hostId, agentId: 'mira' };

/** Files that were shared, wherever the phone and the app keep them. */
const copies = ({ memory }: Phone) =>
  readdirSync(memory.folder, { recursive: true, encoding: 'utf8' }).filter((path) =>
    /(pending-shares|share-items|incoming-share|ImageManipulator).*\.\w+$/.test(path),
  );

/**
 * Waits instead of checking once, as the files may go a moment after the screen has changed.
 */
const seeNoCopies = (phone: Phone) =>
  phone.until('Copies stayed behind', () => copies(phone).length === 0);

/**
 * An absent field gives the same empty string as an empty one.
 */
const written = (phone: Phone) => phone.find('Message Mira')[0]?.value ?? '';

flow('photos that start the app are in the chat of the agent that was picked', async (given) => {
  const phone = await startSignedIn(given);
  // Until then, nobody can pick her there.
  await phone.until(
    'Mira was never offered',
    () => given.system === 'ios' || phone.memory.shareSheet.includes('Mira'),
  );
  await phone.restart({ link: phone.receive('phonePhotos', MIRA) });
  // Brackets get a backslash, so `IMG_0412 (2).jpg` is searched as `IMG_0412 \(2\).jpg`. Without
  // it they would form a group, and the pattern would want `IMG_0412 2.jpg`.
  for (const name of ['IMG_0412 (2).jpg', 'IMG_0412.jpg', 'IMG_0413.jpg']) {
    await phone.see(new RegExp(`^${name.replace(/[()]/g, '\\$&')}, `));
  }
  // Shows that `copies` does find the files while the share is open; otherwise `seeNoCopies` could
  // pass with a pattern that matches nothing.
  expect(copies(phone).length).toBeGreaterThan(0);
  await phone.press('Share with Mira');
  await phone.see(/^Remove IMG/, 3);
  expect(written(phone)).toBe('At the harbour');
  await seeNoCopies(phone);

  await phone.link(phone.receive('photos', MIRA));
  await phone.see(/^ferry-poster\.png, /);
  await phone.back();
  // The second share was left by going back, so the draft still has the three photos of the first
  // and no poster.
  await phone.see(/^Remove IMG/, 3);
  await seeNoCopies(phone);

  // An iPhone's app follows the link to its picture; Android hands over the link.
  await phone.link(phone.receive('pictureLink', MIRA));
  const isIPhone = given.system === 'ios';
  if (isIPhone) await phone.see(/^seagull\.png, /);
  await phone.press('Share with Mira');
  if (isIPhone) await phone.see('Remove seagull.png');
  else await phone.until('The link was lost', () => written(phone).endsWith('/seagull'));
  await seeNoCopies(phone);
  // Sharing fills the draft but sends nothing. Were the chat missing, the result would be
  // undefined rather than false, and the check would fail as well.
  const chat = given.platform.hosts.get(hostId)?.state.chat('mira');
  expect(chat?.messages.some(({ text }) => text === 'At the harbour')).toBe(false);
});

flow('what is shared before the first sign-in waits for it', async (given) => {
  const phone = await given.start();
  await phone.see('Meet your agents');
  await phone.link(phone.receive('mixed'));
  await phone.press('Cancel');
  await phone.see('Meet your agents');
  await seeNoCopies(phone);

  // The same share again, this time starting the app. It has to outlast the pairing and be there
  // once the user is signed in.
  await phone.restart({ link: phone.receive('mixed') });
  await phone.press('Paste a pairing link');
  await phone.fill('Pairing link', given.platform.pairingLink());
  await phone.press('Connect');
  await phone.see(/^launch-plan\.pdf, \d/);
  await phone.see(/^whole-concert\.mp4, Too large/);
  await phone.see('minutes.pdf, This file can’t be read.');
  // This share named no agent, so one is picked here. Of the three files, the one that is neither
  // too large nor unreadable reaches the draft.
  await phone.press('Otto');
  await phone.press('Share with Otto');
  await phone.see('Remove launch-plan.pdf');
  await seeNoCopies(phone);
  await phone.back();
  await phone.see(CHATS);
});

flow(
  'nothing lies beneath the chats, whatever has waited for the sign-in',
  async (given) => {
    const phone = await given.start();
    await phone.see('Meet your agents');
    await phone.link(phone.receive('text', MIRA));
    await phone.see('Sign in to share');
    await phone.link(given.platform.pairingLink());
    await phone.press('Connect');
    await phone.see('Share with Mira');
    await phone.back();
    await phone.see(CHATS);
    await phone.back();
    // Going back from the chats must leave the app. A welcome or sharing page still lying beneath
    // would be shown instead.
    expect(phone.hasLeft).toBe(true);
  },
  ['android'],
);

flow('a share waits behind the lock, and whoever leaves it leaves no copy', async (given) => {
  const phone = await startWithPin(given);
  await phone.restart({ link: phone.receive('photos', MIRA) });
  await phone.see(LOCKED);
  // `find` looks at the screen as it is and doesn't wait, so the lock has to be seen first.
  expect(phone.find('Share with Mira')).toEqual([]);
  await typePin(phone, '4711');
  await phone.see('Share with Mira');
  await phone.back();
  await phone.see(CHATS);
  await seeNoCopies(phone);
});
