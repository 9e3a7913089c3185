/*
 * Turns what a host reports about publishing an agent into checked values, and recognises the card
 * picture of a template. `decodeHostAgentTemplatePreview` checks the plain fields first, then
 * hands the avatar and the publication to decoders of their own, so that each fault has its own
 * message. Avatars arrive as base64 and leave as bytes. Share links are rebuilt from the template
 * id and the host's origin. Members that are not expected do not reach the result.
 */
import {
  type AvatarMimeType,
  hasLettersAt,
  isAvatarMimeType,
  isPng,
  isValidAvatarImage,
} from '../agents/avatar-images';
import {
  createAgentTemplateShareUrl,
  isAgentTemplateId,
  isAgentTemplateShareOrigin,
} from '../links/agent-template-links';
import { base64ToBytes } from '../values/base64';
import { nullableOf, recordGuard } from '../values/record-guard';
import { isDynamicRecord, isString } from '../values/value-guards';
import { parseWebAddress } from '../values/web-address';
import {
  type AgentTemplateSnapshot,
  hasAgentTemplateFields,
  toAgentTemplateSnapshot,
} from './agent-template';

/** The picture that other apps show for a shared template, in pixels and bytes. */
export const AGENT_TEMPLATE_CARD = { width: 1200, height: 630, maxBytes: 1_500_000 } as const;

/**
 * Signature 8, chunk length 4, chunk name 4, width 4 and height 4 make 24 bytes, all that the size
 * check reads.
 */
const PNG_HEADER_BYTES = 24;

export type HostAgentTemplatePublication = {
  templateId: string;
  shareUrl: string;
  /**
   * Checked to be text only; it is not parsed as a date.
   */
  publishedAt: string;
};

/** What a host would publish of one agent. */
export type HostAgentTemplatePreview = AgentTemplateSnapshot & {
  agentId: string;
  /**
   * The decoder sets null whatever the host sends, as the picture comes in `avatarImage`.
   */
  avatarUrl: null;
  avatarImage: { mimeType: AvatarMimeType; bytes: Uint8Array<ArrayBuffer> } | null;
  updatedAt: string | null;
  /** Null while the agent is not published. */
  publication: HostAgentTemplatePublication | null;
  /** Why its skills cannot be published. */
  skillsError: string | null;
};

/**
 * `avatarImage` and `publication` are left out on purpose: a fault in them must surface as an
 * avatar, publication or link error, not as a bad preview.
 */
const hasPreviewFields = recordGuard<
  Pick<HostAgentTemplatePreview, 'agentId' | 'updatedAt' | 'skillsError'>
>({ agentId: isString, updatedAt: nullableOf(isString), skillsError: nullableOf(isString) });

const isPublication = recordGuard<HostAgentTemplatePublication>({
  templateId: isAgentTemplateId,
  shareUrl: isString,
  publishedAt: isString,
});

/**
 * Gives null both for a value that is no string and for text that cannot be decoded, so the caller
 * has one case to handle.
 */
function decodeBase64(value: unknown): Uint8Array<ArrayBuffer> | null {
  try {
    return isString(value) ? base64ToBytes(value) : null;
  } catch {
    return null; // The caller has a better message.
  }
}

function decodeAvatarImage(value: unknown): HostAgentTemplatePreview['avatarImage'] {
  if (value === null) return null;
  // A value that is no record yields two undefined members and fails in the common check below.
  const { mimeType, data } = isDynamicRecord(value) ? value : {};
  const bytes = decodeBase64(data);
  // The order matters for the types: `isValidAvatarImage` needs bytes that are not null and a
  // known type, and it then compares the two, so a PNG labelled as JPEG is refused.
  if (bytes === null || !isAvatarMimeType(mimeType) || !isValidAvatarImage(mimeType, bytes)) {
    throw new Error('The host returned an invalid agent avatar.');
  }
  return { mimeType, bytes };
}

/** Only the origin of the host's link is kept: the rest is built anew. */
export function decodeHostAgentTemplatePublication(value: unknown): HostAgentTemplatePublication {
  if (!isPublication(value)) throw new Error('The host returned an invalid agent publication.');
  const { templateId, publishedAt } = value;
  const origin = parseWebAddress(value.shareUrl)?.origin ?? '';
  if (!isAgentTemplateShareOrigin(origin)) {
    throw new Error('The host returned an invalid agent link.');
  }
  // `templateId` has passed its guard, so the new link always points to the same template that the
  // result names.
  return { templateId, shareUrl: createAgentTemplateShareUrl(templateId, origin), publishedAt };
}

export function decodeHostAgentTemplatePreview(value: unknown): HostAgentTemplatePreview {
  // Read before the guards because their types do not include these two. A value that is no record
  // gives undefined here and is refused by the next check.
  const { avatarImage, publication } = isDynamicRecord(value) ? value : {};
  if (!hasAgentTemplateFields(value) || !hasPreviewFields(value)) {
    throw new Error('The host returned an invalid agent preview.');
  }
  // Members are evaluated in the order written, so a bad avatar is reported before a bad
  // publication. A missing publication is not null and therefore throws.
  return {
    ...toAgentTemplateSnapshot(value),
    agentId: value.agentId,
    avatarUrl: null,
    avatarImage: decodeAvatarImage(avatarImage),
    updatedAt: value.updatedAt,
    publication: publication === null ? null : decodeHostAgentTemplatePublication(publication),
    skillsError: value.skillsError,
  };
}

export function isAgentTemplateCardPng(bytes: Uint8Array): boolean {
  // The length is checked first because a DataView over fewer than 24 bytes would throw instead of
  // giving false.
  if (bytes.length < PNG_HEADER_BYTES || bytes.length > AGENT_TEMPLATE_CARD.maxBytes) return false;
  // `bytes` may be a part of a larger buffer, so the view has to start at its offset.
  const header = new DataView(bytes.buffer, bytes.byteOffset, PNG_HEADER_BYTES);
  // PNG stores numbers with the highest byte first, which is what `getUint32` reads by default.
  return (
    isPng(bytes) &&
    hasLettersAt(bytes, 12, 'IHDR') &&
    header.getUint32(16) === AGENT_TEMPLATE_CARD.width &&
    header.getUint32(20) === AGENT_TEMPLATE_CARD.height
  );
}
