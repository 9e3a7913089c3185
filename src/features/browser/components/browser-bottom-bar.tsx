/*
 * Draws the row of buttons under the remote browser and picks the set that fits the moment: one
 * button without a tab, page controls while the user drives, and pause, take over and stop
 * otherwise. State and actions come in through the props, and the parts below pass presses on to
 * them. The bar keeps no record of its own of who drives; it only holds back touches for a while
 * when the buttons may have changed places.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SECOND_TAP_MS } from '#/base/second-tap';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import { useTimeToRead } from '#/shared/time/use-time-to-read';
import { ComposerBar } from '#/ui/blocks/composer';
import { Button } from '#/ui/blocks/controls';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { type BrowserControl, handBackLabel } from '../model/use-browser-control';
import type { BrowserTabCommands } from '../model/use-browser-tab-commands';
import type { RemoteKeyboard } from '../model/use-remote-keyboard';

type Props = {
  hasTab: boolean;
  /**
   * While false, the page controls of a driving user are disabled; handing back does not depend on
   * it.
   */
  isLive: boolean;
  control: BrowserControl;
  commands: BrowserTabCommands;
  keyboard: RemoteKeyboard;
  onOpenClipboard: () => void;
  onStop: () => void;
};

/** What the user can do: open a tab, take over, or drive. */
export function BrowserBottomBar(props: Props) {
  // These three make up the key whose change starts the wait again. For a driving user with a null
  // takeover and isElsewhere false, the key reads "driving,,false"; a takeover request puts its
  // own key in the middle, so a second request counts as a change even if the role stays the same.
  const { role, takeover, isElsewhere } = props.control;
  const bottomInset = useComposerInset();
  // Where one button was pressed, another one stands next: "Done" in place of "Show tab".
  const isRead = useTimeToRead(
    [role, takeover && requestKey(takeover), isElsewhere].join(),
    SECOND_TAP_MS,
  );
  // The missing tab is checked first, so the role has no say without one. Every role but
  // 'driving', 'paused' included, gets the watching buttons.
  const buttons = (): ReactNode => {
    if (!props.hasTab) return <NewTabButton {...props} />;
    return props.control.role === 'driving' ? (
      <DrivingButtons {...props} />
    ) : (
      <WatchingButtons {...props} />
    );
  };
  // With 'none', the buttons stay visible but take no touches, so the second half of a double tap
  // can't press the button that has just appeared.
  return (
    <View style={{ pointerEvents: isRead ? 'auto' : 'none' }}>
      <ComposerBar bottomInset={bottomInset}>{buttons()}</ComposerBar>
    </View>
  );
}

function NewTabButton({ commands }: Props) {
  const { t } = useText();
  // The tap is felt at once, without waiting for the tab; progress shows through
  // commands.openingTab.
  const open = () => {
    haptics.impact('soft');
    void commands.openTab();
  };
  return (
    <Button
      flex
      variant="primary"
      glyph={GLYPHS.plus}
      label={t('mobile.browser.tabs.new')}
      loading={commands.openingTab}
      onPress={open}
    />
  );
}

/**
 * The last button depends on the takeover: with one, handing back answers that request and shows
 * its progress through isAnswering; without one, there is no request to answer, and giveBack is
 * called instead.
 */
function DrivingButtons({ isLive, control, commands, keyboard, onOpenClipboard }: Props) {
  const { t } = useText();
  return (
    <>
      <IconButton
        glyph={GLYPHS.chevronLeft}
        label={t('mobile.browser.previousPage')}
        disabled={!isLive}
        onPress={() => commands.navigate('back')}
      />
      <IconButton
        glyph={GLYPHS.chevronRight}
        label={t('mobile.browser.nextPage')}
        disabled={!isLive}
        onPress={() => commands.navigate('forward')}
      />
      <IconButton
        glyph={GLYPHS.clipboard}
        label={t('mobile.browser.clipboard')}
        disabled={!isLive}
        onPress={onOpenClipboard}
      />
      <IconButton
        glyph={GLYPHS.keyboard}
        tone={keyboard.isShown ? 'accentText' : undefined}
        label={t(
          keyboard.isShown ? 'mobile.browser.keyboard.hide' : 'mobile.browser.keyboard.show',
        )}
        disabled={!isLive}
        onPress={keyboard.toggle}
      />
      {control.takeover ? (
        <Button
          flex
          variant="primary"
          label={t(handBackLabel(control))}
          loading={control.isAnswering}
          onPress={control.handBack}
        />
      ) : (
        <Button
          flex
          variant="primary"
          label={t('mobile.more.browser.handBack')}
          onPress={control.giveBack}
        />
      )}
    </>
  );
}

/**
 * While an answer is on its way, taking over shows as loading and stopping is disabled, but
 * pausing stays possible.
 */
function WatchingButtons({ control, onStop }: Props) {
  const { t } = useText();
  const isPaused = control.role === 'paused';
  return (
    <>
      <IconButton
        glyph={isPaused ? GLYPHS.play : GLYPHS.pause}
        label={t(isPaused ? 'mobile.more.browser.resume' : 'mobile.more.browser.pause')}
        onPress={control.togglePause}
      />
      <Button
        flex
        variant="primary"
        label={t('mobile.chat.browserSecret.takeOver')}
        loading={control.isAnswering}
        onPress={control.takeOver}
      />
      <IconButton
        glyph={GLYPHS.xmark}
        label={t('mobile.more.browser.stop')}
        disabled={control.isAnswering}
        onPress={onStop}
      />
    </>
  );
}
