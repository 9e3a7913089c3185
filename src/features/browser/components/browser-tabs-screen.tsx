/*
 * Lists all tabs of one agent on a sheet and offers the commands for them. It has no connection of
 * its own to the browser: the browser view registers its commands under the server and agent ids,
 * and the sheet looks them up by the same pair. Each command runs as a step on those controls,
 * either with the sheet left open (closing a tab) or after going back (everything the user wants
 * to watch). Without controls the tabs are still listed, but the commands do nothing.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { memo, useState } from 'react';
import { useChatThreadId } from '#/features/workspace/model/conversations/use-conversation';
import {
  browserAddressUrl,
  browserTabHost,
  browserTabTitle,
} from '#/features/workspace/model/live/browser-tabs';
import { useAgentBrowserTabs } from '#/features/workspace/model/live/use-live-workspace';
import type { MobileBrowserTab } from '#/features/workspace/model/live-types';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { shareSheet } from '#/platform/share-sheet';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { haptics } from '#/shared/lib/haptics';
import { useCopy } from '#/shared/lib/use-copy';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { List, Row, SectionLabel } from '#/ui/blocks/list';
import { Header, IconButton, Screen } from '#/ui/blocks/screen-frame';
import { EmptyState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import {
  type BrowserSheetControls,
  latestBrowserSheetControls,
  useBrowserSheetControls,
} from '../model/browser-sheet-controls';
import { BrowserAddressBar } from './browser-chrome';

type Parameters = { agentId: string; serverId: string };

/**
 * One command to run on the controls. The result is ignored, so a step may return anything.
 */
type Step = (controls: BrowserSheetControls) => unknown;

/** All tabs of an agent. What is done here, the browser screen beneath carries out. */
export function BrowserTabsScreen() {
  const { t } = useText();
  const { agentId, serverId } = useLocalSearchParams<Parameters>();
  // The name falls back to an empty string when the agent is unknown; the empty state below is
  // then left out, as its sentence needs a name.
  const name = useMobileWorkspaceSelector(
    ({ agents }) =>
      agents.find((agent) => agent.id === agentId && agent.serverId === serverId)?.name ?? '',
  );
  const tabs = useAgentBrowserTabs(serverId, agentId, useChatThreadId(serverId, agentId));
  const controls = useBrowserSheetControls(serverId, agentId);
  // Falsy in two cases: there are no controls, or their tabId is not in the list, for instance
  // just after that tab was closed. The address bar then goes, and the buttons to close and share
  // are disabled.
  const shown = controls && tabs.find(({ id }) => id === controls.tabId);
  const count = t('mobile.browser.tabs.button', { count: tabs.length });
  // The screen beneath says it too, where nobody can see it now.
  const [hasClosed, setHasClosed] = useState(false);
  // An error from before this sheet opened is held back: it appears only after the user has closed
  // a tab here.
  const closeError = hasClosed && controls?.closeError;

  const stay = (step: Step) => {
    // Asks for the controls at the moment of the press instead of using those of the last render,
    // which may be out of date by then. If there are none, the step is dropped.
    const latest = latestBrowserSheetControls(serverId, agentId);
    if (latest) step(latest);
  };
  /** The user sees what becomes of it. */
  const leave = (step: Step) =>
    stay((latest) => {
      // Going back comes before the step, so the browser screen is already on its way in when the
      // command starts. It sits inside stay on purpose: without controls the sheet remains open
      // instead of closing with nothing done. If there is no screen to go back to, the step still
      // runs.
      if (router.canGoBack()) router.back();
      step(latest);
    });
  // This and close are handed to memoised rows. A plain arrow function would be new on each render
  // and make all of them render again.
  const choose = useLatestCallback((tabId: string) =>
    leave((latest) => {
      haptics.selection();
      latest.chooseTab(tabId);
    }),
  );
  // Leaves the sheet open, so several tabs can be closed in a row and an error can be read here.
  const close = useLatestCallback((tabId: string) =>
    stay((latest) => {
      // Set before the tab is closed, so that an error is shown however soon it comes.
      setHasClosed(true);
      haptics.impact('soft');
      latest.closeTab(tabId);
    }),
  );
  return (
    <Screen hasFields header={<Header title={count} back />}>
      {!controls && <Note>{t('mobile.browser.status.ended')}</Note>}
      {closeError && <Note tone="bad">{closeError}</Note>}
      {shown && <ShownTab tab={shown} canUse={controls.canUseTab} act={leave} />}
      <HStack gap="m" px="gutter" py="m">
        <HStack flex={1} wrap gap="m">
          <Button
            grow
            variant="primary"
            glyph={GLYPHS.plus}
            label={t('mobile.browser.tabs.new')}
            disabled={!controls || controls.openingTab}
            onPress={() => leave(({ openTab }) => openTab())}
          />
          {/* With its name: a cross alone would seem to close the sheet. */}
          <Button
            grow
            glyph={GLYPHS.xmark}
            label={t('mobile.browser.tabs.close')}
            disabled={!shown}
            onPress={() => shown && close(shown.id)}
          />
        </HStack>
        <IconButton
          glyph={GLYPHS.share}
          label={t('mobile.browser.share')}
          disabled={!shown}
          onPress={() => shown && share(shown.url)}
        />
      </HStack>
      {tabs.length > 0 ? (
        <>
          <SectionLabel title={count} />
          <List>
            {tabs.map((tab) => (
              <TabRow
                key={tab.id}
                tab={tab}
                current={tab === shown}
                unseen={controls?.unseenTabIds.has(tab.id) ?? false}
                onChoose={choose}
                onClose={close}
              />
            ))}
          </List>
        </>
      ) : (
        name !== '' && (
          <EmptyState glyph={GLYPHS.globe} title={t('mobile.browser.status.noTab', { name })} />
        )
      )}
    </Screen>
  );
}

function share(url: string): void {
  haptics.impact('soft');
  // Whoever closes the phone's sheet has changed their mind.
  shareSheet.shareLink(url).catch(() => {});
}

/**
 * For a second and a half after copying, the link button shows a check.
 */
const COPIED_MS = 1500;

/**
 * The sheet passes leave as act, so entering an address, going back or forward and reloading all
 * close the sheet first. Copying does not go through act, and the sheet stays.
 */
type ShownTabProps = { tab: MobileBrowserTab; canUse: boolean; act: (step: Step) => void };

/** The address of the tab in the browser, and the ways from there. */
function ShownTab({ tab, canUse, act }: ShownTabProps) {
  const { t } = useText();
  const { copied, copy } = useCopy({
    forMs: COPIED_MS,
    failed: 'mobile.browser.notice.copyFailed',
  });
  // Compares with the present address instead of keeping a flag: when the tab moves to another
  // page within that time, the check disappears, because the new address has not been copied.
  const isCopied = copied === tab.url;
  return (
    <>
      <BrowserAddressBar
        display={browserTabHost(tab) || tab.url}
        url={tab.url}
        secure={tab.url.startsWith('https:')}
        editable
        onSubmit={(text) => act(({ loadUrl }) => loadUrl(browserAddressUrl(text)))}
        label={t('mobile.browser.address.field')}
        placeholder={t('mobile.browser.address.placeholder')}
        clearLabel={t('mobile.browser.address.clear')}
      />
      <HStack justify="space-between" px="gutter">
        <IconButton
          glyph={GLYPHS.chevronLeft}
          label={t('mobile.browser.previousPage')}
          disabled={!canUse}
          onPress={() => act(({ navigate }) => navigate('back'))}
        />
        <IconButton
          glyph={GLYPHS.chevronRight}
          label={t('mobile.browser.nextPage')}
          disabled={!canUse}
          onPress={() => act(({ navigate }) => navigate('forward'))}
        />
        <IconButton
          glyph={GLYPHS.refresh}
          label={t('mobile.browser.reload')}
          disabled={!canUse}
          onPress={() => act(({ reload }) => reload())}
        />
        <IconButton
          glyph={isCopied ? GLYPHS.check : GLYPHS.link}
          tone={isCopied ? 'accentText' : undefined}
          label={t(isCopied ? 'mobile.browser.notice.copied' : 'mobile.browser.menu.copyLink')}
          onPress={() => copy(tab.url)}
        />
      </HStack>
    </>
  );
}

type TabRowProps = {
  tab: MobileBrowserTab;
  current: boolean;
  /** The agent has opened it, and the user has not looked at it. */
  unseen: boolean;
  /**
   * Both callbacks take the id, so one function serves all rows. A function bound to each tab
   * would defeat the memo below.
   */
  onChoose: (tabId: string) => void;
  onClose: (tabId: string) => void;
};

const TabRow = memo(function TabRow({ tab, current, unseen, onChoose, onClose }: TabRowProps) {
  const { t } = useText();
  const title = browserTabTitle(tab, t('mobile.browser.tabs.untitled'));
  // A tab whose address yields no host shows the whole address instead.
  const host = browserTabHost(tab) || tab.url;
  // Said in the subtitle and in the spoken label as well, since otherwise only the colour of the
  // icon would tell that the tab is unseen.
  const news = t('mobile.browser.tabs.openedInBackground');
  return (
    <Row
      leading={<IconTile glyph={GLYPHS.globe} tone={unseen ? 'run' : 'default'} />}
      title={title}
      subtitle={unseen ? `${host} · ${news}` : host}
      selected={current}
      accessibilityLabel={unseen ? `${title}, ${news}` : title}
      onPress={() => onChoose(tab.id)}
      trailing={
        <IconButton
          variant="plain"
          glyph={GLYPHS.xmark}
          label={t('mobile.browser.tabs.closeNamed', { title })}
          onPress={() => onClose(tab.id)}
        />
      }
    />
  );
});
