/*
 * Changes the app's language to Polish in the settings and checks that the places which keep a
 * text of their own follow: the home screen, notification channels, lock screen, share extension,
 * host and screen reader. Most of them change some time after the choice, so the flows wait for
 * the new words. A second flow looks at errors told by a server.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { PushRegistrations } from '../../host/hosts/state/push-registrations';
import { HOSTS } from '../../sample/hosts';
import type { Phone } from '../phone';
import { flow, type Given } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;

async function chooseLanguage(phone: Phone): Promise<void> {
  await phone.press('Me');
  await phone.press(/^Language/);
  await phone.press(/^App language/);
  await phone.press('Polski');
  await phone.see('Język aplikacji, Polski');
  // The way back already has its Polish name. The page 'Me' is in front afterwards, and the second
  // flow goes on from there.
  await phone.press('Wstecz');
}

/** What an iPhone says of the app outside of it. */
async function seeOnIPhone(phone: Phone, { platform }: Given): Promise<void> {
  await phone.until(
    'The lock screen kept its language',
    () => phone.liveActivity?.label === 'Pytanie',
  );
  const directory = join(phone.memory.folder, 'shared', 'share-extension.json');
  await phone.until('The share extension kept its language', () =>
    readFileSync(directory, 'utf8').includes('"mobile.share.extension.send":"Wyślij"'),
  );
  // Until the phone has registered, the empty object stands in for its wishes and the wait goes
  // on.
  const pushes = platform.hosts.get(hostId)?.state.of(PushRegistrations);
  await phone.until(
    'The host did not hear of the language',
    () => Reflect.get(pushes?.phones[0]?.wishes ?? {}, 'locale') === 'pl',
  );
}

flow('a new language is spoken all over the phone at once', async (given) => {
  const phone = await startSignedIn(given);
  const { memory, notifications } = phone;
  // A function, as the names have to be read afresh on each try.
  const channels = () => Array.from(notifications.channels.values(), ({ name }) => name);
  // The English texts have to be there first. Otherwise the Polish ones could come from a first
  // write and would not prove that an existing text was replaced.
  await phone.until('Nothing was on the home screen', () =>
    memory.quickActionTitles.includes('Search'),
  );
  if (given.system === 'android') {
    await phone.until('There were no channels', () =>
      channels().includes('Messages without a sound'),
    );
  } else await phone.until('The lock screen was empty', () => phone.liveActivity !== undefined);

  await chooseLanguage(phone);
  for (const tab of ['Czaty', 'Dzisiaj', 'Ja']) await phone.see(tab);
  await phone.until('The home screen kept its language', () =>
    memory.quickActionTitles.includes('Szukaj'),
  );
  if (given.system === 'android') {
    await phone.until('The phone’s settings kept the language', () =>
      channels().includes('Wiadomości bez dźwięku'),
    );
    // What follows concerns the lock screen and the share extension of an iPhone.
    return;
  }
  await seeOnIPhone(phone, given);

  await phone.press('Czaty');
  await phone.press(/Mira/);
  // A message makes the agent think, which gives the app something new to say to a screen reader.
  await phone.fill('Wiadomość do: Mira', 'Kto tam?');
  await phone.press('Wyślij');
  await phone.until('A screen reader kept its language', () =>
    memory.spoken.includes('Mira: Myśli…'),
  );
});

flow('what went wrong on a server is told in the new language', async (given) => {
  const phone = await startSignedIn(given);
  await chooseLanguage(phone);
  // The same failure is told twice, on the page of the flow and in its first run, and both have to
  // be in Polish.
  await phone.press('Pokaż wszystkie');
  await phone.press(/^Przepływy/);
  await phone.press(/^Release notes from merged changes/);
  await phone.see(/^Dovik zamknął program Claude/);
  await phone.press(/^Uruchomienie 1,/);
  await phone.see(/^Dovik zamknął program Claude/);
});
