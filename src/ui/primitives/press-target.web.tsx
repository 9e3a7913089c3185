import { type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type PressableProps,
  View,
} from 'react-native';

type PressTargetProps = PressableProps & { ref?: Ref<View> };

/** A press shows at once, and long enough to be seen: the browser's own pressable hides quick taps. */
const FEEDBACK = { delayPressIn: 0, delayPressOut: 100 };

/** The roles that a space bar switches or chooses; buttons take it already. */
const SPACE_BAR_ROLES = new Set(['switch', 'tab', 'checkbox', 'radio', 'menuitem', 'option']);

/** Elsewhere a chosen control is one that is pressed in. */
const SELECTABLE_ROLES = new Set(['tab', 'option', 'row', 'gridcell', 'treeitem']);

const sidesOf = (slop: number | Insets): Insets =>
  typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop;

const beyond = (distance = 0) => -distance;

/**
 * The browser's pressable with what a phone's gives by itself: a touch area beyond the bounds,
 * spoken states and hints, and no button element, which may not hold another button.
 */
export function PressTarget({
  ref,
  role,
  accessibilityRole,
  accessibilityState: state,
  accessibilityHint,
  hitSlop,
  children,
  disabled,
  onLongPress,
  ...rest
}: PressTargetProps) {
  const target = useRef<View>(null);
  const isHeld = useRef(false);
  useImperativeHandle(ref, () => target.current as View);
  const spokenRole = role ?? accessibilityRole;

  useLayoutEffect(() => {
    const element = target.current as unknown as HTMLElement;
    if (spokenRole) element.setAttribute('role', spokenRole);
    else element.removeAttribute('role');
    if (accessibilityHint) element.setAttribute('aria-description', accessibilityHint);
    else element.removeAttribute('aria-description');
  }, [spokenRole, accessibilityHint]);

  const pressWithKeyboard = (event: KeyboardEvent) => {
    if (event.target !== event.currentTarget) return;
    if (event.key === ' ' && SPACE_BAR_ROLES.has(spokenRole ?? '')) {
      event.preventDefault();
      (event.currentTarget as HTMLElement).click();
    }
    // A key can't be held down for it.
    if (event.key === 'Enter' && !rest.onPress) onLongPress?.(event as never);
  };

  const hold = (event: GestureResponderEvent) => {
    isHeld.current = true;
    onLongPress?.(event);
  };
  // Else the browser sends a tap after it, to whatever the long press has opened under the finger.
  const endHold = (event: GestureResponderEvent) => {
    if (isHeld.current) event.preventDefault();
  };

  const slop = hitSlop && !disabled ? sidesOf(hitSlop) : undefined;
  const selectable = SELECTABLE_ROLES.has(spokenRole ?? '');
  const ownStates = {
    [selectable ? 'aria-selected' : 'aria-pressed']: state?.selected,
    'aria-checked': state?.checked,
    'aria-busy': state?.busy,
    'aria-expanded': state?.expanded,
    onKeyDown: pressWithKeyboard,
    onLongPress: onLongPress && hold,
    onTouchStart: () => {
      isHeld.current = false;
    },
    onTouchEnd: endHold,
  };
  return (
    <Pressable {...FEEDBACK} {...ownStates} {...rest} ref={target} disabled={disabled}>
      {(interaction) => (
        <>
          {slop && (
            <View
              style={{
                position: 'absolute',
                top: beyond(slop.top),
                bottom: beyond(slop.bottom),
                left: beyond(slop.left),
                right: beyond(slop.right),
              }}
            />
          )}
          {typeof children === 'function' ? children(interaction) : children}
        </>
      )}
    </Pressable>
  );
}
