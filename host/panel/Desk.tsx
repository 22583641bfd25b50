/*
 * Finds the phone's host in the frame and hands it to the controls and the log. The search runs
 * again at each load of the frame, and the fieldset stays disabled from the page's `pagehide`
 * until the next host is found.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import type { Host } from '../host';
import { Controls } from './Controls';
import { Logs } from './Logs';
import { frame, size } from './stand';

/** The controls beside the phone. */
export function Desk() {
  const [phone, setPhone] = useState<Host | null>(null);
  const [isStarting, setStarting] = useState(false);
  const [isLogOpen, setLogOpen] = useState(false);

  useEffect(() => {
    const find = async () => {
      setPhone(await whenReady());
      setStarting(false);
      // The listener goes away with the page that it was added to, so each new page needs its own.
      frame.contentWindow!.addEventListener('pagehide', () => setStarting(true));
    };
    // The frame may have loaded before the panel did, and then no `load` event would start the
    // search.
    void find();
    frame.addEventListener('load', find);
    return () => frame.removeEventListener('load', find);
  }, []);

  const restart = () => frame.contentWindow!.location.reload();
  const shownSize = useSyncExternalStore(size.watch, size.get);
  return (
    <fieldset className="desk" disabled={isStarting}>
      {phone && (
        <Controls phone={phone} size={shownSize} restart={restart} isLogOpen={isLogOpen} onToggleLog={() => setLogOpen(!isLogOpen)} />
      )}
      {phone && isLogOpen && <Logs phone={phone} onClose={() => setLogOpen(false)} />}
    </fieldset>
  );
}

/** Waits for `window.host`, which the phone's modules set some time after its page has loaded. */
async function whenReady(): Promise<Host> {
  while (!frame.contentWindow?.host) await new Promise(resolve => setTimeout(resolve, 50));
  return frame.contentWindow.host;
}
