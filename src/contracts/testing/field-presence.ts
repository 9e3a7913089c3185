/** Which members of a full record may be missing, and which may be null. */
export function fieldPresence(accepts: (value: unknown) => boolean, record: object) {
  const keys = Object.keys(record);
  return {
    accepted: accepts(record),
    mayBeAbsent: keys.filter((key) => accepts({ ...record, [key]: undefined })),
    mayBeNull: keys.filter((key) => accepts({ ...record, [key]: null })),
  };
}
