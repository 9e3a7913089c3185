/** The page behind the app takes its colour from the theme. */
export function setWindowColor(_color: string): void {}
