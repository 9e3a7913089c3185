import { tokenizeWith } from '@speed-highlight/core/tokenize';
import { GRAMMARS } from './code-grammars';
import type { CodeLanguage } from './code-languages';

/** Tells the pieces of the code in their order, most of them with what they are. */
export function tokenizeCode(
  code: string,
  language: CodeLanguage,
  onPiece: (text: string, type?: string) => void,
): void {
  tokenizeWith(code, language, onPiece, { languages: GRAMMARS });
}
