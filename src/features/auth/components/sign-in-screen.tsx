/*
 * Shows one pane at a time and works out which from two sources: the step of the e-mail flow and a
 * pane kept here. The title, the back steps and the spoken change all follow from that one value.
 * The e-mail flow is given `connect`, and the link and scan panes pass their session to it.
 */
import { useState } from 'react';
import { Keyboard, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { useBackSteps } from '#/shared/lib/back-steps';
import { useSpokenChanges } from '#/shared/lib/spoken-changes';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { useReducedMotion } from '#/ui/motion-preferences';
import { useMobileSession } from '../model/mobile-session';
import { redeemPairing } from '../model/redeem-pairing';
import { useEmailSignIn } from '../model/use-email-sign-in';
import { CodePane } from './code-pane';
import { PairingScanner } from './pairing-scanner';
import { type SignInNotice, SignInNoticeCard } from './sign-in-notice-card';
import { EmailPane, LinkPane, OptionsPane } from './sign-in-panes';

type SignInPane = 'options' | 'email' | 'code' | 'link' | 'scan';

const TITLES: Record<SignInPane, MobileKey> = {
  options: 'mobile.start.signIn.title',
  email: 'mobile.auth.email.title',
  code: 'mobile.auth.email.codeTitle',
  link: 'mobile.start.link.label',
  scan: 'mobile.start.connect.title',
};

/** How many steps back it is to the options. */
const DEPTHS: Record<SignInPane, number> = { options: 0, email: 1, code: 2, link: 1, scan: 1 };

/**
 * Plays at every change of pane, because the animated view is keyed by the pane and mounts anew.
 * With reduced motion it is left out.
 */
const APPEARING: CSSStyle<ViewStyle> = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: 180,
};

/** Every way into an account; once a session is there, the app leaves this screen by itself. */
export function SignInScreen({ notice }: { notice?: SignInNotice }) {
  const { t } = useText();
  const { connect } = useMobileSession();
  const reduced = useReducedMotion();
  const signIn = useEmailSignIn({ connect, reduced });
  const [ownPane, setOwnPane] = useState<SignInPane>('options');
  // The e-mail flow goes first. At its step 'code' the code pane shows whatever `ownPane` holds;
  // only when the step is 'options' again does `ownPane` count.
  const pane = signIn.step === 'options' ? ownPane : signIn.step;

  const scan = () => {
    Keyboard.dismiss();
    // Without this the e-mail step would go on hiding the scan pane. Only the options and the
    // e-mail pane offer scanning, so at most one step has to be undone.
    if (signIn.step !== 'options') signIn.back();
    setOwnPane('scan');
  };
  const stepBack = () => {
    // Link and scan are both one step from the options. The e-mail flow keeps its own steps, so it
    // has to go back by itself.
    if (signIn.step === 'options') setOwnPane('options');
    else signIn.back();
  };
  useBackSteps(DEPTHS[pane], stepBack);
  // Panes change in place, so that a screen reader would not notice.
  useSpokenChanges(t(TITLES[pane]));

  return (
    <Screen
      header={
        <Header
          title={t(TITLES[pane])}
          back
          onBack={pane === 'options' ? notice?.onCancel : stepBack}
        />
      }
    >
      <Animated.View key={pane} style={reduced ? undefined : APPEARING}>
        {pane === 'options' && (
          <>
            {notice && <SignInNoticeCard notice={notice} />}
            <OptionsPane
              onScan={scan}
              onEmail={signIn.openEmail}
              onLink={() => setOwnPane('link')}
            />
          </>
        )}
        {pane === 'email' && <EmailPane signIn={signIn} onScanInstead={scan} />}
        {pane === 'code' && <CodePane signIn={signIn} />}
        {pane === 'link' && <LinkPane onConnected={connect} />}
        {pane === 'scan' && (
          <PairingScanner
            onScan={async (text) => connect(await redeemPairing(text, 'qr'))}
            fallbackLabel={t('mobile.start.connect.enterCode')}
            onFallback={() => setOwnPane('options')}
          />
        )}
      </Animated.View>
    </Screen>
  );
}
