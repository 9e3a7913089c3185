/*
 * Steps into the browser of an agent in three ways: from its call for help in the chat, by a link
 * to a tab, and after a start without a network. The app is worked through the phone, while the
 * platform plays the scene on the host. The first flow also reads the page on the host, to see
 * that what is typed on the phone gets there.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { Browser } from '../../host/browser/browser';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

flow('an agent that can’t sign in gets help, and goes on', async (given) => {
  const { platform } = given;
  const phone = await startSignedIn(given);
  await phone.press(/^Open the chat with Mira,/);
  platform.switches.playScene({ hostId, agentId: 'mira', scene: 'takeover' });
  await phone.press('Open the browser');
  await phone.see(/^Mira needs your help\./);
  await phone.see('Live');

  const browser = platform.hosts.get(hostId)?.state.of(Browser);
  // The latest tab with this address is taken, in case an earlier one is still open.
  const tab = browser?.display.tabs.findLast(({ url }) => url === 'https://trains.example/sign-in');
  const agents = await browser?.tab(tab?.id ?? '').page();
  const name = agents?.getByLabel('Name');
  // The field gets its focus on the host, so the letters typed on the phone have a place to go.
  await name?.focus();
  await phone.press('Show keyboard');
  await phone.type('Anna');
  // The letters travel from the phone to the host, so the value is asked for until it is there.
  await expect.poll(() => name?.inputValue()).toBe('Anna');
  await phone.closeKeyboard();
  await phone.see('Show keyboard');
  await phone.press('Done');
  await phone.see('Thanks, I take over again.');
});

flow('an agent’s browser is watched, paused, taken over and handed back', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`exp:///browser/mira?serverId=${hostId}&tabId=tab-museum`);
  await phone.see('Live');
  await phone.see('Harbour museum: everything that a hand can do, live view');
  await phone.press('Pause');
  await phone.see('Paused');
  await phone.press('Resume');
  await phone.see('Live');
  await phone.press('Take over');
  await phone.press('Hand back');
  await phone.see('Take over');

  await phone.background();
  await phone.foreground({ awayMs: 60_000 });
  // The view has to come back without a press.
  await phone.see('Live');
});

flow('whoever was led to a chat without a network can help its agent after that', async (given) => {
  const phone = await startSignedIn(given);
  await phone.see(/^Open the chat with Mira,/);
  // The app stores what it knows of its servers a second later.
  await pause(1500);
  phone.offline();
  // This start has no network, so the chat has to open from what the app stored before.
  await phone.restart({ link: `exp:///chat/mira?serverId=${hostId}` });
  await phone.see('This phone has no internet connection.');
  phone.online();
  given.platform.switches.playScene({ hostId, agentId: 'mira', scene: 'takeover' });
  await phone.press('Open the browser');
  await phone.see('Live');
});
