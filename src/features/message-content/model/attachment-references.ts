/** A file named inside a message's text, written `@[name](attachment:id)`. */
export type AttachmentReference = {
  attachmentId: string;
  name: string;
  /** Where the marker stands in the text, the end exclusive. */
  start: number;
  end: number;
  marker: string;
};

// Also matches beginnings that turn out to be no marker: whatever such a match covers holds none either, so
// that the search never looks at a place twice. A marker has its id and its closing parenthesis.
const CANDIDATE = /@\[([^\]\r\n]+)(?:\]\(attachment:([^)\r\n]*)(\)?))?/g;

export function serializeAttachmentReference(name: string, attachmentId: string): string {
  const cleanName = name.replace(/[\]\r\n]+/g, ' ').trim() || 'file';
  const cleanId = attachmentId.replace(/[)\r\n]/g, '').trim();
  return `@[${cleanName}](attachment:${cleanId})`;
}

function replaceMarkers(text: string, replace: (reference: AttachmentReference) => string): string {
  if (!text.includes('](attachment:')) return text;
  return text.replace(
    CANDIDATE,
    (marker: string, name: string, attachmentId?: string, closing?: string, start = 0) =>
      attachmentId && closing
        ? replace({ attachmentId, name, start, end: start + marker.length, marker })
        : marker,
  );
}

export function attachmentReferences(text: string): AttachmentReference[] {
  const references: AttachmentReference[] = [];
  replaceMarkers(text, (reference) => {
    references.push(reference);
    return reference.marker;
  });
  return references;
}

export function attachmentReferenceIds(text: string): Set<string> {
  return new Set(attachmentReferences(text).map(({ attachmentId }) => attachmentId));
}

/** Where `rewrite` gives nothing, the plain name takes the marker's place. */
export function rewriteAttachmentReferences(
  text: string,
  rewrite: (
    reference: AttachmentReference,
  ) => Pick<AttachmentReference, 'name' | 'attachmentId'> | null | undefined,
): string {
  return replaceMarkers(text, (reference) => {
    const next = rewrite(reference);
    return next ? serializeAttachmentReference(next.name, next.attachmentId) : reference.name;
  });
}

/** The text with names in place of markers: those that `nameOf` gives, else the markers' own. */
export function expandAttachmentReferences(
  text: string,
  nameOf?: (reference: AttachmentReference) => string | null | undefined,
): string {
  return replaceMarkers(text, (reference) => nameOf?.(reference) ?? reference.name);
}

export function removeAttachmentReferences(text: string, attachmentId: string): string {
  return replaceMarkers(text, (reference) =>
    reference.attachmentId === attachmentId ? '' : reference.marker,
  );
}
