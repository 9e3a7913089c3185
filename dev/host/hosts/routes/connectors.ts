/*
 * Maps the connector routes to the GitHub and messaging state of the host. The handlers only
 * unpack the body and pass on the answer, so the rules live in those two state classes. A
 * messaging install takes two requests: one to connect, which hands out a nonce, and one to
 * complete, which brings the nonce back with a grant.
 */
import type { MessagingPlatform } from '#/contracts/hosts/messaging-connectors';
import {
  CONNECTORS_CAPABILITY,
  CONNECTORS_ROUTES,
} from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { type Call, feature } from '../../feature';
import { GitHubConnector } from '../state/github-connector';
import { Messaging, type OfWorkspace } from '../state/messaging';

type OfPlatform<Body = unknown> = Call<{ platform: MessagingPlatform } & Body>;
/**
 * These bodies name a workspace and are handed on whole as the reference to it.
 */
type InWorkspace<Body = unknown> = Call<OfWorkspace & Body>;

export const connectors = feature({
  capabilities: [CONNECTORS_CAPABILITY],
  posts: {
    [CONNECTORS_ROUTES.githubStatus]: ({ state }) => state.of(GitHubConnector).status,
    [CONNECTORS_ROUTES.githubConnect]: ({ state }) => state.of(GitHubConnector).connect(),
    // Calling off an unfinished connection and ending a finished one take the same path, so
    // `disconnect` has to cope with both.
    [CONNECTORS_ROUTES.githubCancel]: ({ state }) => state.of(GitHubConnector).disconnect(),
    [CONNECTORS_ROUTES.githubDisconnect]: ({ state }) => state.of(GitHubConnector).disconnect(),
    [CONNECTORS_ROUTES.githubRepositories]: ({ state }) => state.of(GitHubConnector).repositories,

    [CONNECTORS_ROUTES.messagingOverview]: ({ state, body }: OfPlatform) =>
      state.of(Messaging).overview(body.platform),
    [CONNECTORS_ROUTES.messagingConnect]: ({
      state,
      body,
    }: OfPlatform<{ place: 'group' | 'direct' | null }>) =>
      state.of(Messaging).connect(body.platform, body.place),
    [CONNECTORS_ROUTES.messagingReconnect]: ({ state, body }: InWorkspace) =>
      state.of(Messaging).reconnect(body),
    [CONNECTORS_ROUTES.messagingComplete]: ({
      state,
      body: { platform, nonce, grant },
    }: OfPlatform<{ nonce: string; grant: string }>) =>
      state.of(Messaging).complete(platform, nonce, grant),
    [CONNECTORS_ROUTES.messagingDisconnect]: ({ state, body }: InWorkspace) =>
      state.of(Messaging).disconnect(body),
    // The body serves twice, as the reference to the workspace and as the carrier of the new
    // value.
    [CONNECTORS_ROUTES.messagingEnabled]: ({ state, body }: InWorkspace<{ enabled: boolean }>) =>
      state.of(Messaging).enable(body, body.enabled),
    // `workspaceId` may be `null` here, so the body is typed by platform and not as a workspace
    // reference.
    [CONNECTORS_ROUTES.messagingOrchestrator]: ({
      state,
      body,
    }: OfPlatform<{ workspaceId: string | null }>) =>
      state.of(Messaging).addOrchestrator(body.platform, body.workspaceId),
  },
});
