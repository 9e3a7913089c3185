import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

/** Tells the user that something they did with a file has failed. */
export function reportFileFailure(error: unknown, title: string): void {
  const { t, errorMessage } = currentText();
  haptics.notification('error');
  showFailureAlert(error, 'other', title, errorMessage(error, t('mobile.chat.tryAgain')));
}
