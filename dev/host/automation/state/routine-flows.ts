import { randomUUID } from 'node:crypto';
import type { EventRoutine, EventRoutineOwner } from '#/contracts/automation/event-routines';
import {
  type ConnectRoutineFlowInput,
  type RoutineFlowCanvas,
  type RoutineFlowLink,
  type RoutineFlowPosition,
  routineFlowAgentKey,
} from '#/contracts/automation/routine-flows';
import { routineOccurrences } from '#/features/schedules/model/routine-schedule';
import type { HostState } from '../../host-state';
import { now } from '../../now';
import { existing, Refusal } from '../../refusal';
import { agentRun } from './routine-records';
import { Routines } from './routines';

const RUNS_SHOWN = 20;
const UPCOMING = 10;

const ownerOf = (id: string): EventRoutineOwner => ({ kind: 'agent', id });

/** How the routines of agents lead from one agent to another, and where that stands on a canvas. */
export class RoutineFlows {
  #links: RoutineFlowLink[] = [];
  /** By the agent whose canvas it is. */
  readonly #positions = new Map<string, RoutineFlowPosition[]>();

  constructor(private readonly host: HostState) {}

  canvas(agentId: string): RoutineFlowCanvas {
    this.host.chat(agentId);
    const owner = ownerOf(agentId);
    const routines = this.host.of(Routines).of(owner);
    const positions = this.#positions.get(agentId) ?? [];
    const isPlaced = ({ id }: { id: string }) =>
      positions.some(({ nodeKey }) => nodeKey === routineFlowAgentKey(id));
    return {
      agentId,
      routines: routines.map((routine) => ({
        routine: { ...routine, agentId },
        recentRuns: this.host
          .of(Routines)
          .runs(owner, routine.id, RUNS_SHOWN)
          .map((run) => agentRun(agentId, run)),
        upcomingRuns: upcomingRuns(routine),
        steps: [],
      })),
      links: this.#links.filter(({ routineId }) => routines.some(({ id }) => id === routineId)),
      positions,
      placedAgentIds: this.host.agents.filter(isPlaced).map(({ id }) => id),
    };
  }

  place(agentId: string, position: RoutineFlowPosition): void {
    this.unplace(agentId, position.nodeKey);
    this.#positions.get(agentId)?.push(position);
  }

  unplace(agentId: string, key: string): void {
    this.host.chat(agentId);
    const others = (this.#positions.get(agentId) ?? []).filter(({ nodeKey }) => nodeKey !== key);
    this.#positions.set(agentId, others);
    this.#tellChange(agentId);
  }

  connect({ instruction = '', ...ends }: ConnectRoutineFlowInput): RoutineFlowLink {
    const { routineId, fromAgentId, toAgentId } = ends;
    for (const agentId of [fromAgentId, toAgentId]) this.host.chat(agentId);
    const isThere = this.#links.some(
      (link) =>
        link.routineId === routineId &&
        link.fromAgentId === fromAgentId &&
        link.toAgentId === toAgentId,
    );
    if (isThere || fromAgentId === toAgentId) {
      throw new Refusal(409, 'These agents can’t be connected once more.');
    }
    const link = { id: randomUUID(), ...ends, instruction, createdAt: now() };
    this.#links.push(link);
    this.#tellChange(fromAgentId);
    return link;
  }

  disconnect(linkId: string): void {
    const link = this.#link(linkId);
    this.#links = this.#links.filter((other) => other !== link);
    this.#tellChange(link.fromAgentId);
  }

  instruct(linkId: string, instruction: string): RoutineFlowLink {
    const link = this.#link(linkId);
    link.instruction = instruction;
    this.#tellChange(link.fromAgentId);
    return link;
  }

  #link(linkId: string): RoutineFlowLink {
    return existing(
      this.#links.find(({ id }) => id === linkId),
      'The connection is no longer there.',
    );
  }

  #tellChange(agentId: string): void {
    this.host.tell({ type: 'routine-flows-changed', agentId });
  }
}

function upcomingRuns({ active, trigger, timezone }: EventRoutine): string[] {
  if (!active || trigger.kind !== 'schedule') return [];
  const runs: string[] = [];
  for (const instant of routineOccurrences(trigger.schedule, timezone, Date.now())) {
    if (runs.push(new Date(instant).toISOString()) === UPCOMING) break;
  }
  return runs;
}
