import { AppState, type AppStateStatus } from 'react-native';

export type AppLifecycleState = 'active' | 'inactive' | 'background';

export type AppStateSource = {
  current(): AppLifecycleState;
  /** Tells every change; gives the function that ends the subscription. */
  subscribe(listener: (state: AppLifecycleState) => void): () => void;
};

/** While the app starts, iOS may not know its state yet: it is not in use then. */
function lifecycleState(status: AppStateStatus): AppLifecycleState {
  return status === 'active' || status === 'background' ? status : 'inactive';
}

export const appState: AppStateSource = {
  current: () => lifecycleState(AppState.currentState),
  subscribe(listener) {
    const subscription = AppState.addEventListener('change', (status) =>
      listener(lifecycleState(status)),
    );
    return () => subscription.remove();
  },
};
