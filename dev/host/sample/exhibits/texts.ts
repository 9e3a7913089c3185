import { says } from '../script';

/** Every kind of block and of inline text, one message each. */
export const TEXTS = [
  says(`# A heading

## A smaller one

### The smallest that anybody needs

**Bold**, *slanted*, ***both***, ~~no longer true~~ and \`code\`. A line
that goes on, and a break.  
Here.`),
  says(`- Altona
- Övelgönne
  - only in summer
    1. from nine
    2. until the last guest
- Finkenwerder

7. Seventh
8. Eighth

- [x] Flags
- [ ] Poles
- [ ] Somebody who knows what the flags mean`),
  says(`> “Schiet wat op den Wind”, sä de Käpt’n.
>
> > „Und was heißt das?“
>
> Nobody told her.

---

After the line, everything is different.`),
  says(`| Linie | Ziel | Preis | Anmerkung |
|:--|:-:|--:|:--|
| 62 | Finkenwerder | € 2.40 | **alle 10 Minuten** |
| 64 | Teufelsbrück | € 2.40 | \`nur werktags\` |
| 73 | Ernst-August-Schleuse | € 12.80 | with the longest name of all piers, and a table that has to be scrolled for it |`),
  says(`The ferry needs $t = \\frac{s}{v - c}$ minutes against the current, so for the whole day

$$
\\sum_{k=1}^{n} \\frac{s_k}{v - c_k} \\le 14 \\cdot 60
$$

\`\`\`math
\\begin{pmatrix} \\cos\\alpha & -\\sin\\alpha \\\\ \\sin\\alpha & \\cos\\alpha \\end{pmatrix}
\`\`\``),
  says(`Read [the timetable](https://ahoy.example/timetable), write to <harbour@example.com>, or look at https://ahoy.example/map?line=62&day=sunday.

![A seagull in the wind](https://ahoy.example/gull.png)`),
  // One has another name by now, and one was deleted.
  says(
    'Ask @[Bruno the builder](agent:bruno), not @[Karl](agent:karl). @[Mira](agent:mira) has the @[Press kit](skill:press-kit), and @[Issues](mcp:mcp-issues) knows the rest: @[The horn is too loud.](quote:mira-2)',
  ),
  says('العبّارة 62 تغادر كل 10 دقائق، والكلاب مجانًا. 🐕'),
  says('海へ。港へ。切符は、もうポケットに。'),
  says('⛴️🕊️'),
];
