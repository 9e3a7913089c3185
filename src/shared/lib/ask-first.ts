import { currentText } from '#/i18n/text-bundle';
import { untilLayersGone } from '#/platform/modal-turns';
import { showWarningAlert } from '../errors/failure-alert';

export type Question = {
  title: string;
  body?: string;
  /** The button that does it. */
  yes: string;
  /** The other one, which else says "Cancel". */
  no?: string;
  /** Nothing gets lost by it: the button then looks like any other. */
  isHarmless?: boolean;
  /** It belongs to the app's lock, and works while that keeps the user out. */
  isOfLock?: boolean;
};

/**
 * Asks before something is lost. Also after a choice in a sheet: it waits until that is gone.
 *
 * ```ts
 * const question = { title: t('…deleteTitle', { name }), body: t('…deleteBody'), yes: t('common.delete') };
 * if (await askFirst(question)) await run(() => deleteNote(id), { failed: '…deleteFailed' });
 * ```
 */
export async function askFirst({ yes, isHarmless, ...question }: Question): Promise<boolean> {
  return (await askWhich({ ...question, ways: [{ text: yes, way: true, isHarmless }] })) ?? false;
}

type Ways<Way> = Omit<Question, 'yes' | 'isHarmless'> & {
  /** One or two: an alert has three buttons at most. */
  ways: readonly { text: string; way: Way; isHarmless?: boolean }[];
};

/** As `askFirst`, for what can be done in two ways. Null after a change of mind. */
export async function askWhich<Way>({
  title,
  body,
  ways,
  no = currentText().t('common.cancel'),
  isOfLock,
}: Ways<Way>): Promise<Way | null> {
  await untilLayersGone();
  return new Promise((answer) => {
    showWarningAlert(
      'other',
      title,
      body,
      [
        { text: no, style: 'cancel', onPress: () => answer(null) },
        ...ways.map(({ text, way, isHarmless }) => ({
          text,
          style: isHarmless ? ('default' as const) : ('destructive' as const),
          onPress: () => answer(way),
        })),
      ],
      { onDismiss: () => answer(null), isOfLock },
    );
  });
}
