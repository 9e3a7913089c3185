import { router, useNavigation } from 'expo-router';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { asksForSecret } from '#/contracts/agents/browser-takeover';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import { useBrowserRequests } from '#/features/workspace/model/live/use-live-workspace';
import type { MobileBrowserTab } from '#/features/workspace/model/live-types';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { browserHelpRequest } from './browser-help-request';
import { type BrowserNotice, onlyFailure, useNoticedChange } from './use-browser-notice';

/** Whoever drives the browser also sees it live: only a watched picture can be paused. */
type Role = 'watching' | 'paused' | 'driving';

type Needs = {
  agent: WorkspaceAgent;
  tabs: readonly MobileBrowserTab[];
  /** The one that is shown, or will be once the server has told its tabs. */
  tabId: string | null;
  onChooseTab: (tabId: string) => void;
  notice: BrowserNotice;
};

export type BrowserControl = ReturnType<typeof useBrowserControl>;

/** Who drives the browser, and what the agent wants of the user there. */
export function useBrowserControl({ agent, tabs, tabId, onChooseTab, notice }: Needs) {
  const { id: agentId, serverId } = agent;
  const { respondToBrowserTakeover, respondToBrowserSecret } = useMobileWorkspaceActions();
  const screen = useNavigation();
  const answer = useNoticedChange(notice.show);
  const [role, setRole] = useState<Role>('watching');
  const [isLeaving, setLeaving] = useState(false);
  const requests = useBrowserRequests(serverId).filter((request) => request.agentId === agentId);
  const request = browserHelpRequest(requests, tabId);
  const takeover = request && !asksForSecret(request) ? request : null;

  /** The requests whose tab the user has not looked at since they came. */
  const [unseen, setUnseen] = useState<readonly string[]>([]);
  const known = useRef<readonly string[]>([]);
  useLayoutEffect(() => {
    const asked = requests.filter((each) => !asksForSecret(each));
    const keys = asked.map(requestKey);
    const fresh = keys.filter((key) => !known.current.includes(key));
    known.current = keys;
    const nowUnseen = asked
      .filter((each) => each.tabId !== tabId)
      .map(requestKey)
      .filter((key) => fresh.includes(key) || unseen.includes(key));
    if (nowUnseen.join() !== unseen.join()) setUnseen(nowUnseen);
    if (!takeover || !fresh.includes(requestKey(takeover))) return;
    // Whoever drives another page is not torn away from it.
    if (role !== 'driving') onChooseTab(takeover.tabId);
    setRole('driving');
  });

  // Of another tab there is no picture that could stand still.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the tab is what it waits for.
  useEffect(() => setRole((last) => (last === 'paused' ? 'watching' : last)), [tabId]);

  const isElsewhere =
    takeover !== null &&
    unseen.includes(requestKey(takeover)) &&
    tabs.some(({ id }) => id === takeover.tabId);

  return {
    role,
    /** The agent waits until the user has done something in the browser. */
    takeover,
    /** It came while the user drove another page: nobody can be done with it yet. */
    isElsewhere,
    /** The agent waits for a password or code, and the user may as well type it into the page. */
    secret: request && !takeover ? request.secret : undefined,
    isAnswering: answer.isBusy || isLeaving,
    togglePause() {
      haptics.impact('soft');
      setRole(role === 'paused' ? 'watching' : 'paused');
    },
    async takeOver() {
      haptics.impact('soft');
      if (request && !takeover) {
        const isAgreed = await answer.run(
          () => respondToBrowserSecret(serverId, request, { decision: 'takeover' }),
          { failed: 'mobile.chat.browserSecret.takeoverFailed', isFelt: onlyFailure },
        );
        if (!isAgreed) return;
      }
      if (request) onChooseTab(request.tabId);
      setRole('driving');
    },
    /** The agent had not asked for anything, and is told nothing. */
    giveBack() {
      haptics.impact('soft');
      setRole('watching');
    },
    async handBack() {
      if (!takeover) return;
      if (isElsewhere) {
        onChooseTab(takeover.tabId);
        return;
      }
      const isTold = await answer.run(
        () => respondToBrowserTakeover(serverId, takeover, 'complete'),
        { failed: 'mobile.browser.notice.handBackFailed' },
      );
      if (!isTold || !screen.isFocused() || !router.canGoBack()) return;
      // While the screen slides out, a second press would answer the next request.
      setLeaving(true);
      router.back();
    },
    /** Leaves the agent without the help that it has asked for. */
    async decline() {
      if (!request) return;
      const decision = 'cancel';
      const isTold = await answer.run(
        () =>
          takeover
            ? respondToBrowserTakeover(serverId, takeover, decision)
            : respondToBrowserSecret(serverId, request, { decision }),
        { failed: 'mobile.chat.browserSecret.takeoverFailed', isFelt: onlyFailure },
      );
      if (isTold) setRole('watching');
    },
  };
}

/** What the button does that answers a request for help. */
export const handBackLabel = ({ isElsewhere }: Pick<BrowserControl, 'isElsewhere'>): MobileKey =>
  isElsewhere ? 'mobile.more.browser.showTab' : 'mobile.chat.browserSecret.done';

/** Declines what the agent has asked for; else closes the tab, if the user means it. */
export function useStopBrowser(
  { name }: Pick<WorkspaceAgent, 'name'>,
  tab: MobileBrowserTab | null,
  { takeover, secret, decline }: BrowserControl,
  closeTab: (tabId: string) => void,
) {
  const { t } = useText();
  return async () => {
    haptics.impact('soft');
    if (takeover || secret) {
      await decline();
      return;
    }
    const question = {
      title: t('mobile.more.browser.stopTitle'),
      body: t('mobile.more.browser.stopBody', { name }),
      yes: t('mobile.more.browser.stop'),
    };
    if (tab && (await askFirst(question))) closeTab(tab.id);
  };
}
