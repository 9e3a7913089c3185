/*
 * Holds the two steps of joining in one state: while `joinedId` is null the form stands, and the
 * id that it hands over puts the joined server in its place. Nothing here sets it back to null, so
 * `onJoined` is the way on.
 */
import type { Href } from 'expo-router';
import { useState } from 'react';
import { JoinServerForm } from './join-server-form';
import { JoinedServer } from './joined-server';

export type AddServerScreenProps = {
  initialInvite?: string;
  onJoined: () => void;
  scanHref?: Href;
};

/** Joins somebody's server by invitation, and then follows it until it is there. */
export function AddServerScreen({
  initialInvite = '',
  onJoined,
  scanHref = '/add-server/scan',
}: AddServerScreenProps) {
  const [joinedId, setJoinedId] = useState<string | null>(null);
  return joinedId === null ? (
    <JoinServerForm initialInvite={initialInvite} scanHref={scanHref} onAccepted={setJoinedId} />
  ) : (
    <JoinedServer serverId={joinedId} onDone={onJoined} />
  );
}
