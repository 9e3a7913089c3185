/*
 * English texts for letting agents answer in Slack, covering the browser sign-in, the connected
 * workspaces, their problems and their removal. A server can hold several workspaces, so some
 * entries speak of one by name and others of a number of them. The keys after the prefix are the
 * same as in the Discord catalog, with “workspace” in place of “Discord server”, so a change of
 * meaning in one usually concerns the other.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * A single connection can be shown by name with connected, while many has no singular form and
 * reads correctly only for other counts: 3 gives “3 workspaces”, but 1 would give “1 workspaces”.
 * By contrast, attention has both forms because the verb changes too: “1 workspace needs
 * attention”, “2 workspaces need attention”. The texts disconnectKept and disconnectDeleted
 * contradict each other, so a prompt can show at most one, depending on what happens to the agent.
 */
export const messages = defineMessages('mobile.server.connectors.slack', {
  'mobile.server.connectors.slack.title': 'Slack',
  'mobile.server.connectors.slack.summary': 'Let agents answer in Slack',
  'mobile.server.connectors.slack.description': 'Agents answer messages in your Slack workspaces.',
  'mobile.server.connectors.slack.connected': 'Connected to {workspace}',
  'mobile.server.connectors.slack.many': '{count} workspaces',
  'mobile.server.connectors.slack.attention': {
    one: '{count} workspace needs attention',
    other: '{count} workspaces need attention',
  },
  'mobile.server.connectors.slack.connect': 'Connect Slack',
  'mobile.server.connectors.slack.connectFooter':
    'Slack opens in your browser. Once you choose a workspace there, you return to Dovik.',
  'mobile.server.connectors.slack.add': 'Connect another workspace',
  'mobile.server.connectors.slack.limit':
    'A server can have up to {count} workspaces. Disconnect one to add another.',
  'mobile.server.connectors.slack.note': 'Each workspace has its own answering agent.',
  'mobile.server.connectors.slack.workspaceTitle': 'Slack workspace',
  'mobile.server.connectors.slack.workspaceDescription':
    'Agents answer messages in this workspace.',
  'mobile.server.connectors.slack.missingScopes':
    'Slack does not allow everything that Dovik needs: {scopes}. Connect this workspace again.',
  'mobile.server.connectors.slack.retryAt': 'Slack asked Dovik to wait until {time}.',
  'mobile.server.connectors.slack.helpInvalidToken':
    'Slack no longer accepts this connection. Reconnect it.',
  'mobile.server.connectors.slack.helpSecretStorage':
    '{host} can’t open the place where it keeps its passwords. Restart Dovik there, then reconnect.',
  'mobile.server.connectors.slack.helpRelay':
    '{host} is not getting messages from Slack at the moment. Reconnect, or try again later.',
  'mobile.server.connectors.slack.orchestratorTitle': 'Answering agents',
  'mobile.server.connectors.slack.orchestratorDescription':
    'These agents read the messages from Slack and answer them.',
  'mobile.server.connectors.slack.orchestratorNone':
    'No one answers messages from Slack until you add an agent.',
  'mobile.server.connectors.slack.addAgent': 'Add an answering agent',
  'mobile.server.connectors.slack.agentPromptTitle': 'Add an answering agent?',
  'mobile.server.connectors.slack.agentPromptBody':
    '{workspace} is connected, but no agent answers there yet.',
  'mobile.server.connectors.slack.disconnectTitle': 'Disconnect {workspace}?',
  'mobile.server.connectors.slack.disconnectBody':
    'Agents on {host} will no longer answer messages in {workspace}.',
  'mobile.server.connectors.slack.disconnectKept': 'Your agents will stay on the server.',
  'mobile.server.connectors.slack.disconnectDeleted':
    'The agent that answered there will be deleted too.',
  'mobile.server.connectors.slack.installFailed': 'Could not connect Slack. Try again.',
});
