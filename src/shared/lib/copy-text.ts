import type { MobileKey } from '#/i18n/mobile-translate';
import { currentText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { showFailureAlert } from '../errors/failure-alert';
import { haptics } from './haptics';

export type CopyRules = {
  /** The title of the alert that tells of a failure. */
  failed?: MobileKey;
  /** What it says below. */
  failedBody?: MobileKey;
  /** What the user feels when it has worked. */
  feel?: () => void;
};

/** Copies a text. Gives whether that has worked; if not, the user is told. */
export async function copyText(text: string, rules: CopyRules = {}): Promise<boolean> {
  const { failed = 'mobile.agent.webhook.copyFailed', failedBody, feel } = rules;
  try {
    await clipboard.write(text);
  } catch (error) {
    haptics.notification('error');
    const { t } = currentText();
    showFailureAlert(error, 'other', t(failed), failedBody && t(failedBody));
    return false;
  }
  if (feel) feel();
  else haptics.notification('success');
  return true;
}
