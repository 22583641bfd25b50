import type { RouteName } from '#/base/route-names';
import type { RouteParams } from '#/context/route-params';

export type OpenRoute = <Name extends RouteName>(name: Name, params: RouteParams[Name]) => void;

/** Takes routes that a link opens without the linking table to whoever can navigate. */
export class DeeplinkFallback {
  private static handlers: OpenRoute[] = [];
  /** The link that starts the app comes before there is a handler. */
  private static waiting: ((handler: OpenRoute) => void) | undefined;

  static addFallback(handler: OpenRoute): void {
    DeeplinkFallback.handlers = [...DeeplinkFallback.handlers, handler];
    DeeplinkFallback.waiting?.(handler);
    DeeplinkFallback.waiting = undefined;
  }

  static removeFallback(handler: OpenRoute): void {
    DeeplinkFallback.handlers = DeeplinkFallback.handlers.filter(other => other !== handler);
  }

  static resetFallbacks(): void {
    DeeplinkFallback.handlers = [];
    DeeplinkFallback.waiting = undefined;
  }

  static onFallback: OpenRoute = (name, params) => {
    if (DeeplinkFallback.handlers.length === 0) DeeplinkFallback.waiting = handler => handler(name, params);
    for (const handler of DeeplinkFallback.handlers) handler(name, params);
  };
}
