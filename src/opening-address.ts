// The phone's router asks by itself where the link leads that has opened the app.
export {};
