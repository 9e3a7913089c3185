import { useRef, useState } from 'react';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { refusalOfSchedule } from '#/features/schedules/model/refused-schedule';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { currentText } from '#/i18n/text-bundle';
import { phoneLocale } from '#/platform/phone-locale';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { goBack } from '#/shared/lib/go-back';
import { lastError } from '#/shared/lib/last-error';
import { putAnswer } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';
import { useEditor } from '#/shared/lib/use-editor';
import { useSetting } from '#/shared/lib/use-setting';
import { withinTime } from '#/shared/lib/within-time';
import type { ResultChoice } from './result-places';
import {
  comparedRoutineDraft,
  eventRoutineInput,
  holdsRoutineInput,
  isSavedAsEvent,
  isWebhookRoutine,
  type RoutineDraft,
  type RoutineInput,
  routineChanges,
  routineDraft,
  routineInput,
  type SavedRoutine,
} from './routine-form';
import { CLOCKS_APART_MS, type RoutineRecords } from './use-routine-records';

/** Where the replies of a new routine go; a saved one is told that at once. */
type FormDraft = RoutineDraft & { destination: ResultChoice };

const failed = 'mobile.agent.record.saveFailed';

/** The form of a routine, and all else that its page can change. Without an id, it makes a new one. */
export function useRoutineForm(
  records: RoutineRecords,
  routineId: string | null,
  available: boolean,
) {
  const actions = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const { owner, serverId } = records;
  const { canManageMissedRuns } = useServerChecks(serverId, 'canManageMissedRuns');
  const recoversRuns = canManageMissedRuns && records.knowsAll;

  /** The last answer, for as long as no list has it. */
  const [answer, setAnswer] = useState<SavedRoutine | null>(null);
  const listed = routineId ? records.find(routineId) : null;
  const isBetweenLists = answer !== null && isWebhookRoutine(answer) && !records.knowsAll;
  const saved = isBetweenLists && routineId ? answer : listed;

  /** Known once only, and nowhere but here. */
  const [secret, setSecret] = useState<string | null>(null);
  const [timezone] = useState(phoneLocale.timeZone);

  const toggle = useSetting(
    saved && { active: saved.active },
    async ({ active = false }) => saved && records.setActive(saved, active),
    {
      failed,
      page: 'mobile.agent.info.routines.title',
      async read() {
        const all = await records.readAll(!!saved && isWebhookRoutine(saved));
        const latest = all.find(({ id }) => id === routineId);
        return latest && { active: latest.active };
      },
    },
  );

  /** What was there before this form sent anything; null until then. */
  const others = useRef<ReadonlySet<string>>(null);
  /** The new one, as soon as the server is known to have it. */
  const made = useRef<string>(null);
  const send = async (
    input: RoutineInput,
    record: SavedRoutine | null,
  ): Promise<SavedRoutine | null> => {
    if (!record) others.current ??= new Set((await records.readAll()).map(({ id }) => id));
    if (isSavedAsEvent(input, record, recoversRuns)) {
      const active = toggle.value?.active ?? record?.active ?? true;
      const { routine, secret: told } = await actions.saveEventRoutine(
        eventRoutineInput(input, record, { owner, active, recoversRuns }),
        serverId,
      );
      if (told || routine.trigger.kind === 'schedule') setSecret(told);
      setAnswer(routine);
      made.current = routine.id;
      await records.keep(routine);
      return routine;
    }
    if (record) return records.update(record.id, routineChanges(input, record));
    const { trigger, name, instruction, timezone: zone } = input;
    if (trigger.kind === 'webhook') return null;
    const { schedule } = trigger;
    return records.create({ name, instruction, active: true, timezone: zone, schedule });
  };
  const form = useEditor<SavedRoutine, FormDraft, RoutineInput>({
    record: saved,
    draftOf: (record) => ({ ...routineDraft(record, timezone), destination: null }),
    inputOf: routineInput,
    compared: ({ destination, ...draft }) => [comparedRoutineDraft(draft), destination],
    sets: ['filters'],
    available,
    async save(input, record) {
      try {
        return await send(input, record);
      } catch (error) {
        const { trigger } = input;
        const schedule = trigger.kind === 'schedule' ? trigger.schedule : null;
        throw refusalOfSchedule(error, schedule, input.timezone);
      }
    },
    async find(input, record) {
      const all = await records.readAll(input.trigger.kind === 'webhook');
      if (record) return all.find(({ id }) => id === record.id) ?? null;
      const isNew = ({ id }: SavedRoutine) => others.current !== null && !others.current.has(id);
      const found = all.find((routine) => isNew(routine) && holdsRoutineInput(routine, input));
      made.current = found?.id ?? null;
      return found ?? null;
    },
    failed,
  });

  /** The routine is there, whatever becomes of this. */
  const sendDestination = async (id: string, destination: ResultChoice) => {
    const agentId = owner.id;
    const place = { agentId, routineId: id, destination };
    await form.run(
      async () => {
        try {
          await putAnswer(
            queryKeys.agentRoutineResultDestination(scope, serverId, agentId, id),
            await withinTime(actions.setRoutineResultDestination(place, serverId)),
          );
        } catch (error) {
          const { t } = currentText();
          const title = t('mobile.agent.record.resultDestination');
          const message = t('mobile.agent.record.resultDestination.createFailed');
          showFailureAlert(error, 'other', title, message);
        }
      },
      { failed, isFelt: () => false },
    );
  };

  const test = useChange();
  const [hasStarted, setStarted] = useState(false);
  /** When the last test was known to have started. */
  const lastTestAt = useRef(0);
  const rotation = useChange();
  const routine = form.record;
  /** A new one is there. Its page only shows the address and the secret still. */
  const isMade = routineId === null && routine !== null;

  return {
    // The save sends what the switch shows, which has to be settled. It holds nobody who wants to leave.
    form: { ...form, canSave: form.canSave && !toggle.isBusy },
    toggle,
    /** Some list has it, or the last answer. */
    isListed: !!saved,
    recoversRuns,
    owner,
    routine,
    isMade,
    secret,
    forgetSecret: () => setSecret(null),
    error: lastError(form, toggle, rotation, test),

    async save(): Promise<void> {
      const { destination, trigger } = form.draft;
      if (toggle.isBusy) return;
      if (!(await form.save()) || routineId !== null) return;
      if (destination && made.current) await sendDestination(made.current, destination);
      if (trigger === 'schedule') form.leave(goBack);
    },

    isTesting: test.isBusy,
    hasStarted,
    async test(): Promise<void> {
      if (!routine) return;
      const from = Math.max(Date.now() - CLOCKS_APART_MS, lastTestAt.current);
      const send = () => {
        setStarted(false);
        return records.test(routine);
      };
      const hasWorked = await test.run(send, {
        failed: 'mobile.agent.record.testFailed',
        hasHappened: () => records.hasTestSince(routine, from),
        // The run that an earlier press has started is the one that the user wants.
        amend() {},
        addsOne: true,
      });
      if (!hasWorked) return;
      lastTestAt.current = Date.now();
      setStarted(true);
    },

    isRotating: rotation.isBusy,
    async rotate(): Promise<void> {
      if (!routine) return;
      const send = async () => {
        const told = await actions.rotateEventRoutineSecret({ id: routine.id, owner }, serverId);
        setSecret(told.secret);
      };
      await rotation.run(send, {
        failed: 'mobile.agent.webhook.rotateFailed',
        // The answer alone tells the secret: who has not got it needs another one.
        hasHappened: () => false,
      });
    },

    async remove(): Promise<void> {
      if (!routine) return;
      const { id } = routine;
      const isGone = await form.run(() => records.remove(routine), {
        failed: 'mobile.agent.menu.actionFailed',
        isGone: async () =>
          !(await records.readAll(isWebhookRoutine(routine))).some((other) => other.id === id),
      });
      if (!isGone) return;
      form.leave(() => {
        goBack();
        // Not before: the page would say that its routine is gone.
        void records.forget(id);
      });
    },
  };
}

export type RoutineForm = ReturnType<typeof useRoutineForm>;
