import { useEffect, useState } from 'react';
import { createOpenedTabs } from './opened-browser-tab';
import type { AgentTabs } from './use-agent-tabs';

/** Goes along when a press in the page opens another tab. Gives what each press has to be told to. */
export function useOpenedBrowserTab(
  { tabs, tab }: AgentTabs,
  isDriving: boolean,
  onChooseTab: (tabId: string) => void,
): () => void {
  const [opened] = useState(() => createOpenedTabs());
  useEffect(() => {
    const next = opened.next({ tabs, tab, isDriving });
    if (next !== null) onChooseTab(next);
  }, [opened, tabs, tab, isDriving, onChooseTab]);
  return opened.pressed;
}
