export type TabsSeen = {
  /** All tabs at the last look; null before the first. */
  known: readonly string[] | null;
  /** Those that have opened since, and that nobody has looked at. */
  unseen: ReadonlySet<string>;
};

type Look = {
  tabIds: readonly string[];
  shownId: string | null;
  /** The user is opening a tab: the next new one is theirs. */
  isOpening: boolean;
};

/** Keeps the same set for as long as its members are the same. */
export function lookAtTabs(
  { known, unseen }: TabsSeen,
  { tabIds, shownId, isOpening }: Look,
): TabsSeen {
  const opened = known && !isOpening ? tabIds.filter((id) => !known.includes(id)) : [];
  const next = [...unseen, ...opened].filter((id) => id !== shownId && tabIds.includes(id));
  const isSame = next.length === unseen.size && next.every((id) => unseen.has(id));
  return { known: tabIds, unseen: isSame ? unseen : new Set(next) };
}
