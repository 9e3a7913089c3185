// Every browser has `crypto`.
export {};
