import { useEffect, useState } from 'react';
import { drafts } from '#/features/workspace/model/caches/draft-cache';

const PLACE = 'quick-note';

function forget(): void {
  drafts.changed(PLACE, () => '');
  drafts.flush();
}

/** The text of a quick note. Should the app end before it is sent or discarded, the next note goes on with it. */
export function useKeptNote() {
  const [text, show] = useState(() => drafts.read(PLACE));
  // Whoever leaves has sent or discarded it.
  useEffect(() => forget, []);
  return {
    text,
    setText(latest: string): void {
      drafts.changed(PLACE, () => latest);
      show(latest);
    },
    forget,
  };
}
