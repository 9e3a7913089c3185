import type { ChannelSummary } from '#/contracts/channels/channels';
import {
  SIDEBAR_UNASSIGNED_SECTION_ID,
  type SidebarLayoutSnapshot,
} from '#/contracts/conversation/sidebar-layout';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { currentText, type TextBundle } from '#/i18n/text-bundle';

type AgentItem = { kind: 'agent'; id: string; agent: WorkspaceAgent };
type ChannelItem = { kind: 'channel'; id: string; channel: ChannelSummary };

export type MobileSidebarItem =
  | AgentItem
  | ChannelItem
  | { kind: 'section'; id: string; name: string; empty: boolean }
  /** Heads the agents that wait for the user. */
  | { kind: 'waiting'; id: 'needs-you'; count: number };

const agentItem = (agent: WorkspaceAgent): AgentItem => ({ kind: 'agent', id: agent.id, agent });

/** In the order that the server keeps for agents and channels alike; what it has no place for goes last. */
export function inServerOrder<Item extends { id: string }>(
  layout: SidebarLayoutSnapshot | null,
  items: readonly Item[],
): Item[] {
  const order = layout?.agentOrder ?? [];
  const places = new Map(order.map((id, index) => [id, index]));
  const placeOf = ({ id }: Item) => places.get(id) ?? order.length;
  return [...items].sort((one, other) => placeOf(one) - placeOf(other));
}

/** What a section is called; undefined for one that no list shows. */
function sectionNames({ sections }: SidebarLayoutSnapshot, t: TextBundle['t']) {
  const names = new Map(sections.map(({ id, name }) => [id, name]));
  if (!names.has(SIDEBAR_UNASSIGNED_SECTION_ID)) {
    names.set(SIDEBAR_UNASSIGNED_SECTION_ID, t('mobile.workspace.section.agents'));
  }
  return names;
}

/** The server's agents and channels below its sections; a server without sections gives them alone. */
export function mobileSidebarItems(
  layout: SidebarLayoutSnapshot | null,
  agents: readonly WorkspaceAgent[],
  channels: readonly ChannelSummary[],
  collapsed: ReadonlySet<string> = new Set(),
  t: TextBundle['t'] = currentText().t,
): MobileSidebarItem[] {
  const items = [
    ...channels.map((channel): ChannelItem => ({ kind: 'channel', id: channel.id, channel })),
    ...agents.map(agentItem),
  ];
  if (layout === null) return items;

  const known = new Set(layout.sections.map(({ id }) => id));
  const bySection = new Map<string, (AgentItem | ChannelItem)[]>();
  for (const item of inServerOrder(layout, items)) {
    const assigned = Object.hasOwn(layout.agentAssignments, item.id)
      ? layout.agentAssignments[item.id]
      : undefined;
    const section = assigned && known.has(assigned) ? assigned : SIDEBAR_UNASSIGNED_SECTION_ID;
    const others = bySection.get(section);
    if (others) others.push(item);
    else bySection.set(section, [item]);
  }

  const names = sectionNames(layout, t);
  return layout.order.flatMap((id): MobileSidebarItem[] => {
    const name = names.get(id);
    const inside = bySection.get(id) ?? [];
    const empty = inside.length === 0;
    if (!name || (empty && id === SIDEBAR_UNASSIGNED_SECTION_ID)) return [];
    return [{ kind: 'section', id, name, empty }, ...(collapsed.has(id) ? [] : inside)];
  });
}

/** The agents that wait for the user, under their own heading. */
export function mobileWaitingItems(
  layout: SidebarLayoutSnapshot | null,
  waiting: readonly WorkspaceAgent[],
): MobileSidebarItem[] {
  if (waiting.length === 0) return [];
  return [
    { kind: 'waiting', id: 'needs-you', count: waiting.length },
    ...inServerOrder(layout, waiting).map(agentItem),
  ];
}
