import type { NativeSide, PlayModule } from '../native-side';
import { WINDOW } from '../screen';
import { constants, listens } from './react-basics';

const HEIGHT = 336;
const MOVE_MS = 250;

/** Tells of the keyboard whenever a field gets it, and once no field has it any more. */
export function followKeyboard({ system, screen, tell }: NativeSide): void {
  let isShown = false;

  function move(): void {
    const target = screen.focused?.tag ?? -1;
    if (isShown === target > 0) return;
    isShown = target > 0;
    const height = isShown ? HEIGHT : 0;
    const change = isShown ? 'Show' : 'Hide';
    const moment = { duration: MOVE_MS, timestamp: Date.now(), target };
    const endCoordinates = {
      screenX: 0,
      screenY: WINDOW.height - height,
      width: WINDOW.width,
      height,
    };
    const view = screen.find(({ kind }) => kind === 'KeyboardControllerView');
    const frame = { ...moment, height, progress: isShown ? 1 : 0 };
    if (view) screen.send(view, 'topKeyboardMoveStart', frame);
    for (const time of ['Will', 'Did']) {
      // Android tells React Native only what has happened.
      if (system === 'ios' || time === 'Did') {
        tell(`keyboard${time}${change}`, { duration: MOVE_MS, easing: 'keyboard', endCoordinates });
      }
      const look = { type: 'default', appearance: 'light' };
      tell(`KeyboardController::keyboard${time}${change}`, { ...moment, height, ...look });
    }
    if (view) screen.send(view, 'topKeyboardMoveEnd', frame);
  }

  // A field that hands the keyboard to another one does not close it.
  screen.onFocus = () => setImmediate(move);
}

export const keyboardController: PlayModule = ({ screen }) => ({
  ...listens,
  ...constants({ keyboardBorderRadius: 0 }),
  setInputMode: () => {},
  setDefaultMode: () => {},
  preload: () => {},
  dismiss: () => screen.blur(),
  setFocusTo: () => {},
  viewPositionInWindow: (tag: number) => {
    const view = screen.node(tag);
    return view ? screen.frame(view) : null;
  },
});
