import { useState } from 'react';
import { clockDate, clockText } from '#/base/clock-date';
import { localDate, localDay } from '#/base/local-days';
import type * as phone from './date-time-picker';

export const standsInRow = true;

const KINDS = {
  date: { read: localDate, write: localDay },
  time: { read: clockDate, write: clockText },
};

/** Typing a year passes by the year 2. */
const FIRST_DAY = '1900-01-01';

/** The browser's own input lies out of sight over what shows the value. */
export function DateTimePicker({
  mode,
  value,
  earliest,
  latest,
  disabled,
  label,
  scheme,
  accent,
  onTurn,
  onClose,
  children,
}: phone.DateTimePickerProps) {
  const { read, write } = KINDS[mode];
  const text = write(value);
  // Writing into the input while the user types would take the half of a date back.
  const [begun, setBegun] = useState<string | null>(null);
  return (
    <span
      style={{
        position: 'relative',
        display: 'flex',
        borderRadius: 8,
        // The input's own ring is out of sight.
        outline: begun === null ? undefined : `2px solid ${accent}`,
      }}
    >
      {children}
      <input
        key={begun ?? text}
        type={mode}
        aria-label={label}
        defaultValue={begun ?? text}
        min={mode === 'date' ? (earliest ? write(earliest) : FIRST_DAY) : undefined}
        max={latest && write(latest)}
        disabled={disabled}
        onFocus={() => setBegun(text)}
        onClick={({ currentTarget }) => {
          try {
            currentTarget.showPicker();
          } catch {
            // Some browsers only let the user type.
          }
        }}
        onChange={({ currentTarget }) => {
          if (currentTarget.value && currentTarget.validity.valid)
            onTurn(read(currentTarget.value));
        }}
        onBlur={({ currentTarget }) => {
          // What can't be chosen does not stay in there.
          currentTarget.value = text;
          setBegun(null);
          onClose(value);
        }}
        style={{
          position: 'absolute',
          inset: 0,
          width: '100%',
          height: '100%',
          margin: 0,
          padding: 0,
          border: 0,
          opacity: 0,
          cursor: 'pointer',
          colorScheme: scheme,
          accentColor: accent,
        }}
      />
    </span>
  );
}
