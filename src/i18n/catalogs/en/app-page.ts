import { defineMessages } from '#/source-texts/translate';

/** Pages that set what the agents of a server may do. */
export const messages = defineMessages('mobile.appPage', {
  'mobile.appPage.malformedAnswer': 'Could not read the server’s answer. Try again.',
  'mobile.appPage.offline': 'This server is offline.',
  'mobile.appPage.quietHours.title': 'Quiet hours',
  'mobile.appPage.quietHours.invalid': 'Choose an end that differs from the start.',
  'mobile.appPage.quietHours.enabled': 'Use quiet hours',
  'mobile.appPage.quietHours.enabledHint': 'Agents may take longer to answer during these hours.',
  'mobile.appPage.quietHours.start': 'From',
  'mobile.appPage.quietHours.end': 'Until',
  'mobile.appPage.quietHours.timezone': 'Times are in the server’s time zone, {timezone}.',
  'mobile.appPage.quietHours.nextDay': 'Quiet hours end the next day.',
  'mobile.appPage.quietHours.days': 'Days',
  'mobile.appPage.quietHours.noDays': 'Choose at least one day.',
  'mobile.appPage.quietHours.daysHint': 'Quiet hours begin on these days.',
  'mobile.appPage.quietHours.footer': 'They apply to everyone who uses this server.',
  'mobile.appPage.quietHours.activeNow': 'Quiet hours until {end}.',
  'mobile.appPage.quietHours.memberOnly':
    'Only owners and admins of this server can set its quiet hours.',
  'mobile.appPage.quietHours.unsupported': 'Update Dovik on this server to set quiet hours.',
  'mobile.appPage.quietHours.loadFailed': 'Could not load the quiet hours. Try again.',
  'mobile.appPage.quietHours.saveFailed': 'Could not save the quiet hours. Try again.',
  'mobile.appPage.spendCap.title': 'Spend cap',
  'mobile.appPage.spendCap.invalid':
    'Enter a spend cap of up to $1,000,000 and a warning from 1% to 100%.',
  'mobile.appPage.spendCap.loadFailed': 'Could not load the spending. Try again.',
  'mobile.appPage.spendCap.thisMonth': 'Spent this month',
  'mobile.appPage.spendCap.ofCap': 'of {cap}',
  'mobile.appPage.spendCap.noCap': 'without a cap',
  'mobile.appPage.spendCap.resets': 'Resets on {date}.',
  'mobile.appPage.spendCap.resetsHardStop':
    'Resets on {date}. Agents stop when they reach the cap.',
  'mobile.appPage.spendCap.resetsWarnOnly':
    'Resets on {date}. The cap only warns you, and agents keep working.',
  'mobile.appPage.spendCap.reached': 'The spend cap has been reached, so the agents have stopped.',
  'mobile.appPage.spendCap.reachedWarnOnly':
    'The spend cap has been reached. The agents keep working.',
  'mobile.appPage.spendCap.byAgent': 'By agent',
  'mobile.appPage.spendCap.noSpend': 'Nothing has been spent this month.',
  'mobile.appPage.spendCap.estimated': 'Amounts are estimates. Your provider’s bill may differ.',
  'mobile.appPage.spendCap.warning':
    '{percent} of the spend cap is used. The warning is set at {warn}.',
  'mobile.appPage.spendCap.notCountedTitle': 'Not in this total',
  'mobile.appPage.spendCap.notCounted': 'Not counted',
  'mobile.appPage.spendCap.limit': 'Monthly cap',
  'mobile.appPage.spendCap.capEnabled': 'Cap spending',
  'mobile.appPage.spendCap.hardStop': 'Stop at the cap',
  'mobile.appPage.spendCap.hardStopHint':
    'Otherwise the cap only warns you, and agents keep working.',
  'mobile.appPage.spendCap.capAmount': 'US dollars per month',
  'mobile.appPage.spendCap.capPlaceholder': '50.00',
  'mobile.appPage.spendCap.capInvalid':
    'Enter an amount of up to 1,000,000 dollars, such as 12.50.',
  'mobile.appPage.spendCap.warnAt': 'Warn at this percentage of the cap',
  'mobile.appPage.spendCap.warnInvalid': 'Enter a whole number from 1 to 99.',
  'mobile.appPage.spendCap.warnHint': 'A whole number, such as {percent}.',
  'mobile.appPage.spendCap.memberOnly':
    'Only owners and admins of this server can see its spending.',
  'mobile.appPage.spendCap.unsupported': 'Update Dovik on this server to cap its spending.',
  'mobile.appPage.spendCap.saveFailed': 'Could not save the spend cap. Try again.',
});
