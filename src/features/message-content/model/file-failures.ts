import { currentText } from '#/i18n/text-bundle';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { watchAccount } from '#/shared/lib/watch-account';

/** Tells the user that something they did with a file has failed. */
export function reportFileFailure(error: unknown, title: string): void {
  const { t, errorMessage } = currentText();
  haptics.notification('error');
  showFailureAlert(error, 'other', title, errorMessage(error, t('mobile.chat.tryAgain')));
}

/** Whether that has worked. Else the user is told, unless they have signed out meanwhile. */
export async function worksOrTells(work: Promise<unknown>, title: string): Promise<boolean> {
  const account = watchAccount();
  try {
    await work;
    return true;
  } catch (error) {
    if (!account.hasGone()) reportFileFailure(error, title);
    return false;
  } finally {
    account.stop();
  }
}
