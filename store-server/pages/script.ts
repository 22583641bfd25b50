/**
 * Runs in every page. `app` exchanges messages with the phone app; pressing an element with `data-send` sends that
 * message. Outside the phone, links, forms and requests go to this server, which plays all hosts.
 */
export const SCRIPT = `
const app = {
  last: 0,
  heard: {},
  send(name, ...args) {
    const messageId = ++this.last;
    window.ReactNativeWebView?.postMessage(JSON.stringify({ name, args, messageId }));
    return messageId;
  },
  on(name, react) { this.heard[name] = react; },
};
addEventListener('message', event => {
  let message;
  try { message = JSON.parse(event.data); } catch { return; }
  if (message?.inApp) app.heard[message.name]?.(...(message.args ?? []));
});
addEventListener('click', event => {
  const pressed = event.target.closest('[data-send]');
  if (pressed) app.send(pressed.dataset.send, ...JSON.parse(pressed.dataset.args ?? '[]'));
});
if (!window.__navigate) {
  const [, base, host] = /^([/]~store[/][^/]+[/])([^/]+)/.exec(location.pathname) ?? [];
  const local = address => {
    const url = new URL(address, 'https://' + host);
    return url.protocol === 'https:' ? base + url.host + url.pathname + url.search : address;
  };
  window.__navigate = address => location.assign(local(address));
  addEventListener('click', event => {
    const link = event.target.closest('a[href]');
    if (link && !event.defaultPrevented) { event.preventDefault(); __navigate(link.getAttribute('href')); }
  });
  addEventListener('submit', event => { event.target.action = local(event.target.getAttribute('action') ?? ''); });
  const own = fetch;
  window.fetch = (address, init) => own(local(address), init);
}
`;
