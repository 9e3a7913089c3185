/*
 * Makes invitations to a server, by e-mail, by a one-time link or by a permanent one, and takes
 * links back. The chosen kind, the address and the role feed `canSend`, which guards both the save
 * button and `invite` itself. Making and revoking both go through the change state of
 * `useServerMembers`, each under its own key, so one can run while the other does. The invitation
 * made last is kept in `created` and shown until the kind changes, another replaces it or it is
 * revoked.
 */
import { useState } from 'react';
import { PERMANENT_INVITE_EXPIRES_AT_MS } from '#/contracts/links/invite-links';
import { normalizeEmailAddress } from '#/contracts/values/account-text-rules';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { withCapital } from '#/i18n/capitals';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { shareSheet } from '#/platform/share-sheet';
import { haptics } from '#/shared/lib/haptics';
import { useCopy } from '#/shared/lib/use-copy';
import type {
  CreatedInvite,
  InvitedRole,
  TeamInvite,
} from '#/team-client/directory/directory-records';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';
import { Note } from '#/ui/blocks/cards';
import { Field } from '#/ui/blocks/field';
import { Row } from '#/ui/blocks/list';
import { PickerRow } from '#/ui/blocks/picker-row';
import { InSight } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { GIVEN_ROLES, SERVER_ROLE_KEYS, SERVER_ROLE_LABEL_KEYS } from '../model/server-role-keys';
import { useServerMembers } from '../model/use-server-members';

type InviteKind = 'email' | 'link' | 'permanent';

/**
 * `as const` keeps the exact text keys for `t`, while `satisfies` demands an entry for each kind.
 */
const KINDS = {
  email: {
    title: 'mobile.server.members.email',
    hint: 'mobile.server.members.emailHint',
    glyph: GLYPHS.envelope,
  },
  link: {
    title: 'mobile.server.members.inviteLink',
    hint: 'mobile.server.members.linkHint',
    glyph: GLYPHS.link,
  },
  permanent: {
    title: 'mobile.server.members.permanentLink',
    hint: 'mobile.server.members.permanentHint',
    glyph: GLYPHS.refresh,
  },
} as const satisfies Record<InviteKind, { title: MobileKey; hint: MobileKey; glyph: IconGlyph }>;

/**
 * Gives the order of the rows, which the type alone can't.
 */
const KIND_NAMES = ['email', 'link', 'permanent'] as const satisfies readonly InviteKind[];

/**
 * Serves both the check of the limit and the hint that names it.
 */
const MOST_PERMANENT = INPUT_LIMITS.maxPermanentInvites;

/** The invitation that was made last on this page. */
type Created = CreatedInvite & { role: InvitedRole; email?: string };

/** Invites people by e-mail or by a link, and takes links back. */
export function InviteScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const { teamDirectory } = useMobileWorkspaceActions();
  const people = useServerMembers(serverId);
  const { canManage, invites, pendingInvites, activeMembers, memberLimit, membersFull } = people;
  const { change, perform } = people;
  const obstacle = useObstacle(serverId, { needsServer: false, allowed: canManage });

  const [kind, setKind] = useState<InviteKind>('link');
  const [typed, setTyped] = useState('');
  const [role, setRole] = useState<InvitedRole>('member');
  const [created, setCreated] = useState<Created | null>(null);

  // Null as long as the typed text makes no e-mail address; `canSend` relies on that.
  const address = normalizeEmailAddress(typed);
  // Invitations sent by e-mail are left out, so they are neither listed nor counted as links.
  // Until the invitations have loaded the list is empty, and the limit can't be reached yet.
  const links = pendingInvites?.filter(({ email }) => email === null) ?? [];
  // Blocks only the permanent kind. If the limit were 3 and 3 permanent links existed, one-time
  // links and e-mails could still go out.
  const isAtLimit =
    kind === 'permanent' && links.filter(({ permanent }) => permanent).length >= MOST_PERMANENT;
  // `INVITING` is declared further down. That works because this line runs on render, after the
  // whole module has been evaluated.
  const isInviting = change.isBusyWith(INVITING);
  // The address matters only for the e-mail kind, so unfinished text in that field doesn't stop a
  // link from being made.
  const canSend =
    (kind !== 'email' || address !== null) &&
    !isAtLimit &&
    !membersFull &&
    !isInviting &&
    canChange(obstacle);

  const invite = async () => {
    // Checked again here, because the e-mail field submits straight from the keyboard, past the
    // disabled button.
    if (!server || !canSend) return;
    const { publicKey: devicePublicKey, name } = server;
    const host = { hostId: serverId, devicePublicKey, name };
    // The `&&` may leave false or null; `|| undefined` turns both into a missing address, which is
    // what marks an invitation as a link from here on.
    const email = (kind === 'email' && address) || undefined;
    const isSent = await perform(
      async () => {
        const made = email
          ? teamDirectory.sendInviteEmail(host, { role, email })
          : teamDirectory.createInvite(
              host,
              kind === 'permanent' ? { role, permanent: true } : { role },
            );
        // Set only after the request has succeeded, so a failed one leaves the earlier invitation
        // in view. Role and address are added from this request, as the pickers may have moved on
        // by the time they are shown.
        setCreated({ ...(await runTeamEffect(made)), role, email });
      },
      { about: INVITING },
    );
    // After a failure the address stays in the field for another try.
    if (isSent && email) setTyped('');
  };
  const choose = (chosen: InviteKind) => {
    // Pressing the chosen kind again must not wipe the new invitation or the error, as the lines
    // below would.
    if (chosen === kind) return;
    haptics.selection();
    setKind(chosen);
    setCreated(null);
    change.forgetError();
  };
  // A full server goes before the limit on links, because it blocks all three kinds. For example,
  // a full server with the permanent kind at its limit tells only that it is full.
  const footer = () => {
    if (membersFull) return t('mobile.server.members.full', { limit: memberLimit });
    if (isAtLimit) return t('mobile.server.members.permanentLimit');
    const count = activeMembers?.length;
    // Undefined until the members have loaded. The caller's `|| undefined` turns a count of 0 into
    // no footer as well, so no bare 0 is shown.
    return count && t('mobile.server.members.limitCount', { count, limit: memberLimit });
  };
  const revoke = async ({ inviteId }: TeamInvite) => {
    // If the link wasn't revoked, the card of the new invitation stays.
    if (!(await people.revoke(inviteId))) return;
    // Reads the latest state, since another invitation may have been made while this one was being
    // revoked. Only the card of the revoked link goes; a newer one is kept.
    setCreated((last) => (last?.inviteId === inviteId ? null : last));
  };
  return (
    <SettingsPage
      title={t('mobile.server.route.invite')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{ refused: 'mobile.server.members.inviteNotAllowed' }}
      onRefresh={people.refresh}
      form={{
        isKnown: true,
        isChanged: kind !== 'email' || typed.trim() !== '',
        canSave: canSend,
        isBusy: isInviting,
        error: change.error,
        save: invite,
      }}
      saveLabel={t(
        kind === 'email' ? 'mobile.server.members.send' : 'mobile.server.members.create',
      )}
    >
      {canManage && (
        <>
          <ToolsSection title={t('mobile.server.members.inviteWith')}>
            {KIND_NAMES.map((name) => (
              <Row
                key={name}
                title={t(KINDS[name].title)}
                subtitle={t(KINDS[name].hint, { limit: MOST_PERMANENT })}
                leading={<IconTile glyph={KINDS[name].glyph} />}
                wrap
                selected={name === kind}
                // The hints keep their lines when another one is chosen.
                trailing={name !== kind && <Box width={SIZES.icon} />}
                disabled={isInviting}
                onPress={() => choose(name)}
              />
            ))}
          </ToolsSection>
          {kind === 'email' && (
            <Field
              label={t('mobile.server.members.email')}
              value={typed}
              placeholder={t('mobile.auth.email.placeholder')}
              autoCapitalize="none"
              autoCorrect={false}
              autoComplete="off"
              keyboardType="email-address"
              returnKeyType="send"
              onChangeText={(text) => {
                setTyped(text);
                // The error belonged to the text as it was before.
                change.forgetError();
              }}
              onSubmit={invite}
            />
          )}
          <ToolsSection footer={footer() || undefined}>
            <PickerRow<InvitedRole>
              title={t('mobile.server.members.role')}
              leading={<IconTile glyph={GLYPHS.crown} />}
              value={role}
              options={GIVEN_ROLES.map((value) => ({
                value,
                label: t(SERVER_ROLE_LABEL_KEYS[value]),
              }))}
              onChange={setRole}
            />
          </ToolsSection>
          {created && (
            <InSight key={created.inviteId}>
              <CreatedInvitation
                created={created}
                isUsed={
                  invites.data?.some(
                    ({ inviteId, permanent, usedAt }) =>
                      inviteId === created.inviteId && !permanent && usedAt !== null,
                  ) ?? false
                }
              />
            </InSight>
          )}
          {(links.length > 0 || invites.isError) && (
            <ToolsSection
              title={t('mobile.server.members.activeLinks')}
              error={invites.isError ? t('mobile.server.members.invitationsLoadFailed') : undefined}
            >
              {links.map((link) => (
                <LinkInvitation
                  key={link.inviteId}
                  link={link}
                  disabled={!canChange(obstacle) || change.isBusyWith(link.inviteId)}
                  onPress={() => revoke(link)}
                />
              ))}
            </ToolsSection>
          )}
        </>
      )}
    </SettingsPage>
  );
}

/** Links can be taken back meanwhile. */
const INVITING = 'inviting';

/**
 * `created` stays as it was when made, so `isUsed` is worked out by the parent from the list of
 * invitations. A permanent link never counts as used there, however often it has served.
 */
function CreatedInvitation({ created, isUsed }: { created: Created; isUsed: boolean }) {
  const { t, format } = useText();
  const { role, email, inviteUrl, expiresAt } = created;
  const { copied, copy } = useCopy({
    failed: 'mobile.server.members.copyFailed',
    failedBody: 'mobile.server.members.copyFailedBody',
  });
  // Compared by address, so the mark for copying belongs to this very link.
  const isCopied = copied === inviteUrl;
  // The order matters: use goes before the rest, so an accepted e-mail invitation no longer says
  // that it was sent. An expiry at or beyond the permanent mark is no real date and gets a text
  // without one.
  const state = () => {
    if (isUsed) return t('mobile.server.members.inviteUsed');
    if (email) return t('mobile.server.members.inviteSent', { email });
    if (expiresAt >= PERMANENT_INVITE_EXPIRES_AT_MS) {
      return t('mobile.server.members.permanentCreated');
    }
    const style = { month: 'short', day: 'numeric', hour: 'numeric', minute: 'numeric' } as const;
    return t('mobile.server.members.oneTimeCreated', { date: format.date(expiresAt, style) });
  };
  // An e-mail invitation ends here with a note; its link isn't offered for copying or sharing.
  if (email)
    return (
      <Note tone="ok" glyph={GLYPHS.checkCircle1}>
        {state()}
      </Note>
    );
  return (
    <ToolsSection title={t('mobile.server.members.newLink')} footer={state()}>
      <Box px="l" py="m">
        <Text variant="small" tone="text2" selectable numberOfLines={1} ellipsizeMode="middle">
          {inviteUrl}
        </Text>
      </Box>
      {/* Above, another one may be chosen by now. */}
      <Row
        title={t('mobile.server.members.role')}
        leading={<IconTile glyph={GLYPHS.crown} />}
        meta={t(SERVER_ROLE_LABEL_KEYS[role])}
      />
      <Row
        title={t(isCopied ? 'common.copied' : 'mobile.server.members.copyLink')}
        leading={<IconTile glyph={GLYPHS.clipboard} tone={isCopied ? 'ok' : 'default'} />}
        disabled={isUsed}
        onPress={() => copy(inviteUrl)}
      />
      <Row
        title={t('mobile.server.members.shareLink')}
        leading={<IconTile glyph={GLYPHS.share} />}
        disabled={isUsed}
        // Who closes the sheet needs no word about it.
        onPress={() => shareSheet.shareLink(inviteUrl).catch(() => {})}
      />
    </ToolsSection>
  );
}

type LinkInvitationProps = { link: TeamInvite; disabled: boolean; onPress: () => unknown };

function LinkInvitation({ link, disabled, onPress }: LinkInvitationProps) {
  const { t, format, locale } = useText();
  const { permanent, useCount } = link;
  // This is the role as a word within a sentence, not the label of the picker. The sentence may
  // begin with it, hence `withCapital` below.
  const role = t(SERVER_ROLE_KEYS[link.role]);
  // Two kinds are enough, since the parent passes no invitation that has an e-mail address.
  const { title, glyph } = KINDS[permanent ? 'permanent' : 'link'];
  return (
    <Row
      title={t(title)}
      subtitle={withCapital(
        permanent
          ? t('mobile.server.members.permanentInviteRow', { role, uses: format.number(useCount) })
          : t('mobile.server.members.inviteRow', { role }),
        locale,
      )}
      leading={<IconTile glyph={glyph} />}
      wrap
      disabled={disabled}
      onPress={onPress}
    />
  );
}
