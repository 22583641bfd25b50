import type { Theme } from '../phone/device';
import { useDevice, useValue, useWindowInfo } from '../phone/use-value';
import { screen } from './screen';

const colourOf = (argb: number) => {
  const [alpha, ...rgb] = [24, 16, 8, 0].map(shift => (argb >>> shift) & 0xff);
  return `rgba(${rgb.join()}, ${(alpha ?? 0) / 255})`;
};

/** Android's back, home and overview buttons, which take every touch on their bar. */
const SystemButtons = ({ height, theme }: { height: number; theme: Theme }) => (
  <div className={`phone-buttons ${theme}`} aria-hidden style={{ height }}>
    <svg width="180" height="16" viewBox="0 0 180 16" fill="none" stroke="currentColor" strokeWidth="2">
      <path d="M14 2v12L4 8z" />
      <circle cx="90" cy="8" r="6" />
      <path d="M164 2h12v12h-12z" />
    </svg>
  </div>
);

/** The status bar and the home indicator or system buttons, inside the insets that the app receives. */
export function Bars({ isCovered }: { isCovered: boolean }) {
  const { os, theme } = useDevice();
  const { statusBar, environment } = useValue(screen);
  // Over the host's own windows, the theme decides the status bar's style.
  const style = isCovered ? (theme === 'dark' ? 'light' : 'dark') : statusBar.style;
  const { top, bottom } = useWindowInfo().insets;
  return (
    <>
      <div className="phone-status-ground" style={{ height: top, background: colourOf(statusBar.colour) }} />
      {top > 0 && (
        <div className={`phone-status ${style}`} style={{ height: top }}>
          <span>9:41</span>
          {environment && <span className="phone-environment">{environment}</span>}
          <svg width="50" height="12" viewBox="0 0 50 12" fill="currentColor">
            <path d="M0 8h3v4H0zM4.500 5.500h3V12h-3zM9 3h3v9H9zM13.500 0h3v12h-3z" />
            <rect x="24" y=".5" width="21" height="11" rx="3" fill="none" stroke="currentColor" opacity=".5" />
            <rect x="26" y="2.500" width="15" height="7" rx="1.500" />
            <path d="M46.500 4v4c1-.4 1.500-1.200 1.500-2s-.5-1.600-1.500-2z" opacity=".5" />
          </svg>
        </div>
      )}
      {os === 'ios' ? <div className="phone-indicator" /> : <SystemButtons height={bottom} theme={theme} />}
    </>
  );
}
