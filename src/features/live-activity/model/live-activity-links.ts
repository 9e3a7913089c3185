import { parseWebAddress } from '#/contracts/values/web-address';
import {
  type ActionKeyOf,
  type LinkedAction,
  type LiveActivityLink,
  readLiveActivityLink,
} from './live-activity-urls';

// What a tap on the live activity, or on one of its buttons, leads to. Anybody can open such links.

/** Opens the chat of an agent, or with null the list of chats. */
export type LiveActivityNavigator = (agentId: string | null, serverId?: string) => void;

/** What the user has pressed. The command is the one that an approval showed. */
export type PressedAction = { action: LinkedAction; command: string | null };

/** The chat to open; null for the list. */
type Target = { agentId: string; serverId: string } | null;

let actionKeyOf: ActionKeyOf | null = null;
let navigator: LiveActivityNavigator | null = null;
let listener: ((pressed: PressedAction) => void) | null = null;
/** The latest that came before its listener. */
let heldAction: PressedAction | null = null;
/** The latest signed link that came before the keys, by which alone it can be told from a forged one. */
let heldLink: string | null = null;
/** The chat that such a link opens, as long as nobody can go there. */
let heldTarget: Target = null;

export function isLiveActivityLink(link: string): boolean {
  const url = parseWebAddress(link);
  return url?.protocol === 'vosel-bot:' && url.hostname === 'live-activity';
}

function passOn({ action, command }: PressedAction): void {
  // The way to the chat is all that it asks for.
  if (action.type === 'open-agent') return;
  if (listener) listener({ action, command });
  else heldAction = { action, command };
}

function targetOf(link: LiveActivityLink): Target {
  if (link.type === 'list') return null;
  const { agentId, serverId } = link.type === 'action' ? link.action : link;
  return { agentId, serverId };
}

function routeTo(target: Target, initial: boolean): string | null {
  if (!initial && navigator) {
    if (target) navigator(target.agentId, target.serverId);
    else navigator(null);
    return null;
  }
  if (!target) return '/';
  return `/chat/${encodeURIComponent(target.agentId)}?serverId=${encodeURIComponent(target.serverId)}`;
}

/**
 * The route that a link of the live activity opens; null when the running app has gone there already. Hands on
 * what a button stands for. Throws for what is no address.
 */
export function liveActivityRoute(url: string, initial = true): string | null {
  if (!actionKeyOf && new URL(url).searchParams.has('sig')) {
    heldLink = url;
    return routeTo(null, initial);
  }
  const link = readLiveActivityLink(url, actionKeyOf ?? (() => null));
  if (link.type === 'action') passOn(link);
  return routeTo(targetOf(link), initial);
}

export function setLiveActivityLinkKeys(keyOf: ActionKeyOf): void {
  actionKeyOf = keyOf;
  const link = heldLink === null ? null : readLiveActivityLink(heldLink, keyOf);
  heldLink = null;
  if (link?.type !== 'action') return;
  passOn(link);
  const { agentId, serverId } = link.action;
  if (navigator) navigator(agentId, serverId);
  else heldTarget = { agentId, serverId };
}

/** Gives the function that takes the listener away, unless another one has taken its place. */
export function onLiveActivityAction(listen: (pressed: PressedAction) => void): () => void {
  listener = listen;
  const pressed = heldAction;
  heldAction = null;
  if (pressed) listen(pressed);
  return () => {
    if (listener === listen) listener = null;
  };
}

/** Gives the function that takes the navigator away, unless another one has taken its place. */
export function setLiveActivityNavigator(navigate: LiveActivityNavigator): () => void {
  navigator = navigate;
  const target = heldTarget;
  heldTarget = null;
  if (target) navigate(target.agentId, target.serverId);
  return () => {
    if (navigator === navigate) navigator = null;
  };
}

/** What was pressed for one account must not reach the next. */
export function resetLiveActivityActions(): void {
  heldAction = null;
  heldLink = null;
  heldTarget = null;
  actionKeyOf = null;
}
