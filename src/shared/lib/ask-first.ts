import { currentText } from '#/i18n/text-bundle';
import { hasOpenLayer, whenLayersGone } from '#/platform/modal-turns';
import { showWarningAlert } from '../errors/failure-alert';
import { untilNextFrame } from './next-frame';

export type Question = {
  title: string;
  body?: string;
  /** The button that does it; the other one says "Cancel". */
  yes: string;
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
export async function askFirst(question: Question): Promise<boolean> {
  const { title, body, yes, isHarmless, isOfLock } = question;
  // A sheet in which this was chosen begins to slide out once it is drawn closed.
  if (hasOpenLayer()) await untilNextFrame();
  await new Promise<void>(whenLayersGone);
  return new Promise((answer) => {
    showWarningAlert(
      'other',
      title,
      body,
      [
        { text: currentText().t('common.cancel'), style: 'cancel', onPress: () => answer(false) },
        {
          text: yes,
          style: isHarmless ? 'default' : 'destructive',
          onPress: () => answer(true),
        },
      ],
      { onDismiss: () => answer(false), isOfLock },
    );
  });
}
