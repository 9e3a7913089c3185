import { useRef, useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { afterSave, draftIn, followRecord, isSame, openForm } from './form-rules';
import { type ChangeOptions, useChange } from './use-change';

type Fields<Held> = Partial<NonNullable<Held>>;

export type Setting<Held> = {
  /** Optimistic: what the user has chosen, from the press on; as `held` while there is no record. */
  value: Held;
  /**
   * True once the server has it. What is chosen already is not sent. A function is for a list that is saved as a whole:
   * with `read`, it gets what others have made of that by now.
   */
  set(change: Fields<Held> | ((latest: NonNullable<Held>) => Fields<Held>)): Promise<boolean>;
  isBusy: boolean;
  error: string | null;
  newsAt: number;
};

export type SettingOptions<Held> = {
  /** What the user is told where a failure has no better words of its own. */
  failed: MobileKey;
  /** The title of an alert that tells it, where the page has no place for a sentence. */
  alert?: MobileKey;
  /** Reads the record again, for when only the answer got lost; throws when that fails. */
  read?: () => Promise<Held | null | undefined>;
} & Pick<ChangeOptions, 'failedParams' | 'isFelt' | 'page'>;

/**
 * The switches and choices of one record, each saved at once. `save` gets what was changed alone, and puts the
 * answer where `held` is from.
 *
 * ```tsx
 * const settings = useQuery({ queryKey, queryFn: () => loadSettings(serverId) });
 * const { value, set, isBusy, error } = useSetting(
 *   settings.data,
 *   async (change) => putAnswer(queryKey, saveSettings(serverId, change)),
 *   {
 *     failed: 'mobile.server.settings.saveFailed',
 *     read: async () => (await settings.refetch({ throwOnError: true })).data,
 *   },
 * );
 *
 * <ToggleRow
 *   title={t('mobile.server.settings.computerUse')}
 *   value={value?.computerUse ?? false}
 *   disabled={isBusy}
 *   onChange={(computerUse) => set({ computerUse })}
 * />
 * ```
 */
export function useSetting<Held extends object | null | undefined>(
  held: Held,
  save: (change: Fields<Held>) => Promise<unknown>,
  { read, ...options }: SettingOptions<Held>,
): Setting<Held> {
  const { run, isBusy, error, newsAt } = useChange();
  const [opened, setForm] = useState(() => openForm(held));
  // Until `held` says so, it says what the user has chosen.
  const form = followRecord(opened, held);
  if (form !== opened) setForm(form);
  const [missed, setMissed] = useState<Fields<Held> | null>(null);
  // Known at once, while the state waits for the next drawing.
  const isSetting = useRef(false);

  const isIn = (record: Held | null | undefined, change: Fields<Held>): boolean =>
    !!record && isSame({ ...record, ...change }, record);

  const value = held && draftIn(form);
  return {
    value,
    async set(change) {
      if (!value || isSetting.current) return false;
      let fields = typeof change === 'function' ? change(value) : change;
      if (isIn(value, fields)) return true;
      isSetting.current = true;
      setMissed(null);
      const choose = (chosen: Fields<Held>) => {
        fields = chosen;
        setForm((current) => ({ ...current, typed: chosen }));
      };
      choose(fields);
      const send = async () => {
        const latest = typeof change === 'function' && (await read?.());
        if (latest) choose(change(latest));
        return save(fields);
      };
      const hasWorked = await run(send, {
        ...options,
        hasHappened: read && (async () => isIn(await read(), fields)),
      });
      isSetting.current = false;
      setForm((current) => (hasWorked ? afterSave(current, fields) : { ...current, typed: {} }));
      if (!hasWorked) setMissed(fields);
      return hasWorked;
    },
    isBusy,
    // The answer alone had got lost when the record has come to say so.
    error: missed && isIn(held, missed) ? null : error,
    newsAt,
  };
}
