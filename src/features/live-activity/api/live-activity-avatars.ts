import type { DynamicIslandAgentIdentity } from '#/contracts/desktop/dynamic-island';
import { parseWebAddress } from '#/contracts/values/web-address';
import { savedAgentAvatar } from '#/features/workspace/model/agent-avatar-cache';
import { files } from '#/platform/files';
import type { PictureSource } from '#/shared/pictures/save-picture';
import { liveActivityFileName, liveActivityQuobaFile } from '../model/live-activity-file-names';
import { LIVE_ACTIVITY_MOODS, type LiveActivityMood } from '../model/live-activity-view';
import { prepareAvatar, removeAvatars, renderQuoba, saveAvatar } from './live-activity-pictures';

type Agent = DynamicIslandAgentIdentity;

const drawing = ({ avatarSeed, avatarHue }: Agent, mood: LiveActivityMood): PictureSource => ({
  name: liveActivityQuobaFile(avatarSeed, avatarHue, mood),
  write: (file) => files.writeBytes(file, renderQuoba(avatarSeed, avatarHue, mood)),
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
    if (!known.has(source.name)) known.set(source.name, saveAvatar(source));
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
    known.set(key, saveAvatar({ name, write: (file) => files.copy(photo, file) }));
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
    if (known.size === countAtPruning) return;
    countAtPruning = known.size;
    removeAvatars(new Set(known.values()));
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
      const isWanted = () => isCurrent() && !hasEnded;
      for (const agent of agents) {
        if (agent.avatarUrl) photo(serverId, agent);
        for (const mood of agent.avatarUrl ? [] : LIVE_ACTIVITY_MOODS) {
          const source = drawing(agent, mood);
          if (known.has(source.name)) continue;
          const file = await prepareAvatar(source, isWanted);
          if (!isWanted()) return;
          known.set(source.name, file);
        }
      }
      prune();
    },

    end(): void {
      hasEnded = true;
      known.clear();
      removeAvatars(new Set());
    },
  };
}
