/*
 * Draws one field of a form according to its kind and reports each change as a single string. The
 * parent holds that string and passes it back as `value`. Kinds with fixed options get a select or
 * a row of tabs, a file field only shows text, and the rest share one text input. A date or tags
 * field adds a calendar or pressable tags below the input; these write through the same
 * `onChange`, so typing and pressing can be mixed.
 */
import type { TextInputProps } from 'react-native';
import { isSecretFormField, type UiFormField } from '#/contracts/question-blocks/ui-block-form';
import { uiFormTags } from '#/contracts/question-blocks/ui-block-form-values';
import { UI_BLOCK_LIMITS } from '#/contracts/question-blocks/ui-block-limits';
import { useText } from '#/i18n/text-bundle';
import { isAndroid } from '#/platform/platform-flags';
import { FieldLabel } from '#/ui/blocks/field';
import { Box, HStack } from '#/ui/primitives/box';
import { DISABLED_OPACITY } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import type { FormProblem } from '../model/block-form';
import { BlockOption, BlockSelect } from './block-option';
import { CalendarField } from './calendar-field';
import { CardField } from './prompt-card';

type FormFieldProps = {
  field: UiFormField;
  /**
   * One string whatever the kind: tags are joined by line breaks, and a date is its written day.
   */
  value: string;
  problem?: FormProblem;
  disabled: boolean;
  onChange: (value: string) => void;
};

/**
 * Narrows `field` to the given kinds and keeps the other props, so that `OptionsField` can read
 * `options` without a cast.
 */
type FieldOf<Kind extends UiFormField['kind']> = Omit<FormFieldProps, 'field'> & {
  field: Extract<UiFormField, { kind: Kind }>;
};

/** One question of a form, as its kind is answered. */
export function FormField({ field, ...props }: FormFieldProps) {
  switch (field.kind) {
    case 'select':
    case 'segmented':
      return <OptionsField field={field} {...props} />;
    case 'file':
      return <FileField field={field} {...props} />;
    default:
      return <TypedField field={field} {...props} />;
  }
}

/**
 * The problem's name is also the last part of its text key, so each `FormProblem` needs a text
 * under `uiBlock.form`. This is a hook, and the calls written inside JSX must stay outside any
 * condition.
 */
const useProblemText = (problem: FormProblem | undefined) => {
  const { t } = useText();
  return problem && t(`uiBlock.form.${problem}`);
};

function Problem({ text }: { text?: string }) {
  if (!text) return null;
  return (
    <Text variant="caption" tone="bad" accessibilityRole="alert">
      {text}
    </Text>
  );
}

function OptionsField({
  field,
  value,
  problem,
  disabled,
  onChange,
}: FieldOf<'select' | 'segmented'>) {
  const { t } = useText();
  const { kind, options, description, required } = field;
  // Options fields may come without a label, and then the id is shown. A required field named Size
  // becomes `Size *`, but the select gets the plain name as its label.
  const name = field.label ?? field.id;
  const label = required ? `${name} *` : name;
  const problemText = useProblemText(problem);
  return (
    <Box gap="xs" px="gutter">
      <FieldLabel>{label}</FieldLabel>
      {kind === 'select' ? (
        <BlockSelect
          label={name}
          hint={problemText ?? description}
          value={value || t('uiBlock.form.choose')}
          options={options}
          disabled={disabled}
          onChange={onChange}
        />
      ) : (
        <HStack wrap gap="m" role="tablist" accessibilityLabel={label}>
          {options.map((option) => (
            <BlockOption
              key={option}
              role="tab"
              label={option}
              selected={option === value}
              disabled={disabled}
              onPress={() => onChange(option)}
            />
          ))}
        </HStack>
      )}
      {description && (
        <Text variant="caption" tone="text2">
          {description}
        </Text>
      )}
      <Problem text={problemText} />
    </Box>
  );
}

/**
 * Leaves `value`, `disabled` and `onChange` unused, since the field has nothing to press or type
 * in.
 */
function FileField({ field, problem }: FieldOf<'file'>) {
  const { t } = useText();
  return (
    <Box gap="xs" px="gutter">
      <FieldLabel>{field.label}</FieldLabel>
      {field.description && (
        <Text variant="caption" tone="text2">
          {field.description}
        </Text>
      )}
      <Text variant="caption" tone="text2">
        {t('uiBlock.form.filePaperclip')}
      </Text>
      <Problem text={useProblemText(problem)} />
    </Box>
  );
}

/**
 * Defined by exclusion, so a kind added to `UiFormField` lands in the text input, just as in the
 * `default` of `FormField`.
 */
type TypedKind = Exclude<UiFormField['kind'], 'select' | 'segmented' | 'file'>;

function keyboardFor(field: FieldOf<TypedKind>['field']): TextInputProps['keyboardType'] {
  switch (field.kind) {
    case 'email':
      return 'email-address';
    case 'phone':
      return 'phone-pad';
    case 'url':
      return 'url';
    case 'number':
      // The pad of digits has no minus.
      if (field.min !== undefined && field.min >= 0) return 'decimal-pad';
      // Reached for a negative `min` and also for a missing one, as both allow a minus; a `min` of
      // 0 gets the digits above. `numbers-and-punctuation` exists on iOS only, hence the choice by
      // platform.
      return isAndroid ? 'numeric' : 'numbers-and-punctuation';
    default:
      return 'default';
  }
}

function TypedField({ field, value, problem, disabled, onChange }: FieldOf<TypedKind>) {
  const { t } = useText();
  const { kind, label, required, description } = field;
  // Tags need several lines because each tag stands on its own line.
  const isLong = kind === 'textarea' || kind === 'tags';
  const placeholder = 'placeholder' in field ? field.placeholder : undefined;
  // Not each kind has a limit. Without one the input falls back to the general limit for field
  // values, so its length is bounded either way.
  const maxLength = 'maxLength' in field ? field.maxLength : undefined;
  // The input keeps the text as typed, while the calendar gets it trimmed: a day with a space
  // after it still matches its cell.
  return (
    <>
      <CardField
        label={required ? `${label} *` : label}
        hint={description}
        error={useProblemText(problem)}
        placeholder={
          placeholder ?? (kind === 'date' ? t('mobile.chat.question.dateFormat') : undefined)
        }
        value={value}
        onChangeText={onChange}
        editable={!disabled}
        multiline={isLong}
        secureTextEntry={isSecretFormField(field)}
        autoComplete={isSecretFormField(field) ? 'off' : undefined}
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType={keyboardFor(field)}
        maxLength={maxLength ?? UI_BLOCK_LIMITS.fieldValue}
        style={disabled && { opacity: DISABLED_OPACITY }}
      />
      {kind === 'date' && (
        <Box px="gutter">
          <CalendarField value={value.trim()} disabled={disabled} onChange={onChange} />
        </Box>
      )}
      {kind === 'tags' && (
        <Tags
          tags={uiFormTags(value)}
          suggestions={field.suggestions ?? []}
          disabled={disabled}
          onChange={(tags) => onChange(tags.join('\n'))}
        />
      )}
    </>
  );
}

type TagsProps = {
  tags: readonly string[];
  suggestions: readonly string[];
  disabled: boolean;
  /**
   * Gets the whole new list and not just the change; `TypedField` joins it back into the field's
   * text.
   */
  onChange: (tags: string[]) => void;
};

/** A press removes a tag, or adds one that was suggested. */
function Tags({ tags, suggestions, disabled, onChange }: TagsProps) {
  // Compared letter by letter: the tag `Red` does not hide the suggestion `red`.
  const others = suggestions.filter((suggestion) => !tags.includes(suggestion));
  // With nothing to press, no empty row is left under the input.
  if (tags.length + others.length === 0) return null;
  // Tags are keyed and removed by place, because the same text may stand there twice: removing
  // place 2 from a, b, a leaves a, b. Filtering by text would take both.
  return (
    <HStack wrap gap="m" px="gutter">
      {tags.map((tag, place) => (
        <BlockOption
          key={`${place}:${tag}`}
          label={tag}
          selected
          disabled={disabled}
          onPress={() => onChange(tags.filter((_, other) => other !== place))}
        />
      ))}
      {others.map((suggestion) => (
        <BlockOption
          key={suggestion}
          label={suggestion}
          selected={false}
          disabled={disabled}
          onPress={() => onChange([...tags, suggestion])}
        />
      ))}
    </HStack>
  );
}
