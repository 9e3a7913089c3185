/*
 * Runs TeX snippets through texToUnicode and compares the whole line that comes out. The rows
 * cover nested groups, scripts with and without a Unicode form, an unknown command and escaped
 * signs; the snippet serves as the test's title.
 */
import { expect, test } from 'vitest';
import { texToUnicode } from './tex-to-unicode';

test.each([
  ['\\frac{a+b}{2}', '(a+b)/2'],
  ['\\frac{\\frac{1}{2}}{x_1}', '(1/2)/x₁'],
  ['\\sqrt[3]{x} + \\sqrt{x+1}', '³√x + √(x+1)'],
  ['x_{ij}', 'xᵢⱼ'],
  ['\\sum_{i=1}^{n} i^2', '∑ᵢ₌₁ⁿ i²'],
  ['x^{q} y^q', 'x^q y^q'],
  ['x^{a b} + y_{2,3}', 'x^(a b) + y_(2,3)'],
  ['e^{-x_i^2}', 'e^(-xᵢ²)'],
  ['x^{a_{b c}}', 'x^(a_(b c))'],
  ['\\left(\\alpha \\cdot \\mathbb{R}^n\\right)\\quad f^\\prime', '(α · ℝⁿ) f′'],
  ['\\unknown{x}', 'unknownx'],
  ['\\text{learning\\_rate} = 50\\%', 'learning_rate = 50%'],
  ['\\{1,\\, 2\\}', '{1, 2}'],
  ['a\\\\b', 'a b'],
])('%s', (tex, text) => {
  expect(texToUnicode(tex)).toBe(text);
});
