import type { QuickActionItem } from '#/native/quick-actions';
import { quickActions } from '#/native/quick-actions';
import { createHandOver } from '#/shared/lib/hand-over';
import type { QuickActionRequest } from './quick-action-types';

type Navigate = (request: QuickActionRequest) => void;

const menu = createHandOver('Quick actions not saved');

let isInstalled = false;
let navigator: Navigate | null = null;
/** The latest tap that nobody could follow yet. */
let waiting: QuickActionRequest | null = null;
/** A tap on what an account has left behind leads nowhere. */
let isSignedOut = false;

/** Null for an id that this app does not give. */
export function readQuickActionId(id: string): QuickActionRequest | null {
  if (id === 'search') return { type: 'search' };
  const [, type, of = ''] = /^(chat|routines):(.+)$/s.exec(id) ?? [];
  if (type === 'chat') return { type, agentId: of };
  return type === 'routines' ? { type, serverId: of } : null;
}

function follow(id: string): void {
  const request = readQuickActionId(id);
  if (!request || isSignedOut) return;
  if (navigator) navigator(request);
  else waiting = request;
}

/** Listens to taps from now on, once for as long as the app runs. */
export function installQuickActions(): void {
  if (isInstalled || !quickActions) return;
  isInstalled = true;
  quickActions.addListener('onQuickAction', ({ id }) => follow(id));
}

export async function publishQuickActions(items: readonly QuickActionItem[]): Promise<void> {
  const phone = quickActions;
  if (phone) await menu.update(JSON.stringify(items), () => phone.setItems([...items]));
}

/** Gives the function that takes the navigator away, unless another one has taken its place. */
export function setQuickActionNavigator(navigate: Navigate): () => void {
  isSignedOut = false;
  navigator = navigate;
  const request = waiting;
  waiting = null;
  if (request) navigate(request);
  return () => {
    if (navigator === navigate) navigator = null;
  };
}

/** Takes the menu away while nobody is signed in. */
export function resetQuickActions(): void {
  isSignedOut = true;
  waiting = null;
  void publishQuickActions([]);
}
