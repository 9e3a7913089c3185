/*
 * English texts that name an agent's folder on the server and explain its use.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.workspace', {
  'mobile.agent.workspace.title': 'Workspace folder',
  'mobile.agent.workspace.footer': 'The agent keeps its files in this folder on the server.',
});
