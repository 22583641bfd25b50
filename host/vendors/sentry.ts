import { nothing, recorded, recordedAll, vendorCalls } from './log';

interface Event {
  exception?: unknown;
  message?: string;
  [field: string]: unknown;
}
type Filter = (event: Event, hint: { originalException?: unknown }) => Event | null | Promise<Event | null>;

/** Data that an error report carries besides the error. */
class Scope {
  readonly data: Record<string, any> = { extra: {}, tags: {}, contexts: {} };
  setExtra = (key: string, value: unknown) => this.put('extra', { [key]: value });
  setExtras = (extras: object) => this.put('extra', extras);
  setTag = (key: string, value: unknown) => this.put('tags', { [key]: value });
  setTags = (tags: object) => this.put('tags', tags);
  setContext = (name: string, context: unknown) => this.put('contexts', { [name]: context });
  setFingerprint = (fingerprint: string[]) => this.set('fingerprint', fingerprint);
  setLevel = (level: string) => this.set('level', level);
  setUser = (user: object | null) => this.set('user', user);

  private put(group: string, values: object) {
    Object.assign(this.data[group], values);
    return this;
  }

  private set(name: string, value: unknown) {
    this.data[name] = value;
    return this;
  }
}

let filter: Filter | undefined;
let current: Scope | null = null;

/** Logs a report as "send" if the app's own filter lets it leave the phone. */
async function send(event: Event, originalException?: unknown) {
  const kept = filter ? await filter(event, { originalException }) : event;
  if (kept) vendorCalls.add({ vendor: 'sentry', method: 'send', args: [kept] });
}

export const init = recorded('sentry', 'init', (options: { beforeSend?: Filter }) => {
  filter = options.beforeSend;
});

export const withScope = <Result>(report: (scope: Scope) => Result): Result => {
  const outer = current;
  current = new Scope();
  try {
    return report(current);
  } finally {
    current = outer;
  }
};

export const captureException = recorded('sentry', 'captureException', (error: unknown) => {
  void send({ exception: error, ...current?.data }, error);
  return 'event';
});

export const captureMessage = recorded('sentry', 'captureMessage', (message: string) => {
  void send({ message, ...current?.data });
  return 'event';
});

export const { addBreadcrumb, setContext, setExtra, setExtras, setTag, setTags, setUser } = recordedAll('sentry', {
  addBreadcrumb: nothing,
  setContext: nothing,
  setExtra: nothing,
  setExtras: nothing,
  setTag: nothing,
  setTags: nothing,
  setUser: nothing,
});

export const wrap = <Root>(root: Root): Root => root;

const integration = (name: string) => (options?: object) => ({ name, options });
export const breadcrumbsIntegration = integration('Breadcrumbs');
export const reactNativeTracingIntegration = integration('ReactNativeTracing');
export const reactNavigationIntegration = recorded('sentry', 'reactNavigationIntegration', (options?: object) => ({
  name: 'ReactNavigation',
  options,
  registerNavigationContainer: recorded('sentry', 'registerNavigationContainer', nothing),
}));
