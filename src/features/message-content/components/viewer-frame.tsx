/*
 * Lays one thing over the whole screen, below a bar with a close button, an optional title and the
 * caller's actions. The frame has no open state of its own: it counts as open while it is mounted,
 * so the caller closes it by no longer rendering it. The close button, the system's request to
 * close and both closing hooks share one `onClose`. `ViewerActions` supplies a share and a save
 * button for the bar and takes its whole state from props.
 */
import type { ReactNode } from 'react';
import { Modal, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/i18n/text-bundle';
import { useModalTurn } from '#/platform/modal-turns';
import { useBackSteps } from '#/shared/lib/back-steps';
import { useCloseWithScreen } from '#/shared/lib/use-close-with-screen';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { useColors } from '#/ui/theme';

/** The height of the bar above what is shown. */
export const VIEWER_BAR = 56;

type ViewerFrameProps = {
  /** Between the button that closes the viewer and those on the right. */
  title?: ReactNode;
  actions: ReactNode;
  children: ReactNode;
  onClose: () => void;
};

/** Covers the whole screen with one thing to look at. */
export function ViewerFrame({ title, actions, children, onClose }: ViewerFrameProps) {
  const { t } = useText();
  const colors = useColors();
  // The modal reaches beneath the system's bars, so the insets have to be kept free here. With a
  // top inset of 47, the content begins at 47 + 56 = 103.
  const { top, bottom } = useSafeAreaInsets();
  useBackSteps(1, onClose);
  useCloseWithScreen(true, onClose);
  // On Android a modal has a native view tree of its own, so gestures inside it need a gesture
  // root within the modal.
  return (
    <Modal
      {...useModalTurn(true)}
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      <GestureHandlerRootView
        accessibilityViewIsModal
        style={{ flex: 1, paddingTop: top, backgroundColor: colors.canvas }}
      >
        <HStack height={VIEWER_BAR} px="m" gap="xs">
          <IconButton glyph={GLYPHS.xmark} label={t('common.close')} onPress={onClose} />
          <HStack flex={1} justify="center">
            {title}
          </HStack>
          {actions}
        </HStack>
        <View style={{ flex: 1 }}>{children}</View>
        <View style={{ height: bottom }} />
      </GestureHandlerRootView>
    </Modal>
  );
}

type ViewerActionsProps = {
  shareLabel: string;
  saveLabel: string;
  /** The file isn't there yet, or is on its way elsewhere. */
  busy: boolean;
  /**
   * Disables saving alone; a saved file can still be shared.
   */
  saved: boolean;
  onShare: () => void;
  onSave: () => void;
};

export function ViewerActions(props: ViewerActionsProps) {
  const { shareLabel, saveLabel, busy, saved, onShare, onSave } = props;
  const { t } = useText();
  return (
    <>
      <IconButton glyph={GLYPHS.share} label={shareLabel} disabled={busy} onPress={onShare} />
      <IconButton
        glyph={saved ? GLYPHS.check : GLYPHS.download}
        label={saved ? t('mobile.chat.imageViewer.saved') : saveLabel}
        disabled={busy || saved}
        onPress={onSave}
      />
    </>
  );
}
