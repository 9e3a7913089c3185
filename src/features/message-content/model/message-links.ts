import { parseWebAddress } from '#/contracts/values/web-address';
import { currentText } from '#/i18n/text-bundle';
import { openOutside } from '#/platform/outside-address';
import { showFailureAlert } from '#/shared/errors/failure-alert';
import { haptics } from '#/shared/lib/haptics';

const SCHEMES = new Set(['https:', 'http:', 'mailto:']);

/** The address that a link in a message opens; null for one that stays in the app, or does more than open. */
export function messageLinkAddress(href: string): string | null {
  const url = parseWebAddress(href);
  return url && SCHEMES.has(url.protocol) ? url.href : null;
}

/** Opens the address in the app that handles it. */
export async function openMessageLink(address: string): Promise<void> {
  haptics.impact('soft');
  try {
    await openOutside(address);
  } catch (error) {
    haptics.notification('error');
    const { t } = currentText();
    const title = t('mobile.chat.markdown.linkFailedTitle');
    showFailureAlert(error, 'browser', title, t('mobile.chat.markdown.linkFailedMessage'));
  }
}
