import { defineMessages } from '#/source-texts/translate';

/** What a server does step by step, with or without its agents. */
export const messages = defineMessages('mobile.workflow', {
  'mobile.workflow.unsupported': 'Update Dovik on this server to use workflows.',
  'mobile.workflow.offline': 'Connect to this server to see its workflows.',
});
