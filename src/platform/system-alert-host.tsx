/** Phones draw their alerts themselves. */
export function SystemAlertHost(): React.ReactNode {
  return null;
}
