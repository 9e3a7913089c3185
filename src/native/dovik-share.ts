import { requireOptionalNativeModule } from 'expo';

/** What another app has shared, as the phone keeps it until the app has taken it. */
export type PendingShare = {
  id: string;
  text: string;
  subject?: string;
  items: readonly PendingShareItem[];
  /** That of the agent which the user picked in the share sheet. */
  shortcutId?: string;
};

export type PendingShareItem = {
  state: 'ready' | 'too-large' | 'unreadable';
  /** Where the phone keeps its copy. */
  path: string;
  name: string;
  mime: string;
  /** In bytes; -1 when it is not known. */
  size: number;
};

/** An agent in the share sheet. Its shortcut id there is "share-agent:" and this id. */
export type ShareShortcut = {
  id: string;
  name: string;
  /** The address of its picture. */
  iconPath?: string;
  hue?: number;
};

export type DovikShareModule = {
  getPendingShare(id: string): Promise<PendingShare | null>;
  clearShare(id: string): Promise<void>;
  /** Gives how many shares it has removed. */
  sweepShares(maxAgeMs: number, keepIds: readonly string[]): Promise<number>;
  /** Replaces all shortcuts. Gives whether the phone took them. */
  publishAgentShortcuts(shortcuts: readonly ShareShortcut[]): Promise<boolean>;
  removeAllShortcuts(): Promise<void>;
};

/** Android's alone, and null in a build of the app without it. */
export const dovikShareModule: DovikShareModule | null =
  requireOptionalNativeModule<DovikShareModule>('DovikShare');
