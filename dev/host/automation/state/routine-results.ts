import type {
  RoutineResultConnectionOption,
  RoutineResultDestination,
  RoutineResultRoutineInput,
  SetRoutineResultDestinationInput,
} from '#/contracts/automation/routine-results';
import type { HostState } from '../../host-state';
import { Messaging } from '../../hosts/state/messaging';
import { existing } from '../../refusal';
import { PLACES, ROUTINE_PLACES } from '../../sample/connectors';
import { Routines } from './routines';

const PLATFORMS = ['slack', 'discord', 'telegram'] as const;

/** Where routines send their results, beside the chat. */
export class RoutineResults {
  readonly #destinations = new Map(Object.entries(ROUTINE_PLACES));

  constructor(private readonly host: HostState) {}

  /** A chat is a place of its own; a connection that is broken can't tell its places. */
  get connections(): RoutineResultConnectionOption[] {
    return PLATFORMS.flatMap((platform) =>
      this.host
        .of(Messaging)
        .of(platform)
        .map(({ workspaceId: connectionId, workspaceName: connectionName, state }) => ({
          connectionId,
          platform,
          connectionName,
          places: PLACES[connectionId] ?? [{ id: connectionId, name: connectionName }],
          placesFailed: state === 'invalid_token',
        })),
    );
  }

  destinationOf(routine: RoutineResultRoutineInput): RoutineResultDestination | null {
    return this.#destinations.get(this.#keyOf(routine)) ?? null;
  }

  /** Null sends them nowhere else. */
  setDestination({
    destination,
    ...routine
  }: SetRoutineResultDestinationInput): RoutineResultDestination | null {
    const key = this.#keyOf(routine);
    this.#destinations.delete(key);
    if (!destination) return null;
    const { connectionId, ...place } = destination;
    const connection = this.connections.find((one) => one.connectionId === connectionId);
    const { platform, connectionName } = existing(connection, 'The connection is gone.');
    const chosen = { connectionId, platform, connectionName, ...place };
    this.#destinations.set(key, chosen);
    return chosen;
  }

  #keyOf({ agentId, routineId }: RoutineResultRoutineInput): string {
    const routines = this.host.of(Routines).of({ kind: 'agent', id: agentId });
    return existing(
      routines.find(({ id }) => id === routineId),
      'The routine is no longer there.',
    ).id;
  }
}
