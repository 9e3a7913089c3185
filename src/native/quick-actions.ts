import { requireOptionalNativeModule } from 'expo';

/** One entry of the menu that a press on the app's icon opens. */
export type QuickActionItem = {
  /** "chat:" and an agent id, "routines:" and a host id, or "search". */
  id: string;
  title: string;
  /** The name of a host, where the account has more than one. */
  subtitle: string | null;
  icon: 'agent' | 'routines' | 'search';
};

export type QuickActionsModule = {
  /** Replaces the whole menu. Gives whether the phone took it. */
  setItems(items: readonly QuickActionItem[]): Promise<boolean>;
  /** Tells the id of each item that is tapped, also of the one that has started the app. */
  addListener(event: 'onQuickAction', listener: (event: { id: string }) => void): unknown;
};

/** Null in a build of the app without it. */
export const quickActions: QuickActionsModule | null =
  requireOptionalNativeModule<QuickActionsModule>('VoselBotQuickActions');
