/*
 * English names for the subjects that the marketplace sorts by, from coding to automation.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * Each key repeats the namespace in the first argument. `other` takes what fits none.
 */
export const messages = defineMessages('mobile.marketplace.category', {
  'mobile.marketplace.category.coding': 'Coding',
  'mobile.marketplace.category.design': 'Design',
  'mobile.marketplace.category.dataAnalytics': 'Data and analytics',
  'mobile.marketplace.category.documents': 'Documents',
  'mobile.marketplace.category.productivity': 'Productivity',
  'mobile.marketplace.category.research': 'Research',
  'mobile.marketplace.category.automation': 'Automation',
  'mobile.marketplace.category.other': 'Other',
});
