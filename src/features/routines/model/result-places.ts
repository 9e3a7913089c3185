import type {
  RoutineResultConnectionOption,
  RoutineResultDestination,
  SetRoutineResultDestinationInput,
} from '#/contracts/automation/routine-results';

/** Where replies go. Null: only into the agent's own chat. */
export type ResultChoice = SetRoutineResultDestinationInput['destination'];

export type ResultPlaces = {
  connectionId: string;
  connectionName: string;
  places: NonNullable<ResultChoice>[];
  /** False for a place that is gone, and was chosen before. */
  isThere: boolean;
};

export const isSamePlace = (one: ResultChoice, other: ResultChoice): boolean =>
  one?.connectionId === other?.connectionId && one?.placeId === other?.placeId;

const holds = ({ places }: ResultPlaces, choice: ResultChoice): boolean =>
  places.some((place) => isSamePlace(place, choice));

/** What can be chosen, with the place of a saved choice that is no longer among it. */
export function resultPlaces(
  options: readonly RoutineResultConnectionOption[],
  saved: RoutineResultDestination | null,
): ResultPlaces[] {
  const groups: ResultPlaces[] = options.map(({ connectionId, connectionName, places }) => ({
    connectionId,
    connectionName,
    places: places.map(({ id, name }) => ({ connectionId, placeId: id, placeName: name })),
    isThere: true,
  }));
  if (!saved || groups.some((group) => holds(group, saved))) return groups;
  const { connectionId, connectionName, placeId, placeName } = saved;
  const places = [{ connectionId, placeId, placeName }];
  return [...groups, { connectionId, connectionName, places, isThere: false }];
}

export const groupOf = (
  groups: readonly ResultPlaces[],
  choice: ResultChoice,
): ResultPlaces | undefined => groups.find((group) => choice && holds(group, choice));
