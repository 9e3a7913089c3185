import type { MobileKey } from '#/i18n/mobile-translate';
import type { BrowserActions } from '../../api/browser-actions';
import type { HostRequestActions } from '../../api/host-request-actions';
import type { WorkflowActions } from '../../api/workflow-actions';

export type HostActions = HostRequestActions['actions'] &
  WorkflowActions &
  Omit<BrowserActions, 'browserViewSupport'>;

/**
 * What happens on a server without the feature. Null or "nothing" is the answer there; a key stands for the
 * text that tells the user what is missing. Else the request is sent, and the server may refuse it.
 */
export type Without = null | 'nothing' | MobileKey | 'works' | 'refused';

/** What the server has for the calls, beside the agent. */
export type SamplePlace = {
  /** An uploaded file. */
  fileId: string;
  /** An agent that waits for a person: what it is told waits in its queue. */
  busyAgentId: string;
};

/** An action, tried as a screen would use it. It throws when the server has not kept what it was given. */
export type SampleCall = readonly [
  without: Without,
  call: (actions: HostActions, agentId: string, serverId: string, place: SamplePlace) => unknown,
];

/** In the order in which they run. */
export type SampleCalls<Name extends keyof HostActions> = Readonly<Record<Name, SampleCall>>;

/** Of what a server lists, the one that the calls before have made. */
export function kept<Item>(items: readonly Item[], isOwn: (item: Item) => boolean): Item {
  const item = items.find(isOwn);
  if (item === undefined) throw new Error('The host has not kept it.');
  return item;
}

/** What a server has, with these members as they were set. Null stays null. */
export async function asSet<Value extends object>(
  loading: Promise<Value | null>,
  members: Partial<Value>,
): Promise<Value | null> {
  const value = await loading;
  return (
    value &&
    kept([value], (held) => JSON.stringify({ ...held, ...members }) === JSON.stringify(held))
  );
}

/** The id of such an item. A server that lists none for want of the feature never sees the made-up one. */
export function keptId<Item extends { id: string }>(
  list: Promise<readonly Item[]>,
  isOwn: (item: Item) => boolean,
): Promise<string> {
  return list.then(
    (items) => kept(items, isOwn).id,
    () => 'none',
  );
}
