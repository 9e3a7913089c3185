/** The phone brings the app's fonts with the app itself. */
export function useFontsReady(): boolean {
  return true;
}
