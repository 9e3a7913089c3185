/*
 * The label of the name field in an agent's form.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.form', {
  'mobile.agent.form.name': 'Name',
});
