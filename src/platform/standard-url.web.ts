// A browser's URL is the standard's.
export {};
