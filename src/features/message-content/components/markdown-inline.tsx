/*
 * Turns the inline tokens of parsed markdown into nested text spans. `InlineTokens` gives each
 * token a key and hands it to `Inline`, which picks the output by token type and goes back to
 * `InlineTokens` for tokens that contain others. The same `presentation` travels down with its
 * colours, text size and known agents, except inside links, where the agents are emptied. Mentions
 * come in two ways: as tokens that carry a reference, and as names found in plain text.
 */
import { type ReactNode, use } from 'react';
import type { TextStyle } from 'react-native';
import { chatTagReferences } from '#/contracts/conversation/chat-tags';
import { outsideLink } from '#/platform/outside-address';
import type { MarkdownInline, MarkdownPresentation, MentionedAgent } from '../model/content-types';
import { showHiddenSigns } from '../model/hidden-signs';
import { plainMentionParts } from '../model/mention-draft';
import { MessageHoldContext } from '../model/message-hold';
import { messageLinkAddress, openMessageLink } from '../model/message-links';
import { ContentInlineCode, ContentSpan } from './markdown-content';
import { withOffsets } from './markdown-keys';
import { ChatMath } from './math-view';

type InlineProps<Type extends MarkdownInline['type'] = MarkdownInline['type']> = {
  token: Extract<MarkdownInline, { type: Type }>;
  presentation: MarkdownPresentation;
};

/**
 * Types without an entry, `strong` among them, get an undefined style; bold is set through the
 * span's `strong` prop instead.
 */
const SPAN_STYLES: Partial<Record<MarkdownInline['type'], TextStyle>> = {
  em: { fontStyle: 'italic' },
  del: { textDecorationLine: 'line-through' },
};

const NO_AGENTS: readonly MentionedAgent[] = [];

function Mention({ name, presentation }: { name: string; presentation: MarkdownPresentation }) {
  const mention = `@${name}`;
  return (
    <ContentSpan strong tone={presentation.strong}>
      {mention}
    </ContentSpan>
  );
}

function ReferencedMention({ token, presentation }: InlineProps<'agentMention' | 'skillMention'>) {
  // An agent's present name, looked up by id, goes before the name written in the tag, so a
  // renamed agent shows its new one. Skills skip the lookup and take the tag's name. With neither,
  // a bare "@" remains.
  const reference = chatTagReferences(token.raw)[0];
  const agent =
    token.type === 'agentMention'
      ? presentation.agents.find(({ id }) => id === reference?.id)
      : undefined;
  return <Mention name={agent?.name ?? reference?.name ?? ''} presentation={presentation} />;
}

/** Agents are named in plain text, too: by people who type the name. */
function PlainText({ text, presentation }: { text: string; presentation: MarkdownPresentation }) {
  const parts = plainMentionParts(text, presentation.agents);
  return parts.map((part, position) =>
    part.agent ? (
      <Mention key={position} name={part.agent.name} presentation={presentation} />
    ) : (
      part.text
    ),
  );
}

function Link({ token, presentation }: InlineProps<'link' | 'image'>) {
  const { strong, t } = presentation;
  // The span handles presses itself, so the message's long press is handed to it explicitly.
  const hold = use(MessageHoldContext);
  const address = messageLinkAddress(token.href);
  const content =
    token.type === 'image' ? (
      token.text || t('mobile.chat.markdown.image')
    ) : (
      <InlineTokens
        tokens={token.tokens}
        // Inside a link, everything is the link.
        presentation={{ ...presentation, agents: NO_AGENTS }}
      />
    );
  // A target that yields no address leaves its text or image label in place, without underline or
  // press. The check also guarantees that the handlers below have an address to work with.
  if (!address) return content;
  return (
    <ContentSpan
      tone={strong}
      style={{ textDecorationLine: 'underline' }}
      accessibilityHint={address}
      onLongPress={hold}
      {...outsideLink(address, () => openMessageLink(address))}
    >
      {content}
    </ContentSpan>
  );
}

function Inline({ token, presentation }: InlineProps): ReactNode {
  const { mine, textSize, mathColor } = presentation;
  switch (token.type) {
    case 'agentMention':
    case 'skillMention':
      return <ReferencedMention token={token} presentation={presentation} />;
    case 'br':
      return '\n';
    // Draws nothing within the line, unlike the default case, which would show the raw source.
    case 'checkbox':
      return null;
    case 'inlineMath':
      return (
        <ChatMath
          tex={token.text}
          display={token.display}
          textSize={textSize}
          color={mathColor}
          fallback={<ContentInlineCode mine={mine}>{token.raw}</ContentInlineCode>}
        />
      );
    case 'text':
      // A text token may hold further tokens, and these take precedence over its own `text`. Names
      // of agents are looked for in the leaves alone, where no nested tokens are left.
      return token.tokens ? (
        <InlineTokens tokens={token.tokens} presentation={presentation} />
      ) : (
        <PlainText text={token.text} presentation={presentation} />
      );
    case 'escape':
      return token.text;
    case 'codespan': {
      // The background reaches just as far as the characters, so a space on either side gives the
      // code some room: `a` is drawn as " a ". The spaces are added after hidden signs are made
      // visible, so they aren't converted themselves.
      const padded = ` ${showHiddenSigns(token.text)} `;
      return <ContentInlineCode mine={mine}>{padded}</ContentInlineCode>;
    }
    case 'strong':
    case 'em':
    case 'del':
      return (
        <ContentSpan strong={token.type === 'strong'} style={SPAN_STYLES[token.type]}>
          <InlineTokens tokens={token.tokens} presentation={presentation} />
        </ContentSpan>
      );
    case 'link':
    case 'image':
      return <Link token={token} presentation={presentation} />;
    default:
      // An unhandled type shows its markdown source, so none of its text gets lost.
      return token.raw;
  }
}

/** Text within a line, as spans of the text that it stands in. */
export function InlineTokens({
  tokens,
  presentation,
}: {
  tokens: readonly MarkdownInline[];
  presentation: MarkdownPresentation;
}) {
  // Raw lengths of 5, 0 and 3 give the keys 0, 6 and 7. The one added per part keeps a token with
  // empty source from sharing its key with the next.
  return withOffsets(tokens, ({ raw }) => raw.length).map(({ part, offset }) => (
    <Inline key={offset} token={part} presentation={presentation} />
  ));
}
