/*
 * Draws a confirm block: its fields, an optional preview and the buttons that decide. Pressing a
 * button either answers at once or stores the action in state, which swaps all the buttons for a
 * prompt with accept and cancel. What is picked in the selects is kept in one map and goes along
 * with whichever action is answered.
 */
import { useState } from 'react';
import { SECOND_TAP_MS } from '#/base/second-tap';
import type { UiBlockAutoAnswer } from '#/contracts/question-blocks/ui-block-record';
import type { UiBlockAction, UiConfirmSpec } from '#/contracts/question-blocks/ui-block-spec';
import { parseDateTime } from '#/contracts/values/date-time-text';
import { ChatMarkdown } from '#/features/message-content/components/chat-markdown';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useText } from '#/i18n/text-bundle';
import { useSecondsUntil } from '#/shared/time/use-seconds-until';
import { Button } from '#/ui/blocks/controls';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { type BlockAnswering, initialBlockValues } from '../model/block-answers';
import { BlockSelect } from './block-option';
import { HoldButton } from './hold-button';
import { ReadFirst } from './read-first';

/**
 * Milliseconds a button is held where the spec sets no confirmHold.
 */
const HOLD_MS = 800;

type Props = {
  spec: UiConfirmSpec;
  autoAnswer?: UiBlockAutoAnswer;
  answering: BlockAnswering;
};

/** What an agent is about to do, and the ways to decide on it. */
export function Confirm({ spec, autoAnswer, answering }: Props) {
  const { t } = useText();
  const { disabled, locked, mayAct, respond } = answering;
  // The initializer runs on the first render only, so a later spec does not reset what the user
  // has picked.
  const [values, setValues] = useState(() => initialBlockValues(spec));
  // The action that waits for its second press; undefined while the plain buttons show.
  const [asked, setAsked] = useState<UiBlockAction>();
  // The map becomes a plain object for the answer. Both the direct press and the accepted prompt
  // end up here.
  const act = ({ id }: UiBlockAction) =>
    respond({ actionId: id, values: Object.fromEntries(values) });
  return (
    <>
      {spec.fields?.map((field, position) => (
        <Box key={position} gap="xs" px="gutter">
          <Text variant="caption" tone="text2">
            {field.label}
          </Text>
          {'select' in field ? (
            <BlockSelect
              label={field.label}
              value={values.get(field.select) ?? ''}
              options={field.options}
              disabled={locked}
              onChange={(option) => setValues(new Map(values).set(field.select, option))}
            />
          ) : (
            <Text variant="small" selectable>
              {showHiddenSigns(field.value)}
            </Text>
          )}
        </Box>
      ))}
      {spec.preview && (
        <Box px="gutter">
          <ChatMarkdown body={spec.preview} mine={false} agents={[]} streaming={false} />
        </Box>
      )}
      <ReadFirst shown={asked} changeMs={SECOND_TAP_MS} gap="m" px="gutter">
        {asked ? (
          <>
            <Text variant="bodyStrong">{t('uiBlock.confirm.prompt', { action: asked.label })}</Text>
            <Button
              label={t('uiBlock.confirm.accept')}
              variant={asked.style === 'danger' || spec.danger ? 'danger' : 'primary'}
              disabled={disabled || !mayAct(asked.id)}
              onPress={() => {
                // Closes the prompt before the answer goes out, so the plain buttons are back even
                // if sending fails.
                setAsked(undefined);
                // The variable still holds the action of this render; clearing the state above
                // does not empty it.
                void act(asked);
              }}
            />
            <Button
              label={t('common.cancel')}
              disabled={disabled}
              onPress={() => setAsked(undefined)}
            />
          </>
        ) : (
          spec.actions.map((action) => (
            <Action
              key={action.id}
              action={action}
              spec={spec}
              autoAnswer={autoAnswer}
              disabled={disabled || !mayAct(action.id)}
              onAct={() => act(action)}
              onAsk={() => setAsked(action)}
            />
          ))
        )}
      </ReadFirst>
    </>
  );
}

/**
 * A danger action is always guarded. A primary one is guarded if the whole block is marked as
 * danger or sets confirmHold, where even 0 counts because it is compared with undefined. Other
 * styles are not guarded, whatever the block says.
 */
function needsHold({ danger, confirmHold }: UiConfirmSpec, { style }: UiBlockAction): boolean {
  return (
    style === 'danger' || (style === 'primary' && (danger === true || confirmHold !== undefined))
  );
}

type ActionProps = Omit<Props, 'answering'> & {
  action: UiBlockAction;
  disabled: boolean;
  onAct: () => void;
  /** The action wants a second press. */
  onAsk: () => void;
};

/**
 * Chooses between three ways to act. A guarded action acts when held, while a short press only
 * opens the prompt. One with confirm set opens the prompt and offers no hold. Any other acts on a
 * plain press.
 */
function Action({ action, spec, autoAnswer, disabled, onAct, onAsk }: ActionProps) {
  const { t } = useText();
  // Only the button that the automatic answer would choose counts down, and only until that answer
  // is done.
  const isTaken = autoAnswer?.actionId === action.id && !autoAnswer.done;
  // The hook has to run on every render, so a button without a countdown passes 0, as does a time
  // that can't be parsed.
  const seconds = useSecondsUntil(isTaken ? (parseDateTime(autoAnswer.at) ?? 0) : 0);
  const isGuarded = needsHold(spec, action);
  const { label, style, confirm = false } = action;
  return (
    <HoldButton
      label={seconds > 0 ? t('uiBlock.confirm.autoActionLabel', { action: label, seconds }) : label}
      look={style}
      hint={isGuarded ? t('uiBlock.confirm.holdHint') : undefined}
      holdMs={spec.confirmHold ?? HOLD_MS}
      disabled={disabled}
      onPress={isGuarded || confirm ? onAsk : onAct}
      onHold={isGuarded && !confirm ? onAct : undefined}
    />
  );
}
