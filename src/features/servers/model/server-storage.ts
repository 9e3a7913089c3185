import {
  CLEARABLE_STORAGE_CATEGORIES,
  type ClearableStorageCategory,
  type StorageCategory,
  type StorageCategoryUsage,
} from '#/contracts/hosts/storage-usage';
import { sumOfBytes } from '#/features/message-content/model/storage-sums';
import type { MobileKey } from '#/i18n/mobile-translate';
import { TINTS } from '#/ui/tokens';

/** What the types of data are called, some of them together. */
const GROUPS: readonly { label: MobileKey; categories: readonly StorageCategory[] }[] = [
  { label: 'mobile.server.storage.group.workspaces', categories: ['workspaces'] },
  { label: 'mobile.server.storage.group.files', categories: ['attachments', 'generated'] },
  { label: 'mobile.server.storage.group.chats', categories: ['chats'] },
  { label: 'mobile.server.storage.group.downloads', categories: ['downloads'] },
  { label: 'mobile.server.storage.category.runtimes', categories: ['runtimes'] },
  { label: 'mobile.server.storage.group.app', categories: ['caches', 'logs'] },
];

export type StorageGroup = { label: MobileKey; bytes: number; percent: number; color: string };

/** Those that take any room. Each has a colour of its own, whichever others there are. */
export function storageGroups(breakdown: readonly StorageCategoryUsage[]): StorageGroup[] {
  const total = sumOfBytes(breakdown);
  return GROUPS.map(({ label, categories }, position) => {
    const bytes = sumOfBytes(breakdown.filter(({ category }) => categories.includes(category)));
    const color = TINTS[position % TINTS.length] ?? TINTS[0];
    return { label, bytes, percent: percentOf(bytes, total), color };
  }).filter(({ bytes }) => bytes > 0);
}

/** What is there is never shown as nothing. */
export function percentOf(bytes: number, total: number): number {
  if (bytes === 0 || total === 0) return 0;
  const percent = (bytes / total) * 100;
  return percent < 1 ? Math.max(0.1, Math.round(percent * 10) / 10) : Math.round(percent);
}

export type ClearableUsage = StorageCategoryUsage & { category: ClearableStorageCategory };

/** What people who look after the server can throw away. */
export const clearableUsage = (breakdown: readonly StorageCategoryUsage[]): ClearableUsage[] =>
  breakdown.filter(
    (usage): usage is ClearableUsage =>
      usage.removable &&
      usage.bytes > 0 &&
      CLEARABLE_STORAGE_CATEGORIES.some((category) => category === usage.category),
  );
