/*
 * Delivers notifications straight to the phone, without a push service, and follows what a tap
 * opens and which ones disappear. The data of a notification names an agent, mostly a server, and
 * sometimes a thread, and the app has to turn that into a chat, a channel or a thread. The flows
 * cover an app in front, in the background, ended, offline and locked. Most wait for the
 * permission question first, so that it can't come in between.
 */
import { setTimeout as pause } from 'node:timers/promises';
import { expect } from 'vitest';
import { CHANNEL_ROUTES } from '#/contracts/team-protocol/features/channels/channel-routes';
import { threadOf } from '../../host/channels/state/channel-room';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow } from './flow';
import { LOCKED, startWithPin, typePin } from './lock-steps';
import { CHATS, startSignedIn } from './steps';

const { studio, library } = HOSTS;
const mira = { agentId: 'mira', serverId: studio.hostId };

/** As the part of the app shows it that runs without it. */
function notify({ notifications }: Phone, title: string, data: Record<string, string>): void {
  const text = { title, body: 'Have a look', sound: 'default' };
  notifications.deliver({ id: title, ...text, data, channel: null });
}

flow('a tap on a notification leads to where it came from, and only once', async (given) => {
  const phone = await startSignedIn(given);
  await phone.until('The user was not asked', () => phone.notifications.timesAsked === 1);
  await phone.background();
  notify(phone, 'A chat', mira);
  await phone.tapNotification('A chat');
  await phone.see('Message Mira');

  notify(phone, 'The chat in front', mira);
  notify(phone, 'Her namesake on another server', { ...mira, serverId: library.hostId });
  await phone.seeNotification(/^Her namesake/);
  // Only the namesake is shown. The message for the open chat stayed silent because the user is
  // looking at it.
  expect(phone.notifications.shown).toHaveLength(1);
  given.platform.switches.takeHostOffline({ hostId: studio.hostId });
  // The app needs a moment to notice that the server is gone, so the notification is delivered
  // anew with each try until one gets through.
  await phone.until('A chat without its server stayed silent', () => {
    notify(phone, 'What the chat can’t show', mira);
    return phone.notifications.shown.length > 1;
  });
  given.platform.switches.bringHostBack({ hostId: studio.hostId });
  // Once the chat can show its messages again, its notification goes and the namesake's remains.
  await phone.until('It stayed', () => phone.notifications.shown.length === 1);

  await phone.background();
  notify(phone, 'A channel', { ...mira, threadId: threadOf('launch', 'mira') });
  await phone.tapNotification('A channel');
  await phone.see('Message Launch');

  await phone.background();
  const draft = {
    name: 'Party',
    title: '',
    instructions: '',
    members: [{ agentId: 'mira' }],
    leadAgentId: null,
  };
  const save = { type: 'save', operationId: 'of-ben', channelId: 'party', draft };
  const ben = { hostId: studio.hostId, email: 'ben@example.com' };
  // Another member creates the channel while the app is in the background, so the tap leads to one
  // that the phone has not shown before.
  await given.platform.switches.actAsMember({ ...ben, path: CHANNEL_ROUTES.command, body: save });
  notify(phone, 'A new channel', { ...mira, threadId: threadOf('party', 'mira') });
  await phone.tapNotification('A new channel');
  await phone.see('Message Party');

  await phone.end();
  // The app has ended, so the tap has to start it. The thread here is the agent's own id, which
  // stands for the chat itself and not for a channel.
  notify(phone, 'No channel', { ...mira, agentId: 'otto', threadId: 'otto' });
  await phone.tapNotification('No channel');
  await phone.see('Message Otto');
  await phone.press('Back');
  await phone.background();
  await phone.foreground();
  // Coming back must not follow the old tap again, which would reopen Otto's chat.
  await phone.see(CHATS);
});

flow('without a network, a tap leads to the chat, which soon says if it is gone', async (given) => {
  const phone = await startSignedIn(given);
  await phone.until('The user was not asked', () => phone.notifications.timesAsked === 1);
  await phone.see(/^Open the chat with Mira, /);
  // The app stores what it knows of its servers a second later.
  await pause(1500);
  await phone.end();
  phone.offline();
  notify(phone, 'An agent that was deleted', { ...mira, agentId: 'gone' });
  await phone.tapNotification('An agent that was deleted');
  // Without a network the app can't know that the agent is gone, so it opens the chat and first
  // speaks of the connection.
  await phone.see('This phone has no internet connection.');
  phone.online();
  await phone.see('This agent is not available');
});

flow('a conversation that the user opens takes its notifications with it', async (given) => {
  const phone = await startSignedIn(given);
  await phone.until('The user was not asked', () => phone.notifications.timesAsked === 1);
  const seeLeft = (...left: string[]) =>
    phone.until(`Other notifications were left than ${left}`, () => {
      // Compares titles in the order shown, so a missing, extra or misplaced one keeps it waiting.
      const titles = phone.notifications.shown.map(({ title }) => title);
      return titles.join() === left.join();
    });
  await phone.background();
  notify(phone, 'A reply', mira);
  // This one names no server, and still has to go when Mira's chat on the studio is opened.
  notify(phone, 'Another one', { agentId: 'mira' });
  notify(phone, 'A channel', { ...mira, threadId: threadOf('launch', 'mira') });
  notify(phone, 'More of it', { ...mira, threadId: threadOf('launch', 'mira') });
  notify(phone, 'A thread', { ...mira, threadId: 'task-seating-thread' });
  notify(phone, 'Her namesake on another server', { ...mira, serverId: library.hostId });

  await phone.foreground();
  await phone.press(/^Open the chat with Mira, /);
  // Opening the chat takes its own two. Channel, thread and the other server's agent keep theirs.
  await seeLeft('A channel', 'More of it', 'A thread', 'Her namesake on another server');
  await phone.press('Waiting in “Who sits where at the breakfast”. Open the thread.');
  await seeLeft('A channel', 'More of it', 'Her namesake on another server');
  await phone.background();
  await phone.tapNotification('A channel');
  // Tapping one notification of the channel also removes the second, as both belong to the
  // conversation now open.
  await seeLeft('Her namesake on another server');
});

flow('a tapped notification waits behind the lock, where nothing counts as read', async (given) => {
  const phone = await startWithPin(given);
  await phone.until('The user was not asked', () => phone.notifications.timesAsked === 1);
  await phone.end();
  notify(phone, 'A chat', mira);
  await phone.tapNotification('A chat');
  await phone.see(LOCKED);
  // The chat must not even be present behind the lock, for an open chat would mark its messages as
  // read.
  expect(phone.find('Message Mira')).toEqual([]);
  await typePin(phone, '4711');
  await phone.see('Message Mira');
  // Read from the host, which shows whether the phone has really reported anything as read.
  const unread = () =>
    given.platform.hosts.get(studio.hostId)?.state.chat('mira').conversation.readState.unreadCount;
  await phone.until('It was not read', () => unread() === 0);

  await phone.background();
  await phone.foreground({ wasLocked: true });
  await phone.see(LOCKED);
  const ben = { email: 'ben@example.com', text: 'Are we ready?' };
  given.platform.switches.writeAsMember({ hostId: studio.hostId, agentId: 'mira', ...ben });
  // Waits for a count above zero, as an unknown or zero count is falsy.
  await phone.until('She never answered', () => unread());
  // Gives the app half a second in which it could wrongly report the answer as read.
  await pause(500);
  expect(unread()).toBeGreaterThan(0);
  await typePin(phone, '4711');
  await phone.until('It was not read', () => unread() === 0);
});
