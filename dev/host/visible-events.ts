/*
 * Cuts an event down to the agents a member may see: lists lose the records of hidden agents, and
 * other events pass whole or not at all.
 */
import type { CurrentEvent } from '#/contracts/team-protocol/adapters/adapter-base-layer';
import { type DynamicRecord, isDynamicRecord } from '#/contracts/values/value-guards';

type Sees = (agentId: string) => boolean;

/** An event as a member may have it; null when it is about an agent that doesn't exist for them. */
export function visibleEvent(event: CurrentEvent, sees: Sees): CurrentEvent | null {
  const isSeen = (record: unknown) => {
    // A record that names no agent by a string counts as seen, so a missing page or approval
    // doesn't hold the event back.
    const agentId = isDynamicRecord(record) ? (record.agentId ?? record.id) : null;
    return typeof agentId !== 'string' || sees(agentId);
  };
  switch (event.type) {
    case 'agents-changed':
      return { ...event, agents: event.agents.filter(isSeen) };
    case 'runtime-snapshot': {
      const lists = Object.entries(event.snapshot).map(([name, value]) => [
        name,
        Array.isArray(value) ? value.filter(isSeen) : value,
      ]);
      return { ...event, snapshot: Object.fromEntries(lists) };
    }
    default: {
      const { page, snapshot, approval, request } = event as DynamicRecord;
      return [event, page, snapshot, approval, request].every(isSeen) ? event : null;
    }
  }
}
