import { useCallback } from 'react';
import { useFocusEffect } from '#/shared/lib/use-focus-effect';
import { inView } from './server-in-view';

/** For a screen on which the user writes to a server: it has to be awake. */
export function useServerInView(serverId: string): void {
  useFocusEffect(
    useCallback(() => {
      const conversation = { serverId };
      inView.setState({ conversation });
      return () => {
        // Another one may have opened over this one already.
        if (inView.getState().conversation === conversation)
          inView.setState({ conversation: null });
      };
    }, [serverId]),
  );
}
