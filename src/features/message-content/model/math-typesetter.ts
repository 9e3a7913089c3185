import 'mathjax-full/js/input/tex/ams/AmsConfiguration.js';
import 'mathjax-full/js/input/tex/base/BaseConfiguration.js';
import 'mathjax-full/js/input/tex/boldsymbol/BoldsymbolConfiguration.js';
import 'mathjax-full/js/input/tex/cancel/CancelConfiguration.js';
import 'mathjax-full/js/input/tex/color/ColorConfiguration.js';
import 'mathjax-full/js/input/tex/mhchem/MhchemConfiguration.js';
import 'mathjax-full/js/input/tex/textmacros/TextMacrosConfiguration.js';
import { liteAdaptor } from 'mathjax-full/js/adaptors/liteAdaptor.js';
import { RegisterHTMLHandler } from 'mathjax-full/js/handlers/html.js';
import { TeX } from 'mathjax-full/js/input/tex.js';
import { mathjax } from 'mathjax-full/js/mathjax.js';
import { SVG } from 'mathjax-full/js/output/svg.js';
import { LONGEST_MATH } from './chat-math';

/** A formula as a drawing in the current colour. Lengths are in units of the text's size. */
export type MathDrawing = {
  svg: string;
  width: number;
  height: number;
  /** How far it reaches below the line that the text stands on. */
  depth: number;
};

const UNITS = 1000;

/** Android keeps each drawing as a bitmap: one that is far larger than any screen ends the app. */
const LONGEST_SIDE = 1000;
const LARGEST_AREA = 2000;

/** What the drawing tells of the formula. React knows no such attributes, and complains. */
const NOTES = / data-[\w-]+="[^"]*"/g;

const adaptor = liteAdaptor();
RegisterHTMLHandler(adaptor);

const page = mathjax.document('', {
  InputJax: new TeX({
    packages: ['base', 'ams', 'boldsymbol', 'cancel', 'color', 'mhchem', 'textmacros'],
    formatError: (_: unknown, error: Error) => {
      throw error;
    },
  }),
  OutputJax: new SVG({ fontCache: 'none' }),
});

/** Fails when the formula has a mistake, or would take more than a phone has. */
export function typesetMath(tex: string, display: boolean): MathDrawing {
  if (tex.length > LONGEST_MATH) throw new Error('The formula is too long.');
  const svg = adaptor.innerHTML(page.convert(tex, { display })).replace(NOTES, '');
  const box = /viewBox="([^"]+)"/.exec(svg)?.[1]?.split(' ').map(Number) ?? [];
  const [, top = 0, width = 0, height = 0] = box.map((length) => length / UNITS);
  if (Math.max(width, height) > LONGEST_SIDE || width * height > LARGEST_AREA) {
    throw new Error('The drawing is too large.');
  }
  return { svg, width, height, depth: top + height };
}
