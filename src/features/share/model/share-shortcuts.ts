import type { RecentAgent } from '#/features/quick-actions/model/quick-action-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { ShareShortcut } from '#/native/dovik-share';
import * as accountStorage from '#/platform/account-storage';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { savePictureInTurn } from '#/shared/pictures/save-picture';
import { avatarSource } from './agent-pictures';
import { dovikShare } from './dovik-share';
import { logFailure, shortcutList, shortcutPictures, tryOrLog } from './share-target-bridges';

/** An agent that Android offers when the user shares something. */
type AgentShortcut = { id: string; name: string; hue: number | null; serverId: string };

export const SHARE_SHORTCUT_LIMIT = 8;

type Source = {
  activeServerId: string | null;
  agents: readonly WorkspaceAgent[];
  /** By server, the agents that the user doesn't see there. */
  hiddenIds: ReadonlyMap<string, readonly string[]>;
  recents: readonly RecentAgent[];
  limit?: number;
};

/** Agents of the active server, those that the user opened lately first. */
export function buildAgentShortcutList({
  activeServerId,
  agents,
  hiddenIds,
  recents,
  limit = SHARE_SHORTCUT_LIMIT,
}: Source): AgentShortcut[] {
  if (activeServerId === null) return [];
  const hidden = hiddenIds.get(activeServerId) ?? [];
  const shown = agents.filter(
    ({ id, serverId, name }) =>
      serverId === activeServerId && name.trim() !== '' && !hidden.includes(id),
  );
  const recent = recents
    .filter(({ serverId }) => serverId === activeServerId)
    .flatMap(({ agentId }) => shown.find(({ id }) => id === agentId) ?? []);
  return [...new Set([...recent, ...shown])]
    .slice(0, limit)
    .map(({ id, name, avatarHue: hue, serverId }) => ({ id, name: name.trim(), hue, serverId }));
}

/** Without the pictures: a new photo alone is not worth a new list. */
export const shortcutListKey = (shortcuts: readonly AgentShortcut[]): string =>
  JSON.stringify(shortcuts.map(({ serverId, id, name, hue }) => [serverId, id, name, hue]));

async function pictureOf(agent: WorkspaceAgent, isWanted: () => boolean): Promise<string | null> {
  try {
    return await savePictureInTurn(shortcutPictures(), avatarSource(agent), isWanted);
  } catch (error) {
    logFailure('Share shortcut picture not saved', error);
    return null;
  }
}

/**
 * Android names the agent that was picked by its id alone. Another server may have one of the same id, and the same
 * name, which must not get what was meant for this one.
 */
export function shortcutServer(): string | null {
  try {
    return accountStorage.getItem(STORAGE_KEYS.shareShortcutServer);
  } catch {
    return null;
  }
}

function noteShortcutServer(serverId: string): void {
  if (serverId === shortcutServer()) return;
  tryOrLog('Server of the share shortcuts not saved', () =>
    accountStorage.setItem(STORAGE_KEYS.shareShortcutServer, serverId),
  );
}

export async function publishShareShortcuts(
  shortcuts: readonly AgentShortcut[],
  agents: readonly WorkspaceAgent[],
): Promise<void> {
  if (!dovikShare.available) return;
  await shortcutList.update(shortcutListKey(shortcuts), async (isCurrent) => {
    const records: ShareShortcut[] = [];
    for (const { id, name, hue, serverId } of shortcuts) {
      const agent = agents.find((each) => each.id === id && each.serverId === serverId);
      const iconPath = agent && (await pictureOf(agent, isCurrent));
      if (!isCurrent()) return false;
      records.push({ id, name, ...(iconPath && { iconPath }), ...(hue !== null && { hue }) });
    }
    const [first] = shortcuts;
    if (first) noteShortcutServer(first.serverId);
    return dovikShare.publishAgentShortcuts(records);
  });
}
