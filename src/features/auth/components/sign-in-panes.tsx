/*
 * Holds the panes for choosing a way in, for the e-mail address and for a link. The options only
 * call back to their parent, and the e-mail pane reads and drives the `EmailSignIn` object it is
 * given. The link pane alone has state of its own: it parses the link on each render, redeems it
 * on submit and hands the session to `onConnected`.
 */
import { useState } from 'react';
import { VOSEL_BOT_CONTROL_PLANE_ORIGIN } from '#/contracts/links/invite-links';
import { parseMobileConnectUrl } from '#/contracts/links/mobile-connect';
import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { CallToAction, Footnote, List, Paragraph, Row, SectionLabel } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { MobileSession } from '../api/mobile-auth/session-records';
import { redeemPairing } from '../model/redeem-pairing';
import { type EmailSignIn, formatTimer } from '../model/use-email-sign-in';

export type OptionsPaneProps = { onScan: () => void; onEmail: () => void; onLink: () => void };

/** Every way into an account. */
export function OptionsPane({ onScan, onEmail, onLink }: OptionsPaneProps) {
  const { t } = useText();
  // The titles are also the keys of the rows, so no two of them may read the same in any language.
  const options = [
    { glyph: GLYPHS.camera, title: t('mobile.auth.scanQrCode'), choose: onScan },
    { glyph: GLYPHS.envelope, title: t('mobile.auth.signIn.emailButton'), choose: onEmail },
    { glyph: GLYPHS.link, title: t('mobile.start.signIn.link'), choose: onLink },
  ];
  return (
    <>
      <Paragraph>{t('mobile.auth.signIn.subtitle')}</Paragraph>
      <List>
        {options.map(({ glyph, title, choose }) => (
          <Row
            key={title}
            leading={<IconTile glyph={glyph} />}
            title={title}
            chevron
            wrap
            onPress={() => {
              haptics.impact('light');
              choose();
            }}
          />
        ))}
      </List>
      <SectionLabel title={t('mobile.auth.signIn.helpTitle')} />
      <Footnote>
        {[
          t('mobile.auth.signIn.helpStep1'),
          t('mobile.auth.signIn.helpStep2'),
          t('mobile.auth.signIn.helpStep3'),
        ].join('\n')}
      </Footnote>
    </>
  );
}

export type EmailPaneProps = { signIn: EmailSignIn; onScanInstead: () => void };

/**
 * The address, its issue and the timer live in `signIn`, not here, so taking this pane off the
 * screen does not by itself lose them.
 */
export function EmailPane({ signIn, onScanInstead }: EmailPaneProps) {
  const { t } = useText();
  const { sending, retryIn, sendCode } = signIn;
  return (
    <>
      <Paragraph>{t('mobile.auth.email.description')}</Paragraph>
      <Field
        label={t('mobile.auth.email.label')}
        placeholder={t('mobile.auth.email.placeholder')}
        value={signIn.email}
        onChangeText={signIn.setEmail}
        onSubmit={sendCode}
        error={signIn.emailIssue?.message}
        editable={!sending}
        autoFocus
        inputMode="email"
        returnKeyType="send"
        submitBehavior="submit"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="email"
        textContentType="emailAddress"
      />
      <CallToAction>
        <Button
          variant="primary"
          wide
          label={useSendLabel(signIn)}
          loading={sending}
          disabled={retryIn > 0}
          onPress={() => {
            haptics.impact('light');
            sendCode();
          }}
        />
        <Button
          wide
          label={t('mobile.auth.email.useQrCode')}
          disabled={sending}
          onPress={onScanInstead}
        />
      </CallToAction>
    </>
  );
}

/**
 * Picks the first case that holds: sending, then an unconfirmed delivery, then the plain wait.
 * With nothing being sent, an unconfirmed delivery and `retryIn` at 0, the button offers to check
 * the delivery; with `retryIn` at 12 it shows the time left and is disabled. It calls `useText`,
 * so it is a hook itself and must run on every render of the pane.
 */
function useSendLabel({ sending, deliveryUnconfirmed, retryIn }: EmailSignIn): string {
  const { t } = useText();
  const time = formatTimer(retryIn);
  if (sending) return t('mobile.auth.email.sending');
  if (deliveryUnconfirmed) {
    return retryIn > 0
      ? t('mobile.auth.email.checkAgainIn', { time })
      : t('mobile.auth.email.checkDelivery');
  }
  return retryIn > 0 ? t('mobile.auth.email.tryAgainIn', { time }) : t('mobile.auth.email.send');
}

/** Signs in with the link that a computer shows beside its QR code. */
export function LinkPane({ onConnected }: { onConnected: (session: MobileSession) => void }) {
  const { t, errorMessage } = useText();
  const [text, setText] = useState('');
  const [error, setError] = useState<string>();
  const { isBusy: loading, run } = useOneAtATime();
  // Parsing and redeeming use the trimmed text, while the field keeps exactly what was typed.
  const link = text.trim();
  // Worked out on each render instead of stored, so that the check, the warning about another
  // account service and the field always speak of the same text. An empty field gives null without
  // being parsed.
  const pairing = link === '' ? null : parseMobileConnectUrl(link);

  // An error belongs to the text that caused it, so any edit takes it away.
  const change = (next: string) => {
    setText(next);
    setError(undefined);
  };

  // For failed attempts to connect. An empty clipboard sets its error directly and does not
  // vibrate.
  const fail = (message: string) => {
    haptics.notification('error');
    setError(message);
  };

  async function connect() {
    // A text that is no pairing link is reported only on submit, so nobody sees an error while
    // still typing.
    if (!pairing) {
      fail(t('mobile.auth.error.invalidCode'));
      return;
    }
    // Trying the same text again does not pass through `change`, so the message of the last
    // attempt is cleared here.
    setError(undefined);
    try {
      // Gets the link as text; the parsed form above serves only for the check and the warning.
      const session = await redeemPairing(link, 'link');
      haptics.notification('success');
      onConnected(session);
    } catch (failure) {
      fail(errorMessage(failure, t('mobile.link.connectFailed')));
    }
  }
  // The keyboard's key also leads here and is not covered by the button's `disabled`, so an empty
  // field is turned away once more. Without this, `connect` would call it an invalid code.
  const submit = () => link !== '' && void run(connect);

  async function paste() {
    // A clipboard that can't be read counts as an empty one. In both cases the field keeps its
    // text and only the error appears; otherwise the pasted text replaces all of it, without the
    // spaces around it.
    const pasted = await clipboard.read().catch(() => '');
    if (pasted.trim() === '') setError(t('mobile.start.link.clipboardEmpty'));
    else change(pasted.trim());
  }

  return (
    <>
      <Paragraph>{t('mobile.start.link.description')}</Paragraph>
      <Field
        label={t('mobile.start.link.label')}
        placeholder={t('mobile.start.link.placeholder')}
        mono
        value={text}
        onChangeText={change}
        onSubmit={submit}
        error={error}
        editable={!loading}
        inputMode="url"
        returnKeyType="go"
        submitBehavior="submit"
        autoCapitalize="none"
        autoCorrect={false}
      />
      {pairing && pairing.apiUrl !== VOSEL_BOT_CONTROL_PLANE_ORIGIN && (
        <Note tone="warn">
          {t('mobile.link.pairing.accountService', { origin: pairing.apiUrl })}
        </Note>
      )}
      <CallToAction>
        <Button
          variant="primary"
          wide
          label={loading ? t('common.connecting') : t('mobile.link.pairing.connect')}
          loading={loading}
          disabled={link === ''}
          onPress={submit}
        />
        <Button
          wide
          glyph={GLYPHS.clipboard}
          label={t('mobile.start.link.paste')}
          disabled={loading}
          onPress={paste}
        />
      </CallToAction>
    </>
  );
}
