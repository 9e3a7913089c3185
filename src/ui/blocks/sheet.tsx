import { createContext, type ReactNode, use, useEffect, useRef } from 'react';
import { KeyboardAvoidingView, Modal, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useText } from '#/i18n/text-bundle';
import { useModalTurn } from '#/platform/modal-turns';
import { useBackSteps } from '#/shared/lib/back-steps';
import { useCloseWithScreen } from '#/shared/lib/use-close-with-screen';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { Icon } from '../primitives/icon';
import { Press } from '../primitives/press';
import { PressTarget } from '../primitives/press-target';
import { Text } from '../primitives/text';
import { SPACE } from '../tokens';
import { List } from './list';
import { usePrimitiveStyles } from './primitive-styles';
import { useSheetStyles } from './sheet-styles';

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'flex-end' },
  panel: { maxHeight: '85%' },
  grabber: { marginBottom: SPACE.l },
  title: { paddingHorizontal: SPACE.xxl, paddingBottom: SPACE.m },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACE.l,
    paddingHorizontal: SPACE.xl,
    paddingVertical: SPACE.gutter,
  },
});

/** How many options stay in sight above the current one. */
const ROWS_BEFORE = 4;

export type SheetProps = {
  visible: boolean;
  /** The user asks to close the sheet; it stays until `visible` is false. */
  onClose: () => void;
  title?: string;
  /** What a screen reader calls a sheet that shows no title. */
  label?: string;
  /** What the content is about: something else is shown from its top. */
  subject?: string | number;
  children?: ReactNode;
};

const ScrollContext = createContext<(y: number) => void>(() => {});

/** A panel that slides up from the bottom edge over the dimmed screen. */
export function Sheet({ visible, onClose, title, label, subject, children }: SheetProps) {
  const { t } = useText();
  const sheet = useSheetStyles();
  const { bottom } = useSafeAreaInsets();
  const turn = useModalTurn(visible);
  useCloseWithScreen(visible, onClose);
  useBackSteps(visible ? 1 : 0, onClose);
  const scroller = useRef<ScrollView>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: the subject is what it waits for.
  useEffect(() => scroller.current?.scrollTo({ y: 0, animated: false }), [subject]);
  return (
    <Modal
      {...turn}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      aria-label={title ?? label}
      onRequestClose={onClose}
    >
      <KeyboardAvoidingView
        behavior="padding"
        // On an iPhone it can still be pressed while it slides out.
        onStartShouldSetResponderCapture={() => !visible}
        style={styles.layer}
      >
        <PressTarget
          accessibilityRole="button"
          accessibilityLabel={t('common.close')}
          onPress={onClose}
          style={sheet.scrim}
        />
        <View style={[sheet.panel, styles.panel, { paddingBottom: bottom + SPACE.l }]}>
          <View style={[sheet.grabber, styles.grabber]} />
          {title ? (
            <Text variant="rowTitle" accessibilityRole="header" style={styles.title}>
              {title}
            </Text>
          ) : null}
          <ScrollView
            ref={scroller}
            alwaysBounceVertical={false}
            keyboardShouldPersistTaps="handled"
          >
            <ScrollContext
              value={(y) => scroller.current?.scrollTo({ y: Math.max(0, y), animated: false })}
            >
              {children}
            </ScrollContext>
          </ScrollView>
        </View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

export type SheetAction = {
  /** Handed to `onSelect`. */
  key: string;
  label: string;
  glyph?: IconGlyph;
  destructive?: boolean;
  disabled?: boolean;
  selected?: boolean;
  /** Of a label in another language than the app's, for a screen reader. */
  lang?: string;
};

export type ActionSheetProps = Omit<SheetProps, 'children'> & {
  actions: readonly SheetAction[];
  /** Runs right after `onClose`, while the sheet still slides out. */
  onSelect: (key: string) => void;
};

/** A sheet with a list of actions to pick one from. */
export function ActionSheet({ actions, onSelect, ...sheet }: ActionSheetProps) {
  const pick = (key: string) => {
    sheet.onClose();
    onSelect(key);
  };
  return (
    <Sheet {...sheet}>
      <List>
        {actions.map((action) => (
          <ActionRow key={action.key} action={action} onPress={() => pick(action.key)} />
        ))}
      </List>
    </Sheet>
  );
}

export function ActionRow({ action, onPress }: { action: SheetAction; onPress: () => void }) {
  const { label, glyph, destructive, disabled, selected, lang } = action;
  const scrollTo = use(ScrollContext);
  return (
    <Press
      // An iPhone takes the one, a browser the other.
      {...(lang && { accessibilityLanguage: lang, lang })}
      accessibilityRole="button"
      accessibilityState={{ disabled, selected }}
      disabled={disabled}
      // A long list opens where the current choice is.
      onLayout={({ nativeEvent: { layout } }) => {
        if (selected) scrollTo(layout.y - ROWS_BEFORE * layout.height);
      }}
      onPress={onPress}
      style={[styles.action, usePrimitiveStyles().rowPress]}
    >
      {glyph && <Icon glyph={glyph} tone={destructive ? 'bad' : 'text2'} />}
      <Text variant="rowTitle" weight="500" tone={destructive ? 'bad' : 'text'} flex={1}>
        {label}
      </Text>
      {/* A glyph of its own says it already. */}
      {selected && !glyph && <Icon glyph={GLYPHS.check} tone="accentText" />}
    </Press>
  );
}
