/*
 * Sets quiet hours and a spend cap on the phone and reads the result from the host's settings. The
 * hours are changed while the phone is offline and saved once it is back, so the draft has to
 * outlast the outage.
 */
import { HostSettings } from '../../../host/hosts/state/host-settings';
import { HOSTS } from '../../../sample/hosts';
import { flow } from '../flow';
import { startSignedIn } from '../steps';

flow('quiet hours and a spend cap that were set in a tunnel are saved after it', async (given) => {
  const phone = await startSignedIn(given);
  const host = given.platform.hosts.get(HOSTS.studio.hostId);
  const settings = host?.state.of(HostSettings);
  await phone.press('Me');
  await phone.press('Quiet hours');
  await phone.see(/^Until/);
  phone.offline();
  await phone.see('This phone has no internet connection.');
  // Only the time of this date matters: 21 and 5 become "21:05". Saturday is day 6.
  await phone.turnTo('From', new Date(2000, 0, 1, 21, 5));
  await phone.press('Sat');
  phone.online();
  await phone.press('Save');
  await phone.until(
    'The hours were not saved',
    () => settings?.quietHours.start === '21:05' && settings.quietHours.days.includes(6),
  );
  await phone.seeNo(/^Sav/);
  await phone.back();

  await phone.press('Spend cap');
  await phone.fill('US dollars per month', '12,5');
  await phone.press('Save');
  // The comma is read as a decimal point: "12,5" is 12.50 dollars, thus 1,250 cents.
  await phone.until('The cap was not saved', () => settings?.spending.capCents === 1250);
});
