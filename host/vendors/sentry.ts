/*
 * Takes the app's error reports and logs them in two steps. The capture call itself is logged
 * first; then send passes the event through the app's beforeSend filter and logs a "send" only if
 * something is left. The filter and the current scope are shared by the whole module, so init has
 * to run before the first report for the filter to apply.
 */
import { nothing, recorded, recordedAll, vendorCalls } from './log';

interface Event {
  exception?: unknown;
  message?: string;
  [field: string]: unknown;
}
type Filter = (event: Event, hint: { originalException?: unknown }) => Event | null | Promise<Event | null>;

/** Data that an error report carries besides the error. */
class Scope {
  readonly data: { extra: object; fingerprint?: string[] } = { extra: {} };
  /**
   * Adds to the extras set before; a repeated key takes the later value.
   */
  setExtras = (extras: object) => Object.assign(this.data.extra, extras);
  setFingerprint = (fingerprint: string[]) => Object.assign(this.data, { fingerprint });
}

let filter: Filter | undefined;
let current: Scope | null = null;

/** Logs a report as "send" if the app's own filter lets it leave the phone. */
async function send(event: Event, originalException?: unknown) {
  // The event that the filter returns is logged, so its changes show up too. Null drops the
  // report.
  const kept = filter ? await filter(event, { originalException }) : event;
  if (kept) vendorCalls.add({ vendor: 'sentry', method: 'send', args: [kept] });
}

export const init = recorded('sentry', 'init', (options: { beforeSend?: Filter }) => {
  // A second init without beforeSend removes the filter.
  filter = options.beforeSend;
});

export const withScope = <Result>(report: (scope: Scope) => Result): Result => {
  // Scopes can nest: the outer one is put back even if the report throws. A new scope starts empty
  // and inherits nothing.
  const outer = current;
  current = new Scope();
  try {
    return report(current);
  } finally {
    current = outer;
  }
};

export const captureException = recorded('sentry', 'captureException', (error: unknown) => {
  // The scope's fields are copied into the event before send waits for the filter, so leaving the
  // scope can't take them away.
  void send({ exception: error, ...current?.data }, error);
  return 'event';
});

export const captureMessage = recorded('sentry', 'captureMessage', (message: string) => {
  void send({ message, ...current?.data });
  return 'event';
});

export const { addBreadcrumb, setUser } = recordedAll('sentry', { addBreadcrumb: nothing, setUser: nothing });

export const wrap = <Root>(root: Root): Root => root;

export const breadcrumbsIntegration = (options?: object) => ({ name: 'Breadcrumbs', options });
export const reactNavigationIntegration = recorded('sentry', 'reactNavigationIntegration', (options?: object) => ({
  name: 'ReactNavigation',
  options,
  registerNavigationContainer: recorded('sentry', 'registerNavigationContainer', nothing),
}));
