/*
 * Shows when a server's key was last changed and lets those with the right replace it. A change
 * passes two confirmations, then asks for the new key and keeps it in `newKey`. The server list
 * brings the key separately as `publicKey`, and the footer compares the two to tell whether the
 * list has caught up. The list is also read again when the section appears.
 */
import { useEffect, useState } from 'react';
import { confirmOwner } from '#/features/app-lock/model/app-lock';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useLargeText } from '#/ui/primitives/large-text';

/** By its key, phones know a server. Its owner can replace the key, and the phones stay paired. */
export function ServerKeySettings({ server }: { server: WorkspaceServer }) {
  const { t, format } = useText();
  const { id, name, keyChangedAt, publicKey } = server;
  const { rotateServerKey, reloadServerList, teamDirectory } = useMobileWorkspaceActions();
  const { canRotateServerKey } = useServerChecksNow(id, 'canRotateServerKey');
  // The key that a change made from here has yielded; null before that, and again while another
  // change is under way.
  const [newKey, setNewKey] = useState<string | null>(null);
  const { run, isBusy, error } = useChange();
  // Wraps the whole of `change`, both confirmations included. `isBusy` alone would not cover
  // those, as `run` starts only after them.
  const { run: runOnce } = useOneAtATime();
  const isBelow = useLargeText();

  // Another device may have changed the key since the list was read.
  const reload = useLatestCallback(() => reloadServerList().catch(() => {}));
  // `void` keeps the promise from being returned to React, which expects a cleanup function or
  // nothing.
  useEffect(() => void reload(), []);

  const change = async () => {
    const question = {
      title: t('mobile.server.settings.keyConfirmTitle', { name }),
      body: t('mobile.server.settings.keyConfirmBody'),
      yes: t('mobile.server.settings.keyConfirm'),
    };
    // The second confirmation is asked for only after a yes to the first, and refusing either ends
    // the call with nothing changed.
    if (!(await askFirst(question)) || !(await confirmOwner())) return;
    setNewKey(null);
    await run(async () => setNewKey((await rotateServerKey(id)).publicKey), {
      failed: 'mobile.server.settings.keyChangeFailed',
      // Finds out from the host list whether the key was replaced after all. `publicKey` is the
      // key from before the change, so a different one counts as success; a missing host, a
      // missing key or the same key does not. On success it does what the lost answer would have
      // done, and reloads the list as well.
      async hasHappened() {
        const hosts = await runTeamEffect(teamDirectory.listHosts());
        const key = hosts.find(({ hostId }) => hostId === id)?.devicePublicKey;
        if (!key || key === publicKey) return false;
        setNewKey(key);
        await reloadServerList();
        return true;
      },
    });
  };

  // A `newKey` keeps the section in place even if the right to rotate goes away after the change.
  if (!canRotateServerKey && keyChangedAt === undefined && newKey === null) return null;
  const changedAt =
    keyChangedAt === undefined
      ? undefined
      : format.date(keyChangedAt, { dateStyle: 'medium', timeStyle: 'short' });
  // With `publicKey` at A and `newKey` at B the footer says that the change is still following;
  // once the list brings B, it says that the key has changed.
  const footer = () => {
    if (newKey !== null) {
      return newKey === publicKey
        ? 'mobile.server.settings.keyChangedNow'
        : 'mobile.server.settings.keyFollowing';
    }
    // Those who can't rotate get here only when there is a date of change, since otherwise the
    // section has already been left out.
    return canRotateServerKey
      ? 'mobile.server.settings.keyDescription'
      : 'mobile.server.settings.keySigned';
  };
  return (
    <ToolsSection
      title={t('mobile.server.settings.keySection')}
      error={error ?? undefined}
      footer={isBusy ? undefined : t(footer())}
    >
      {changedAt && (
        <Row
          title={t('mobile.server.settings.keyChanged')}
          wrap
          leading={<IconTile glyph={GLYPHS.key} />}
          subtitle={isBelow ? changedAt : undefined}
          meta={isBelow ? undefined : changedAt}
        />
      )}
      {canRotateServerKey && (
        <Row
          title={t(
            isBusy ? 'mobile.server.settings.keyChanging' : 'mobile.server.settings.keyChange',
          )}
          wrap
          leading={<IconTile glyph={GLYPHS.key} tone={isBusy ? 'run' : 'warn'} />}
          trailing={isBusy && <Spinning />}
          disabled={isBusy}
          onPress={() => runOnce(change)}
        />
      )}
    </ToolsSection>
  );
}
