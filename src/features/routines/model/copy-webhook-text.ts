import { currentText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

/** Copies the address or the secret of a webhook. Gives whether that has worked; if not, the user is told. */
export async function copyWebhookText(text: string): Promise<boolean> {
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
