import { ListenerList } from '#/base/ListenerList';
import type { RouteName } from '#/base/route-names';
import type { RouteParams } from '#/context/route-params';

export type OpenRoute = <Name extends RouteName>(name: Name, params: RouteParams[Name]) => void;

/** Takes routes that a link opens without the linking table to whoever can navigate. */
export class DeeplinkFallback {
  private static readonly handlers = new ListenerList<Parameters<OpenRoute>>();
  /** The link that starts the app comes before there is a handler. */
  private static waiting: Parameters<OpenRoute> | undefined;

  /** Returns what removes the handler. */
  static addFallback(handler: OpenRoute): () => void {
    const remove = DeeplinkFallback.handlers.add(handler);
    const { waiting } = DeeplinkFallback;
    DeeplinkFallback.waiting = undefined;
    if (waiting) handler(...waiting);
    return remove;
  }

  static onFallback: OpenRoute = (...route) => {
    if (DeeplinkFallback.handlers.isEmpty) DeeplinkFallback.waiting = route;
    else DeeplinkFallback.handlers.call(...route);
  };
}
