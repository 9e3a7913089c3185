import { useEffect, useState } from 'react';
import { createOpenedTabs } from './opened-browser-tab';
import type { AgentTabs } from './use-agent-tabs';

/** Goes along when a press in the page opens another tab. Gives what each press has to be told to. */
export function useOpenedBrowserTab(
  { tabs, tab }: AgentTabs,
  onChooseTab: (tabId: string) => void,
): () => void {
  const [opened] = useState(() => createOpenedTabs());
  useEffect(() => {
    const next = opened.next({ tabs, tab });
    if (next !== null) onChooseTab(next);
  }, [opened, tabs, tab, onChooseTab]);
  return opened.pressed;
}
