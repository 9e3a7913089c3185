type RankedAgent = { readonly name: string; readonly title: string; readonly description: string };

/**
 * Letters as somebody types them in a hurry. The case goes first: a Turkish phone makes "i" of "İ", but a
 * dotless "ı" of what would remain of it without its dot.
 */
const fold = (text: string) =>
  text
    .toLocaleLowerCase()
    .normalize('NFD')
    .replace(/\p{M}+/gu, '');

/** How well an agent fits what was typed behind "@": 0 is best, null is not at all. */
export function agentMentionRank(agent: RankedAgent, query: string): number | null {
  const wanted = fold(query).trim();
  const name = fold(agent.name);
  if (wanted === '' || name === wanted) return 0;
  if (name.startsWith(wanted)) return 1;
  if (name.split(/[\s_-]+/).some((word) => word.startsWith(wanted))) return 2;
  if (name.includes(wanted)) return 3;
  const title = fold(agent.title);
  if (title.includes(wanted)) return 4;
  const description = fold(agent.description);
  if (description.includes(wanted)) return 5;
  return `${name} ${title} ${description}`.includes(wanted) ? 6 : null;
}

/** Those that fit, the best first; equals stay in their order. */
export function rankAgentMentions<Agent extends RankedAgent>(
  agents: readonly Agent[],
  query: string,
): Agent[] {
  return agents
    .flatMap((agent) => {
      const rank = agentMentionRank(agent, query);
      return rank === null ? [] : [{ agent, rank }];
    })
    .sort((first, second) => first.rank - second.rank)
    .map(({ agent }) => agent);
}
