/*
 * Turns the text of a message into drawn markdown. References to attachments are first replaced by
 * file names, then the text is parsed into blocks, and the blocks are drawn with colours and sizes
 * that depend on whose message it is.
 */
import { memo, useState } from 'react';
import type { ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { useText } from '#/i18n/text-bundle';
import { useMotionPreference } from '#/ui/motion-preferences';
import { useTextScale } from '#/ui/primitives/text';
import { useColors } from '#/ui/theme';
import { TYPE } from '#/ui/tokens';
import { expandAttachmentReferences } from '../model/attachment-references';
import {
  parseFinishedChatMarkdown,
  parseStreamingChatMarkdown,
} from '../model/chat-markdown-parser';
import type { ChatMarkdownProps, MarkdownPresentation } from '../model/content-types';
import { showHiddenSigns } from '../model/hidden-signs';
import { maskSigns } from '../model/markdown-signs';
import { GroupedMarkdownBlocks } from './markdown-blocks';

const NO_ATTACHMENTS: ChatMarkdownProps['attachments'] = [];

/**
 * Only the start is given, so the text fades from invisible to its normal opacity, within 300
 * milliseconds.
 */
const APPEARING: CSSStyle<ViewStyle> = {
  animationName: { from: { opacity: 0 } },
  animationDuration: 300,
};

/** The text with the names of its files, which are no markdown. */
function withFileNames(body: string, attachments: ChatMarkdownProps['attachments'] = []): string {
  // A text without a bracket is taken to hold no reference and skips the search.
  if (!body.includes('[')) return body;
  return expandAttachmentReferences(body, ({ attachmentId, name }) => {
    // The name of the attachment wins. The name within the reference serves only where no
    // attachment has that id.
    const attachment = attachments.find(({ id }) => id === attachmentId);
    // Line breaks and runs of spaces become one space, so "a\n b.png" reads "a b.png". Masking
    // comes last, so that signs in a file name are not parsed as markdown.
    return maskSigns(showHiddenSigns((attachment?.name ?? name).replace(/\s+/g, ' ')));
  });
}

/** The text of one message. */
export const ChatMarkdown = memo(function ChatMarkdown({
  body,
  mine,
  agents,
  streaming,
  attachments = NO_ATTACHMENTS,
}: ChatMarkdownProps) {
  const { t } = useText();
  const colors = useColors();
  const fadesIn = useMotionPreference('textReveal');
  // Once the text is complete, it stays as it is drawn.
  const [isArriving] = useState(streaming && fadesIn);
  const textSize = TYPE.body.fontSize * useTextScale();
  const presentation: MarkdownPresentation = {
    mine,
    tone: mine ? 'onAccent' : 'text',
    quiet: mine ? 'onAccent' : 'text2',
    strong: mine ? 'onAccent' : 'accentText',
    agents,
    textSize,
    mathColor: mine ? colors.onAccent : colors.text,
    t,
  };
  const text = withFileNames(body, attachments);
  // An unfinished text has a parser of its own, as its last block may still be open.
  const blocks = streaming ? parseStreamingChatMarkdown(text) : parseFinishedChatMarkdown(text);
  const content = <GroupedMarkdownBlocks blocks={blocks} presentation={presentation} />;
  // isArriving never changes after mounting. Dropping the wrapper when streaming ends would mount
  // the whole content anew.
  return isArriving ? <Animated.View style={APPEARING}>{content}</Animated.View> : content;
});
