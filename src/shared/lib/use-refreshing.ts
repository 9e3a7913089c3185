import { useState } from 'react';

/** For a list that is pulled down: `refreshing` until `load` has ended. What goes wrong stands on the screen. */
export function useRefreshing(load: () => Promise<unknown>) {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = async () => {
    setRefreshing(true);
    await load().catch(() => {});
    setRefreshing(false);
  };
  return { refreshing, refresh };
}
