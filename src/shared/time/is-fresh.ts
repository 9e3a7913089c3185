/** Whether something that was read at that time still holds. Both in milliseconds. */
export function isFresh(readAt: number, freshMs: number): boolean {
  const age = Date.now() - readAt;
  // Somebody may have set the clock back.
  return age >= 0 && age < freshMs;
}
