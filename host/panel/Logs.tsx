/*
 * Shows one of four logs of the phone as lines that unfold to their full detail. Each entry of
 * `BOOKS` turns its source into the same `Line` shape, so that filtering and display need not know
 * the source. A timer reads the open log again and again, while the phone's `watch` only marks the
 * calls as changed. Choosing another log or getting a new phone ends that cycle and starts
 * another.
 */
import { useEffect, useState } from 'react';
import type { Host } from '../host';

interface Line {
  key: string;
  name: string;
  note: string;
  /**
   * A string is shown as it is, anything else as indented JSON.
   */
  detail: unknown;
  isBad?: boolean;
}

/**
 * `JSON.stringify` gives no text for `undefined`, which leaves a gap: `['a', undefined]` becomes
 * `"a", ` with nothing after the comma.
 */
const short = (args: readonly unknown[]) => args.map(arg => (typeof arg === 'function' ? 'ƒ' : JSON.stringify(arg))).join(', ');

/**
 * The keys are also the names of the tabs, in this order.
 */
const BOOKS: Record<string, (phone: Host) => Line[] | Promise<Line[]>> = {
  Native: phone =>
    phone.calls().map(({ module, method, args }, key) => ({ key: `${key}`, name: `${module}.${method}`, note: short(args), detail: args })),
  Vendors: phone =>
    phone
      .vendors()
      .map(({ vendor, method, args }, key) => ({ key: `${key}`, name: `${vendor}.${method}`, note: short(args), detail: args })),
  Server: async phone =>
    (await phone.store.requests()).map((request, key) => ({
      key: `${key}`,
      name: `${request.method} ${request.path}`,
      note: `${request.status} ${request.service} ${(request.body as { operationName?: string } | null)?.operationName ?? ''}`,
      detail: request,
      isBad: request.status >= 400 || request.status === 0,
    })),
  // The storage key identifies the line, so an unfolded entry stays open when its value changes.
  Storage: phone => Object.entries(phone.storage()).map(([name, value]) => ({ key: name, name, note: value, detail: value })),
};

/** Maximum number of lines, latest first. */
const SHOWN = 300;
const REFRESH_MS = 500;

export function Logs({ phone, onClose }: { phone: Host; onClose: () => void }) {
  const [book, setBook] = useState('Native');
  const [filter, setFilter] = useState('');
  const [lines, setLines] = useState<Line[]>([]);

  useEffect(() => {
    let isOpen = true;
    // True at first, so that the first read of a newly chosen log is not skipped.
    let isStale = true;
    const read = async () => {
      // During a restart, `phone` belongs to an unloaded page, which can read neither storage nor store.
      if (window.host !== phone) return;
      // Native and vendor calls are read only after a change, the other logs at each refresh.
      if (!isStale && (book === 'Native' || book === 'Vendors')) return;
      // Must come before the `await`: a change that arrives during the read then sets the flag
      // again, and the next refresh picks it up.
      isStale = false;
      const next = await BOOKS[book]!(phone);
      // A slow answer may arrive after another log was chosen, and must not replace that log's
      // lines.
      if (isOpen) setLines(next);
    };
    void read();
    const timer = setInterval(() => void (document.hidden || read()), REFRESH_MS);
    // Setting a flag instead of reading makes a burst of calls cost one read at the next refresh.
    const stop = phone.watch(() => {
      isStale = true;
    });
    return () => {
      isOpen = false;
      clearInterval(timer);
      stop();
    };
  }, [phone, book]);

  // The filter ignores case and searches the name and the note, not the detail. It runs before the
  // cut to `SHOWN`, so older matches can still appear.
  const wanted = lines.filter(({ name, note }) => `${name} ${note}`.toLowerCase().includes(filter.toLowerCase()));
  return (
    <div className="logs">
      <div className="tabs" role="tablist">
        {Object.keys(BOOKS).map(name => (
          <button key={name} role="tab" aria-selected={name === book} onClick={() => setBook(name)}>
            {name}
          </button>
        ))}
        <input aria-label="Filter" type="search" placeholder="Filter" value={filter} onChange={event => setFilter(event.target.value)} />
        <button
          onClick={() => {
            phone.clear();
            void phone.store.clearRequests();
            // Empties the view at once, without waiting for the next refresh.
            setLines([]);
          }}
        >
          Clear
        </button>
        <button aria-label="Close the log" onClick={onClose}>
          ×
        </button>
      </div>
      <div className="lines">
        {wanted
          .slice(-SHOWN)
          .toReversed()
          .map(line => (
            <details key={`${book}${line.key}`} className={line.isBad ? 'bad' : undefined}>
              <summary>
                <b>{line.name}</b> {line.note}
              </summary>
              <pre>{typeof line.detail === 'string' ? line.detail : JSON.stringify(line.detail, null, 2)}</pre>
            </details>
          ))}
        {wanted.length === 0 && <p>Nothing yet.</p>}
      </div>
    </div>
  );
}
