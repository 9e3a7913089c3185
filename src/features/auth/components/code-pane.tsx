import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';
import {
  ONE_TIME_CODE_ALPHABET,
  ONE_TIME_CODE_LENGTH,
} from '#/contracts/values/account-text-rules';
import { useText } from '#/i18n/text-bundle';
import { useSpokenChanges, useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Button } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { CallToAction, Paragraph } from '#/ui/blocks/list';
import { DoneMark, Spinning } from '#/ui/blocks/states';
import { Box, HStack } from '#/ui/primitives/box';
import { Text, typeStyle } from '#/ui/primitives/text';
import { type EmailSignIn, formatTimer } from '../model/use-email-sign-in';

/** Whatever is typed or pasted, down to what a code can hold. Some keyboards of Asia write wide letters. */
function codeIn(text: string): string {
  return [...text.normalize('NFKC').toUpperCase()]
    .filter((sign) => ONE_TIME_CODE_ALPHABET.includes(sign))
    .slice(0, ONE_TIME_CODE_LENGTH)
    .join('');
}

const isComplete = (code: string) => code.length === ONE_TIME_CODE_LENGTH;

/** Takes the code from the e-mail, and signs in as soon as it is complete. */
export function CodePane({ signIn }: { signIn: EmailSignIn }) {
  const { t } = useText();
  const { challenge, verifying, verified, needsNewCode } = signIn;
  const locked = verifying || verified;
  const editable = !needsNewCode && !locked;
  const { fontSize, lineHeight } = typeStyle('title');
  const progress = verified ? t('mobile.auth.email.verified') : t('mobile.auth.email.verifying');
  useSpokenRegion(locked ? progress : '');
  useSpokenChanges(signIn.notice ?? '');

  // A field that can't be edited loses the keyboard. Whoever has to type again gets it back.
  const field = useRef<TextInput>(null);
  const wantsTyping = editable && !isComplete(signIn.code);
  useEffect(() => {
    if (wantsTyping) field.current?.focus();
    else if (needsNewCode) field.current?.blur();
  }, [wantsTyping, needsNewCode]);

  const change = (text: string) => {
    const code = codeIn(text);
    signIn.setCode(code);
    if (isComplete(code)) signIn.verify(code);
  };

  const developmentHint =
    challenge?.developmentCode &&
    t('mobile.auth.email.developmentCode', { code: challenge.developmentCode });
  return (
    <>
      <Paragraph>
        {t('mobile.auth.email.codeSent', { email: challenge?.email ?? signIn.email })}
      </Paragraph>
      <Field
        ref={field}
        label={t('mobile.auth.email.codeLabel')}
        mono
        value={signIn.code}
        onChangeText={change}
        error={signIn.codeIssue?.message}
        hint={signIn.notice ?? developmentHint}
        editable={editable}
        // One more than the code has, for the hyphen of a pasted one.
        maxLength={ONE_TIME_CODE_LENGTH + 1}
        autoCapitalize="characters"
        autoCorrect={false}
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        style={{ fontSize, lineHeight, letterSpacing: 4, textAlign: 'center' }}
      />
      <Box accessibilityLiveRegion="polite" minHeight={20}>
        {locked && (
          <HStack justify="center" gap="s">
            {verified ? <DoneMark /> : <Spinning />}
            <Text variant="small" tone={verified ? 'ok' : 'text2'}>
              {progress}
            </Text>
          </HStack>
        )}
      </Box>
      <CallToAction>
        <CodeAction signIn={signIn} />
        <Button
          wide
          label={t('mobile.auth.email.changeEmail')}
          disabled={locked}
          onPress={signIn.back}
        />
      </CallToAction>
    </>
  );
}

/** Sends the same code once more after a failed connection; in all other cases asks for a new one. */
function CodeAction({ signIn }: { signIn: EmailSignIn }) {
  const { t } = useText();
  const { codeIssue, codeRejected, needsNewCode, resending, resendIn } = signIn;
  if (codeIssue && !codeRejected && !needsNewCode && isComplete(signIn.code)) {
    return <Button variant="primary" wide label={t('common.retry')} onPress={signIn.retryVerify} />;
  }
  const label = () => {
    if (resending) return t('mobile.auth.email.resending');
    if (resendIn > 0) return t('mobile.auth.email.resendIn', { time: formatTimer(resendIn) });
    return needsNewCode ? t('mobile.auth.email.sendNewCode') : t('mobile.auth.email.resend');
  };
  return (
    <Button
      variant={needsNewCode ? 'primary' : 'secondary'}
      wide
      label={label()}
      loading={resending}
      disabled={resendIn > 0 || signIn.busy}
      onPress={signIn.resendCode}
    />
  );
}
