/** As hosts write a moment down. */
export const now = (): string => new Date().toISOString();
