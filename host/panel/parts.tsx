/*
 * Building blocks that the panel's sections share: layout, a form that reports its fields as plain
 * strings, and state bound to one phone. `Form` reads its fields by their `name`, so inputs can
 * stay uncontrolled and need no state of their own.
 */
import { type ReactNode, useState } from 'react';
import type { Host } from '../host';

export function Section({ title, isFolded, children }: { title: string; isFolded?: boolean; children: ReactNode }) {
  return (
    <details open={!isFolded}>
      <summary>{title}</summary>
      {children}
    </details>
  );
}

/**
 * `Value` ties the keys of `options` to `value` and `onChange`. The cast below is needed because
 * `Object.entries` types keys as plain strings.
 */
export function Choice<Value extends string>({
  label,
  value,
  options,
  onChange,
}: {
  label: string;
  value: Value;
  options: Record<Value, string>;
  onChange: (value: Value) => void;
}) {
  return (
    <div className="row" role="radiogroup" aria-label={label}>
      <span>{label}</span>
      <div className="choice">
        {(Object.entries(options) as [Value, string][]).map(([option, text]) => (
          <button key={option} role="radio" aria-checked={option === value} onClick={() => onChange(option)}>
            {text}
          </button>
        ))}
      </div>
    </div>
  );
}

export function Field({ label, children }: { label: string; children: ReactNode }) {
  return (
    <label className="row">
      <span>{label}</span>
      {children}
    </label>
  );
}

/** A form that passes its fields as strings, and the value of the pressed button. */
export function Form({ onSend, children }: { onSend: (fields: Record<string, string>, by: string) => void; children: ReactNode }) {
  return (
    <form
      onSubmit={event => {
        // Otherwise the browser would submit the form itself and load the panel's page anew.
        event.preventDefault();
        // `FormData` made from the form alone leaves out the pressed button, so its value is
        // passed separately. A button without a value gives an empty string.
        const by = (event.nativeEvent as SubmitEvent).submitter as HTMLButtonElement | null;
        const fields = Object.fromEntries(new FormData(event.currentTarget)) as Record<string, string>;
        onSend(fields, by?.value ?? '');
      }}
    >
      {children}
    </form>
  );
}

/** State that is lost when the phone restarts, like the phone's own. */
export function usePhoneState<Value>(phone: Host, initial: Value) {
  const [state, setState] = useState({ phone, value: initial });
  // Stores the phone of the render that made this setter, so a late call for an earlier phone
  // doesn't show up in the present one.
  const set = (value: Value) => setState({ phone, value });
  // Comparing during the render gives `initial` in the very first render with a new phone, with no
  // effect to reset it.
  return [state.phone === phone ? state.value : initial, set] as const;
}

/** Parses JSON. Other text is returned unchanged. */
export function valueOf(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // Empty text doesn't parse either and becomes `undefined`. So `12` gives a number, `"12"` in
    // quotes a string, and `abc` itself.
    return text || undefined;
  }
}
