/*
 * Wires a workspace to a connection manager and a team directory made of plain functions, so that
 * a test decides what servers say. A request is noted in `sent`, handed to the test's `answer`,
 * and its result passes through the caller's decoder. The workspace is connected first, then the
 * account's store is filled with the servers and their agents, and both are returned as one
 * object. Team events go in through `tell`.
 */
import * as Effect from 'effect/Effect';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { ConnectionManager, LinkStatus } from '#/team-client/links/link-types';
import type { AccountConnection } from '../api/account-connection';
import type { WorkspaceServer } from '../model/workspace-types';
import { exampleHost, exampleServer } from './sample-hosts';
import { connectBareWorkspace } from './sample-workspace';

/**
 * `more` comes last, so it can replace each default, the id included.
 */
export const message = (id: string, more: Partial<ConversationMessage> = {}) => ({
  id,
  text: `Text of ${id}`,
  createdAt: '2026-03-01T08:00:00.000Z',
  author: 'assistant',
  status: 'completed',
  ...more,
});

/** A server's answer to a read of an agent's conversation. */
export const conversationPage = (
  agentId: string,
  revision: number,
  messages: ReturnType<typeof message>[],
  activeTurnId: string | null = null,
) => ({
  agentId,
  threadId: 'main',
  activeTurnId,
  revision,
  messages,
  references: {},
  pageInfo: { hasOlder: false, olderCursor: null },
});

/**
 * For tests: the workspace with its real parts, and servers that answer as the test says. All servers have
 * an agent "mira".
 */
export function scriptedWorkspace(
  servers: readonly WorkspaceServer[],
  answer: (route: string, serverId: string, body: unknown) => unknown,
) {
  const apiUrl = 'https://account.example';
  const sent: string[] = [];
  const manager: Partial<ConnectionManager> = {
    // The line is noted before the answer is awaited, so a request that fails or never settles is
    // in `sent` too. A read of `/agents` from server `a` is noted as `a GET /agents`.
    async request(serverId, method, route, decode, { body } = {}) {
      sent.push(`${serverId} ${method} ${route}`);
      return decode(await answer(route, serverId, body));
    },
    // Each host counts as online from the start, and since the subscription below never calls
    // back, that does not change during a test.
    status: (hostId) => ({ hostId, phase: 'online' }) as LinkStatus,
    subscribeStatus: () => () => {},
    // The test tells what waits.
    requestRuntimeSnapshot: () => {},
    disconnect: () => {},
    setSelected: () => {},
  };
  // The casts hide that only these members exist: a code path that calls another one ends in a
  // TypeError, and needs it added here.
  const teamDirectory = {
    listHosts: () => Effect.succeed([]),
    leaveHost: () => Effect.void,
    acceptInvite: (inviteUrl: string) => Effect.succeed(exampleHost(inviteUrl)),
  } as Partial<AccountConnection['teamDirectory']>;
  // `account` is taken out so that its members can be spread beside those of the workspace at the
  // end. Where both have a member of the same name, the account's wins.
  const { account, ...workspace } = connectBareWorkspace(apiUrl, {
    manager: manager as ConnectionManager,
    teamDirectory: teamDirectory as AccountConnection['teamDirectory'],
  });
  // With no servers the active id is null. All agents share the id `mira`, so only the server id
  // together with the agent id tells them apart.
  account.held.setState({
    servers,
    activeServerId: servers[0]?.id ?? null,
    agents: servers.map(({ id: serverId }) => ({
      serverId,
      id: 'mira',
      name: 'Mira',
      title: '',
      description: '',
      preview: '',
      updatedAt: null,
      avatarUrl: null,
      avatarSeed: 'mira',
      avatarHue: null,
    })),
  });
  return { ...workspace, ...account, tell: workspace.links.onTeamEvent, sent };
}

/**
 * `change` is spread after the state, so it can still override `online`.
 */
export const online = (id: string, change: Partial<WorkspaceServer> = {}) =>
  exampleServer(id, { state: 'online', ...change });
