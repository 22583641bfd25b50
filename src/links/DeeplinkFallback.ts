import { ListenerList } from '#/base/ListenerList';
import type { RouteName } from '#/base/route-names';
import type { RouteParams } from '#/context/route-params';

export type OpenRoute = <Name extends RouteName>(name: Name, params: RouteParams[Name]) => void;

/** Opens routes of links that bypass the linking table, through handlers that can navigate. */
export class DeeplinkFallback {
  private static readonly handlers = new ListenerList<Parameters<OpenRoute>>();
  /** Route of the link that started the app, kept until there is a handler. */
  private static waiting: Parameters<OpenRoute> | undefined;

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
