import { defineMessages } from '#/source-texts/translate';

/** What the agents of a server spent this month. */
export const messages = defineMessages('mobile.start.usage', {
  'mobile.start.usage.atPercent':
    '{percent} of the spend cap is used. The warning is set at {warn}.',
  'mobile.start.usage.others': 'All others',
  'mobile.start.usage.notCounted': 'Not counted: {providers}.',
  'mobile.start.usage.noSpendCap':
    'No spend cap is shown for this server. Here is what its AI plans have left.',
  'mobile.start.usage.setCap': 'Set spend cap',
  'mobile.start.usage.details': 'Usage details',
  'mobile.start.usage.detailsHint': 'By agent and model',
  'mobile.start.usage.upgrade': 'Upgrade plan',
});
