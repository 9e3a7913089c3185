/*
 * Carries out what the user decides about a messenger's connections: connect, reconnect, add an
 * agent, disconnect. Connecting and reconnecting share one path: the server hands out a page, the
 * user goes through it on the phone, and for workspace platforms the resulting grant goes back to
 * the server to finish. Requests go through the shared `run`, together with a check that reads the
 * connections afresh, so that a change can be recognised by its effect as well as by its answer.
 * The checks compare that fresh read with the connections as they were drawn when the action
 * began, matched by `workspaceId`.
 */
import { useNavigation } from 'expo-router';
import { useState } from 'react';
import type {
  MessagingConnection,
  MessagingOverview,
  MessagingPage,
} from '#/contracts/hosts/messaging-connectors';
import type {
  ConnectorPlace,
  ConnectorPlatform,
} from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { currentText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { RefusedRequestError } from '#/shared/lib/request-fate';
import type { ChangeOptions } from '#/shared/lib/use-change';
import { isWorkspacePlatform } from '../model/connector-links';
import { connectionKind, orchestrators } from '../model/connector-states';
import { agentGoesToo } from '../model/messaging-page-texts';
import { openHostPage } from './open-connector-page';
import type { ConnectorChange } from './use-connector-change';

type Options = {
  platform: ConnectorPlatform;
  server: WorkspaceServer;
  /**
   * The list as it was last drawn. The actions use it as the "before" picture, while `readNow`
   * gives the "after".
   */
  connections: readonly MessagingConnection[];
  readNow: () => Promise<MessagingOverview>;
  change: ConnectorChange;
};

/** What the user does about the connections of a messenger. */
export function useMessagingChanges({
  platform,
  server,
  connections,
  readNow,
  change: { run, isBusy },
}: Options) {
  const actions = useMobileWorkspaceActions();
  const agents = useServerAgents(server.id);
  // The navigation object is kept because `isFocused()` then answers at the moment of the call. A
  // value from a hook would still be that of the render in which the action started, however long
  // the awaits took.
  const screen = useNavigation();
  const [isConnecting, setConnecting] = useState(false);

  /** Looks at the connection as the server has it now. */
  const now = async ({ workspaceId }: MessagingConnection) =>
    (await readNow()).connections.find((each) => each.workspaceId === workspaceId);

  /** Gives the answer; null when there is none. It is felt when it fails: else there is more to come. */
  async function ask<Answer>(
    send: () => Promise<Answer>,
    rules?: Partial<ChangeOptions>,
  ): Promise<Answer | null> {
    // The answer is kept outside `run`, which only reports whether it worked. If `run` reports
    // success although `send` gave nothing, this stays null, so callers must treat null as
    // "nothing to go on with".
    const got: { answer: Answer | null } = { answer: null };
    const hasWorked = await run(
      async () => {
        got.answer = await send();
      },
      { isFelt: (end) => end === 'error', ...rules },
    );
    return hasWorked ? got.answer : null;
  }

  /** Has the user go through the platform's page. False when they leave it half-way, or it fails. */
  async function install(
    begin: () => Promise<MessagingPage>,
    isInstalled: () => Promise<boolean>,
  ): Promise<boolean> {
    // Nothing has happened before the page is open: one that gets lost is asked for again.
    const page = await ask(begin, { hasHappened: () => false });
    // Whoever has gone on meanwhile would find it above another page.
    if (!page || !screen.isFocused()) return false;
    // A null end means that the step failed, "left" that the user closed the page. Both stop here,
    // before the server is told anything more.
    const end = await ask(() => openHostPage(platform, page));
    if (end === null || end === 'left') return false;
    // With "done" there is no grant to hand in. The platform test also narrows the types, so that
    // below `end` is a grant and `platform` has an `installFailed` text.
    if (end === 'done' || !isWorkspacePlatform(platform)) {
      // `ask` is felt only on an error, so the success of this last step has to be signalled here.
      haptics.notification('success');
      return true;
    }
    // The last step goes through `run` directly, without the error-only rule of `ask`, because
    // nothing follows it. Only here does `isInstalled` count: before the grant is handed in, there
    // is no installation to find.
    return run(
      async () => {
        const isAccepted = await actions.completeMessagingInstall({ platform, ...end }, server.id);
        if (isAccepted) return;
        // A refusal arrives as a plain false answer. Throwing turns it into a failure, without
        // which `run` would take the call as having worked.
        throw new RefusedRequestError(
          currentText().t(`mobile.server.connectors.${platform}.installFailed`),
        );
      },
      { hasHappened: isInstalled },
    );
  }

  const addAgent = (connection: MessagingConnection) =>
    run(
      async () => {
        // Telegram is addressed without a workspace, so null is sent in place of the id.
        await actions.addMessagingOrchestrator(
          { platform, workspaceId: platform === 'telegram' ? null : connection.workspaceId },
          server.id,
        );
        // Until the page knows of the agent, a second tap would add another one.
        await readNow().catch(() => {});
      },
      {
        // The agent must differ from the one known before. From null to "a1" counts as added; "a1"
        // that is still "a1" does not, nor does a connection that is gone or has no agent.
        hasHappened: async () => {
          const agentId = (await now(connection))?.orchestratorAgentId ?? null;
          return agentId !== null && agentId !== connection.orchestratorAgentId;
        },
      },
    );

  async function connect(place: ConnectorPlace | null): Promise<void> {
    haptics.impact('light');
    // The ids from before the installation tell afterwards what has come. With W1 before and W1
    // and W2 after, only W2 is new; going through the page for W1 again finds nothing new, and no
    // agent is offered.
    const before = new Set(connections.map(({ workspaceId }) => workspaceId));
    const isNew = ({ workspaceId }: MessagingConnection) => !before.has(workspaceId);
    // Stays set across the up to three runs within `install`, also while the user is on the
    // platform's page, and is cleared before the question about an agent.
    setConnecting(true);
    const isInstalled = await install(
      () => actions.connectMessaging({ platform, place }, server.id),
      async () => (await readNow()).connections.some(isNew),
    );
    setConnecting(false);
    if (!isInstalled || !isWorkspacePlatform(platform)) return;
    // The page itself tells when this read fails.
    const overview = await readNow().catch(() => null);
    // Takes the first new connection that has no agent. One that came with an agent needs no
    // question.
    const silent = overview?.connections.find(
      (connection) => isNew(connection) && connection.orchestratorAgentId === null,
    );
    // The page itself offers it too.
    if (!silent || !screen.isFocused()) return;
    const { t } = currentText();
    const isWanted = await askFirst({
      title: t(`mobile.server.connectors.${platform}.agentPromptTitle`),
      body: t(`mobile.server.connectors.${platform}.agentPromptBody`, {
        workspace: silent.workspaceName,
      }),
      yes: t('mobile.server.connectors.addAgent'),
      no: t('mobile.server.connectors.later'),
      isHarmless: true,
    });
    if (isWanted) await addAgent(silent);
  }

  // The connection exists already, so a new id can't prove success as it does in `connect`.
  // Instead, it must still be there and no longer be of the kind "attention".
  async function reconnect(connection: MessagingConnection): Promise<void> {
    const { workspaceId } = connection;
    await install(
      () => actions.reconnectMessaging({ platform, workspaceId }, server.id),
      async () => {
        const renewed = await now(connection);
        return renewed !== undefined && connectionKind(renewed) !== 'attention';
      },
    );
  }

  async function disconnect(connection: MessagingConnection): Promise<void> {
    const { workspaceId, workspaceName } = connection;
    const { t } = currentText();
    // The result is read by position, in step with `connections`. `indexOf` compares by identity,
    // so the caller must pass an object from the current list: a copy gives -1, no agent is found,
    // and the question says "Kept".
    const answering = orchestrators(platform, connections, agents)[connections.indexOf(connection)];
    const isAgentLost = Boolean(answering) && agentGoesToo(platform, connection, connections);
    const names = { workspace: workspaceName, chat: workspaceName, host: server.name };
    const question = {
      title: t(`mobile.server.connectors.${platform}.disconnectTitle`, names),
      body: [
        t(`mobile.server.connectors.${platform}.disconnectBody`, names),
        t(`mobile.server.connectors.${platform}.disconnect${isAgentLost ? 'Deleted' : 'Kept'}`),
      ].join('\n\n'),
      yes: t('mobile.server.connectors.disconnect'),
    };
    if (!(await askFirst(question))) return;
    // It counts as gone once a fresh read no longer lists its `workspaceId`.
    await run(() => actions.disconnectMessaging({ platform, workspaceId }, server.id), {
      isGone: async () => (await now(connection)) === undefined,
    });
  }

  return { connect, reconnect, addAgent, disconnect, isBusy, isConnecting };
}

export type MessagingChanges = ReturnType<typeof useMessagingChanges>;
