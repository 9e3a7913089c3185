/*
 * Joins everything that makes up the live browser of one agent: access, tabs, control, the
 * picture, keyboard, clipboard and menus. Each hook owns one part, and this component passes their
 * results on, so the order of the calls follows what each needs from the ones before. Pictures
 * come in through the live view and go to the stage; touches, typing and pasted text go back
 * through the same view. Two derived values gate most of it: isDriving, whether the user has
 * control, and isLive, whether a picture of a tab is really coming in.
 */
import { router } from 'expo-router';
import { useRef, useState } from 'react';
import { Keyboard, View } from 'react-native';
import {
  useAgentActivity,
  useBrowserTabsLoaded,
} from '#/features/workspace/model/live/use-live-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { AboveKeyboard, useKeyboardVisible } from '#/platform/soft-keyboard';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { haptics } from '#/shared/lib/haptics';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { Note } from '#/ui/blocks/cards';
import { Screen } from '#/ui/blocks/screen-frame';
import { ActionSheet } from '#/ui/blocks/sheet';
import { useProvideBrowserSheetControls } from '../model/browser-sheet-controls';
import type { LiveViewPointerMode } from '../model/live-view-gesture-target';
import { useAgentTabs } from '../model/use-agent-tabs';
import { useBrowserAccess } from '../model/use-browser-access';
import { useBrowserClipboard } from '../model/use-browser-clipboard';
import { useBrowserControl, useStopBrowser } from '../model/use-browser-control';
import { useBrowserLiveView } from '../model/use-browser-live-view';
import { useBrowserMenus, useOpenBrowserMenu } from '../model/use-browser-menus';
import { useBrowserNotice, useDrivingHint } from '../model/use-browser-notice';
import { useBrowserRequestText } from '../model/use-browser-request-text';
import { useBrowserTabCommands } from '../model/use-browser-tab-commands';
import { useLowWindow } from '../model/use-low-window';
import { useOpenedBrowserTab } from '../model/use-opened-browser-tab';
import { useRemoteKeyboard } from '../model/use-remote-keyboard';
import { useUnseenBrowserTabs } from '../model/use-unseen-browser-tabs';
import { BrowserBottomBar } from './browser-bottom-bar';
import {
  BrowserActivityPill,
  BrowserKeyboardField,
  BrowserViewFrame,
  LEAVES_FOCUS,
} from './browser-chrome';
import { BrowserLiveStage, type BrowserLiveStageHandle } from './browser-live-stage';
import { BrowserTabBars } from './browser-tab-bars';
import { BrowserViewHeader } from './browser-view-header';
import { BrowserViewStatus } from './browser-view-status';

type BrowserViewProps = {
  agent: WorkspaceAgent;
  /** The agents between which the user may choose; none where there is only this one. */
  choices: readonly WorkspaceAgent[];
  onChooseAgent: (agentId: string) => void;
  /**
   * A wish, not the shown tab: useAgentTabs turns it into one, or into none while there is nothing
   * to show.
   */
  preferredTabId: string | null;
  onChooseTab: (tabId: string | null) => void;
  /** Begins anew, with another view. */
  onReconnect: () => void;
};

/** Shows the browser of one agent, and lets the user drive it. */
export function BrowserView(props: BrowserViewProps) {
  const { agent, choices, onChooseAgent, preferredTabId, onChooseTab, onReconnect } = props;
  const { id: agentId, serverId, name } = agent;
  const { t } = useText();
  const access = useBrowserAccess(serverId);
  const agentTabs = useAgentTabs(agent, preferredTabId);
  const { tabs, tab } = agentTabs;
  const tabId = tab?.id ?? null;
  // Returns to the trackpad after a reconnect or a change of agent, because the parent then gives
  // this view another key and all its state starts anew.
  const [mode, setMode] = useState<LiveViewPointerMode>('trackpad');
  const stage = useRef<BrowserLiveStageHandle>(null);

  const notice = useBrowserNotice();
  // Falls back to the wished tab while none is shown, so control already has an id to work with
  // before the tab appears in the list.
  const control = useBrowserControl({
    agent,
    tabs,
    tabId: tabId ?? preferredTabId,
    onChooseTab,
    notice,
  });
  const isPaused = control.role === 'paused';
  const isDriving = control.role === 'driving';
  const pointerHint = mode === 'trackpad' ? t('mobile.more.browser.pointerHint') : null;
  const requestText = useBrowserRequestText(name, control, pointerHint);
  // During a takeover the hint is withheld here; the request text gets it in either case.
  useDrivingHint(notice, isDriving, control.takeover ? null : pointerHint);

  // Opened before the live view, which needs menu.open, while the entries are put together much
  // further down, since they need nearly everything else.
  const menu = useOpenBrowserMenu(isDriving, tabId);
  const canView = access.obstacle === null;
  // The array makes sure that the hook runs on each render, whatever the other two say. The
  // picture is wanted only with the app in front, no obstacle to access and no pause.
  const isWatched = [useAppForeground(), canView, !isPaused].every(Boolean);
  const live = useBrowserLiveView(serverId, tabId, isWatched, menu.open);
  // Stricter than isWatched: the view must also report that it is live, and there must be a tab.
  // While it is still connecting, isWatched is true and isLive false.
  const isLive = isWatched && live.status.kind === 'live' && tab !== null;

  /** What comes late, such as a text from the clipboard, finds out whether it may still go. */
  const send = useLatestCallback((inputs: readonly LiveViewInput[]) => {
    // Checked once for the whole group, so either all inputs go out in their order or none does.
    // The caller learns from the result which it was.
    const isTaken = isDriving && isLive;
    if (isTaken) inputs.forEach(live.send);
    return isTaken;
  });
  const keyboard = useRemoteKeyboard(isDriving && canView && tab !== null, tabId, send);
  const pressed = useOpenedBrowserTab(agentTabs, isDriving, onChooseTab);
  // Touches on the stage come this way and not through send. There is no check here: the stage is
  // told to be interactive only while the user drives and the view is live.
  const point = (input: LiveViewInput) => {
    // Must come before the press goes out, since a press can move the focus in the page to another
    // field.
    if (input.type === 'pointer' && input.action === 'down') keyboard.forget();
    // Called before the release is sent, so that it is already known when a tab opens in answer to
    // the press.
    if (input.type === 'pointer' && input.action === 'up') pressed();
    live.send(input);
  };

  const commands = useBrowserTabCommands({
    ...agentTabs,
    agent,
    preferredTabId,
    canLoad: access.canLoad,
    onChooseTab,
    notice,
  });
  const unseenTabIds = useUnseenBrowserTabs(
    tabs,
    tabId,
    useBrowserTabsLoaded(serverId),
    commands.openingTab,
  );
  // Publishes the commands for the sheet with all tabs, under the same server and agent ids that
  // the sheet looks up. With canUseTab tied to isLive, its buttons for back, forward and reload
  // are disabled while no picture comes in.
  useProvideBrowserSheetControls(serverId, agentId, {
    ...commands,
    tabId,
    unseenTabIds,
    canUseTab: isLive,
    // Has to follow the spread above, as it replaces the openTab from there with one that takes no
    // arguments and returns nothing.
    openTab: () => void commands.openTab(),
    chooseTab: onChooseTab,
  });

  // Closing the tab is passed in from the commands, so this has to come after them.
  const stop = useStopBrowser(agent, tab, control, commands.closeTab);
  const clipboard = useBrowserClipboard({
    hasClipboard: access.hasClipboard,
    tabId,
    send,
    requestSelection: live.requestSelection,
    notice,
  });
  const menus = useBrowserMenus(menu, {
    isLive,
    hasTab: tab !== null,
    mode,
    onChangeMode(next) {
      setMode(next);
      // How to use the other one is no help any more.
      notice.show(null);
    },
    recenterPointer: () => stage.current?.recenterPointer(),
    choices,
    agent,
    onChooseAgent,
    control,
    stop,
    commands,
    clipboard,
    hasClipboard: access.hasClipboard,
    send,
  });
  const open = (next: 'options' | 'clipboard') => {
    haptics.impact('soft');
    // Only the options put the keyboard away. The clipboard menu leaves it up, so the user can go
    // on typing after pasting.
    if (next === 'options') keyboard.hide();
    menu.open(next);
  };
  const openTabList = () => {
    haptics.impact('soft');
    keyboard.hide();
    router.push({ pathname: '/browser-tabs/[agentId]', params: { agentId, serverId } });
  };

  const activity = useActivityText(agent);
  // A notice wins over the activity. The activity appears only over a picture, and not while the
  // browser is paused.
  const pill = notice.text ?? (live.frame && !isPaused ? activity : null);
  // Counts as an obstacle for the status overlay, but one of access is named first.
  const noTab = tab ? null : t('mobile.browser.status.noTab', { name });

  // Also decides where the request is said: in the header of a low window, otherwise in a note
  // over the picture. That note and the tab bars give way while the remote keyboard is up.
  const isLow = useLowWindow();
  // The keyboard leaves just enough room for the picture.
  const isRoomy = !(useKeyboardVisible() && keyboard.isShown);
  return (
    <Screen
      scroll={false}
      header={
        <BrowserViewHeader
          name={name}
          subtitle={isLow ? requestText : undefined}
          isPaused={isPaused}
          isLive={isLive}
          onOpenOptions={() => open('options')}
        />
      }
    >
      <AboveKeyboard>
        {canView && isRoomy && (
          <BrowserTabBars
            tabs={tabs}
            tab={tab}
            unseenIds={unseenTabIds}
            canEdit={access.canLoad && isLive}
            onChoose={onChooseTab}
            onOpenList={openTabList}
            onLoad={commands.loadUrl}
          />
        )}
        {isRoomy && !isLow && requestText && (
          <Note tone={control.takeover ? 'warn' : 'info'}>{requestText}</Note>
        )}
        <View
          {...(keyboard.isShown ? LEAVES_FOCUS : { onTouchStart: Keyboard.dismiss })}
          style={{ flex: 1 }}
        >
          <BrowserViewFrame>
            <BrowserLiveStage
              ref={stage}
              image={live.image}
              frame={live.frame}
              cursor={live.cursor}
              mode={mode}
              interactive={isDriving && isLive}
              drawnSequence={live.drawnSequence}
              send={point}
              onWatchedPress={() => {
                // A touch by someone who only watches is answered with an explanation. Without a
                // live picture nothing is said, as the overlay already tells why.
                if (isLive && !isDriving) notice.show(t('mobile.more.browser.watching'));
              }}
              accessibilityLabel={t('mobile.browser.liveView', { title: tab?.title || name })}
            />
            <BrowserViewStatus
              obstacle={access.obstacle ? t(access.obstacle) : noTab}
              isOnline={access.isOnline}
              isPaused={isPaused}
              live={live}
              onReconnect={onReconnect}
            />
            {pill && <BrowserActivityPill label={pill} />}
          </BrowserViewFrame>
          {canView && (
            <BrowserBottomBar
              hasTab={tab !== null}
              isLive={isLive}
              control={control}
              commands={commands}
              keyboard={keyboard}
              onOpenClipboard={() => open('clipboard')}
              onStop={stop}
            />
          )}
        </View>
      </AboveKeyboard>
      <ActionSheet {...menus} />
      <BrowserKeyboardField
        {...keyboard.field}
        accessibilityLabel={t('mobile.browser.keyboard.field')}
      />
    </Screen>
  );
}

/** What the agent is at; null while it does nothing. */
function useActivityText({ id, serverId }: WorkspaceAgent): string | null {
  const { t, sourceText } = useText();
  const activity = useAgentActivity(serverId, id);
  // Waiting counts as doing nothing, so the pill stays away then. A busy agent that gives no
  // detail gets a general text.
  if (!activity || activity.phase === 'waiting') return null;
  return activity.detail ? sourceText(activity.detail) : t('mobile.more.browser.working');
}
