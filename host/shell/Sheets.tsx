import { useEffect, useState } from 'react';
import { useValue } from '../phone/use-value';
import { coverApp } from '../toolkit/back-handler';
import { sheets, type Sheet } from './sheets';

/** The second press of a double press must not close the sheet that the first one opened. */
const DOUBLE_PRESS_MS = 400;

export function Sheets() {
  return useValue(sheets).map(sheet => <SheetView key={sheet.id} {...sheet} />);
}

function SheetView({ look, title, message, choices, input, cancel, answer }: Sheet) {
  const [text, setText] = useState('');
  const [openedAt] = useState(() => performance.now());
  const close = () => cancel !== undefined && answer(null);
  useEffect(() => coverApp(() => cancel !== undefined && answer(null)), [cancel, answer]);
  return (
    <div
      className={`phone-cover ${look}`}
      onClick={event => event.target === event.currentTarget && performance.now() - openedAt > DOUBLE_PRESS_MS && close()}
    >
      <form
        role="dialog"
        aria-label={title}
        onSubmit={event => {
          event.preventDefault();
          if (input && text) answer(text);
        }}
      >
        <h2>{title}</h2>
        {message && <p>{message}</p>}
        {input && (
          <input
            autoFocus
            aria-label={input.label}
            type={input.isSecret ? 'password' : 'text'}
            autoComplete="off"
            value={text}
            onChange={event => setText(event.target.value)}
          />
        )}
        <div className="phone-choices">
          {choices.map(({ label, detail, value, isDangerous }) => (
            <button
              key={label}
              type={input ? 'submit' : 'button'}
              className={isDangerous ? 'danger' : undefined}
              onClick={input ? undefined : () => answer(value)}
            >
              {label}
              {detail && <small>{detail}</small>}
            </button>
          ))}
          {cancel && (
            <button type="button" className="cancel" onClick={close}>
              {cancel}
            </button>
          )}
        </div>
      </form>
    </div>
  );
}
