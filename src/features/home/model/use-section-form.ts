/*
 * Runs the form that makes a section in a server's sidebar or renames one. The layout gives the
 * record to edit and, through the obstacle, whether the form can be changed. save and find share
 * the set of ids noted before a creation, which lets find tell the new section from an older one
 * with the same name.
 */
import { useState } from 'react';
import type {
  SidebarLayoutSnapshot,
  SidebarSection,
} from '#/contracts/conversation/sidebar-layout';
import { canChange, type DataState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { SIDEBAR_LAYOUT_CAPABILITY } from '#/features/workspace/api/capability-gates';
import { useAskServer } from '#/features/workspace/model/servers/use-ask-server';
import { useHostCapability } from '#/features/workspace/model/servers/use-host-capability';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { goBack } from '#/shared/lib/go-back';
import { useEditor } from '#/shared/lib/use-editor';

/**
 * Counted after trimming: 40 letters with spaces around them still pass.
 */
export const SECTION_NAME_MAX_LENGTH = 40;

type Layout = Pick<SidebarLayoutSnapshot, 'sections'>;

/** The form of one of a server's sections; null makes a new one. */
export function useSectionForm(serverId: string, sectionId: string | null, typedName?: string) {
  const { mutateSidebarLayout } = useMobileWorkspaceActions();
  const ask = useAskServer();
  const sidebar = useMobileWorkspaceSelector(({ sidebarByServer }) =>
    sidebarByServer.get(serverId),
  );
  const layout = sidebar?.layout;
  const isIt = ({ id }: SidebarSection) => id === sectionId;
  // Without a layout, an error tells failed from loading. With one, a section that is not in it is
  // gone, while a new one needs only the layout.
  const known = (): DataState => {
    if (!layout) return sidebar?.error ? 'failed' : 'loading';
    return sectionId === null || layout.sections.some(isIt) ? 'ready' : 'gone';
  };
  const obstacle = useObstacle(serverId, {
    allowed: useHostCapability(serverId, SIDEBAR_LAYOUT_CAPABILITY) !== 'unsupported',
    data: known(),
  });

  // The server gives a new section its id: until its answer comes, it is the one that was not there before.
  const [others] = useState(() => new Set<string>());
  // If a "Work" was there before and another is made, only the second matches, since the id of the
  // first is in the set.
  const findNew = ({ sections }: Layout, name: string) =>
    sections.find((section) => section.name === name && !others.has(section.id));

  const form = useEditor({
    record: sectionId === null ? null : layout?.sections.find(isIt),
    draftOf: (section) => ({ name: section?.name ?? '' }),
    inputOf({ name }) {
      const trimmed = name.trim();
      return trimmed !== '' && trimmed.length <= SECTION_NAME_MAX_LENGTH ? trimmed : null;
    },
    available: canChange(obstacle) && layout !== undefined && layout !== null,
    async save(name, section) {
      // Has to come before the request: afterwards the layout may already hold the new section,
      // and find would pass it over.
      if (!section) for (const { id } of layout?.sections ?? []) others.add(id);
      await mutateSidebarLayout(
        serverId,
        section ? { type: 'rename', sectionId: section.id, name } : { type: 'create', name },
      );
      return null;
    },
    async find(name, section) {
      // Asks the server, since the layout held here may not show the change yet.
      const now = await ask.sidebar(serverId);
      if (!section) return findNew(now, name) ?? null;
      return now.sections.find(({ id }) => id === section.id) ?? null;
    },
    failed: 'mobile.agent.sectionForm.saveFailed',
    next: goBack,
    typed: typedName === undefined ? undefined : { name: typedName },
    params: ({ name }) => ({ draft: name }),
  });
  return { form, obstacle };
}
