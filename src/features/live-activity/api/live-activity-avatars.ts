import type { DynamicIslandAgentIdentity } from '#/contracts/desktop/dynamic-island';
import { base64ToBytes } from '#/contracts/values/base64';
import { parseWebAddress } from '#/contracts/values/web-address';
import { savedAgentAvatar } from '#/features/workspace/model/agent-avatar-cache';
import { folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { pause } from '#/shared/lib/pause';
import { type PictureSource, savePicture } from '#/shared/pictures/save-picture';
import { renderQuobaAvatar } from '#/ui/avatars/render-quoba-avatar';
import { liveActivityFileName, liveActivityQuobaFile } from '../model/live-activity-file-names';
import { LIVE_ACTIVITY_MOODS, type LiveActivityMood } from '../model/live-activity-view';

/** In pixels. */
const SIZE = 108;

type Agent = DynamicIslandAgentIdentity;

/** Where the lock screen finds them; null where the phone has no such folder. */
function pictureFolder(): string | null {
  const shared = files.sharedFolder(APP_GROUP_ID);
  return shared && folderAddress(shared, 'live-activity-avatars');
}

/** Gives the name of the file, or null when the phone can't keep it. */
function save(source: PictureSource): string | null {
  try {
    const folder = pictureFolder();
    if (folder === null) return null;
    savePicture(folder, source);
    return source.name;
  } catch {
    return null;
  }
}

const drawing = ({ avatarSeed, avatarHue }: Agent, mood: LiveActivityMood): PictureSource => ({
  name: liveActivityQuobaFile(avatarSeed, avatarHue, mood),
  write(file) {
    const shown = mood === 'failed' ? 'idle' : mood;
    const [, base64 = ''] = renderQuobaAvatar(avatarSeed, avatarHue, shown, SIZE).split(',');
    files.writeBytes(file, base64ToBytes(base64));
  },
});

const photoKey = (serverId: string, { id, avatarUrl }: Agent): string =>
  liveActivityFileName([
    serverId,
    id,
    parseWebAddress(avatarUrl ?? '')?.searchParams.get('v') ?? '',
  ]);

type Needs = {
  /** Has the phone keep the photo of an agent. */
  loadPhoto(agentId: string, avatarUrl: string, serverId: string): Promise<unknown>;
  /** A photo can be shown from now on. */
  onPhoto(): void;
};

export type LiveActivityAvatars = ReturnType<typeof createLiveActivityAvatars>;

/** The pictures of agents, where the lock screen can show them without the app. */
export function createLiveActivityAvatars({ loadPhoto, onPhoto }: Needs) {
  /** File names, by drawing and by photo; null for what is on its way or has failed. */
  const known = new Map<string, string | null>();
  let countAtPruning = 0;
  let hasEnded = false;

  function drawn(agent: Agent, mood: LiveActivityMood): string | null {
    const source = drawing(agent, mood);
    if (!known.has(source.name)) known.set(source.name, save(source));
    return known.get(source.name) ?? null;
  }

  async function fetchPhoto(serverId: string, agent: Agent, avatarUrl: string): Promise<void> {
    const key = photoKey(serverId, agent);
    known.set(key, null);
    await loadPhoto(agent.id, avatarUrl, serverId);
    const photo = savedAgentAvatar(serverId, agent.id, avatarUrl);
    if (hasEnded || !photo) return;
    const [extension = ''] = /\.[^./]+$/.exec(photo) ?? [];
    const name = `avatar-${key}${extension}`;
    known.set(key, save({ name, write: (file) => files.copy(photo, file) }));
    if (known.get(key)) onPhoto();
  }

  /** Null until the photo is there. */
  function photo(serverId: string, agent: Agent): string | null {
    const key = photoKey(serverId, agent);
    if (agent.avatarUrl && !known.has(key)) {
      // An agent without a picture is still told by its name.
      fetchPhoto(serverId, agent, agent.avatarUrl).catch(() => {});
    }
    return known.get(key) ?? null;
  }

  /** Not before all are known: what an earlier run of the app has drawn need not be drawn again. */
  function prune(): void {
    const folder = pictureFolder();
    if (known.size === countAtPruning || folder === null || !files.exists(folder)) return;
    countAtPruning = known.size;
    const kept = new Set(known.values());
    for (const { name, address } of files.list(folder)) {
      if (!kept.has(name)) deleteQuietly(address);
    }
  }

  return {
    fileOf: (serverId: string, agent: Agent, mood: LiveActivityMood): string =>
      (agent.avatarUrl ? photo(serverId, agent) : drawn(agent, mood)) ?? '',

    photo,

    /** Gets all that a server may show while the app does not run. What no agent shows any more goes. */
    async prepare(
      serverId: string,
      agents: readonly Agent[],
      isCurrent: () => boolean,
    ): Promise<void> {
      for (const agent of agents) {
        if (agent.avatarUrl) photo(serverId, agent);
        for (const mood of agent.avatarUrl ? [] : LIVE_ACTIVITY_MOODS) {
          if (known.has(drawing(agent, mood).name)) continue;
          drawn(agent, mood);
          // A phone draws for some 40 ms, in which the app stands still.
          await pause(0);
          if (!isCurrent()) return;
        }
      }
      prune();
    },

    end(): void {
      hasEnded = true;
      known.clear();
      const folder = pictureFolder();
      if (folder !== null) deleteQuietly(folder);
    },
  };
}
