import { Redirect, router, useLocalSearchParams, useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { SignInScreen } from '#/features/auth/components/sign-in-screen';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { leaveLink } from '#/features/links/model/leave-link';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { firstOf } from '#/shared/lib/route-parameter';
import { GLYPHS } from '#/ui/icons/glyphs';
import {
  discardPendingShare,
  hasWaitingShare,
  noteIncomingShare,
  type WaitingShare,
} from '../model/share-queue';
import { openShareSheet } from '../model/share-sheet-opener';

/** Where what another app shares comes in. Each share gets a screen of its own. */
export function IncomingShareScreen() {
  const { id, agent } = useLocalSearchParams<{ id?: string; agent?: string }>();
  const share = { id: firstOf(id), agent: firstOf(agent) };
  return <IncomingShare key={JSON.stringify(share)} {...share} />;
}

/** Notes the share, has the user sign in if need be, and makes room for the screen that shares it. */
function IncomingShare({ id, agent }: Pick<WaitingShare, 'id' | 'agent'>) {
  const { t } = useText();
  const { session } = useMobileSession();
  const navigation = useNavigation();
  const [isWaiting] = useState(() => hasWaitingShare(id));
  const noted = useRef<WaitingShare | null>(null);
  const hasGoneOn = useRef(false);
  const isSignedIn = session !== null;

  const goOn = useLatestCallback((canOpen: boolean) => {
    if (isWaiting) noted.current ??= noteIncomingShare(id, agent);
    if (!canOpen || hasGoneOn.current) return;
    hasGoneOn.current = true;
    // Each "(app)" connects to the account's servers, so there must never be two. What lies in it stays as it is.
    const { routes = [] } = navigation.getState() ?? {};
    if (routes.some(({ name }) => name === '(app)')) navigation.goBack();
    else router.replace('/connected');
    if (isWaiting) openShareSheet();
  });
  useEffect(() => goOn(isSignedIn), [isSignedIn]);

  if (isSignedIn) return null;
  if (!isWaiting) return <Redirect href="/" />;
  const notice = {
    glyph: GLYPHS.share,
    title: t('mobile.share.signInTitle'),
    description: t('mobile.share.signInDescription'),
    cancelLabel: t('common.cancel'),
    onCancel() {
      if (noted.current) discardPendingShare(noted.current);
      leaveLink(false);
    },
  };
  return <SignInScreen notice={notice} />;
}
