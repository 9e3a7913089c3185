import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui';
import type { BrowserControl } from '../model/use-browser-control';

type Props = { name: string; control: Pick<BrowserControl, 'takeover' | 'secret'> };

/** What the agent waits for. */
export function BrowserRequestNote({ name, control: { takeover, secret } }: Props) {
  const { t } = useText();
  if (takeover) {
    const note = t('mobile.more.browser.takeoverNote', { name });
    const reload = t('mobile.chat.browserSecret.takeoverReload');
    return <Note tone="warn">{takeover.secret?.requiresReload ? `${note} ${reload}` : note}</Note>;
  }
  if (!secret) return null;
  return <Note>{t('mobile.more.browser.secretNote', { name, origin: secret.origin })}</Note>;
}
