/** Shorter words stand in every text. */
const SHORTEST_WORD = 4;

type Described = { name: string; title: string; description: string };

const wordsOf = (text: string): Set<string> =>
  new Set(
    text
      .toLocaleLowerCase()
      .split(/[^\p{L}\p{N}]+/u)
      .filter((word) => word.length >= SHORTEST_WORD),
  );

/**
 * The agent that a note is for, where the user leaves that to the app: one that it names, or else the one whose
 * description shares most words with it. Null without agents.
 */
export function pickCaptureAgent<Agent extends Described>(
  agents: readonly Agent[],
  text: string,
): Agent | null {
  const note = text.toLocaleLowerCase();
  const named = agents.find(({ name }) => {
    const called = name.trim().toLocaleLowerCase();
    return called !== '' && note.includes(called);
  });
  if (named) return named;

  const words = wordsOf(note);
  let best = agents[0] ?? null;
  let mostShared = 0;
  for (const agent of agents) {
    const own = wordsOf(`${agent.name} ${agent.title} ${agent.description}`);
    const shared = [...words].filter((word) => own.has(word)).length;
    if (shared <= mostShared) continue;
    best = agent;
    mostShared = shared;
  }
  return best;
}
