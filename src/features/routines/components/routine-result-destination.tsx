/*
 * Lets a person choose where the replies of a routine go, among the places that the server's
 * connections offer. It works in two ways: with a draft the choice goes back to the parent and
 * nothing is saved here, and without one the saved destination is read and each new choice is sent
 * to the server. The section draws nothing until what it needs has been read, and the picker below
 * it holds no more than whether it is open.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { RoutineResultDestination } from '#/contracts/automation/routine-results';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { putAnswer } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';
import { Note } from '#/ui/blocks/cards';
import { Divider, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Box } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import {
  groupOf,
  isSamePlace,
  type ResultChoice,
  type ResultPlaces,
  resultPlaces,
} from '../model/result-places';
import { ListGroupLabel } from './routine-trigger-picker';

/**
 * A draft turns off both the reading and the saving of a destination; the options are read either
 * way.
 */
type Props = {
  agentId: string;
  serverId: string;
  /** Absent for a new routine. */
  routineId?: string;
  /** The choice for a new routine, which goes to the server after it. Else each choice is saved at once. */
  draft?: { value: ResultChoice; onChange: (choice: ResultChoice) => void };
  /** The server can be asked and told now. */
  available: boolean;
};

/** Where a routine's replies go, beside the agent's own chat. */
export function RoutineResultDestinationSection({
  agentId,
  serverId,
  routineId = '',
  draft,
  available,
}: Props) {
  const { t } = useText();
  const scope = useQueryScope();
  const actions = useMobileWorkspaceActions();
  const options = useQuery({
    queryKey: queryKeys.agentRoutineResultOptions(scope, serverId, agentId),
    queryFn: () => actions.loadRoutineResultOptions(serverId),
    enabled: available,
    retry: false,
  });
  const routine = { agentId, routineId };
  // The query reads under this key and a successful save writes its answer there. Both must use
  // the same key, or the row would go on showing the old place.
  const destinationKey = queryKeys.agentRoutineResultDestination(
    scope,
    serverId,
    agentId,
    routineId,
  );
  const destination = useQuery({
    queryKey: destinationKey,
    queryFn: () => actions.loadRoutineResultDestination(routine, serverId),
    enabled: available && !draft && routineId !== '',
    retry: false,
  });
  const { run, isBusy, error } = useChange();

  // A failed read of the options hides the picker even if earlier ones are still held, as isError
  // is also set when a refetch fails. The destination matters only without a draft.
  if (options.isError || (!draft && destination.isError)) {
    return <Note tone="warn">{t('mobile.agent.record.resultDestination.loadFailed')}</Note>;
  }
  // Undefined means not read yet, while null means read and no place set. A draft gives null at
  // once, because its destination query never runs and waiting for it would keep the section
  // empty.
  const saved = draft ? null : destination.data;
  if (!options.data || saved === undefined) return null;
  const current = draft ? draft.value : saved;
  const groups = resultPlaces(options.data, saved);
  // With no place set and none to offer there is nothing to choose. A place that is set keeps the
  // section, so that it can still be seen and taken away.
  if (!current && groups.every(({ places }) => places.length === 0)) return null;

  // The saved choice isn't shown ahead of time: the row keeps the old place and is disabled by
  // isBusy until the answer is in the cache.
  const choose = async (choice: ResultChoice) => {
    haptics.selection();
    if (draft) {
      draft.onChange(choice);
      return;
    }
    const save = () =>
      actions.setRoutineResultDestination({ ...routine, destination: choice }, serverId);
    await run(
      async () => putAnswer<RoutineResultDestination | null>(destinationKey, await save()),
      {
        failed: 'mobile.agent.record.resultDestination.saveFailed',
        // Tells whether the change is on the server after all, by reading the destination again
        // and comparing it with the choice. A read that fails must throw here: otherwise missing
        // data would turn into null and could pass for a choice of no place.
        async hasHappened() {
          const { data = null } = await destination.refetch({ throwOnError: true });
          return isSamePlace(data, choice);
        },
      },
    );
  };
  return (
    <>
      <SectionLabel title={t('mobile.agent.record.resultDestination')} />
      <List>
        <PlacePicker
          current={current}
          groups={groups}
          disabled={!available || isBusy}
          onChoose={choose}
        />
      </List>
      {options.data.map(
        ({ connectionId, connectionName, placesFailed }) =>
          placesFailed && (
            <Note key={connectionId} tone="warn">
              {t('mobile.agent.record.resultDestination.placesFailed', {
                connection: connectionName,
              })}
            </Note>
          ),
      )}
      {error ? <Note tone="bad">{error}</Note> : null}
    </>
  );
}

type PlacePickerProps = {
  current: ResultChoice;
  groups: readonly ResultPlaces[];
  disabled: boolean;
  /** Only for another place than the current one. */
  onChoose: (choice: ResultChoice) => void;
};

function PlacePicker({ current, groups, disabled, onChoose }: PlacePickerProps) {
  const { t } = useText();
  // Being disabled also folds the options away without touching isOpen, so a list that was open
  // when the connection went comes back open.
  const isOff = useDisabled(disabled);
  const [isOpen, setOpen] = useState(false);
  const isExpanded = isOpen && !isOff;
  const currentGroup = groupOf(groups, current);
  // No choice has its own text whatever isThere says. Otherwise isThere decides between the bare
  // name and the text that calls the place unavailable; a current place without a group counts as
  // unavailable too.
  const titleOf = (choice: ResultChoice, isThere: boolean) => {
    if (!choice) return t('mobile.agent.record.resultDestination.none');
    const place = choice.placeName;
    return isThere ? place : t('mobile.agent.record.resultDestination.unavailable', { place });
  };
  const option = (choice: ResultChoice, isThere = true) => (
    <Box key={choice?.placeId ?? ''}>
      <Divider />
      <Row
        title={titleOf(choice, isThere)}
        wrap
        selected={isSamePlace(choice, current)}
        onPress={() => {
          // Closed before the choice is passed on, so the list doesn't open again once saving is
          // over. A press on the current place does no more than close it, which spares a needless
          // save.
          setOpen(false);
          if (!isSamePlace(choice, current)) onChoose(choice);
        }}
      />
    </Box>
  );
  // The option for no place comes first and belongs to no group. Groups without places are left
  // out, heading included. Their key joins the connection with isThere, as one connection may have
  // a group of each sort.
  return (
    <Box>
      <Row
        title={titleOf(current, currentGroup?.isThere ?? false)}
        subtitle={currentGroup?.connectionName}
        wrap
        expanded={isExpanded}
        disabled={isOff}
        onPress={() => setOpen(!isOpen)}
      />
      {isExpanded && option(null)}
      {isExpanded &&
        groups.map(
          ({ connectionId, connectionName, places, isThere }) =>
            places.length > 0 && (
              <Box key={`${connectionId} ${isThere}`}>
                <Divider />
                <ListGroupLabel>{connectionName}</ListGroupLabel>
                {places.map((place) => option(place, isThere))}
              </Box>
            ),
        )}
    </Box>
  );
}
