/*
 * Draws the screens of links that need no sign-in, on one shared frame. LinkFrame puts a header on
 * top, then the content, an error note if there is one, and the main button above the button that
 * closes. PluginLinkView fills it with an explanation and a button that opens the system browser,
 * while UnavailableLinkView has only an explanation. Closing is left to the caller through
 * onClose, so the frame knows nothing of routes or of the remembered link.
 */
import { type ReactNode, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { systemBrowser } from '#/platform/system-browser';
import { haptics } from '#/shared/lib/haptics';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { CallToAction } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';

export type LinkFrameProps = {
  title: string;
  children: ReactNode;
  /**
   * Undefined leaves the note out; an empty string would still draw one.
   */
  error?: string;
  /** The main button, above the one that closes. */
  action?: ReactNode;
  /** Nothing may be closed now. */
  busy?: boolean;
  /**
   * Called by the header's back button as well as the one below. Since busy disables only the
   * lower one, a caller that sets busy has to ignore this call for as long.
   */
  onClose: () => void;
};

/** What the screens of all links have in common. */
export function LinkFrame({ title, children, error, action, busy, onClose }: LinkFrameProps) {
  const { t } = useText();
  return (
    <Screen header={<Header title={title} back onBack={onClose} />}>
      {children}
      {error !== undefined && <Note tone="bad">{error}</Note>}
      <CallToAction>
        {action}
        <Button
          wide
          label={t('common.close')}
          disabled={busy}
          onPress={() => {
            haptics.impact('soft');
            onClose();
          }}
        />
      </CallToAction>
    </Screen>
  );
}

/** An app of the marketplace: its page is on the web. */
export function PluginLinkView({ url, onClose }: { url: string; onClose: () => void }) {
  const { t } = useText();
  const [error, setError] = useState<string>();
  async function view() {
    haptics.impact('soft');
    try {
      // A rejection from the browser ends up as a note on this screen, where the button can be
      // pressed again. Success does not call onClose, so the screen is still there when the user
      // returns.
      await systemBrowser.open(url);
    } catch {
      haptics.notification('error');
      setError(t('mobile.link.plugin.openFailed'));
    }
  }
  return (
    <LinkFrame
      title={t('mobile.link.plugin.title')}
      error={error}
      action={<Button variant="primary" wide label={t('mobile.link.plugin.view')} onPress={view} />}
      onClose={onClose}
    >
      <EmptyState
        glyph={GLYPHS.plug}
        title={t('mobile.link.plugin.title')}
        body={t('mobile.link.plugin.description')}
      />
    </LinkFrame>
  );
}

/**
 * Also shown for a link that has been forgotten, because readIncomingLink answers 'invalid' for an
 * id it no longer holds.
 */
export function UnavailableLinkView({ onClose }: { onClose: () => void }) {
  const { t } = useText();
  return (
    <LinkFrame title={t('mobile.link.unavailable.title')} onClose={onClose}>
      <EmptyState
        glyph={GLYPHS.noEntry}
        title={t('mobile.link.unavailable.title')}
        body={t('mobile.link.unavailable.description')}
      />
    </LinkFrame>
  );
}
