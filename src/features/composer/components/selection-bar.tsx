/*
 * Shows a row of chips for a selected text. A chip displays a translated label, but what it gives
 * to onAction is the entry that SELECTION_ACTION_INSTRUCTIONS has for its action. While canSend is
 * false these chips are disabled, yet the last one still ends the selection.
 */
import { memo } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { MobileKey } from '#/i18n/catalogs/en';
import { useText } from '#/i18n/text-bundle';
import { Chip } from '#/ui/blocks/controls';
import { SPACE } from '#/ui/tokens';
import type { ChatSelection } from '../model/composer-types';
import {
  SELECTION_ACTION_INSTRUCTIONS,
  type SelectionAction,
} from '../model/selection-instructions';

/**
 * The chips appear in this order. An action without a pair here gets no chip, and the type does
 * not complain.
 */
const LABELS: readonly [SelectionAction, MobileKey][] = [
  ['Explain', 'mobile.chat.selection.explain'],
  ['Improve', 'mobile.chat.selection.improve'],
  ['Shorten', 'mobile.chat.selection.shorten'],
  ['Tone', 'mobile.chat.selection.tone'],
  ['Grammar', 'mobile.chat.selection.grammar'],
];

/**
 * A ScrollView grows to fill its parent by default; flexGrow 0 keeps the bar as high as its chips.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  chips: { gap: SPACE.s, paddingHorizontal: SPACE.gutter, paddingBottom: SPACE.xs },
});

/** What the agent can do with the selected text. */
export const SelectionBar = memo(function SelectionBar(selection: ChatSelection) {
  const { canSend, onAction, onEnd } = selection;
  const { t } = useText();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      role="group"
      accessibilityLabel={t('mobile.chat.selection.label')}
      style={styles.bar}
      contentContainerStyle={styles.chips}
    >
      {LABELS.map(([action, label]) => (
        <Chip
          key={action}
          label={t(label)}
          tone={canSend ? 'pri' : 'default'}
          disabled={!canSend}
          onPress={() => onAction(SELECTION_ACTION_INSTRUCTIONS[action])}
        />
      ))}
      <Chip label={t('mobile.thread.chat.endSelection')} onPress={onEnd} />
    </ScrollView>
  );
});
