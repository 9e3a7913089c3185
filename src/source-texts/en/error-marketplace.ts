/*
 * Defines the English texts for a marketplace that does not load, either as a whole or for a
 * single agent.
 */
import { defineMessages } from '../translate';

/**
 * The two failures call for different reactions. A catalog that did not load is worth another try,
 * whereas a single agent may be gone for good, so its text suggests a removal without claiming it
 * and does not invite a retry.
 */
export const messages = defineMessages('error.marketplace', {
  'error.marketplace.catalogLoadFailed': 'The marketplace could not be loaded. Try again.',
  'error.marketplace.templateUnreadable':
    'This agent could not be loaded from the marketplace. It may have been removed.',
});
