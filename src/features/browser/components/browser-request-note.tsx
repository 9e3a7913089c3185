/*
 * Picks the one sentence that says what the agent needs from the user, and shows it as a note that
 * vanishes when there is nothing to say.
 */
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import type { BrowserControl } from '../model/use-browser-control';

type Props = { name: string; control: Pick<BrowserControl, 'takeover' | 'isElsewhere' | 'secret'> };

/** What the agent waits for; undefined when it needs nobody. */
export function useRequestText({ name, control }: Props): string | undefined {
  const { t, format } = useText();
  const { takeover, isElsewhere, secret } = control;
  // The order of the checks is the precedence: isElsewhere hides a takeover, and a takeover hides
  // a plain secret, so one text at most comes out.
  if (isElsewhere) return t('mobile.more.browser.otherTabNote', { name });
  if (takeover) {
    const text = t('mobile.more.browser.takeoverNote', { name });
    const reload = t('mobile.chat.browserSecret.takeoverReload');
    return takeover.secret?.requiresReload ? format.sentences(text, reload) : text;
  }
  return secret && t('mobile.more.browser.secretNote', { name, origin: secret.origin });
}

export function BrowserRequestNote(props: Props) {
  const text = useRequestText(props);
  return text ? <Note tone={props.control.takeover ? 'warn' : 'info'}>{text}</Note> : null;
}
