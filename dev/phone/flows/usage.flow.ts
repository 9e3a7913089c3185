/*
 * Walks through a server's usage, from the totals to one agent and back, and through its monthly
 * spend cap. Days and periods are chosen by touch, by stepping and by date, and the figures must
 * still be there after a spell without a network.
 */
import { lastUsageDays } from '#/base/calendar-days';
import { HOSTS } from '../../sample/hosts';
import { flow } from './flow';
import { startSignedIn } from './steps';

const { hostId } = HOSTS.studio;
const NO_DAY = 'Tap a day to see its figures.';
const ANY_DAY = /Sessions: \d+$/;

flow('the owner looks at what agents use, and follows one of them', async (given) => {
  const phone = await startSignedIn(given);
  await phone.link(`/server-usage?serverId=${hostId}`);
  await phone.press('90 days');
  await phone.see(/^Estimated cost/);
  await phone.press('Cost');
  await phone.press('Cost per day');
  await phone.see(ANY_DAY);
  await phone.press(/^Bruno, .* tokens/);
  await phone.see('Usage · Bruno');
  // The day chosen on the server's page isn't carried over to the agent's.
  await phone.see(NO_DAY);

  for (const period of ['7 days', '30 days', '1 year']) await phone.press(period);
  await phone.step('Tokens per day', 'decrement');
  await phone.see(ANY_DAY);
  await phone.step('Tokens per day', 'decrement');
  await phone.press('Custom');
  // The date is taken apart and put together as local time, with the month lowered by one:
  // `2026-04-15` becomes `new Date(2026, 3, 15, 12)`. Read as one string it would be midnight UTC,
  // which is the day before in western time zones.
  const [year, month, day] = lastUsageDays(3).startDate.split('-').map(Number);
  await phone.turnTo('From', new Date(year ?? 0, (month ?? 1) - 1, day, 12));
  await phone.see(/^Codex CLI · [\d,]+ tokens/);

  phone.offline();
  await phone.see('This phone has no internet connection.');
  phone.online();
  await phone.see('Tokens per day');
  await phone.back();
  await phone.see(/^Estimated cost/);
});

flow('the owner sees the month’s spending, and raises the cap', async (given) => {
  const phone = await startSignedIn(given);
  await phone.press('Me');
  await phone.press(/^Usage/);
  await phone.see('Bruno, $14.80');
  await phone.press('Set spend cap');
  await phone.fill('US dollars per month', '60');
  await phone.press('Save');
  await phone.see('$30.00 of $60.00');
  await phone.seeNo(/^Saving/);
  await phone.press('Back');
  // $30.00 of $60.00 is 50%, still short of the 80% for the warning.
  await phone.see('50% of the spend cap is used. The warning is set at 80%.');
});
