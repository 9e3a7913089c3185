import {
  Lexer,
  Marked,
  type Token,
  Tokenizer,
  type TokenizerExtension,
  type Tokens,
  type TokensList,
} from 'marked';
import {
  freeEmphasis,
  maskOwnTokens,
  maskWildEmphasis,
  maskWildSigns,
  ownTokens,
} from './chat-inline-tokens';
import { BLOCK_MATH_START, blockChatMath, LONGEST_MATH } from './chat-math';
import { hasMasks, restoreSigns } from './markdown-signs';
import { maskPlainSigns } from './plain-signs';

/** A phone can't draw hundreds of quotes and lists inside each other, and lexers go wrong on thousands. */
const MOST_LEVELS = 20;

/** The lexer asks anew at each line of a long paragraph, so each answer looks only so far ahead. */
const LOOK_AHEAD = 4000;
/** Behind so many blocks formulas stay text: each costs the lexer a look at all that follows. */
const MOST_BLOCKS = 800;

const BLOCK_MATH: TokenizerExtension = {
  name: 'blockMath',
  level: 'block',
  start(source) {
    if (this.lexer.tokens.length > MOST_BLOCKS) return;
    const [ahead = ''] = source.slice(0, LOOK_AHEAD).split(/\n[ \t]*\n/, 1);
    let dollars = 0;
    let counted = 0;
    for (const { index: start } of ahead.matchAll(BLOCK_MATH_START)) {
      // The source begins within a line.
      if (start === 0) continue;
      // Behind an odd number of them, the dollars end a formula.
      dollars += ahead.slice(counted, start).split('$$').length - 1;
      counted = start;
      if (dollars % 2 === 0 && blockChatMath(source.slice(start, start + LONGEST_MATH)))
        return start;
    }
    // Where this cuts a paragraph in two, the lexer joins them again.
    return ahead.length === LOOK_AHEAD ? ahead.lastIndexOf('\n') + 1 || undefined : undefined;
  },
  tokenizer(source) {
    const math = this.lexer.tokens.length > MOST_BLOCKS ? null : blockChatMath(source);
    return math ? { type: 'blockMath', raw: math.raw, text: math.tex } : undefined;
  },
};

/** Words up to the last blank before a sign that may mean something. No address or line break is cut in two. */
const WORDS = /^[^\\<![`*~_@&\n]{1,1000} (?=[^ \n])/;
const ADDRESS_START = /:\/\/|www\./;

/** A word with the blanks behind it. A long one ends where no address is cut in two. */
const WORD = /^[\s\S]\S{0,1000}(?:\s{1,1000}|(?![\w.:/@+-]))/;
const LONGEST_WORD = 1000;

/** Up to the full stops, commas, brackets and quotes that stand behind it without a blank: "https://x.org。" */
const ADDRESS =
  /^(?:https?:\/\/|www\.)(?=[a-z\d-])[^\s<\u3001-\u3003\u3008-\u3011\u3014-\u301f！（），：；？“”‘’…]*/i;

/** Lines above one that may make a heading of them. */
const UNDERLINED = /^(?:[^\n]+\n)+? {0,3}[=-]/;

class ChatTokenizer extends Tokenizer {
  /** For the library, only a blank ends an address. */
  override url(source: string): Tokens.Link | undefined {
    return super.url(ADDRESS.exec(source)?.[0] ?? source);
  }

  /** The library takes its time for each line that may belong to a heading. */
  override lheading(source: string): Tokens.Heading | undefined {
    return UNDERLINED.test(source.slice(0, LOOK_AHEAD)) ? super.lheading(source) : undefined;
  }

  /** The library looks at each letter for what may begin there, and for the end of a text in all that follows. */
  override inlineText(source: string): Tokens.Text | undefined {
    const words = WORDS.exec(source)?.[0];
    if (words && !ADDRESS_START.test(words)) {
      return { type: 'text', raw: words, text: words, escaped: this.lexer.state.inRawBlock };
    }
    return super.inlineText(WORD.exec(source)?.[0] ?? source.slice(0, LONGEST_WORD));
  }
}

const OPTIONS = { gfm: true, breaks: true };
const { defaults: PLAIN } = new Marked(OPTIONS);
const { defaults: WITH_FORMULAS } = new Marked({ ...OPTIONS, extensions: [BLOCK_MATH] });

/**
 * Formulas and references within lines are masked: as extensions of the lexer they would switch off its
 * defences against texts full of unclosed emphasis, which then take minutes.
 */
class ChatLexer extends Lexer {
  masksAny = false;
  #isInside = false;
  #level = 0;

  override blockTokens(source: string, tokens?: Token[], isClipped?: boolean): TokensList;
  override blockTokens(source: string, tokens: Token[] = [], isClipped?: boolean): Token[] {
    if (this.#level > MOST_LEVELS) {
      tokens.push({ type: 'text', raw: source, text: source });
      return tokens;
    }
    this.#level += 1;
    try {
      return super.blockTokens(source, tokens, isClipped);
    } finally {
      this.#level -= 1;
    }
  }

  override inlineTokens(source: string, tokens: Token[] = []): Token[] {
    if (this.#isInside) return super.inlineTokens(source, tokens);
    this.#isInside = true;
    try {
      const plain = maskWildEmphasis(maskPlainSigns(maskOwnTokens(source)));
      const masked = maskWildSigns(freeEmphasis(plain));
      this.masksAny ||= hasMasks(masked);
      return super.inlineTokens(masked, tokens);
    } finally {
      this.#isInside = false;
    }
  }
}

function unmaskMembers(token: Tokens.Generic): void {
  for (const member of ['raw', 'text', 'href', 'lang']) {
    if (typeof token[member] === 'string') token[member] = restoreSigns(token[member]);
  }
  if (token.tokens) token.tokens = unmask(token.tokens);
  const cells = token.type === 'table' ? [token.header, ...token.rows].flat() : [];
  for (const part of [...(token.items ?? []), ...cells]) unmaskMembers(part);
}

function unmask(tokens: readonly Token[]): Token[] {
  return tokens.flatMap((token) => {
    if (token.type === 'text' && !token.tokens) return ownTokens(token.text);
    unmaskMembers(token);
    return token;
  });
}

/** The blocks of a markdown text with the chat's own additions. What the lexer can't take is one text. */
export function lexChatMarkdown(text: string): Token[] {
  try {
    // With an extension the lexer asks at each line of a paragraph.
    const options = /\$\$|\\\[/.test(text) ? WITH_FORMULAS : PLAIN;
    const lexer = new ChatLexer({ ...options, tokenizer: new ChatTokenizer() });
    const tokens = lexer.lex(text);
    return lexer.masksAny || hasMasks(text) ? unmask(tokens) : tokens;
  } catch {
    return [{ type: 'text', raw: text, text: restoreSigns(text) }];
  }
}
