/*
 * Fixes the ranks from 0 to 6 and null that agentMentionRank gives, and the order that
 * rankAgentMentions makes of them.
 */
import { expect, test } from 'vitest';
import { agentMentionRank, rankAgentMentions } from './agent-mention-rank';

const agent = (name: string, title = '', description = '') => ({ name, title, description });

// Each row is the best rank its query can reach. "night_shift-Two" splits into night, shift and
// two, so "tw" gives 2; "ra de" is found only in the joined "mira designer", so it gives 6.
test.each([
  ['nothing typed yet', agent('Mira'), ' ', 0],
  ['the whole name', agent('Mira'), 'mira', 0],
  ['the start of the name, without its accent', agent('Élodie'), 'e', 1],
  ['a later word of the name', agent('night_shift-Two'), 'tw', 2],
  ['the middle of the name', agent('Mira'), 'ir', 3],
  ['the title', agent('Mira', 'Designer'), 'sign', 4],
  ['the description', agent('Mira', '', 'Draws posters'), 'poster', 5],
  ['across name and title', agent('Mira', 'Designer'), 'ra de', 6],
  ['something else', agent('Mira'), 'x', null],
])('%s', (_, each, query, rank) => {
  expect(agentMentionRank(each, query)).toBe(rank);
});

test('the best comes first, and equals stay in their order', () => {
  // For "mar", Mara and Mart rank 1, Tamara and Dammar 3, and Zoe drops out.
  const agents = [agent('Tamara'), agent('Zoe'), agent('Mara'), agent('Dammar'), agent('Mart')];
  const names = rankAgentMentions(agents, 'mar').map(({ name }) => name);
  expect(names).toEqual(['Mara', 'Mart', 'Tamara', 'Dammar']);
});

test('a Turkish phone finds a name that begins with a dotted capital', () => {
  const original = String.prototype.toLocaleLowerCase;
  String.prototype.toLocaleLowerCase = function () {
    return original.call(this, 'tr');
  };
  try {
    expect(agentMentionRank(agent('İpek'), 'ipek')).toBe(0);
  } finally {
    // The prototype is shared, so it is restored even when the expectation fails.
    String.prototype.toLocaleLowerCase = original;
  }
});
