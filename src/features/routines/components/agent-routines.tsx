/*
 * Shows the routines of one agent in three tabs and lets the user pause, resume, open or add them.
 * One loaded list feeds both the active and the paused tab, and useRoutineSwitches decides which
 * of them a routine belongs to. It lays the user's fresh choice over what the server told, so a
 * row changes tabs at once and goes by the list again when the change has ended. The templates tab
 * has its own hook and its own error.
 */
import { memo, useState } from 'react';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import {
  openAgentPage,
  useAgentPage,
  useAgentPageParams,
} from '#/features/agents/model/use-agent-page';
import type { DataState } from '#/features/pages/model/page-state';
import { readState } from '#/features/pages/model/page-state';
import { useQuietHours } from '#/features/quiet-hours/model/use-quiet-hours';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useChange } from '#/shared/lib/use-change';
import { Note } from '#/ui/blocks/cards';
import { Segmented, Toggle } from '#/ui/blocks/controls';
import { List } from '#/ui/blocks/list';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow } from '#/ui/blocks/settings-rows';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { isWebhookRoutine, type SavedRoutine, scheduleOf } from '../model/routine-form';
import { scheduleSummary } from '../model/schedule-summary';
import { useAgentRoutineRecords } from '../model/use-agent-routine-records';
import { useRoutineTemplates } from '../model/use-routine-templates';
import { RoutineTemplates } from './routine-templates';

/**
 * The first two split the same list between them; the third doesn't use that list for its content.
 */
type Tab = 'active' | 'paused' | 'templates';

/** What an agent does by itself: what runs, what is paused, and what it could be given. */
export function AgentRoutinesScreen() {
  const { t, format } = useText();
  const { agentId: id } = useAgentPageParams();
  const { serverId, obstacle, available } = useAgentPage();
  const agent = { id, serverId };
  const records = useAgentRoutineRecords(agent, available);
  const { list } = records;
  const [tab, setTab] = useState<Tab>('active');
  const switching = useRoutineSwitches(records);
  const templates = useRoutineTemplates(agent);
  const quietHours = useQuietHours(serverId, available);

  // Both filters ask the switches and not the routine itself, so each routine is in exactly one of
  // the two lists. With five active ones, pausing one makes the count four and puts the row under
  // the paused tab before the server has answered.
  const active = list.data?.filter(switching.isActive);
  const paused = list.data?.filter((routine) => !switching.isActive(routine));
  // Undefined until the list has come, which gives the tab its plain label. With no active routine
  // it is a formatted zero, a string that still counts as true, so the label then does show the
  // number.
  const count = active && format.number(active.length);
  const openNew = () => openAgentPage(agent, 'routine');
  const shown = tab === 'active' ? active : paused;
  // The frame is told that it is never busy, because each row carries its own busy state and the
  // others stay usable. Only the error of the tab in sight is shown. A failed switch therefore
  // doesn't appear over the templates, nor a failed template over the lists.
  return (
    <AgentPageScreen
      title={t('mobile.agent.info.routines.title')}
      texts={{
        stale: list.data
          ? 'mobile.computer.settings.offline'
          : 'mobile.agent.info.routines.reconnect',
      }}
      changesAgent
      onRefresh={list.refetch}
      form={{
        isBusy: false,
        error: tab === 'templates' ? templates.error : switching.error,
      }}
      right={
        <IconButton
          glyph={GLYPHS.plus}
          label={t('mobile.agent.info.addRoutine')}
          onPress={openNew}
        />
      }
    >
      <Segmented<Tab>
        items={[
          {
            key: 'active',
            label: count
              ? t('mobile.agentPage.routines.activeCount', { count })
              : t('mobile.agent.info.routineActive'),
          },
          { key: 'paused', label: t('mobile.agent.info.routinePaused') },
          { key: 'templates', label: t('mobile.agentPage.routines.templates') },
        ]}
        value={tab}
        onChange={setTab}
      />
      {tab === 'templates' ? (
        <RoutineTemplates templates={templates} serverId={serverId} available={available} />
      ) : (
        <RoutineList
          // One routine that runs once makes the list of webhooks unreadable, and no others.
          state={readState(list.routines)}
          isPaused={tab === 'paused'}
          routines={shown}
          // Until the first connection stands, placeholders do.
          isAsked={available || obstacle === 'loading'}
          switching={switching}
          onRetry={list.refetch}
          onAdd={openNew}
          onOpen={(recordId) => openAgentPage(agent, 'routine', { recordId })}
        />
      )}
      {quietHours && (
        <Note glyph={GLYPHS.shield2}>
          {t('mobile.agentPage.routines.quietHours', {
            start: quietHours.start,
            end: quietHours.end,
          })}
        </Note>
      )}
    </AgentPageScreen>
  );
}

/** Pauses routines and lets them run again, several side by side. Each shows at once what the user has chosen. */
function useRoutineSwitches({ setActive, readAll }: ReturnType<typeof useAgentRoutineRecords>) {
  const { run, isBusyWith, error } = useChange();
  // Holds just the choices whose change is still under way, by routine id. A routine without an
  // entry goes by the list.
  const [chosen, setChosen] = useState<ReadonlyMap<string, boolean>>(new Map());
  return {
    error,
    isBusyWith,
    // A choice of false has to win over an active routine, which is why this tests for a missing
    // entry and not for a falsy one.
    isActive: ({ id, active }: SavedRoutine) => chosen.get(id) ?? active,
    async toggle(routine: SavedRoutine, active: boolean): Promise<void> {
      const { id } = routine;
      // One change at a time for each routine. The check is by id, so a pending change to one
      // doesn't block another.
      if (isBusyWith(id)) return;
      haptics.selection();
      // Set before the request, so that the row moves at once. It copies the newest map, since
      // React sees a change only in a new object and a second switch may have added its own entry
      // meanwhile.
      setChosen((others) => new Map(others).set(id, active));
      await run(() => setActive(routine, active), {
        failed: 'mobile.agent.record.saveFailed',
        page: 'mobile.agent.info.routines.title',
        about: id,
        // Reads the routines anew and looks for the wanted result. For a pause it is true only if
        // the routine is still listed and its active is false; one that has been deleted gives
        // false.
        async hasHappened() {
          // The argument tells whether this is a webhook routine, so that the reading covers the
          // kind in question.
          const all = await readAll(isWebhookRoutine(routine));
          return all.some((other) => other.id === id && other.active === active);
        },
      });
      // Drops this entry alone, whether or not the change succeeded. After a failure the routine
      // returns to its old tab, because the list still has the old value. If the list didn't hold
      // the new value here after a success, the row would jump back.
      setChosen((others) => new Map([...others].filter(([other]) => other !== id)));
    },
  };
}

type RoutineListProps = {
  state: DataState;
  isPaused: boolean;
  /** Undefined until the server has told them. */
  routines: readonly SavedRoutine[] | undefined;
  /** The server is asked now, or as soon as it can be. */
  isAsked: boolean;
  switching: ReturnType<typeof useRoutineSwitches>;
  onRetry: () => unknown;
  onAdd: () => void;
  onOpen: (routineId: string) => void;
};

function RoutineList({
  state,
  isPaused,
  routines,
  isAsked,
  switching,
  onRetry,
  onAdd,
  onOpen,
}: RoutineListProps) {
  const { t } = useText();
  const failure = t('mobile.agent.info.routines.failed');
  if (!routines) {
    // The page itself says that the server is away.
    if (!isAsked) return null;
    // Whatever isn't a failure counts as still loading here, because there are no routines to show
    // yet.
    if (state !== 'failed') return <Skeleton rows={4} />;
    return <ErrorState message={failure} onRetry={() => onRetry()} />;
  }
  // Once there is a list, a failed reading only adds a note above it and the rows stay. The empty
  // active tab offers to add a routine, the empty paused tab doesn't. The rows get their active
  // value from the tab, which is right because the lists were split by the same choice.
  return (
    <>
      {state === 'failed' && <LoadFailedNote text={failure} onRetry={onRetry} />}
      {routines.length === 0 &&
        (isPaused ? (
          <EmptyState glyph={GLYPHS.alarm1} title={t('mobile.agentPage.routines.noPaused')} />
        ) : (
          <EmptyState
            glyph={GLYPHS.alarm1}
            title={t('mobile.agent.info.noRoutines')}
            action={t('mobile.agent.info.addRoutine')}
            onAction={onAdd}
          />
        ))}
      {routines.length > 0 && (
        <List>
          {routines.map((routine) => (
            <RoutineRow
              key={routine.id}
              routine={routine}
              active={!isPaused}
              disabled={switching.isBusyWith(routine.id)}
              onOpen={onOpen}
              onToggle={switching.toggle}
            />
          ))}
        </List>
      )}
    </>
  );
}

type RoutineRowProps = {
  routine: SavedRoutine;
  /** As the user has chosen, which the server may not know yet. */
  active: boolean;
  disabled: boolean;
  onOpen: (routineId: string) => void;
  /**
   * Takes the whole routine and not just its id, because the switch also needs to know what kind
   * of trigger it has.
   */
  onToggle: (routine: SavedRoutine, active: boolean) => void;
};

/**
 * The callbacks receive the routine or its id, so the list can hand the same functions to each
 * row. A new closure for each row would make memo useless.
 */
export const RoutineRow = memo(function RoutineRow({
  routine,
  active,
  disabled,
  onOpen,
  onToggle,
}: RoutineRowProps) {
  const { t } = useText();
  const { id, name } = routine;
  // The subtitle follows the active value given by the list, not the one in the routine, which may
  // lag behind. A paused routine shows that word in place of its schedule. While a change is
  // pending, neither the toggle nor the row itself takes a press.
  return (
    <ControlRow
      title={name}
      subtitle={
        active ? scheduleSummary(t, scheduleOf(routine)) : t('mobile.server.routines.status.paused')
      }
      leading={<IconTile glyph={GLYPHS.alarm1} />}
      trailing={
        <Toggle
          label={t('mobile.agentPage.routines.toggle', { name })}
          value={active}
          disabled={disabled}
          onChange={(value) => onToggle(routine, value)}
        />
      }
      disabled={disabled}
      onPress={() => onOpen(id)}
    />
  );
});
