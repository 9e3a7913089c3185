export type TeamProtocolV2AuthenticationParts = {
  hostId: string;
  sessionId: string;
  ticket: string;
  /** SPKI in PEM form, line breaks included. */
  clientPublicKey: string;
  clientNonce: string;
  /** Absent in the phone's own signature, which comes before the host's nonce is known. */
  hostNonce?: string;
  /** The SHA-256 fingerprints of the DTLS certificates, in upper case. */
  clientFingerprint: string;
  hostFingerprint: string;
};

/** The text that phone and host both sign; it must be the same on both sides to the byte. */
export function teamProtocolV2AuthenticationTranscript(
  parts: TeamProtocolV2AuthenticationParts,
): string {
  return JSON.stringify([
    'tandrel-team-v2-auth',
    parts.hostId,
    parts.sessionId,
    parts.ticket,
    parts.clientPublicKey,
    parts.clientNonce,
    parts.hostNonce ?? '',
    parts.clientFingerprint,
    parts.hostFingerprint,
  ]);
}
