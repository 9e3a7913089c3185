/*
 * Draws the two requests an agent's browser can make of the user: to take over the page, or to
 * type a password or code. Both use the same card frame and send their answer through
 * useOneAnswer, which tells what is being sent and whether it failed. While an answer is on its
 * way, the controls that could send another are blocked. The secret composer also puts its own
 * input bar below the card and clears what was typed before any answer leaves.
 */
import { memo, type ReactNode, useState } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import type {
  BrowserSecretAnswer,
  BrowserTakeoverRequest,
} from '#/contracts/agents/browser-takeover';
import { CHAT_COMPOSER_INPUT_ID } from '#/features/composer/components/chat-composer';
import { browserRequestKey } from '#/features/workspace/model/live/open-requests';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { ComposerBar, ComposerInput, SendButton } from '#/ui/blocks/composer';
import { Button } from '#/ui/blocks/controls';
import { IconButton } from '#/ui/blocks/screen-frame';
import { Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { wantedSecret } from '../model/browser-requests';
import { useOneAnswer } from '../model/use-one-answer';
import { FooterPane } from './footer-pane';
import { ReadFirst } from './read-first';
import { TabSite } from './tab-site';

/**
 * Side of the close button. The margin below makes up for the difference to its icon: with an icon
 * of 24 it would be -2 on each side, so the button would take up 24 instead of 28.
 */
const CLOSE = 28;
/** As much as a server takes. */
const PASSWORD_LENGTH = 4096;

const styles = StyleSheet.create({
  // Level with the first line, and as far from the side as the buttons are.
  close: { margin: (SIZES.icon - CLOSE) / 2 },
});

type FrameProps = {
  glyph: IconGlyph;
  title: string;
  body: string;
  /** Where the card does not stand in the agent's own chat. */
  agentName?: string;
  /**
   * Stands between the body and the agent's name.
   */
  site?: ReactNode;
  /**
   * Disables the close button here; the buttons among the children have to be blocked by the
   * caller.
   */
  isBusy: boolean;
  onCancel: () => void;
  /** What went wrong. */
  error: string;
  children: ReactNode;
};

/**
 * The frame around both requests: icon, title, text and a close button that cancels the request
 * rather than just hiding the card. The actions come in as children. An empty error means that
 * there is none, and its line is left out.
 */
function BrowserRequestCard(props: FrameProps) {
  const { glyph, title, body, agentName: name, site, isBusy, onCancel, error, children } = props;
  const { t } = useText();
  useSpokenRegion(error);
  return (
    <Box
      role="group"
      accessibilityLabel={title}
      accessibilityState={{ busy: isBusy }}
      bg="surface"
      border
      radius="list"
      mx="gutter"
      mb="m"
      p="l"
      gap="l"
    >
      <HStack align="flex-start" gap="m">
        <Icon glyph={glyph} tone="accentText" />
        <Box flex={1} gap="xxs">
          <Text variant="rowTitle" accessibilityRole="header">
            {title}
          </Text>
          <Text variant="caption" tone="text2">
            {body}
          </Text>
          {site}
          {name && (
            <Text variant="caption" tone="text2" numberOfLines={1}>
              {t('mobile.chat.approval.from', { name })}
            </Text>
          )}
        </Box>
        <View style={styles.close}>
          <IconButton
            variant="plain"
            glyph={GLYPHS.xmark}
            size={CLOSE}
            iconSize={SIZES.icon}
            label={t('common.cancel')}
            disabled={isBusy}
            onPress={onCancel}
          />
        </View>
      </HStack>
      {children}
      {error !== '' && (
        <Text variant="caption" tone="bad" accessibilityRole="alert">
          {error}
        </Text>
      )}
    </Box>
  );
}

type TakeoverProps = Pick<FrameProps, 'agentName'> & {
  request: BrowserTakeoverRequest;
  /** Whose browser it is about. */
  serverId?: string;
  respondToTakeover: (decision: 'complete' | 'cancel') => Promise<void>;
  /**
   * Without it there is no button to open the browser, and the one for being done becomes the
   * primary button.
   */
  openBrowser?: () => void;
};

/** Asks the user to do in the agent's browser what the agent can't, and to say when that is done. */
export const BrowserTakeoverCard = memo(function BrowserTakeoverCard(props: TakeoverProps) {
  const { request, serverId, agentName, respondToTakeover, openBrowser } = props;
  const { t, format } = useText();
  // The value in sending is null when nothing is on its way, and otherwise the decision being
  // sent.
  const { sending, error, send } = useOneAnswer<'complete' | 'cancel'>(
    'mobile.chat.browserSecret.takeoverFailed',
  );
  const isBusy = sending !== null;
  // Large text puts the buttons below each other, and they then no longer share the width of a
  // row.
  const isStacked = useLargeText();
  const body = t('mobile.chat.browserSecret.takeoverBody');
  // Cancel and complete go through the same send, so they share one busy state and one error.
  const answer = (decision: 'complete' | 'cancel') =>
    void send(decision, () => respondToTakeover(decision));
  // Only opens the browser and answers nothing. The request stays open until the user presses done
  // or cancel.
  const open = () => {
    haptics.impact('soft');
    openBrowser?.();
  };
  return (
    <BrowserRequestCard
      glyph={GLYPHS.globe}
      title={t('mobile.chat.browserSecret.takeoverTitle')}
      body={
        request.secret?.requiresReload
          ? format.sentences(body, t('mobile.chat.browserSecret.takeoverReload'))
          : body
      }
      agentName={agentName}
      site={serverId && <TabSite serverId={serverId} request={request} />}
      isBusy={isBusy}
      onCancel={() => answer('cancel')}
      error={error ? t('mobile.chat.browserSecret.takeoverFailed') : ''}
    >
      <Box row={!isStacked} gap="m">
        {openBrowser && (
          <Button
            flex={!isStacked}
            variant="primary"
            label={t('mobile.browser.open')}
            disabled={isBusy}
            onPress={open}
          />
        )}
        <Button
          flex={!isStacked}
          variant={openBrowser ? 'secondary' : 'primary'}
          label={t('mobile.chat.browserSecret.done')}
          loading={isBusy}
          onPress={() => answer('complete')}
        />
      </Box>
    </BrowserRequestCard>
  );
});

/**
 * Keeps the system from offering to fill in a password. The length limit applies to passwords
 * only; a code is cut to its number of digits when it is typed.
 */
const PASSWORD_INPUT: TextInputProps = {
  autoComplete: 'off',
  importantForAutofill: 'no',
  textContentType: 'none',
  maxLength: PASSWORD_LENGTH,
};

/**
 * Lets the system offer a code it has just received, the opposite of the password input.
 */
const CODE_INPUT: TextInputProps = {
  keyboardType: 'number-pad',
  autoComplete: 'one-time-code',
  textContentType: 'oneTimeCode',
};

/**
 * There are three answers: submit carries the secret, while cancel and takeover carry only the
 * decision.
 */
type SecretProps = Pick<FrameProps, 'agentName'> & {
  request: BrowserTakeoverRequest;
  respond: (answer: BrowserSecretAnswer) => Promise<void>;
  bottomInset: number;
};

/**
 * Takes a password or code for the page that the agent's browser shows. What is typed lives in this one state,
 * until it is sent or the request is gone.
 */
export const BrowserSecretComposer = memo(function BrowserSecretComposer(props: SecretProps) {
  const { request, agentName, respond, bottomInset } = props;
  const { t } = useText();
  // Emptied as soon as any answer is given, so the field is blank again even if sending fails, and
  // the secret has to be typed anew.
  const [secret, setSecret] = useState('');
  // The decision is needed besides the error, because the message depends on which answer failed.
  const { sending, error, decision, send } = useOneAnswer<BrowserSecretAnswer['decision']>(
    'mobile.chat.browserSecret.submitFailed',
  );
  const isBusy = sending !== null;
  // A failed submit has its own message; cancel and takeover share the other.
  const failure =
    decision === 'submit'
      ? 'mobile.chat.browserSecret.submitFailed'
      : 'mobile.chat.browserSecret.takeoverFailed';
  // Null digits mean a password, which is taken exactly as typed. A number means a code of that
  // length: the input drops everything but 0 to 9 and cuts the rest, so with 6 digits a pasted
  // "123 4567" becomes "123456".
  const { title: titleKey, digits } = wantedSecret(request);
  const title = t(titleKey);
  // A password only has to be non-empty, and blanks count. A code needs its exact length: with 6
  // digits, "12345" can't be sent and "123456" can.
  const canSubmit = !isBusy && (digits === null ? secret !== '' : secret.length === digits);

  // Drops what was typed first, since neither way of declining sends it.
  const decline = (way: 'cancel' | 'takeover') => {
    setSecret('');
    void send(way, () => respond({ decision: way }));
  };
  const submit = () => {
    // The keyboard's send key calls this too and knows nothing of the disabled button, so the
    // check has to be repeated here.
    if (!canSubmit) return;
    // This call still has the secret in its own variable, so the state can be emptied before the
    // answer is built.
    setSecret('');
    // An object of its own, so that the secret in it can be overwritten later; the cast keeps the
    // decision a literal type.
    const answer = { decision: 'submit' as const, secret };
    void send('submit', () =>
      respond(answer).finally(() => {
        // Runs once respond has settled, whether it worked or not, so the object no longer holds
        // the secret. Overwriting it earlier could change the answer while it is still being sent.
        // The finally passes a failure on, so send still learns of it.
        answer.secret = '';
      }),
    );
  };
  // The card and the input bar are siblings: the card sits in the footer pane, while the bar takes
  // the chat composer's input id and the bottom inset. The field can't be edited while an answer
  // is being sent, and a spinner of the same size as the other composer controls replaces the send
  // button.
  return (
    <>
      <FooterPane>
        {/* It may come to stand where another one has just been answered. */}
        <ReadFirst shown={browserRequestKey(request)}>
          <BrowserRequestCard
            glyph={GLYPHS.key}
            title={title}
            body={t('mobile.chat.browserSecret.submitOnce', {
              origin: request.secret?.origin ?? '',
            })}
            agentName={agentName}
            isBusy={isBusy}
            onCancel={() => decline('cancel')}
            error={error ? t(failure) : ''}
          >
            <HStack>
              <Button
                label={t('mobile.chat.browserSecret.takeOver')}
                disabled={isBusy}
                onPress={() => decline('takeover')}
              />
            </HStack>
          </BrowserRequestCard>
        </ReadFirst>
      </FooterPane>
      <ComposerBar bottomInset={bottomInset}>
        <ComposerInput
          {...(digits === null ? PASSWORD_INPUT : CODE_INPUT)}
          nativeID={CHAT_COMPOSER_INPUT_ID}
          multiline={false}
          secureTextEntry
          autoCorrect={false}
          autoCapitalize="none"
          placeholder={title}
          accessibilityLabel={title}
          enterKeyHint="send"
          submitBehavior="submit"
          editable={!isBusy}
          value={secret}
          // A pasted code may have blanks between its digits.
          onChangeText={(text) =>
            setSecret(digits === null ? text : text.replace(/[^0-9]/g, '').slice(0, digits))
          }
          onSubmitEditing={submit}
        />
        {isBusy ? (
          <Box
            width={SIZES.composerControl}
            height={SIZES.composerControl}
            align="center"
            justify="center"
          >
            <Spinning />
          </Box>
        ) : (
          <SendButton
            label={t('mobile.chat.browserSecret.submit')}
            disabled={!canSubmit}
            onPress={submit}
          />
        )}
      </ComposerBar>
    </>
  );
});
