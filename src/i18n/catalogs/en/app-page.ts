import { defineMessages } from '../../translate';

/** Pages that set what the agents of a server may do. */
export const messages = defineMessages('mobile.appPage', {
  'mobile.appPage.malformedAnswer': 'Could not read the server’s answer. Try again.',
  'mobile.appPage.offline': 'This server is offline.',
  'mobile.appPage.quietHours.title': 'Quiet hours',
  'mobile.appPage.quietHours.invalid': 'Choose a start and an end that differ.',
  'mobile.appPage.spendCap.title': 'Spend cap',
  'mobile.appPage.spendCap.invalid':
    'Enter a spend cap of at most $1,000,000 and a warning from 1% to 100%.',
  'mobile.appPage.spendCap.loadFailed': 'Could not load the spending. Try again.',
  'mobile.appPage.spendCap.thisMonth': 'Spent this month',
  'mobile.appPage.spendCap.ofCap': 'of {cap}',
  'mobile.appPage.spendCap.noCap': 'without a cap',
  'mobile.appPage.spendCap.resets': 'Starts again on {date}.',
  'mobile.appPage.spendCap.resetsHardStop':
    'Starts again on {date}. Agents stop when they reach the cap.',
  'mobile.appPage.spendCap.resetsWarnOnly':
    'Starts again on {date}. The cap only warns, agents go on.',
  'mobile.appPage.spendCap.reached': 'The spend cap is reached, so the agents have stopped.',
  'mobile.appPage.spendCap.reachedWarnOnly': 'The spend cap is reached. The agents go on working.',
  'mobile.appPage.spendCap.byAgent': 'By agent',
  'mobile.appPage.spendCap.noSpend': 'Nothing was spent this month.',
  'mobile.appPage.spendCap.estimated': 'Amounts are estimates. Your provider’s bill may differ.',
});
