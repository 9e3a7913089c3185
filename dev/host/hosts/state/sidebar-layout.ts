/*
 * Keeps the sections of the sidebar, their order, and which agent stands where. All changes go
 * through `add`, `remove` or `apply`, which edit the one snapshot and end in `#changed`, where the
 * revision rises and listeners get a copy. The order of agents is one list across all sections,
 * while a separate map assigns agents to sections; an agent without an entry there is unassigned.
 */
import { randomUUID } from 'node:crypto';
import type { AgentEvent } from '#/contracts/conversation/agent-events';
import {
  SIDEBAR_PEOPLE_SECTION_ID,
  SIDEBAR_UNASSIGNED_SECTION_ID,
  type SidebarLayoutSnapshot,
} from '#/contracts/conversation/sidebar-layout';
import type { HostContent } from '../../sample/host-content';

export type SidebarAction =
  | { type: 'create'; name: string; agentId?: string }
  | { type: 'rename'; sectionId: string; name: string }
  | { type: 'delete'; sectionId: string }
  | { type: 'move'; sectionId: string; direction: 'up' | 'down'; steps?: number }
  | { type: 'assign'; agentId: string; sectionId: string | null }
  | {
      type: 'move-agent';
      agentId: string;
      sectionId: string | null;
      beforeAgentId: string | null;
    };

/** How the list of agents is laid out, the same for everyone. */
export class SidebarLayout {
  /**
   * Only the reference is fixed. Some changes replace the lists inside, so read them from here
   * each time instead of holding on to them.
   */
  readonly snapshot: SidebarLayoutSnapshot;

  constructor(
    { agents, sections = {} }: HostContent,
    private readonly tell: (event: AgentEvent) => void,
  ) {
    // The id is the name in lower case, "Team" becoming "team", so names must differ in more than
    // case.
    const named = Object.entries(sections).map(([name, agentIds]) => ({
      id: name.toLowerCase(),
      name,
      agentIds,
    }));
    this.snapshot = {
      revision: 1,
      sections: named.map(({ id, name }) => ({ id, name })),
      order: [
        SIDEBAR_PEOPLE_SECTION_ID,
        ...named.map(({ id }) => id),
        SIDEBAR_UNASSIGNED_SECTION_ID,
      ],
      agentAssignments: Object.fromEntries(
        named.flatMap(({ id, agentIds }) => agentIds.map((agentId) => [agentId, id])),
      ),
      agentOrder: agents.map(({ agent }) => agent.id),
    };
  }

  add(agentId: string): void {
    this.snapshot.agentOrder.push(agentId);
    this.#changed();
  }

  remove(agentId: string): void {
    this.#place(agentId, null);
    this.#changed();
  }

  apply(action: SidebarAction): void {
    const { sections, order } = this.snapshot;
    switch (action.type) {
      case 'create': {
        const id = randomUUID();
        sections.push({ id, name: action.name });
        // Puts the new section right before that of the unassigned agents, which thereby stays
        // behind it.
        order.splice(order.indexOf(SIDEBAR_UNASSIGNED_SECTION_ID), 0, id);
        if (action.agentId) this.#assign(action.agentId, id);
        break;
      }
      case 'rename':
        for (const section of sections) {
          if (section.id === action.sectionId) section.name = action.name;
        }
        break;
      case 'delete':
        this.snapshot.sections = sections.filter(({ id }) => id !== action.sectionId);
        this.snapshot.order = order.filter((id) => id !== action.sectionId);
        break;
      case 'move': {
        const from = order.indexOf(action.sectionId);
        const steps = (action.steps ?? 1) * (action.direction === 'up' ? -1 : 1);
        // The section is taken out before it is put back, so the target counts in the shortened
        // list. In [people, a, b, unassigned], moving b up by one goes from 2 to 1 and gives
        // [people, b, a, unassigned]. Too many steps up end at 0, too many down at the end.
        order.splice(Math.max(0, from + steps), 0, ...order.splice(from, 1));
        break;
      }
      case 'assign':
        this.#assign(action.agentId, action.sectionId);
        break;
      case 'move-agent':
        this.#assign(action.agentId, action.sectionId);
        // Null has to become undefined here: for `#place` null means out of the list, undefined
        // means at the end.
        this.#place(action.agentId, action.beforeAgentId ?? undefined);
    }
    this.#changed();
  }

  #assign(agentId: string, sectionId: string | null): void {
    delete this.snapshot.agentAssignments[agentId];
    if (sectionId) this.snapshot.agentAssignments[agentId] = sectionId;
  }

  /** Before another agent, at the end, or (null) out of the list. */
  #place(agentId: string, before: string | null | undefined): void {
    const order = this.snapshot.agentOrder.filter((id) => id !== agentId);
    // A neighbour that is missing or not in the list gives -1, and the agent goes to the end. With
    // [a, b, c], placing c before a gives [c, a, b].
    const place = order.indexOf(before ?? '');
    if (before !== null) order.splice(place < 0 ? order.length : place, 0, agentId);
    this.snapshot.agentOrder = order;
  }

  #changed(): void {
    // Raised before the copy is made, so the event carries the new revision. The copy keeps later
    // edits out of events already sent.
    this.snapshot.revision += 1;
    this.tell({ type: 'sidebar-layout-changed', layout: structuredClone(this.snapshot) });
  }
}
