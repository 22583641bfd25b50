import type { Os } from '../phone/device';
import type { Clock } from './clock';
import type { Size, View } from './layout/view';

export interface Keyboard {
  /** The field that is written in, by its tag. */
  field: number;
  /** Upper edge. */
  top: number;
}

interface Ways {
  os: Os;
  window: Size;
  clock: Clock;
  send: (view: View, event: string, payload?: object) => void;
  raise: (event: string, payload: object) => void;
}

/** Shows the keyboard while a text field has the focus. */
export function createKeyboard({ os, window, clock, send, raise }: Ways) {
  const height = Math.min(336, window.height / 2);
  let focused: View | null = null;

  function tell(change: 'Show' | 'Hide'): void {
    const top = change === 'Show' ? window.height - height : window.height;
    const endCoordinates = { screenX: 0, screenY: top, width: window.width, height: window.height - top };
    for (const moment of os === 'ios' ? ['Will', 'Did'] : ['Did']) {
      raise(`keyboard${moment}${change}`, { duration: 250, easing: 'keyboard', endCoordinates });
    }
  }

  function blur(): void {
    if (!focused) return;
    const left = focused;
    focused = null;
    clock.after(() => {
      send(left, 'topBlur');
      if (!focused) tell('Hide');
    });
  }

  return {
    blur,
    focus(view: View): void {
      if (focused?.tag === view.tag || view.props.editable === false) return;
      blur();
      focused = view;
      clock.after(() => {
        send(view, 'topFocus');
        tell('Show');
      });
    },
    /** Hides the keyboard if the field is no longer on the screen. */
    follow(shown: readonly View[]): void {
      if (focused && !shown.some(({ tag }) => tag === focused!.tag)) blur();
    },
    look: (): Keyboard | undefined => (focused ? { field: focused.tag, top: window.height - height } : undefined),
  };
}
