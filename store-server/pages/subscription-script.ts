/**
 * Runs in the pages of the subscription service. `postRobot` sends messages between windows and within the page. The
 * app handles those named "inApp" once it has seen a message of `postRobot`. Pressing an element with `data-tell` sends
 * that message, after borrowing the books in `data-add` and giving back those in `data-remove`.
 */
export const SUBSCRIPTION_SCRIPT = `
window.postRobot = (() => {
  const handlers = {};
  const waiting = {};
  let last = 0;
  const post = (to, postRobot) => to.postMessage({ postRobot }, location.origin);
  addEventListener('message', async ({ data, source, origin }) => {
    const { id, name, reply, value } = data?.postRobot ?? {};
    if (reply) waiting[reply]?.(value);
    else if (handlers[name]) post(source, { reply: id, value: await handlers[name]({ data: value, source, origin }) });
  });
  post(window, { isReady: true });
  return {
    on(name, handle) { handlers[name] = handle; },
    send: (to, name, value) => new Promise(resolve => {
      const id = ++last;
      waiting[id] = resolve;
      post(to, { id, name, value });
    }),
  };
})();
const tell = async (name, ...args) => window.inApp && postRobot.send(window, 'inApp', { name, args });
const again = () => location.replace(location.href);

addEventListener('click', async event => {
  const pressed = event.target.closest('[data-tell]');
  if (!pressed) return;
  const { add, remove, args = '[]' } = pressed.dataset;
  if (add || remove) {
    pressed.disabled = true;
    const body = new URLSearchParams({ add: add ?? '', remove: remove ?? '' });
    await fetch('/shelf', { method: 'POST', body, headers: { 'Content-Type': 'application/x-www-form-urlencoded' } });
  }
  await tell(pressed.dataset.tell, ...JSON.parse(args));
  if (add || remove) again();
  // The user may have subscribed in the browser, so the page reloads afterwards.
  if (pressed.dataset.tell === 'openBrowser') app.on('webViewResume', again);
});

// The page shows the app's genres, like the store home.
const genres = document.querySelector('.genres');
if (genres && window.inApp) tell('getFeatureFlagData').then(flags => {
  if (!flags.some(flag => flag['app-genre-home-navigation'])) return;
  for (const { title } of inApp.getNavigation()) {
    const genre = genres.appendChild(document.createElement('button'));
    genre.textContent = title;
    if (title !== genres.dataset.own) Object.assign(genre.dataset, { tell: 'changeGenre', args: JSON.stringify([title]) });
    else {
      genre.setAttribute('aria-current', 'page');
      const { home } = genres.dataset;
      if (home) genre.onclick = () => { location.href = home; };
    }
  }
  genres.querySelector('[aria-current]')?.scrollIntoView({ inline: 'center', block: 'nearest' });
});
addEventListener('message', ({ data }) => {
  const version = document.querySelector('.version');
  if (version && data?.platform) version.textContent = '앱 ' + data.version + ' (' + data.platform + ')';
});
window.inApp?.initialRendered();
`;
