/*
 * These flows connect a host with Discord, Telegram and GitHub, where part of the work is done on
 * a page outside the app. The pages that the app opens are listed in `handedOut`, and the flows
 * play what happens there: a link that comes back, or a switch that tells the host. They check
 * that a link for another installation connects nothing, that a late page stays closed, and that
 * news from the time in the background is shown.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { CONNECTORS_ROUTES } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { grantOf, Messaging } from '../../../host/hosts/state/messaging';
import { HOSTS } from '../../../sample/hosts';
import type { Phone } from '../../phone';
import { flow } from '../flow';
import { everythingKept, startSignedIn } from '../steps';

const { hostId } = HOSTS.studio;

const openConnector = (phone: Phone, id: string) =>
  phone.link(`exp:///server-settings/connector?serverId=${hostId}&id=${id}`);

/**
 * The nonce is that of the page unless another is given. The grant is made from the same nonce, so
 * a link with a strange one still agrees with itself and has to be refused for not belonging to
 * this installation.
 */
const returnLink = (page: string, nonce = new URL(page).searchParams.get('state') ?? '') =>
  `vosel-bot://discord-guild?nonce=${nonce}&grant=${grantOf(nonce)}`;

flow('the installation of Discord comes back by its own link alone', async (given) => {
  const phone = await startSignedIn(given);
  const { memory } = phone;
  const discord = given.platform.hosts.get(hostId)?.state.of(Messaging).of('discord') ?? [];
  // Emptied in place, because this is the list of the host itself; the checks below then count
  // from zero.
  discord.length = 0;
  await openConnector(phone, 'discord');

  /** Goes through the page, and back to the app by that link; without one, the user closes the page. */
  const install = async (end: (page: string) => string | null) => {
    // Both lines have to come before the press: on iOS `endSignIn` is what ends the page, and an
    // address left from the last round would be taken for the new page.
    memory.endSignIn = end;
    memory.handedOut.length = 0;
    await phone.press('Connect Discord');
    const page = await phone.until('The page did not open', () => memory.handedOut[0]);
    // Android has no such sessions: the phone itself hands the link to the app.
    if (phone.system === 'ios') return page;
    await phone.background();
    const link = end(page);
    if (link) await phone.link(link);
    await phone.foreground();
    return page;
  };
  // The user closes the page without a link, and the same button has to work again in the next
  // round.
  await install(() => null);
  await install((page) => returnLink(page, 'somebody-else'));
  await phone.see(/^Could not connect Discord/);
  expect(discord).toEqual([]);

  const page = await install(returnLink);
  await phone.press('Later');
  await phone.see('Werft & Söhne');
  expect(discord).toHaveLength(1);
  // Leaving the app first lets it write what it keeps, so that the search for the nonce covers
  // that too.
  await phone.background();
  const nonce = new URL(page).searchParams.get('state') ?? '';
  expect(everythingKept(phone)).not.toContain(nonce);
});

flow('the page of a messenger does not open above another one', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  await openConnector(phone, 'telegram');
  const path = CONNECTORS_ROUTES.messagingConnect;
  // The answer takes one second and the user leaves the screen before it. The pause of two seconds
  // lets it arrive, since a list that is empty at once would prove nothing.
  switches.spoilNextRequest({ hostId, path, kind: 'late', delayMs: 1000 });
  await phone.press('Open a direct chat');
  await phone.back();
  await pause(2000);
  expect(phone.memory.handedOut).toEqual([]);
});

flow('the code for GitHub is copied, and entered while the phone shows GitHub', async (given) => {
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  const { memory } = phone;
  await openConnector(phone, 'github');
  await phone.press('Disconnect GitHub');
  await phone.press('Disconnect');
  await phone.press('Connect GitHub');
  await phone.press('Copy the code and open GitHub');
  await phone.until('GitHub did not open', () =>
    memory.handedOut.includes('https://github.com/login/device'),
  );
  expect(memory.clipboard).toBe('GULL-0062');
  await phone.background();
  // The code is entered while the app is in the background, so the app has to learn of it on its
  // return.
  switches.enterGitHubCode({ hostId });
  await phone.foreground({ awayMs: 60_000 });
  await phone.see('Connected as ada-harbour');

  await phone.press('Choose repositories on GitHub');
  await phone.background();
  // The choice changes at the host while the app is away, and the new number has to show without
  // another press.
  switches.chooseRepositories({ hostId, count: 512 });
  await phone.foreground();
  await phone.see('512');
});
