import { useEffect, useRef, useState } from 'react';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useAgentBrowserTab } from '#/features/workspace/model/live/use-live-workspace';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useAppForeground } from '#/shared/lib/app-foreground';
import { haptics } from '#/shared/lib/haptics';
import { Button, Chip, ComposerBar, Header, Screen, Text } from '#/ui';
import { useBrowserFeature } from '../model/use-browser-feature';
import { type BrowserLiveView, useBrowserLiveView } from '../model/use-browser-live-view';
import { BrowserActivityPill, BrowserViewFrame, BrowserViewOverlay } from './browser-chrome';
import { BrowserLiveStage } from './browser-live-stage';

const NOTICE_MS = 2200;

type BrowserViewProps = {
  agent: WorkspaceAgent;
  preferredTabId: string | null;
  /** Begins anew, with another view. */
  onReconnect: () => void;
};

export function BrowserView({ agent, preferredTabId, onReconnect }: BrowserViewProps) {
  const { t } = useText();
  const { id, serverId, name } = agent;
  const tab = useAgentBrowserTab(serverId, id, preferredTabId);
  const [inControl, setInControl] = useState(false);
  const [notice, setNotice] = useState<string | null>(null);
  const isOn = useBrowserFeature();
  const isOnline = useServerOnline(serverId);
  const isSupported = useMobileWorkspaceSelector(
    ({ browserViewSupport }) => browserViewSupport(serverId).view,
  );
  const isInFront = useAppForeground();
  const canView = isOn && isOnline && isSupported;
  const live = useBrowserLiveView(serverId, tab?.id ?? null, canView && isInFront, () => {});
  const isLive = live.status.kind === 'live';
  useReturn(isOnline, live, onReconnect);

  useEffect(() => {
    if (notice === null) return;
    const timer = setTimeout(() => setNotice(null), NOTICE_MS);
    return () => clearTimeout(timer);
  }, [notice]);

  const obstacle = () => {
    if (!isOn) return t('mobile.browser.status.off');
    if (!isOnline) return t('mobile.browser.status.offline');
    if (!isSupported) return t('mobile.browser.status.unsupported');
    return tab ? null : t('mobile.browser.status.noTab', { name });
  };
  const drive = (next: boolean) => {
    haptics.impact('soft');
    setInControl(next);
  };
  return (
    <Screen
      scroll={false}
      header={
        <Header
          title={t('mobile.more.browser.title', { name })}
          back
          right={isLive && tab && <Chip label={t('mobile.more.browser.live')} tone="ok" />}
        />
      }
    >
      <BrowserViewFrame>
        <BrowserLiveStage
          image={live.image}
          frame={live.frame}
          cursor={live.cursor}
          mode="trackpad"
          interactive={inControl && isLive}
          drawnSequence={live.drawnSequence}
          send={live.send}
          onWatchedPress={() => isLive && setNotice(t('mobile.more.browser.watching'))}
          accessibilityLabel={t('mobile.browser.liveView', { title: tab?.title || name })}
        />
        <ViewStatus obstacle={obstacle()} live={live} onReconnect={onReconnect} />
        {notice && <BrowserActivityPill label={notice} />}
      </BrowserViewFrame>
      {canView && tab && (
        <ComposerBar>
          <Button
            flex
            variant="primary"
            label={t(
              inControl ? 'mobile.more.browser.handBack' : 'mobile.chat.browserSecret.takeOver',
            )}
            onPress={() => drive(!inControl)}
          />
        </ComposerBar>
      )}
    </Screen>
  );
}

/** A view that has ended opens again as soon as the server is back. */
function useReturn(isOnline: boolean, { status }: BrowserLiveView, onReconnect: () => void): void {
  const wasOnline = useRef(isOnline);
  useEffect(() => {
    const isBack = isOnline && !wasOnline.current;
    wasOnline.current = isOnline;
    if (isBack && (status.kind === 'ended' || status.kind === 'offline')) onReconnect();
  }, [isOnline, status, onReconnect]);
}

type ViewStatusProps = { obstacle: string | null; live: BrowserLiveView; onReconnect: () => void };

function ViewStatus({ obstacle, live: { status, frame }, onReconnect }: ViewStatusProps) {
  const { t, sourceText } = useText();
  if (!obstacle && status.kind === 'live') return null;
  const texts = {
    live: '',
    connecting: t('mobile.browser.status.connecting'),
    offline: t('mobile.browser.status.offline'),
    ended:
      (status.kind === 'ended' && status.reason && sourceText(status.reason)) ||
      t('mobile.browser.status.ended'),
  };
  const canReconnect = !obstacle && (status.kind === 'ended' || status.kind === 'offline');
  return (
    <BrowserViewOverlay dim={frame !== null}>
      <Text align="center" tone={frame ? 'onAccent' : 'text2'}>
        {obstacle ?? texts[status.kind]}
      </Text>
      {canReconnect && <Button label={t('mobile.browser.reconnect')} onPress={onReconnect} />}
    </BrowserViewOverlay>
  );
}
