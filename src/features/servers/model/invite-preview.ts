import { useEffect, useState } from 'react';
import {
  type InviteLinkOptions,
  parseInviteUrl,
  selfHostedApiOrigin,
} from '#/contracts/links/invite-links';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { RemoteDirectoryError } from '#/team-client/directory/directory-error';
import type { RemoteInvitePreview } from '#/team-client/directory/directory-records';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';

/** An invitation to look at. Each object is looked at anew, also for the same link. */
export type Invitation = { url: string; serverId: string };

/** The account's own service is accepted besides the product's, as it is when the user joins. */
export function useInviteLinkOptions(): InviteLinkOptions {
  return { selfHostedApiOrigin: selfHostedApiOrigin(useMobileSession().session?.apiUrl) };
}

/** The link without what surrounds it; null for any other text. */
export function normalizeInviteUrl(text: string, options: InviteLinkOptions): string | null {
  const url = text.trim();
  try {
    parseInviteUrl(url, options);
    return url;
  } catch {
    return null;
  }
}

export function invitationIn(text: string, options: InviteLinkOptions): Invitation | null {
  const url = normalizeInviteUrl(text, options);
  return url === null ? null : { url, serverId: parseInviteUrl(url, options).serverId };
}

type Outcome = { invitation: Invitation; preview?: RemoteInvitePreview; error?: unknown };

export type InvitePreviewState = {
  isChecking: boolean;
  preview: RemoteInvitePreview | undefined;
  error: unknown;
};

/** Asks the account service where an invitation leads. */
export function useInvitePreview(invitation: Invitation | null): InvitePreviewState {
  const { teamDirectory } = useMobileWorkspaceActions();
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  useEffect(() => {
    if (!invitation) return;
    const withdrawal = new AbortController();
    const end = (next: Outcome) => {
      if (!withdrawal.signal.aborted) setOutcome(next);
    };
    runTeamEffect(teamDirectory.previewInvite(invitation.url), withdrawal.signal).then(
      (preview) => end({ invitation, preview }),
      (error: unknown) => end({ invitation, error }),
    );
    return () => withdrawal.abort();
  }, [invitation, teamDirectory]);
  const current = outcome?.invitation === invitation ? outcome : null;
  return {
    isChecking: invitation !== null && current === null,
    preview: current?.preview,
    error: current?.error,
  };
}

/**
 * The server of an invitation that was used before, where the user is a member: they may have used it themselves, and
 * never got the answer.
 */
export function useJoinedBefore(invitation: Invitation | null, error: unknown): string | null {
  const isUsed = error instanceof RemoteDirectoryError && error.code === 'invite_already_used';
  const isMember = useMobileWorkspaceSelector(({ servers }) =>
    servers.some(({ id }) => id === invitation?.serverId),
  );
  return invitation && isUsed && isMember ? invitation.serverId : null;
}
