/*
 * Follows notifications from an event on the host through the push service to the phone, including
 * the sound that is heard. The host decides by what it has stored about the phone: token,
 * preferences, and whether the user is away. Most flows therefore wait until the host knows the
 * current state before they cause an event, or the outcome would depend on timing. The last flow
 * calls the app's native modules directly and needs no server.
 */
import { existsSync, readFileSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';
import { expect } from 'vitest';
import { SOUND_PREVIEW_KEY } from '#/contracts/hosts/notification-sounds';
import type * as SoundKeys from '#/features/notifications/model/notification-sound-keys';
import type * as Preference from '#/features/notifications/model/push-preference';
import type * as TextBundle from '#/i18n/text-bundle';
import type * as NotificationEvents from '#/platform/notification-events';
import type * as PushNotifications from '#/platform/push-notifications';
import { PushRegistrations } from '../../host/hosts/state/push-registrations';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { signOut, startSignedIn } from './steps';

const { hostId } = HOSTS.studio;
const mira = { hostId, agentId: 'mira' };
const ben = { email: 'ben@example.com' };

/** What the host knows of the phone. */
const wishes = ({ platform }: Given) =>
  platform.hosts.get(hostId)?.state.of(PushRegistrations).phones[0]?.wishes;

/** Leaves the app, once the host knows what the user wants to hear. */
async function leave(phone: Phone, given: Given, wanted: object = {}): Promise<void> {
  // Returns a function that can be asked repeatedly. With no phone registered each value reads as
  // undefined, which equals none of the expected ones.
  const knows = (expected: object) => () =>
    Object.entries(expected).every(
      ([key, value]) => Reflect.get(wishes(given) ?? {}, key) === value,
    );
  await phone.until('The host did not hear of the phone', knows({ away: false, ...wanted }));
  await phone.background();
  await phone.until('The host did not hear that the user has left', knows({ away: true }));
}

flow('agents reach a phone that is away as loud and as open as its user wants', async (given) => {
  const { system } = given;
  const { switches } = given.platform;
  const phone = await startSignedIn(given);
  // On Android the channel determines the sound, so it has to be named as well. For “bubble” that
  // gives the channel vosel-bot.sound.bubble, while on iOS the channel is null.
  const voice = (sound: string) =>
    system === 'android'
      ? { channel: `vosel-bot.sound.${sound}`, sound: `vosel_bot_${sound}.wav` }
      : { channel: null, sound: `vosel-bot-${sound}.wav` };

  await leave(phone, given);
  switches.writeAsMember({ ...mira, ...ben, text: 'Are we ready?' });
  const reply = await phone.seeNotification(/Nothing else needs you tonight\./);
  expect(reply).toMatchObject({ title: 'Mira', data: { agentId: 'mira', serverId: hostId } });
  expect(phone.notifications.heard).toEqual([
    system === 'android' ? 'vosel_bot_task.wav' : 'vosel-bot-task.wav',
  ]);

  await phone.foreground();
  // Loads the modules through the phone, so the calls reach the state of the running app.
  const { savePushNotificationPreference, saveServerNotificationSetting } = phone.module<
    typeof Preference
  >('src/features/notifications/model/push-preference.ts');
  await savePushNotificationPreference({ preview: false, sound: 'bubble' });
  await saveServerNotificationSetting(hostId, { level: 'needs-me' });
  await leave(phone, given, { preview: false, sound: 'bubble', level: 'needs-me' });
  switches.playScene({ ...mira, scene: 'replies' });
  // With previews off the text says what kind of event it was, and nothing of its content.
  expect(await phone.seeNotification('Has a question for you')).toMatchObject(voice('bubble'));
  switches.writeAsMember({ hostId, agentId: 'log', ...ben, text: 'Is the kettle on?' });
  const keeper = given.platform.hosts.get(hostId)?.state.chat('log');
  // A plain reply is not worth a notification at this level. Its turn has to be over before the
  // count below can show that it stayed silent.
  await phone.until('Fiete never ended', () => keeper?.openTurns.length === 0);
  switches.playScene({ hostId, agentId: 'nuno', scene: 'fail' });
  await phone.seeNotification('Something went wrong');
  // Mira's reply, her question and the failure. Returning to the app did not remove any of them.
  expect(phone.notifications.shown).toHaveLength(3);

  await phone.foreground();
  await signOut(phone);
  // Signing out also clears what the phone still displays.
  await phone.until('They stayed', () => phone.notifications.shown.length === 0);
});

flow(
  'a notification comes once, also late, to a new token or to an app that has ended',
  async (given) => {
    const { switches } = given.platform;
    const phone = await startSignedIn(given);
    await phone.until('The host did not hear of the phone', () => wishes(given));
    // Taken before the change, to tell when the host has replaced it.
    const { token } = phone.notifications;
    phone.notifications.changeToken();
    await phone.until('The host kept the old token', () => wishes(given)?.token !== token);
    await leave(phone, given);
    // From here on no code of the app is running, so what follows has to work without it.
    await phone.end();

    // The service is down while the request arises and delivers each push twice afterwards, so the
    // notification is tested for being both late and doubled.
    switches.stopPushService({ on: true });
    switches.doublePushes({ on: true });
    switches.playScene({ ...mira, scene: 'command' });
    // The approval is open on the host before the silence is checked, so there was truly something
    // to deliver.
    await phone.until('Nothing was asked', () =>
      given.platform.hosts
        .get(hostId)
        ?.state.requests.approvals.some(({ agentId }) => agentId === 'mira'),
    );
    expect(phone.notifications.shown).toEqual([]);
    switches.stopPushService({ on: false });
    await phone.seeNotification('Mira');
    // The doubled push was heard a single time.
    expect(phone.notifications.heard).toHaveLength(1);
    await phone.tapNotification('Mira');
    await phone.see(/^(Chat options|Options for Mira)/);
    // The tap has used up the notification, and no duplicate is left beside it.
    expect(phone.notifications.shown).toEqual([]);
  },
);

flow('who could not tell the servers of the sign-out hears them once when back', async (given) => {
  const phone = await startSignedIn(given);
  // The secret identifies this registration. After an offline sign-out the host may still hold it,
  // so the later waits must look for a different one.
  const { secret } = await phone.until('The host did not hear of the phone', () => wishes(given));
  phone.offline();
  await signOut(phone);
  phone.online();
  await phone.link(given.platform.pairingLink());
  await phone.press('Connect');
  // Expects a phone with a new secret and the given presence. The old registration can't satisfy
  // it.
  const isHeard = (away: boolean) => () =>
    given.platform.hosts
      .get(hostId)
      ?.state.of(PushRegistrations)
      .phones.some(({ wishes }) => wishes.secret !== secret && wishes.away === away);
  await phone.until('The host did not hear of the phone', isHeard(false));
  await phone.background();
  await phone.until('The host did not hear that the user has left', isHeard(true));
  given.platform.switches.playScene({ hostId, agentId: 'nuno', scene: 'command' });
  await phone.seeNotification('Nuno');
  // A second sound would mean that the earlier registration was still being served.
  expect(phone.notifications.heard).toHaveLength(1);
});

flow('who says no is asked once, and may say yes in the phone’s settings', async (given) => {
  const phone = await given.start({ link: given.platform.pairingLink() });
  phone.answer('notifications', 'denied');
  await phone.press('Connect');
  await phone.until('The user was not asked', () => phone.notifications.timesAsked === 1);
  await phone.background();
  await phone.foreground();
  await phone.restart();
  await phone.see(/^Chats on /);
  // The refusal outlasts both a return and a restart: no second question, and no registration with
  // the host.
  expect([phone.notifications.timesAsked, wishes(given)]).toEqual([1, undefined]);
  await phone.background();
  phone.allow('notifications');
  // Coming to the front is what makes the app notice the changed permission and register.
  await phone.foreground();
  await phone.until('The host did not hear of the phone', () => wishes(given));
});

flow(
  'the phone plays each sound for the user to choose, and keeps the keys of hosts',
  async (given) => {
    // Started without a link, so nobody is signed in and nothing else touches the notifications.
    const phone = await given.start();
    await phone.see('Meet your agents');
    const { pushNotificationsNative: push } = phone.module<typeof PushNotifications>(
      'src/platform/push-notifications.ts',
    );
    const { notificationEvents } = phone.module<typeof NotificationEvents>(
      'src/platform/notification-events.ts',
    );
    const { notificationChannelNames } = phone.module<typeof SoundKeys>(
      'src/features/notifications/model/notification-sound-keys.ts',
    );
    const { currentText } = phone.module<typeof TextBundle>('src/i18n/text-bundle.ts');
    phone.answer('notifications', 'denied');
    const ask = () => push?.permission(notificationChannelNames(currentText().t));
    // Two requests at the same time have to share one question and both get its answer.
    expect(await Promise.all([ask(), ask()])).toEqual(['denied', 'denied']);
    expect(phone.notifications.timesAsked).toBe(1);
    phone.allow('notifications');
    expect(await ask()).toBe('granted');
    // Taken once and read again further down, which works because the phone keeps adding to the
    // same lists.
    const { channels, heard, shown } = phone.notifications;
    // iOS has no notification channels. On Android they are named in the app's language, and other
    // channels may exist too.
    expect(Array.from(channels.values(), ({ name }) => name)).toEqual(
      given.system === 'ios' ? [] : expect.arrayContaining(['Messages without a sound']),
    );
    // Hides each notification and lets it sound only if its data carries the preview mark.
    // Object() turns missing data into an empty object, since Reflect.get throws on anything else.
    notificationEvents?.setHandler((data) => ({
      ...{ banner: false, list: false },
      sound: Reflect.get(Object(data), SOUND_PREVIEW_KEY) === true,
    }));
    await push?.previewSound('press');
    await push?.previewSound('default');
    await phone.until('The sounds were not heard', () => heard.length === 2);
    // The dots in the pattern accept the hyphens of iOS as well as the underscores of Android.
    expect(heard).toEqual([expect.stringMatching(/^vosel.bot.press\.wav$/), 'default']);
    expect(shown).toEqual([]);

    // On iOS the keys lie in the folder shared with the app group, on Android among the app's own
    // documents.
    const folder = given.system === 'ios' ? 'shared' : 'documents';
    const file = join(phone.memory.folder, folder, 'push-notifications.json');
    const keys = [{ serverId: hostId, name: 'Studio', seal: 'c2VhbA', tag: 'dGFn' }];
    push?.writeKeys(keys);
    expect(JSON.parse(readFileSync(file, 'utf8'))).toEqual({ version: 1, servers: keys });
    // The times are set in seconds, so 1 reads back as 1000 milliseconds. If that is unchanged
    // after the second call, equal keys did not cause another write.
    utimesSync(file, 1, 1);
    push?.writeKeys(keys);
    expect(statSync(file).mtimeMs).toBe(1000);
    push?.removeKeys();
    // Removing the keys again, with no file left, must not throw.
    push?.removeKeys();
    expect(existsSync(file)).toBe(false);
  },
);
