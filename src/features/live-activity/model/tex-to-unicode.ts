/*
 * Turns a TeX formula into one line of plain text by rewriting the string in steps, without a
 * parser. Escaped signs are masked first; then fractions, roots and font groups are resolved from
 * the innermost braces outwards, the remaining commands become characters, and scripts become
 * raised or lowered forms. The order matters, as each step counts on what the earlier ones have
 * left, and the masked signs come back only once the leftover braces are gone.
 */
import { maskSigns, restoreSigns } from '#/features/message-content/model/markdown-signs';

/**
 * Pairs the two strings by position, so they need equally many characters. One without a partner
 * gets an empty string, which script would take for a form, and the character would vanish.
 */
function characterPairs(from: string, to: string): [string, string][] {
  const forms = [...to];
  return [...from].map((character, index) => [character, forms[index] ?? '']);
}

const SUPERSCRIPTS = new Map(
  characterPairs(
    '0123456789+-−=()abcdefghijklmnoprstuvwxyzT′*',
    '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁼⁽⁾ᵃᵇᶜᵈᵉᶠᵍʰⁱʲᵏˡᵐⁿᵒᵖʳˢᵗᵘᵛʷˣʸᶻᵀ′*',
  ),
);
const SUBSCRIPTS = new Map(
  characterPairs('0123456789+-−=()aehijklmnoprstuvx', '₀₁₂₃₄₅₆₇₈₉₊₋₋₌₍₎ₐₑₕᵢⱼₖₗₘₙₒₚᵣₛₜᵤᵥₓ'),
);
const DOUBLE_STRUCK = new Map(characterPairs('CHNPQRZ', 'ℂℍℕℙℚℝℤ'));

/** They only lay out the formula. */
const LAYOUT = 'left right big Big bigg Bigg displaystyle textstyle limits nolimits';
const CHARACTERS = `
  alpha α beta β gamma γ delta δ epsilon ϵ varepsilon ε zeta ζ eta η theta θ vartheta ϑ iota ι
  kappa κ lambda λ mu μ nu ν xi ξ pi π varpi ϖ rho ρ sigma σ tau τ upsilon υ phi ϕ varphi φ chi χ
  psi ψ omega ω
  Gamma Γ Delta Δ Theta Θ Lambda Λ Xi Ξ Pi Π Sigma Σ Upsilon Υ Phi Φ Psi Ψ Omega Ω
  times × cdot · div ÷ pm ± mp ∓ sum ∑ prod ∏ int ∫ iint ∬ oint ∮ partial ∂ nabla ∇ infty ∞ oplus ⊕
  otimes ⊗ circ ∘ star ⋆ ast ∗ bullet •
  le ≤ leq ≤ ge ≥ geq ≥ ne ≠ neq ≠ approx ≈ equiv ≡ sim ∼ simeq ≃ cong ≅ propto ∝ perp ⊥ parallel ∥
  mid ∣
  to → rightarrow → leftarrow ← gets ← leftrightarrow ↔ Rightarrow ⇒ Leftarrow ⇐ Leftrightarrow ⇔
  iff ⇔ implies ⟹ mapsto ↦
  in ∈ notin ∉ ni ∋ subset ⊂ subseteq ⊆ supset ⊃ supseteq ⊇ cup ∪ cap ∩ setminus ∖ emptyset ∅
  varnothing ∅ forall ∀ exists ∃ neg ¬ lnot ¬ land ∧ wedge ∧ lor ∨ vee ∨
  ldots … dots … cdots ⋯ vdots ⋮ langle ⟨ rangle ⟩ lfloor ⌊ rfloor ⌋ lceil ⌈ rceil ⌉ degree °
  angle ∠ hbar ℏ ell ℓ Re ℜ Im ℑ aleph ℵ prime ′ checkmark ✓`;
/**
 * The pattern reads a name, one space and one UTF-16 unit, so a character outside the basic plane
 * would be cut in half.
 */
const COMMANDS = new Map([
  ['quad', ' '],
  ['qquad', ' '],
  ...LAYOUT.split(' ').map((name): [string, string] => [name, '']),
  ...Array.from(
    CHARACTERS.matchAll(/(\w+) (\S)/g),
    ([, name = '', character = '']): [string, string] => [name, character],
  ),
]);

const ESCAPED = /\\([\\$%&#_{}])/g;
/**
 * Matches only a group without braces inside, so the innermost is resolved first and the one
 * around it in a later round.
 */
const GROUP = '\\s*\\{([^{}]*)\\}';
const FRACTION = new RegExp(`\\\\[dtc]?frac${GROUP}${GROUP}`, 'g');
const INDEXED_ROOT = new RegExp(`\\\\sqrt\\s*\\[([^[\\]]*)\\]${GROUP}`, 'g');
const ROOT = new RegExp(`\\\\sqrt${GROUP}`, 'g');
const DOUBLE_STRUCK_LETTER = /\\mathbb\s*\{([A-Za-z])\}/g;
const PLAIN_GROUP = new RegExp(
  `\\\\(?:text(?:rm|bf|it)?|math(?:rm|bf|it|sf|tt|cal)|operatorname|boldsymbol)${GROUP}`,
  'g',
);
const RAISED_GROUP = new RegExp(`\\^${GROUP}`, 'g');
const LOWERED_GROUP = new RegExp(`_${GROUP}`, 'g');

/**
 * Each round resolves one more level: \frac{\frac{1}{2}}{x_1} first becomes \frac{1/2}{x_1}, then
 * (1/2)/x_1.
 */
const NESTED_COMMANDS = 4;
const NESTED_SCRIPTS = 2;

/** A "^" or "_" that stays for want of a character is masked: it is no TeX any more. */
function script(text: string, sign: '^' | '_'): string {
  const forms = sign === '^' ? SUPERSCRIPTS : SUBSCRIPTS;
  const plain = text.trim();
  const characters = [...plain];
  const raised = characters.map((character) => forms.get(character));
  // A single character without a form keeps the whole script on the line: "ij" lowers to ᵢⱼ, but
  // the comma in "2,3" has no form, which gives _(2,3).
  if (characters.length > 0 && !raised.includes(undefined)) return raised.join('');
  return characters.length === 1 ? maskSigns(sign) + plain : `${maskSigns(`${sign}(`)}${plain})`;
}

const raise = (_: string, text: string) => script(text, '^');
const lower = (_: string, text: string) => script(text, '_');

/** A sum or a product needs parentheses where it becomes part of a line. */
function operand(group: string): string {
  const text = group.trim();
  return text.length > 1 && /[\s+\-−=·×/]/.test(text) ? `(${text})` : text;
}

/** A formula as one line of plain text. */
export function texToUnicode(tex: string): string {
  // A pair of backslashes begins a new row. Other signs behind one stand for themselves.
  let text = tex.replace(ESCAPED, (_, sign: string) => (sign === '\\' ? ' ' : maskSigns(sign)));
  for (let depth = 0; depth < NESTED_COMMANDS; depth += 1) {
    text = text
      .replace(FRACTION, (_, above: string, below: string) => `${operand(above)}/${operand(below)}`)
      .replace(
        INDEXED_ROOT,
        (_, index: string, of: string) => `${script(index, '^')}√${operand(of)}`,
      )
      .replace(ROOT, (_, of: string) => `√${operand(of)}`)
      .replace(DOUBLE_STRUCK_LETTER, (_, letter: string) => DOUBLE_STRUCK.get(letter) ?? letter)
      .replace(PLAIN_GROUP, '$1');
  }
  // The run of letters is read whole, so \leftarrow is not taken for \left. Loose scripts come
  // later, since f^\prime must be f^′ by then.
  text = text
    .replace(/\\([A-Za-z]+)/g, (_, name: string) => COMMANDS.get(name) ?? name)
    .replace(/\\[,;:! ]/g, ' ');
  for (let depth = 0; depth < NESTED_SCRIPTS; depth += 1) {
    text = text.replace(RAISED_GROUP, raise).replace(LOWERED_GROUP, lower);
  }
  // Scripts without braces take a single character: x^10 gives x¹0.
  text = text.replace(/\^\s*([^\s{}])/gu, raise).replace(/_\s*([^\s{}])/gu, lower);
  return restoreSigns(text.replace(/[{}]/g, '')).replace(/\s+/g, ' ').trim();
}
