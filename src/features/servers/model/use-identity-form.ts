/*
 * Feeds an editor with a server's name and logo and saves what differs from them. `identityChange`
 * turns draft and record into the change, `save` sends it and returns the new record, and `find`
 * works out from the host list what the server now has. The logo picker runs beside the editor, so
 * its busy state and its errors are merged into the form's.
 */
import { base64ToBytes } from '#/contracts/values/base64';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceReader,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { lastError } from '#/shared/lib/last-error';
import { useEditor } from '#/shared/lib/use-editor';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { type IdentityChange, identityChange, type ServerIdentity } from './server-identity';
import { useLogoPicker } from './use-logo-picker';

const UNKNOWN: ServerIdentity = { name: '', logo: null };

export type IdentityForm = ReturnType<typeof useIdentityForm>;

/** The name and the logo of a server, and their change. */
export function useIdentityForm(serverId: string, server: WorkspaceServer | undefined) {
  const { updateServerIdentity, teamDirectory } = useMobileWorkspaceActions();
  const { canEditServerIdentity: canEdit } = useServerChecks(serverId, 'canEditServerIdentity');
  const readWorkspace = useMobileWorkspaceReader();
  const picker = useLogoPicker();
  const form = useEditor<ServerIdentity, ServerIdentity, IdentityChange>({
    record: server && { name: server.name, logo: server.logoKey },
    draftOf: (record) => record ?? UNKNOWN,
    // Without a record there is nothing to compare with, and so nothing to save.
    inputOf: (draft, record) => record && identityChange(draft, record),
    available: canEdit && showsOnline(server),
    isPending: picker.isBusy,
    // An undefined logo stays as it is and null takes it away; `logo &&` passes both on.
    async save({ name, logo }) {
      await updateServerIdentity(serverId, {
        serverName: name,
        logo: logo && { mimeType: logo.mimeType, bytes: base64ToBytes(logo.base64) },
      });
      // Others may have changed the rest meanwhile.
      const now = readWorkspace().servers.find(({ id }) => id === serverId);
      // With just the logo changed, a name that someone else gave meanwhile is kept.
      return now ? { name: name ?? now.name, logo: logo === undefined ? now.logoKey : logo } : null;
    },
    async find({ logo }) {
      const hosts = await runTeamEffect(teamDirectory.listHosts());
      const host = hosts.find(({ hostId }) => hostId === serverId);
      // Had it been `k1` before, `k2` means the new logo is there, while `k1` gives back the old
      // one.
      if (!host) return null;
      // Each logo has a key of its own: another one than before means that this one has arrived.
      const hasArrived = logo && host.logoKey && host.logoKey !== server?.logoKey;
      return { name: host.name, logo: hasArrived ? logo : host.logoKey };
    },
    failed: 'mobile.server.settings.identitySaveFailed',
  });
  return {
    ...form,
    // Goes into the draft; nothing is sent before the form is saved.
    pickLogo: () => picker.pick((logo) => form.edit({ logo })),
    isBusy: form.isBusy || picker.isBusy,
    error: lastError(form, picker),
    /** The user's role and the server's age permit it. */
    canEdit,
  };
}
