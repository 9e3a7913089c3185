/*
 * Lays out the blocks of a chat with fixed samples: bubbles, tool steps, questions with buttons,
 * and composer bars. Nearly all of it is still, and its buttons lead to a function shared by the
 * gallery. Only the small composer holds state: its text goes from the input into state and comes
 * back as styled children. A mention changes that text and asks for a caret position, which is
 * applied once the new text is in place.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { AskCard, Bubble, BubbleText, ChatSeparator, ToolStep } from '#/ui/blocks/chat-blocks';
import { ComposerBar, ComposerInput, SendButton } from '#/ui/blocks/composer';
import { Button } from '#/ui/blocks/controls';
import { ButtonRow } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { MESSAGE_GAPS, SIZES, TINTS } from '#/ui/tokens';
import { GalleryPage, Specimen } from '../page';
import { GERMAN, JAPANESE, nothing } from '../samples';

const QUESTION = 'Can you check last month’s invoices?';
const ANSWER =
  'I went through all 48. Two were paid twice, and I have drafted a note to each supplier.';
const OFFER = 'Shall I send them?';
const THANKS = '👍';

/** Whoever is spoken to stands out in the text. */
const styled = (text: string) =>
  text.split(/(@\w+)/).map((part, position) =>
    part.startsWith('@') ? (
      <Text key={position} variant="large" tone="accentText">
        {part}
      </Text>
    ) : (
      part
    ),
  );

const MENTION = '@Ada ';

function Composer({ placeholder, start = '' }: { placeholder: string; start?: string }) {
  const input = useRef<TextInput>(null);
  const [text, setText] = useState(start);
  // The text as it stood when editing last ended. It begins equal to start, so the draft line
  // stays away until editing ends with something else, and goes again if the start text comes
  // back.
  const [kept, setKept] = useState(start);
  // Where the caret has to go next, or undefined if nowhere. Zero would be a real position, hence
  // the check against undefined below.
  const [caret, setCaret] = useState<number>();
  // Waits for the commit that brings the longer text: set earlier, the caret could point past the
  // end of the old one. Focus comes first, then the selection.
  useLayoutEffect(() => {
    if (caret === undefined) return;
    input.current?.focus();
    input.current?.setSelection(caret, caret);
    // Without this, a second mention would set the same 5 again, the state would not change and
    // the caret would stay where it was. The run that this reset causes ends at the check above.
    setCaret(undefined);
  }, [caret]);
  const mention = () => {
    setText(MENTION + text);
    setCaret(MENTION.length);
  };
  return (
    <>
      <ComposerBar>
        <IconButton
          glyph={GLYPHS.user4}
          label="Mention Ada"
          size={SIZES.composerControl}
          onPress={mention}
        />
        <ComposerInput
          ref={input}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          onChangeText={setText}
          onEndEditing={(event) => setKept(event.nativeEvent.text)}
        >
          {styled(text)}
        </ComposerInput>
        <SendButton label="Send" disabled={text === ''} onPress={() => setText('')} />
      </ComposerBar>
      {kept !== start && <ChatSeparator label={`Draft: ${kept}`} />}
    </>
  );
}

/**
 * Bubbles get their distance from boxes set between them: the small step between two bubbles of
 * one author, the other where the author changes. The last tool step has no press handler, to show
 * one that leads nowhere. The last composer bar does without the composer above: its password
 * input keeps its own text, and its button carries another glyph.
 */
export default function ChatPage() {
  return (
    <GalleryPage title="Chat">
      <Specimen name="Bubble, BubbleText, ChatSeparator">
        <Box px="gutter">
          <ChatSeparator label="Ada starts with a fresh memory from here" />
          <Bubble mine>
            <BubbleText mine>{QUESTION}</BubbleText>
          </Bubble>
          <Box height={MESSAGE_GAPS.newAuthor} />
          <Bubble>
            <BubbleText>{ANSWER}</BubbleText>
          </Bubble>
          <Box height={MESSAGE_GAPS.sameAuthor} />
          <Bubble>
            <BubbleText>{OFFER}</BubbleText>
          </Bubble>
          <Box height={MESSAGE_GAPS.newAuthor} />
          <Bubble mine tint={TINTS[1]}>
            <BubbleText mine>{THANKS}</BubbleText>
          </Bubble>
          <Box height={MESSAGE_GAPS.newAuthor} />
          <Bubble
            footer={
              <Text variant="meta" tone="text3">
                09:41
              </Text>
            }
          >
            <BubbleText>{GERMAN.body}</BubbleText>
          </Bubble>
          <Box height={MESSAGE_GAPS.newAuthor} />
          <Bubble
            mine
            failed
            footer={
              <Text variant="meta" tone="onAccent">
                Not sent
              </Text>
            }
          >
            <BubbleText mine>{JAPANESE.body}</BubbleText>
          </Bubble>
        </Box>
      </Specimen>
      <Specimen name="ToolStep">
        <Box px="gutter" gap="s">
          <ToolStep title="Read the invoices" duration="12 s" onPress={nothing} />
          <ToolStep
            title="Searching the web"
            detail="“duplicate payment” supplier terms"
            state="running"
            onPress={nothing}
          />
          <ToolStep
            title={GERMAN.title}
            detail={GERMAN.body}
            duration="1 Min. 4 Sek."
            state="failed"
            onPress={nothing}
          />
          <ToolStep title="Thinking" detail="Nothing to press here" state="running" />
        </Box>
      </Specimen>
      <Specimen name="AskCard">
        <Box px="gutter" gap="s">
          <AskCard title="Run this command?" detail="It deletes the drafts of last year.">
            <ButtonRow>
              <Button label="Allow" variant="primary" onPress={nothing} />
              <Button label="Decline" onPress={nothing} />
            </ButtonRow>
          </AskCard>
          <AskCard title={JAPANESE.title} detail={JAPANESE.body} />
        </Box>
      </Specimen>
      <Specimen name="ComposerBar, ComposerInput, SendButton">
        <Composer placeholder="Message Ada" />
        <Composer placeholder={GERMAN.title} />
        <Composer placeholder="Message Ada" start="Ask @Grace and @Alan to look at the draft" />
        <ComposerBar bottomInset={34}>
          <ComposerInput
            multiline={false}
            secureTextEntry
            accessibilityLabel="Password"
            placeholder="Password"
          />
          <SendButton glyph={GLYPHS.hand} label="Stop Ada" onPress={nothing} />
        </ComposerBar>
      </Specimen>
    </GalleryPage>
  );
}
