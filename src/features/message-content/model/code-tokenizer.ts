import * as languages from '@speed-highlight/core/languages';
import { tokenizeWith } from '@speed-highlight/core/tokenize';
import type { CodeLanguage } from './code-languages';

const GRAMMARS = { ...languages, 'leanpub-md': languages.leanpubMd };

/** Tells the pieces of the code in their order, most of them with what they are. */
export function tokenizeCode(
  code: string,
  language: CodeLanguage,
  onPiece: (text: string, type?: string) => void,
): void {
  tokenizeWith(code, language, onPiece, { languages: GRAMMARS });
}
