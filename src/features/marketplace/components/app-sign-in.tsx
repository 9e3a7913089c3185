/*
 * Holds the two halves of a sign-in on the web: the steps with the field for the address, and the
 * buttons for the footer. Both read the same connection and the same address, handed in by the
 * parent, and keep no state of their own, so they can't drift apart. The phase and `isOpened`
 * decide whether the footer starts the sign-in, opens its page or takes the pasted address.
 */
import { useText } from '#/i18n/text-bundle';
import { systemBrowser } from '#/platform/system-browser';
import { haptics } from '#/shared/lib/haptics';
import { Note } from '#/ui/blocks/cards';
import { Button, Chip } from '#/ui/blocks/controls';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { CallToAction, List, Row } from '#/ui/blocks/list';
import { InSight } from '#/ui/blocks/screen-frame';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { SIZES } from '#/ui/tokens';
import type { usePluginConnect } from '../api/use-plugin-connect';

/**
 * Taken from what the hook returns, so a change there shows up here in the type check.
 */
type Connection = ReturnType<typeof usePluginConnect>;

/** Which of the three steps the user has come to. */
function currentStep({ state, isSignedIn }: Connection): number {
  // Has to come first: once signed in, the phase may have moved on to `working`, and the test
  // below would then throw the user back to step 0.
  if (isSignedIn) return 2;
  // A sign-in whose page has not been opened yet still counts as step 0, since opening it is what
  // that step asks for.
  return state.phase === 'signIn' && state.isOpened ? 1 : 0;
}

type StepsProps = {
  name: string;
  connection: Connection;
  /** The address at which the browser has ended. */
  address: string;
  onAddress: (address: string) => void;
};

/** What the user has to do for a sign-in on the web. */
export function AppSignInSteps({ name, connection, address, onAddress }: StepsProps) {
  const { t, format } = useText();
  const { state, isFinishing } = connection;
  const current = currentStep(connection);
  // Steps count from 0 here and from 1 on the screen. With `current` at 1 the first step has a
  // check mark, the second shows a highlighted 2 and the third a plain 3.
  const steps = [
    t('mobile.marketplace.app.stepOpen', { name }),
    t('mobile.marketplace.app.stepAllow'),
    t('mobile.marketplace.app.stepReturn', { name }),
  ];
  return (
    <>
      <List>
        {steps.map((step, place) => (
          <Row
            key={step}
            wrap
            leading={
              place < current ? (
                <IconTile glyph={GLYPHS.checkCircle1} tone="ok" />
              ) : (
                <Box align="center" style={{ minWidth: SIZES.iconTile }}>
                  <Chip
                    label={format.number(place + 1)}
                    tone={place === current ? 'on' : 'default'}
                  />
                </Box>
              )
            }
            title={step}
          />
        ))}
      </List>
      {state.phase === 'signIn' && state.paste && state.isOpened && (
        <InSight>
          <Note>{t('mobile.marketplace.app.pasteHint')}</Note>
          <Field
            {...LITERAL_TEXT}
            label={t('mobile.marketplace.app.pasteLabel')}
            value={address}
            editable={!isFinishing}
            keyboardType="url"
            onChangeText={onAddress}
          />
        </InSight>
      )}
    </>
  );
}

type ButtonsProps = {
  connection: Connection;
  address: string;
  /** The server can't be told anything now. */
  isOff: boolean;
  onStart: () => void;
};

export function AppSignInButtons({ connection, address, isOff, onStart }: ButtonsProps) {
  const { t } = useText();
  const { state, isSignedIn, isFinishing, paste, reopen } = connection;
  // From here on the page has been opened. Finishing by hand is offered just for a sign-in that
  // wants its address pasted, and waits for one that is not blank. Opening the page again stays
  // possible in both cases, even while the server is away.
  if (state.phase === 'signIn' && state.isOpened) {
    const finish = () => {
      haptics.impact('light');
      paste(address);
    };
    return (
      <CallToAction>
        {state.paste && (
          <Button
            variant="primary"
            wide
            label={t('mobile.marketplace.app.finishSignIn')}
            loading={isFinishing}
            disabled={address.trim() === '' || isFinishing || isOff}
            onPress={finish}
          />
        )}
        <Button wide label={t('mobile.marketplace.app.openAgain')} onPress={reopen} />
      </CallToAction>
    );
  }
  // Both phases lock the button and show its spinner. The label tells whether the user still has
  // to sign in or the connection is being made.
  const isBusy = state.phase === 'working' || state.phase === 'waiting';
  const busyLabel = isSignedIn ? 'connecting' : 'waiting';
  // A browser opens the page only at another press.
  const startsOnly = isSignedIn || (state.phase === 'idle' && systemBrowser.needsPress);
  // In the phase `idle` on a system whose browser needs a press, this press merely starts the
  // sign-in, so the label is `connect`. In the phase `signIn` the label is `openSignIn`, and the
  // press goes to `reopen`.
  const label = startsOnly ? 'connect' : 'openSignIn';
  // An absent server blocks a new start, but not the opening of the page of a sign-in that has
  // already begun.
  return (
    <CallToAction>
      <Button
        variant="primary"
        wide
        label={t(`mobile.marketplace.app.${isBusy ? busyLabel : label}`)}
        loading={isBusy}
        disabled={isBusy || (isOff && state.phase !== 'signIn')}
        onPress={state.phase === 'signIn' ? reopen : onStart}
      />
    </CallToAction>
  );
}
