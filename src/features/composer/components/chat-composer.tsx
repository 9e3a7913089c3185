/*
 * Draws the bar in which a message is written, with suggestions for mentions, strips for a reply
 * and attachments, and a voice bar that replaces it all while open. The outer component hands
 * stable callbacks to a memoised inner one. That one takes the draft's events from
 * useComposerDraft and lets composerAction decide what the button does. The drawn text is left to
 * DraftInput, which makes the mentions stand out.
 */
import { memo, type ReactNode, type RefObject, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useStore } from 'zustand';
import type { AgentMentionSkill } from '#/features/agents/model/use-agent-mention-skills';
import { reportFileFailure } from '#/features/message-content/model/file-failures';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import type { PastedFiles } from '#/native/composer-paste';
import { isIOS } from '#/platform/platform-flags';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import type { ComposerInputProps } from '#/ui/blocks/composer';
import { ComposerBar, ComposerInput, SendButton } from '#/ui/blocks/composer';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { rankAgentMentions } from '../model/agent-mention-rank';
import { composerAction } from '../model/composer-action';
import { deleteComposerFiles } from '../model/composer-request';
import type { ComposerText } from '../model/composer-text';
import type { ChatComposerProps, ComposerDraft } from '../model/composer-types';
import { useComposerDraft } from '../model/use-composer-draft';
import { holdFocus, useComposerFocus } from '../model/use-composer-focus';
import { useDrawnDraft } from '../model/use-drawn-draft';
import { BusyControl } from './busy-control';
import { ComposerAttachmentSheet } from './composer-attachment-sheet';
import { ComposerPasteTarget } from './composer-paste-target';
import { AttachmentStrip, ReplyStrip } from './composer-strips';
import { ComposerSuggestions } from './composer-suggestions';
import { VoiceBar } from './voice-bar';

export const CHAT_COMPOSER_INPUT_ID = 'chat-composer-input';

const MAX_SUGGESTIONS = 8;
/**
 * One shared list, so that absent mentionSkills don't bring a new array with each render.
 */
const NO_SKILLS: readonly AgentMentionSkill[] = [];

/** Where the user writes a message. It calls the latest functions, and is not drawn again for new ones. */
export function ChatComposer(props: ChatComposerProps) {
  const { onStop } = props;
  const send = useLatestCallback(props.onSend);
  const stop = useLatestCallback(() => onStop?.());
  // The wrapper exists at all times, so it is passed on only when there is an onStop: the inner
  // component takes its presence to mean that there is something to stop.
  return <Composer {...props} onSend={send} onStop={onStop && stop} />;
}

const Composer = memo(function Composer(props: ChatComposerProps) {
  const { agentName: name, draft, disabled, attachments, mentionSkills = NO_SKILLS } = props;
  const { onStop, stopping = false, replyTarget, voice } = props;
  const { t } = useText();
  const input = useRef<TextInput>(null);
  const [inputHeight, setInputHeight] = useState<number>();
  const [wantsSkill, setWantsSkill] = useState(false);
  const composer = useComposerDraft(props, input);
  const { query, isFocused, isPreparing, events } = composer;
  // Selects a boolean, not the text: going from "Hi" to "Hit" leaves it true and causes no render,
  // while the first letter after blanks does.
  const hasText = useStore(draft, ({ text }) => /\S/.test(text));
  useComposerFocus(input, props);

  // The wish for skills alone ends with the query, so that the next mention offers agents again.
  if (wantsSkill && query === null) setWantsSkill(false);
  const agents =
    query !== null && !wantsSkill
      ? rankAgentMentions(props.mentionAgents, query).slice(0, MAX_SUGGESTIONS)
      : [];
  // Agents and skills are each cut to eight, so up to 16 suggestions can show; when a skill is
  // wanted, the agents are left out.
  const skills = query === null ? NO_SKILLS : matchingSkills(mentionSkills, query);
  // Elsewhere a press on a suggestion takes the focus from the input before it counts.
  const hasSuggestions = (isFocused || !isIOS) && !disabled && agents.length + skills.length > 0;

  const pick = (target: WorkspaceAgent | AgentMentionSkill) => {
    haptics.selection();
    // Skills bring a kind of their own; a target without that field is an agent.
    events.mention(target, 'kind' in target ? target.kind : 'agent');
    setWantsSkill(false);
    input.current?.focus();
  };
  const startSkillMention = () => {
    events.startMention();
    setWantsSkill(true);
    holdFocus(input);
  };
  const pasteFiles = async ({ files, failed }: PastedFiles) => {
    // Awaited before the deletion, because the pasted files must still exist while they are added.
    // They are deleted even where there are no attachments to add them to.
    await attachments?.addShared('', files, () => {});
    deleteComposerFiles(files);
    // Comes after the adding, so that files which failed don't hold back the others.
    if (!attachments || failed === 0) return;
    const error = new Error(t('mobile.chat.attachment.unavailable'));
    reportFileFailure(error, t('mobile.chat.attachment.addFailed'));
  };

  // Attachments count as a draft even without a word, which also takes the microphone away.
  const hasDraft = hasText || (attachments?.items.length ?? 0) > 0;
  const action = composerAction({
    disabled: disabled || props.sendingWaits === true,
    hasDraft,
    busy: isPreparing,
    canStop: onStop !== undefined,
    stopping,
  });
  const isStop = action.mode === 'stop';
  const canSpeak = voice?.available && !hasDraft && !isStop;
  const startVoice = () => {
    input.current?.blur();
    // The input is gone before a phone tells it.
    events.onBlur();
    voice?.start();
  };

  // Stands below the hooks, since React needs them called in the same order whether or not the
  // voice bar is open.
  if (voice?.open) return <VoiceBar voice={voice} bottomInset={props.bottomInset} />;
  // The input has inputVersion as its key, so a new version replaces it with a fresh one. At the
  // end of the bar the spinner goes before the microphone, and that before the send button.
  return (
    <>
      {query !== null && hasSuggestions && (
        <ComposerSuggestions
          query={query}
          agents={agents}
          skills={skills}
          onPickAgent={pick}
          onPickSkill={pick}
        />
      )}
      <ComposerBar
        bottomInset={props.bottomInset}
        above={
          <>
            {replyTarget && <ReplyStrip body={replyTarget.body} onCancel={props.onCancelReply} />}
            {attachments && (isPreparing || attachments.items.length > 0) && (
              <AttachmentStrip
                attachments={attachments}
                isPreparing={isPreparing}
                disabled={disabled}
              />
            )}
          </>
        }
      >
        {attachments && (
          <ComposerAttachmentSheet
            attachments={attachments}
            disabled={disabled || isPreparing}
            onMentionSkill={mentionSkills.length > 0 ? startSkillMention : undefined}
          />
        )}
        <ComposerPasteTarget height={inputHeight} onPasteFiles={pasteFiles}>
          <DraftInput
            key={composer.inputVersion}
            input={input}
            draft={draft}
            text={composer.text}
            isFocused={isFocused}
            nativeID={CHAT_COMPOSER_INPUT_ID}
            accessibilityLabel={t('mobile.chat.composer.messageAgent', { name })}
            accessibilityState={{ disabled }}
            editable={!disabled}
            placeholder={props.placeholder ?? t('mobile.chat.composer.ask', { name })}
            autoCorrect
            autoCapitalize="sentences"
            submitBehavior="newline"
            onHeightChange={setInputHeight}
            onFocus={events.onFocus}
            onBlur={events.onBlur}
            onSelectionChange={(event) => events.onSelect(event.nativeEvent.selection)}
            onEdit={events.onEdit}
            onSubmitEditing={(event) => events.onSubmit(event.nativeEvent.text)}
            onEndEditing={(event) => events.onEndEditing(event.nativeEvent.text)}
          />
        </ComposerPasteTarget>
        {action.spinner ? (
          <BusyControl />
        ) : canSpeak ? (
          <IconButton
            glyph={GLYPHS.microphone}
            label={voice.startLabel}
            variant="plain"
            size={SIZES.composerControl}
            disabled={disabled || !voice.canStart}
            onPress={startVoice}
          />
        ) : (
          <SendButton
            label={
              isStop ? t('mobile.chat.composer.stop', { name }) : t('mobile.chat.composer.send')
            }
            glyph={isStop ? GLYPHS.hand : undefined}
            disabled={!action.pressable}
            onPress={isStop ? onStop : events.onPressSend}
          />
        )}
      </ComposerBar>
    </>
  );
});

/**
 * The input's ref comes as an ordinary prop named input, so ref is taken out of the inherited
 * ones.
 */
type DraftInputProps = Omit<ComposerInputProps, 'ref'> & {
  input: RefObject<TextInput | null>;
  draft: ComposerDraft;
  text: ComposerText;
  isFocused: boolean;
};

/** Alone in hearing of each letter. */
function DraftInput({ input, draft, text, isFocused, ...props }: DraftInputProps) {
  // The text goes in as children and not as a value, because only children can carry a style for
  // some of the words.
  return (
    <ComposerInput {...props} ref={input}>
      {styledDraft(useDrawnDraft(draft, text, input, isFocused))}
    </ComposerInput>
  );
}

/**
 * Expects the query in lower case: only the skill's own words are lowered here. So " rev" is
 * trimmed and finds "Code Review", and an empty query matches each skill, up to the limit.
 */
function matchingSkills(skills: readonly AgentMentionSkill[], query: string) {
  const wanted = query.trim();
  return skills
    .filter(({ name, description }) =>
      `${name} ${description}`.toLocaleLowerCase().includes(wanted),
    )
    .slice(0, MAX_SUGGESTIONS);
}

/** Mentions stand out in the text. Always a new list: with the same one again, an input keeps what was typed since. */
function styledDraft(draft: { text: string }): ReactNode[] {
  // The positions count in the text that is returned with them, so the slices are taken from that
  // and not from the argument.
  const { text, mentions } = mentionDraft(draft.text);
  let position = 0;
  const parts = mentions.flatMap(({ start, end }) => {
    const before = text.slice(position, start);
    position = end;
    return [
      before,
      <Text key={start} variant="large" tone="accentText">
        {text.slice(start, end)}
      </Text>,
    ];
  });
  return [...parts, text.slice(position)];
}
