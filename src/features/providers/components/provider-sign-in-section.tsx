/*
 * Shows what a sign-in under way asks of the user: wait, copy a code, open a page, or paste
 * something back. signIn.kind decides which of these appear, and for a relay also whether its page
 * has come and wants a pasted value. No state is kept here: the pasted text, the busy flag and the
 * actions belong to the page's useProviderSignIn. hintOf picks the footer that fits the step.
 */
import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { haptics } from '#/shared/lib/haptics';
import { Button } from '#/ui/blocks/controls';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { CallToAction, Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { type ProviderSignIn, signInAddress } from '../model/provider-sign-in';
import type { useProviderSignIn } from '../model/use-provider-sign-in';

type Page = ReturnType<typeof useProviderSignIn>;

type Props = Pick<
  Page,
  'isBusy' | 'openPage' | 'fail' | 'pasted' | 'paste' | 'submit' | 'cancel'
> & {
  /**
   * Never null here, unlike on the page, which draws this section only while there is a sign-in.
   */
  signIn: ProviderSignIn;
  /** The server can't be told anything now. */
  isOff: boolean;
};

/** What the user has to do for a sign-in that goes on. */
export function ProviderSignInSection({ signIn, isOff, ...page }: Props) {
  const { t } = useText();
  const { isBusy } = page;
  // A relay begins without a page. Until that arrives the user can do nothing but wait or cancel,
  // so it gets the same spinning row as the start, with other words.
  const isWaiting = signIn.kind === 'starting' || (signIn.kind === 'relay' && !signIn.page);
  // Null when there is no page to open, and the row for it is then left out.
  const address = signInAddress(signIn);
  const hint = hintOf(signIn);
  // Cancel is offered for each kind but starting. It is disabled by isBusy and isOff, whereas the
  // row that opens the page can be pressed throughout.
  return (
    <>
      <ToolsSection title={t('mobile.server.providers.signIn')} footer={hint && t(hint)}>
        {isWaiting && (
          <Row
            title={t(
              signIn.kind === 'starting'
                ? 'mobile.server.providers.starting'
                : 'mobile.server.providers.relayWaiting',
            )}
            wrap
            leading={<IconTile glyph={GLYPHS.key} tone="run" spinning />}
          />
        )}
        {signIn.kind === 'code' && <SignInCode code={signIn.userCode} onFailed={page.fail} />}
        {address !== null && (
          <Row
            title={t('mobile.server.providers.openPage')}
            wrap
            leading={<IconTile glyph={GLYPHS.arrowUpRight} tone="run" />}
            onPress={() => page.openPage(address)}
          />
        )}
        {signIn.kind !== 'starting' && (
          <Row
            title={t('common.cancel')}
            destructive
            leading={<IconTile glyph={GLYPHS.xmark} tone="bad" />}
            disabled={isBusy || isOff}
            onPress={page.cancel}
          />
        )}
      </ToolsSection>
      {(signIn.kind === 'paste' || (signIn.kind === 'relay' && signIn.page?.paste)) && (
        <PastedValue
          label={t(`mobile.server.providers.${signIn.kind === 'paste' ? 'code' : 'address'}`)}
          value={page.pasted}
          isBusy={isBusy}
          isOff={isOff}
          onChange={page.paste}
          onSubmit={page.submit}
        />
      )}
    </>
  );
}

/**
 * Gives no hint in just the two cases where the waiting row already tells what goes on: while
 * starting, and for a relay without its page.
 */
function hintOf(signIn: ProviderSignIn) {
  switch (signIn.kind) {
    case 'starting':
      return undefined;
    case 'code':
      return 'mobile.server.providers.codeHint';
    case 'paste':
      return 'mobile.server.providers.pasteHint';
    case 'link':
      return 'mobile.server.providers.linkHint';
    case 'relay':
      // The hint of a relay changes as it proceeds: none at first, then the paste hint if its page
      // wants an address back, else the same hint as for a plain link.
      if (!signIn.page) return undefined;
      return signIn.page.paste
        ? 'mobile.server.providers.relayPasteHint'
        : 'mobile.server.providers.linkHint';
  }
}

function SignInCode({ code, onFailed }: { code: string; onFailed: (sentence: string) => void }) {
  const { t } = useText();
  const copy = async () => {
    // A failed write is told through the page's fail, as this block has no place for an error. The
    // code can still be selected and copied by hand.
    try {
      await clipboard.write(code);
      // Stands after the awaited write, so the success signal is not given for a copy that failed.
      haptics.notification('success');
    } catch {
      onFailed(t('mobile.server.providers.copyFailed'));
    }
  };
  return (
    <Box align="center" gap="m" py="l" px="l">
      <Text variant="title" mono selectable align="center">
        {code}
      </Text>
      <Button
        glyph={GLYPHS.copy}
        label={t('mobile.server.providers.copy')}
        accessibilityHint={t('mobile.server.providers.copyCode')}
        onPress={copy}
      />
    </Box>
  );
}

type PastedValueProps = {
  label: string;
  /**
   * The raw text, trimmed here only to see whether it is blank. onSubmit takes no argument: the
   * page sends the value that it holds itself.
   */
  value: string;
  isBusy: boolean;
  /**
   * Stops the sending but not the typing: the field stays editable while only this is set.
   */
  isOff: boolean;
  onChange: (value: string) => void;
  onSubmit: () => void;
};

/** What the user brings back from the sign-in page. */
function PastedValue({ label, value, isBusy, isOff, onChange, onSubmit }: PastedValueProps) {
  const { t } = useText();
  // Guards both ways to submit. A disabled button does not hold back the keyboard's done key, so
  // the field tests this as well.
  const isReady = value.trim() !== '' && !isBusy && !isOff;
  return (
    <>
      <Field
        {...LITERAL_TEXT}
        label={label}
        value={value}
        editable={!isBusy}
        returnKeyType="done"
        onChangeText={onChange}
        onSubmit={() => isReady && onSubmit()}
      />
      <CallToAction>
        <Button
          variant="primary"
          wide
          label={t(isBusy ? 'mobile.server.providers.finishing' : 'mobile.server.providers.finish')}
          loading={isBusy}
          disabled={!isReady}
          onPress={() => {
            // No further test is needed, since the button is disabled unless isReady holds.
            haptics.impact('light');
            onSubmit();
          }}
        />
      </CallToAction>
    </>
  );
}
