// The phone alone fills the window; with the panel, it runs in a window of its own beside it.
const isBare = new URLSearchParams(window.location.search).get('app') === 'bare';

void (isBare ? import('./phone/start') : import('./panel/start'));
