import { areDistinct, integerFrom, listOf, mapOf, recordGuard } from '../values/record-guard';
import { isString } from '../values/value-guards';

/** Two sections are part of every layout without being listed among its sections. */
export const SIDEBAR_PEOPLE_SECTION_ID = 'people';
export const SIDEBAR_UNASSIGNED_SECTION_ID = 'unassigned';

export type SidebarSection = { id: string; name: string };

/** A host's layout of the agent list. */
export type SidebarLayoutSnapshot = {
  revision: number;
  sections: SidebarSection[];
  /** Every section once, the two built-in ones included. */
  order: string[];
  /** Section id by agent id; it may name a section that is gone. */
  agentAssignments: Record<string, string>;
  agentOrder: string[];
};

const hasLayoutMembers = recordGuard<SidebarLayoutSnapshot>({
  revision: integerFrom(0, Number.POSITIVE_INFINITY),
  sections: listOf(recordGuard<SidebarSection>({ id: isString, name: isString })),
  order: listOf(isString),
  agentAssignments: mapOf(isString, isString),
  agentOrder: listOf(isString),
});

/** Whether the order holds every given section and the two built-in ones exactly once. */
export function isCompleteSectionOrder(
  order: readonly unknown[],
  sectionIds: Iterable<string>,
): boolean {
  const missing = new Set<unknown>(sectionIds)
    .add(SIDEBAR_PEOPLE_SECTION_ID)
    .add(SIDEBAR_UNASSIGNED_SECTION_ID);
  return order.length === missing.size && order.every((id) => missing.delete(id));
}

export function isSidebarLayoutSnapshot(value: unknown): value is SidebarLayoutSnapshot {
  if (!hasLayoutMembers(value)) return false;
  const sectionIds = value.sections.map(({ id }) => id);
  return (
    areDistinct(sectionIds) &&
    isCompleteSectionOrder(value.order, sectionIds) &&
    areDistinct(value.agentOrder)
  );
}
