import { createContext, type ReactNode, use } from 'react';

const OffContext = createContext(false);

/** Switches off every input within, as a browser's own fieldset does: fields, switches and pickers. */
export function Fieldset({ disabled, children }: { disabled: boolean; children?: ReactNode }) {
  const isWithinOff = use(OffContext);
  return <OffContext value={disabled || isWithinOff}>{children}</OffContext>;
}

/** For an input: whether it is off, by itself or with what it stands in. */
export const useDisabled = (disabled = false): boolean => use(OffContext) || disabled;
