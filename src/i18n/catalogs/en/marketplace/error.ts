import { defineMessages } from '#/source-texts/translate';

/** Why a server can't have something from the marketplace. */
export const messages = defineMessages('mobile.marketplace.error', {
  'mobile.marketplace.error.agentUnsupported':
    'Update Dovik on this server to add agents from the marketplace.',
  'mobile.marketplace.error.agentUpdateUnsupported':
    'Update Dovik on this server to update agents from the marketplace.',
  'mobile.marketplace.error.signInUnsupported':
    'Update Dovik on this server to sign in to its apps from this phone.',
});
