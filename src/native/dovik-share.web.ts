import { showOutside } from '#/platform/browser-surroundings.web';
import type * as phone from './dovik-share';

const SHORTCUTS = 'share-shortcuts';

/** The page's own copies of files, by the share that they belong to. */
const copies = new Map<string, readonly string[]>();

async function copyIntoPage(address: string): Promise<string> {
  const file = await fetch(address);
  return URL.createObjectURL(await file.blob());
}

/** Nothing is shared with a page. For a development build, its account service plays the other apps. */
export const dovikShareModule: typeof phone.dovikShareModule = {
  async getPendingShare(id) {
    const origin = process.env.EXPO_PUBLIC_ACCOUNT_ORIGIN;
    if (!origin) return null;
    const answer = await fetch(`${origin}/development/shares/${encodeURIComponent(id)}`);
    const share: phone.PendingShare | null = await answer.json();
    if (!share) return null;
    const items = await Promise.all(
      share.items.map(async (item) => ({
        ...item,
        path: item.path && (await copyIntoPage(item.path)),
      })),
    );
    copies.set(id, items.map(({ path }) => path).filter(Boolean));
    return { ...share, items };
  },
  async clearShare(id) {
    for (const copy of copies.get(id) ?? []) URL.revokeObjectURL(copy);
    copies.delete(id);
  },
  sweepShares: async () => 0,
  async publishAgentShortcuts(shortcuts) {
    showOutside(SHORTCUTS, shortcuts);
    return true;
  },
  removeAllShortcuts: async () => showOutside(SHORTCUTS, null),
};
