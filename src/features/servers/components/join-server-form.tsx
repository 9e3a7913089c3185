/*
 * Takes an invitation link by typing, pasting or scanning, shows whose server it leads to, and
 * joins it. The field's text becomes an invitation as soon as it is a link of one;
 * `useInvitePreview` looks that up, and only with a preview can the user join. The id of the
 * joined server goes to `onAccepted`, which ends the form's work. An invitation to a server joined
 * before skips the button and reports that server at once.
 */
import { type Href, router } from 'expo-router';
import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { isInviteLink } from '#/features/links/model/incoming-links';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { withCapital } from '#/i18n/capitals';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { joinLines } from '#/shared/lib/join-lines';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { useChange } from '#/shared/lib/use-change';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { sourceTranslateFor } from '#/source-texts/source-text';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { Field } from '#/ui/blocks/field';
import { ButtonRow, CallToAction, List, Paragraph, Row } from '#/ui/blocks/list';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import {
  type InvitePreviewState,
  invitationIn,
  useInviteLinkOptions,
  useInvitePreview,
  useJoinedBefore,
} from '../model/invite-preview';
import { SERVER_ROLE_KEYS } from '../model/server-role-keys';
import { PasteInviteButton } from './paste-invite-button';

/**
 * The field applies this to typing. The paste button sets the text past the field, so `paste` cuts
 * it to the same length.
 */
const MAX_LINK_LENGTH = 500;

export type JoinServerFormProps = {
  initialInvite: string;
  scanHref: Href;
  /** Gets the id of the server that the user has joined. */
  onAccepted: (serverId: string) => void;
};

export function JoinServerForm({ initialInvite, scanHref, onAccepted }: JoinServerFormProps) {
  const { t, errorDetails, locale } = useText();
  const { addRemoteServer, selectServer } = useMobileWorkspaceActions();
  const { run, isBusy: isJoining, error, reference, forgetError } = useChange();
  const { link, invitation, changeLink, lookAgain } = useInvitationField(
    initialInvite,
    forgetError,
  );
  // Nobody is told so while they type.
  const [isEntered, setEntered] = useState(initialInvite !== '');
  // Silent while the user types, on an empty field and once there is an invitation. Otherwise a
  // link that has the form of an invitation is told apart from text that is none.
  const complaint = () => {
    if (!isEntered || link.trim() === '' || invitation) return undefined;
    return isInviteLink(link.trim())
      ? sourceTranslateFor(locale)('error.remote.inviteOtherService')
      : t('mobile.server.join.notInvitation');
  };
  const state = useInvitePreview(invitation);
  const { isChecking, preview } = state;
  const joinedBefore = useJoinedBefore(invitation, state.error);
  // Selects the known server and reports it as if it had just been joined. It has to be an effect,
  // because both calls change state outside this component and must not run during render.
  useEffect(() => {
    if (!joinedBefore) return;
    selectServer(joinedBefore);
    onAccepted(joinedBefore);
  }, [joinedBefore, selectServer, onAccepted]);
  useLeaveGuard(isJoining);

  // An error of the preview goes before one of joining.
  const failure = state.error
    ? errorDetails(state.error, t('mobile.server.invite.loadFailed'))
    : { message: error, reference };
  const note = joinLines(failure.message, failure.reference);
  useSpokenRegion(note);

  // Each keystroke takes the complaint away until the field is left or submitted.
  const type = (text: string) => {
    setEntered(false);
    changeLink(text);
  };
  // Pasted text is taken as complete, so it is judged at once.
  const paste = (text: string) => {
    setEntered(true);
    changeLink(text.slice(0, MAX_LINK_LENGTH));
  };
  const join = async () => {
    // The keyboard can submit without a preview. The text then counts as entered, which brings up
    // the complaint, and the next line stops the joining.
    setEntered(true);
    if (!invitation || !preview) return;
    Keyboard.dismiss();
    // `onAccepted` runs only once the server has been added. It stands inside `run`, so that a
    // rejection ends up in `error` and the form stays.
    const accept = async () => onAccepted(await addRemoteServer({ inviteUrl: invitation.url }));
    await run(accept, { failed: 'mobile.server.invite.joinFailed' });
  };
  const scan = () => {
    haptics.impact('soft');
    Keyboard.dismiss();
    router.push(scanHref);
  };

  return (
    <Screen header={<Header title={t('mobile.server.join.title')} back />}>
      <Paragraph>{t('mobile.server.join.description')}</Paragraph>
      <Field
        accessibilityLabel={t('mobile.server.join.inviteLink')}
        placeholder={`${VOSEL_BRAND.webOrigin}/join?…`}
        value={link}
        onChangeText={type}
        onBlur={() => setEntered(true)}
        error={complaint()}
        maxLength={MAX_LINK_LENGTH}
        inputMode="url"
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="go"
        editable={!isJoining}
        onSubmit={join}
      />
      <Box px="gutter" pb="l">
        <ButtonRow>
          <PasteInviteButton disabled={isJoining} onPaste={paste} />
          <Button
            glyph={GLYPHS.camera}
            label={t('mobile.server.join.scanShort')}
            accessibilityHint={t('mobile.server.join.scan')}
            disabled={isJoining}
            onPress={scan}
          />
        </ButtonRow>
      </Box>
      {invitation && <InvitationRow state={state} />}
      {note !== '' && <Note tone="bad">{note}</Note>}
      {link.trim() !== '' && (
        <CallToAction>
          {invitation && !preview && !isChecking ? (
            <Button wide variant="primary" label={t('common.tryAgain')} onPress={lookAgain} />
          ) : (
            <Button
              wide
              variant="primary"
              label={t(isJoining ? 'mobile.server.join.joining' : 'mobile.server.join.submit')}
              loading={isJoining}
              disabled={!preview}
              onPress={join}
            />
          )}
        </CallToAction>
      )}
    </Screen>
  );
}

/** The text of the field, and the invitation that it makes as soon as it is a link of one. */
function useInvitationField(initialInvite: string, onChange: () => void) {
  const options = useInviteLinkOptions();
  const [link, setLink] = useState(initialInvite);
  // Worked out on the first render too, so a link that was handed in is looked up without any
  // typing.
  const [invitation, setInvitation] = useState(() => invitationIn(initialInvite, options));
  return {
    link,
    invitation,
    changeLink(text: string): void {
      setLink(text);
      const next = invitationIn(text, options);
      // Edits that lead to the same address keep the old object, and with it the preview and any
      // error. This also covers text that makes no invitation before and after: both sides are
      // undefined.
      if (next?.url === invitation?.url) return;
      setInvitation(next);
      onChange();
    },
    // A copy has the same address but is a new object, so the state changes and the preview can be
    // asked for again. `changeLink` would ignore the same link. Without an invitation nothing
    // changes.
    lookAgain: () => setInvitation(invitation && { ...invitation }),
  };
}

/** Whose server it is, before the user says yes. */
function InvitationRow({ state: { preview, isChecking } }: { state: InvitePreviewState }) {
  const { t, format, locale } = useText();
  const icon = <IconTile glyph={GLYPHS.monitor} />;
  // Without a preview the row tells either that the check is running or that it brought nothing.
  if (!preview) {
    return (
      <List>
        <Row
          leading={icon}
          title={t(
            isChecking ? 'mobile.server.invite.checking' : 'mobile.server.invite.unavailable',
          )}
          subtitle={t(
            isChecking ? 'mobile.server.invite.verifying' : 'mobile.server.invite.verifyRequired',
          )}
          trailing={isChecking && <Spinning />}
          wrap
        />
      </List>
    );
  }
  const role = t(SERVER_ROLE_KEYS[preview.role]);
  // Only used for an invitation that expires; a permanent one shows the role alone.
  const date = format.date(preview.expiresAt, { day: 'numeric', month: 'short', year: 'numeric' });
  return (
    <List>
      <Row
        leading={icon}
        title={preview.hostName}
        subtitle={withCapital(
          preview.permanent
            ? t('mobile.server.invite.noExpiry', { role })
            : t('mobile.server.invite.expires', { role, date }),
          locale,
        )}
        wrap
      />
    </List>
  );
}
