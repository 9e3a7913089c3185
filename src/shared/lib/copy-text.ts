import { currentText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { showFailureAlert } from '../errors/failure-alert';
import { haptics } from './haptics';

/** Copies a text. Gives whether that has worked; if not, the user is told. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await clipboard.write(text);
    haptics.notification('success');
    return true;
  } catch (error) {
    haptics.notification('error');
    showFailureAlert(error, 'other', currentText().t('mobile.agent.webhook.copyFailed'));
    return false;
  }
}
