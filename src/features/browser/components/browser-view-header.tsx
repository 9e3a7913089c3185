import { useText } from '#/i18n/text-bundle';
import { Chip } from '#/ui/blocks/controls';
import { Header, IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';

type Props = {
  name: string;
  /** What the agent waits for, where there is no other place to say it. */
  subtitle?: string;
  isPaused: boolean;
  isLive: boolean;
  onOpenOptions: () => void;
};

/** Whose browser it is, and whether the picture moves. */
export function BrowserViewHeader(props: Props) {
  const { name, subtitle, isPaused, isLive, onOpenOptions } = props;
  const { t } = useText();
  return (
    <Header
      title={t('mobile.more.browser.title', { name })}
      subtitle={subtitle}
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
