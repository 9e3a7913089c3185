import { useText } from '#/i18n/text-bundle';
import type { BrowserControl } from './use-browser-control';

/** What the agent waits for; undefined when it needs nobody. */
export function useBrowserRequestText(
  name: string,
  { takeover, isElsewhere, secret }: Pick<BrowserControl, 'takeover' | 'isElsewhere' | 'secret'>,
  /** How to use the pointer; null where there is none. */
  pointerHint: string | null,
): string | undefined {
  const { t, format } = useText();
  if (isElsewhere) return t('mobile.more.browser.otherTabNote', { name });
  if (!takeover)
    return secret && t('mobile.more.browser.secretNote', { name, origin: secret.origin });
  return format.sentences(
    t('mobile.more.browser.takeoverNote', { name }),
    ...(pointerHint ? [pointerHint] : []),
    ...(takeover.secret?.requiresReload ? [t('mobile.chat.browserSecret.takeoverReload')] : []),
  );
}
