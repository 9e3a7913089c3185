import { useEffect, useRef } from 'react';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { haptics } from '#/shared/lib/haptics';
import { useLasting } from '#/shared/lib/use-lasting';
import { Button } from '#/ui/blocks/controls';
import { Text } from '#/ui/primitives/text';
import type { BrowserLiveView } from '../model/use-browser-live-view';
import { BrowserViewOverlay } from './browser-chrome';

/** A server that has not shown anything for so long may never do. */
const PATIENCE_MS = 10_000;

type Props = {
  /** Why there can be no picture at all. */
  obstacle: string | null;
  isOnline: boolean;
  isPaused: boolean;
  live: BrowserLiveView;
  /** Begins anew, with another view. */
  onReconnect: () => void;
};

/** Says over the picture why it stands still, or why there is none. */
export function BrowserViewStatus({ obstacle, isOnline, isPaused, live, onReconnect }: Props) {
  const { t, sourceText } = useText();
  const awayText = useAwayText();
  const { status, frame } = live;
  const isOver = status.kind === 'ended' || status.kind === 'offline';
  const isWaiting = !obstacle && !isPaused && status.kind === 'connecting';
  const hasWaited = useLasting(isWaiting, undefined, PATIENCE_MS);

  // A view that is over opens again as soon as the server is back.
  const wasOnline = useRef(isOnline);
  useEffect(() => {
    const isBack = isOnline && !wasOnline.current;
    wasOnline.current = isOnline;
    if (isBack && isOver) onReconnect();
  }, [isOnline, isOver, onReconnect]);

  if (!obstacle && (isPaused || status.kind === 'live')) return null;
  const texts = {
    live: '',
    connecting: t('mobile.browser.status.connecting'),
    offline: awayText('mobile.browser.status.offline'),
    ended:
      (status.kind === 'ended' && status.reason && sourceText(status.reason)) ||
      t('mobile.browser.status.ended'),
  };
  const reconnect = () => {
    haptics.impact('soft');
    onReconnect();
  };
  return (
    <BrowserViewOverlay dim={frame !== null}>
      <Text align="center" tone="text2">
        {obstacle ?? texts[status.kind]}
      </Text>
      {!obstacle && (isOver || hasWaited) && (
        <Button label={t('mobile.browser.reconnect')} onPress={reconnect} />
      )}
    </BrowserViewOverlay>
  );
}
