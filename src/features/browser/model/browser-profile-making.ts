import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type { BrowserProfileSummary } from '#/contracts/agents/browser-profiles';
import type { useServerBrowserProfiles } from '#/features/agents/model/use-browser-profiles';

type Server = ReturnType<typeof useServerBrowserProfiles>;

/** What the user wants of a new profile besides its name. */
export type ProfileWishes = { hue: AvatarHue | null; agentId: string | null };

export const isAsWished = (
  { hue, agentIds }: BrowserProfileSummary,
  wishes: ProfileWishes,
): boolean =>
  (wishes.hue === null || wishes.hue === hue) &&
  (wishes.agentId === null || agentIds.includes(wishes.agentId));

/** For one that the server has only just made: it has picked a colour by itself. */
export async function fulfilWishes(
  server: Server,
  { id, hue }: BrowserProfileSummary,
  wishes: ProfileWishes,
): Promise<void> {
  if (wishes.hue !== null && wishes.hue !== hue) await server.recolor(id, wishes.hue);
  if (wishes.agentId) {
    await server.assign(wishes.agentId, { kind: 'profile', profileId: id });
  }
}

/** Makes one profile, and finds it when the answer got lost. */
export function browserProfileMaking() {
  /** What was there before anything was sent; null until then. */
  let others: ReadonlySet<string> | null = null;
  let made: BrowserProfileSummary | null = null;
  return {
    made: () => made,
    async create(server: Server, name: string): Promise<BrowserProfileSummary> {
      others ??= new Set(server.profiles?.map(({ id }) => id));
      made = await server.create(name);
      return made;
    },
    async find(server: Server, name: string): Promise<BrowserProfileSummary | null> {
      const isIt = (profile: BrowserProfileSummary) =>
        others?.has(profile.id) === false && profile.name === name;
      made = (await server.readAgain()).find(isIt) ?? null;
      return made;
    },
  };
}
