/*
 * Asks the user before a pairing link signs them in, then moves on to whatever should come next. A
 * press runs pair, which redeems the link, hands the result to connect and forgets the link; a
 * failure is shown in the frame and leaves the button ready for another try. Two flags steer the
 * screen: isPairing while the work runs, and isPaired from success onwards. Once the first is
 * false and the second true, an effect opens the next screen.
 */
import { router } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useEffect, useState } from 'react';
import { VOSEL_BOT_CONTROL_PLANE_ORIGIN } from '#/contracts/links/invite-links';
import { parseMobileConnectUrl } from '#/contracts/links/mobile-connect';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { redeemPairing } from '#/features/auth/model/redeem-pairing';
import { useText } from '#/i18n/text-bundle';
import { useBackSteps } from '#/shared/lib/back-steps';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { Paragraph } from '#/ui/blocks/list';
import { forgetIncomingLink, pendingSignInLinkId } from '../model/incoming-links';
import { LinkFrame } from './link-views';

type PairingLinkViewProps = { request?: string; url: string; onClose: () => void };

/** Signs in with a pairing link that somebody opened outside the app, once the user agrees. */
export function PairingLinkView({ request, url, onClose }: PairingLinkViewProps) {
  const { t, errorMessage } = useText();
  const { session, connect } = useMobileSession();
  const [error, setError] = useState<string>();
  const { isBusy: isPairing, run } = useOneAtATime();
  const [isPaired, setPaired] = useState(false);
  // False from the press until the screen is replaced, as isPaired is not reset. It goes back to
  // true only after a failed attempt, which brings the connect button back.
  const isOffered = !isPairing && !isPaired;
  // Undefined if the link does not parse; the warning about another account service is then left
  // out.
  const apiUrl = parseMobileConnectUrl(url)?.apiUrl;

  // Whoever leaves now would not see how it ends.
  usePreventRemove(isPairing, () => {});
  useBackSteps(isPairing ? 1 : 0, () => {});
  // Navigation waits for isPairing to become false, because usePreventRemove holds this screen in
  // place until then. Calling openNext straight from pair would ask for the replacement while that
  // hold is still on.
  useEffect(() => {
    if (isPaired && !isPairing) openNext();
  }, [isPaired, isPairing]);

  async function pair() {
    // A session may have appeared between drawing the button and the press; the link is then not
    // redeemed.
    if (session) return;
    setError(undefined);
    try {
      // The order matters: if redeeming throws, the link is not forgotten and no success is
      // signalled. Forgetting it does not disturb this view, which holds the url as a prop.
      connect(await redeemPairing(url, 'link'));
      forgetIncomingLink(request);
      haptics.notification('success');
      setPaired(true);
    } catch (failure) {
      haptics.notification('error');
      setError(errorMessage(failure, t('mobile.link.connectFailed')));
    }
  }

  // The frame's busy flag does not stop the header's back button, so the check is repeated here.
  const close = () => {
    if (!isPairing) onClose();
  };
  // The session that this very screen has made is no reason to turn the link down.
  if (session && isOffered) {
    return (
      <LinkFrame title={t('mobile.link.pairing.title')} onClose={close}>
        <Paragraph>{t('mobile.link.pairing.alreadySignedIn')}</Paragraph>
      </LinkFrame>
    );
  }
  return (
    <LinkFrame
      title={t('mobile.link.pairing.title')}
      error={error}
      busy={!isOffered}
      action={
        <Button
          variant="primary"
          wide
          label={t(isOffered ? 'mobile.link.pairing.connect' : 'common.connecting')}
          loading={!isOffered}
          onPress={() => run(pair)}
        />
      }
      onClose={close}
    >
      <Paragraph>{t('mobile.link.pairing.description')}</Paragraph>
      {apiUrl !== undefined && apiUrl !== VOSEL_BOT_CONTROL_PLANE_ORIGIN && (
        <Note tone="warn">{t('mobile.link.pairing.accountService', { origin: apiUrl })}</Note>
      )}
    </LinkFrame>
  );
}

/** The link that brought the user here, if one waited for the sign-in; else the chats. */
function openNext(): void {
  // With an invite remembered under '3', this leads to /incoming-link with request '3', and the
  // session that now exists lets that screen hand the invite over. Pairing links are not among the
  // candidates, so it cannot lead back here.
  const request = pendingSignInLinkId();
  router.replace(
    request === undefined ? '/connected' : { pathname: '/incoming-link', params: { request } },
  );
}
