import { useEffect, useRef, useState } from 'react';
import type { host } from '../host';
import { Controls } from './Controls';
import { Logs } from './Logs';

export type Host = typeof host;

const SIZE_KEY = 'desk/size';
const asked = new URLSearchParams(window.location.search);

function firstSize() {
  const [width = 390, height = 844] = (localStorage.getItem(SIZE_KEY) ?? '').split('x').map(Number).filter(Boolean);
  return { width: Number(asked.get('width')) || width, height: Number(asked.get('height')) || height };
}

const phoneAddress = () => {
  const query = new URLSearchParams(asked);
  query.set('app', 'bare');
  return `?${query}`;
};

/** The phone in its own window, with the controls beside it. */
export function Desk() {
  const frame = useRef<HTMLIFrameElement>(null);
  const [phone, setPhone] = useState<Host | null>(null);
  const [size, setSize] = useState(firstSize);
  const [room, setRoom] = useState(window.innerHeight - 64);

  useEffect(() => {
    // The phone may resize itself, from a test or from the console.
    const watcher = new ResizeObserver(([entry]) => {
      const { width, height } = entry!.contentRect;
      setSize({ width, height });
      localStorage.setItem(SIZE_KEY, `${width}x${height}`);
    });
    watcher.observe(frame.current!);
    const measure = () => setRoom(window.innerHeight - 64);
    window.addEventListener('resize', measure);
    Object.defineProperty(window, 'host', { configurable: true, get: () => frame.current?.contentWindow?.host });
    return () => {
      watcher.disconnect();
      window.removeEventListener('resize', measure);
    };
  }, []);

  const scale = Math.min(1, room / size.height);
  const restart = () => {
    setPhone(null);
    frame.current!.contentWindow!.location.reload();
  };
  return (
    <div className="desk">
      <div className="stand" style={{ width: size.width * scale, height: size.height * scale }}>
        <iframe
          ref={frame}
          title="Phone"
          src={phoneAddress()}
          style={{ width: firstSize().width, height: firstSize().height, transform: `scale(${scale})` }}
          onLoad={() => void whenReady(frame.current!).then(setPhone)}
        />
      </div>
      {phone && <Controls phone={phone} size={size} restart={restart} />}
      {phone && <Logs phone={phone} />}
    </div>
  );
}

/** The phone's controls come with its modules, some time after its page. */
async function whenReady(frame: HTMLIFrameElement): Promise<() => Host> {
  while (!frame.contentWindow?.host) await new Promise(resolve => setTimeout(resolve, 50));
  const { host } = frame.contentWindow;
  return () => host;
}
