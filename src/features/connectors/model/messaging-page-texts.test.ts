/*
 * Checks that the subtitle of a Slack connection promises answers only if its state is good and an
 * agent is there.
 */
import { expect, test } from 'vitest';
import type { MessagingConnection } from '#/contracts/hosts/messaging-connectors';
import { currentText } from '#/i18n/text-bundle';
import { connectionSubtitle } from './messaging-page-texts';

// An agent doesn't help a removed workspace, and a state from the future counts as broken. The
// last row has missing scopes as well as an error: the scopes win.
test.each<[Partial<MessagingConnection>, boolean, string]>([
  [{}, true, 'Agents answer messages in this workspace.'],
  [{}, false, 'No agent answers here yet.'],
  [{ state: 'removed' }, true, 'Agents can’t answer here at the moment.'],
  [{ state: 'of_next_year' }, false, 'Agents can’t answer here at the moment.'],
  [
    { state: 'relay_unavailable' },
    true,
    'Studio is not getting messages from Slack at the moment.',
  ],
  [{ state: 'error', missingScopes: ['files:read'] }, true, 'Slack does not allow everything'],
])('%j says truly whether agents answer there', (change, hasAgent, said) => {
  // It names no agent, as connectionSubtitle goes by hasAgent alone.
  const connection: MessagingConnection = {
    workspaceId: 'T1',
    workspaceName: 'Werft',
    state: 'connected',
    enabled: true,
    orchestratorAgentId: null,
    missingScopes: [],
    retryAt: null,
    ...change,
  };
  const where = { host: 'Studio', hasAgent };
  expect(connectionSubtitle(currentText(), 'slack', connection, where)).toContain(said);
});
