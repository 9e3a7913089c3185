/*
 * Carries out what users do with agents: create, change and delete them, answer their questions
 * and send them messages and files. An action first settles which server and agent are meant from
 * the held state, then sends the request, and where the answer is an agent record it is put back
 * into that state. Events can change the state while a request is under way, so what was read
 * before an await may be outdated after it. `showAnswer` and the checks after the requests deal
 * with that.
 */
import type { QueryClient } from '@tanstack/react-query';
import { avatarFileExtension } from '#/contracts/agents/avatar-images';
import { isQueuedMessageReceipt } from '#/contracts/conversation/queue-deliveries';
import { TEAM_AGENT_CREATE_MODEL_CAPABILITY } from '#/contracts/team-protocol/features/capabilities';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { textError } from '#/i18n/text-error';
import { phoneLocale } from '#/platform/phone-locale';
import { readAgentAnalytics } from '#/team-client/requests/agent-analytics';
import { conversationMessageId } from '#/team-client/requests/conversation-pages';
import {
  deleteAgent,
  discardAttachmentDraft,
  interruptAgentTurn,
  uploadAttachmentDraft,
} from '#/team-client/requests/team-api-requests';
import { saveAgentAvatar } from '../model/agent-avatar-cache';
import { decodeAgent, projectAgent, updateAgentPayload } from '../model/agent-records';
import { sameRequestId } from '../model/live/open-requests';
import { queryKeys } from '../model/query-keys';
import { agentOf, type HeldWorkspaceStore, serverOf } from '../model/servers/held-workspace';
import { showsOnline } from '../model/servers/server-records';
import { runTeamRequest } from '../model/team-request';
import type {
  ConversationStore,
  HostRequestContext,
  ListedAgent,
  WorkspaceAgent,
} from '../model/workspace-types';
import type {
  AgentActions,
  AnswerActions,
  ConversationActions,
} from '../model/workspace-value-types';
import { advertisedCapabilities, serverHas } from './capability-gates';

type Needs = {
  context: HostRequestContext & { queryClient: QueryClient };
  held: HeldWorkspaceStore;
  conversationStore(serverId: string): ConversationStore;
  loadConversation: ConversationActions['loadConversation'];
  respondToQuestions: AnswerActions['respondToQuestions'];
};

type Sending = Pick<ConversationActions, 'sendMessage' | 'uploadAttachment' | 'discardAttachment'>;

/** What users do with agents. Each action looks at the workspace as it is when the action runs. */
export function createWorkspaceActions(needs: Needs): AgentActions & Sending {
  const { context, held, conversationStore } = needs;
  const { request, teamApi, queryClient, queryScope, capabilities } = context;

  // Null, undefined and an id the server does not have all end in the same error, before any
  // request is made.
  function requireAgent(agentId: string, serverId: string | null | undefined): WorkspaceAgent {
    const agent = serverId && agentOf(held, agentId, serverId);
    if (agent) return agent;
    throw textError('mobile.workspace.error.agentUnavailableOnHost');
  }

  /** Another server may have an agent with the same id: who knows the server names it. */
  function hostOfAgent(agentId: string, serverId: string | undefined): string {
    // A named server is taken as it is, without a look at the list. Otherwise the server in view
    // wins if it has such an agent, and failing that the first one in the list: with 'mira' on
    // 'own' and 'other' and 'other' in view, it is 'other'.
    const { agents, activeServerId } = held.getState();
    const hosts = agents.filter(({ id }) => id === agentId).map((agent) => agent.serverId);
    const host = serverId ?? hosts.find((id) => id === activeServerId) ?? hosts[0];
    if (!host) throw textError('mobile.workspace.error.agentUnavailable');
    return host;
  }

  /**
   * Nothing changes where the server has told of the agent since it was `before`: that may be newer than this answer,
   * and the server tells of each change.
   */
  function showAnswer(before: WorkspaceAgent, answer: ListedAgent): void {
    // The comparison below is by identity and not by id. Any update that puts a new object in the
    // list makes the match fail, which is how newer news is noticed. So `before` has to be the
    // very object from the state, read ahead of the request.
    const shown = projectAgent(before.serverId, answer);
    held.setState(({ agents }) => ({
      agents: agents.map((agent) => (agent === before ? shown : agent)),
    }));
  }

  return {
    sendRequest: (serverId, method, route, decode, body, options) =>
      request(method, route, decode, body, serverId, undefined, undefined, options),

    async createAgent({ provider, model, reasoningEffort, ...input }) {
      // Read once, ahead of the await. Switching to another server meanwhile does not move the new
      // agent.
      const serverId = held.getState().activeServerId;
      if (!serverId) throw textError('mobile.workspace.error.transportNotReady');
      // Provider and model go together or not at all. If one is missing, or the server does not
      // advertise the capability, `reasoningEffort` is left out as well and the agent is created
      // without a choice.
      const choosesModel =
        provider && model && serverHas(context, serverId, TEAM_AGENT_CREATE_MODEL_CAPABILITY);
      const { name, description, avatarSeed, avatarHue, initialMessage } = input;
      const body = {
        name,
        description,
        avatarSeed,
        avatarHue,
        initialMessage,
        ...(choosesModel && { provider, model, ...(reasoningEffort && { reasoningEffort }) }),
      };
      const agent = await request('POST', TEAM_API_ROUTES.agents.all, decodeAgent, body, serverId);
      // Who has left the server meanwhile sees nothing more of it.
      if (!serverOf(held, serverId)) return agent.id;
      // The same id on the same server is replaced, so an agent that an event has listed already
      // does not appear twice. An equal id on another server is left alone.
      held.setState(({ agents }) => ({
        agents: [
          ...agents.filter((other) => other.id !== agent.id || other.serverId !== serverId),
          projectAgent(serverId, agent),
        ],
      }));
      return agent.id;
    },

    async updateAgent(update, serverId) {
      // The record is kept for two uses: it names the server, and `showAnswer` compares against
      // it.
      const agent = requireAgent(update.agentId, serverId ?? held.getState().activeServerId);
      const route = TEAM_API_ROUTES.agent.one(agent.id);
      const body = updateAgentPayload(update);
      showAnswer(agent, await request('PATCH', route, decodeAgent, body, agent.serverId));
    },

    async setAgentAvatar(agentId, image, serverId) {
      // Null removes the picture. Otherwise the image goes as an upload, with no JSON body, under
      // a name whose extension follows from its type.
      const before = requireAgent(agentId, serverId);
      const route = TEAM_API_ROUTES.agent.avatar(agentId);
      if (image === null) {
        showAnswer(before, await request('DELETE', route, decodeAgent, undefined, serverId));
        return;
      }
      const { mimeType, base64 } = image;
      const upload = { name: `avatar.${avatarFileExtension(mimeType)}`, mimeType, base64 };
      const agent = await request('PUT', route, decodeAgent, undefined, serverId, upload);
      const { avatarUrl } = agent;
      // The server may have been left during the upload, and then nothing of it should be stored
      // on the phone.
      if (avatarUrl && agentOf(held, agentId, serverId)) {
        // It is on the phone already, and need not come back from the server.
        const photo = `data:${mimeType};base64,${base64}`;
        // The key holds the address the server has just given. It is filled before `showAnswer`
        // puts that address in the list, so whoever looks it up from there finds the picture.
        queryClient.setQueryData(
          queryKeys.agentAvatar(queryScope, serverId, agentId, avatarUrl),
          saveAgentAvatar(serverId, agentId, avatarUrl, photo),
        );
      }
      showAnswer(before, agent);
    },

    // Neither of these two touches the held state; the agent stays listed until the server tells
    // of the change.
    deleteAgent: (agentId, serverId) => runTeamRequest(deleteAgent(teamApi(serverId), agentId)),
    interruptTurn: (agentId, turnId, serverId) =>
      runTeamRequest(interruptAgentTurn(teamApi(serverId), agentId, turnId)),

    async loadAgentAnalytics(query, serverId, signal) {
      if (!agentOf(held, query.agentId, serverId)) {
        throw textError('mobile.workspace.error.agentNotOnHost');
      }
      const advertised = advertisedCapabilities(capabilities, serverId);
      return runTeamRequest(
        readAgentAnalytics(teamApi(serverId, undefined, signal), advertised, query),
      );
    },

    // A chat that isn't loaded gives no turn and no messages, and the answer is refused like one
    // to a closed question.
    async respondToPrompt(agentId, { requestId, answers }, serverId) {
      const { activeTurnId: turnId, messages = [] } =
        conversationStore(serverId).get(agentId) ?? {};
      // The question must belong to the active turn and have a `resolution` of null. A message
      // without a question gives undefined here, which is not null, so it does not match.
      const isOpen = messages.some(
        (message) =>
          message.turnId === turnId &&
          message.questionPrompt?.resolution === null &&
          sameRequestId(message.questionPrompt.requestId, requestId),
      );
      const isThere = agentOf(held, agentId, serverId) && showsOnline(serverOf(held, serverId));
      // `turnId` is tested on its own because with no active turn, a message without a turn would
      // compare as equal above.
      if (!turnId || !isOpen || !isThere) {
        throw textError('mobile.workspace.error.formUnavailable');
      }
      // The chat is read again after success and failure alike. That read is not awaited and its
      // errors are dropped, so the caller gets the outcome of the answer itself.
      try {
        await needs.respondToQuestions(serverId, { agentId, turnId, requestId }, answers);
      } finally {
        // Somebody else may have answered. The server also tells of it in an event, which may take a while.
        needs.loadConversation(agentId, serverId).catch(() => {});
      }
    },

    async sendMessage(
      agentId,
      text,
      attachmentDraftIds = [],
      replyToMessageId = null,
      serverId,
      clientMessageId,
    ) {
      const host = hostOfAgent(agentId, serverId);
      // A receipt of the wrong shape is thrown out by the decoder, since the id returned below is
      // taken from it. `clientMessageId` is sent only when the caller gives one.
      const receipt = await request(
        'POST',
        TEAM_API_ROUTES.agent.messages(agentId),
        (value) => {
          if (isQueuedMessageReceipt(value)) return value;
          throw new Error('The host returned an invalid message receipt.');
        },
        {
          text,
          attachmentDraftIds,
          replyToMessageId,
          timezone: phoneLocale.timeZone(),
          ...(clientMessageId !== undefined && { clientMessageId }),
        },
        host,
      );
      return conversationMessageId(receipt, agentId);
    },

    // The draft is stored on the server chosen here. A message that names it has to go to the same
    // one, so callers who know the server should pass it to both.
    async uploadAttachment(agentId, file, serverId, onProgress, signal) {
      const host = hostOfAgent(agentId, serverId);
      return runTeamRequest(uploadAttachmentDraft(teamApi(host, onProgress, signal), file));
    },

    // Without a server id the choice follows the view, which may have changed since the upload.
    async discardAttachment(agentId, draftId, serverId) {
      const host = hostOfAgent(agentId, serverId);
      await runTeamRequest(discardAttachmentDraft(teamApi(host), draftId));
    },
  };
}
