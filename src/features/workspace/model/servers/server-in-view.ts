import { createStore } from 'zustand/vanilla';

type InView = { conversation: { serverId: string } | null };

/** The conversation in front of the user. A notification opens one of any server, and not of the active one alone. */
export const inView = createStore<InView>()(() => ({ conversation: null }));
