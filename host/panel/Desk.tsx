import { useEffect, useState, useSyncExternalStore } from 'react';
import type { host } from '../host';
import { Controls } from './Controls';
import { Logs } from './Logs';
import { frame, size } from './stand';

export type Host = typeof host;

/** The controls beside the phone. */
export function Desk() {
  const [phone, setPhone] = useState<Host | null>(null);
  const [isLogOpen, setLogOpen] = useState(false);

  useEffect(() => {
    const find = () => void whenReady().then(setPhone);
    find();
    frame.addEventListener('load', find);
    return () => frame.removeEventListener('load', find);
  }, []);

  const restart = () => {
    setPhone(null);
    frame.contentWindow!.location.reload();
  };
  const shownSize = useSyncExternalStore(size.watch, size.get);
  return (
    <div className="desk">
      {phone && (
        <Controls phone={phone} size={shownSize} restart={restart} isLogOpen={isLogOpen} onToggleLog={() => setLogOpen(!isLogOpen)} />
      )}
      {phone && isLogOpen && <Logs phone={phone} onClose={() => setLogOpen(false)} />}
    </div>
  );
}

/** The phone's controls come with its modules, some time after its page. */
async function whenReady(): Promise<Host> {
  while (!frame.contentWindow?.host) await new Promise(resolve => setTimeout(resolve, 50));
  return frame.contentWindow.host;
}
