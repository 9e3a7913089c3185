/*
 * Carries out what users do with their place on servers: joining, leaving, removing, renaming,
 * changing keys and arranging. Changes to a membership go to the account's directory, settings go
 * to the server itself, and local records follow once the remote side has agreed. Rights are
 * checked before capabilities, and both before a request is sent. Two timers outlive the call that
 * starts them, so the owner has to call dispose.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { HOST_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-admin-v1';
import { HOST_KEY_ROTATION_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-key-rotation-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { textError } from '#/i18n/text-error';
import { ClockTimer } from '#/team-client/clock';
import type { RemoteTeamDirectoryClient } from '#/team-client/directory/remote-team-directory';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { WAKE_RECONNECT_DELAY_MS } from '#/team-client/hosted-server-wake';
import type { RemoteReadRefresh } from '#/team-client/links/remote-reads';
import { rotateHostKey, updateHostIdentity } from '#/team-client/team-admin/host-requests';
import { decodeSidebarLayout } from '../model/agent-records';
import { type HeldWorkspaceStore, serverOf } from '../model/servers/held-workspace';
import type { HostDirectory } from '../model/servers/host-directory';
import { type HostUpdates, sidebarKey } from '../model/servers/host-updates';
import { showsOnline } from '../model/servers/server-records';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import type { MembershipActions } from '../model/workspace-value-types';
import { requireServerCapability, SIDEBAR_LAYOUT_CAPABILITY } from './capability-gates';

/** A restart takes about a minute. Whoever waits for the server longer asks for it again before that. */
const START_SHOWN_MS = 90_000;

/**
 * Handed in from outside: these actions hold no server records of their own, only the two timers.
 */
type Needs = {
  context: HostRequestContext;
  held: HeldWorkspaceStore;
  accountDirectory: Pick<
    RemoteTeamDirectoryClient,
    'acceptInvite' | 'leaveHost' | 'removeOwnedHost'
  >;
  hosts: HostDirectory;
  /**
   * Writes into the held records; these are used to show a result without waiting for the next
   * directory read.
   */
  updates: Pick<HostUpdates, 'applyIdentity' | 'applySidebarLayout' | 'applyStart'>;
  readRefresh: RemoteReadRefresh;
  selectServer(serverId: string): void;
  reorderServers(serverIds: readonly string[]): boolean;
  /** By server, what connects it anew. */
  serverReloads: ReadonlyMap<string, () => void>;
};

/** How users join, leave, choose and arrange their servers. */
export function createMembershipActions(needs: Needs): MembershipActions & { dispose(): void } {
  const { context, held, accountDirectory, hosts, updates, readRefresh } = needs;
  const { selectServer, serverReloads } = needs;
  const { request, teamApi } = context;
  // One timer per purpose and not per server. This one renews the connection after a start, the
  // other ends the display of starting.
  const hostedStart = new ClockTimer();
  const startShown = new ClockTimer();

  /** The directory follows by itself if it can't be read now. */
  const readDirectory = () => hosts.membershipChanged().catch(() => {});

  // The methods close over the values above and don't use this, so they can be passed around
  // singly.
  return {
    selectServer,
    reorderServers: needs.reorderServers,
    reloadServerList: hosts.refresh,

    async refreshServer(serverId) {
      // A server without an entry is skipped, and the list is read again all the same.
      serverReloads.get(serverId)?.();
      await hosts.refresh();
    },

    async refreshServers() {
      // All links are told to connect anew before the list is awaited, so a slow directory doesn't
      // hold them up.
      for (const reload of serverReloads.values()) reload();
      await hosts.refresh();
    },

    hostedServerStarting(serverId) {
      // A function, because the answer is needed twice: now and again when the timer fires.
      const isOnline = () => showsOnline(serverOf(held, serverId));
      // Taken before the start is applied to the records, so it tells how the server stood until
      // then.
      const wasAway = !isOnline();
      updates.applyStart(serverId);
      // Null ends the display after 90 seconds, whether or not the server came back.
      startShown.start(START_SHOWN_MS, () => updates.applyStart(null));
      // A server that was away and is online by now is left alone. In the other cases it is
      // connected anew, also when it was online both times, since that link may date from before
      // the start.
      hostedStart.start(WAKE_RECONNECT_DELAY_MS, () => {
        // Its connection may have come back by itself: another one would cut off what runs on it.
        if (!(wasAway && isOnline())) serverReloads.get(serverId)?.();
      });
    },

    async addRemoteServer({ inviteUrl }) {
      // The invite is accepted before anything local changes, so a failed one leaves list and
      // selection as they were.
      const host = await runTeamEffect(accountDirectory.acceptInvite(inviteUrl));
      hosts.join(host);
      // The link to a server that had turned the user away does not try again by itself.
      if (serverOf(held, host.hostId)?.state === 'error') serverReloads.get(host.hostId)?.();
      // Last, when the server has been joined and a failed link has been told to try again.
      selectServer(host.hostId);
      return host.hostId;
    },

    async leaveServer(serverId) {
      const server = serverOf(held, serverId);
      // An owner can't leave, only remove. A server that isn't held gets the same refusal, as
      // there is no membership id to give up.
      if (!server || server.role === 'owner') {
        throw textError('mobile.workspace.error.leaveOwnServer');
      }
      // The directory goes first: if it fails, the error reaches the caller and the server stays
      // in the list.
      await runTeamEffect(accountDirectory.leaveHost(serverId, server.membershipId));
      hosts.forget(serverId);
    },

    async removeServer(serverId) {
      // The counterpart of leaving. An unknown server has no role and is refused here too.
      if (serverOf(held, serverId)?.role !== 'owner') {
        throw textError('mobile.workspace.error.removeOwnedServerOnly');
      }
      await runTeamEffect(accountDirectory.removeOwnedHost(serverId));
      // Reached only after the directory has removed the server.
      hosts.forget(serverId);
    },

    async updateServerIdentity(serverId, identity) {
      const server = serverOf(held, serverId);
      // The role comes before the capability, so a user without the right hears that, even on a
      // server that lacks the feature.
      if (!canAdministerServer(server?.role)) {
        throw textError('mobile.server.settings.identityNotAllowed');
      }
      requireServerCapability(
        context,
        serverId,
        HOST_ADMIN_CAPABILITY,
        'mobile.server.settings.identityUnsupported',
      );
      await runTeamRequest(updateHostIdentity(teamApi(serverId), identity));
      const { serverName: name } = identity;
      // An undefined name means that the change was about something else. A new name shows at
      // once, even if the directory read that follows fails.
      if (name !== undefined) updates.applyIdentity(serverId, { name });
      await readDirectory();
    },

    async rotateServerKey(serverId) {
      // Stricter than the identity above: an administrator who isn't the owner is refused.
      if (serverOf(held, serverId)?.role !== 'owner') {
        throw textError('mobile.server.settings.keyOwnerOnly');
      }
      requireServerCapability(
        context,
        serverId,
        HOST_KEY_ROTATION_CAPABILITY,
        'mobile.server.settings.keyUnsupported',
      );
      // From here on the key has changed, so a failed directory read is swallowed and the result
      // is still returned.
      const rotated = await runTeamRequest(rotateHostKey(teamApi(serverId)));
      // The new key comes with the directory, and the link begins anew with it.
      await readDirectory();
      return rotated;
    },

    async mutateSidebarLayout(serverId, mutation) {
      requireServerCapability(
        context,
        serverId,
        SIDEBAR_LAYOUT_CAPABILITY,
        'mobile.workspace.error.sectionsUnsupported',
      );
      // Begun before the request goes out and consulted once the answer is in, so the time in
      // between is covered.
      const isNews = readRefresh.begin();
      const route = TEAM_API_ROUTES.sidebarLayout.actions;
      const layout = await request('POST', route, decodeSidebarLayout, mutation, serverId);
      // The server's answer is applied, not the mutation that was sent, together with whether it
      // still counts as news for this server's sidebar.
      updates.applySidebarLayout(serverId, layout, isNews(sidebarKey(serverId)));
    },

    // Without this, a pending timer could still reload a connection or write to the records after
    // their owner is gone.
    dispose() {
      hostedStart.stop();
      startShown.stop();
    },
  };
}
