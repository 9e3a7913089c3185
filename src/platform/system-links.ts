/** Tells the links that open the app. On a phone the router does so itself. */
export function useSystemLinks(_follow: (link: string) => void): void {}
