import { useText } from '#/i18n/text-bundle';
import { Chip, Header, IconButton } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';

type Props = { name: string; isPaused: boolean; isLive: boolean; onOpenOptions: () => void };

/** Whose browser it is, and whether the picture moves. */
export function BrowserViewHeader({ name, isPaused, isLive, onOpenOptions }: Props) {
  const { t } = useText();
  return (
    <Header
      title={t('mobile.more.browser.title', { name })}
      back
      right={
        <>
          {isPaused && <Chip label={t('mobile.more.browser.paused')} />}
          {isLive && <Chip label={t('mobile.more.browser.live')} tone="ok" />}
          <IconButton
            glyph={GLYPHS.dotsThree}
            label={t('mobile.browser.options')}
            onPress={onOpenOptions}
          />
        </>
      }
    />
  );
}
