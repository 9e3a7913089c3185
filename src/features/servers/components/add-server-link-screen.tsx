import { type Href, useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { forgetIncomingLink, readIncomingLink } from '#/features/links/model/incoming-links';
import { leaveLink } from '#/features/links/model/leave-link';
import { AddServerScreen } from './add-server-screen';

/** The form for an invitation, filled in with the link that led here. */
export function AddServerLinkScreen({ scanHref }: { scanHref?: Href }) {
  const { request } = useLocalSearchParams<{ request?: string }>();
  return <LinkedForm key={request ?? 'none'} request={request} scanHref={scanHref} />;
}

function LinkedForm({ request, scanHref }: { request?: string; scanHref?: Href }) {
  // Read once: whoever comes back later finds an empty form.
  const [link] = useState(() => readIncomingLink(request));
  useEffect(() => forgetIncomingLink(request), [request]);
  return (
    <AddServerScreen
      initialInvite={link.kind === 'invite' ? link.url : ''}
      onJoined={() => leaveLink(true)}
      scanHref={scanHref}
    />
  );
}
