type SpendingAgent = { agentId: string; name: string; spentCents: number };

export type SpendRow = {
  key: string;
  name: string;
  /** Null for the row of all others. */
  agentId: string | null;
  spentCents: number;
  /** The part of the longest bar, from 0 to 1. */
  share: number;
};

const MOST_ROWS = 4;

/** The agents that spent most, and one row for all others where there are too many. */
export function spendRows(agents: readonly SpendingAgent[], othersName: string): SpendRow[] {
  const ordered = [...agents].sort((first, second) => second.spentCents - first.spentCents);
  const listed = ordered.length > MOST_ROWS ? MOST_ROWS - 1 : ordered.length;
  const rows: Omit<SpendRow, 'share'>[] = ordered
    .slice(0, listed)
    .map(({ agentId, name, spentCents }) => ({ key: agentId, name, agentId, spentCents }));
  if (listed < ordered.length) {
    const spentCents = ordered.slice(listed).reduce((sum, agent) => sum + agent.spentCents, 0);
    rows.push({ key: 'others', name: othersName, agentId: null, spentCents });
  }
  const longest = Math.max(1, ...rows.map((row) => row.spentCents));
  return rows.map((row) => ({ ...row, share: row.spentCents / longest }));
}
