/*
 * Builds the switches that play the other side of a host's connections: messaging services through
 * the Messaging state, GitHub through GitHubConnector. Each call finds the host by its id and
 * passes the event on to one of the two, which holds the logic.
 */
import type { MessagingConnection } from '#/contracts/hosts/messaging-connectors';
import type { DevelopmentHost } from '../host/host';
import { GitHubConnector } from '../host/hosts/state/github-connector';
import { Messaging, type OfWorkspace } from '../host/hosts/state/messaging';

type OneHost = { hostId: string };

/** What people do at the services that a host is connected to, and what goes wrong there. */
export function connectorSwitches(running: (hostId: string) => DevelopmentHost) {
  const messaging = ({ hostId }: OneHost) => running(hostId).state.of(Messaging);
  const github = ({ hostId }: OneHost) => running(hostId).state.of(GitHubConnector);
  return {
    // What remains without hostId both tells which workspace is meant and carries the fields to
    // change, so the two travel in one object.
    changeConnection({ hostId, ...change }: OneHost & OfWorkspace & Partial<MessagingConnection>) {
      messaging({ hostId }).change(change);
    },
    followTelegramLinks: (where: OneHost) => messaging(where).followTelegramLinks(),
    enterGitHubCode: (where: OneHost) => github(where).enterCode(),
    expireGitHub: (where: OneHost) => github(where).expire(),
    chooseRepositories: ({ count, ...where }: OneHost & { count: number }) =>
      github(where).choose(count),
  };
}
