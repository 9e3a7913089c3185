import { defineMessages } from '../../translate';

/** Pages that set what the agents of a server may do. */
export const messages = defineMessages('mobile.appPage', {
  'mobile.appPage.malformedAnswer': 'The answer of the server could not be read. Try again.',
  'mobile.appPage.quietHours.title': 'Quiet hours',
  'mobile.appPage.quietHours.invalid': 'Choose a start and an end that differ.',
  'mobile.appPage.spendCap.title': 'Spend cap',
  'mobile.appPage.spendCap.invalid':
    'Enter a spend cap of at most $1,000,000 and a warning from 1% to 100%.',
});
