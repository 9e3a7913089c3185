/*
 * Draws three kinds of question block. Quick replies and menus answer as soon as an option is
 * pressed, and may offer a text field with a send button of its own. A choice gathers options and
 * text in local state and sends them with one button. Editing calls revise and is barred by
 * locked, while whatever sends an answer is barred by disabled.
 */
import { useState } from 'react';
import { UI_BLOCK_LIMITS } from '#/contracts/question-blocks/ui-block-limits';
import type { UiBlockValues } from '#/contracts/question-blocks/ui-block-response';
import {
  UI_BLOCK_SUBMIT_ACTION_ID,
  UI_BLOCK_TEXT_ACTION_ID,
  UI_CHOICE_OTHER_KEY,
  UI_CHOICE_VALUES_KEY,
  type UiChoiceSpec,
  type UiMenuSpec,
  type UiQuickRepliesSpec,
} from '#/contracts/question-blocks/ui-block-spec';
import { useText } from '#/i18n/text-bundle';
import { Button } from '#/ui/blocks/controls';
import { Box, HStack } from '#/ui/primitives/box';
import { DISABLED_OPACITY } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { BlockAnswering } from '../model/block-answers';
import { mobileMenuIcons } from '../model/mobile-menu-icons';
import { BlockOption } from './block-option';
import { CardField } from './prompt-card';

type OwnTextProps = { disabled: boolean; value: string; onChange: (text: string) => void };

/**
 * Keeps no state: the text belongs to the caller, so Choice can clear it when an option is
 * pressed.
 */
function OwnText({ disabled, value, onChange }: OwnTextProps) {
  const { t } = useText();
  return (
    <CardField
      label={t('uiBlock.quick.textLabel')}
      multiline
      maxLength={UI_BLOCK_LIMITS.fieldValue}
      editable={!disabled}
      value={value}
      onChangeText={onChange}
      style={[{ minHeight: 72 }, disabled && { opacity: DISABLED_OPACITY }]}
    />
  );
}

/** An answer in the user's own words, beside options that answer at once. */
function OwnAnswer({ answering }: { answering: BlockAnswering }) {
  const { t } = useText();
  const [value, setValue] = useState('');
  const { disabled, locked, respond, revise } = answering;
  // Blanks alone count as empty and keep the button disabled. The field itself keeps the text as
  // typed; only the answer is trimmed.
  const text = value.trim();
  return (
    <>
      <OwnText
        disabled={locked}
        value={value}
        onChange={(typed) => {
          setValue(typed);
          revise();
        }}
      />
      <Box px="gutter">
        <Button
          variant="primary"
          label={t('uiBlock.quick.send')}
          disabled={disabled || text === ''}
          onPress={() => respond({ actionId: UI_BLOCK_TEXT_ACTION_ID, text })}
        />
      </Box>
    </>
  );
}

type KindProps<Spec> = { spec: Spec; answering: BlockAnswering };

export function QuickReplies({ spec, answering }: KindProps<UiQuickRepliesSpec>) {
  return (
    <>
      <HStack wrap gap="m" px="gutter">
        {spec.options.map(({ id, label }) => (
          <BlockOption
            key={id}
            label={label}
            disabled={answering.disabled}
            onPress={() => answering.respond({ actionId: id })}
          />
        ))}
      </HStack>
      {spec.allowText && <OwnAnswer answering={answering} />}
    </>
  );
}

/**
 * The id of the pressed option is the whole answer; the group it stands in is not sent.
 */
export function Menu({ spec, answering }: KindProps<UiMenuSpec>) {
  return (
    <>
      {spec.groups.map((group, position) => (
        <Box key={position} gap="m" px="gutter">
          {group.label && (
            <Text variant="caption" tone="text2">
              {group.label}
            </Text>
          )}
          {group.options.map(({ id, label, meta, icon }) => (
            <BlockOption
              key={id}
              label={label}
              description={meta}
              glyph={icon && mobileMenuIcons[icon]}
              disabled={answering.disabled}
              onPress={() => answering.respond({ actionId: id })}
            />
          ))}
        </Box>
      ))}
      {spec.allowText && <OwnAnswer answering={answering} />}
    </>
  );
}

/**
 * With multiple, options and own text can be sent together. Without it they exclude each other:
 * pressing an option clears the text, and typing clears the option.
 */
export function Choice({ spec, answering }: KindProps<UiChoiceSpec>) {
  const { t } = useText();
  const { options, multiple = false } = spec;
  const { disabled, locked, respond, revise } = answering;
  // Starts with the options the spec marks as selected. The initializer runs once, so a later spec
  // leaves the user's choice alone.
  const [selected, setSelected] = useState(() =>
    options.filter((option) => option.selected).map(({ id }) => id),
  );
  const [typed, setTyped] = useState('');
  const text = typed.trim();

  // With multiple, a press toggles: from [a, b], pressing a gives [b], and pressing c gives [a, b,
  // c]. Without it the pressed option replaces the rest, and pressing the chosen one again keeps
  // it chosen.
  const press = (id: string) => {
    revise();
    if (!multiple) setTyped('');
    const others = multiple ? selected.filter((one) => one !== id) : [];
    setSelected(multiple && selected.includes(id) ? others : [...others, id]);
  };
  const type = (value: string) => {
    revise();
    setTyped(value);
    // Any edit drops the option, even one that empties the field, so the button may then be
    // disabled until something is chosen or typed.
    if (!multiple) setSelected([]);
  };
  const submit = () => {
    // With nothing selected the text is the answer and goes out under the text action, also where
    // multiple is set. It isn't empty here, because the button is disabled when both are missing.
    if (selected.length === 0) return respond({ actionId: UI_BLOCK_TEXT_ACTION_ID, text });
    // The ids go out in the order they were added, not in the order of the options.
    const values: UiBlockValues = { [UI_CHOICE_VALUES_KEY]: selected };
    // Reached only with multiple, as a single choice never holds an option and text at once. The
    // key is left out when there is no text.
    if (text !== '') values[UI_CHOICE_OTHER_KEY] = text;
    return respond({ actionId: UI_BLOCK_SUBMIT_ACTION_ID, values });
  };
  return (
    <>
      <Box gap="m" px="gutter">
        {options.map(({ id, label, meta }) => (
          <BlockOption
            key={id}
            label={label}
            description={meta}
            selected={selected.includes(id)}
            role={multiple ? 'checkbox' : 'button'}
            disabled={locked}
            onPress={() => press(id)}
          />
        ))}
      </Box>
      {spec.allowText && <OwnText disabled={locked} value={typed} onChange={type} />}
      <Box px="gutter">
        <Button
          variant="primary"
          label={spec.submit ?? t('uiBlock.choice.submit')}
          disabled={disabled || (selected.length === 0 && text === '')}
          onPress={submit}
        />
      </Box>
    </>
  );
}
